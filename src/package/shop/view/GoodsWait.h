#pragma once

#include "package/common/RequestMark.h"
#include "platform/qx/Fwd.h"

/// The wait for the goods that a button has asked for. The button is grey meanwhile, and a press is told why.
class GoodsWait : public Object {
public:
    GoodsWait(const BaseView& screen, Ref<Widget> button);

    /// Tells the player when it is not.
    bool isOver() const;
    /// False while it is not over.
    bool begin();
    void end();

private:
    Ref<Widget> _button;
    RequestMark _request;
};
