set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)

# -fwrapv: numbers from the server may overflow a sum. -ffp-contract=off: formulas must round as they are written.
add_compile_options(-Wall -Wextra -Werror -Wno-missing-field-initializers -fwrapv -ffp-contract=off)
if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU")
    # g++ 12 reports these falsely inside the standard library once it optimises.
    add_compile_options(-Wno-restrict -Wno-maybe-uninitialized -Wno-stringop-overflow -Wno-stringop-overread
                        -Wno-array-bounds)
    add_compile_options(-fpch-preprocess)
endif()
add_link_options(-fuse-ld=mold)

# Thin archives: relinking after a one-file change copies nothing.
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> qST <TARGET> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_FINISH "")

find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER sh ${CMAKE_CURRENT_LIST_DIR}/cached.sh ${PROJECT_SOURCE_DIR} ${CCACHE})
endif()

set(commonHeaders <algorithm> <array> <cmath> <coroutine> <cstdint> <deque> <filesystem> <functional> <map> <memory>
    <numeric> <optional> <ranges> <set> <span> <stdexcept> <string> <string_view> <unordered_map> <unordered_set>
    <utility> <variant> <vector> <fmt/format.h>)

# The frame, which nearly every file of a feature includes.
set(frameHeaders <core/mvc/BaseController.h> <core/mvc/BaseView.h> <core/mvc/ModuleDefine.h>)

function(use_precompiled_header target)
    target_precompile_headers(${target} PRIVATE ${commonHeaders})
    if("FRAME" IN_LIST ARGN OR "TESTS" IN_LIST ARGN)
        target_precompile_headers(${target} PRIVATE ${frameHeaders})
    endif()
    if("TESTS" IN_LIST ARGN)
        target_precompile_headers(${target} PRIVATE <gmock/gmock.h>)
    endif()
endfunction()
