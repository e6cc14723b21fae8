/*
 * Tests the sworn hall from its model up to whole journeys through its screens. The first part
 * pushes server messages and reads attributes, levels, red dots, seats and previews straight from
 * the model and controller. The later parts tap through the hall, the peach garden, the science
 * skills and the tutorial, comparing holdings and sent requests before and after. All but the
 * tutorial share the SwornHall fixture, whose game, controller and model belong together. Several
 * actions send their request only after an effect, so the clock must be advanced before counting.
 */
#include "package/common/Holdings.h"
#include "package/forge/ForgeScreens.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/maincity/view/MainCityView.h"
#include "package/props/PropsScreens.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/LowestLeader.h"
#include "package/swornhall/model/SwornForecast.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/SwornSkillVo.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

const HeroId kZhaoYun{"101"}, kGuanYu{"102"}, kZhouYu{"103"}, kLiuBei{"105"}, kZhenJi{"108"}, kZhugeLiang{"107"},
    kSunCe{"109"};

class SwornHall : public testing::Test {
protected:
    static Ref<HeroVo> hero(const HeroId& id) { return HeroController::get().getModel().getHeroById(id); }
    // Seats are numbered from 1 as on the screen, while the list counts from 0.
    Ref<Widget> seat(int number) const { return game.find<List>("pgv_seats")->getItem(number - 1); }
    void tapSeat(int number) {
        game.tap(seat(number));
        game.settle();
    }
    // A failed ASSERT leaves only this helper; the calling test goes on.
    void openFromCity() {
        tapAndSettle(game, "btn_swornHall");
        ASSERT_TRUE(game.isOpen(UI::SwornHallView));
    }

    // Must stay the first member: members are set up in the order they are declared, and the
    // references below are fetched from the running game.
    TestGame game;
    SwornHallController& controller = SwornHallController::get();
    SwornHallModel& hall = controller.getModel();
};

}  // namespace

// The model.

TEST_F(SwornHall, SumsTheStepsAndTheCompletedLevels) {
    // Each row gives its gathering_att once per step of add_exp, and its gathering_hero_att once
    // when the level is completed. Row 1 has no steps, so a level without experience is covered
    // too.
    game.setTable("gathering_hall_up_config", R"({
        "0": {"total_exp": 30, "add_exp": 10, "gathering_att": [[100, 5]], "gathering_hero_att": [[118, 40]]},
        "1": {"gathering_hero_att": [[118, 50]]},
        "2": {"total_exp": 40, "add_exp": 10, "gathering_att": [[100, 7], [102, 70]], "gathering_hero_att": [[103, 1]]}})");
    game.push(SC_SWORN_INFO{.stage = 2});
    EXPECT_TRUE(hall.getSwornAttr().empty() && hall.getSwornBreakAttr().empty());
    game.push(SC_UPDATE_SWORN_LV{2, 2, 5, 20});
    // Level 2 with 20 experience: row 0 is complete with 30/10 = 3 steps, 3 × 5 = 15; row 2 has
    // 20/10 = 2 steps, 2 × 7 = 14 and 2 × 70 = 140. Attribute 100 thus comes to 15 + 14 = 29.
    EXPECT_EQ(hall.getSwornAttr(), (AttrMap{{100, 29}, {102, 140}}));
    // Only the completed rows 0 and 1 count, 40 + 50 = 90. Attribute 103 of row 2 has to stay out
    // until that level is finished.
    EXPECT_EQ(hall.getSwornBreakAttr(), (AttrMap{{118, 90}}));
}

