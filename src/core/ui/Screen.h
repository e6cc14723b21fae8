#pragma once

#include <string_view>

/// The name under which a screen is opened; also the name of its view class. Empty is none.
struct UIName {
    std::string_view name;

    constexpr explicit operator bool() const { return !name.empty(); }
    auto operator<=>(const UIName&) const = default;
};

struct NoArgs {};

/// A UI name that knows its view class and what `active` takes.
template <class View, class Args = NoArgs>
struct Screen : UIName {};

/// Declares the class `Name` and the constant `UI::Name`, with an argument type or none:
/// `SCREEN(BagView, BagViewArgs)`.
#define SCREEN(Name, ...)                                                     \
    class Name;                                                               \
    namespace UI {                                                            \
    inline constexpr Screen<::Name __VA_OPT__(, ) __VA_ARGS__> Name{{#Name}}; \
    }
