/*
 * Picks texts, pictures, hero and battle by the activity's id through lookOf, which the page and
 * its popup both consult. Each info packet sets targets, count and cost in onInfo, and the labels
 * are drawn anew from them. A recruit checks the held items, sends the request and starts the draw
 * course; the won heroes come back as a separate event and are shown through that same course.
 */
#include "package/activity/recruit/view/ActivityHeroRecruitingView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/HeldItem.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/PropsTables.h"

namespace {

/// Around the cost's icon and amount, and how many recruits.
constexpr TextId kRecruit{56025};
constexpr int kShownStar = 10;

/// What tells the activities apart.
struct RecruitingLook {
    std::string_view background;
    TextId moreAwards, rules;
    int hero = 0;
    std::string_view battle;
};
constexpr int kFireHero = 615;
constexpr RecruitingLook kFireHeroLook{"txt_cn_action_HeroRecruitingView615", TextId(56038), TextId(56037), 20510,
                                       "1001-1-14-1869232"};
constexpr RecruitingLook kUsualLook{"txt_cn_action_HeroRecruitingView", TextId(56022), TextId(56020), 10511,
                                    "1001-1-14-1418449"};

// Every id other than kFireHero gets the usual look, so the result is valid for all activities.
const RecruitingLook& lookOf(int activityId) {
    return activityId == kFireHero ? kFireHeroLook : kUsualLook;
}

}  // namespace

HallLook ActivityHeroRecruitingView::getLook() const {
    return {.background = PathUtil::getPngPath(lookOf(getActivityId()).background), .hasBanner = false};
}

void ActivityHeroRecruitingView::reportVisit() {
    ActivityRecruitController::get().reqKingRecruitHit(getActivityId());
}

void ActivityHeroRecruitingView::setUp() {
    // When the course reports a draw as unanswered, the page asks for its data again, and onInfo
    // redraws it from what the server holds.
    _draw = DrawCourse::create(*this, {.onUnanswered = whileAlive([this] { requestData(); })});
    const RecruitingLook& look = lookOf(getActivityId());
    find<Button>("btn_more")->setText(lang(look.moreAwards));
    find<Label>("lab_rules")->setText(lang(look.rules));
    if (const Ref<ActivityVo> activity = getActivity())
        find<Label>("lab_dates")
            ->setText(fmt::format("{}-{}", TimeUtil::getMDByTime11(activity->getStartTime()),
                                  TimeUtil::getMDByTime11(activity->getEndTime())));
    needsData(find("btn_more"));
    // Draws the default of _cost, before the server has named one; onInfo calls it again.
    showCost();
}

void ActivityHeroRecruitingView::bindAllEvents() {
    onClick("btn_one", [this] { recruit(EventRecruit::One); });
    onClick("btn_ten", [this] { recruit(EventRecruit::Ten); });
    onClick("btn_more", [this] {
        Game().UI.openUI(UI::ActivityHeroRecruitingBoxView, {_targets, getActivityId(), _recruits});
    });
    onClick("btn_battle",
            [this] { BattleController::get().reqBattleVideo(BattleId(std::string(lookOf(getActivityId()).battle))); });
    onClick("btn_hero",
            [this] { HeroController::get().openHeroView(make<HeroDemoVo>(lookOf(getActivityId()).hero, kShownStar)); });
}

void ActivityHeroRecruitingView::addAllGlobalEventHandler() {
    hearVisit(Event::EventHeroRecruitingInfo, &ActivityHeroRecruitingView::onInfo);
    // Heroes that another activity of the kind has brought show too.
    addGlobalEventHandler(Event::EventHeroRecruitingBack, [this](const SC_YUNYING_KING_RECRUIT& won) {
        // The list is copied out of the packet and captured by value, since the window may open
        // after this handler has returned.
        const auto heroes = mapped(won.heroList, [](const KingRecruitHero& hero) {
            return RecruitedHero{hero.id, hero.tid};
        });
        _draw->reveal({.show = detached([heroes] { Game().UI.openUI(UI::ActivityRecruitAwardView, {heroes}); })});
    });
}

void ActivityHeroRecruitingView::deactive() {
    _draw->leave();
}

void ActivityHeroRecruitingView::onInfo(const SC_YUNYING_KING_RECRUIT_INFO& info) {
    _targets = sortedBy(info.targetList, &ScoreTarget::need);
    _recruits = info.totleNum;
    // An empty cost list leaves the last known cost standing, at first one item of 38133. Of
    // several costs only the first counts.
    if (!info.costList.empty()) _cost = info.costList.front();
    showNextTarget(*find("wt_target"), _targets, _recruits);
    showCost();
}

void ActivityHeroRecruitingView::showCost() {
    _held = createHeldItem(find("wt_held"), _cost.tid);
    const std::string icon = itemIconPath(_cost.tid);
    // At a cost of 1 the labels name 1 and 10 items, at a cost of 3 they name 3 and 30. recruit
    // multiplies the same way, so the price shown is the price checked.
    for (const auto& [label, times] : {std::pair("rlab_one", 1), {"rlab_ten", 10}})
        find<RichLabel>(label)->setText(lang(kRecruit, icon, _cost.num * times, times));
}

void ActivityHeroRecruitingView::recruit(EventRecruit kind) {
    // One draw at a time: a second tap must not send another request while the first is under way.
    if (_draw->isUnderWay()) return;
    const ItemCount cost{_cost.tid, _cost.num * (kind == EventRecruit::Ten ? 10 : 1)};
    // Too few items end the try here, before anything is sent or begun.
    if (Holdings::count(cost.tid) < cost.num) return openSourcesOf(cost);
    ActivityRecruitController::get().reqYunyingKingRecruit(getActivityId(), kind);
    _draw->begin();
}

// The popup with all awards.

void ActivityHeroRecruitingBoxView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventHeroRecruitingInfo,
                          [this](const SC_YUNYING_KING_RECRUIT_INFO& info) { show(info.targetList, info.totleNum); });
}

RecruitTargetsView::Look ActivityHeroRecruitingBoxView::getLook() const {
    return {lookOf(getActivityId()).moreAwards, "txt_cn_action_HeroRecruitingView_AwardMore"};
}

// Only sends the request. The list changes when the next info event reaches the handler above.
void ActivityHeroRecruitingBoxView::claim(int targetId) const {
    ActivityRecruitController::get().reqYunyingKingRecruitTargetAward(getActivityId(), targetId);
}
