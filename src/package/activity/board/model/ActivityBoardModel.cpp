/*
 * Turns the two monopoly packets into the one board that the model keeps. The full packet starts a
 * new board and the update is merged into the present one. Each then fires its own event, after
 * the data is in place, so that listeners read the new state.
 */
#include "package/activity/board/model/ActivityBoardModel.h"

#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/model/MonopolyWay.h"

namespace {

void update(MonopolyBoard& board, const auto& packet) {
    // Nobody can walk to a place that the board does not have.
    if (packet.curPos >= 0 && packet.curPos <= MonopolyWay::kCells) board.curPos = packet.curPos;
    board.times = packet.times;
    board.buyTimes = packet.buyTimes;
    board.buyTotalTimes = packet.buyTotalTimes;
    board.buyPrice = packet.buyPrice;
    board.refreshTime = packet.refreshTime;
    // Replaces the whole cell at its position. Cells that the packet leaves out keep their former
    // values.
    for (const ActivityArtifactAdventMonopolyVo& cell : packet.cells) board.posDic[cell.pos] = cell;
}

}  // namespace

void ActivityBoardModel::parseMonopolyMsg(const SC_SEND_YUNGYING_ARTIFACT_BEFALL& packet) {
    update(_monoplyData.emplace(MonopolyBoard{.activityId = packet.activityId}), packet);
    fireGlobalEvent(Event::EventAAMonoplyInit);
}

void ActivityBoardModel::parseMonopolyUpateMsg(const SC_UPDATE_YUNGYING_ARTIFACT_BEFALL& packet) {
    if (_monoplyData) update(*_monoplyData, packet);
    fireGlobalEvent(Event::EventAAMonoplyUpdate);
}
