/*
 * Examines how a parsed fight is turned into attacks, hits and buffs, mostly without letting time
 * pass. Each test writes a short log, has the model build it, and asks the resulting attacks or
 * units directly. The expected numbers follow from the displays and tables of the fixture, so a
 * change there has to be carried over here. Some of the calls use up or change what they read,
 * which makes their order part of the test.
 */
#include "base/Ranges.h"
#include "package/battle/BattleFixture.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/global/KingData.h"

namespace {

using BattleLog = BattleFixture;
using enum HURT_TYPE;

// How long an attack holds back the next depends on its display, on who acts next and on the
// speed.
TEST_F(BattleLog, AnAttackHoldsTheTimelineByItsSkillAndTheSpeed) {
    const BattleLogEntry byAlly{kAlly, kOneSecond, 1, {{kFoe}}}, byFoe{kFoe, kOneSecond, 1, {{kHero}}};
    // At normal speed the late hit holds for 2 + 0.1 = 2.1 s. At double speed an ally may start
    // after 0.68 of the display, but 2 * 0.68 + 0.1 = 1.46 would come before the hit at 1.5, so
    // 1.5 + 0.1 = 1.6 applies. Dragon, default display and revival keep one time at both speeds.
    const struct {
        const char* name;
        BattleLogEntry attack, next;
        double normal, fast;
    } cases[] = {
        {"same unit next", blow(kLateHit, 1), blow(kOneSecond, 1), 2.1, 2},
        {"may overlap, but not before its last hit", blow(kLateHit, 1), byAlly, 2.1, 1.6},
        {"may overlap", blow(kThreeSeconds, 1), byAlly, 3, 2.9 * 0.68 + 0.1},
        {"enemy next", blow(kLateHit, 1), byFoe, 2.1, 1.7},
        {"dragon", {3, kLateHit, 1, {{kFoe}}}, byFoe, 2.2, 2.2},
        {"default display", blow(4, 1), byFoe, 0.5, 0.5},
        {"no hits", {kHero, kLateHit, 1}, byFoe, 0, 0},
        {"opening buffs", {kHero, kLateHit, 0, {{kHero, AddBuff}}}, byFoe, 0, 0},
        {"later buffs", {kHero, kLateHit, 1, {{kHero, AddBuff}}}, byFoe, 2.1, 1.7},
        {"revival", {kHero, 0, 1, {{kHero, Relive}}}, byFoe, 1.5, 1.5},
        {"tip over its user", blow(6, 1), byFoe, 0, 0},
        {"timeless group", blow(7, 1), byFoe, 0, 0},
    };
    for (const auto& test : cases) {
        SC_BATTLE header = fight({test.attack, test.next});
        // Unit 3 is the attacker in the dragon row and stands idle in the others.
        header.elementList.push_back({.id = 3, .type = BattleUnitKind::Dragon});
        const auto battle = build(header);
        for (const bool fast : {false, true}) {
            // The fight is built once for both speeds, so the time has to be worked out when it is
            // asked for, not while parsing.
            model.setIsTimeScaleX2(fast);
            EXPECT_NEAR(battle->getAttackList()[0]->getAttackTime(), fast ? test.fast : test.normal, 1e-9) << test.name;
        }
    }
}

// The skin comes before the first cast: the foe, a dragon with skin 77, gets 9002 on its first
// cast. The ally is no dragon and gets the usual 9001 at once. From level 130 the special first
// display is dropped.
TEST_F(BattleLog, ChoosesTheDisplayByFirstCastAndSkin) {
    SC_BATTLE header = fight({{kHero, 8, 1}, {kHero, 8, 1}, {kFoe, 8, 1}, {kAlly, 8, 1}, {kAlly, 4, 1}, {kAlly, 5, 1}});
    header.elementList[0].type = header.elementList[2].type = BattleUnitKind::Dragon;
    header.elementList[2].skill_fashion_id = 77;
    const auto displaysAt = [&](int level) {
        KingData::get().level = level;
        // Building the fight again gives each level a first cast of its own; 0 stands for an
        // attack without a display.
        return mapped(build(header)->getAttackList(), [](const Ref<AttackVo>& attack) {
            return attack->getHasSkillDisplay() ? attack->getDisplay().id : 0;
        });
    };
    EXPECT_THAT(displaysAt(129), testing::ElementsAre(9003, 9001, 9002, 9001, 1, 0));
    EXPECT_THAT(displaysAt(130), testing::ElementsAre(9001, 9001, 9002, 9001, 1, 0));
}

// Three moments share six hits. The first two each take the next Normal or Crit hit of each enemy,
// 2 and 5, then 3 and 6. The last hands out what is left, the ward and the ally's buff.
TEST_F(BattleLog, EarlyMomentsStrikeEachEnemyOnceAndTheLastShowsTheRest) {
    const auto battle = build(fight({{kHero,
                                      kOneSecond,
                                      1,
                                      {{kFoe, Wards, 1},
                                       {kFoe, Normal, 2},
                                       {kFoe, Crit, 3},
                                       {kAlly, AddBuff, 4},
                                       {kFoe2, Normal, 5},
                                       {kFoe2, Normal, 6}}}}));
    const auto moment = [&](int index) {
        return mapped(battle->getAttackList()[0]->getHurtListByAttackIndex(index, 3), &HurtVo::getValue);
    };
    EXPECT_THAT(moment(1), testing::ElementsAre(2, 5));
    EXPECT_THAT(moment(2), testing::ElementsAre(3, 6));
    EXPECT_THAT(moment(3), testing::ElementsAre(1, 4));
    // Hits are handed out once, so asking for the last moment again gives nothing.
    EXPECT_THAT(moment(3), testing::IsEmpty());
}

// The first attack has a guarded hit before the one on the second foe, and the third only heals an
// ally.
TEST_F(BattleLog, TheAttackerMovesByItsDisplayMirroredOnTheRight) {
    const auto battle = build(
        fight({{kHero, 1, 1, {{kFoe, Guard}, {kFoe2}}}, {kFoe, 1, 1, {{kHero}}}, {kHero, 1, 1, {{kAlly, Cure}}}}));
    battle->getHeroVo(kHero)->setOrigin({100, 500});
    battle->getHeroVo(kFoe2)->setOrigin({600, 550});
    const auto goals = [&](ATTACK_POS_TYPE type) {
        return mapped(battle->getAttackList(), [&](const Ref<AttackVo>& attack) {
            attack->setDisplay(make<SkillDisplay>(SkillDisplay{.posType = type, .posOffset = {30, 10}}));
            return attack->getAttackMoveTargetPos();
        });
    };
    using testing::ElementsAre, std::nullopt;
    // The x offset is mirrored around 354: 354 + 30 for the left side, 354 - 30 for the right.
    EXPECT_THAT(goals(ATTACK_POS_TYPE::Center), ElementsAre(Vec2(384, 610), Vec2(324, 610), Vec2(384, 610)));
    // The attacker stops 80 short of the struck unit: 600 - 80 = 520 and 100 + 80 = 180. The
    // guarded hit is passed over when the target is chosen, and a cure gives no place to go.
    EXPECT_THAT(goals(ATTACK_POS_TYPE::Target), ElementsAre(Vec2(520, 555), Vec2(180, 505), nullopt));
    EXPECT_THAT(goals(ATTACK_POS_TYPE::OneRow), ElementsAre(Vec2(384, 610), Vec2(324, 520), nullopt));
    EXPECT_THAT(goals(ATTACK_POS_TYPE::Disappear), testing::Each(nullopt));
}

TEST_F(BattleLog, BuffsStackToTheirLimitAndKeepTheirFirstMark) {
    SC_BATTLE header = fight({});
    header.elementList[0].skill_fashion_id = 77;
    const auto battle = build(header);
    const auto foe = battle->getHeroVo(kFoe);
    const auto take = [&](HURT_TYPE type, int buff, int times, int caster = kAlly) {
        while (times--) foe->setHurt(HurtVo({kFoe, type, buff, 0, HURT_UPDATE_TYPE::No_update}, caster));
        return mapped(foe->getBuffList(), &BattleBuffVo::getCount);
    };
    using testing::ElementsAre;
    // The hero wears skin 77, so the first cast sets the mark "skin". The ally's four later casts
    // raise the count only to the limit of three and leave that mark alone.
    take(AddBuff, 1, 1, kHero);
    EXPECT_THAT(take(AddBuff, 1, 4), ElementsAre(3));
    EXPECT_EQ(foe->getBuffList()[0]->getEffectName(), "skin");
    EXPECT_THAT(take(AddBuff, 1011, 5), ElementsAre(3, 5));
    // Removing 1011 takes off one at a time and stops at 0, with the entry kept. Removing buff 1
    // once drops all three and the entry as well.
    EXPECT_THAT(take(DelBuff, 1011, 6), ElementsAre(3, 0));
    EXPECT_THAT(take(DelBuff, 1, 1), ElementsAre(0));

    std::vector<std::size_t> heard;
    foe->addEventListener(HeroBattleVo::Buff_Change, *battle, [&] { heard.push_back(foe->getBuffList().size()); });
    take(DelBuff, 1, 1);
    EXPECT_THAT(take(AddBuff, 2, 1), ElementsAre(0));
    // Removing the absent buff 1 is not announced. Adding buff 2 is, while the list holds two
    // entries; it then destroys itself without a further event.
    EXPECT_THAT(heard, ElementsAre(2));

    take(AddBuff, 1, 1);
    EXPECT_EQ(battle->getSceneShowBuffDic().right.size(), 1);
    // Death clears the unit's mark from the scene, though the buff was never removed by a hit.
    foe->setHp(0);
    EXPECT_TRUE(battle->getSceneShowBuffDic().right.empty());
}

}  // namespace
