/*
 * Turns the records of a tournament match into what the match form draws, and fills the small
 * widgets that tournament pages share, such as odds, stakes, opponents and bracket lines. The main
 * path is toMatchContent: it converts both sides, derives the progress from the stage and marks
 * the winner only when the result may be seen. Nothing is remembered here between calls;
 * hasNewBattle keeps its memory in a variable of the caller.
 */
#include "package/champion/view/TournamentMatch.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "package/battle/BattleController.h"
#include "package/champion/ChampionController.h"
#include "package/hero/model/vo/HeroChampionVo.h"
#include "package/props/view/PropHead.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

using Stage = Tournament::Stage;

constexpr TextId kOdds{37034};
constexpr double kHundredths = 100;
/// Odds lie between 1.5 and 2.
constexpr int kEvenOdds = 200;

MatchProgress getProgress(const ChampionVsInfoVo& match, Stage stage) {
    switch (stage) {
        case Stage::Close:
        case Stage::ACTIVITY_END: return MatchProgress::Fought;
        // In this stage the battle id decides: with one the match has been fought, without one it
        // is still to come.
        case Stage::READY: return match.battle_id ? MatchProgress::Fought : MatchProgress::Awaited;
        case Stage::BATTLE: return MatchProgress::Running;
        default: return MatchProgress::Awaited;
    }
}

bool showsWinner(const ChampionVsInfoVo& match, const Tournament& tournament) {
    const Stage stage = tournament.getStage();
    // A match of another round always shows its winner. One of the current round does not during
    // BATTLE, when getProgress reports it as running, so the result is not given away beside it.
    return match.getRound() != tournament.getRound() || stage == Stage::Close || stage == Stage::READY ||
           stage == Stage::ACTIVITY_END;
}

TeamHero toTeamHero(const ServerChampionHero& record) {
    HeroChampionVo hero;
    hero.parseServerData(record);
    // The position is passed separately, and can be read only after parseServerData has filled the
    // hero.
    return TeamHero::of(hero, hero.getPositoin());
}

}  // namespace

MatchSide toMatchSide(const ChampionVsPlayerInfoVo& player) {
    return {.name = player.player_name,
            .head = player.player_head,
            .level = player.player_lvl,
            .power = player.player_fight,
            .formationId = player.formation,
            .heroes = mapped(player.deploy, &toTeamHero),
            .dragonLevel = player.dragon_level,
            .dragonSlots = player.dragon_slot_list};
}

MatchContent toMatchContent(const ChampionVsInfoVo& match, const Tournament& tournament, bool followsStage) {
    // Without followsStage the match counts as fought, so the current stage cannot make a match
    // from an earlier round look awaited or running.
    MatchContent content{.left = toMatchSide(match.vs_player_1),
                         .right = toMatchSide(match.vs_player_2),
                         .progress = followsStage ? getProgress(match, tournament.getStage()) : MatchProgress::Fought};
    // Otherwise hasWon keeps its default on both sides.
    if (showsWinner(match, tournament)) {
        content.left.hasWon = match.vs_player_1.player_id == match.win_player_id;
        content.right.hasWon = match.vs_player_2.player_id == match.win_player_id;
    }
    return content;
}

bool hasNewBattle(const ChampionVsInfoVo& match, const Tournament& tournament, BattleId& latest) {
    // True once for each change of battle: with latest at 7, a match with battle 8 gives true and
    // stores 8, and asking again gives false. Outside BATTLE the exchange is not reached, so
    // latest stays as it was and the battle still counts as new later.
    return tournament.getStage() == Stage::BATTLE && std::exchange(latest, match.battle_id) != match.battle_id;
}

void showOdds(const Widget& bets, const BetSide& left, const BetSide& right) {
    const auto show = [&bets](const BetSide& side, std::string_view name, std::string_view odds) {
        bets.find<Label>(name)->setText(side.name);
        // Odds are whole hundredths: 185 is shown as 1.85.
        bets.find<Label>(odds)->setText(lang(kOdds, fmt::format("{:.2f}", side.odds / kHundredths)));
    };
    show(left, "lab_leftName", "lab_leftOdds");
    show(right, "lab_rightName", "lab_rightOdds");
    // The lower the left player's odds, the fuller the bar: 150 gives 50, 185 gives 15, and 200
    // gives 0. The right player's odds do not enter into it.
    bets.find<ProgressBar>("pb1")->setValue(kEvenOdds - left.odds);
}

void showStakes(const Widget& bets, Amount coins, bool isOnLeft, bool isOnRight) {
    bets.find<Label>("lab_value")->setText(coins);
    bets.find("wt_coins")->restack();
    bets.find("btn_left")->find<StateContainer>("sc_state")->setState(isOnLeft ? 1 : 0);
    bets.find("btn_right")->find<StateContainer>("sc_state")->setState(isOnRight ? 1 : 0);
}

bool isShopOpen() {
    return Game().UI.getIsOpenUI(UI::DialogTabShopView);
}

void showOpponents(const Widget& row, const ChampionPlayer& left, const ChampionPlayer& right, const PlayerId& winner) {
    PropHead::createHead(row.find("wt_leftHead"), left.player_head, {.fit = true});
    PropHead::createHead(row.find("wt_rightHead"), right.player_head, {.fit = true});
    row.find<Label>("lab_leftName")->setText(left.player_name);
    row.find<Label>("lab_rightName")->setText(right.player_name);
    // Each side is compared on its own, so an id that belongs to neither player leaves both marks
    // hidden.
    row.find("img_succLeft")->setVisible(left.player_id == winner);
    row.find("img_succRight")->setVisible(right.player_id == winner);
}

void showMatchButtons(const Widget& row, const BattleId& battle) {
    const Ref<Widget> report = row.find("btn_report"), watch = row.find("btn_watch");
    report->setVisible(static_cast<bool>(battle));
    watch->setVisible(static_cast<bool>(battle));
    // Both handlers hold their own copy of the id, since they run after this call, when the
    // reference may no longer be valid.
    report->setClickHandler(detached([battle] { ChampionController::get().reqChampionReport(battle); }));
    watch->setClickHandler(detached([battle] { BattleController::get().reqBattleVideo(battle); }));
}

void lightWay(const Widget& bracket, const std::string& line, std::string_view part, bool isLit) {
    // Only the line itself may be missing. Callers build its name for every slot and side, and
    // need not know which lines a bracket has; a line that exists is expected to contain the part.
    if (const Ref<Widget> widget = bracket.findOptional(line)) widget->find(part)->setVisible(isLit);
}
