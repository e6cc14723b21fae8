/*
 * Shows what damage to the Taotie earns: the ranking of the day with its awards, the awards for
 * the player's own damage, and a preview of the prizes. The first two windows send their requests
 * when opened and fill their lists when the events answer. The preview asks for nothing and draws
 * the packet it is opened with. In the damage window the player's damage comes from the opening
 * arguments, not from the answer, so those are kept for as long as it is open.
 */
#include "package/activity/boss/view/TaotieAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/DamageTargets.h"
#include "package/rank/RankController.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

ActivityBossController& controller() {
    return ActivityBossController::get();
}

}  // namespace

void ActivityTaotieComeDailyRankView::addAllGlobalEventHandler() {
    // This override replaces the handlers of `RankBoardView`, so they have to be added by calling
    // it; here only the awards are new.
    RankBoardView::addAllGlobalEventHandler();
    addGlobalEventHandler(Event::EventTaotieComeDailyRankInfo, &ActivityTaotieComeDailyRankView::showAwardsOf);
}

void ActivityTaotieComeDailyRankView::active(const TaotieRankArgs& args) {
    RankController::get().reqMyRankInfo(getRankType());
    RankController::get().reqRankInfo(getRankType(), RankSubtype::All);
    controller().reqTaotieDailyRankInfo(args.activityId);
    _tabs->show({.onChosen = whileAlive([this](int tab) {
                     // Tab 0 is the ranking and tab 1 the awards. Tabs only switch what is
                     // visible, so an answer may fill a list that is hidden at the time.
                     find("wt_ranking")->setVisible(tab == 0);
                     find("pgv_award")->setVisible(tab == 1);
                 })});
}

void ActivityTaotieComeDailyRankView::showValues(const Widget& row, const RankInfoVo& entry) {
    row.find<Label>("lab_hurt")
        ->setText(entry.getRank() == 0 ? "" : shortDamage(entry.getValueByKey(RankAttrKey::AddUpHurt)));
}

void ActivityTaotieComeDailyRankView::showAwardsOf(const TaotieRankAwards& awards) const {
    find<List>("pgv_award")->setItems(awards.rankData, [](Widget& row, const ActivityRankAward& band) {
        showRankBand(row, band.min_rank, band.max_rank, BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), band.award_list);
    });
}

// The damage awards.

void ActivityTaotieComeHurtAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventTaotieComeHurtAwardnfo, &ActivityTaotieComeHurtAwardView::redraw);
}

void ActivityTaotieComeHurtAwardView::active(const TaotieHurtAwardArgs& args) {
    // Stored before the request, because `redraw` compares the awards with `_args.hurt`.
    _args = args;
    controller().reqTaotieHurtAwardInfo(args.activityId);
}

void ActivityTaotieComeHurtAwardView::redraw(const TaotieHurtAwards& awards) {
    find<Label>("blbl_max_hurt")->setText(Common::getMoneyUnit2(_args.hurt));
    const auto targets = mapped(awards.hurtAwardData, [](const TaotieHurtAward& award) {
        return DamageTarget{award.hurt, award.awardList};
    });
    // The rows are captured by value, since `awards` is only a reference for the length of the
    // event. `index` is used for both lists, so targets and rows must keep the same order.
    showDamageTargets(
        find<List>("pgv_award"), targets, _args.hurt,
        {.onFill = [this, rows = awards.hurtAwardData](Widget& row, int index) { showClaim(row, at(rows, index)); }});
}

void ActivityTaotieComeHurtAwardView::showClaim(Widget& row, const TaotieHurtAward& award) {
    // Damage equal to the target is enough: with 500 dealt, an unclaimed award for 500 can be
    // claimed and one for 501 cannot. The latter still reads as `kClaim`, but its button is
    // disabled and has no red dot.
    const bool isClaimed = award.state != 0, canClaim = !isClaimed && award.hurt <= _args.hurt;
    const auto button = row.find<Button>("btn_claim");
    button->setText(lang(isClaimed ? CommonText::kClaimed : CommonText::kClaim));
    setWidgetEnabled(button, canClaim);
    UIUtil::setRedDocVisible(button, canClaim);
    // Only the id is captured, by value, so the click does not depend on `award` still being
    // there.
    onClick(button, [this, id = award.id] { claim(id); });
}

// The claim goes out before the question, so that the list asked for can already count it; the
// event then redraws every row.
void ActivityTaotieComeHurtAwardView::claim(int awardId) const {
    controller().reqTaotieGetHurtAward(_args.activityId, awardId);
    // No answer brings the new state.
    controller().reqTaotieHurtAwardInfo(_args.activityId);
}

// Each of the three boxes has its own list in the packet and its own place in the window.
void ActivityTaotiePreviewView::active(const SC_MI_KU_AWARD_INFO& prizes) {
    showAwards(find("pgv_box1"), prizes.box1);
    showAwards(find("pgv_box2"), prizes.box2);
    showAwards(find("pgv_box3"), prizes.box3);
}
