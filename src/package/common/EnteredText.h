#pragma once

#include <optional>
#include <string>

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// What a player typed, without any white space: not only that at its ends.
std::string removeWhiteSpace(std::string text);

/// A name: the box's text without white space. Nothing, after a toast that says why, when it is empty or has forbidden
/// words.
std::optional<std::string> takeEnteredText(const EditBox& box, TextId whenEmpty, TextId whenForbidden);
/// The same for a text of several words, which keeps what is between them.
std::optional<std::string> takeEnteredWords(const EditBox& box, TextId whenEmpty, TextId whenForbidden);
