/*
 * Shows the guild's bosses as tabs with the details of the chosen one, and lets the player boost,
 * rally, fight, sweep and buy tries. UpdateGuildDupList drives it: refresh() rebuilds the tabs
 * from the model, then chooseBoss() marks the current boss and fills the panels; a click on an
 * unlocked tab takes the same path. `_chosen` ties the parts together, as the buttons act on that
 * boss. The actions check the limits first, ask the player to confirm, and then send a request
 * without changing the model here.
 */
#include "package/guild/view/GuildDupView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/common/MoneyTexts.h"
#include "package/formation/FormationController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/hero/HeroTables.h"
#include "package/login/LoginEvents.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kStage{280}, kLocked{281}, kDamage{784}, kNobody{788}, kNoDamage{789};
constexpr TextId kBoost{752}, kNoBoost{753}, kBoostLeft{754}, kTapToBoost{853}, kAskToBoost{755}, kHighestBoost{757};
constexpr TextId kAskToRally{764}, kRalliedLately{765}, kRallyWait{766}, kOnlyOfficers{828};
constexpr TextId kHelp{758}, kTriesForSale{770}, kTriesLeft{772}, kAskToBuy{774}, kNoTries{785}, kNoSweeps{787};
constexpr TextId kAskToSweep{773}, kAskToBuyAndSweep{775};
/// In diamonds: each try that can be bought in a day, and a step of the boost.
constexpr ParamId<std::vector<Amount>> kTryPrices{52};
// priceOfNextTry() subtracts the purchases still open from this number to learn how many were made
// today.
constexpr ParamId<int> kTriesADay{54};
constexpr ParamId<Amount> kBoostPrice{55};
/// In hundredths of a percent.
constexpr ParamId<Amount> kBoostStep{56}, kMostBoost{57};
constexpr int kBackgrounds = 3;
constexpr double kScrollDelay = 0.05, kPulseSeconds = 0.8;

GuildController& guild() {
    return GuildController::get();
}

const GuildModel& model() {
    return guild().getModel();
}

/// 500 gives "5%", and 1250 "12.5%".
std::string percentOf(Amount hundredths) {
    return fmt::format("{:g}%", static_cast<double>(hundredths) / 100);
}

// Bosses fall in order, so each one before the current boss counts as defeated whatever its state
// says. The state decides for the others, such as a current boss that has just been killed.
bool isDefeated(const GuildDupVo& boss) {
    return boss.id < model().getCurDupIndex() || boss.state == GuildBossState::Killed;
}

/// With the boss's own look, whatever the player has his hero of that name wear.
void showBossHead(const Ref<Widget>& holder, const GuildDupVo& boss) {
    PropHero::createHead(holder, boss.getConfig()->hero, {.twoImage = 0}).setStarVisible(false);
}

/// The first purchase of the day has the first price.
Amount priceOfNextTry() {
    // The number bought is also the index of the next price. With 5 purchases a day and 3 still
    // open, 2 were made, and index 2 is the third price.
    const int bought = ConfigManager::getSystemParam(kTriesADay) - KingData::get().getGuildDupBuyTimes();
    return atOr(ConfigManager::getSystemParam(kTryPrices), bought);
}

// The common way to confirm a payment. `onPaid` holds what follows the player's consent, and a
// lack of diamonds has its own text.
void askToPay(Amount price, std::variant<TextId, std::string> question, Callback<> onPaid) {
    askForDiamonds(price, std::move(onPaid),
                   {.question = std::move(question), .onShort = CommonText::kNotEnoughDiamonds});
}

}  // namespace

void GuildDupView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("wt_attrContent", &GuildDupView::askToBoost);
    onClick("btn_gather", &GuildDupView::askToRally);
    onClick("btn_challenge", &GuildDupView::challenge);
    onClick("btn_mopUp", &GuildDupView::sweep);
    onClick("btn_buyTimes", &GuildDupView::buyTry);
    onClick("btn_rankAward", [this] {
        // `_chosen` is 0 until the bosses have come, and then there is no boss to open a view for.
        if (_chosen) guild().openGuildDupRankAwardView(_chosen);
    });
    onClick("btn_look", [this] {
        if (_chosen) guild().openGuildDupRankView(_chosen);
    });
}

void GuildDupView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildDupList, &GuildDupView::refresh);
    addGlobalEventHandler(Event::UpdateDupTimes, &GuildDupView::showCounters);
    // The bosses went with the link.
    addGlobalEventHandler(Event::RECONNECTED, [] { guild().reqGuildDupPanel(); });
}

