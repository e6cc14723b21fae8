#pragma once

#include <string_view>

/// Whether `Image` takes these bytes for an SVG, as it does all that are no PNG or JPEG. A file's name says nothing.
bool isSvg(std::string_view bytes);
