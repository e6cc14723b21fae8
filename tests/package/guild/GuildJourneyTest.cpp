/*
 * Plays longer stretches of guild life by tapping through the screens: running the office, being a
 * plain member, leaving and founding a guild, recruiting, and fighting a boss. Each test starts in
 * a guild, and later steps build on earlier ones, so their order matters. Results are read from
 * the screen, the guild model and the packets sent; prices are checked on the server's side
 * through standin::Player, which shares the game's session.
 */
#include "package/chat/ChatController.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/guild/GuildFixture.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "standin/Server.h"
#include "standin/features/Player.h"

using namespace guild_test;

namespace {

// How long a master must be offline before he can be replaced. The limit is read from the
// configuration, so the test follows the table.
constexpr ParamId<Seconds> kMasterAway{74};

void openGuild(TestGame& game) {
    tapAndSettle(game, "btn_union");
}

/// A record of another member, by his row in the list.
std::string nameInRow(const TestGame& game, int index) {
    // A missing row throws here instead of reading past the end.
    return textsOf(game, "lab_name").at(index);
}

TEST(Guild, TheMasterRunsHisOffice) {
    TestGame game;
    openGuild(game);
    tapAndSettle(game, "btn_member");
    const std::size_t members = GuildController::get().getModel().getGuildMemberList().size();
    EXPECT_TRUE(hasRedDot(game.find("btn_apply")));

    tapAndSettle(game, "btn_apply");
    // Taken before the answer, because accepting removes the row.
    const std::string applicant = nameInRow(game, 0);
    tapAndSettle(game, "btn_accept");
    tapAndSettle(game, "btn_refuse");
    // One accepted and two refused use up the applicants, so no accept button is left and the red
    // dot goes out.
    tapAndSettle(game, "btn_refuse");
    EXPECT_FALSE(game.isVisible("btn_accept"));
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(hasRedDot(game.find("btn_apply")));
    const auto list = GuildController::get().getModel().getGuildMemberList();
    EXPECT_EQ(list.size(), members + 1);
    EXPECT_TRUE(std::ranges::any_of(list, [&](const auto& member) { return member->player_name == applicant; }));

    // The first row that can be managed is the vice master's.
    tapAndSettle(game, "btn_seting", 1);
    // Promotes the member in the second manageable row, which makes two vice masters.
    tapAndSettle(game, "btn_changePosition2");
    EXPECT_EQ(GuildController::get().getModel().getGuildViceMasterNum(), 2);
    // In this menu the button dismisses the chosen member. One accepted and one dismissed bring
    // the count back to where it began.
    tapAndSettle(game, "btn_seting", 2);
    tapAndSettle(game, "btn_quit");
    confirm(game);
    EXPECT_EQ(GuildController::get().getModel().getGuildMemberList().size(), members);

    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_settingDeclaration");
    // The spaces don't hide the word from the filter: the text is refused and the dialog stays
    // open for another try.
    game.type("hedit_text", "No i d i o t s");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::GuilChangedSignView));
    // Blanks around the text are cut off before it is shown.
    game.type("hedit_text", " One for all ");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.text("lab_declaration"), "One for all");
}

