/*
 * Follows the music and sounds while screens open and close, a fight is fought, the link is lost
 * and the switches in the settings are used. What plays now is read from the current music source,
 * while the player's history tells how often a sound was started. The second matters wherever a
 * piece has to go on without being begun again, which the current source alone could not show.
 */
#include "package/activity/ActivityController.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionScreens.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/dup/DupController.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/login/LoginController.h"
#include "package/onhook/OnHookFixture.h"
#include "package/setting/SettingController.h"
#include "platform/engine/audio/AudioPlayerManager.h"
#include "standin/Server.h"
#include "support/Steps.h"

using testing::StartsWith;

namespace {

constexpr int kDragonBoat = 585;
constexpr std::string_view kCity = "sound/music_zhucheng.ogg", kAmbience = "sound/effect_2223.ogg";

std::string music() {
    // Without a source a word is returned, so that a comparison fails with a readable text and no
    // null pointer is followed.
    const MusicSource* source = AudioPlayerManager::get().getMusicSource();
    return source ? source->getPath() : "silence";
}

int plays(std::string_view sound) {
    return static_cast<int>(std::ranges::count(AudioPlayerManager::get().getHistory(), sound));
}

TEST(Music, FollowsTheScreens) {
    TestGame game;
    EXPECT_EQ(music(), kCity);
    openStageScreen(game);
    EXPECT_THAT(music(), StartsWith("sound/music_world"));
    tapAndSettle(game, "wt_panel.btn_challenge");
    game.tap("btn_battle");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    EXPECT_EQ(music(), "sound/music_war.ogg");
    // Off and on begins the piece anew, so two starts are expected: one by the fight and one by
    // the switch.
    SettingController::get().setAudioMusic(false);
    SettingController::get().setAudioMusic(true);
    EXPECT_EQ(plays("sound/music_war.ogg"), 2) << "the switch works in a fight, too";
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleSuccView); }, 120));
    Game().UI.closeAllTopUIOrAllwayAlive();
    game.settle();
    EXPECT_EQ(music(), kCity);
    // Once at the start of the game and once when the city came back after the fight.
    EXPECT_EQ(plays(kAmbience), 2) << "it rests during a fight";

    LoginController::get().doBackLogin();
    game.settle();
    EXPECT_EQ(music(), "sound/music_denglu.ogg");
}

TEST(Music, TheCitysReturnsWhereNoOpenScreenHasItsOwn) {
    TestGame game({.season = Season::Games});
    ActivityController::get().openActivityViewById(kDragonBoat);
    game.advance(1);
    game.tap("btn_tryPlay");
    EXPECT_EQ(music(), "sound/music_longzhou.ogg");
    tapAndSettle(game, "btnExit");
    EXPECT_EQ(music(), kCity) << "though the hall hides the city";
}

TEST(Music, TheContestHasItsOwn) {
    TestGame game({.season = Season::Contests});
    DorAduzeController::get().openDorAduzeView();
    game.settle();
    EXPECT_EQ(music(), "sound/music_doraduze.ogg");
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(music(), kCity);
}

TEST(Music, GoesOnThroughALostLinkAndTheAmbienceFollowsItsSwitch) {
    TestGame game;
    EXPECT_EQ(plays(kCity), 1) << "the game's start does not begin it anew";
    game.server().cutLinks();
    // Leaves time for the link to be made again; the counts from before must not have grown by
    // then.
    game.advance(3);
    EXPECT_EQ(plays(kCity), 1);
    EXPECT_EQ(plays(kAmbience), 1);

    SettingController::get().setAudioEffect(false);
    SettingController::get().setAudioEffect(true);
    EXPECT_EQ(plays(kAmbience), 2);
}

TEST(Music, ATapHasTheSoundOfWhatIsTapped) {
    TestGame game({.season = Season::Contests});
    DupController::get().openDupView();
    game.settle();
    tapAndSettle(game, "wt_dupNode", 1);
    EXPECT_EQ(plays("sound/unlock.ogg"), 1) << "an entry, which is no button";
    Game().UI.closeAllTopUIOrAllwayAlive();
    game.settle();

    // In this hall the choice sounds, and not the tap.
    const auto tabs = [] { return plays("sound/page_tab.ogg"); };
    // Both are counted before the hall opens, because opening it already makes one sound for the
    // tab it begins with.
    const int before = tabs(), clicks = plays("sound/use_click.ogg");
    Game().UI.openUI(UI::ChampionMatchView, {ChampionDefine::HallTab::MyMatch});
    game.settle();
    EXPECT_EQ(tabs(), before + 1);
    tapAndSettle(game, "sc_tab4.btn_up");
    EXPECT_EQ(tabs(), before + 2);
    // This tab is already the chosen one, so the tap changes nothing and must stay silent.
    tapAndSettle(game, "sc_tab4.btn_down");
    EXPECT_EQ(tabs(), before + 2);
    EXPECT_EQ(plays("sound/use_click.ogg"), clicks);

    // In this ranking also a tap on the chosen tab turns the page.
    Game().UI.openUI(UI::JZArenaRankView);
    game.settle();
    // Counted after the opening, so that a sound made by it is not taken for that of the tap.
    const int atOpening = tabs();
    tapAndSettle(game, "btn_down");
    EXPECT_EQ(tabs(), atOpening + 1);
}

}  // namespace
