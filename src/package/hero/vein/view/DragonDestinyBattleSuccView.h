#pragma once

#include "package/common/ResultPopup.h"
#include "package/hero/vein/HeroVeinScreens.h"

/// A level boss is beaten: the level cap rises. Closing it ends the trial on the server.
class DragonDestinyBattleSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/dragonDestinySuccess.ui";
    using ResultPopup::ResultPopup;
    void active(const Ref<VideoVsRecord>& record);

private:
    void deactive() override;
    void onHarmClickHandler() override;
    void showWings();
    void showLevelUp();

    int _bossId = 0;
    Ref<VideoVsRecord> _record;
    Ref<Widget> _levelUp = find("wt_lvUpNode");
    Vec2 _levelUpPlace = _levelUp->getPosition();
};
