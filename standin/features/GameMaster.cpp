/*
 * Shows the client the console's commands and runs those that it sends back. Features register
 * their commands with the Script; sendList turns the entries into captions with a ready line of
 * text, and run splits such a line, finds the command by the first word and hands it the others.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/gm/GMProtocol.h"
#include "standin/Server.h"

// The game master's console. Its commands are registered by the features that they are about; here are only those of
// the server itself.

namespace standin {
namespace {

std::vector<Command::Entry> seasonEntries() {
    return mapped(kSeasonNames, [](std::string_view name) {
        return Command::Entry{fmt::format("Next login: {}", name), std::string(name)};
    });
}

void setSeason(Session& session, const CommandWords& words) {
    const std::optional<Season> season = seasonNamed(words.text(0));
    require(season, "The seasons are {}.", fmt::join(kSeasonNames, ", "));
    // Kept by the server and not by the session, since it is meant for the next login. It is read
    // only after require has turned away a name that is no season.
    session.server().season = *season;
}

void sendList(Session& session) {
    SC_GM_LIST packet;
    // A new player has no console.
    if (session.account().kind == AccountKind::Veteran)
        for (const Command& command : session.server().script().commands())
            for (const auto& [caption, words] : command.entries)
                packet.list.push_back({command.tab, caption, command.name + (words.empty() ? "" : " ") + words});
    session.send(packet);
}

std::string run(Session& session, std::vector<std::string> words) {
    const Command* command = findBy(session.server().script().commands(), &Command::name, atOr(words, 0));
    if (!command) return "Unknown command.";
    words.erase(words.begin());
    // A command refuses its input by throwing, and the message then becomes the answer in the
    // console.
    try {
        return command->run(session, CommandWords(std::move(words)));
    } catch (const std::exception& error) {
        return error.what();
    }
}

}  // namespace

void registerGameMaster(Script& script) {
    script.on<CS_GM_LIST>([](Session& session, const CS_GM_LIST&) { sendList(session); });
    script.on<CS_GM_COMMAND>([](Session& session, const CS_GM_COMMAND& request) {
        session.send(SC_GM_COMMAND{run(session, splitAny(request.text, " "))});
    });
    script.onCommand("season", "Events", seasonEntries(), &setSeason);
    script.onCommand("time", "Server", {{"Show the server's time"}},
                     [](Session& session, const CommandWords&) { return toText(session.now()); });
    script.onCommand("cut_link", "Server", {{"Cut the connection"}},
                     [](Session& session, const CommandWords&) { session.close(); });
}

}  // namespace standin
