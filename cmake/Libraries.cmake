find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(fmt REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)
pkg_check_modules(System REQUIRED IMPORTED_TARGET
    sdl2 SDL2_image SDL2_ttf SDL2_mixer libcurl pugixml libzip libcrypto sqlite3 vorbisenc vorbis ogg zlib libzstd)

# Only base, platform and the stand-in may use these.
add_library(platformLibraries INTERFACE)
target_link_libraries(platformLibraries INTERFACE PkgConfig::System Threads::Threads boost_stacktrace_backtrace dl)
target_compile_definitions(platformLibraries INTERFACE BOOST_STACKTRACE_LINK MSGPACK_NO_BOOST ASIO_STANDALONE)
