/*
 * Tests how skill displays are read from JSON, written back and loaded by id. The early tests work
 * on text in memory, the later ones on the content folder, where a file's name has to agree with
 * the id inside it.
 */
#include "base/Json.h"
#include "package/battle/model/SkillDisplay.h"
#include "platform/device/FileUtils.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

namespace {

using testing::ElementsAre;

// Passes true for strict reading, as the sweep over the content files does, so a key that matches
// no action throws.
SkillDisplay parse(std::string_view text) {
    return readSkillDisplay(Json::parse(text), "test", true);
}

TEST(SkillDisplay, ReadsTextsAndNumbersAlikeAndJoinsThemToTheirAction) {
    // Keys such as "a,3" join an action's name with its place counted from 1, which tells the two
    // actions named "a" apart. In "0,0.3,,0.3" the zero and the gap are dropped, leaving two hits;
    // with the 0.9 of the first action that makes three.
    const SkillDisplay display = parse(R"({
        "ATTACK_ACTION_NAME": ["a", "b", "a"], "ATTACK_POS_OFFSET": "-250.0", "SING_ACTION": "sing", "TOTAL_TIME": "2",
        "ATTACK_ACTION_HITED_TIME": {"a,1": 0.9, "b,2": "0", "a,3": "0,0.3,,0.3"}, "SHAKE_TYPE": {"a,3": 7},
        "ATTACK_MOVE_IS_JUMP": 2, "HITED_EFFECT_NAME": {"a,1": "0", "a,3": "E2"}, "SKILL_START_EFFECT": [{"effectName": "0"}]})");
    EXPECT_THAT(display.actions[2].hitTimes, ElementsAre(0.3, 0.3));
    EXPECT_EQ(display.getHitCount(), 3);
    // The latest time of any action, not that of the last action in the list, which is 0.3.
    EXPECT_EQ(display.getLastHitTime(), 0.9);
    EXPECT_EQ(display.actions[2].getScreenShakeType(1), 7);
    // Shake types are asked for by hit, counted from 1. The single 7 belongs to the first hit, and
    // the second has none.
    EXPECT_EQ(display.actions[2].getScreenShakeType(2), 0);
    EXPECT_EQ(display.posOffset, Vec2(-250, 0));
    EXPECT_EQ(display.singTime, 1);
    EXPECT_EQ(display.totalTime, 2);
    EXPECT_FALSE(display.getIsJump());
    // An effect named "0" means no effect, so two of the three names are left out.
    EXPECT_THAT(display.getEffectNames(), ElementsAre("E2"));

    EXPECT_EQ(parse("{}"), SkillDisplay{});
    EXPECT_THROW(parse(R"({"ATTACK_ACTION_NAME": ["a"], "SHAKE_TYPE": {"a,2": 7}})"), Error);
}

TEST(SkillDisplay, WhatIsWrittenReadsBack) {
    const SkillScreenMask mask{SkillScreenMask::Type::Black, 0.1, 1, 0.2, 0.3, 0.4, 0.5};
    // Values are given by position, so a field added in the middle of SkillDisplay shifts those
    // after it. The quote in the first action's name checks escaping, and the second action has
    // just a name, so its other fields must come back as defaults.
    const SkillDisplay display{7,
                               1.4,
                               "sing",
                               0.5,
                               ATTACK_POS_TYPE::OneRow,
                               {-50, 8},
                               1,
                               2,
                               60,
                               5000,
                               "run",
                               "E1",
                               {{"a\"b", 0.6, {0.3, -1}, {0, 30}, {7, 0}, "E2", "action1", 0.1, "E3"}, {"b"}},
                               ATTACK_EFFECT_TYPE::Fly,
                               {{0.2, "E4", "action", 1.5, -480, 450, 3, SCENE_EFFECT_POS_TYPE::Link, 0.6, 400}},
                               false,
                               true,
                               mask,
                               mask,
                               2,
                               {1, 0.2, 0.8},
                               10501,
                               30508};
    EXPECT_EQ(parse(writeSkillDisplay(display)), display);
}

TEST(SkillDisplay, LoadsOnceAndFallsBackToTheDefault) {
    TestGame game({.boot = Boot::Started});
    game.expectError("has no skill display: 404");
    // Id 0 yields the default, whose own id is 1, and an unknown id falls back to the same one
    // after reporting an error.
    const auto standard = SkillDisplays::get().load(0);
    EXPECT_EQ(standard->id, 1);
    EXPECT_EQ(SkillDisplays::get().load(404), standard);
}

TEST(SkillDisplay, EveryFileIsStrictlyValidAndNamedAfterItsId) {
    for (const auto& file :
         std::filesystem::recursive_directory_iterator(sourceRoot() / "content" / SkillDisplays::kFolder)) {
        if (file.path().extension() != ".json") continue;
        const std::string name = file.path().filename();
        // The expected name is derived from the id in the content, so a file copied without
        // changing its id fails here.
        EXPECT_EQ(SkillDisplays::getFileName(readSkillDisplay(Json::parse(*readFile(file), name), name, true).id),
                  name);
    }
}

}  // namespace
