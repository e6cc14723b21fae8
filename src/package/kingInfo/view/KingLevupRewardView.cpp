/*
 * Shows the old and new level, the awards and the feature that the level opens. Two guide checks
 * hang on its end: hideUI asks for the next guide, and deactive puts off the dragon destiny guide
 * to the next frame. That delay lets the first check start a guide, which the second then
 * respects.
 */
#include "package/kingInfo/view/KingLevupRewardView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/common/AwardRow.h"
#include "package/global/GlobalController.h"
#include "package/global/GlobalTables.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/props/PropsController.h"

namespace {

void checkDragonDestinyGuide() {
    GuideController& guide = GuideController::get();
    HeroVeinModel& vein = HeroVeinController::get().getModel();
    // Starts only when no guide is running, the boss id is at least 2 and the guide has not been
    // marked as done. The mark set below keeps it from starting at every later level-up.
    if (guide.isGuiding() || vein.getDragonDestinyBossId() <= 1 || vein.isAlreadyGuideLvOpen()) return;
    guide.doGuide(GuideId::DragonDestinyFly);
    vein.setLvUpBossGuideEnd();
}

}  // namespace

void KingLevupRewardView::active(const KingLevelUp& levelUp) {
    GlobalController::get().clearLvupCache();
    _title = addUITitleEffect(*find("wt_levupTitle"), "E10006_QM", Vec2{180, 20});
    find<Label>("lab_oldLev")->setText(levelUp.oldLev);
    find<Label>("lab_newLev")->setText(levelUp.newLev);
    const ItemVos awards = PropsController::createServerItemVos(levelUp.awardList);
    showAwards(find("pgv_item"), awards, {.isShowTips = false});
    // With no awards the whole block is hidden, and the restack below runs after that.
    find("wt_awards")->setVisible(!awards.empty());
    showFeature(levelUp.newLev);
    find("wt_panel")->restack(Fit::Ancestors);
}

void KingLevupRewardView::showFeature(int level) {
    const auto row = ConfigManager::getLevConfig(level);
    // A level without a row, or with an icon of 0, opens nothing and hides the block.
    const bool opensFeature = row && row->icon > 0;
    find("wt_extend")->setVisible(opensFeature);
    if (!opensFeature) return;
    find("img_icon")->setPicture(PathUtil::getFuntionIcon2(row->icon));
    find<Label>("lab_feature")->setText(row->title);
    find<Label>("lab_desc")->setText(row->desc);
    find<Label>("lab_extDesc")->setText(row->ext_desc);
}

void KingLevupRewardView::hideUI() {
    // Must be read before BaseView::hideUI changes it. Hiding a screen that is not shown then
    // leaves the guide alone.
    const bool wasShown = isShow();
    BaseView::hideUI();
    if (wasShown) guard([] { GuideController::get().checkNextGuide(); });
}

void KingLevupRewardView::deactive() {
    // Done in either case: when a newer level-up follows, active() adds a title effect again, and
    // the old one would remain beside it.
    removeTitleEffect(_title);
    // A screen that is still shown is only being given a newer level-up.
    if (!isShow()) TimerManager::get().delayToNextFrame(detached([] { checkDragonDestinyGuide(); }));
}
