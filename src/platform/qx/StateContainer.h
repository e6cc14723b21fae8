#pragma once

#include "platform/qx/Widget.h"

namespace qx {

/// Shows one of its children, counted from 0, and hides the others. A child with an order (a badge) is not a state.
class StateContainer : public Widget {
    WIDGET_KIND(StateContainer)

public:
    /// A state that has no child shows none.
    void setState(int state);
    int getState() const { return _state; }

protected:
    void copyFrom(const Widget& source) override;
    void onLoaded() override { setState(_state); }

private:
    int _state = 0;
};

}  // namespace qx
