#pragma once

#include <vector>

#include "base/Object.h"
#include "platform/qx/Fwd.h"

class HeroBattleSo;

/// The picture of a small boss's raid on a mine: six soldiers run in from both sides, one after the other, and strike
/// until it is destroyed.
class TaotieRaid : public Object {
public:
    explicit TaotieRaid(Ref<Widget> scene);
    /// Every frame.
    void update(double delta);

private:
    void onDestroy() override;
    void reveal(int index);
    void strike(int index);

    Ref<Widget> _scene;
    std::vector<Ref<HeroBattleSo>> _soldiers;
    int _frame = 1, _revealed = 0;
};
