#pragma once

#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

// The national war as the stand-in has it. The player's server is S1 and allied with S4.
namespace NationalWarSteps {

inline const TestOptions kContests{.season = Season::Contests};

/// The season's cities that the tests name.
enum City {
    Chengdu = 1,
    Jianye,
    Tianshui,
    Ye,
    Luoyang,
    Zitong,
    YongAn,
    Jiangling,
    Changsha,
    Hanzhong,
    Xiangyang,
    Runan,
    Shouchun,
    Hefei,
    Wancheng,
    Xuchang,
    Xiaopei,
    Xiapi,
    ChangAn,
    Jinyang,
    Puyang,
    Nanpi
};

inline NationalWarModel& war() {
    return NationalWarController::get().getModel();
}

enum Command { Prepare = 1, Open, End, Suspend, Notes, Recover, FinishFlagTasks };
inline void run(TestGame& game, Command command) {
    runCommand(game, fmt::format("national_war {}", static_cast<int>(command)));
}

/// The map, as a player sees it who has had the introduction and the guide.
inline void openMap(TestGame& game) {
    NationalWarController::get().setGuideFinish();
    NationalWarController::get().setFirstOpenState();
    NationalWarController::get().openNationalWarView();
    game.settle();
}

}  // namespace NationalWarSteps
