#pragma once

#include <filesystem>
#include <functional>
#include <set>

#include "base/Json.h"
#include "standin/Catalogue.h"
#include "standin/Command.h"
#include "standin/Season.h"
#include "standin/Web.h"

namespace standin {

class Server;
class Session;
enum class Deed;

enum class AccountKind { NewPlayer, Veteran };

/// A packet written in a data file.
struct ScriptedPacket {
    const TypeInfo* type = nullptr;
    Json fields;
    /// Encoded in advance; empty when the fields hold placeholders.
    std::string frame;
};

/// Packets, and when to send them.
struct Rule {
    /// For both kinds when there is none.
    std::optional<AccountKind> audience;
    /// Without one an entry rule holds in all of them.
    std::optional<Season> season;
    /// The values that fields of the request must have.
    Json::Members when;
    std::vector<ScriptedPacket> packets;
};

/// What a player has paid for with money.
struct Payment {
    int payId = 0;
    /// What the player chose, for an offer that leaves something open.
    std::string extraInfo;
};

/// All that the stand-in does: the data files and the features' handlers. It keeps no state, so one script serves any
/// number of servers; a handler keeps its state with the account or the server.
class Script {
public:
    static constexpr int kDefaultOrder = 100;

    using Handler = std::function<void(Session&, const void* request)>;
    using Attempt = std::function<bool(Session&, const void* request)>;
    using Amendment = std::function<void(Session&, void* packet)>;
    using EntryStep = std::function<void(Session&)>;
    using Delivery = std::function<bool(Session&, const Payment&)>;
    using DeedStep = std::function<void(Session&, Deed, std::int64_t)>;
    using Route = std::function<WebResponse(Server&, const WebRequest&)>;

    /// Answers heartbeats and nothing else yet.
    explicit Script(Catalogue catalogue);
    /// With standin/data/ and standin/features/. Built once.
    static const Script& ofGame();

    /// Checks a data file against the catalogue and adds its rules. Errors begin with `name`.
    void addData(const Json& data, std::string_view name);

    /// Answers a request, in place of any rule: `on<CS_X>([](Session& session, const CS_X& request) { ... })`.
    template <Packet T, class Function>
    void on(Function function) {
        addHandler(typeOf<T>(), eraseType<const T>(std::move(function)));
    }
    /// The same for a request that may come before the entry into the game, where all others are refused.
    template <Packet T, class Function>
    void onBeforeEntry(Function function) {
        on<T>(std::move(function));
        _beforeEntry.insert(T::kPacketId);
    }
    /// For a request that several features answer, each for things of its own. It sees the request before the handler
    /// of `on`, and answers true if the request was its own.
    template <Packet T, class Function>
    void tryOn(Function function) {
        _attempts[T::kPacketId].push_back([function](Session& session, const void* request) {
            return function(session, *static_cast<const T*>(request));
        });
    }
    /// Sees and may change each `T` of the data files before it goes: `[](Session& session, SC_X& packet) { ... }`.
    template <Packet T, class Function>
    void amend(Function function) {
        _amendments[T::kPacketId].push_back(eraseType<T>(std::move(function)));
    }
    /// Runs at each entry into the game, after the data files of the same order.
    void onEnter(EntryStep step, int order = kDefaultOrder) { _entryStages[order].steps.push_back(std::move(step)); }
    /// The same in one season only: `script.onEnter(Season::Contests, &sendStage)`.
    void onEnter(Season season, EntryStep step, int order = kDefaultOrder);
    /// Runs after each entry and at each heartbeat of a client in the game, for what comes or ends by itself.
    void onHeartbeat(EntryStep step) { _heartbeatSteps.push_back(std::move(step)); }
    /// Hears what the player does, for whatever counts it: see features/Task.h.
    void onDeed(DeedStep step) { _deedSteps.push_back(std::move(step)); }
    /// Hands over what was paid for, and answers true; false for the pay id of another feature.
    void onPaid(Delivery delivery) { _deliveries.push_back(std::move(delivery)); }
    /// A command of the game master's console, with its entries in the list there. It answers with the text that the
    /// function returns, or with "Done."; an error is answered with its own text.
    ///
    ///     script.onCommand("guild_war", "Guild", {{"Begin the fight", "2"}, {"Decide the war", "3"}},
    ///                      [](Session& session, const CommandWords& words) { setPhase(session, words.number(0)); });
    template <class Function>
    void onCommand(std::string name, std::string tab, std::vector<Command::Entry> entries, Function function) {
        addCommand(
            {std::move(name), std::move(tab), std::move(entries), [function](Session& session, const auto& words) {
                 if constexpr (std::is_void_v<std::invoke_result_t<Function, Session&, const CommandWords&>>)
                     return function(session, words), std::string("Done.");
                 else
                     return std::string(function(session, words));
             }});
    }
    /// Answers GET and POST for a path. One that ends in "/" also serves all below it; the longest match wins.
    void route(std::string path, Route route);

    template <class T, class Function>
    static auto eraseType(Function function) {
        return [function = std::move(function)](Session& session, auto* packet) {
            function(session, *static_cast<T*>(packet));
        };
    }

    const Catalogue& catalogue() const { return _catalogue; }
    const std::vector<Command>& commands() const { return _commands; }
    void enter(Session& session) const;
    void answer(Session& session, const TypeInfo& type, const void* request) const;
    /// Plays the first rule that fits; false when none does.
    bool answerFromData(Session& session, const TypeInfo& type, const void* request) const;
    void tellDeed(Session& session, Deed deed, std::int64_t amount) const;
    /// False when no feature sells anything under that pay id.
    bool deliver(Session& session, const Payment& payment) const;
    WebResponse serve(Server& server, const WebRequest& request) const;

private:
    struct EntryStage {
        std::vector<Rule> rules;
        std::vector<EntryStep> steps;
    };

    void addHandler(const TypeInfo& request, Handler handler);
    void addCommand(Command command);
    void play(const Rule& rule, Session& session, Json request) const;
    void beat(Session& session) const;

    Catalogue _catalogue;
    std::map<int, EntryStage> _entryStages;
    std::vector<EntryStep> _heartbeatSteps;
    std::vector<DeedStep> _deedSteps;
    std::map<int, std::vector<Rule>> _replies;
    std::map<int, Handler> _handlers;
    std::set<int> _beforeEntry;
    std::map<int, std::vector<Attempt>> _attempts;
    std::map<int, std::vector<Amendment>> _amendments;
    std::vector<Delivery> _deliveries;
    std::vector<Command> _commands;
    std::map<std::string, Route> _routes;
};

/// The checkout's standin/data/.
std::filesystem::path dataFolder();

}  // namespace standin