TEST_F(SwornHall, ShowsALevelOfItsOwnOnceItHasBrokenThrough) {
    EventLog events(Event::SwornStageChange, Event::SwornHallRedDot);
    events.describe(Event::UpdateSwornHallLv, [](SwornHallUpdateType type) {
        return type == SwornHallUpdateType::level_change ? "level" : "experience";
    });
    // At stage 1 the hall shows this recorded level. At stage 2 it shows its own, which starts
    // from 340 at level 0.
    setPlayer(game, AttributeDefine::KING_SWORN_LV_RECORD, 290);
    game.push(SC_UPDATE_SWORN_LV{1, 0, 5, 0});
    EXPECT_EQ(hall.getDisplayLv(), 290);
    // Empties the log, so that the next check sees the events of the stage change alone.
    events.take();
    game.push(SC_UPDATE_SWORN_LV{2, 0, 5, 0});
    EXPECT_EQ(hall.getDisplayLv(), 340);
    // A change of stage is told as such, without an additional level event.
    EXPECT_THAT(events.take(), ElementsAre("SwornStageChange", "SwornHallRedDot"));
    game.push(SC_UPDATE_SWORN_LV{2, 0, 5, 10});
    game.push(SC_UPDATE_SWORN_LV{2, 1, 5, 0});
    game.push(SC_UPDATE_SWORN_LV{2, 1, 6, 0});
    // The three messages change the experience, the level and the maximum in turn. The last one
    // gives no level event, but the red dot is looked at each time.
    EXPECT_THAT(events.take(),
                ElementsAre("SwornHallRedDot", "experience", "SwornHallRedDot", "level", "SwornHallRedDot"));
}

TEST_F(SwornHall, ItsRedDotNeedsSixLeadersTheCostAndRoomToRise) {
    EXPECT_TRUE(controller.checkRedDot());
    game.push(SC_UPDATE_SWORN_LV{2, 8, 8, 0});
    EXPECT_FALSE(controller.checkRedDot());
    // Its experience is full, and the level itself takes more silk.
    game.push(SC_UPDATE_SWORN_LV{2, 4, 8, 80});
    EXPECT_FALSE(controller.checkRedDot());
    game.push(SC_UPDATE_SWORN_LV{2, 1, 8, 0});
    EXPECT_TRUE(controller.checkRedDot());
    // Level and maximum equal those of the message before, which lit the dot, so the five leaders
    // alone make the difference. That they are all one hero does not matter, since they are only
    // counted.
    game.push(SC_SWORN_INFO{.stage = 2, .leaders = std::vector(5, kZhaoYun), .lv = 1, .maxLv = 8});
    EXPECT_FALSE(controller.checkRedDot());
}

TEST_F(SwornHall, AFreedSeatOfTheGardenIsKeptEmpty) {
    const HeroRuneInfo rune{1, 10455, {.skills = {800101}}};
    // The seat carries records by position: a rune and its recast limit at 1, a gem at 2, a talent
    // at 3. The checks below ask for these positions and for neighbours that have nothing.
    const ServerPeachSworn seat{.id = kGuanYu,
                                .leader_id = kZhouYu,
                                .pos = 2,
                                .runes = {rune},
                                .recast_counts = {{1, 4, 20}},
                                .talents = {{3, 800303}},
                                .gems = {{2, 91105}}};
    // The update returns the hero it concerns: the one who sits down or, when a seat is freed, the
    // one who left it. It returns an empty id if there was none.
    EXPECT_EQ(hall.udpatePeachInfo({}, seat), kGuanYu);
    EXPECT_EQ(hall.getSwornLeadHeroId(kGuanYu), kZhouYu);
    EXPECT_TRUE(hall.getRuneInfo(kGuanYu, 1) && !hall.getRuneInfo(kGuanYu, 2) && !hall.getRuneCache(kGuanYu, 1));
    EXPECT_EQ(hall.getRuneResetNum(kGuanYu, 1).most, 20);
    // Position 2 has no record from the server, so the usual limit of 15 applies instead of the 20
    // sent for position 1.
    EXPECT_EQ(hall.getRuneResetNum(kGuanYu, 2).most, 15);
    EXPECT_EQ(hall.getTanlentResetInfo(kZhouYu, 2, 3), 800303);
    EXPECT_EQ(hall.getGemResetInfo(kZhouYu, 2, 2), 91105);

    // The server marks an empty seat with hero id "0". The model has to turn this into an unset
    // id, or a hero by that number would seem to sit there.
    EXPECT_EQ(hall.udpatePeachInfo(kZhouYu, {.id = HeroId{"0"}, .leader_id = kZhouYu, .pos = 2}), kGuanYu);
    EXPECT_FALSE(hall.isPeachSwornHero(kGuanYu));
    // The seat itself stays in the map under its position; only its hero is gone.
    ASSERT_THAT(hall.getPeachInfoByPos(kZhouYu), SizeIs(1));
    EXPECT_FALSE(hall.getPeachInfoByPos(kZhouYu).at(2)->getId());
    // What was recorded for the former hero must not pass to the next one in this seat.
    EXPECT_EQ(hall.getGemResetInfo(kZhouYu, 2, 2), 0);
    EXPECT_FALSE(hall.udpatePeachInfo(kZhouYu, {.pos = 1})) << "nobody was there";
}