TEST(Guild, AMemberHasFewerRightsAndReplacesOnlyALostMaster) {
    TestGame game;
    // Comes before the guild opens, so that its screens are built with a plain member's rights.
    setPosition(game, GUILD_POSITION::MASS);
    openGuild(game);
    // Some rights show as a disabled button, others as no button at all, so the two groups are
    // checked differently.
    for (const auto button : {"btn_setting", "btn_mail"}) EXPECT_FALSE(game.find(button)->isEnabled()) << button;
    for (const auto button : {"btn_goal", "btn_settingDeclaration"}) EXPECT_FALSE(game.isVisible(button)) << button;
    tapAndSettle(game, "btn_member");
    EXPECT_FALSE(game.isVisible("btn_seting"));
    EXPECT_FALSE(game.isVisible("btn_recruit"));
    EXPECT_EQ(game.text("btn_quit"), "Leave guild");

    GuildMemberVo master = *GuildController::get().getModel().getGuildMemberList()[0];
    master.position = GUILD_POSITION::MASTER;
    master.status = 1;
    // One second short of the limit. With a limit of 100 and the time at 1000, he left at 901 and
    // has been away for 99.
    master.offline_time = serverTime() - ConfigManager::getSystemParam(kMasterAway) + 1;
    game.push(SC_UPDATE_MEMBER_LIST{.updateList = {master}});
    EXPECT_FALSE(game.isVisible("btn_seting"));
    game.advance(1.1);
    // The passing of time alone doesn't redraw the rows; an empty update makes the list look at
    // the limit again.
    game.push(SC_UPDATE_MEMBER_LIST{});
    tapAndSettle(game, "btn_seting");
    // The path is needed because the member screen has a btn_quit of its own, with which the
    // player leaves.
    EXPECT_FALSE(game.isVisible("btn_makeOver") || game.isVisible("wt_operations.btn_quit"));
    tapAndSettle(game, "btn_replace");
    confirm(game);
    EXPECT_EQ(game.sent<CS_MASTER_REPLACE>().size(), 1u);
}

void leaveGuild(TestGame& game) {
    // Opens the member list directly, so it can be called from any screen while the player is in a
    // guild.
    GuildController::get().openGuildMemberView();
    game.settle();
    tapAndSettle(game, "btn_quit");
    game.advance(3);
    confirm(game);
}

TEST(Guild, LeavingLeadsToTheListAndToAGuildOfOnesOwn) {
    TestGame game;
    openGuild(game);
    leaveGuild(game);
    EXPECT_FALSE(game.isOpen(UI::GuildView) || game.isOpen(UI::GuildMemberView));
    EXPECT_TRUE(game.isOpen(UI::GuildListView));
    EXPECT_FALSE(KingData::get().getHasGuild());

    // The first guild of the list is full. The second takes an application, which can be withdrawn
    // again.
    tapAndSettle(game, "btn_apply", 0);
    EXPECT_TRUE(game.shows("This guild is full"));
    tapAndSettle(game, "btn_apply", 1);
    tapAndSettle(game, "btn_withdraw");
    EXPECT_FALSE(game.isVisible("btn_withdraw"));

    game.tapText("Search");
    game.settle();
    game.type("hedit_search", "Iron Oath");
    tapAndSettle(game, "btn_search");
    EXPECT_EQ(textsOf(game, "lab_master"), std::vector<std::string>{"NightCrane"});

    game.tapText("Create");
    game.settle();
    // The first two names are refused without a request; the third is sent with its space removed.
    // That is why a single packet is expected after three taps.
    for (const auto name : {"X", "idiot", "Three Friends"}) {
        game.type("hedit_name", name);
        tapAndSettle(game, "btn_create");
    }
    EXPECT_EQ(
        game.lastSent<CS_GUILD_CREATE>(),
        R"({"name":"ThreeFriends","declaration":"All who keep their word are welcome.","openRecruit":0,"lvlLimit":1})");
    EXPECT_EQ(game.sent<CS_GUILD_CREATE>().size(), 1u);
    EXPECT_TRUE(game.isOpen(UI::GuildView));
    EXPECT_EQ(game.text("lab_guildName"), "ThreeFriends");

    // Nothing has been done in it yet.
    const GuildModel& guild = GuildController::get().getModel();
    GuildController::get().openGuildDupView();
    game.settle();
    EXPECT_EQ(guild.getCurDupIndex(), 1);
    EXPECT_EQ(game.text("lab_hp"), "100%");
    EXPECT_EQ(guild.getContribute(), 0);
    // One sum checks three values, as none of them goes below zero.
    EXPECT_EQ(guild.getActiveLvl() + guild.getActiveExp() + guild.getWeekExp(), 0);
    EXPECT_EQ(guild.getGuildSkillVo(JOB::WARRIOR)->getSkillLvl(), 0);

    // Only the first guild is left without a wait for the next.
    leaveGuild(game);
    // No withdraw button means that the application was not taken. After an hour the same tap
    // succeeds.
    tapAndSettle(game, "btn_apply", 1);
    EXPECT_FALSE(game.isVisible("btn_withdraw"));
    game.jump(3600);
    tapAndSettle(game, "btn_apply", 1);
    EXPECT_TRUE(game.isVisible("btn_withdraw"));
}

