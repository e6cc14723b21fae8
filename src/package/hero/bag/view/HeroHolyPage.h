#pragma once

#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/common/ViewPart.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/StateContainer.h"

class HeroHolyVo;

/// The holy of a camp, which is unlocked with a hero, and then rises in levels and in steps.
class HeroHolyPage : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;
    /// The arrows turn the whole bag to another camp.
    void setOnTurn(Callback<void(CAMP)> onTurn) { _onTurn = std::move(onTurn); }

    void refresh(CAMP camp);
    /// The server has answered with new values.
    void onHolyChanged() { _steppingUp.end(); }
    /// An unlocked holy begins with its levels again.
    void forgetTab() { _tab.reset(); }
    void deactive();

private:
    enum class Tab { Level, Step };

    void turn(int by);

    void refreshTop();
    void refreshRelic();
    void refreshLocked();
    void setUnlockHero(const std::vector<HeroId>& chosen);
    void openHeroChoice();
    void unlock();

    void onClickHolyHasTab(Tab tab);
    void refreshHolyHasTab();
    void refreshLevelTab();
    void raiseLevel();
    void refreshStepTab();
    void refreshStepAttrs();
    void raiseStep();
    void reset();

    Callback<void(CAMP)> _onTurn;
    CAMP _camp{};
    Ref<HeroHolyVo> _holy;
    std::optional<Tab> _tab;
    HeroId _unlockHeroId;
    /// Whose relic stands on the pedestal, and whether it is still locked.
    std::optional<std::pair<CAMP, bool>> _relic;

    Ref<Widget> _top = find("wt_up"), _locked = find("wt_2");
    Ref<Widget> _levelTab = find("wt_uplevel"), _stepTab = find("wt_upstep");
    Ref<CostSlot> _levelCost, _stepCost;
    RequestMark _steppingUp;
};
