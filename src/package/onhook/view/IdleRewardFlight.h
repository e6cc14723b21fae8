#pragma once

#include <vector>

#include "base/Object.h"
#include "package/onhook/OnHookScreens.h"

/// Sends handfuls of reward icons from struck monsters into the idle chest. The icons are reused.
class IdleRewardFlight : public Object {
public:
    explicit IdleRewardFlight(OnHookMapArgs widgets) : _widgets(std::move(widgets)) {}

    void flyFrom(const Widget& source);

private:
    void onDestroy() override;

    Ref<Widget> takeIcon();

    OnHookMapArgs _widgets;
    /// A hidden one is free.
    std::vector<Ref<Widget>> _icons;
};