TEST_F(SwornHall, AScienceSkillRisesInEightSteps) {
    // 17 single steps are two full rounds of eight and one step more, so the skill level is 2.
    game.push(SC_UPDATE_SCIENCE_SKILL{JOB::WARRIOR, 17});
    const Ref<SwornSkillVo> skill = hall.getSkillVo(JOB::WARRIOR);
    EXPECT_EQ(skill->getSkillLvl(), 2);
    EXPECT_EQ(hall.getScienceAttr(JOB::WARRIOR)[100], 180);
    EXPECT_EQ(hall.getScienceAttr(JOB::WARRIOR)[102], 1200);
    EXPECT_TRUE(hall.getScienceAttr(JOB::None).empty());

    using enum GuildSkillVo::UpState;
    EXPECT_EQ(skill->getUpLvlState(), LevelTooLow);
    // The hall's own level limits the science: the same skill becomes ready once the hall stands
    // at level 2.
    game.push(SC_UPDATE_SWORN_LV{2, 2, 8, 0});
    EXPECT_EQ(skill->getUpLvlState(), Ready);
    EXPECT_TRUE(hall.isShowSkillRedByType(JOB::WARRIOR));
    // Marking the skill as seen puts out its dot although it could still be raised.
    hall.setSkillLoginCheck(JOB::WARRIOR);
    EXPECT_FALSE(hall.isShowSkillRedByType(JOB::WARRIOR));
    setPlayer(game, AttributeDefine::KING_COIN, 0);
    EXPECT_EQ(skill->getUpLvlState(), LacksItems);
    // 32 steps are four full rounds. At the top the missing coins no longer matter, so Top is
    // reported ahead of LacksItems.
    game.push(SC_UPDATE_SCIENCE_SKILL{JOB::WARRIOR, 32});
    EXPECT_EQ(skill->getUpLvlState(), Top);
}

TEST_F(SwornHall, MarksTheLowestLeader) {
    // Makes heroes alike in star and template, so that only the level can decide.
    const auto leader = [](int level) {
        const auto vo = make<HeroVo>();
        vo->setStar(5);
        vo->setLevel(level);
        vo->initDataByTid(30508);
        return vo;
    };
    EXPECT_EQ(findLowestLeader({}).level, 0);
    // The null stands for an empty place: it is skipped but still counted, so the first hero of
    // level 20 has index 2. The other one of level 20 at index 4 loses the tie, as the earlier one
    // is kept.
    const std::vector<Ref<HeroVo>> leaders{leader(30), nullptr, leader(20), leader(25), leader(20)};
    EXPECT_EQ(findLowestLeader(leaders).index, 2);
    EXPECT_EQ(findLowestLeader(leaders).level, 20);
}

