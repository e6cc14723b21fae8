# Sources that the build writes, so that nobody keeps a central list by hand.

function(write_generated variable name text)
    set(path ${PROJECT_BINARY_DIR}/generated/${name})
    file(CONFIGURE OUTPUT ${path} CONTENT "${text}" @ONLY)
    set(${variable} ${path} PARENT_SCOPE)
endfunction()

# BagFeature.cpp defines registerBagFeature; registerAllFeatures calls them all.
function(generate_feature_list variable)
    foreach(file IN LISTS ARGN)
        cmake_path(GET file STEM name)
        string(APPEND declarations "void register${name}(ModuleDefine&);\n")
        string(APPEND calls "    register${name}(modules);\n")
    endforeach()
    write_generated(path AllFeatures.cpp "class ModuleDefine;\n${declarations}
void registerAllFeatures([[maybe_unused]] ModuleDefine& modules) {\n${calls}}\n")
    set(${variable} ${path} PARENT_SCOPE)
endfunction()

function(generate_all_headers variable)
    foreach(file IN LISTS ARGN)
        cmake_path(RELATIVE_PATH file BASE_DIRECTORY ${PROJECT_SOURCE_DIR}/src)
        string(APPEND includes "#include \"${file}\"\n")
    endforeach()
    write_generated(path AllHeaders.cpp "${includes}")
    set(${variable} ${path} PARENT_SCOPE)
endfunction()

# The one file that knows where the checkout is; every other file compiles the same anywhere.
function(generate_source_root variable)
    write_generated(path SourceRoot.cpp "#include <filesystem>
std::filesystem::path sourceRoot() { return \"${PROJECT_SOURCE_DIR}\"; }\n")
    set(${variable} ${path} PARENT_SCOPE)
endfunction()
