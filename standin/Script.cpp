/*
 * Decides what the server sends, and when. Features register handlers and steps, data files add
 * rules, and the const methods then play them for a session. A request passes through the attempts
 * first, then goes to its handler, and reaches the rules of the data files only if it has none.
 * Entering the game runs the entry stages in order and ends with one heartbeat.
 */
#include "standin/Script.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/login/LoginProtocol.h"
#include "platform/device/FileUtils.h"
#include "platform/net/ConnectProtocol.h"
#include "standin/Placeholders.h"
#include "standin/Server.h"

namespace standin {

/// Generated: calls `registerBag` of features/Bag.cpp, and so on.
void registerAllFeatures(Script& script);

namespace {

// An audience or season that is not set fits every account; those that are set must both match.
bool isFor(const Rule& rule, Session& session) {
    const Account& account = session.account();
    return (!rule.audience || rule.audience == account.kind) && (!rule.season || rule.season == account.season);
}

}  // namespace

std::optional<Season> seasonNamed(std::string_view name) {
    // The position among the names becomes the enum's value, so kSeasonNames must follow the order
    // of Season, counted from 0.
    const auto index = indexOf(kSeasonNames, name);
    return index ? std::optional(static_cast<Season>(*index)) : std::nullopt;
}

Script::Script(Catalogue catalogue) : _catalogue(std::move(catalogue)) {
    onBeforeEntry<CS_SYS_PING>([](Session& session, const CS_SYS_PING&) {
        session.send(SC_SYS_PING{session.now()});
        // A client pings from its connection on. What comes to it before the full lists would come twice.
        if (session.isInGame()) session.server().script().beat(session);
    });
}

const Script& Script::ofGame() {
    static const Script game = [] {
        Script script(Catalogue::ofGame());
        // A directory is listed in no fixed order. The set sorts the paths, so rules are added in
        // the same order everywhere, which matters because the first one that fits answers.
        std::set<std::filesystem::path> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(dataFolder()))
            if (entry.path().extension() == ".json") files.insert(entry.path());
        for (const std::filesystem::path& file : files) {
            const std::string name = "standin/data" / file.lexically_relative(dataFolder());
            script.addData(Json::parse(readFile(file).value_or(""), name), name);
        }
        registerAllFeatures(script);
        return script;
    }();
    return game;
}

void Script::addHandler(const TypeInfo& request, Handler handler) {
    // A second handler for the same packet is an error at registration, instead of silently
    // winning or losing.
    require(_handlers.emplace(request.packetId, std::move(handler)).second, "{} has two handlers", request.packetName);
}

void Script::addCommand(Command command) {
    require(!findBy(_commands, &Command::name, command.name), "two commands are named {}", command.name);
    _commands.push_back(std::move(command));
}

void Script::onEnter(Season season, EntryStep step, int order) {
    onEnter(
        [season, step = std::move(step)](Session& session) {
            // The season is compared at each entry and not at registration, since one script
            // serves accounts of different seasons.
            if (session.account().season == season) step(session);
        },
        order);
}

void Script::route(std::string path, Route route) {
    require(_routes.emplace(path, std::move(route)).second, "{} has two routes", path);
}

void Script::enter(Session& session) const {
    // The map runs from the lowest order to the highest. Within a stage the rules go before the
    // steps, so a step can rely on the data having been sent.
    for (const auto& [order, stage] : _entryStages) {
        for (const Rule& rule : stage.rules)
            if (isFor(rule, session)) play(rule, session, {});
        for (const EntryStep& step : stage.steps) step(session);
    }
    beat(session);
}

void Script::beat(Session& session) const {
    for (const EntryStep& step : _heartbeatSteps) step(session);
}

void Script::tellDeed(Session& session, Deed deed, std::int64_t amount) const {
    for (const DeedStep& step : _deedSteps) step(session, deed, amount);
}

void Script::answer(Session& session, const TypeInfo& type, const void* request) const {
    if (!session.isInGame() && !_beforeEntry.contains(type.packetId))
        return session.send(SC_SYS_ERROR{.text = fmt::format("{} comes before the entry.", type.packetName)});
    // The first attempt that claims the request ends the search; the handler does not see it then.
    if (const auto attempts = _attempts.find(type.packetId); attempts != _attempts.end())
        for (const Attempt& attempt : attempts->second)
            if (attempt(session, request)) return;
    // A handler shuts out the rules of the data files, unless it calls answerFromData() itself. If
    // no rule fits either, the request stays without an answer.
    if (const auto handler = _handlers.find(type.packetId); handler != _handlers.end())
        handler->second(session, request);
    else
        answerFromData(session, type, request);
}

bool Script::answerFromData(Session& session, const TypeInfo& type, const void* request) const {
    const auto rules = _replies.find(type.packetId);
    if (rules == _replies.end()) return false;
    const Json fields = writeJson(type, request);
    const auto holds = [&](const auto& condition) { return fields[condition.first] == condition.second; };
    // The rules are tried in the order in which they were added, so one with conditions has to
    // stand before a general one for the same packet.
    for (const Rule& rule : rules->second) {
        if (!isFor(rule, session) || !std::ranges::all_of(rule.when, holds)) continue;
        play(rule, session, fields);
        return true;
    }
    return false;
}

void Script::play(const Rule& rule, Session& session, Json request) const {
    // The time is read once, so all packets of the rule agree on "$now".
    const Placeholders placeholders{session.now(), session.account().name, std::move(request)};
    for (const ScriptedPacket& scripted : rule.packets) {
        const TypeInfo& type = *scripted.type;
        const auto amendments = _amendments.find(type.packetId);
        // A frame encoded in advance can go out as it is only if nobody amends this type. An
        // amendment needs the packet itself, which is then built from the fields.
        if (!scripted.frame.empty() && amendments == _amendments.end()) {
            session.sendBytes(scripted.frame);
            continue;
        }
        // A new packet for each sending, so amendments change this copy and not the rule. They run
        // in order of registration, and each sees the changes of those before it.
        const std::shared_ptr<void> packet = type.create();
        readJson(placeholders.fill(scripted.fields), type, packet.get(), {type.packetName});
        if (amendments != _amendments.end())
            for (const Amendment& amend : amendments->second) amend(session, packet.get());
        session.send(type, packet.get());
    }
}

bool Script::deliver(Session& session, const Payment& payment) const {
    // Stops at the first delivery that answers true, so one payment is not handed over by two
    // features.
    return std::ranges::any_of(_deliveries, [&](const Delivery& delivery) { return delivery(session, payment); });
}

WebResponse Script::serve(Server& server, const WebRequest& request) const {
    // A longer path sorts behind its own beginning, so going backwards meets the longest match
    // first: "/a/b/c" finds "/a/b/" before "/a/".
    for (auto route = _routes.rbegin(); route != _routes.rend(); ++route) {
        const std::string& path = route->first;
        if (request.path == path || (path.ends_with('/') && request.path.starts_with(path)))
            return route->second(server, request);
    }
    return {.status = 404};
}

}  // namespace standin
