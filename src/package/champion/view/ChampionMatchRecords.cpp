/*
 * Fills three dialogs: an invitation with rewards, the list of the player's matches, and the
 * report of one battle. The invitation closes on either button or when its time runs out, but only
 * the confirming button calls the caller's function. The list sends a request on opening and is
 * drawn when the event brings the matches. The report gets all its data on opening and keeps just
 * the battle id, which its replay button needs.
 */
#include "package/champion/view/ChampionMatchRecords.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/champion/view/TournamentMatch.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHero.h"
#include "platform/qx/ProgressBar.h"

using ChampionDefine::kFirstKnockoutRound;

namespace {

constexpr TextId kGoThere{37010}, kCancelIn{37011}, kRoundNumber{37028}, kScore{37039};

void fillMatch(Widget& row, const ChampionMatchLog& match) {
    const KingData& king = KingData::get();
    // The log holds only the opponent, so the player's side is put together from KingData and
    // stands on the left. No winner's id is passed; the two marks below are set from the result,
    // and a match with neither result shows neither.
    showOpponents(row, {king.getPlayerId(), king.getPlayerName(), king.getHead()}, match.vs_player, {});
    row.find("img_succLeft")->setVisible(match.result == ChampionMatchLog::Won);
    row.find("img_succRight")->setVisible(match.result == ChampionMatchLog::Lost);
    showMatchButtons(row, match.battle_id);

    // Rounds before the knockout have a score and a number. At kFirstKnockoutRound both are
    // already gone here, while the log of bets still numbers that round.
    const bool isScored = match.round < kFirstKnockoutRound;
    const std::string name = ChampionController::get().getModel().getRoundName(match.round);
    row.find<Label>("lab_match")->setText(isScored ? name + lang(kRoundNumber, match.round) : name);
    const auto score = row.find<Label>("lab_score");
    score->setVisible(isScored);
    // A match without a battle has no score yet, so its place in the text stays empty.
    score->setText(lang(kScore, match.battle_id ? toText(match.score) : ""));
}

// Ties each cell of a row to the field it shows. Another value needs an entry here and a cell of
// that name in the row.
constexpr std::pair<std::string_view, Amount BattleReportUnit::*> kValues[]{{"wt_hurt", &BattleReportUnit::hurt},
                                                                            {"wt_beHurt", &BattleReportUnit::be_hurt},
                                                                            {"wt_cure", &BattleReportUnit::cure}};

void showSide(const Widget& side, const std::string& name, bool hasWon, const std::vector<BattleReportUnit>& heroes) {
    side.find<Label>("lab_name")->setText(name);
    side.find("img_succ")->setVisible(hasWon);
    // The heroes are copied into the function because the caller passes a temporary, and each row
    // needs the whole side for its totals.
    const auto fill = [heroes](Widget& row, const BattleReportUnit& hero) {
        PropHero::createHead(row.find("wt_head"), hero.tid, {.star = hero.star, .lv = hero.level});
        for (const auto& [cell, value] : kValues) {
            row.find(cell)->find<Label>("lab_value")->setText(hero.*value);
            // The bar measures a hero against his own side: with 300, 500 and 400 the total is
            // 1200, and the first bar stands at 300 of 1200.
            row.find(cell)->find<ProgressBar>("pb_value")->setProgress(hero.*value, sumOf(heroes, value));
        }
    };
    side.find<List>("pgv_hero")->setItems(heroes, fill, ScrollPosition::Reset);
}

}  // namespace

void ActivitySignView::bindAllEvents() {
    onClick("btn_cancel", [this] { close(); });
    onClick("btn_ok", [this] {
        // Copied first, because close() may take the dialog and its member with it. The caller's
        // function thus runs after the dialog has been closed.
        const Callback<> okFunc = _okFunc;
        close();
        okFunc();
    });
}

void ActivitySignView::active(const ActivitySignArgs& args) {
    _okFunc = args.okFunc;
    find<RichLabel>("rlab_content")->setText(args.content);
    find<Button>("btn_ok")->setText(args.okBtnStr.empty() ? lang(kGoThere) : args.okBtnStr);
    showAwards(find("lv_award"), args.rewardList);
    const auto cancel = find<Label>("lab_cancel");
    // With a time of zero or less no countdown is started, and the dialog stays until a button is
    // pressed.
    if (args.cancelTime <= 0) return cancel->setText(lang(CommonText::kCancel2));
    // The label counts down on the cancel text, and at the end the dialog closes just as the
    // cancel button would close it.
    startCountdown(cancel, args.cancelTime,
                   {.format = detached([](Seconds left) { return lang(kCancelIn, left); }),
                    .onEnd = whileAlive([this] { close(); })});
}

void ActivitySignView::deactive() {
    // Needed when a button ends the dialog early; otherwise the countdown would still be running.
    // It is called even if none was started.
    stopCountdown(find<Label>("lab_cancel"));
}

void ChampionMatchLogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Match_Log, &ChampionMatchLogView::showLog);
}

void ChampionMatchLogView::active() {
    ChampionController::get().reqChampionVsLog();
}

void ChampionMatchLogView::showLog(const std::vector<ChampionMatchLog>& matches) {
    setItemsOrNotice(*find<List>("pgv1"), matches, &fillMatch);
}

void ChampionReportView::bindAllEvents() {
    onClick("btn_watch", [this] { BattleController::get().reqBattleVideo(_battle); });
}

void ChampionReportView::active(const ChampionReport& report) {
    _battle = report.battle_id;
    // Units that are not heroes are left out, so they do not count towards the totals either. A
    // side other than BATTLE_LEFT is treated as the right one.
    const auto heroesOf = [&report](bool isLeft) {
        return filtered(report.units, [isLeft](const BattleReportUnit& unit) {
            return unit.type == BattleUnitKind::Hero && (unit.side == BATTLE_LEFT) == isLeft;
        });
    };
    // The attacker is the left side and the defender the right one; name, winner and heroes must
    // be passed in that same pairing.
    showSide(*find("wt_attacker"), report.atk_player_name, report.win_side == BATTLE_LEFT, heroesOf(true));
    showSide(*find("wt_defender"), report.def_player_name, report.win_side == BATTLE_RIGHT, heroesOf(false));
}
