/*
 * Opens a screen per case, taps its paying button twice while the server keeps quiet, and expects
 * a single request of the named type.
 */
#include "standin/Server.h"
#include "support/OpenScreen.h"

namespace {

TEST(DoubleTap, PaysOnceBeforeTheAnswer) {
    constexpr struct {
        std::string_view scenario, button, request;
    } cases[] = {
        {"ArenaView", "btn_challenge", "CS_BATTLE"},
        {"HeavenDuplistView_passed", "btn_sweep", "CS_HEAVEN_DUP_BATTLE"},
        {"StarRiverChallengeView", "btn_fight", "CS_TEMPLE_CHALLENGE"},
        {"HeavenPrayView", "btn_lotterOne", "CS_HEAVEN_PRAY"},
        {"FushiLotteryView", "btn_lotterOne", "CS_MAGIC_STONE_PRAY"},
        {"SwornRuneResetView", "btn_reset", "CS_REFRESH_RUNE"},
        {"ExchangeCoinView", "wt_offer2.btn_exchange", "CS_COIN_EXCHANGE"},
    };
    for (const auto& [name, button, request] : cases) {
        SCOPED_TRACE(name);
        const auto scenario = std::ranges::find(allScenarios(), name, &nameOf);
        // Stops the whole test on an unknown name, because the iterator is dereferenced next.
        ASSERT_NE(scenario, allScenarios().end());
        OpenScreen screen(*scenario);
        standin::Server& server = screen.game.server();
        // Without an answer the first request stays pending during the second tap. The list is
        // cleared so that requests sent while the screen opened do not count.
        server.isSilent = true;
        server.requests.clear();
        for (int tap = 0; tap < 2; ++tap) screen.game.tap(button);
        EXPECT_EQ(std::ranges::count(server.requests, request, [](const auto& sent) { return sent.type->packetName; }),
                  1);
    }
}

}  // namespace
