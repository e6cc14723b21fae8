/*
 * Shows the player's team matches in two modes, and the battles of one match. A list view asks the
 * controller for its matches when it becomes active, and the answer comes back as a global event
 * that fills the rows; a row's button then requests the battles of that match. The Beauty Battle
 * view reuses this path and changes the event, the requests, the row template and whether ranks
 * show. The detail view makes no request, because its battles come with its arguments.
 */
#include "package/video/view/TeamRecordViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/BattleRecord.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GrowthRows.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "package/video/VideoController.h"
#include "package/video/VideoEvents.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kAttackWon{13004}, kAttackLost{13005}, kDefenceWon{13006}, kDefenceLost{13007}, kNoMatches{945204};
constexpr Color kGood{0x13, 0x90, 0x20}, kBad{0xcf, 0x34, 0x2b};
constexpr int kLshyListParam = 10;
constexpr int kMostBattles = 10;

/// A side's points and rank before and after the match.
struct Standing {
    Amount prePoint = 0, curPoint = 0, preRank = 0, curRank = 0;

    /// The attackers' come first.
    static Standing of(const VideoVsRecord& match, bool isAttacker) {
        // Each side has four numbers in a row, in the order of the fields: the attackers' at 0 to
        // 3 and the defenders' at 4 to 7, so the defenders' current rank is at 7.
        const auto value = [&match, first = isAttacker ? 0 : 4](int index) {
            return atOr(match.data_list, first + index);
        };
        return {value(0), value(1), value(2), value(3)};
    }
};

/// `gain` is above 0 when the change is a good one.
void showChange(const Widget& box, Amount value, Amount gain) {
    box.find<Label>("lab_value")->setText(value);
    box.find("lab_noChange")->setVisible(gain == 0);
    box.find("wt_change")->setVisible(gain != 0);
    showChangeArrow(*box.find("img_change"), gain);
    const auto change = box.find<Label>("lab_change");
    // The sign is left to the arrow and the colour: a gain of -20 reads 20 in `kBad`.
    change->setText(std::abs(gain));
    change->setTextColor(gain > 0 ? kGood : kBad);
}

void showHeads(const Widget& block, const std::vector<VideoVsPlayer>& team) {
    const auto holders = block.findNumbered("img_playerIcon");
    for (std::size_t i = 0; i < holders.size(); ++i) {
        // Cleared even where no player follows, so that with three holders and two players the
        // third keeps no old head.
        PropCell::clear(holders[i]);
        if (i >= team.size()) continue;
        const VideoVsPlayer& player = team[i];
        PropHead::createHead(holders[i], player.player_head,
                             {.lv = player.player_lvl, .playerId = player.player_id, .fit = true});
    }
}

void showTeam(Widget& block, const VideoVsRecord& match, bool isAttacker, bool showsRanks) {
    const std::vector<VideoVsPlayer>& team = isAttacker ? match.atk_player : match.def_player;
    // The first player gives the block its name and zone, while the power below is the sum of the
    // whole team.
    const VideoVsPlayer leader = atOr(team, 0);
    const Standing standing = Standing::of(match, isAttacker);
    showHeads(block, team);
    // State 0 marks the winners: when the attackers lost, the defenders' block compares false with
    // false and gets it.
    block.find<StatePicture>("simg_winFlag")->setState(isAttacker == (match.win_side == BATTLE_LEFT) ? 0 : 1);
    const std::string zone =
        showsRanks ? LoginController::get().getModel().getServerZone(leader.player_server_id, {.asText = true}) : "";
    block.find<Label>("lab_playerName")->setText(zone + leader.player_name);
    block.find<Label>("lab_fight")->setText(sumOf(team, &VideoVsPlayer::player_fight));
    block.find("img_rank")->setVisible(showsRanks);
    block.find("img_point")->setVisible(showsRanks);
    showChange(*block.find("img_rank"), standing.curRank, rankGain(standing.preRank, standing.curRank));
    // With a previous rank of 0 there is nothing to compare with, so the amount is hidden.
    block.find("img_rank")->find("lab_change")->setVisible(standing.preRank != 0);
    showChange(*block.find("img_point"), standing.curPoint, standing.curPoint - standing.prePoint);
    block.restack();
}

void showResult(Label& label, const VideoVsRecord& match) {
    // Whoever is not among the attackers is taken for a defender.
    const bool attacked = findBy(match.atk_player, &VideoVsPlayer::player_id, KingData::get().kingId) != nullptr;
    const bool attackersWon = match.win_side == BATTLE_LEFT;
    label.setText(
        lang(attacked ? (attackersWon ? kAttackWon : kAttackLost) : (attackersWon ? kDefenceLost : kDefenceWon)));
    // Equal means that the player's side won: a defender (false) whose attackers lost (false) gets
    // `kGood`.
    label.setTextColor(attacked == attackersWon ? kGood : kBad);
}

}  // namespace

void TeamArenaRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateTeamArenaVideoList, &TeamArenaRecordView::showMatches);
}

void TeamArenaRecordView::setUp() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}

void TeamArenaRecordView::active() {
    VideoController::get().reqGetPvpVideo(BattleListType::TeamArena);
}

void TeamArenaRecordView::deactive() {
    // Otherwise the old rows would still stand there at the next opening until the answer arrives.
    find<List>("pgv_record")->setItemCount(0);
}

void TeamArenaRecordView::showMatches(const std::vector<VideoVsRecord>& matches) {
    const auto fill = [this](Widget& row, const VideoVsRecord& match) { fillRow(row, match); };
    setItemsOrNotice(*find<List>("pgv_record"), matches, fill, kNoMatches, ScrollPosition::Reset);
}

void TeamArenaRecordView::fillRow(Widget& row, const VideoVsRecord& match) {
    showTeam(*row.find("img_left"), match, true, showsRanks());
    showTeam(*row.find("img_right"), match, false, showsRanks());
    row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHM(match.timestamp));
    showResult(*row.find<Label>("lab_result"), match);
    // The id is copied because the click may come after `match` has gone. `reqDetails` is virtual,
    // so the same row code serves both modes.
    row.find("btn_data")->setClickHandler(whileAlive([this, id = match.battle_number] { reqDetails(id); }));
}

void TeamArenaRecordView::reqDetails(const BattleId& battleNumber) const {
    VideoController::get().reqTeamArenaVideoDetailList(battleNumber);
}

void LshyTeamRecordView::addAllGlobalEventHandler() {
    // The base version is not called, or this list would also be filled with team arena matches.
    addGlobalEventHandler(Event::UpdateLshyVideoList, &LshyTeamRecordView::showMatches);
}

void LshyTeamRecordView::setUp() {
    TeamArenaRecordView::setUp();
    // `showTeam` looks up the rank and point boxes even to hide them, so this template needs them
    // too.
    find<List>("pgv_record")->setItemTemplate("wt_shortRecord");
}

void LshyTeamRecordView::active() {
    VideoController::get().reqGetPvpVideo(BattleListType::Lshy, kLshyListParam);
}

void LshyTeamRecordView::reqDetails(const BattleId& battleNumber) const {
    VideoController::get().reqLshyVideoDetailList(battleNumber);
}

void TeamArenaDetailRecordView::setUp() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}

void TeamArenaDetailRecordView::active(const TeamRecordDetailArgs& args) {
    std::vector<Ref<VideoVo>> battles = args.videoList;
    // Newest first before the cut, so that a match of 12 battles loses its 2 oldest.
    sortByDescending(battles, &VideoVo::getStartTime);
    showMatchRecord(*find("wt_match"), subTable(battles, 1, kMostBattles));
}
