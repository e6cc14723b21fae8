/*
 * Makes a uniquely named temporary folder and deletes it, contents included, on destruction, where
 * errors are swallowed rather than thrown.
 */
#include "support/ScratchFolder.h"

#include <cstdlib>

#include "base/Error.h"

ScratchFolder::ScratchFolder() {
    std::string name = std::filesystem::temp_directory_path() / "vantrelle-XXXXXX";
    require(mkdtemp(name.data()), "cannot create {}", name);
    _path = name;
}

ScratchFolder::~ScratchFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(_path, ignored);
}
