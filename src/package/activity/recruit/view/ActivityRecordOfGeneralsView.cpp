/*
 * Keeps the last info packet in _info and draws buttons, countdown and costs from it, while the
 * candidates come in a packet of their own and set the cards turning. A draw runs through
 * DrawCourse: recruit sends the request, onWon sorts the heroes, and one with enough stars gets
 * the entrance and a window of his own before the list of all. _entrance doubles as the sign that
 * the entrance is playing: the bars and the clean-up in deactive go by whether it is empty.
 */
#include "package/activity/recruit/view/ActivityRecordOfGeneralsView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/common/CostLine.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/Recharge.h"
#include "package/hero/HeroTables.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/recruit/RecruitController.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kFiveStarsWithin{615617}, kNoneToBuy{615619}, kBought{612023};
constexpr TextId kRecruitFree{615625};
/// Around the cost's icon and amount, and how many recruits.
constexpr TextId kRecruit{615616};
constexpr int kHighStar = 5;

/// The entrance of a hero of five stars: each card becomes a light, and the lights meet.
constexpr auto kLight = "E10145_QM";
// All four start together, and the end of the last one listed ends the entrance, so the order
// matters.
constexpr const char* kEntrance[] = {"E10146_QM", "E10147_QM", "E10148_QM", "E10149_QM"};
constexpr double kEntranceTime = 5.1;
constexpr int kLightOrder = 10;

}  // namespace

HallLook ActivityRecordOfGeneralsView::getLook() const {
    return {.background = PathUtil::getPngPath("RecordOfGenerals_bg"), .hasBanner = false};
}

std::vector<UIName> ActivityRecordOfGeneralsView::getBarsInTheWay() const {
    // The answer changes with _entrance, so fitBars has to run after the effects are added and
    // again after they are removed.
    if (_entrance.empty()) return {};
    return {UI::MainUIBottomView, UI::MainUITopleftView};
}

void ActivityRecordOfGeneralsView::setUp() {
    _draw = DrawCourse::create(*this, {.onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn_one", "btn_ten", "btn_more"}) needsData(find(button));
    // Stays off until onCandidates, since the window for the choice is handed _candidates and
    // would have nobody to offer.
    setWidgetEnabled(find("btn_change"), false);
    find("wt_cards")->setVisible(false);
    find("wt_free")->setVisible(false);
}

void ActivityRecordOfGeneralsView::bindAllEvents() {
    // The kind is settled at the tap, not when the handler is bound, so it follows the newest
    // _info.
    onClick("btn_one", [this] { recruit(_info.freeNum > 0 ? EventRecruit::Free : EventRecruit::One); });
    onClick("btn_ten", [this] { recruit(EventRecruit::Ten); });
    onClick("btn_more", [this] {
        Game().UI.openUI(UI::ActivityRecordOfGeneralsBoxView, {targetsOf(_info), getActivityId(), _info.totleNum});
    });
    onClick("btn_change", [this] {
        Game().UI.openUI(UI::ActivityRecordOfGeneralsSelectHeroView,
                         {getActivityId(), _info.targetId, _info.selectCostNum, _candidates});
    });
    bindHelp("btn_help");
    onClick("btn_exit", &ActivityRecordOfGeneralsView::closeHall);
}

void ActivityRecordOfGeneralsView::addAllGlobalEventHandler() {
    hearVisit(Event::EventStarRecruitInfo, &ActivityRecordOfGeneralsView::onInfo);
    hear(Event::EventStarRecruitLookBack, &ActivityRecordOfGeneralsView::onCandidates);
    hear(Event::EventStarRecruit, &ActivityRecordOfGeneralsView::onWon);
    hear(Event::EventStarRecruitBuy, &ActivityRecordOfGeneralsView::offerItems);
    hear(Event::EventStarRecruitBuyBack, [](const SC_YUNYING_STAR_RECRUIT_BUY_BACK& answer) {
        if (answer.result == kSuccess) TipsController::get().showTips(kBought);
    });
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& change) {
        // Closing the window of the single hero brings up the whole list. The exchange empties
        // _won, so if that window closes again without a new win, nothing opens.
        if (change.name == UI::RecruitAwardView2 && !_won.empty())
            Game().UI.openUI(UI::ActivityRecordOfGeneralsGetItemView, std::exchange(_won, {}));
        if (change.name == UI::ActivityRecordOfGeneralsGetItemView) ActivityTimeGiftController::get().offerStarGift();
    });
}

