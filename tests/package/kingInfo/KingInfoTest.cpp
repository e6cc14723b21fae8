/*
 * Checks the player's profile and the dialogs around it: home, display heroes, names, level-ups,
 * coin offers and the phone gift. State comes from two sides, either written straight into
 * KingData or pushed as a server message, and the open screen has to follow. Scenarios at the top
 * show the screens, and the tests below drive them by taps, typing and drags. The shared stranger
 * has neither guild nor home and leaves one hero position empty.
 */
#include "base/Text.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/KingInfoEvents.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/kingInfo/model/KingDisplayHeroes.h"
#include "package/login/LoginProtocol.h"
#include "package/props/ItemLists.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

KingInfoController& kingInfo() {
    return KingInfoController::get();
}

void setAttr(AttributeDefine key, int value) {
    // Writes the local data directly, so no server message is involved.
    KingData::get().updateDataByKey({{key, value}});
}

KingProfile stranger() {
    KingProfile player{.id = PlayerId("77"),
                       .name = "White Tiger",
                       .level = 214,
                       .head_id = 1,
                       .head_bg = 1,
                       .stage = 5,
                       .title_id = 1,
                       .dragon_destiny_lv = 4};
    // Four heroes for five positions: the last one stays free.
    for (const int tid : {10501, 20501, 30508, 40502})
        player.hero_list.push_back({.id = HeroId(toText(tid)), .hero_tid = tid, .hero_level = 200, .hero_star = 9});
    return player;
}

/// Which of the five positions hold a hero.
std::string filledSlots(TestGame& game) {
    // One character per position from left to right: "x-xx-" means that the first, third and
    // fourth are taken. It tells nothing about which hero stands where.
    std::string slots;
    for (const char* name : {"sc1", "sc2", "sc3", "sc4", "sc5"})
        slots += game.find<StateContainer>(name)->getState() ? 'x' : '-';
    return slots;
}

}  // namespace

SCENARIO(KingInfoView) {
    kingInfo().openUI();
}
SCENARIO(KingInfoView, .variant = "provinces") {
    kingInfo().openUI();
    game.tap("wt_province");
}
SCENARIO(OtherKingInfoView) {
    kingInfo().openKingDetailView(stranger());
}
SCENARIO(KingChangDisplayHeroView) {
    kingInfo().openKingChangeDisplayHeroView();
}
SCENARIO(KingSetNameView, .boot = Boot::NewPlayer) {
    kingInfo().openKingSetNameView();
}
SCENARIO(KingRenameView) {
    kingInfo().openKingRenameView();
}
SCENARIO(KingLevupRewardView) {
    kingInfo().openKingLevupRewardView({9, 10, recordsOf({{3, 20}, {1, 5000}, {22, 3000}})});
}
SCENARIO(ExchangeCoinView) {
    kingInfo().openExchangeCoinView();
}
SCENARIO(BindPhoneView) {
    kingInfo().openBindPhoneView();
}

TEST(KingInfo, OnlyTheOwnIdOpensAProfileAndItsLinesNeedTheirLevels) {
    TestGame game;
    // Announced before the event, because asking for a foreign id logs this error, and no profile
    // may open.
    game.expectError("player card");
    fireGlobalEvent(Event::OPEN_OTHER_INFO, PlayerId("77"));
    EXPECT_FALSE(game.isOpen(UI::KingInfoView));
    // The levels lie on both sides of the two limits: btn_speed shows from 75 on, wt_dragon from
    // 200 on. The level is set before the profile is opened, on each round.
    for (const int level : {74, 75, 199, 200}) {
        setAttr(AttributeDefine::KING_LEVEL, level);
        fireGlobalEvent(Event::OPEN_OTHER_INFO, KingData::get().getPlayerId());
        EXPECT_EQ(game.isVisible("btn_speed"), level != 74);
        EXPECT_EQ(game.isVisible("wt_dragon"), level == 200);
    }
}