TEST_F(SwornHall, TheForecastLeavesEverythingAsItWas) {
    // Runs once near the bottom and once at the maximum of 10, where no higher level is allowed. A
    // forecast above the present strength is expected in both cases.
    for (const int level : {1, 10}) {
        SC_SWORN_INFO info{
            .stage = 2, .leaders = {kZhaoYun, HeroId{"999"}, kZhouYu}, .lv = level, .maxLv = 10, .exp = 20};
        game.push(info);
        // Taken before the forecast, because working it out may change the hall for a moment;
        // everything has to be back in place afterwards.
        const AttrMap attrs = hall.getSwornAttr();
        const Amount fight = hero(kZhaoYun)->getFight() + hero(kZhouYu)->getFight();
        const SwornForecast forecast = forecastNextLevel();
        EXPECT_EQ(forecast.before, fight);
        EXPECT_GT(forecast.after, fight);
        EXPECT_EQ(hall.getSwornHallLv(), level);
        EXPECT_EQ(hall.getUpgradeExp(), 20);
        EXPECT_EQ(hall.getSwornAttr(), attrs);
        EXPECT_EQ(hero(kZhaoYun)->getLevel(), 300);
    }
}

TEST_F(SwornHall, OnlyWorthyGearIsLentToThePreview) {
    // The preview keeps the sworn hero's own level and wears the leader's equipment, runes, talent
    // and flag.
    const Ref<HeroVo> preview = controller.createSwornPreviewHero({kZhaoYun, kSunCe, 1});
    EXPECT_EQ(preview->getLevel(), hero(kSunCe)->getLevel());
    EXPECT_EQ(preview->getEquipTid(1), hero(kZhaoYun)->getEquipTid(1));
    EXPECT_EQ(preview->getLoadout().runeIds, hero(kZhaoYun)->getLoadout().runeIds);
    EXPECT_EQ(preview->getTalentId(1), hero(kZhaoYun)->getTalentId(1));
    EXPECT_EQ(preview->getFlagItemTid(), hero(kZhaoYun)->getFlagItemTid());
    EXPECT_EQ(preview->getTotemLv(), 3);

    // With these parameters the leader's gear no longer qualifies, so the same call yields a hero
    // without it.
    game.setTable("system_param", R"({"380": {"parameter": [9, 1]}, "381": {"parameter": 9}, "382": {"parameter": 9},
        "383": {"parameter": 9}, "384": {"parameter": 9}, "385": {"parameter": 9}, "386": {"parameter": 5}})");
    // Records a talent for the very seat previewed next; it must not show up on the preview
    // either.
    hall.udpatePeachInfo({}, {.id = kSunCe, .leader_id = kZhaoYun, .pos = 1, .talents = {{1, 800101}}});
    const Ref<HeroVo> poor = controller.createSwornPreviewHero({kZhaoYun, kZhouYu, 1});
    EXPECT_EQ(poor->getEquipTid(1), 0);
    // An item that is not lent leaves a usable equipment object with template 0 and exclusive
    // level 1, not a null.
    EXPECT_EQ(poor->getEquip(1)->getExclusiveLv(), 1);
    EXPECT_FALSE(poor->getLoadout().runeIds[0] || poor->getTalentId(1) || poor->getVice() || poor->getFlagItemVo());
    EXPECT_TRUE(poor->getStoneList().at(0)->getIsEmpty());
    // Without the hero there is nothing to preview, and the result is null.
    EXPECT_FALSE(controller.createSwornPreviewHero({kZhaoYun, HeroId{"999"}, 1}));
}

// The hall.

