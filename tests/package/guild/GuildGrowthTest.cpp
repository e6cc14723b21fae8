/*
 * Opens the guild's growth screens in chosen states and plays through donations, activity tasks,
 * skills and red packets. A scenario is handed a running game and opens one view, while a test
 * makes its own TestGame before it touches a controller. Taps go through the view to a request,
 * and the outcome is checked in the widgets' text, in the packets sent or in the guild model.
 * States that would take many taps to reach are pushed as server packets instead.
 */
#include "package/global/KingData.h"
#include "package/guild/GuildFixture.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/shop/ShopScreens.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/vip/VIPProtocol.h"
#include "platform/qx/List.h"
#include "standin/Server.h"

using namespace guild_test;

SCENARIO(GuildContributeView) {
    GuildController::get().openGuildContributeView();
}
SCENARIO(GuildContributeAwardView) {
    GuildController::get().openGuildContributeAwardView(GuildModel::getContributeAwardItem(2));
}
SCENARIO(GuildSkillView) {
    GuildController::get().openGuildSkillView();
}
SCENARIO(GuildSkillView, .variant = "hall") {
    // Pushed before the view opens, so that it is built from these steps. At 108 against 100 the
    // warrior's skill can't be raised until the sworn hall is visited.
    game.push(SC_GUILD_SKILL_PANEL{{{JOB::WARRIOR, 108}, {JOB::MAGE, 100}, {JOB::MT, 100}, {JOB::ASSIST, 100}}});
    GuildController::get().openGuildSkillView();
}
SCENARIO(GuildSkillResetView) {
    GuildController::get().openGuildSkillResetView(JOB::WARRIOR);
    // Lets the wait on the confirm button run out; until then a tap on it sends nothing.
    game.advance(6);
}
SCENARIO(GuildActiveView) {
    GuildController::get().openGuildActiveView();
}
SCENARIO(GuildActiveView, .variant = "top") {
    // The packet carries level and tasks together, so the tasks already in the model are handed
    // back and only the level changes.
    game.push(SC_GUILD_ACTIVE_PANEL{.level = GuildModel::getMaxGuildActiveLv(),
                                    .tasks = GuildController::get().getModel().getTaskList()});
    GuildController::get().openGuildActiveView();
}
SCENARIO(GuildActiveAwardView) {
    GuildController::get().openGuildActiveAwardView();
}
SCENARIO(GuildRedPacketView) {
    GuildController::get().openGuildRedPacketView(RedPacketTab::Send);
}
SCENARIO(GuildRedPacketView, .variant = "grab") {
    GuildController::get().openGuildRedPacketView();
}
SCENARIO(GuildRedPacketView, .variant = "ranking") {
    GuildController::get().openGuildRedPacketView(RedPacketTab::Ranking);
}
SCENARIO(GuildRedPacketGetView) {
    GuildController::get().openGuildRedPacketGetView(RedPacketId("1"));
}
SCENARIO(GuildRedPacketGetView, .variant = "grabbed") {
    GuildController::get().openGuildRedPacketGetView(RedPacketId("2"));
}

