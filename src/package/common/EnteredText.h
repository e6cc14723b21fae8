#pragma once

#include <string>

/// What a player typed, without any white space: not only that at its ends.
std::string removeWhiteSpace(std::string text);
