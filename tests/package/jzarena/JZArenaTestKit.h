/*
 * Gives the arena tests short access to the controller and its model, and builds the server's info
 * message for a chosen dan and rank. A game must be running, since the message takes its opponents
 * from the model.
 */
#pragma once

#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "support/TestGame.h"

namespace jzarenatest {

using JZArenaDefine::ChallengeType;
using JZArenaDefine::FormationType;
using JZArenaDefine::RecordList;

inline JZArenaController& controller() {
    return JZArenaController::get();
}
inline JZArenaModel& arena() {
    return controller().getModel();
}

/// What the sample player's server says, for one who is at another dan.
inline SC_JZ_ARENA_INFO infoAt(int dan, int rank = 12) {
    // Keeping the known opponents means that a push changes no place on the list. The chests
    // follow the same dan as the player.
    return {.opponents = arena().getVsList(),
            .dan = dan,
            .rank = rank,
            .endTime = serverTime() + 1'000'000,
            .boxProgress = 6,
            .claimedBoxes = {1},
            .integral = 640,
            .boxDan = dan};
}

}  // namespace jzarenatest
