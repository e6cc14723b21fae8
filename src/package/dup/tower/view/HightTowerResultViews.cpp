/*
 * Shows how a high tower battle ended: a floor won with its stars, a master beaten, or a challenge
 * lost. Each view first lets its base lay out the common result and then adds its own part from
 * the battle, the tables or the player's data. Both outcomes of a challenge update the challenge
 * time in the shared model; an ordinary victory does not.
 */
#include "package/dup/tower/view/HightTowerResultViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CommonTexts.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/view/StarConditionRows.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "platform/qx/StarBar.h"

namespace {

/// Around the time, and around the floor.
constexpr TextId kTimeTaken{18043}, kNewMaster{16047};
constexpr auto kLight = "E24170_QM", kChallengeTitle = "E66671_QM";

DupTowerModel& model() {
    return DupTowerController::get().getModel();
}

}  // namespace

void HightTowerBattleSuccView::active(const BattleResult& result) {
    showResult(result);
    showResultAwards(getPlainAwards());
    const auto seconds = static_cast<Seconds>(result.battle->getBattleTime());
    find<Label>("rlab_passTime")
        ->setText(lang(CommonText::kAlignCenter, lang(kTimeTaken, TimeUtil::getHMSByTime(seconds))));
    // The battle's dup id is the floor number, so it finds the conditions. The stars marked here
    // are those of this battle.
    showStarConditions(*find("wt_conditions"),
                       ConfigManager::getHightTowerCfg(result.battle->getDupId())->getConditions(),
                       getStarsMet(result));
    // HightTowerView requests the same ranking whenever it becomes active, so only a view that is
    // already open needs it now.
    if (Game().UI.getIsOpenUI(UI::HightTowerView))
        RankController::get().reqRankInfo(RankType::HIGH_TOWER, RankSubtype::TopThree);
}

void HightTowerChallengeSuccView::active(const BattleResult& result) {
    showResult(result, kChallengeTitle);
    const int floor = result.battle->getDupId();
    Game().UIEffect.addSpineRo(*find("wt_light"), kLight, {.loop = true});
    // These are the stars on record for the floor, not a rating of the challenge just won.
    find<StarBar>("sb_own")->setValue(model().getHightTowerVo().getPassStarNumById(floor));
    PropHead::createHead(find("wt_head"), KingData::get().getHead());
    find<Label>("lab_name")->setText(KingData::get().getPlayerName());
    find<Label>("lab_floor")->setText(lang(kNewMaster, floor));
    model().updateHightTowerChallengeTime();
}

HightTowerChallengeFailView::HightTowerChallengeFailView(const ViewInit& init) : BattleFailView(init) {
    find("img_title")->setPicture("png/hight_tower_challenge_fail_title.png");
}

void HightTowerChallengeFailView::active(const BattleResult& result) {
    BattleFailView::active({result});
    // A lost challenge counts too, so the model has the new time before the player can ask for
    // another.
    model().updateHightTowerChallengeTime();
}
