#pragma once

#include <string>
#include <string_view>

#include "base/Callback.h"
#include "platform/qx/Fwd.h"

/// Has the label write a rich text out as if it were typed: a byte each fiftieth of a second, in place of what it was
/// still typing. `onDone` runs once the text is complete.
void typeText(const Ref<RichLabel>& label, std::string text, Callback<> onDone = {});
bool isTyping(const RichLabel& label);
/// Stops the typing. The label keeps what it shows.
void stopTyping(RichLabel& label);

/// As much of the first `bytes` as can be shown: without half a character or a piece of markup.
std::string_view typedPart(std::string_view text, std::size_t bytes);
