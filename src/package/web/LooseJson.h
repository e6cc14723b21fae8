#pragma once

#include "base/Json.h"

// The web services and the SDK write numbers now as numbers, now as texts, and leave out what is empty.

/// The fallback for anything that is not a whole number in either form.
std::int64_t looseNumber(const Json& value, std::int64_t fallback = 0);
int looseInt(const Json& value, int fallback = 0);
/// Empty for anything but a text or a number.
std::string looseText(const Json& value);
/// The elements of a list or the values of an object.
std::vector<Json> looseList(const Json& value);