TEST(Guild, OneNoticeADayLooksForMembersForFree) {
    TestGame game;
    standin::Player player(game.server().session());
    const Amount diamonds = player.held(MoneyType::Diamond);
    const auto recruit = [&game] {
        GuildController::get().openGuildMemberView();
        game.settle();
        tapAndSettle(game, "btn_recruit");
        // The confirmation is asked for whether the notice is free or costs 20 diamonds.
        confirm(game);
    };
    recruit();
    EXPECT_EQ(player.held(MoneyType::Diamond), diamonds);
    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::world);
    game.settle();
    EXPECT_TRUE(game.shows("The guild Peach Garden looks for members. [Join a guild]")) << game.screenText();
    recruit();
    EXPECT_EQ(player.held(MoneyType::Diamond), diamonds - 20);
}

TEST(Guild, ABossIsFoughtUntilTheLastBoughtTry) {
    TestGame game;
    standin::Player player(game.server().session());
    // Leaves a single try, so that the second challenge has to be bought.
    player.set(AttributeDefine::KING_GUILD_DUP_TIME, 1);
    const Amount diamonds = player.held(MoneyType::Diamond);
    openGuild(game);
    tapAndSettle(game, "btn_dup");
    tapAndSettle(game, "btn_challenge");
    winBossFight(game);
    EXPECT_TRUE(game.isOpen(UI::GuildDupBattleSuccView));
    EXPECT_THAT(game.text("lab_harm"), testing::HasSubstr("1200000")) << "a tenth of its health, as the ranking has it";
    tapAndSettle(game, "btn_sure");

    GuildController::get().openGuildDupView();
    game.settle();
    EXPECT_EQ(game.text("lab_hp"), "40%");
    tapAndSettle(game, "btn_challenge");
    // Agrees to buy a try for 50 diamonds. The fight uses it up at once, which is why the count is
    // 0 afterwards.
    confirm(game);
    winBossFight(game);
    EXPECT_EQ(player.held(MoneyType::Diamond), diamonds - 50);
    EXPECT_EQ(KingData::get().getGuildDupTimes(), 0);
    tapAndSettle(game, "btn_sure");

    GuildController::get().openGuildDupView();
    game.settle();
    tapAndSettle(game, "btn_look");
    // The label holds a bare number, which the conversion below relies on.
    const std::string praises = textsOf(game, "lab_praise").at(0);
    tapAndSettle(game, "btn_praise");
    EXPECT_EQ(textsOf(game, "lab_praise").at(0), std::to_string(std::stoi(praises) + 1));
    // A second praise for the same entry changes nothing and sends no packet.
    tapAndSettle(game, "btn_praise");
    EXPECT_EQ(game.sent<CS_GUILD_DUP_PRAISE>().size(), 1u);

    // The boss has been fought, so it can be swept, with a second try for sale.
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_mopUp");
    confirm(game);
    game.advance(2);
    // The sweep's 80 diamonds come on top of the 50 paid for the earlier try.
    EXPECT_EQ(player.held(MoneyType::Diamond), diamonds - 50 - 80);
    EXPECT_TRUE(game.isOpen(UI::GuildDupBattleSuccView));
    EXPECT_TRUE(game.isOpen(UI::GuildDupView));
}

}  // namespace