TEST_F(SwornHall, ASeatIsBoughtTakenLeftAndFreedAgain) {
    openFromCity();
    // Seats open in order, so 7 is refused while seat 5 has not been bought.
    tapSeat(7);
    EXPECT_TRUE(game.shows("Open the seat before it first"));
    tapSeat(5);
    ASSERT_TRUE(game.isOpen(UI::SwornBuySeatTips));
    const Amount jade = Holdings::count(10601);
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(Holdings::count(10601), jade - 250);

    // The hero's own level is remembered now, since a seat lifts him above it and leaving must
    // bring him back to exactly this.
    const int own = hero(kZhugeLiang)->getLevel();
    tapSeat(5);
    ASSERT_TRUE(game.isOpen(UI::SwornSelectHeroView));
    game.tap(game.findAll("wt_has").at(0));
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::SwornResultView));
    EXPECT_GT(hero(kZhugeLiang)->getLevel(), own);
    EXPECT_TRUE(game.shows(fmt::format("Lv.{}", hero(kZhugeLiang)->getLevel())));
    Game().UI.closeUI(UI::SwornResultView);
    EXPECT_EQ(game.text("lab_count"), "3/10");

    // The seat is taken now, so the same tap leads to his removal instead of the choice of a hero.
    tapSeat(5);
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(hero(kZhugeLiang)->getLevel(), own);
    // The freed seat rests for two hours. It is the last of the labels, because the fourth seat is
    // resting as well.
    EXPECT_EQ(textsOf(game, "lab_rest").back(), "02:00:00");
    game.advance(2);
    EXPECT_NE(textsOf(game, "lab_rest").back(), "02:00:00");
    tapSeat(5);
    const Amount diamonds = Holdings::count(3);
    // Paying 50 diamonds ends the rest of this seat at once; the one label left belongs to the
    // fourth.
    confirm(game);
    game.settle();
    EXPECT_EQ(Holdings::count(3), diamonds - 50);
    EXPECT_THAT(textsOf(game, "lab_rest"), SizeIs(1));

    // A little over an hour, enough for the fourth seat's rest to run out by itself.
    game.jump(3700);
    game.settle();
    EXPECT_THAT(textsOf(game, "lab_rest"), IsEmpty()) << "the fourth seat is free as well";
    tapSeat(1);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("End his oath")) << "a bound hero keeps his seat";
    EXPECT_TRUE(game.isOpen(UI::SwornDelHeroView));
}

TEST_F(SwornHall, RisesByExperienceAndThenByALevel) {
    openFromCity();
    tapAndSettle(game, "sc_tab3");
    EXPECT_EQ(game.text("lab_exp"), "30/50");
    // Each tap adds 10 experience, so two of them fill 30 up to 50. The third tap on the same
    // button then asks for the level-up.
    tapAndSettle(game, "btn_levelUp");
    tapAndSettle(game, "btn_levelUp");
    EXPECT_EQ(game.text("lab_exp"), "50/50");
    tapAndSettle(game, "btn_levelUp");
    ASSERT_TRUE(game.isOpen(UI::SwornLvUpTipsView));
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.sent<CS_BREAK_SWORN_LV>().empty()) << "the effect comes first";
    // Gives the effect time to end, after which the one request goes out.
    game.advance(4);
    EXPECT_THAT(game.sent<CS_BREAK_SWORN_LV>(), SizeIs(1));
    // The shown level is 340 plus the hall's own, which has just risen from 1 to 2.
    EXPECT_EQ(game.text("lab_hallLv"), "Hall Lv.342");

    // The silk does not last for another level.
    tapAndSettle(game, "btn_levelUp");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
}

TEST_F(SwornHall, ClosingDuringTheEffectStillSendsTheLevelUpOnce) {
    controller.openSwornView(SwornHallPage::BreakLv);
    game.settle();
    fireGlobalEvent(Event::SwornHallBreak);
    // Two frames let the effect begin without letting it end, so the view closes in the middle of
    // it.
    game.frames(2);
    Game().UI.closeUI(UI::SwornHallView);
    // Waits past the time at which the effect would have ended. A second request sent from there
    // would show up in the count.
    game.advance(4);
    EXPECT_THAT(game.sent<CS_BREAK_SWORN_LV>(), SizeIs(1));
}

TEST_F(SwornHall, RefusesThePagesThatAreNotOpenYet) {
    // Five leaders at stage 1: one leader short for the garden, and the stage too low for the
    // level page.
    SC_SWORN_INFO info{.stage = 1, .leaders = std::vector(5, kZhaoYun)};
    game.push(info);
    controller.openSwornView(SwornHallPage::BreakLv);
    game.settle();
    // Asked for a page that is locked, the hall opens on its seats.
    EXPECT_TRUE(game.isVisible("wt_seats"));
    tapAndSettle(game, "sc_tab2");
    EXPECT_TRUE(game.shows("This needs six leaders") && game.isVisible("wt_seats"));
    info.leaders.push_back(kZhouYu);
    game.push(info);
    tapAndSettle(game, "sc_tab3");
    EXPECT_TRUE(game.shows("Your leaders must first") && game.isVisible("wt_seats"));
    // A level of 1 alone does not open the tab; the next message differs only in the stage, and
    // that is what removes the grey.
    game.push(SC_UPDATE_SWORN_LV{1, 1, 8, 0});
    EXPECT_TRUE(game.find("sc_tab3")->isGray());
    game.push(SC_UPDATE_SWORN_LV{2, 1, 8, 0});
    EXPECT_FALSE(game.find("sc_tab3")->isGray()) << "the open hall breaks through";
}

