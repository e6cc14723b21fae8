// What a player types to get something: game-master commands and gift codes.

#include "base/Error.h"
#include "base/Text.h"
#include "package/activity/invite/ActivityInviteProtocol.h"
#include "package/gm/GMProtocol.h"
#include "package/login/LoginProtocol.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/GuildGrowth.h"
#include "standin/features/GuildWar.h"
#include "standin/features/Heroes.h"

namespace standin {

namespace {

// Kept in the session's state, so that the gift is paid once.
struct GiftCodeState {
    bool isUsed = false;
};

// The first word names the command and the next ones are its numbers, as in "add_item 11103 5". An
// empty optional compares as less than any number, so a missing count fails the test like a zero
// does, and the command falls through to "Unknown command."
std::string runCommand(Session& session, const std::vector<std::string>& words) {
    const std::string name = atOr(words, 0);
    const std::optional<int> number = parseInt(atOr(words, 1)), count = parseInt(atOr(words, 2));
    if (name == "add_item" && number && count > 0) {
        giveItems(session, {{*number, *count}});
        return "Done.";
    }
    if (name == "add_hero" && number && count > 0) {
        std::optional<ServerHero> hero = findHero(session, giveHero(session, *number, *count));
        if (!hero) return "Unknown hero.";
        // The hero found is a copy, so the new level counts only once putHero stores it. Without a
        // third number the level is 1.
        hero->hero_level = parseInt(atOr(words, 3)).value_or(1);
        putHero(session, *hero);
        return "Done.";
    }
    if (name == "guild_war" && number >= 1 && number <= 4) {
        setGuildWarPhase(session, *number);
        return "Done.";
    }
    if (name == "red_packet") {
        receiveRedPacket(session);
        return "Done.";
    }
    if (name == "lose_fights") {
        // "lose_fights 0" lifts the override; any other number, or none, makes the left side lose.
        // It belongs to the server, not to the session.
        session.server().state<BattleOverrides>().leftWins = number == 0 ? std::nullopt : std::optional(false);
        return "Done.";
    }
    return name == "time" ? toText(session.server().now()) : "Unknown command.";
}

}  // namespace

void registerCodes(Script& script) {
    script.on<CS_GM_COMMAND>([](Session& session, const CS_GM_COMMAND& request) {
        // Closes the connection without an answer.
        if (request.text == "cut_link") return session.close();
        session.send(SC_GM_COMMAND{runCommand(session, splitAny(request.text, " "))});
    });
    script.on<CS_ACTIVATION_CODE_EXCHANGE>([](Session& session, const CS_ACTIVATION_CODE_EXCHANGE& request) {
        // The exchange runs only if the code matches, so a wrong code doesn't use up the gift.
        const bool isValid = request.code == "PEACH" && !std::exchange(session.state<GiftCodeState>().isUsed, true);
        if (isValid)
            payAward(session, {{kDiamondTid, 300}});
        else
            session.send(SC_SYS_ERROR{.text = "The stand-in knows only the code PEACH, and takes it once."});
        session.send(SC_ACTIVATION_CODE_EXCHANGE{isValid ? 0 : 1});
    });
}

}  // namespace standin
