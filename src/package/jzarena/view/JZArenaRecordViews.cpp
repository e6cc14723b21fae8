/*
 * Shows a list of matches and, for a match picked from it, the battles it consisted of. Choosing a
 * tab only sends a request; the rows are filled later, when the answer arrives as an event. A
 * row's button opens the detail screen with the list and the battle number, and that screen sends
 * its own request and turns the entries of the answer into JZArenaVideoVo objects.
 */
#include "package/jzarena/view/JZArenaRecordViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/common/BattleRecord.h"
#include "package/common/EmptyNotice.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "package/video/model/vo/VideoVo.h"
#include "platform/qx/StatePicture.h"

namespace {

using JZArenaDefine::RecordList;

constexpr TextId kNoMatches{609066}, kCrossServer{609077}, kNoRank{788};

/// A side's dan and its rank after the match.
struct Standing {
    int dan = 0, rank = 0;

    /// The attacker's come first.
    static Standing of(const VideoVsRecord& match, bool isAttacker) {
        // The list is flat, three entries to a side: the attacker's dan and rank are at 0 and 2,
        // the defender's at 3 and 5. Entries 1 and 4 are not read here.
        const std::size_t first = isAttacker ? 0 : 3;
        return {static_cast<int>(atOr(match.data_list, first)), static_cast<int>(atOr(match.data_list, first + 2))};
    }
};

std::string serverOf(const VideoVsPlayer& player) {
    // Id 0 names no single server, so it gets a fixed text instead of a zone lookup.
    if (player.player_server_id == 0) return lang(kCrossServer);
    return LoginController::get().getModel().getServerZone(player.player_server_id, {.asText = true});
}

void showSide(const Widget& side, const VideoVsRecord& match, bool isAttacker) {
    const VideoVsPlayer player = atOr(isAttacker ? match.atk_player : match.def_player, 0);
    const Standing standing = Standing::of(match, isAttacker);
    // The id and the dan are copied into the closure, because `player` and `standing` are locals
    // that are gone when the head is tapped.
    const auto askForCard = [id = player.player_id, dan = standing.dan] {
        JZArenaController::get().reqPlayerInfo(id, dan, JZArenaDefine::CardSource::Record);
    };
    PropHead::createHead(side.find("wt_head"), player.player_head, {.onTap = detached(askForCard), .fit = true});
    // BATTLE_LEFT is the attacker's side. If it won, the attacker gets state 0 and the defender
    // state 1; with any other value of win_side the two are swapped.
    side.find<StatePicture>("simg_winFlag")->setState(isAttacker == (match.win_side == BATTLE_LEFT) ? 0 : 1);
    side.find<Label>("lab_server")->setText(serverOf(player));
    side.find<Label>("lab_name")->setText(player.player_name);
    side.find("img_dan")->setPicture(PathUtil::getJZArenaDan(standing.dan));
    // Rank 0 stands for no rank and is shown as a text, not as a number.
    side.find<Label>("lab_rank")->setText(standing.rank == 0 ? lang(kNoRank) : toText(standing.rank));
    side.find<Label>("lab_level")->setText(player.player_lvl);
}

}  // namespace

void JZArenaRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::JZArena_UpdateVideoList, &JZArenaRecordView::showMatches);
}

void JZArenaRecordView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    _tabs->show({.onChosen = whileAlive([this](int tab) { chooseList(tab); })});
    BattleController::get().getModel().setBeChallengeChecked(BATTLE_TYPE::JZ_Arena1);
}

// Empties the list and takes the notice away, so that neither outlasts the visit.
void JZArenaRecordView::deactive() {
    const auto list = find<List>("pgv_record");
    list->setItemCount(0);
    showEmptyNotice(*list, false);
}

void JZArenaRecordView::chooseList(int tab) {
    find<List>("pgv_record")->scrollToItem(0);
    // Tabs count from 0 and the lists from 1, so tab 0 asks for list 1. The rows on show stay
    // until showMatches receives the answer.
    JZArenaController::get().reqJZArenaVideo(RecordList{tab + 1});
}

void JZArenaRecordView::showMatches(const std::vector<VideoVsRecord>& matches) {
    const auto fill = [this](Widget& row, const VideoVsRecord& match) { fillRow(row, match); };
    // An empty answer is a normal case: the list then gives way to the kNoMatches text.
    setItemsOrNotice(*find<List>("pgv_record"), matches, fill, kNoMatches);
}

void JZArenaRecordView::fillRow(Widget& row, const VideoVsRecord& match) {
    showSide(*row.find("wt_left"), match, true);
    showSide(*row.find("wt_right"), match, false);
    row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHM(match.timestamp));
    // The battle number is copied, since `match` is only a reference. The list is read from the
    // tab strip at the moment of the tap; with no tab chosen it falls back to tab 0, hence list 1.
    onClick(row.find("btn_data"), [this, number = match.battle_number] {
        Game().UI.openUI(UI::JZArenaRecordDetailView, {RecordList{_tabs->getChosen().value_or(0) + 1}, number});
    });
}

void JZArenaRecordDetailView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TEAM_VIDEO_DATALIST,
                          [this](const TeamVideoList& answer) { onDataListHandler(answer); });
}

void JZArenaRecordDetailView::setUp() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
}

void JZArenaRecordDetailView::active(const JZArenaRecordDetailArgs& args) {
    // Shows an empty match first, so that no battles from before stand there while the request is
    // under way.
    refreshView({});
    reqDetails(args);
}

void JZArenaRecordDetailView::reqDetails(const JZArenaRecordDetailArgs& match) {
    JZArenaController::get().reqJZArenaVideoDetails(match.index, match.battleNum);
}

void JZArenaRecordDetailView::onDataListHandler(const TeamVideoList& answer) {
    // Other modes fire the same event, so an answer of another type is dropped. getFunType is
    // virtual, which lets a derived screen filter by its own type.
    if (answer.funType != getFunType()) return;
    refreshView(mapped(answer.videoList,
                       [](const VideoEntry& entry) -> Ref<VideoVo> { return VideoVo::create<JZArenaVideoVo>(entry); }));
}

void JZArenaRecordDetailView::refreshView(const std::vector<Ref<VideoVo>>& battles) {
    showMatchRecord(*find("wt_match"), battles, {.marksDraw = true});
}