// The peach garden.

TEST_F(SwornHall, AHeroIsPreviewedBoundRecastAndReleased) {
    openFromCity();
    tapAndSettle(game, "sc_tab2");
    game.tap(game.find<List>("pgv_leaders")->getItem(1));
    tapAndSettle(game, "wt_seat1");
    ASSERT_TRUE(game.isOpen(UI::SwornSelectHeroView));
    game.tap(game.findAll("wt_has").at(0));
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::PeachSwornTipsView));
    tapAndSettle(game, "btn_look");
    ASSERT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_EQ(game.text("blab_fight"), "232559") << "that of the server's answer";
    // Closing the preview must lead back to the tips, where the binding still waits to be
    // confirmed.
    tapAndSettle(game, "btn_close");
    ASSERT_TRUE(game.isOpen(UI::PeachSwornTipsView));
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::PeachSwornResultView));
    EXPECT_TRUE(hero(kGuanYu)->isPeachSwornHero());
    Game().UI.closeUI(UI::PeachSwornResultView);

    Game().UI.openUI(UI::GemTipsView, {.tid = 91103, .heroId = kGuanYu, .pos = 1});
    game.settle();
    tapAndSettle(game, "btn_recast");
    ASSERT_TRUE(game.isOpen(UI::PeachHeroRefrshEquipView));
    EXPECT_FALSE(game.isVisible("btn_save"));
    // A recast only offers a result. The save button appears with it, and the gem changes when
    // that is tapped.
    tapAndSettle(game, "btn_reset");
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(textsOf(game, "lab_name").at(0), "Moonstone III");
    Game().UI.closeUI(UI::PeachHeroRefrshEquipView);

    const Ref<HeroVo> guanYu = hero(kGuanYu);
    Game().UI.openUI(UI::SwornRuneResetView, {guanYu->getRuneVoByPos(1), guanYu, {}, 1});
    game.settle();
    tapAndSettle(game, "btn_reset");
    // The first of fifteen recasts, the limit used for a rune without one of its own.
    EXPECT_EQ(game.text("lab_lucky"), "1/15");
    tapAndSettle(game, "btn_save");
    EXPECT_FALSE(game.isVisible("btn_save"));
    // Read from the object fetched before the recast, so the saved skill has to reach heroes
    // already held elsewhere.
    EXPECT_EQ(guanYu->getRuneVoByPos(1)->getItemRune()->skills.at(0), 800101);
    Game().UI.closeUI(UI::SwornRuneResetView);

    const int talent = guanYu->getTalentId(1);
    Game().UI.openUI(UI::ChangeTalentView, {kGuanYu, 1, talent});
    game.settle();
    game.tapText("Ferocity");
    const Amount before = Holdings::count(10450);
    // Kept before choosing, as the label may change with the choice. Its part after the slash must
    // equal what is really taken from the holdings.
    const std::string price = textsOf(game, "lab_count").at(0);
    tapAndSettle(game, "btn_choose");
    EXPECT_NE(guanYu->getTalentId(1), talent);
    EXPECT_THAT(price, testing::EndsWith(fmt::format("/{}", before - Holdings::count(10450))));
    Game().UI.closeUI(UI::ChangeTalentView);

    tapAndSettle(game, "btn_release");
    ASSERT_TRUE(game.isOpen(UI::PeachSwornTipsView));
    // Two taps in a row and then a cancel, all while the release is under way: the second must not
    // send again, and the cancel comes too late.
    game.tap("btn_ok");
    game.tap("btn_ok");
    game.tap("btn_cancel");
    EXPECT_TRUE(game.shows("already being ended"));
    game.advance(4);
    // One request for the binding above and one for the release; the list has not been cleared in
    // between.
    EXPECT_THAT(game.sent<CS_PEACH_SWORN>(), SizeIs(2));
    ASSERT_TRUE(game.isOpen(UI::PeachSwornResultView));
    Game().UI.closeUI(UI::PeachSwornResultView);
    EXPECT_FALSE(guanYu->isPeachSwornHero());
    EXPECT_FALSE(game.isVisible("btn_release"));
}

