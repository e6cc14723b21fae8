// The guild's log with more entries than a quiet week brings.

#include "Bench.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildProtocol.h"
#include "support/TestGame.h"

namespace {

// The report's text also says 200, so change both together.
constexpr int kEntries = 200;

/// The longest frame from the tap on.
Figures openLog() {
    TestGame game;
    SC_GUILD_DYNAMIC log;
    // Entries lie an hour apart, so the last is 199 hours old, and the counter in its parameters
    // keeps each text different.
    for (int number = 0; number < kEntries; ++number)
        log.list.push_back({.type = GUILD_LOG_TYPE::DUP,
                            .time = serverTime() - number * 3600,
                            .tid = TextId{973137},
                            .params = {"CedarWolf", std::to_string(number)}});
    game.push(log);
    // An opening and closing before the clock starts, so that what happens only the first time is
    // not in the figure.
    GuildController::get().openGuildLogView();
    game.settle();
    Game().UI.closeUI({"GuildLogView"});

    double start = wallTime();
    GuildController::get().openGuildLogView();
    // The opening call itself counts as the first candidate. The 20 frames after it are timed one
    // by one, and the maximum is kept, not the sum.
    double longest = wallTime() - start;
    for (int frame = 0; frame < 20; ++frame) {
        start = wallTime();
        game.frames(1);
        longest = std::max(longest, wallTime() - start);
    }
    return {longest};
}

}  // namespace

BENCH(guildLog) {
    report("The longest frame while a guild's log with 200 entries opens", bestOf(3, openLog)[0], Unit::Ms, under(16));
}