TEST(KingInfo, ThePickersChangeTheHomeAndCloseOnALaterClick) {
    TestGame game;
    KingData::get().setCity(0, 0);
    kingInfo().openUI();
    EXPECT_EQ(game.text("lab_city"), "Not set");
    tapAndSettle(game, "wt_province");
    game.tapText("Henan");
    // Choosing a province already sets a home: a city of it is taken and sent without a tap on the
    // city list.
    EXPECT_EQ(game.sent<CS_CHANGE_CITY>().size(), 1u);
    EXPECT_EQ(game.text("lab_city"), "Luoyang");
    game.tap("wt_city");
    game.tapText("Nanyang");
    EXPECT_EQ(game.lastSent<CS_CHANGE_CITY>(), R"({"province":2,"city":203})");

    // The click that opens the list must not count as the later click that closes it, so the list
    // is checked in between.
    tapAndSettle(game, "wt_city");
    EXPECT_TRUE(game.isVisible("wt_cityList"));
    tapAndSettle(game, "btn_show");
    EXPECT_FALSE(game.isVisible("wt_cityList"));
}

TEST(KingInfo, AStrangerWithoutGuildOrHomeGetsTheDefaults) {
    TestGame game;
    kingInfo().openKingDetailView(stranger());
    // Three labels in a row: "None" for the guild, "Handan" for the home and "Step 4" for the
    // dragon. An unset home of a stranger gets a default city, while the player's own reads "Not
    // set".
    EXPECT_EQ(game.text("lab_guild") + game.text("lab_city") + game.text("lab_dragon"), "NoneHandanStep 4");
    EXPECT_FALSE(game.isVisible("lab_fans"));
    EXPECT_EQ(filledSlots(game), "xxxx-");
    game.tap("sc5");
    EXPECT_TRUE(game.isOpen(UI::KingChangDisplayHeroView));
}

TEST(KingInfo, DisplayHeroesFillTheFirstGapAndAreDraggedAbout) {
    TestGame game;
    kingInfo().openKingChangeDisplayHeroView();
    // A tap on a taken position clears it. The rest of the test counts from five empty ones.
    for (const char* slot : {"sc1", "sc2", "sc3", "sc4", "sc5"}) game.tap(slot);
    game.settle();
    ASSERT_EQ(filledSlots(game), "-----");
    const auto tapHero = [&](int index) {
        game.tap(game.find<List>("pgv_hero")->getItem(index));
        game.settle();
    };
    // Heroes 0 to 4 fill the positions in order, and the sixth tap finds no gap.
    for (int index = 0; index < 6; ++index) tapHero(index);
    EXPECT_TRUE(game.shows("five heroes at most"));

    // Tapping a chosen hero again takes it out: hero 1 leaves the second position and hero 4 the
    // fifth. Hero 5 then goes to the first gap, not to the end.
    tapHero(1);
    tapHero(4);
    EXPECT_EQ(filledSlots(game), "x-xx-");
    tapHero(5);
    EXPECT_EQ(filledSlots(game), "xxxx-");

    // Dropped on a free position, the hero moves there and leaves its old one empty.
    game.drag(game.find("sc1"), game.find("sc5"));
    EXPECT_EQ(filledSlots(game), "-xxxx");
    // Both positions are taken, so the heroes change places and hero 0 stands in the third.
    game.drag(game.find("sc5"), game.find("sc3"));
    // A drop outside the positions changes nothing. The tap on hero 0 then clears the third
    // position, which proves the exchange before it.
    game.drag(game.find("sc2"), game.find("pgv_hero"));
    tapHero(0);
    EXPECT_EQ(filledSlots(game), "-x-xx");

    const Vec2 center = game.find("sc2")->getScreenRect().center();
    // A move of 15 is a drag, here one that ends where it began, so the hero stays. The long press
    // opens the hero's details and must not count as a tap either.
    game.drag(center, center + Vec2{15, 0});
    game.longPress(game.find("sc2"), 1.1);
    game.settle();
    Game().UI.closeUI(UI::HeroInfoView);
    EXPECT_EQ(filledSlots(game), "-x-xx");
    // A move of 14 is still a tap, and a tap clears the position.
    game.drag(center, center + Vec2{14, 0});
    EXPECT_EQ(filledSlots(game), "---xx");
}

