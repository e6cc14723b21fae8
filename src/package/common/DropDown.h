#pragma once

#include <optional>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "core/base/EventBus.h"
#include "platform/qx/Fwd.h"

struct DropDownContent {
    std::vector<std::string> options;
    /// Bears a tick.
    std::optional<int> chosen;
    /// Options count from 0.
    Callback<void(int)> onChosen;
};

/// A list of choices over the screen, which closes with the choice or with any later click. A member of the view:
///
///     Ref<DropDown> _levels = DropDown::create(find("wt_levels"));     // an include of "ui/dropDown.ui"
///
///     _levels->open({.options = ..., .chosen = 2, .onChosen = ...});   // at the tap on its button
///
/// The panel is as high as its options need, up to its height in the layout.
class DropDown : public GlobalEventListener {
public:
    static Ref<DropDown> create(const Ref<Widget>& panel);
    explicit DropDown(const Ref<Widget>& panel);

    void open(DropDownContent content);
    void close();
    bool isOpen() const;

private:
    void closeSoon();
    void choose(int option);

    Ref<Widget> _panel;
    double _mostHeight;
    Callback<void(int)> _onChosen;
    double _openedAt = 0;
};