TEST_F(SwornHall, CancellingABindingLeadsBackToTheChoice) {
    Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::Sworn, kZhouYu, 2, kGuanYu});
    game.settle();
    tapAndSettle(game, "btn_cancel");
    ASSERT_TRUE(game.isOpen(UI::SwornSelectHeroView));
    // The choice opens with a hero already selected, so confirming at once leads back to the tips.
    EXPECT_TRUE(game.isVisible("img_select"));
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::PeachSwornTipsView));
}

// The science skills.

TEST_F(SwornHall, AScienceIsRaisedAndReset) {
    openFromCity();
    tapAndSettle(game, "btn_science");
    ASSERT_TRUE(game.isOpen(UI::SwornSkillView));
    tapAndSettle(game, "sc_tab3");
    EXPECT_FALSE(game.isVisible("rlab_reset"));
    // The amount before the upgrade also serves as the measure for the reset, which must give back
    // all 20000.
    const Amount coins = Holdings::count(1);
    tapAndSettle(game, "btn_upLvl");
    EXPECT_EQ(Holdings::count(1), coins - 20000);
    EXPECT_EQ(hall.getSkillVo(JOB::MT)->getServerSkillLvl(), 1);
    EXPECT_TRUE(game.isVisible("rlab_reset"));

    Game().UI.openUI(UI::SwornSkillResetView, JOB::MT);
    game.advance(4);
    // The button is not ready after four seconds: a tap then sends nothing. Two seconds more and
    // the same tap works.
    game.tap("btn_ok");
    EXPECT_THAT(game.sent<CS_RESET_GATHERING_SCIENCE>(), IsEmpty());
    game.advance(2);
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(Holdings::count(1), coins);
    EXPECT_EQ(hall.getSkillVo(JOB::MT)->getServerSkillLvl(), 0);
}

// The tutorial.

TEST(SwornHallGuide, LeadsFromTheCityToTheFirstLevelOfItsOwn) {
    TestGame game{{.settings = R"({"showGuide": true})"}};
    GuideController::get().doGuide(GuideId::SwornHallGuide);
    // Waits for the guide to point somewhere, then taps the middle of that spot on the screen. The
    // ASSERT ends only this lambda, so the test itself runs on after a miss.
    const auto follow = [&] {
        game.advance(1);
        ASSERT_TRUE(game.isVisible("guideBtn")) << game.screenText();
        game.tapAt(game.find("guideBtn")->getScreenRect().center());
    };
    // Two steps lead from the city to the level page; the third, further down, presses its button.
    follow();
    follow();
    game.advance(1);
    EXPECT_EQ(game.text("btn_levelUp"), "Break Through");
    follow();
    // The level-up is sent after its effect, so the request and the end of the guide are checked
    // only now.
    game.advance(4);
    EXPECT_THAT(game.sent<CS_BREAK_SWORN_LV>(), SizeIs(1));
    EXPECT_FALSE(game.isOpen({"GuideView"}));
    EXPECT_FALSE(GuideController::get().isGuiding());
    const auto finished = mapped(game.server().received<CS_FINISH_GUIDE_ID>(), &CS_FINISH_GUIDE_ID::guideId);
    // Other guides may be reported as finished too, so the list only has to contain these two.
    EXPECT_THAT(finished, testing::IsSupersetOf({140, 203}));
}
