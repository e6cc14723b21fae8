// The map of a guild war in which all members take part, and a log of 200 entries.

#include "Bench.h"
#include "core/GameMode.h"
#include "core/utils/ServerClock.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarProtocol.h"
#include "package/guild/war/GuildWarScreens.h"
#include "standin/Server.h"
#include "support/TestGame.h"

namespace {

constexpr int kTowers = 42, kEntries = 200;

// One side's towers, at places 1 to 42. A player's id is the base plus the place, so the bases
// 9000 and 9100 give 9001 to 9042 and 9101 to 9142, which never overlap. Bases less than 42 apart
// would share ids. The stars run through 0 to 3.
std::vector<GuildWarTower> benchTowers(int firstId) {
    std::vector<GuildWarTower> towers;
    for (int place = 1; place <= kTowers; ++place)
        towers.push_back({.id = place,
                          .player_id = PlayerId{std::to_string(firstId + place)},
                          .player_name = "Tower " + std::to_string(place),
                          .server_id = 12,
                          .fight = 1'000'000 + place,
                          .star = place % 4});
    return towers;
}

}  // namespace

BENCH(guildWar) {
    TestGame game;
    game.server().ignore<CS_GET_GUILD_BATTLE_INFO>();
    // The end lies an hour ahead, so that it does not pass while the map is being measured.
    game.push(SC_CROSS_GUILD_BATTLE_STATE{2, serverTime() + 3600});
    game.push(SC_GET_GUILD_BATTLE_INFO{.challenge_count = 2,
                                       .buff_level = 3,
                                       .foe_guild_name = "Foes",
                                       .my_guild_name = "Friends",
                                       .my_battle_list = benchTowers(9000),
                                       .foe_battle_list = benchTowers(9100)});
    // Closing belongs to the timed function, so that a repeated run starts without the view again.
    // The figure is therefore the cost of both.
    report("Opening the guild war's map with 42 towers", timeOf([] {
               GuildWarController::get().openGuildWarView();
               Game().UI.closeUI(UI::GuildWarView);
           }),
           Unit::Ms, under(8));

    SC_GET_GUILD_BATTLE_LOG log{GuildWarLogType::Guild};
    // Entries are a minute apart, and the last parameter differs in each.
    for (int entry = 0; entry < kEntries; ++entry)
        log.list.push_back(
            {serverTime() - entry * 60, TextId{17001}, {"Ann", "Bo", "2", "", "", std::to_string(entry)}});
    // No call opens the view here: what is timed is the arrival of the log, and then the closing.
    report("Opening its log with 200 entries", timeOf([&] {
               game.push(log);
               Game().UI.closeUI(UI::GuildWarLogView);
           }),
           Unit::Ms, under(16));
}
