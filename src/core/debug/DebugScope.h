#pragma once

#include <optional>

#include "base/Json.h"
#include "core/debug/DebugInterface.h"

/// Follows a path such as "hero.skills.1.level". The name is a local of the frame, else a global, else an upvalue; with
/// no frame, a global. Lists count from 1.
std::optional<DebugVariable> findDebugVariable(std::string_view path, const DebugFrame* frame);

Json debugValueOf(const DebugVariable& variable);
/// A value on one line; a text has no quotes.
std::string debugTextOf(const Json& value);
/// "name = value", and for a record or list a line to each entry.
std::vector<std::string> describeDebugValue(std::string_view name, const Json& value, bool withKinds);

/// Gives the variable the value of a JSON literal or of a global's path; "null" changes nothing. Throws, with the
/// variable as it was, when the expression is neither or does not fit.
void assignDebugVariable(const DebugVariable& variable, std::string_view expression);
