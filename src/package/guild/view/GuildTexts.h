#pragma once

#include <optional>
#include <string>

#include "platform/qx/Fwd.h"

/// The name that a player has typed for a guild. Nothing, after a toast that says why, when a guild cannot have it.
std::optional<std::string> takeGuildName(const EditBox& box);
