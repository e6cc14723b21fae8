/*
 * Receives the answers for the board activities and sends the requests that take more than one
 * line. Many answers are relayed as events, but the treasure hunt's records open a list, the
 * pocket idea's preview is regrouped first, and the monopoly goes into the model. A monopoly throw
 * begins in either dicing request and ends in `onMonopolyUpdate`, which tells a move by comparing
 * the packet with the place the model still holds.
 */
#include "package/activity/board/ActivityBoardController.h"

#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/ui/OpeningRequests.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/lottery/ActivityLotteryScreens.h"

namespace {

void onSCQxxbRecord(const SC_QXXB_RECORD& packet) {
    constexpr auto kTitle = "寻宝记录";  // "treasure hunt records"
    const auto finds = mapped(packet.list, [](const TreasureHuntRecord& find) {
        return DrawRecord{
            .player_name = find.player_name, .tid = find.tid, .item_name = find.item_name, .num = find.num};
    });
    Game().UI.openUI(UI::ActivityLuckyFishRecordListView, {finds, reworded(kTitle)});
}

void onSCYunyingPocketIdeaAwardPreviewBack(const SC_YUNYING_POCKET_IDEA_AWARD_PREVIEW_BACK& packet) {
    PocketIdeaPreview preview{packet.activityId, {}};
    std::span<const ItemCount> awards(packet.awards);
    // The awards of all groups come in one flat list, and `takeFirst` moves `awards` on, so the
    // groups must be taken in order. With `awardNums` {2, 1}, group 0 gets the first two awards
    // and group 1 the third. `completed` counts groups from 1, hence `i + 1`.
    for (int i = 0; i < std::ssize(packet.groups); ++i)
        preview.awardList.push_back({takeFirst(awards, atOr(packet.awardNums, i)), atOr(packet.targetNums, i),
                                     contains(packet.completed, i + 1)});
    fireGlobalEvent(Event::EventPocketIdeaAwardPreviewBack, preview);
}

}  // namespace

void ActivityBoardController::registerSocketHandler() {
    relay(Event::UpdateTreasureHuntInfo);
    relay(Event::TreasureHuntThrowDice);
    handleWith(onSCQxxbRecord);
    handle<SC_SEND_YUNGYING_ARTIFACT_BEFALL>([this](const auto& packet) { getModel().parseMonopolyMsg(packet); });
    handle(&ActivityBoardController::onMonopolyUpdate);
    relay(Event::EventAAMonoplyDefense);
    relay(Event::EventPocketIdeaInfo);
    relay(Event::EventBossUnlockBack);
    relay(Event::EventWiseCounseBuyBack);
    handleWith(onSCYunyingPocketIdeaAwardPreviewBack);
    relay(Event::EventSoulArrayInfo);
    relay(Event::EventSoulArrayTaskDetail);
    relay(Event::EventSoulArrayAwardDetail);
}

void ActivityBoardController::reqArtifactAdventMonoplyDicing(int activityId) {
    // The packet goes out only if `begin()` returns true. The throw with a chosen face uses the
    // same mark.
    if (_throw.begin()) sendMsg(CS_DICING{activityId});
}

void ActivityBoardController::reqArtifactAdventMonoplyChooseDicing(int activityId, int face) {
    if (_throw.begin()) sendMsg(CS_CHOOSE_DICING{activityId, face});
}

void ActivityBoardController::reqArtifactAdventMonoplySendPosAward(int activityId, int pos) {
    sendReport(CS_SEND_POS_AWARD{activityId, pos});
}

void ActivityBoardController::onMonopolyUpdate(const SC_UPDATE_YUNGYING_ARTIFACT_BEFALL& packet) {
    const auto& board = getModel().getMonoplyData();
    // Worked out before the model takes the packet, while it still holds the old place. Without a
    // board this is false, so `board` is not dereferenced below.
    const bool hasMoved = board && board->curPos != packet.curPos;
    // An update with the same `curPos` does not end the throw.
    if (hasMoved) _throw.end();
    getModel().parseMonopolyUpateMsg(packet);
    // Usually the page claims what lies there, once the player's figure has arrived.
    if (hasMoved && !Game().UI.getIsOpenUI(UI::ActivityArtifactAdventMonopolyView))
        reqArtifactAdventMonoplySendPosAward(board->activityId, packet.curPos);
}

void ActivityBoardController::openMonoplySelectView(int activityId) {
    Game().UI.openUI(UI::ActivityArtifactAdventMonopolySelectView, {activityId});
}

void ActivityBoardController::openMonoplyDefenseView(int activityId, int pos) {
    Game().UI.openUI(UI::ActivityArtifactAdventMonopolyDefenseView, {activityId, pos});
}
