# The outside headers that nearly every source reads, compiled once per build.
#
# CMake has precompiled headers of its own, but theirs hold the path of the work tree, and then no
# object can be shared between trees. These are read from standard input with / as the current
# folder: they are equal byte for byte wherever the tree lies. Headers of the house have no place
# in them; a change to one would rebuild everything.
function(inn_precompile name)
    cmake_parse_arguments(ARG "" "" "HEADERS" ${ARGN})
    list(TRANSFORM ARG_HEADERS PREPEND ${PROJECT_SOURCE_DIR}/cmake/precompiled/)
    set(result ${PROJECT_BINARY_DIR}/${name}.pch)
    string(TOUPPER "CMAKE_CXX_FLAGS_${CMAKE_BUILD_TYPE}" flags)
    separate_arguments(flags UNIX_COMMAND "${CMAKE_CXX_FLAGS} ${${flags}}")
    get_directory_property(options COMPILE_OPTIONS)
    get_directory_property(definitions COMPILE_DEFINITIONS)
    list(TRANSFORM definitions PREPEND -D)
    add_custom_command(OUTPUT ${result} DEPENDS ${ARG_HEADERS} DEPFILE ${result}.d WORKING_DIRECTORY / VERBATIM
        COMMENT "Precompiling the ${name} headers"
        COMMAND cat ${ARG_HEADERS} | ${CMAKE_CXX_COMPILER} -std=c++20 ${flags} ${options} ${definitions}
                -fdebug-compilation-dir=. -fpch-instantiate-templates -Xclang -fno-pch-timestamp
                -x c++-header -c - -o ${result} -MD -MT ${result} -MF ${result}.d)
    add_custom_target(${name}_headers DEPENDS ${result})
endfunction()

# Lets all sources of a target read them.
function(inn_use_precompiled target name)
    add_dependencies(${target} ${name}_headers)
    target_compile_options(${target} PRIVATE -include-pch ${name}.pch)
    get_target_property(sources ${target} SOURCES)
    set_source_files_properties(${sources} PROPERTIES OBJECT_DEPENDS ${PROJECT_BINARY_DIR}/${name}.pch)
endfunction()

inn_precompile(standard HEADERS standard.h)
inn_precompile(testing HEADERS standard.h testing.h)
