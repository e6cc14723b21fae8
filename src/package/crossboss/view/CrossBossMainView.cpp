/*
 * Draws the map of bosses and keeps it in step with the server. Every info update runs redraw(),
 * which sets each city's pictures and passes today's city to showToday(); the others show their
 * opening day in red. Today's city gets a countdown and, while the boss is open, a greeting on the
 * first visit and a fight effect a moment later. Both effects are owned by the view and destroyed
 * when it is deactivated.
 */
#include "package/crossboss/view/CrossBossMainView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/tips/TipsController.h"

using CrossBossDefine::BossState;

namespace {

constexpr TextId kOpensIn{37072}, kFightFor{54083}, kOver{608013}, kPurchasesLeft{53107};
constexpr ParamId<RuleSections> kRules{404};
constexpr Color kGreen = Color::hex(0x67de45), kRed = Color::hex(0xff6a55);
constexpr double kFightDelay = 0.1, kFightHeight = 0.9;

CrossBossController& bosses() {
    return CrossBossController::get();
}

std::string describeTimeLeft(Seconds left) {
    // The state is read at each call, so a running countdown changes its wording when the boss
    // goes from Ahead to Open.
    const bool isAhead = bosses().getModel().getBossState() == BossState::Ahead;
    return lang(isAhead ? kOpensIn : kFightFor, TimeUtil::getHMSByTime(left));
}

void dismiss(Ref<SpineAnimationRo>& effect) {
    // The reference is emptied as the effect is destroyed, since greet() and markFight() take a
    // set reference to mean that the effect is still there.
    if (effect) std::exchange(effect, nullptr)->destroy();
}

void showState(const Widget& city, Color color, const std::string& text) {
    const auto label = city.find<Label>("lbl_time");
    // A countdown left from an earlier redraw would otherwise write over the new text.
    stopCountdown(label);
    label->setTextColor(color);
    label->setText(text);
}

}  // namespace

std::string CrossBossMainView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_102");
}

void CrossBossMainView::bindAllEvents() {
    // Each handler copies the current id before it is raised, so the first city opens boss 1, the
    // second boss 2.
    for (int bossId = 1; const Ref<Widget>& city : _cities)
        onClick(city, [bossId = bossId++] { bosses().openView(bossId); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_rank", [] { bosses().openRankView(); });
    onClick("btn_shop", [] { bosses().openShopView(); });
    onClick("btn_award", [] { bosses().openAwardView(); });
    onClick("btn_add", [] { bosses().handleAddBuyTimes(); });
    onClick("btn_back", [this] { close(); });
}

void CrossBossMainView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CROSS_BOSS_INFO_UPDATE, &CrossBossMainView::redraw);
}

void CrossBossMainView::deactive() {
    dismiss(_light);
    dismiss(_fight);
}

void CrossBossMainView::redraw() {
    const CrossBossModel& model = bosses().getModel();
    // Today's boss may have changed or closed, so the mark is taken off and showToday() schedules
    // it again where it applies.
    dismiss(_fight);
    for (const auto boss : ConfigManager::getCrossBossCfg()) {
        // Boss keys count from 1 and the cities from 0: boss 3 stands in _cities[2].
        const Ref<Widget> city = atOr(_cities, boss.key() - 1);
        if (!city) return;
        const bool isToday = boss.key() == model.getOpenBossId();
        city->find("img_city")->setPicture(fmt::format("png/crossboss/icon_{}.png", boss.key()));
        city->find("img_name")->setPicture(fmt::format("png/crossboss/name_1_{}.png", boss.key()));
        city->find("img_head")
            ->setPicture(isToday ? fmt::format("png/crossboss/head_{}.png", boss.key()) : "cross_boss_1018.png");
        city->find("btn_look")->setVisible(!isToday);
        isToday ? showToday(*city) : showState(*city, kRed, lang(boss->open_desc));
    }
    find<Label>("lbl_remain_times")->setText(model.getRemainChallengeTimes());
    find<RichLabel>("rlbl_remain_buy_times")->setText(lang(kPurchasesLeft, model.getRemainBuyTimes()));
}

void CrossBossMainView::showToday(Widget& city) {
    const CrossBossModel& model = bosses().getModel();
    const BossState state = model.getBossState();
    // Counting and Over look the same to the player: both show the closing text in red.
    if (state != BossState::Ahead && state != BossState::Open) return showState(city, kRed, lang(kOver));

    // Sets the colour and clears the label first; if the end time has already passed, it stays
    // empty.
    showState(city, kGreen, "");
    if (const Seconds left = model.getEndTime() - serverTime(); left >= 0)
        startCountdown(city.find<Label>("lbl_time"), left, {.format = detached(&describeTimeLeft)});
    if (state != BossState::Open) return;
    // The model keeps this flag until parseCrossBossState() replaces it, so a redraw before then
    // comes through here again.
    if (model.getIsFirstLogin()) {
        greet(*city.find("img_head"));
        bosses().reqCrossBossState();
    }
    // The effect is added after a short delay, and markFight() tests the state again because it
    // may have changed meanwhile.
    delayCallback(kFightDelay, [this, &city] { markFight(city); });
}

void CrossBossMainView::greet(Widget& portrait) {
    // A redraw while the greeting still plays must not start a second one.
    if (_light) return;
    _light = addSpineToNode(portrait, "E55015_QM", {.position = portrait.getSize().center()});
    // The greeting removes itself after one loop, which also lets a later one start.
    _light->registerOneLoopCompleteHandler(whileAlive([this] { dismiss(_light); }));
    _light->playCustom(SpineAnimationRo::ActionName::action_1);
}

void CrossBossMainView::markFight(Widget& city) {
    // Several redraws within the delay each schedule a call; the first to arrive sets _fight and
    // the rest end here.
    if (_fight || bosses().getModel().getBossState() != BossState::Open) return;
    // Centred across the city at nine tenths of its height: in a city of 160 by 200 the position
    // is 80, 180.
    _fight = addSpineToNode(city, "E10025_QM", {.position = {city.getWidth() / 2, city.getHeight() * kFightHeight}});
    _fight->playCustom(SpineAnimationRo::ActionName::action_1);
}
