/*
 * Runs the opponent search as a short show of ticks, and tells of a score change. The match view
 * opens with its panel hidden. EquityPvpMatchBegin starts the show, whose ticks read the match
 * from the contest's model: first the candidates pass by, then it leads to the enemy view or
 * closes with a tip.
 */
#include "package/equitypvp/view/EquityPvpMatchViews.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/fashion/FashionTables.h"
#include "package/global/GameData.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "platform/qx/BitmapLabel.h"

namespace {

constexpr TextId kNobodyFound{58162};

// The ticks at which the search has found somebody, and at which it leads on.
constexpr int kFoundAt = 5, kLeadsOnAt = 8;
// The first tick comes at once, so at 0.3 seconds the find shows after 4 gaps, 1.2 seconds, and
// the enemy view after 7, 2.1 seconds.
constexpr double kTickSeconds = 0.3, kSlowTickSeconds = 0.5;
/// At this game speed the ticks are further apart.
constexpr int kFastGame = 5;

// A figure below 1 counts as 1, and one without a row gives an empty path. Only figures whose
// source includes a skin take the skin's picture; the others show the hero's own bust.
std::string bustOf(int figure) {
    const auto row = ConfigManager::getHeadImageCfg(std::max(figure, 1));
    if (!row) return "";
    if (!contains(row->sourcet, PlayerImageCfg::kSkinSource)) return PathUtil::getHeroBustPath(row->hero);
    return PathUtil::getHeroBustPath(ConfigManager::getFashionCfg(row->getShownSkin())->picture);
}

}  // namespace

void EquityPvpMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EquityPvpMatchBegin, &EquityPvpMatchView::begin);
    addGlobalEventHandler(Event::GAME_START, [this] {
        if (!find("wt_panel")->isVisible()) close();  // the answer was lost with the link
    });
}

void EquityPvpMatchView::active() {
    find("wt_panel")->setVisible(false);
}

void EquityPvpMatchView::begin() {
    find("wt_panel")->setVisible(true);
    find("img_matching")->setVisible(true);
    find("img_matchEnd")->setVisible(false);
    if (const auto dan = EquityPVPController::get().getModel().getDanCfg()) {
        find<Label>("lab_stepName")->setText(lang(dan->name));
        find("img_stepIcon")->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_{}", dan->step)));
    }
    // A second begin would otherwise leave two timers counting up the same _ticks.
    killTimer(_timer);
    _ticks = 0;
    tick();
    const bool isFast = GameData::get().timeScale >= kFastGame;
    _timer = setTimer(isFast ? kSlowTickSeconds : kTickSeconds, &EquityPvpMatchView::tick);
}

void EquityPvpMatchView::tick() {
    const EquityMatch& match = EquityPVPController::get().getModel().getMatchInfo();
    ++_ticks;
    const bool isFound = match.isFound && _ticks >= kFoundAt;
    find("img_matchEnd")->setVisible(isFound);
    find("img_matching")->setVisible(!isFound);
    // Ticks 1 to 5 show candidates 0 to 4. If there are fewer, the last one shown stays.
    const EquityCandidate* player = _ticks <= kFoundAt ? tryAt(match.candidates, _ticks - 1) : nullptr;
    if (player) showCandidate(*player);

    // A failed search closes at tick 6, one tick after the last candidate, so only a found match
    // gets to tick 8.
    if (!match.isFound && _ticks > kFoundAt) {
        TipsController::get().showTips(kNobodyFound);
        close();
    } else if (_ticks == kLeadsOnAt) {
        Game().UI.openUI(UI::EquityPvpEnemyView);
        close();
    }
}

void EquityPvpMatchView::showCandidate(const EquityCandidate& player) {
    find<Label>("lab_name")->setText(player.name);
    find("img_heroIcon")->setPicture(bustOf(player.img));
    PropHead::createHead(find("wt_head"), player.headId, {.frameId = player.frame, .lv = player.lv, .fit = true});
}

void EquityPvpScoreChangeView::active(const SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE& change) {
    // From 1200 to 1185 the difference is -15, shown in red. No change at all counts as a loss
    // here.
    const Amount difference = change.newScore - change.oldScore;
    const bool isGain = difference > 0;
    find("img_add")->setVisible(isGain);
    find("img_minus")->setVisible(!isGain);
    const auto label = find<Label>("lab_scoreChange");
    label->setText(difference);
    label->setTextColor(isGain ? ColorUtil::DARK_GREEN : ColorUtil::RED);
    find<BitmapLabel>("blab_curScore")->setText(change.newScore);
    find("wt_change")->restack();
}
