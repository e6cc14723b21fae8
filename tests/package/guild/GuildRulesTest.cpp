/*
 * Checks single guild rules at their edges: boss panels, boosts, tries, skill hints, the log,
 * level limits and red packets. Most tests push a hand-made server packet and then read the model
 * or the open screen, so no long play is needed to reach a state. Where a view must react to a
 * packet, it is opened and settled first.
 */
#include "package/global/KingData.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildFixture.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/EventLog.h"

using namespace guild_test;

namespace {

// Not const, because one test marks a skill as seen through it.
GuildModel& guild() {
    return GuildController::get().getModel();
}

TEST(GuildRules, AnUnknownBossIsSkipped) {
    TestGame game;
    // Announced before the packet, since the error is raised while the panel is read.
    game.expectError("no boss 99");
    GuildController::get().openGuildDupView();
    game.settle();
    // The unknown boss comes first, so the screen has to pass over it to reach boss 3. That one
    // has 1 of 1000 health left, 0.1 percent, which is shown as 1% and not as 0%.
    game.push(SC_GUILD_DUP_PANEL{0, {{.id = 99}, {.id = 3, .hp = 1, .max_hp = 1000}}});
    EXPECT_EQ(game.text("lab_hp"), "1%");
}

TEST(GuildRules, TheBossesReturnWithTheLink) {
    TestGame game;
    GuildController::get().openGuildDupView();
    game.settle();
    game.server().cutLinks();
    game.advance(10);
    game.settle();
    // The question about a boost needs a current boss, so it shows that the bosses are there again
    // after the link was cut.
    tapAndSettle(game, "wt_attrContent");
    EXPECT_TRUE(game.shows("The boost will be"));
}

TEST(GuildRules, ABoostCountsUntilItsEnd) {
    TestGame game;
    GuildController::get().openGuildDupView();
    game.settle();
    // Sets a boost that ends in the given number of seconds and returns the question asked about
    // the next one, or an empty text if none is asked. The dialog is cancelled so that it can't
    // answer for the next call.
    const auto ask = [&](Amount boost, Seconds left) {
        game.push(SC_GUILD_DUP_PANEL{
            0, {{.id = 3, .hp = 5, .max_hp = 10, .attack_add = boost, .add_left_time = serverTime() + left}}});
        tapAndSettle(game, "wt_attrContent");
        const std::string question = game.shows("The boost will be") ? game.text("rlab1_message") : "";
        if (!question.empty()) tapAndSettle(game, "btn_cancel");
        return question;
    };
    // Boosts count in hundredths of a percent and grow by 5%: 750 is 7.5%, so 12.5% is offered. At
    // 2500 nothing more is offered while the boost runs; once it has ended it counts as 0, and the
    // offer is 5% again.
    EXPECT_TRUE(ask(750, 100).ends_with("+12.5%."));
    EXPECT_EQ(ask(2500, 100), "");
    EXPECT_TRUE(ask(2500, -1).ends_with("+5%."));
}

TEST(GuildRules, TheDailyLineCountsTries) {
    TestGame game;
    // While tries are left, the line counts the two free ones: 2 left gives 0/2. After that it
    // counts the four for sale: 1 still to buy gives 3/4. With neither left it shows the sum, 6/6.
    for (const auto& [canBuy, left, state, times] :
         {std::tuple{4, 2, 1, "(0/2)"}, {4, 0, 2, "(0/4)"}, {1, 0, 2, "(3/4)"}, {0, 0, 3, "(6/6)"}}) {
        setPlayer(game, AttributeDefine::KING_GUILD_DUP_BUY_TIME, canBuy);
        setPlayer(game, AttributeDefine::KING_GUILD_DUP_TIME, left);
        const auto line = GuildController::get().getGuildDupState();
        EXPECT_EQ(static_cast<int>(line->state), state);
        EXPECT_EQ(line->times, times);
    }
}

TEST(GuildRules, TheBestSkillThatMayRiseIsSuggested) {
    TestGame game;
    GuildModel& model = guild();
    // Plenty of both currencies, so that the price never decides whether a skill may rise.
    KingData::get().coin = KingData::get().guildContribute = 1'000'000;
    const auto redSkills = [&](std::vector<GuildSkillSteps> steps) {
        game.push(SC_GUILD_SKILL_PANEL{std::move(steps)});
        return model.isShowGuildSkillRed();
    };
    EXPECT_TRUE(redSkills({{JOB::WARRIOR, 12}, {JOB::MAGE, 6}}));
    EXPECT_EQ(model.getCurGuildSkillMinLv(), 0);
    // Marking the warrior alone puts the dot out, which proves that he was the one suggested,
    // although the mage stands lower.
    model.setGuildSkillLoginCheck(JOB::WARRIOR);
    EXPECT_FALSE(model.isShowGuildSkillRed());
    // Too far ahead of the lowest: the mage is next.
    EXPECT_TRUE(redSkills({{JOB::WARRIOR, 96}, {JOB::MAGE, 6}}));
}

TEST(GuildRules, ALogIsGroupedByDaysAndKinds) {
    TestGame game;
    const Timestamp noon = 1'700'000'000;
    constexpr Timestamp kDay = 86400;
    // Entries differ in kind and time alone. The angle brackets in the name must reach the screen
    // as plain text and not be read as markup.
    const auto entry = [](GUILD_LOG_TYPE type, Timestamp time) {
        return GuildLogVo{.type = type, .time = time, .tid = TextId{973130}, .params = {Json::array({"<X>"})}};
    };
    game.push(SC_GUILD_DYNAMIC{{entry(GUILD_LOG_TYPE::DUP, noon), entry(GUILD_LOG_TYPE::WAR, noon + kDay),
                                entry(GUILD_LOG_TYPE::DUP, noon + 60)}});
    EXPECT_FALSE(guild().getIsShowGuildLogRed());
    const auto all = guild().getGuildLogListByType(GUILD_LOG_TYPE::COMMON);
    // Two days make two groups, the newest first. Within a day the later entry leads, so the one
    // at noon + 60 comes before the one at noon.
    ASSERT_EQ(all.size(), 2u);
    EXPECT_EQ(all[0].entries.size(), 1u);
    EXPECT_EQ(all[1].entries[0].time, noon + 60);
    EXPECT_EQ(guild().getGuildLogListByType(GUILD_LOG_TYPE::DUP).size(), 1u);

    // An open screen shows the entry, and its dot waits for the next look.
    GuildController::get().openGuildLogView();
    game.settle();
    EXPECT_TRUE(game.shows("<X> has joined"));
    game.push(SC_UPDATE_GUILD_DYNAMIC{entry(GUILD_LOG_TYPE::WAR, noon + 2 * kDay)});
    EXPECT_TRUE(guild().getIsShowGuildLogRed());
    // Two boss entries, then two war entries once the pushed one is counted. Tapping the chosen
    // filter again clears it and shows the full four.
    tapAndSettle(game, "cb_dup");
    EXPECT_EQ(game.findAll("rlab_text").size(), 2u);
    tapAndSettle(game, "cb_war");
    EXPECT_EQ(game.findAll("rlab_text").size(), 2u);
    tapAndSettle(game, "cb_war");
    EXPECT_EQ(game.findAll("rlab_text").size(), 4u);
    GuildController::get().openGuildLogView();
    EXPECT_FALSE(guild().getIsShowGuildLogRed());
}

TEST(GuildRules, LevelLimitsStepByTens) {
    TestGame game;
    GuildController::get().openGuildSettingView();
    // Stays disabled until the current settings have arrived.
    EXPECT_FALSE(game.find("btn_ok")->isEnabled());
    game.settle();
    // The ends hold: 55 goes up to 60 and 10 goes down to 1. A limit of 0 behaves like 1, and 15
    // goes up to 24 and down to 5.
    for (const auto& [from, button, to] : {std::tuple{0, "btn_levelRight", 10},
                                           {1, "btn_levelRight", 10},
                                           {15, "btn_levelRight", 24},
                                           {15, "btn_levelLeft", 5},
                                           {55, "btn_levelRight", 60},
                                           {10, "btn_levelLeft", 1}}) {
        game.push(SC_GUILD_SETTING{GUILD_RECRUIT::Free, from});
        game.tap(button);
        EXPECT_EQ(game.text("lab_level"), fmt::format("Lv.{}", to));
    }
    tapAndSettle(game, "btn_ok");
    // Saves what the last row of the table left on the screen, level 1; another last row would
    // change this text.
    EXPECT_EQ(game.lastSent<CS_SETTING_GUILD_RECRUIT>(), R"({"openRecruit":0,"lvlLimit":1})");
}

TEST(GuildRules, ARedPacketOutlivesItsPanelOnlyById) {
    TestGame game;
    const GuildRedPacketVo packet{.id = RedPacketId("7"), .type = 1, .state = RedPacketState::CanGrab};
    game.push(SC_RED_PACKAGE_PANEL{{{1, 3}}, {packet}, {}});
    EXPECT_TRUE(guild().getIsCanReceiveRedPacket());
    EXPECT_EQ(guild().getSendPackageCount(1), 3);
    // The packet names no sender, so the head falls back to 1.
    EXPECT_EQ(guild().getRedPackageList().front().getSender().head, 1);

    // Has to listen before the update is pushed, or the event would be missed.
    Heard change(Event::UpdateRedPackageData);
    // Packet 8 is new and the player's own, 9 is a change to a packet that isn't in the list, and
    // 7 is removed. A change to an unknown packet adds nothing, so one is left.
    game.push(SC_UPDATE_RED_PACKAGE{{{.id = RedPacketId("8"), .type = 1, .send_id = KingData::get().getPlayerId()}},
                                    {{.id = RedPacketId("9")}},
                                    {RedPacketId("7")}});
    EXPECT_TRUE(change.last().isSelf);
    EXPECT_EQ(guild().getRedPackageList().size(), 1u);
    EXPECT_EQ(guild().getRedPackage(RedPacketId("7")), nullptr);
}

}  // namespace
