#pragma once

#include <filesystem>

/// The checkout that this program was built from.
std::filesystem::path sourceRoot();
