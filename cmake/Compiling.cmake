# How every source is compiled and every program linked.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/bin)

# Prices, times and battles are computed here and on the server: every step of single
# precision is rounded where it is written.
add_compile_options(-pthread -ffp-contract=off -Wall -Wextra -Wno-undefined-var-template
                    -Wno-missing-field-initializers
                    -Wno-deprecated-declarations) # std::stable_sort of this library uses one itself

if(INN_SANITIZE)
    set(sanitizers -fsanitize=address,undefined)
    add_compile_options(${sanitizers} -fno-sanitize-recover=undefined -fsanitize-undefined-strip-path-components=-4
                        -fno-omit-frame-pointer -gline-tables-only -fsanitize-address-outline-instrumentation
                        -fno-sanitize=alignment,null) # a third of an object file; a null pointer still stops the test
    add_compile_definitions(_GLIBCXX_ASSERTIONS)
    add_link_options(${sanitizers})
    # The lower layers do most of a test's work and seldom change. All above them is compiled for a short wait.
    set(INN_LOWER_LAYER_OPTIONS -O1 -fno-sanitize-address-outline-instrumentation -fsanitize=alignment,null)
elseif(CMAKE_BUILD_TYPE STREQUAL Release)
    # A frame's work is in the engine. Game and server are as fast when compiled for size, an eighth sooner.
    set(INN_UPPER_LAYER_OPTIONS -Os)
endif()

if(INN_FUZZ)
    add_compile_options(-fsanitize=fuzzer-no-link)
endif()

# Libraries are thin archives without an index, since all of each is linked. They come first on the link
# line (see inn_with_used); mold does not mind the order otherwise.
add_link_options(-fuse-ld=mold -Wl,--thread-count=2) # more threads mostly spin beside the compilers
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> qST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_FINISH "")
set(CMAKE_CXX_LINK_EXECUTABLE "<CMAKE_CXX_COMPILER> <FLAGS> <LINK_FLAGS> <LINK_LIBRARIES> <OBJECTS> -o <TARGET>")

# What one work tree has compiled serves all others: paths count from the tree's own top, and
# the files that a source has read come from the compiler's own list (depend mode), since ccache
# cannot preprocess with a precompiled header of ours.
find_program(INN_CCACHE ccache)
if(INN_CCACHE)
    add_compile_options(-ffile-prefix-map=${PROJECT_SOURCE_DIR}/=)
    # A heap of huge pages, which it keeps: fewer page faults, a fifth of the time and more.
    set(heap glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864:glibc.malloc.mmap_threshold=33554432)
    set(CMAKE_CXX_COMPILER_LAUNCHER env GLIBC_TUNABLES=${heap}
        CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1
        CCACHE_INODECACHE=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${INN_CCACHE})
endif()