void ActivityRecordOfGeneralsView::active() {
    setTimer(1, &ActivityRecordOfGeneralsView::showFreeTime);
}

/// Heroes who were still to be shown are not.
void ActivityRecordOfGeneralsView::deactive() {
    _draw->drop();
    // Leaving in mid-entrance would otherwise keep wt_block visible and the bars counted as in the
    // way.
    if (!_entrance.empty()) endEntrance();
}

void ActivityRecordOfGeneralsView::onInfo(const SC_YUNYING_STAR_RECRUIT_INFO& info) {
    // The candidates are asked for with each info until they have come, then no more.
    if (_candidates.empty()) ActivityRecruitController::get().reqYunyingStarRecruitLook(getActivityId());
    _info = info;
    find<Label>("lab_within")->setText(lang(kFiveStarsWithin, info.maxNum));
    _held = createHeldItem(find("wt_held"), info.costTid, whileAlive([this](const ItemCount&) { openSources(); }));
    showNextTarget(*find("wt_target"), targetsOf(info), info.totleNum);
    const General* general = findGeneral(info.targetId);
    find("img_avatar")->setVisible(general != nullptr);
    if (general) find("img_avatar")->setPicture(fmt::format("RecordOfGenerals_avatar_{}.png", general->picture));
    showButtons();
    showFreeTime();
}

void ActivityRecordOfGeneralsView::showButtons() {
    const std::string icon = itemIconPath(_info.costTid);
    const bool isFree = _info.freeNum > 0;
    find<RichLabel>("rlab_one")->setText(isFree ? lang(kRecruitFree) : lang(kRecruit, icon, 1, 1));
    find<RichLabel>("rlab_ten")->setText(lang(kRecruit, icon, 10, 10));
    UIUtil::setRedDocVisible(find("btn_one"), isFree);
}

void ActivityRecordOfGeneralsView::showFreeTime() {
    // The timer may fire before the first info; an id of 0 stands for that.
    if (_info.activityId == 0) return;
    find("wt_free")->setVisible(_info.freeNum != 1);
    find<Label>("lab_freeTime")->setText(TimeUtil::getHMSByTime(secondsUntil(_info.freeTime)));
}

void ActivityRecordOfGeneralsView::onCandidates(const SC_YUNYING_STAR_RECRUIT_LOOK_BACK& packet) {
    _candidates = packet.cfgHerTidList;
    for (std::size_t i = 0; i < _cards.size(); ++i) showGeneral(*_cards[i], atOr(_candidates, static_cast<int>(i)));
    find("wt_cards")->setVisible(true);
    setWidgetEnabled(find("btn_change"), true);
    // start only sets the time left to 0. The next update then begins a step and moves the front
    // on by one, so in a fresh round the second card is the first to come forward.
    _round->start();
    enableUpdate(true);
}

// The recruits.

void ActivityRecordOfGeneralsView::recruit(EventRecruit kind) {
    if (_draw->isUnderWay()) return;
    // Counted in items: 0, 10 or 1. A free recruit thus passes the next check even with nothing
    // held.
    const int cost = kind == EventRecruit::Free ? 0 : kind == EventRecruit::Ten ? 10 : 1;
    if (Holdings::count(_info.costTid) < cost) return openSources();
    ActivityRecruitController::get().reqYunyingStarRecruit(getActivityId(), kind);
    _draw->begin();
}

void ActivityRecordOfGeneralsView::openSources() const {
    PropsController::get().openProItemSourceView({.tid = _info.costTid, .leftNum = _info.buyNum});
}

