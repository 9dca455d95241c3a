# The project's layers, and the programs made of them.
enable_testing()

# inn_layer(name [PATH path] [INCLUDE_ROOT] [WITHOUT_ENGINE] [USES layers...] [LIBRARIES outside libraries...]
#           [TEST_USES its tests' own layers...] [TEST_LIBRARIES and libraries...] [PRECOMPILED name])
# A static library of src/<name>, or of what lies below another path. With INCLUDE_ROOT its headers are
# named from its own folder, "heroes/HeroData.h", and only those who use the layer find them. One that runs
# WITHOUT_ENGINE does not build where it calls the running engine, or what needs it.
function(inn_layer name)
    cmake_parse_arguments(ARG "INCLUDE_ROOT;WITHOUT_ENGINE" "PATH;PRECOMPILED" "USES;LIBRARIES;TEST_USES;TEST_LIBRARIES" ${ARGN})
    if(NOT ARG_PATH)
        set(ARG_PATH src/${name})
    endif()
    if(NOT ARG_PRECOMPILED)
        set(ARG_PRECOMPILED standard)
    endif()
    if(INN_UNITY)
        inn_read_header_names(${name} ${ARG_PATH} ${ARG_USES})
    endif()
    inn_library_of(${name} ${ARG_PATH} ${ARG_PRECOMPILED})
    set_target_properties(${name} PROPERTIES INN_USES "${ARG_USES}" INN_TEST_USES "${ARG_TEST_USES}"
                          INN_TEST_LIBRARIES "${ARG_TEST_LIBRARIES}")
    target_link_libraries(${name} PUBLIC ${ARG_LIBRARIES})
    set_property(GLOBAL APPEND PROPERTY INN_LAYERS ${name})
    if(ARG_INCLUDE_ROOT)
        target_include_directories(${name} PUBLIC ${ARG_PATH})
    else() # nor by the long way round
        add_custom_command(TARGET ${name} PRE_LINK WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} VERBATIM
            COMMAND sh -c "! grep -rnE 'include .(src/|[./]*)game/' ${ARG_PATH}")
    endif()
    if(ARG_WITHOUT_ENGINE)
        add_custom_command(TARGET ${name} PRE_LINK VERBATIM COMMAND_EXPAND_LISTS
            COMMAND sh -c "! ${CMAKE_NM} -AuC \"$@\" | grep -E ' engine::(Engine::|Instantiate|LooseRandom|Time\\(|Touches)'"
                    nm $<TARGET_OBJECTS:${name}>)
    endif()
endfunction()

function(inn_library_of target path precompiled)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${path}/*.cpp)
    list(FILTER sources EXCLUDE REGEX "/main[.]cpp$") # starts the library, but is no part of it
    set(units ${sources})
    if(INN_UNITY AND NOT path MATCHES "^tests/")
        inn_batches(units ${target} ${path} ${sources})
    endif()
    add_library(${target} STATIC ${units})
    target_include_directories(${target} PUBLIC src .)
    inn_use_precompiled(${target} ${precompiled})
    list(REMOVE_ITEM sources ${units})
    if(sources) # never built: editors and clang-tidy learn from it how each source is compiled
        add_library(${target}_sources OBJECT EXCLUDE_FROM_ALL ${sources})
        target_include_directories(${target}_sources PUBLIC $<TARGET_PROPERTY:${target},INCLUDE_DIRECTORIES>)
        target_link_libraries(${target}_sources PRIVATE $<TARGET_PROPERTY:${target},LINK_LIBRARIES>)
        inn_use_precompiled(${target}_sources ${precompiled})
    endif()
endfunction()

# inn_program(target path [USES layers...] [LIBRARIES outside libraries...] [PRECOMPILED name])
# A program of the sources below the path, or of one source, and of all layers that it uses, directly or not.
# Component classes and routes register themselves by static objects, so whole layers are linked.
function(inn_program target path)
    cmake_parse_arguments(ARG "" "PRECOMPILED" "USES;LIBRARIES" ${ARGN})
    if(path MATCHES "[.]cpp$")
        set(sources ${path})
    else()
        file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${path}/*.cpp)
        list(FILTER sources EXCLUDE REGEX "/${path}/support/") # a library of its own
    endif()
    if(NOT sources)
        return()
    endif()
    add_executable(${target} ${sources})
    inn_with_used(layers ${ARG_USES})
    foreach(layer ${layers})
        target_link_libraries(${target} PRIVATE $<LINK_LIBRARY:WHOLE_ARCHIVE,${layer}>)
    endforeach()
    target_link_libraries(${target} PRIVATE ${ARG_LIBRARIES})
    if(NOT ARG_PRECOMPILED)
        set(ARG_PRECOMPILED standard)
    endif()
    inn_use_precompiled(${target} ${ARG_PRECOMPILED})
endfunction()

# The given layers and all that they use, each once, the lowest first: of an inline function the linker
# takes the first copy, and theirs are the optimised ones.
function(inn_with_used result)
    set(used)
    set(open ${ARGN})
    while(open)
        list(POP_FRONT open layer)
        list(APPEND used ${layer})
        get_target_property(uses ${layer} INN_USES)
        list(APPEND open ${uses})
    endwhile()
    get_property(all GLOBAL PROPERTY INN_LAYERS)
    list(JOIN used "|" pattern)
    list(FILTER all INCLUDE REGEX "^(${pattern})$")
    set(${result} ${all} PARENT_SCOPE)
endfunction()

# Each source of fuzz/<name> is a program that tries inputs until one breaks something:
#     tools/build fuzz && build/fuzz/bin/TableFuzz -max_total_time=60
function(inn_fuzz_programs name)
    file(GLOB sources CONFIGURE_DEPENDS fuzz/${name}/*.cpp)
    foreach(source ${sources})
        cmake_path(GET source STEM target)
        inn_program(${target} ${source} USES ${name} LIBRARIES -fsanitize=fuzzer)
    endforeach()
endfunction()

# For each layer one test program of tests/<name> and one benchmark program of bench/<name>. They share
# the fixtures of tests/support; server and game have more in a support folder of their own.
function(inn_tests_and_benchmarks)
    get_property(layers GLOBAL PROPERTY INN_LAYERS)
    inn_library_of(support tests/support testing)
    inn_library_of(server_support tests/server/support layers_testing)
    inn_library_of(game_support tests/game/support layers_testing)
    target_include_directories(game_support PRIVATE src/game)
    add_custom_target(benchmarks)
    foreach(name ${layers})
        get_target_property(more ${name} INN_TEST_USES)
        get_target_property(libraries ${name} INN_TEST_LIBRARIES)
        set(precompiled testing)
        if(name MATCHES "^(server|game)$")
            list(APPEND libraries ${name}_support server_support)
            set(precompiled layers_testing)
        endif()
        list(APPEND libraries support gmock gtest)
        inn_program(${name}_tests tests/${name} USES ${name} ${more} LIBRARIES gtest_main ${libraries}
                    PRECOMPILED ${precompiled})
        inn_program(${name}_bench bench/${name} USES ${name} ${more} LIBRARIES benchmark_main benchmark ${libraries}
                    PRECOMPILED ${precompiled})
        if(TARGET ${name}_bench)
            add_dependencies(benchmarks ${name}_bench)
        endif()
        if(INN_FUZZ)
            inn_fuzz_programs(${name})
        endif()
    endforeach()
    configure_file(cmake/Suites.cmake.in Suites.cmake @ONLY)
    set_property(DIRECTORY APPEND PROPERTY TEST_INCLUDE_FILES ${PROJECT_BINARY_DIR}/Suites.cmake)
endfunction()
