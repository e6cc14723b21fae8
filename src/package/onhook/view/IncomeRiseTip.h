#pragma once

#include "base/Object.h"
#include "platform/qx/Fwd.h"

class OnHookLevelCfgVo;

/// After a victory: the income of the stage just left beside that of the new one. It fades away, and a spark carries
/// the gain to the income panel.
class IncomeRiseTip : public Object {
public:
    IncomeRiseTip(Ref<Widget> tip, Ref<Widget> incomePanel);

    void show(const OnHookLevelCfgVo& before, const OnHookLevelCfgVo& now);
    void hide();

private:
    void playEffects();
    void sendSpark();

    Ref<Widget> _tip, _incomePanel;
    /// Beside the tip, so that what is on it does not fade along.
    Ref<Widget> _effects;
};