// Both countdowns write to labels of this view, so they stop with it, and the figure made by
// showBoss() goes too.
void GuildDupView::deactive() {
    stopCountdown(_boost);
    stopCountdown(_rally);
    _figure.destroy();
}

// Runs on each UpdateGuildDupList and brings the view back to the current boss, even if the player
// was looking at another one.
void GuildDupView::refresh() {
    const int current = model().getCurDupIndex();
    // chooseBoss() ignores the boss that is already chosen. Without this reset, new health or a
    // new boost of the current boss would not be drawn.
    _chosen = 0;
    // Rows count from 0 and places from 1, so row 0 is filled with the boss at place 1.
    _tabs->setRows(static_cast<int>(model().getGuildDupList().size()),
                   [this](Widget& tab, int index) { fillTab(tab, index + 1); });
    chooseBoss(current);
    showCounters();
    showRally();
    // `current` is copied, so the scroll goes to the boss this refresh chose even if the model
    // changes during the delay.
    delayCallback(kScrollDelay, [this, current] { _tabs->scrollToItem(current - 1); });
}

void GuildDupView::fillTab(Widget& tab, int place) {
    const GuildDupVo* boss = model().getGuildDupVo(place);
    if (!boss) return;
    // Bosses after the current one can't be chosen yet. With the third as current, places 1 to 3
    // open and place 4 is grey and answers with a tip.
    const bool isLocked = place > model().getCurDupIndex();
    showBossHead(tab.find("wt_head"), *boss);
    tab.find("wt_head")->setGray(isLocked);
    tab.find<Label>("lab_name")->setText(lang(kStage, place));
    tab.find("img_look")->setVisible(isLocked);
    tab.find("img_finish")->setVisible(isDefeated(*boss));
    // Matters for a tab that is filled after a boss was chosen: chooseBoss() can't mark a tab that
    // doesn't exist yet. During refresh() `_chosen` is 0, so this clears the mark.
    markTab(place, place == _chosen);
    onClick(tab, [this, place, isLocked] { isLocked ? TipsController::get().showTips(kLocked) : chooseBoss(place); });
}

// Shows or hides the pulsing frame of a tab. A tab the list doesn't have is passed over, since
// fillTab() sets its mark when it gets filled.
void GuildDupView::markTab(int place, bool isChosen) {
    const Ref<Widget> tab = _tabs->getItem(place - 1);
    if (!tab) return;
    const Ref<Widget> mark = tab->find("img_select");
    mark->setVisible(isChosen);
    // The pulse repeats forever, so an earlier one has to stop before the mark is hidden or gets a
    // new pulse; otherwise two would run on the same widget.
    mark->stopAllActions();
    if (!isChosen) return;
    mark->setScale(0.9);
    mark->setAlpha(1);
    // A beat takes two times 0.8 seconds: the mark grows while it fades in, then shrinks while it
    // fades out. The first beat grows from 0.9, the later ones from 1, where the beat before
    // ended.
    mark->runAction(
        act::repeatForever(act::sequence(act::spawn(act::scaleTo(kPulseSeconds, 1.1), act::fadeIn(kPulseSeconds)),
                                         act::spawn(act::scaleTo(kPulseSeconds, 1), act::fadeOut(kPulseSeconds)))));
}

// Moves the choice to another boss and redraws what depends on it. An unknown place leaves the old
// choice alone, and so does the place already chosen, which spares a new figure and a restarted
// pulse.
void GuildDupView::chooseBoss(int place) {
    const GuildDupVo* boss = model().getGuildDupVo(place);
    if (!boss || place == _chosen) return;
    // The old mark has to be cleared while `_chosen` still names its tab.
    if (_chosen) markTab(_chosen, false);
    _chosen = place;
    markTab(place, true);
    showBoss(*boss);
    showAwards(find("wt_harmAward"), boss->getConfig()->damage_awards);
    showAwards(find("wt_killAward"), boss->getConfig()->kill_awards);
    showHarm(*boss);
}

