#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/battle/BattleScreens.h"
#include "package/common/ResultPopup.h"

/// A won fight of the excursion, whose map shows the winnings itself.
class BattleExcursionSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_excursion_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void deactive() override;
    void onHarmClickHandler() override;

    Ref<SpineAnimationRo> _banner;
};

/// The damage done to a boss that many players fight.
class BattleWorldbossSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_worldboss_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
    void goBackToBoss();
};

/// The stars that a won floor of the wrangle earned.
class BattleWrangleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_wrangle_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);
};
