# The packet catalogue and the stand-in peers. The client links neither.

# One source per protocol header, so that editing a header recompiles one file of the catalogue. One run of the script
# writes them all, and touches none that stays the same.
function(generate_packet_lists variable)
    set(script ${PROJECT_SOURCE_DIR}/tools/list_packets.py)
    set(folder ${PROJECT_BINARY_DIR}/generated/packets)
    foreach(header IN LISTS ARGN)
        cmake_path(RELATIVE_PATH header BASE_DIRECTORY ${PROJECT_SOURCE_DIR}/src OUTPUT_VARIABLE include)
        string(MAKE_C_IDENTIFIER ${include} name)
        list(APPEND lists ${folder}/${name}.cpp)
        string(APPEND declarations "void list_${name}(standin::PacketList&);\n")
        string(APPEND calls "    list_${name}(packets);\n")
    endforeach()
    add_custom_command(OUTPUT ${lists} DEPENDS ${ARGN} ${script} VERBATIM
        COMMAND python3 ${script} ${PROJECT_SOURCE_DIR}/src ${folder} ${ARGN})
    write_generated(path AllPackets.cpp "namespace standin {\nclass PacketList;\n}\n${declarations}
void listAllPackets(standin::PacketList& packets) {\n${calls}}\n")
    set(${variable} ${lists} ${path} PARENT_SCOPE)
endfunction()

# features/Bag.cpp defines standin::registerBag.
function(generate_standin_features variable)
    foreach(file IN LISTS ARGN)
        cmake_path(GET file STEM name)
        string(APPEND declarations "void register${name}(Script&);\n")
        string(APPEND calls "    register${name}(script);\n")
    endforeach()
    write_generated(path StandInFeatures.cpp "#include <filesystem>\nnamespace standin {\nclass Script;\n${declarations}
void registerAllFeatures([[maybe_unused]] Script& script) {\n${calls}}
std::filesystem::path dataFolder() { return \"${PROJECT_SOURCE_DIR}/standin/data\"; }\n}\n")
    set(${variable} ${path} PARENT_SCOPE)
endfunction()

pkg_check_modules(HttpServer REQUIRED IMPORTED_TARGET cpp-httplib)

glob(protocolHeaders src/*Protocol.h)
generate_packet_lists(packetLists ${protocolHeaders})
glob(standInFeatures standin/features/*.cpp)
generate_standin_features(standInFeatureList ${standInFeatures})
glob(standInSources standin/*.cpp)
list(FILTER standInSources EXCLUDE REGEX "/standin/programs/")

add_library(standinLibrary STATIC ${standInSources} ${standInFeatureList} ${packetLists})
target_include_directories(standinLibrary PUBLIC .)
target_link_libraries(standinLibrary PUBLIC platform PRIVATE platformLibraries PkgConfig::HttpServer)
target_compile_options(standinLibrary PRIVATE ${LIBRARY_FLAGS})
use_precompiled_header(standinLibrary)

add_executable(standin standin/programs/StandIn.cpp)
target_link_libraries(standin PRIVATE standinLibrary)
add_executable(protocol standin/programs/Protocol.cpp)
target_link_libraries(protocol PRIVATE standinLibrary)

# The client with a stand-in for the phone's native side.
add_executable(vantrelle_phone standin/programs/Phone.cpp)
target_link_libraries(vantrelle_phone PRIVATE game standinLibrary)
