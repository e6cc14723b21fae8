/*
 * Lists past battles and leads to the details of one. Each record is split into two sides of the
 * same shape, attacker and defender, which are then ordered so that the player stands on the left
 * whichever role he had. The detail view takes the battle number from the row's button and
 * requests the fights through the contest's controller.
 */
#include "package/equitypvp/view/EquityPvpRecordViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/model/BattleDefine.h"
#include "package/common/EmptyNotice.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kNoRecords{609066}, kScoreChange{614924};
constexpr TextId kAttackWon{614920}, kAttackLost{614921}, kDefenceWon{614922}, kDefenceLost{614923};

/// The attacker or the defender of a record.
struct Side {
    // Both builders below fill these by position, so a change of the order here must be made there
    // too.
    std::string name;
    int head = 1, frame = 1, level = 1;
    Amount fight = 0, scoreBefore = 0, scoreAfter = 0;
    bool isWinner = false, hasBuff = false;
};

Side attackerOf(const EquityBattleRecord& record) {
    // The field atkScoreChange is used as the score after the battle, not as a difference; scoreOf
    // subtracts to get the change.
    return {record.atkName,        record.atkheadId, record.atkHeadFrame,   record.atkLv,
            record.atkFight,       record.atkScore,  record.atkScoreChange, record.win_side == BATTLE_LEFT,
            record.isShowBuff == 1};
}

Side defenderOf(const EquityBattleRecord& record) {
    // The buff flag is left out and stays false, so only an attacker can show the buff.
    return {record.defName,  record.defheadId, record.defHeadFrame,   record.defLv,
            record.defFight, record.defScore,  record.defScoreChange, record.win_side != BATTLE_LEFT};
}

std::string scoreOf(const Side& side) {
    // From 1000 to 1020 a winner gets "+" and 20. From 1000 to 985 the loser's -15 brings its own
    // minus, so no sign is passed.
    const Amount change = side.scoreAfter - side.scoreBefore;
    return side.isWinner ? lang(kScoreChange, side.scoreAfter, "common_1086.png", "#139020", "+", change)
                         : lang(kScoreChange, side.scoreAfter, "common_1087.png", "#cf342b", "", change);
}

void showSide(const Widget& panel, const Side& side) {
    // "[S1]Bob" is cut after the bracket into "[S1]" and "Bob". Without a bracket the server label
    // stays empty and the whole name is kept.
    const std::size_t serverEnd = side.name.find(']');
    const std::size_t nameStart = serverEnd == std::string::npos ? 0 : serverEnd + 1;
    panel.find<Label>("lab_server")->setText(side.name.substr(0, nameStart));
    panel.find<Label>("lab_name")->setText(side.name.substr(nameStart));
    panel.find("img_result")->setPicture(side.isWinner ? "txt_cn_common_90012.png" : "txt_cn_common_90013.png");
    panel.find<Label>("lab_fight")->setText(side.fight);
    panel.find<RichLabel>("rlab_score")->setText(scoreOf(side));
    panel.find<Label>("lab_level")->setText(side.level);
    panel.find("img_buff")->setVisible(side.hasBuff);
    PropHead::createHead(panel.find("wt_head"), side.head, {.frameId = side.frame, .lv = side.level, .fit = true});
}

void fillRow(Widget& row, const EquityBattleRecord& record) {
    // Whoever is not the attacker is taken for the defender, and the result text is chosen by his
    // own side's outcome.
    const bool attacks = record.atkId == KingData::get().getPlayerId();
    const Side attacker = attackerOf(record), defender = defenderOf(record);
    const Side &own = attacks ? attacker : defender, &other = attacks ? defender : attacker;
    showSide(*row.find("wt_left"), own);
    showSide(*row.find("wt_right"), other);
    row.find<Label>("lab_result")
        ->setText(lang(attacks        ? own.isWinner ? kAttackWon : kAttackLost
                       : own.isWinner ? kDefenceWon
                                      : kDefenceLost));
    row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHM(record.timestamp));
    // The click comes later, so the number is copied instead of holding on to the record.
    const auto openDetails = [number = record.battle_id] {
        Game().UI.openUI(UI::EquityPvpRecordDetailView, {.battleNum = number});
    };
    row.find("btn_detail")->setClickHandler(detached(openDetails));
}

}  // namespace

void EquityPvpRecrod::bindAllEvents() {
    onClick("btn_back", &EquityPvpRecrod::close);
}

void EquityPvpRecrod::active(const EquityRecordArgs& args) {
    setItemsOrNotice(*find<List>("pgv_record"), args.records, &fillRow, kNoRecords, ScrollPosition::Reset);
}

void EquityPvpRecordDetailView::reqDetails(const JZArenaRecordDetailArgs& match) {
    EquityPVPController::get().reqEquityPvpVideoDetail(match.battleNum);
}
