#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

// The forms in which map editors store the cells of a layer. Damaged ones give too few.

/// "1,2,0,3"
std::vector<std::uint32_t> readTileNumbers(std::string_view text);
/// `count` numbers of four bytes in base64, plain or packed by "zlib", "gzip" or "zstd".
std::vector<std::uint32_t> unpackTiles(std::string_view base64, std::string_view compression, std::size_t count);