void ActivityRecordOfGeneralsView::offerItems() {
    if (_info.buyNum <= 0) return TipsController::get().showTips(kNoneToBuy);
    // Tests the price of a single item; the count comes only later, through the callback.
    if (!checkDiamondsOrAsk(_info.buyCostNum)) return;
    ShopController::get().offerForDiamonds(
        _info.costTid, _info.buyCostNum, _info.buyNum, detached([activityId = getActivityId()](int count) {
            ActivityRecruitController::get().reqYunyingStarRecruitBuy(activityId, count);
        }));
}

void ActivityRecordOfGeneralsView::onWon(const SC_YUNYING_STAR_RECRUIT& won) {
    std::vector<AwardedHero> heroes;
    std::optional<RecruitedHero> best;
    for (const StarRecruitHero& hero : won.heroList) {
        const auto row = ConfigManager::getHeroConfig(hero.tid);
        // A hero without a row in the config has no star to go by and is left out of the list.
        if (!row) continue;
        heroes.push_back({.hero_tid = hero.tid, .hero_star = row->init_star});
        // Each match replaces the one before, so the last one is shown: for stars of 5, 4 and 5 it
        // is the third hero.
        if (row->init_star >= kHighStar) best = {hero.id, hero.tid};
    }
    if (!best || find<Checkbox>("cb_skip")->isChecked())
        return _draw->reveal(
            {.show = detached([heroes] { Game().UI.openUI(UI::ActivityRecordOfGeneralsGetItemView, heroes); })});
    // _won is filled just before the hero's window opens, so that the UI_CLOSE handler finds the
    // list when that window closes. The direct path above does not touch _won, as it opens the
    // list itself.
    _draw->reveal({.show = whileAlive([this, heroes, hero = *best] {
                       _won = heroes;
                       RecruitController::get().openRecruitAwardView2({.heroList = {hero}, .noStartEff = true});
                   }),
                   .run = whileAlive([this] { playEntrance(); })});
}

// The entrance.

void ActivityRecordOfGeneralsView::playEntrance() {
    _draw->finish(kEntranceTime);
    // GeneralsRound::update writes the position and alpha of the cards every frame and would undo
    // the fade below.
    enableUpdate(false);
    find("wt_block")->setVisible(true);
    for (const Ref<Widget>& card : _cards) {
        card->runAction(act::fadeTo(0.2, 0));
        flyLight(*card);
    }
    const Ref<Widget> stage = find("wt_effect");
    for (const char* effect : kEntrance) {
        _entrance.push_back(addSpineToNode(*stage, effect, {.position = stage->getSize().center()}));
        _entrance.back()->play(false);
    }
    MainUIController::get().fitBars();
    _entrance.back()->registerOneLoopCompleteHandler(whileAlive([this] { endEntrance(); }));
}

void ActivityRecordOfGeneralsView::flyLight(const Widget& card) {
    const Ref<Widget> stage = find("wt_effect");
    const Ref<Widget> light = stage->createChild("wt_light");
    light->setZOrder(kLightOrder);
    // The light belongs to the stage, so the card's middle is turned from screen coordinates into
    // the stage's own.
    light->setPosition(stage->convertToNodeSpace(card.getScreenRect().center()));
    addSpineToNode(*light, kLight)->play(false);
    // Moving takes 0.5 seconds, growing 0.2 and waiting 0.2, so the light removes itself after
    // 0.9.
    light->runAction(act::sequence(act::moveTo(0.5, stage->getSize().center()), act::scaleTo(0.2, 3), act::delay(0.2),
                                   act::removeSelf()));
}

// Undoes playEntrance, whether the last effect has run out or the page is left early. The cards
// need no fade back, as the round writes their alpha again with its next update.
void ActivityRecordOfGeneralsView::endEntrance() {
    removeTitleEffect(_entrance);
    find("wt_block")->setVisible(false);
    enableUpdate(true);
    MainUIController::get().fitBars();
}