TEST(KingInfo, TheFirstNameIsCleanedCheckedAndLeftToTheServer) {
    TestGame game({.boot = Boot::NewPlayer});
    kingInfo().openKingSetNameView();
    game.tap("btn_boy");
    EXPECT_EQ(game.sent<CS_GET_RANDOM_NAME>().size(), 1u);
    EXPECT_EQ(game.find<EditBox>("lab_name")->getText(), "JadeFalcon");
    game.tap("btn_girl");
    EXPECT_EQ(game.sent<CS_GET_RANDOM_NAME>().size(), 2u);

    // Spaces are taken out before the check: the first name has nothing left, and the second
    // becomes a forbidden word. Neither may reach the server.
    for (const char* refused : {"   ", "id iot"}) {
        game.type("lab_name", refused);
        game.tap("btn_save");
    }
    EXPECT_TRUE(game.sent<CS_INIT_NAME>().empty());
    game.push(SC_INIT_NAME{7});
    game.push(SC_INIT_NAME{99});
    // Two answers arrive back to back, so the notice is given up to three seconds to show.
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("referral code is not valid"); }, 3));

    game.type("lab_name", " Red Hare");
    game.type("hedit_code", "a b");
    game.tap("btn_save");
    // The name loses its spaces, while the code is sent just as typed. The 2 between them goes
    // with btn_girl, the button tapped last.
    EXPECT_THAT(game.lastSent<CS_INIT_NAME>(), testing::ContainsRegex("RedHare.*:2,.*a b"));
    EXPECT_FALSE(game.isOpen(UI::KingSetNameView));
}

TEST(KingInfo, RenamingShowsThePriceAndUpdatesTheProfile) {
    TestGame game;
    // Cleared first, so that the 200 on the screen cannot be a leftover.
    KingData::get().renamePrice = 0;
    kingInfo().openUI();
    game.tap("btn_changeName");
    EXPECT_EQ(game.text("lab_tips"), "Price: 200");
    game.type("hedit_name", "Sleeping Cat");
    game.tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::KingRenameView));
    EXPECT_EQ(game.text("lab_playerName"), "SleepingCat");
}

TEST(KingInfo, ALaterLevelUpReplacesTheOneShown) {
    TestGame game;
    game.push(SC_PLAYER_UPGRADE{9, 10, {{.tid = 3, .num = 20}}});
    EXPECT_EQ(game.text("lab_feature"), "Trial Tower");
    // Arrives while the first level-up is still on the screen. It brings no rewards, so wt_extend
    // has to go instead of keeping what level 10 put there.
    game.push(SC_PLAYER_UPGRADE{10, 11, {}});
    EXPECT_EQ(game.text("lab_newLev"), "11");
    EXPECT_FALSE(game.isVisible("wt_extend"));
    game.tapAt({360, 640});
    EXPECT_FALSE(game.isOpen(UI::KingLevupRewardView));
}

TEST(KingInfo, CoinOffersNeedTheirDiamondsAndRunOut) {
    TestGame game;
    kingInfo().openExchangeCoinView();
    // The opening asks for a list of its own, which should be in before the pushed one replaces
    // it.
    game.settle();
    setAttr(AttributeDefine::KING_DIAMOND, 20);
    // The offers come out of order, and each widget takes the one with its number. With 20
    // diamonds, offer 3 at 21 is refused, offer 1 has run out and has no button, and offer 2 at 20
    // is just affordable.
    game.push(
        SC_COIN_EXCHANGE_LIST{{{3, 900, 1, 21}, {1, 100, 0, 0}, {2, 400, 1, 20}}, GameData::get().getServerTime() + 2});
    EXPECT_EQ(game.text("lab_time"), "00:00:02");
    EXPECT_FALSE(game.isVisible("wt_offer1.btn_exchange"));
    game.tap("wt_offer3.btn_exchange");
    EXPECT_TRUE(game.shows("Not enough"));
    EXPECT_TRUE(game.sent<CS_COIN_EXCHANGE>().empty());
    // Twice the time left, so the clock must stop at zero and not run below it.
    game.advance(4);
    EXPECT_EQ(game.text("lab_time"), "00:00:00");
    game.tap("wt_offer2.btn_exchange");
    EXPECT_THAT(game.lastSent<CS_COIN_EXCHANGE>(), testing::HasSubstr(":2}"));
}

TEST(KingInfo, ThePhoneGiftIsAlwaysAskedForButClosesOnlyWhenBound) {
    TestGame game;
    kingInfo().openBindPhoneView();
    game.tap("btn_get");
    EXPECT_TRUE(game.isOpen(UI::BindPhoneView));
    setAttr(AttributeDefine::KEY_PLAYER_BIND_PHONE, 1);
    game.tap("btn_get");
    EXPECT_FALSE(game.isOpen(UI::BindPhoneView));
    // Both taps asked the server, including the first one without a bound phone; only the closing
    // depends on the phone.
    EXPECT_EQ(game.sent<CS_GET_BIND_PHONE_GIFT>().size(), 2u);
}
