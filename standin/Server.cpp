/*
 * Answers the clients' requests and keeps their accounts and connections. A link gets its session
 * from `accept` and passes message bodies to `handle`, which decodes them, shows and records them,
 * and then lets an override or else the script answer. Web requests take a shorter way through
 * `serve`. Accounts are kept apart from sessions, so a player's state outlasts a lost connection.
 */
#include "standin/Server.h"

#include "base/ContextPause.h"
#include "base/Error.h"

namespace standin {

// The kind is settled when a name is first used. References stay valid as accounts are added,
// because a map does not move its entries.
Account& Server::account(const std::string& name) {
    const auto [entry, isNew] = _accounts.try_emplace(name);
    Account& account = entry->second;
    if (isNew) {
        account.name = name;
        account.kind = name == Account::kVeteran ? AccountKind::Veteran : AccountKind::NewPlayer;
    }
    return account;
}

// Closed sessions can still be in the list, hence the search from the back for an open one.
Session& Server::session() const {
    const auto newest = std::ranges::find_if(_sessions.rbegin(), _sessions.rend(), &Session::isOpen);
    require(newest != _sessions.rend(), "no client is connected to the stand-in");
    return **newest;
}

bool Server::hasSession() const {
    return std::ranges::any_of(_sessions, &Session::isOpen);
}

void Server::cutLinks() {
    for (const auto& session : _sessions) session->close();
}

std::shared_ptr<Session> Server::accept() {
    if (refusesConnections) return nullptr;
    // Sessions closed earlier leave the list here. A link that shares ownership of one can still
    // fetch its last output.
    std::erase_if(_sessions, [](const auto& session) { return !session->isOpen(); });
    return _sessions.emplace_back(std::make_shared<Session>(*this));
}

void Server::handle(Session& session, std::string_view body) {
    const ContextPause alone;
    const TypeInfo& type = _script.catalogue().withId(wire::packetIdOf(body));
    const std::shared_ptr<void> request = type.create();
    wire::decodeBody(body, type, request.get());
    if (onRequest) onRequest(type);
    if (recordsRequests) requests.push_back({&type, request});
    // Comes after the hook and the recording, so a silent server still shows what it was sent.
    if (isSilent) return;

    const auto found = _overrides.find(type.packetId);
    if (found == _overrides.end()) return _script.answer(session, type, request.get());
    const Script::Handler handler = found->second;  // it may replace itself
    handler(session, request.get());
}

WebResponse Server::serve(const WebRequest& request) {
    if (recordsRequests) webRequests.push_back(request);
    // The status that remains if the script fails before its answer is assigned.
    WebResponse response{.status = 500};
    guard([&] {
        const ContextPause alone;
        response = _script.serve(*this, request);
        if (amendWebResponse) amendWebResponse(request, response);
    });
    return response;
}

}  // namespace standin
