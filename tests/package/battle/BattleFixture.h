/*
 * Gives the battle tests a small world in which times and hit points can be worked out by hand.
 * The constructor writes displays into a scratch folder and replaces the skill and buff tables,
 * after which the helpers compose units, blows and whole fights as the server would send them. A
 * fight then either goes through the controller as messages or straight to the model's parser.
 * Tests change the returned header before passing it on, so the helpers only need to cover the
 * common case.
 */
#pragma once

#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/SkillDisplay.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/GameData.h"
#include "platform/device/FileUtils.h"
#include "standin/Server.h"
#include "support/ScratchFolder.h"
#include "support/TestGame.h"

/// Small hand-written fights, on skills and buffs of their own, with no scene. The pause between rounds is 0.3 s.
class BattleFixture : public testing::Test {
protected:
    // Units: two heroes on the left, two on the right.
    static constexpr int kHero = 1, kAlly = 2, kFoe = 11, kFoe2 = 12;
    // Skills, named by the time that they take at normal speed. The last has 2 s and a hit at 1.5 s.
    static constexpr int kOneSecond = 1, kThreeSeconds = 3, kLateHit = 2;
    // Units start with this, so a foe still at 1000 has not been struck.
    static constexpr Amount kFullHp = 1000;

    // An attack lasts 0.1 s longer than its display at normal speed, hence totals of 0.9 and 2.9
    // for one and three seconds.
    BattleFixture() {
        addDisplay({.id = 9001, .totalTime = 0.9});
        addDisplay({.id = 9002, .totalTime = 2, .actions = {{.name = "action1", .hitTimes = {1.5}}}});
        addDisplay({.id = 9003, .totalTime = 2.9});
        FileUtils::get().addSearchPath(folder.path());
        // Skill 4 names no display and skill 5 has type 0, two different ways to go without one.
        // Skill 8 has a display each for the usual cast, the first cast and skin 77. Skill 9 names
        // a display for which no file is written.
        game.setTable("skill_data", R"({
            "1": {"type": 1, "display_id": 9001}, "2": {"type": 1, "display_id": 9002},
            "3": {"type": 1, "display_id": 9003}, "4": {"type": 1}, "5": {"type": 0},
            "6": {"type": 1, "display_id": 9001, "showOnHeroBody": 1}, "7": {"type": 1, "display_id": 9001, "group": 6025},
            "8": {"type": 1, "display_id": 9001, "display_id_first": 9003, "skill_display": [[77, 9002]]},
            "9": {"type": 1, "display_id": 9999}})");
        // Buff 1 stacks to three and has another mark for skin 77, whereas 1011 sets no limit.
        game.setTable("buff_data", R"({
            "1": {"show": 1, "max_overlying": 3, "buff_effect_show": 1, "buff_display": [[77, 2]]},
            "2": {"show": 1, "auto_destroy": 1}, "1011": {}})");
        game.setTable("buff_effect_show",
                      R"({"1": {"action_name": "plain", "show_type": 3}, "2": {"action_name": "skin"}})");
        // Keeps a request from being answered with a fight that the test did not write.
        game.server().ignore<CS_BATTLE>();
    }

    // Goes through a real file, so the display is found by search path and file name like other
    // content.
    void addDisplay(const SkillDisplay& display) {
        writeFile(folder / SkillDisplays::kFolder / SkillDisplays::getFileName(display.id), writeSkillDisplay(display));
    }

    static BattleElement unit(int id) {
        // The last digit is the position, so 1 and 11 both stand at 1, on opposite sides.
        return {.id = id, .side = id < kFoe ? BATTLE_LEFT : BATTLE_RIGHT, .position = id % 10, .hp = kFullHp};
    }
    /// The hero strikes the foe, who is left with `hp`.
    static BattleLogEntry blow(int skill, Amount hp, int round = 1) {
        // The 100 is the value of the hit and `hp` is what remains; neither is worked out from the
        // other.
        return {kHero, skill, round, {{kFoe, HURT_TYPE::Normal, 100, hp}}};
    }
    /// Resent, so that it plays without a scene.
    static SC_BATTLE fight(std::vector<BattleLogEntry> log, BATTLE_TYPE type = BATTLE_TYPE::Story) {
        // The id is always "7", so a test with two fights at once has to give one of them another
        // id.
        return {.battleId = BattleId("7"),
                .battleStartTime = GameData::get().getServerTime(),
                .result = 1,
                .battleType = type,
                .elementList = {unit(kHero), unit(kAlly), unit(kFoe), unit(kFoe2)},
                .logList = std::move(log),
                .isResend = BattleResend::Resent};
    }

    // The empty log message closes the log, which completes the fight; the header alone would
    // leave it waiting.
    Ref<OneBattleDataVo> receive(const SC_BATTLE& battle) {
        game.push(battle);
        game.push(SC_BATTLE_LOG{battle.battleId});
        return model.getRecentBattleVo();
    }
    Ref<OneBattleDataVo> build(const SC_BATTLE& battle) { return model.parseBattleServerData(battle); }

    static Amount foeHp(const Ref<OneBattleDataVo>& battle) { return battle->getHeroVo(kFoe)->getHp(); }
    std::size_t awardRequests() const { return game.sent<CS_BATTLE_AWARD>().size(); }
    // Tests the condition before each frame, so one that already holds gives 0, and 90 frames give
    // 1.5. It gives up after 3600 frames and returns 60, which callers have to take as a timeout.
    double secondsUntil(const std::function<bool()>& condition) {
        int frames = 0;
        for (; frames < 3600 && !condition(); ++frames) game.frames(1);
        return frames / 60.0;
    }

    // Members are built in this order and destroyed in reverse: the folder outlasts the game that
    // reads from it, and the controller is there before its model is asked for.
    ScratchFolder folder;
    TestGame game;
    BattleController& controller = BattleController::get();
    BattleModel& model = controller.getModel();
};
