#pragma once

#include <optional>
#include <string>

#include "base/Callback.h"
#include "core/ui/Screen.h"

/// What callers and events call a tab: a number, an enumerator or the name of its page.
class TabKey {
public:
    constexpr TabKey() = default;
    constexpr TabKey(int number) : _number(number) {}
    constexpr TabKey(UIName page) : _page(page) {}
    template <class Enum>
        requires std::is_enum_v<Enum>
    constexpr TabKey(Enum value) : _number(static_cast<int>(value)) {}

    constexpr explicit operator bool() const { return _number || _page; }
    /// 0 for the name of a page.
    constexpr int getNumber() const { return _number.value_or(0); }
    bool operator==(const TabKey&) const = default;

private:
    std::optional<int> _number;
    UIName _page;
};

/// What a tab frame is opened with. `data` goes to each page's `active`; without a `tabIndex` the first tab is chosen.
template <class Data = NoArgs>
struct TabArgs {
    Data data{};
    TabKey tabIndex;
};

/// The answer of a tab's `showRed`: a flag or a count. The full-screen frame marks the two differently.
struct TabRed {
    bool isOn = false, isCount = false;

    TabRed() = default;
    template <std::integral Value>
    TabRed(Value value) : isOn(value != 0), isCount(!std::is_same_v<Value, bool>) {}
};

/// The name of a page that takes `Data` or nothing. A page that takes something else does not compile.
template <class Data>
struct TabPageName : UIName {
    constexpr TabPageName() = default;
    template <class View, class Args>
        requires std::is_same_v<Args, Data> || std::is_same_v<Args, NoArgs>
    constexpr TabPageName(Screen<View, Args> page) : UIName(page) {}
};

template <class PageName>
struct BasicTab {
    PageName pageName;
    /// Left out, the page's name is the key.
    TabKey tabIndex;
    std::string tabName;
    Callback<TabRed()> showRed;
    /// Pictures that only the full-screen frame shows.
    std::string tabIcon, titleDesIcon;
};

/// A tab as its frame keeps it.
using TabData = BasicTab<UIName>;
