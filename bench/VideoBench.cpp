// The record hall while it scrolls: each cell has some 12 heads and 8 skills.

#include "Bench.h"
#include "package/video/VideoController.h"
#include "package/video/VideoProtocol.h"
#include "package/video/VideoScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/TestGame.h"

namespace {

constexpr int kRecords = 50;
constexpr double kStep = 40;

// Adding the position to the record's number varies the tids within a record and between
// neighbors. Record 9 at position 2 takes index 11 % 6 = 5, so tid 50509, and 5 + 9 % 8 = 6 stars.
BattleElement unitOf(BattleSide side, int position, int number) {
    constexpr std::array tids{10501, 20510, 30508, 30509, 40509, 50509};
    return {.id = side * 100 + position,
            .side = side,
            .position = position,
            .tid = tids[(number + position) % tids.size()],
            .level = 200,
            .star = 5 + number % 8};
}

VideoEntry fullRecord(int number) {
    VideoEntry entry{.battle_id = BattleId(std::to_string(number)),
                     .type = BATTLE_TYPE::PVP,
                     .attack_player_info = BattlePlayerInfo{.player_name = "Left", .rank = number + 1},
                     .def_player_info = BattlePlayerInfo{.player_name = "Right", .rank = number + 2}};
    // Six units on each of two sides make the 12 heads, and four skills for each side's dragon
    // make the 8. Position 22 lies outside those of the six, so the dragon's id, built the same
    // way, cannot clash with theirs.
    for (const BattleSide side : {BATTLE_LEFT, BATTLE_RIGHT}) {
        for (const int position : {2, 4, 5, 6, 8, 11}) entry.element_list.push_back(unitOf(side, position, number));
        entry.element_list.push_back({.id = side * 100 + 22,
                                      .side = side,
                                      .position = 22,
                                      .tid = 99001,
                                      .level = 30,
                                      .type = BattleUnitKind::Dragon,
                                      .skills = {302105, 301105, 301103, 301104}});
    }
    return entry;
}

/// The longest frame of one way down the list.
Figures scrollThroughHall() {
    TestGame game;
    // Set before the view opens, so that the server does not answer a request for the list and the
    // records pushed below are the ones that show.
    game.server().ignore<CS_VIDEO_LIST>();
    VideoController::get().openVideoView();
    game.settle();
    SC_VIDEO_LIST list{.funType = TeamVideoFunType::VideoHouse, .values = {{1, 2}, {3, 5}}};
    for (int number = 0; number < kRecords; ++number) list.videoList.push_back(fullRecord(number));
    game.push(list);
    game.settle();

    const Ref<List> records = game.find<List>("pgv_video");
    double longest = 0;
    // The end is read anew at each step and never reached itself: a largest offset of 100 gives
    // frames at 0, 40 and 80.
    for (double offset = 0; offset < records->getMaxOffset().y; offset += kStep) {
        // The clock starts before the scroll, so cells filled there count as well as those filled
        // in the frame.
        const double start = wallTime();
        records->scrollTo({0, offset});
        game.frames(1);
        longest = std::max(longest, wallTime() - start);
    }
    return {longest};
}

}  // namespace

BENCH(recordHall) {
    // Each run has its own game and keeps its worst frame; taking the best of three runs keeps a
    // single disturbance from deciding the figure.
    report("The longest frame while 50 full records scroll past", bestOf(3, scrollThroughHall)[0], Unit::Ms, atMost(4));
}
