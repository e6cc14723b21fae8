/*
 * Checks the line-up model, and the controller around it, by pushing server packets into a
 * simulated game and reading back what the client then holds. A test that needs a running game
 * builds its own TestGame before it calls lineUps() or hero(), so the tests share no state. Where
 * the client asks for something itself, the packets it sent are inspected instead.
 */
#include "FormationTestKit.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/model/vo/HeroSupportVo.h"
#include "support/EventLog.h"

namespace {

using namespace formationtest;
using enum Formation_Type;
using testing::ElementsAre;

TEST(FormationModel, PacketsReplaceTheLineUpsThatTheyNameUntilLogout) {
    TestGame game;
    const Heard changes(Event::FORMATION_DATA_UPDATE);
    // Taken before the packets and read after them, so the model has to refill this object instead
    // of swapping in a new one.
    const Ref<FormationVo> arena = lineUps().getFormationByType(Arena);

    // Arena comes twice in one packet: the later record wins, so 110 is gone, and 999, which the
    // player does not own, is missing from the hero list. The event names Arena once per record.
    game.push(SC_FORMATION_UPDATE{{lineUp(Arena, {{2, 110}}), lineUp(Arena, {{4, 101}, {5, 999}})}});
    game.push(SC_FORMATION_LIST{});
    ASSERT_EQ(changes.count(), 2);
    EXPECT_TRUE(changes.all()[0].isUpdate);
    EXPECT_THAT(changes.all()[0].changeTypeList, ElementsAre(Arena, Arena));
    EXPECT_FALSE(changes.all()[1].isUpdate);
    EXPECT_THAT(arena->getHeroVoList(), ElementsAre(hero(101)));
    EXPECT_EQ(lineUps().getFormationFight(Arena), hero(101)->getFight());
    EXPECT_EQ(cellsOf(lineUps().getFormationByType(Main)->getList()), kMain);

    Game().doBackLogin();
    EXPECT_TRUE(lineUps().getFormationDic().empty());
}

TEST(FormationModel, ResolvesLentAndTemplateHeroes) {
    TestGame game;
    const PlayerId ally("77"), self = KingData::get().getPlayerId();
    // The lent hero has the id of one of the player's own.
    ServerFormation record{Excursion, 1, {{2, HeroId("101"), ally}, {4, HeroId("5"), ally}}};
    // Hero 5 has no support record, so the power is the lent hero's 5000 alone. His life is 200 of
    // 800, thus 25 percent. The player's own 101 counts as unhurt, because the owner is part of
    // the key.
    record.support_list = {{ally, HeroId("101"), 10505, 100, 6, 5000, 800}};
    record.hero_hp_list = {{ally, HeroId("101"), 200}};
    game.push(SC_FORMATION_UPDATE{{record, lineUp(EquityPvpAtk1, {{5, 30508}, {6, 1}})}});

    EXPECT_EQ(lineUps().getFormationFight(Excursion), 5000);
    EXPECT_FALSE(hero(101)->isFormation(Excursion));
    EXPECT_EQ(lineUps().getHeroHp(Excursion, ally, HeroId("101")).getPercent(), 25);
    const FormationModel::HeroHp fresh = lineUps().getHeroHp(Excursion, self, HeroId("101"));
    EXPECT_EQ(fresh.getPercent(), 100);
    EXPECT_NEAR(fresh.max, hero(101)->getAttr(HeroDefine::ATTR::HP), 1);
    EXPECT_EQ(lineUps().getSupportList(Excursion, CAMP::WU).size(), 1);
    EXPECT_TRUE(lineUps().getSupportList(Excursion, CAMP::SHU).empty());

    // Entries of this type name templates instead of owned heroes: 30508 becomes a hero at cell 5,
    // while 1 yields no hero and is left out.
    const HeroList fair = lineUps().getFormationByType(EquityPvpAtk1)->getHeroVoList();
    ASSERT_EQ(fair.size(), 1);
    EXPECT_EQ(fair[0]->getTid(), 30508);
    EXPECT_EQ(fair[0]->formationPos, 5);
}

TEST(FormationModel, TheMaximumIgnoresTheLevelThatShowsTheSubstitute) {
    TestGame game({.boot = Boot::NewPlayer});
    game.push(lockedSubstitute({1}));
    // The locked cell leaves five places and opening it gives six, although isOpenAlternate()
    // stays false for this new player. The two answers must not be used for each other.
    EXPECT_EQ(lineUps().getMaxFormationNum(), 5);
    EXPECT_FALSE(lineUps().getAlternateRed());
    game.push(SC_UPDATE_ALTERNATE_LIST{{{11, AlternateInfo::State::Open}}});
    EXPECT_EQ(lineUps().getMaxFormationNum(), 6);
    EXPECT_FALSE(lineUps().isOpenAlternate());
}

TEST(FormationModel, TheTasksOfASubstituteCellAreInOrder) {
    TestGame game;
    game.push(SC_UPDATE_ALTERNATE_LIST{{{.id = 11, .task_list = {{2002}, {2001}}}}});
    EXPECT_EQ(lineUps().findAlternate()->task_list[0].task_id, 2001);
}

TEST(FormationModel, EditorTypesAreNotLineUpTypes) {
    using namespace FormationDefine;
    EXPECT_THAT(getTeamList(Formation_Tab_Type::EquityPVPDef, 2), ElementsAre(EquityPvpDef1, EquityPvpDef2));
    EXPECT_THAT(getTeamList(Formation_Tab_Type::JZArena_Atk_2, 5),
                ElementsAre(JZArena_Atk_1, JZArena_Atk_2, JZArena_Atk_3));
    TestGame game;
    EXPECT_EQ(Formation_Type_DATA(CrossBoss_7).funcId, 56);
    EXPECT_FALSE(Formation_Type_DATA(ActivityTaotieBoss).initFromMain);
    EXPECT_TRUE(Formation_Type_DATA(NKTrials).initFromMain);
    FormationController::get().openDragonDestinyFormat(987654);
}

TEST(FormationModel, TheMainLineUpHeadsTheBagAndMakesItsHeroesBusy) {
    TestGame game;
    game.push(SC_FORMATION_UPDATE{{lineUp(Main, {{2, 120}, {4, 109}})}});
    const HeroModel& roster = HeroController::get().getModel();
    HeroList bag = roster.getHeroList();
    roster.sortFuncInHeroBag(bag);
    EXPECT_THAT(subTable(bag, 1, 4), ElementsAre(hero(109), hero(120), hero(101), hero(102)));
    EXPECT_EQ(hero(120)->isBusying(), Main);
    EXPECT_EQ(hero(111)->isBusying(), Arena);
    // 104 has left Main, and standing in Trial does not make a hero busy, though isInFormation()
    // still reports it.
    EXPECT_EQ(hero(104)->isBusying(), std::nullopt);
    EXPECT_EQ(hero(104)->isInFormation(), Trial);
}

TEST(FormationModel, AHeroLeavesAllLineUpsOnceThePlayerAgrees) {
    TestGame game;
    FormationController::get().reqOutFormationOneKey(HeroId("103"), Arena);
    game.settle();
    EXPECT_TRUE(game.shows("in your Arena line-up"));
    EXPECT_TRUE(game.sent<CS_OUT_FORMATION>().empty());
    game.tapText("OK");
    game.settle();
    EXPECT_EQ(hero(103)->isInFormation(), std::nullopt);
}

TEST(FormationModel, ASaveOfSeveralTeamsFillsItsBlocksInOrder) {
    TestGame game;
    // Two teams leave the third block at zero. The save flag goes out once, within the first
    // block.
    FormationController::get().reqFormation({{DragonDestiny1, 1, {}, 2, 3}, {DragonDestiny2, 4, {}, 5, 6}});
    EXPECT_EQ(game.lastSent<CS_FORMATION>(),
              R"({"type":46,"formationId":1,"list":[],"artifactId":2,"saveFlag":0,"beautyId":3,)"
              R"("type2":47,"formationId2":4,"list2":[],"artifactId2":5,"beautyId2":6,)"
              R"("type3":0,"formationId3":0,"list3":[],"artifactId3":0,"beautyId3":0})");
}

}  // namespace
