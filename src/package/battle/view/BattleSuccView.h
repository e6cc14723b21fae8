#pragma once

#include "package/battle/BattleScreens.h"
#include "package/common/ResultPopup.h"

/// The victory screen of every mode that has none of its own. The tutorial's fight guides end here.
class BattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void showMvp(const Ref<HeroBattleVo>& mvp);
    void showKing();
    void updateStoryExtraAward();
    void checkGuide();
};
