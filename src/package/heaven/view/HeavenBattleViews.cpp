/*
 * Shows the three star conditions of a heaven stage during a fight and after a win. Both views
 * look the conditions up by the battle's stage id, but differ in how they decide which are met:
 * the info view tests them against the left line-up, while the win view takes them from the battle
 * result.
 */
#include "package/heaven/view/HeavenBattleViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/dup/view/StarConditionRows.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenVo.h"

namespace {

/// Of an unknown stage there are none, and nothing is said of its stars.
std::array<StarCondition, 3> getConditions(const OneBattleDataVo& battle) {
    const Ref<HeavenDupVo> stage = HeavenController::get().getModel().getFightingDupVo(battle.getDupId());
    return stage ? stage->getConditionList() : std::array<StarCondition, 3>{};
}

// Counts the left side only, by job and by camp, so that conditions can be tested without the
// battle itself.
LineUpFacts getLineUp(const OneBattleDataVo& battle) {
    LineUpFacts facts{.formation = battle.getLeftFomation()};
    for (const JOB job : StarCondition::kJobs) facts.jobs[job] = battle.getLeftJobNum(job);
    for (const CAMP camp : StarCondition::kCamps) facts.camps[camp] = battle.getLeftCampNum(camp);
    return facts;
}

}  // namespace

void HeavenBattleInfoView::active(const Ref<OneBattleDataVo>& battle) {
    const auto conditions = getConditions(*battle);
    const LineUpFacts lineUp = getLineUp(*battle);
    StarsMet met{};
    // Conditions and flags share an index: met[0] answers conditions[0], and showStarConditions
    // gets them as a pair.
    for (std::size_t i = 0; i < met.size(); ++i) met[i] = conditions[i].isMetBy(lineUp);
    showStarConditions(*find("wt_conditions"), conditions, met);
}

void BattleHeavenSuccView::active(const BattleResult& result) {
    showResult(result);
    showResultAwards(getPlainAwards(), {.showsTips = true, .showsNames = false});
    const StarsMet met = getStarsMet(result);
    showStars(*find("wt_stars"), met);
    showStarConditions(*find("wt_conditions"), getConditions(*result.battle), met);
}
