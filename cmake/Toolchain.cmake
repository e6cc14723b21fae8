set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)

# -fwrapv: numbers from the server may overflow a sum. -ffp-contract=off: formulas must round as they are written.
add_compile_options(-Wall -Wextra -Werror -Wno-missing-field-initializers -fwrapv -ffp-contract=off)
add_link_options(-fuse-ld=mold)

# Thin archives: relinking after a one-file change copies nothing.
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> qST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_FINISH "")

find_program(CCACHE ccache)
if(CCACHE)
    add_compile_options("SHELL:-Xclang -fno-pch-timestamp")
    cmake_path(RELATIVE_PATH PROJECT_SOURCE_DIR BASE_DIRECTORY ${PROJECT_BINARY_DIR} OUTPUT_VARIABLE root)
    set(CMAKE_CXX_COMPILER_LAUNCHER sh ${CMAKE_CURRENT_LIST_DIR}/cached.sh ${PROJECT_SOURCE_DIR} ${root} ${CCACHE})
endif()

set(commonHeaders <algorithm> <array> <cmath> <coroutine> <cstdint> <deque> <filesystem> <functional> <map> <memory>
    <numeric> <optional> <ranges> <set> <span> <stdexcept> <string> <string_view> <unordered_map> <unordered_set>
    <utility> <variant> <vector> <fmt/format.h>)

# The frame, which nearly every file of a feature includes.
set(frameHeaders <core/mvc/BaseController.h> <core/mvc/BaseView.h> <core/mvc/ViewKit.h>)

function(use_precompiled_header target)
    target_precompile_headers(${target} PRIVATE ${commonHeaders})
    if("FRAME" IN_LIST ARGN OR "TESTS" IN_LIST ARGN)
        target_precompile_headers(${target} PRIVATE ${frameHeaders})
    endif()
    if("TESTS" IN_LIST ARGN)
        target_precompile_headers(${target} PRIVATE <gmock/gmock.h> <support/TestGame.h>)
    endif()
endfunction()
