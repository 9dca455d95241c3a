# The headers that nearly every source reads, compiled once per build.
#
# CMake has precompiled headers of its own, but theirs hold the path of the work tree, and then no
# object can be shared between trees. These are read from standard input, with relative include paths and
# /proc/self/cwd as the name of the build folder: they are equal byte for byte wherever the tree lies.
# The game's own headers have no place in them; a change to one would rebuild everything.
#
# They reach src through a link. Ninja would read /proc/self/cwd/../../src as /proc/src, find nothing there,
# and take every object for out of date in every build.
file(CREATE_LINK ${PROJECT_SOURCE_DIR}/src ${PROJECT_BINARY_DIR}/sources SYMBOLIC)

function(inn_precompile name)
    cmake_parse_arguments(ARG "" "" "HEADERS;OPTIONS" ${ARGN})
    list(TRANSFORM ARG_HEADERS PREPEND ${PROJECT_SOURCE_DIR}/cmake/precompiled/)
    string(TOUPPER "CMAKE_CXX_FLAGS_${CMAKE_BUILD_TYPE}" flags)
    separate_arguments(flags UNIX_COMMAND "${CMAKE_CXX_FLAGS} ${${flags}}")
    get_directory_property(options COMPILE_OPTIONS)
    get_directory_property(definitions COMPILE_DEFINITIONS)
    list(TRANSFORM definitions PREPEND -D)
    add_custom_command(OUTPUT ${name}.pch DEPENDS ${ARG_HEADERS} DEPFILE ${name}.pch.d VERBATIM
        COMMENT "Precompiling the ${name} headers"
        COMMAND cat ${ARG_HEADERS} | env PWD=/proc/self/cwd ${CMAKE_CXX_COMPILER} -std=c++20 ${flags} ${options}
                ${ARG_OPTIONS} ${definitions} -Isources -fdebug-compilation-dir=. -fpch-instantiate-templates
                -Xclang -fno-pch-timestamp -x c++-header -c - -o ${name}.pch -MD -MT ${name}.pch -MF ${name}.pch.d)
    add_custom_target(${name}_headers DEPENDS ${PROJECT_BINARY_DIR}/${name}.pch)
    set_target_properties(${name}_headers PROPERTIES INN_OPTIONS "${ARG_OPTIONS}")
endfunction()

# Lets all sources of a target read them, and compiles those with the same options.
function(inn_use_precompiled target name)
    add_dependencies(${target} ${name}_headers)
    get_target_property(options ${name}_headers INN_OPTIONS)
    target_compile_options(${target} PRIVATE ${options} -include-pch ${name}.pch)
    get_target_property(sources ${target} SOURCES)
    set_source_files_properties(${sources} PROPERTIES OBJECT_DEPENDS ${PROJECT_BINARY_DIR}/${name}.pch)
endfunction()

inn_precompile(standard HEADERS standard.h OPTIONS ${INN_LOWER_LAYER_OPTIONS})
inn_precompile(testing HEADERS standard.h testing.h)
inn_precompile(layers HEADERS standard.h layers.h OPTIONS ${INN_UPPER_LAYER_OPTIONS})
inn_precompile(layers_testing HEADERS standard.h layers.h testing.h)
