#pragma once

#include "base/Fields.h"

/// Fills a value with what a careless or malicious server might send: extremes, 0 and -1, small plausible ids, empty
/// and long texts, invalid UTF-8, markup, and lists of unrelated lengths. A seed always gives the same value. Every
/// second seed keeps mostly to plausible values, so that a handler gets past its first lookup.
void fillHostile(const TypeInfo& type, void* value, std::uint64_t seed);

/// Changes some of what a real value holds: numbers a little or wildly, texts, and how long lists are. Most of it
/// stays, so that ids still name what exists, and times are near now.
void spoil(const TypeInfo& type, void* value, std::uint64_t seed);

/// A new record or packet of that type, filled by `fillHostile`.
std::shared_ptr<void> makeHostile(const TypeInfo& type, std::uint64_t seed);
