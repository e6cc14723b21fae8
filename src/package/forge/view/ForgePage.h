#pragma once

#include "core/mvc/BaseView.h"

/// The animation of a piece of work, and how long the player waits for the result.
struct ForgeWork {
    std::string_view effect;
    double seconds = 1.5;
};

/// A page of the forge, below its tabs.
class ForgePage : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// True until the work in progress has ended. No other can begin then.
    bool isForging() const { return _isForging; }
    /// Plays the work over the widget and then runs the request, even if the page has closed by then.
    void forge(const Widget& place, const ForgeWork& work, const Callback<>& request);

    void setUpFrame() override { coverPageArea(); }
    void activeFrame() override;

private:
    void coverPageArea();

    bool _isForging = false;
};