namespace {

const GuildModel& guild() {
    return GuildController::get().getModel();
}

void openFromGuild(TestGame& game, std::string_view building) {
    tapAndSettle(game, "btn_union");
    tapAndSettle(game, building);
}

TEST(GuildGrowth, ADonationFillsTheDaysBoxesAndRaisesTheActivityLevel) {
    TestGame game;
    openFromGuild(game, "btn_donate");
    // The index counts from 0 and the packet's kind from 1: button 2 sends kind 3.
    tapAndSettle(game, "btn_contribute", 2);
    EXPECT_EQ(game.text("lab_today"), "2600");
    EXPECT_EQ(game.lastSent<CS_GUILD_CONTRIBUTE>(), R"({"kind":3})");

    tapAndSettle(game, "wt_box2");
    // Must be checked before time moves on: the request leaves only within the second that follows
    // the tap.
    EXPECT_TRUE(game.sent<CS_GUILD_CONTRIBUTE_BOX>().empty());
    game.advance(1);
    EXPECT_EQ(game.lastSent<CS_GUILD_CONTRIBUTE_BOX>(), R"({"box":2})");
    // The award of box 2 may still lie over box 3 and would catch the tap.
    uncover(game, "wt_box3");
    tapAndSettle(game, "wt_box3");
    EXPECT_TRUE(game.isOpen(UI::GuildContributeAwardView));

    GuildController::get().openGuildActiveView();
    game.settle();
    EXPECT_EQ(game.text("lab_level"), "Activity Lv.2");
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(guild().getActiveLvl(), 3);
}

TEST(GuildGrowth, ATaskLeadsToItsScreen) {
    TestGame game;
    // Rows are positions in the task list. Only the first pair names its type; the others are
    // converted to it.
    for (const auto& [row, screen] : {std::pair<int, UIName>{7, UI::GuildRedPacketView},
                                      {1, UI::GuildSkillView},
                                      {3, UI::DialogTabShopView},
                                      {4, UI::GuildContributeView}}) {
        GuildController::get().openGuildActiveView();
        game.settle();
        const auto tasks = game.find<List>("pgv_tasks");
        // The row is brought into sight before its button is looked up and tapped.
        tasks->scrollToItem(row);
        game.settle();
        game.tap(tasks->getItem(row)->find("btn_goto"));
        game.settle();
        EXPECT_TRUE(game.isOpen(screen)) << screen.name;
        EXPECT_FALSE(game.isOpen(UI::GuildActiveView));
        // Closes the target so that the next round's check can't pass on a screen left open.
        Game().UI.closeUI(screen);
    }
}

TEST(GuildGrowth, ASkillMakesHeroesStronger) {
    TestGame game;
    const auto heroes = HeroController::get().getModel().getHeroList();
    // The account must own a warrior, as the result is dereferenced at once. Holding the hero
    // itself lets the same object be asked for its strength before and after.
    const Ref<HeroVo> warrior = *findIf(heroes, [](const Ref<HeroVo>& hero) { return hero->getJob() == JOB::WARRIOR; });
    const Amount before = warrior->getFight();
    openFromGuild(game, "btn_skill");
    for (int step = 0; step < 3; ++step) tapAndSettle(game, "btn_upLvl");
    EXPECT_EQ(guild().getGuildSkillVo(JOB::WARRIOR)->getServerSkillLvl(), 16);
    EXPECT_GT(warrior->getFight(), before);

    tapAndSettle(game, "rlab_reset");
    EXPECT_TRUE(game.shows("costs only"));
    // This tap comes too early and is ignored. The same button works six seconds later, and the
    // reset then takes the skill back to 0.
    game.tap("btn_ok");
    EXPECT_TRUE(game.sent<CS_RESET_GUILD_SKILL>().empty());
    game.advance(6);
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(guild().getGuildSkillVo(JOB::WARRIOR)->getServerSkillLvl(), 0);
}

TEST(GuildGrowth, ASkillThatNeedsTheSwornHallLeadsThere) {
    TestGame game;
    game.push(SC_GUILD_SKILL_PANEL{{{JOB::WARRIOR, 108}, {JOB::MAGE, 100}, {JOB::MT, 100}, {JOB::ASSIST, 100}}});
    openFromGuild(game, "btn_skill");
    EXPECT_FALSE(game.isVisible("btn_upLvl"));
    tapAndSettle(game, "rlab_swornHall");
    EXPECT_TRUE(game.isOpen(UI::SwornHallView));
    EXPECT_FALSE(game.isOpen(UI::GuildSkillView));
}

TEST(GuildGrowth, TheLastShareShowsWhoWasLuckiest) {
    TestGame game;
    openFromGuild(game, "btn_money");
    game.tap(game.find<List>("pgv_packets")->getItem(0));
    game.settle();
    tapAndSettle(game, "btn_rob");
    game.advance(3);
    EXPECT_FALSE(game.isVisible("btn_rob"));
    EXPECT_EQ(game.findAll("img_flag").size(), 1u);
}

TEST(GuildGrowth, NobodyIsLuckiestWhileMoreIsLeftThanHeGot) {
    TestGame game;
    GuildController::get().openGuildRedPacketGetView(RedPacketId("2"));
    game.settle();
    const Amount value = 2000;
    // The best share is final once no more than it is left of the 2000. With 800, 600 and 200
    // taken, 400 is left, less than 800: decided. With 400 and 200 taken, 1400 is left and could
    // still hold a bigger share. A single share of 2000 leaves nothing.
    for (const auto& [shares, isDecided] :
         {std::pair<std::vector<Amount>, bool>{{800, 600, 200}, true}, {{400, 200}, false}, {{value}, true}}) {
        SC_GUILD_RED_PACKAGE_GET_LIST packet;
        // The share doubles as the player's id, which works while the shares within a row differ.
        for (const Amount share : shares) packet.getList.push_back({PlayerId(toText(share)), "A", 1, share});
        game.push(packet);
        EXPECT_EQ(game.findAll("img_flag").size(), isDecided ? 1u : 0u) << shares.size();
    }
}

TEST(GuildGrowth, EachButtonNeedsAsManySendsAsItGives) {
    TestGame game;
    GuildController::get().openGuildRedPacketView(RedPacketTab::Send);
    game.settle();
    // Seven sends are left for the first type and none for the second. The third button asks for
    // more than seven and is refused.
    game.push(SC_RED_PACKAGE_PANEL{.sendList = {{1, 7}, {2, 0}}});
    game.settle();
    tapAndSettle(game, "btn_send3");
    EXPECT_TRUE(game.shows("You cannot give that many today"));
    // Moves on to the type with no sends left, where the second button is hidden and the first one
    // only explains why.
    tapAndSettle(game, "btn_left");
    EXPECT_FALSE(game.isVisible("btn_send2"));
    tapAndSettle(game, "btn_send1");
    EXPECT_TRUE(game.shows("You cannot give any more of these today"));
}

}  // namespace