void GuildDupView::showBoss(const GuildDupVo& boss) {
    // The backgrounds take turns: ids 1, 2 and 3 give pictures 2, 3 and 1, and id 4 starts again
    // with 2.
    find("img_bg")->setPicture(PathUtil::getPngPath(fmt::format("guildboss/guildboss_{}", boss.id % kBackgrounds + 1)));
    find<Label>("lab_bossTitle")->setText(fmt::format("{}  {}", lang(kStage, boss.id), boss.getBossName()));
    // The figure of the boss shown before goes first, so that the stand doesn't hold two.
    _figure.destroy();
    const Ref<Widget> stand = find("wt_figure");
    _figure = addHeroModelByModelId(*stand, ConfigManager::getHeroConfig(boss.getConfig()->hero)->model,
                                    {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}});

    // A defeated boss keeps its figure and title but loses the health bar, the boost and both ways
    // to fight. A living one can be swept if its own flag allows it as well.
    const bool isAlive = !isDefeated(boss);
    find("wt_hp")->setVisible(isAlive);
    find("img_kill")->setVisible(!isAlive);
    find("wt_attrContent")->setVisible(isAlive);
    setWidgetEnabled(find("btn_challenge"), isAlive);
    setWidgetEnabled(find("btn_mopUp"), isAlive && boss.getIsSweep());
    // A countdown started for the boss shown before would otherwise keep writing to the boost
    // label, which is hidden now.
    if (!isAlive) return stopCountdown(_boost);
    showHealth(boss);
    showBoost(boss);
}

void GuildDupView::showHealth(const GuildDupVo& boss) {
    showBossHead(find("wt_hpHead"), boss);
    find<Label>("lab_hpName")->setText(boss.getBossName());
    // A maximum of 0 becomes 1, so that the percentage below never divides by zero.
    const double most = static_cast<double>(std::max<Amount>(boss.max_hp, 1)), left = static_cast<double>(boss.hp);
    // Rounded up, so that a living boss doesn't show 0%: 1 of 1000 points is 0.1% and shows as 1%.
    find<Label>("lab_hp")->setText(fmt::format("{:.0f}%", std::ceil(left / most * 100)));
    const auto bar = find<ProgressBar>("bar_hp");
    bar->setMaxValue(most);
    // The bar stops at its maximum even if the health is above it.
    bar->setValue(std::min(left, most));
}

// Shows the boost with the time it has left, or an invitation to buy one. The same `showNone`
// serves a boss without a boost and the end of the countdown, so the panel turns grey without
// waiting for new data.
void GuildDupView::showBoost(const GuildDupVo& boss) {
    const auto showNone = [this] {
        _boost->setText(fmt::format("{}{} {}", lang(kBoost, "0%"), lang(kNoBoost), lang(kTapToBoost)));
        find("wt_attrContent")->setGray(true);
    };
    // Comes before the check for a boost: the label may still count down for another boss, and
    // that would overwrite the text of showNone().
    stopCountdown(_boost);
    const Amount boost = boss.getAttckAdd();
    if (boost <= 0) return showNone();
    find("wt_attrContent")->setGray(false);
    startCountdown(_boost, boss.add_left_time - serverTime(),
                   {.format = detached([boost](Seconds left) {
                        return lang(kBoost, percentOf(boost)) + lang(kBoostLeft, TimeUtil::getHMSByTime(left));
                    }),
                    .onEnd = whileAlive(showNone)});
}

void GuildDupView::showHarm(const GuildDupVo& boss) {
    const std::vector<GuildDupHarm> ranking = boss.getHarmRankList();
    // The layout decides how many places show. With three rows and two entries, the third row
    // finds no entry and gets the texts for nobody and no damage.
    for (int place = 0; const Ref<Widget>& row : findNumbered("wt_rank")) {
        const GuildDupHarm* harm = tryAt(ranking, place++);
        row->find<Label>("lab_name")->setText(harm ? harm->player_name : lang(kNobody));
        row->find<Label>("lab_harm")->setText(harm ? lang(kDamage, Common::getMoneyUnit(harm->hurt)) : lang(kNoDamage));
    }
}

void GuildDupView::showCounters() {
    find<Label>("lab_buyTimes")->setText(lang(kTriesForSale, KingData::get().getGuildDupBuyTimes()));
    find<Label>("lab_times")->setText(KingData::get().getGuildDupTimes());
}

// Switches the rally button between its name and the time until the next rally. With no wait left
// it shows the name at once and starts no countdown.
void GuildDupView::showRally() {
    const auto showWait = [this](bool isWaiting) {
        find("lab_gather")->setVisible(!isWaiting);
        find("img_time")->setVisible(isWaiting);
    };
    stopCountdown(_rally);
    const Seconds wait = model().getConcentrateTime() - serverTime();
    showWait(wait > 0);
    if (wait <= 0) return;
    // `showWait` is copied into the end handler, because the local one is gone when the countdown
    // ends.
    startCountdown(_rally, wait,
                   {.format = detached([](Seconds left) { return lang(kRallyWait, TimeUtil::getHMSByTime(left)); }),
                    .onEnd = whileAlive([showWait] { showWait(false); })});
}

