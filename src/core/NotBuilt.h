#pragma once

#include <string_view>

/// Marks an operation of a feature that is still to come, and gives a neutral answer:
/// `bool GuildController::hasGuild() const { return notBuilt<bool>("guild"); }`.
template <class Result = void>
Result notBuilt(std::string_view /*feature*/) {
    return Result();
}

/// The same for an operation that opens a screen: it tells the player that there is none.
void notBuiltOpener(std::string_view feature);
