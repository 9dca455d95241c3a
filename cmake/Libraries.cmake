# Outside libraries, each under one name. docs/architecture.md says what each is for.
find_package(PkgConfig REQUIRED)

function(inn_library name)
    pkg_check_modules(${name} REQUIRED IMPORTED_TARGET ${ARGN})
    # Folders and libraries of the packages are wanted, the macros of their own builds are not.
    set_property(TARGET PkgConfig::${name} PROPERTY INTERFACE_COMPILE_OPTIONS)
    add_library(inn::${name} ALIAS PkgConfig::${name})
endfunction()

inn_library(sdl sdl2 SDL2_image)
inn_library(sound sndfile)
inn_library(httplib cpp-httplib)
inn_library(text freetype2 harfbuzz)
inn_library(curl libcurl)
inn_library(simdjson simdjson)
inn_library(openssl openssl)
inn_library(icu icu-uc icu-i18n)
inn_library(zip libzip)
inn_library(sqlite sqlite3)
find_package(glm REQUIRED)
add_library(inn::glm ALIAS glm::glm)