// Offers one more step of boost. The question names the total after the purchase, not the step: a
// boost of 500 and a step of 250 ask about "7.5%". At the maximum the player gets a tip and no
// question.
void GuildDupView::askToBoost() {
    const GuildDupVo* boss = model().getGuildDupVo(_chosen);
    if (!boss) return;
    const Amount boost = boss->getAttckAdd(), price = ConfigManager::getSystemParam(kBoostPrice);
    if (boost >= ConfigManager::getSystemParam(kMostBoost)) return TipsController::get().showTips(kHighestBoost);
    const Amount next = boost + ConfigManager::getSystemParam(kBoostStep);
    askToPay(price, lang(kAskToBoost, diamondIcon(), price, percentOf(next)),
             detached([] { guild().reqGuildDupAddAttack(); }));
}

// Checks the right to rally before the wait, so a member without it isn't told to come back later.
void GuildDupView::askToRally() {
    if (!model().getIsDupConcentRateAccess()) return TipsController::get().showTips(kOnlyOfficers);
    if (model().getConcentrateTime() > serverTime()) return TipsController::get().showTips(kRalliedLately);
    TipsController::get().openCustomTipsMessageView(lang(kAskToRally),
                                                    detached([] { guild().reqGuildDupConcentRate(); }));
}

// Leads from the button through an optional purchase and the formation view to the battle. It
// stops early when the player has neither a try left nor one to buy.
void GuildDupView::challenge() {
    const KingData& king = KingData::get();
    if (!_chosen) return;
    if (king.getGuildDupTimes() <= 0 && king.getGuildDupBuyTimes() <= 0)
        return TipsController::get().showTips(kNoTries);
    // The boss's place is copied: this runs after the player has lined up and closes the view
    // first, so `_chosen` can't be relied on any more.
    const FormationFightCallback startFight = detached([boss = _chosen](bool) {
        Game().UI.closeUI(UI::GuildDupView);
        BattleController::get().reqStartBattle(BATTLE_TYPE::GuildDup, {.id = boss});
    });
    const Callback<> lineUp = detached([startFight] {
        FormationController::get().openFormationView({.type = Formation_Tab_Type::GuildDup, .callBack = startFight});
    });
    // With a try in hand no payment is asked. Otherwise the formation opens right after the
    // purchase request is sent, without waiting for its answer.
    if (king.getGuildDupTimes() > 0) return lineUp();
    askToPay(priceOfNextTry(), kAskToBuy, detached([lineUp] {
                 guild().reqGuildDupBuyTime();
                 lineUp();
             }));
}

// Fights without a formation, by a battle request with the sweep flag. The question shows
// `boss->hurt`, and the price too if no try is left; with a try the price is 0.
void GuildDupView::sweep() {
    const KingData& king = KingData::get();
    const GuildDupVo* boss = model().getGuildDupVo(_chosen);
    if (!boss) return;
    if (king.getGuildDupTimes() <= 0 && king.getGuildDupBuyTimes() <= 0)
        return TipsController::get().showTips(kNoSweeps);
    const bool hasTry = king.getGuildDupTimes() > 0;
    const Amount price = hasTry ? 0 : priceOfNextTry();
    askToPay(price, hasTry ? lang(kAskToSweep, boss->hurt) : lang(kAskToBuyAndSweep, diamondIcon(), price, boss->hurt),
             detached([id = boss->id] {
                 BattleController::get().reqStartBattle(BATTLE_TYPE::GuildDup,
                                                        {.id = id, .skip = BATTLE_SKIP_TYPE::Sweep});
             }));
}

// Sells a try when none is left. With tries in hand the player gets a tip instead, so they can't
// be stocked up from here.
void GuildDupView::buyTry() {
    const KingData& king = KingData::get();
    if (king.getGuildDupBuyTimes() <= 0) return TipsController::get().showTips(kNoTries);
    if (king.getGuildDupTimes() > 0) return TipsController::get().showTips(kTriesLeft);
    askToPay(priceOfNextTry(), kAskToBuy, detached([] { guild().reqGuildDupBuyTime(); }));
}
