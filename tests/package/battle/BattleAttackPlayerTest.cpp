/*
 * Plays single attacks on a still battle scene and checks what is seen: movement, the time of
 * hits, numbers, bars, effects, masks, and units that fall or rise. A test hands act() a skill's
 * display and the blow with its results, or applies results directly with hitAtOnce(), and then
 * lets the game's time run. secondsUntil() advances the game until its condition holds and returns
 * the time that took, so successive calls measure one phase after another. Durations are compared
 * within a few frames, while final places are often compared exactly.
 */
#include "package/battle/BattleSceneFixture.h"
#include "platform/qx/ProgressBar.h"

namespace {

using enum HURT_TYPE;
using enum SCENE_EFFECT_POS_TYPE;
using testing::ElementsAre;
using MaskType = SkillScreenMask::Type;

// The tolerance for measured times in seconds, a little under four frames at 60 frames a second.
constexpr double kFrames = 0.06;
constexpr auto kEffect = "Eshield";
const SkillAction kCut{.name = "action1", .time = 0.6, .hitTimes = {0.4}};

class BattleAttackPlayerTest : public BattleSceneFixture {
protected:
    static double heightOf(int unitId) { return figure(unitId)->getVo()->getHeroModelHeight(); }

    Ref<OneBattleDataVo> battle = showStill();
};

TEST_F(BattleAttackPlayerTest, AnAttackerChantsRunsUpStrikesAndComesHome) {
    // Both places are taken before the attack starts, as the expected running time is their
    // distance divided by the speed of 200.
    const Vec2 stand = figure(kFoe)->getHitedStandPosition();
    const double run = (stand - figure(kHero)->getOriginPosition()).length() / 200;
    act({.singAction = "show",
         .singTime = 0.5,
         .posType = ATTACK_POS_TYPE::Target,
         .moveSpeed = 200,
         .actions = {kCut}},
        blow(kOneSecond, 0));

    EXPECT_NEAR(secondsUntil([] { return !isHome(kHero); }), 0.5, kFrames);
    EXPECT_NEAR(secondsUntil([&] { return figure(kHero)->getNodePosition() == stand; }), run, kFrames);
    EXPECT_NEAR(secondsUntil([] { return hpOf(kFoe) == 0; }), 0.4, kFrames);
    // The action lasts 0.6 seconds and hits at 0.4, so 0.2 remain before the fallen unit begins to
    // blink. The two phases together get twice the tolerance.
    EXPECT_NEAR(secondsUntil([] { return !isSeen(kFoe); }), 0.2 + 0.1, 2 * kFrames) << "it blinks once the action ends";
    EXPECT_THAT(numbers(), ElementsAre("-100"));
    game.advance(1.5);
    EXPECT_TRUE(isHome(kHero));
    EXPECT_FALSE(isSeen(kFoe) || head(kFoe)->isVisible());
    EXPECT_TRUE(numbers().empty());
}

TEST_F(BattleAttackPlayerTest, EarlyHitsTakeOneBlowPerEnemyAndTheLastAllThatIsLeft) {
    // A result names its target, kind, number and the health left afterwards. The first hit shows
    // 1 on one foe and 3 on the other. The last hit brings the second blow on kFoe and also the
    // buff, though the buff stands first in the list. It comes 0.6 seconds into an action that
    // starts at 0.4, thus at 1.0: nothing has changed at 0.9, and everything has landed at 1.1.
    act({.actions = {{.name = "action1", .time = 0.4, .hitTimes = {-1}},
                     {.name = "action2", .time = 0.3, .hitTimes = {0.6}}}},
        {kHero,
         kOneSecond,
         1,
         {{kFoe, AddBuff, 1, 0, HURT_UPDATE_TYPE::No_update},
          {kFoe, Normal, 1, 900},
          {kFoe, Normal, 2, 800},
          {kFoe2, Crit, 3, 0}}});
    game.advance(0.3);
    EXPECT_THAT(numbers(), ElementsAre("-1", "b3"));
    game.advance(0.6);
    EXPECT_EQ(hpOf(kFoe), 900) << "the last hit lands after its action";
    EXPECT_TRUE(figure(kFoe)->getVo()->getBuffList().empty());
    game.advance(0.2);
    EXPECT_EQ(hpOf(kFoe), 800);
    EXPECT_EQ(effectsOn("wt_layerFront").size(), 1u) << "the buff marks its side";
    hitAtOnce({{kFoe, DelBuff, 1, 0, HURT_UPDATE_TYPE::No_update}});
    EXPECT_TRUE(figure(kFoe)->getVo()->getBuffList().empty());
}

TEST_F(BattleAttackPlayerTest, NumbersComeOneAFrameInTheStyleOfTheirKind) {
    // The plain blow of 0 shows no number, so the first to appear is the mark of the Flash.
    hitAtOnce({{kFoe, Normal, 0, 1000},
               {kFoe, Flash, 0, 1000},
               {kFoe, Cure, 0, 1000},
               {kFoe, Shield, 300, 700},
               {kFoe, HURT_TYPE{999}, 5, 700},
               {kFoe, ShieldBj, 0, 700}});
    game.frames(1);
    EXPECT_THAT(numbers(), ElementsAre("s"));
    game.frames(3);
    // The marks are "s" for Flash, "+" for Cure and "d" for Shield. The blocked crit appears as
    // words and not among the numbers.
    EXPECT_THAT(numbers(), ElementsAre("s", "+", "d300", "5")) << "one that the client does not know has no mark";
    EXPECT_TRUE(game.shows("Crit Blocked"));
}

TEST_F(BattleAttackPlayerTest, ABuffThatLeavesAtOnceLeavesNoIcon) {
    hitAtOnce({{kFoe, AddBuff, 2, 0, HURT_UPDATE_TYPE::No_update}});
    EXPECT_FALSE(head(kFoe)->find("img_buffIcon1")->isVisible());
    // The same call with another buff does show an icon, so the empty place above is due to the
    // buff itself.
    hitAtOnce({{kFoe, AddBuff, 1, 0, HURT_UPDATE_TYPE::No_update}});
    EXPECT_TRUE(head(kFoe)->find("img_buffIcon1")->isVisible());
}

TEST_F(BattleAttackPlayerTest, LongNumbersStayOnTheScreen) {
    // Wide numbers on units of both sides try both edges of the screen.
    hitAtOnce({{kFoe, Crit, 123'456'789, 900}, {kFoe, Normal, 123'456'789, 800}, {kHero, Venom, 123'456'789, 800}});
    // The labels move, so their edges are checked in each of the 60 frames, with one unit to spare
    // for rounding.
    for (int frame = 0; frame < 60; ++frame) {
        game.frames(1);
        for (const Ref<Widget>& label : scene()->find("wt_layerFlyText")->getChildWidgets()) {
            if (!label->isVisible()) continue;
            ASSERT_GT(label->getScreenRect().x, -1) << game.text(label);
            ASSERT_LT(label->getScreenRect().right(), kPhone.width + 1) << game.text(label);
        }
    }
    // Makes sure that there were numbers to check, as the loop would also pass without a visible
    // label.
    EXPECT_EQ(numbers().size(), 3u);
}

TEST_F(BattleAttackPlayerTest, ThePaleBarTrailsAFallButNotARise) {
    const auto trail = [] { return head(kFoe)->find("pb_hpBarAni")->getScaleX(); };
    hitAtOnce({{kFoe, Normal, 500, 500}});
    EXPECT_EQ(head(kFoe)->find<ProgressBar>("pb_hpBar")->getRatio(), 0.5);
    // The real bar drops at once. The pale one waits half a second and then takes a whole second
    // to reach it, but a cure moves it to 0.8 immediately.
    EXPECT_NEAR(secondsUntil([&] { return trail() < 1; }), 0.5, kFrames);
    EXPECT_NEAR(secondsUntil([&] { return trail() == 0.5; }), 1, kFrames);
    hitAtOnce({{kFoe, Cure, 300, 800}});
    EXPECT_EQ(trail(), 0.8);
}

TEST_F(BattleAttackPlayerTest, ABulletArrivesShortOfItsTargetAtTheFirstHit) {
    act({.actions = {{.name = "action1", .time = 1, .hitTimes = {0.8}, .effectName = "Eprojectile"}},
         .effectType = ATTACK_EFFECT_TYPE::Fly});
    // The bullet exists from the start but stays hidden. The reference keeps it readable after it
    // has been destroyed.
    const Ref<Node> bullet = effectsOn("wt_layerHero").at(0);
    // The flight takes 0.25 seconds and ends with the hit at 0.8, so the bullet appears at 0.55.
    EXPECT_NEAR(secondsUntil([&] { return bullet->isVisible(); }), 0.55, kFrames);
    EXPECT_NEAR(secondsUntil([&] { return bullet->isDestroyed(); }), 0.25, kFrames);
    // It stops 110 short of the target, on the attacker's side, at the height of the target's
    // model.
    EXPECT_EQ(bullet->getPosition(), figure(kFoe)->getOriginPosition() + Vec2(-110, heightOf(kFoe)));
}

TEST_F(BattleAttackPlayerTest, StartEffectsOfARightSideAttackerAreMirrored) {
    const Vec2 attacker = figure(kFoe)->getOriginPosition(), target = figure(kHero)->getOriginPosition();
    const struct {
        SkillStartEffect entry;
        const char* layer;
        Vec2 place;
        double scaleX;
    } cases[] = {
        {{.effectName = kEffect, .x = 200, .fixPos = FixPos}, "wt_layerBack", {154, 600}, -1},
        {{.effectName = "E0026_QM", .x = 200, .isFront = 3, .fixPos = FixPos}, "wt_layerFrontUp", {154, 600}, 1},
        {{.effectName = kEffect, .x = 10, .y = 5, .isFront = 2, .scale = 2},
         "wt_layerFront",
         attacker + Vec2(-10, 5),
         -2},
        {{.effectName = kEffect, .x = 10, .fixPos = FollowTarget}, "wt_layerBack", target + Vec2(-10, 0), -1},
        {{.effectName = kEffect, .fixPos = Link, .params = (attacker.x - target.x) / 2},
         "wt_layerBack",
         attacker + Vec2(0, heightOf(kFoe)),
         2},
        {{.effectName = kEffect, .x = 99, .isFront = 2, .fixPos = AllTarget}, "wt_layerBack", target, -1},
        {{.effectName = kEffect, .isFront = 1, .fixPos = FlyToAllTarget},
         "wt_layerFront",
         attacker + Vec2(192.5, 237.5),
         -1},
    };
    for (const auto& [entry, layer, place, scaleX] : cases) {
        SCOPED_TRACE(static_cast<int>(entry.fixPos));
        // An empty entry goes first, so the effect must still be found when it is not the first of
        // the list.
        act({.actions = {kCut}, .startEffects = {{}, entry}}, {kFoe, kOneSecond, 1, {{kHero, Normal, 1, 900}}});
        game.frames(2);
        ASSERT_EQ(effectsOn(layer).size(), 1u);
        EXPECT_EQ(effectsOn(layer)[0]->getPosition(), place);
        EXPECT_EQ(effectsOn(layer)[0]->getScaleX(), scaleX);
        // The next case expects exactly one effect in its layer, so this one has to be gone first.
        EXPECT_TRUE(game.advanceUntil([&, name = layer] { return effectsOn(name).empty(); }, 4));
        game.advance(1);
    }
}

TEST_F(BattleAttackPlayerTest, AHitKnocksBackAndShakesTheFieldOnceAtATime) {
    const Ref<Widget> field = scene()->find("wt_container");
    const Vec2 rest = field->getPosition();
    // There is one knock-back but two shakes, so the second hit should shake without pushing.
    act({.actions = {{.name = "action1", .time = 1, .hitTimes = {0.1, 0.3}, .hitBacks = {30}, .shakes = {4, 7}}}},
        {kHero, kOneSecond, 1, {{kFoe, Normal, 1, 900}, {kFoe, Normal, 1, 800}}});
    secondsUntil([] { return hpOf(kFoe) == 900; });
    game.frames(4);
    EXPECT_GT(figure(kFoe)->getNodePosition().x, figure(kFoe)->getOriginPosition().x + 20);
    // The first shake lasts 0.256 seconds, four frames of which have passed. The second hit lands
    // 0.2 seconds after the first, while the field still shakes, and must not prolong it.
    EXPECT_NEAR(secondsUntil([&] { return field->getPosition() == rest; }), 0.256 - 4 / 60.0, kFrames);
    EXPECT_NEAR(figure(kFoe)->getNodePosition().x, figure(kFoe)->getOriginPosition().x, 1e-6);
}

TEST_F(BattleAttackPlayerTest, AMaskSparesThoseInvolvedAndLetsGoWhenCutShort) {
    const Ref<Widget> mask = scene()->find("img_heroMask");
    // The white duration of 9 seconds keeps this mask up well past the next attack, which
    // therefore has to cut it short.
    act({.actions = {kCut}, .mask = {.type = MaskType::BlackUnderInvolved, .whiteDuration = 9}});
    game.advance(1);
    EXPECT_NEAR(mask->getAlpha(), 0.8, 0.01);
    // Those who take part are drawn above the mask, the ally below it. The ally's head display
    // fades out too, as it would otherwise shine through.
    EXPECT_GT(figure(kFoe)->getLocalZorder(), mask->getZOrder());
    EXPECT_LT(figure(kAlly)->getLocalZorder(), mask->getZOrder());
    EXPECT_EQ(head(kAlly)->getAlpha(), 0);
    EXPECT_EQ(head(kFoe)->getAlpha(), 1);

    act({.actions = {kCut}, .mask = {.type = MaskType::Black, .startTime = 0.2, .whiteDuration = 1}});
    // Four frames are less than the new mask's start of 0.2 seconds, so what shows here is the
    // state after the old mask has been lifted: no mask, the usual depth and the ally's head
    // display back.
    game.frames(4);
    EXPECT_FALSE(mask->isVisible());
    EXPECT_LT(figure(kFoe)->getLocalZorder(), 0);
    EXPECT_EQ(head(kAlly)->getAlpha(), 1);
    secondsUntil([&] { return mask->isVisible(); });
    EXPECT_NEAR(secondsUntil([&] { return !mask->isVisible(); }), 1, kFrames);
}

TEST_F(BattleAttackPlayerTest, AGuardStepsBeforeItsPartnerAndReturns) {
    hitAtOnce({{kFoe2, Guard, 50, 950, HURT_UPDATE_TYPE::Target, {kFoe}}});
    game.advance(0.3);
    // The guard stands 55 in front of its partner, on the side the attack comes from.
    EXPECT_EQ(figure(kFoe2)->getNodePosition(), figure(kFoe)->getOriginPosition() + Vec2(-55, 0));
    game.advance(0.6);
    EXPECT_TRUE(isHome(kFoe2));
}

TEST_F(BattleAttackPlayerTest, ASecondAttackOfOneUnitLosesNoHitWheneverItBegins) {
    const SkillDisplay charge{.posType = ATTACK_POS_TYPE::Target, .moveSpeed = 500, .actions = {kCut, kCut}};
    // The second attack begins at 16 different moments, from frame 1 to frame 106, to meet the
    // first one while it runs, strikes or returns.
    for (int frames = 1; frames < 110; frames += 7) {
        SCOPED_TRACE(frames);
        // The frame count is part of the health values, so a value left from an earlier round
        // cannot pass for the right one.
        act(charge, {kHero, kOneSecond, 1, {{kFoe, Normal, 1, 900 + frames}, {kFoe, Normal, 1, 700 + frames}}});
        game.frames(frames);
        act(charge, {kHero, kOneSecond, 1, {{kFoe2, Normal, 1, 500 + frames}}});
        game.advance(2.5);
        // The first attack's last result must arrive even when the second cuts in before it has
        // landed.
        EXPECT_EQ(hpOf(kFoe), 700 + frames);
        EXPECT_EQ(hpOf(kFoe2), 500 + frames);
        EXPECT_TRUE(isHome(kHero));
    }
}

TEST_F(BattleAttackPlayerTest, AKillingBlowThatLandsLateDoesNotUndoARevival) {
    act({.actions = {kCut}}, blow(kOneSecond, 0));
    // The blow would land 0.4 seconds into the attack, but the revival is applied at once. The
    // late blow may neither lower the health to 0 nor hide the unit.
    hitAtOnce({{kFoe, Relive, 250, 250}}, 1, kFoe);
    game.advance(2);
    EXPECT_EQ(hpOf(kFoe), 250);
    EXPECT_TRUE(isSeen(kFoe));
}

TEST_F(BattleAttackPlayerTest, AnAttackerKilledAtItsTargetRisesAtHome) {
    // The counter is listed under kFoe, but its update type applies the loss to the attacker, who
    // falls while away from home.
    act({.posType = ATTACK_POS_TYPE::Target, .actions = {kCut}},
        {kHero, kOneSecond, 1, {{kFoe, Normal, 1, 900}, {kFoe, Counter, 1000, 0, HURT_UPDATE_TYPE::Attack}}});
    game.advance(2);
    EXPECT_FALSE(isSeen(kHero));
    hitAtOnce({{kHero, Relive, 250, 250}});
    game.advance(1.1);
    // The revival must undo what the fall left behind: the place at the target, the faded figure
    // and the changed depth.
    EXPECT_TRUE(isSeen(kHero) && isHome(kHero));
    EXPECT_EQ(figure(kHero)->getNode()->getAlpha(), 1);
    EXPECT_EQ(figure(kHero)->getOffsetZ(), 0);
}

}  // namespace
