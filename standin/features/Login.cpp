/*
 * Leads a connection from the account to the game and pays two gifts that can be had once. logIn
 * checks the signature, the role requests follow, and letIn ends each successful way in by naming
 * the session and entering. Role remembers the created role and the session name, which a later
 * relogin has to repeat.
 */
#include "package/global/PlayerProtocol.h"
#include "package/login/LoginProtocol.h"
#include "platform/device/Md5.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Player.h"

namespace standin {

namespace {

constexpr int kRefused = 1;
constexpr ParamId<ItemCounts> kDownloadGift{252}, kRealNameGift{310};

struct Role {
    bool wasCreated = false;
    std::string session;
};

// A veteran has a role from the start, any other account only after CS_CREATE_PLAYER.
bool hasRole(Session& session) {
    return session.account().kind == AccountKind::Veteran || session.state<Role>().wasCreated;
}

void letIn(Session& session, LoginEntryMode mode) {
    Role& role = session.state<Role>();
    // Every entry gets the same session, as the answer that names a new one may be lost on a bad line.
    role.session = "session-1";
    // Only a first entry takes over the server's season; a relogin leaves the account's season as
    // it is.
    if (mode == LoginEntryMode::First) session.account().season = session.server().season;
    // Sent ahead of enter(), so that the client has its answer before whatever the entry itself
    // brings.
    session.send(SC_ENTER_GAME{0, role.session, mode});
    session.enter();
}

void logIn(Session& session, const CS_ACCOUNT_LOGIN& request) {
    // Either signature will do: the web token of the name, or the MD5 of name, time and key joined
    // in that order.
    const bool isSigned = request.sign == webTokenOf(request.userName) ||
                          request.sign == md5(fmt::format("{}{}{}", request.userName, request.time, kLoginKey));
    if (isSigned) session.logIn(request.userName);
    session.send(SC_ACCOUNT_LOGIN{LoginUserId("user-" + request.userName), isSigned ? 0 : kRefused});
}

void tellOfNewDay(Session& session) {
    session.send(SC_EVERYDAY_RESET_NOTICE{});
}

/// The parameters of the gifts that are paid: for the download and for a verified name.
struct GiftsTaken {
    std::set<int> params;
};

template <class Request>
void giveOnce(Script& script, ParamId<ItemCounts> gift) {
    script.on<Request>([gift](Session& session, const Request& request) {
        session.answerFromData(request);
        // insert reports true only for a gift not yet in the set, so a repeated request gets its
        // answer but no second award.
        if (session.state<GiftsTaken>().params.insert(gift.id).second) payAward(session, paramValue(gift));
    });
}

}  // namespace

void registerLogin(Script& script) {
    giveOnce<CS_GET_DOWNLOAD_GIFT>(script, kDownloadGift);
    giveOnce<CS_GET_FCM_AWARD>(script, kRealNameGift);
    script.onEnter([](Session& session) {
        if (session.state<GiftsTaken>().params.contains(kDownloadGift.id)) session.send(SC_DOWNLOAD_GIFT_STATE{1});
    });
    onNewDay<&tellOfNewDay>(script);
    script.onBeforeEntry<CS_ACCOUNT_LOGIN>(&logIn);
    script.onBeforeEntry<CS_ACCOUNT_PLAYER_LIST>([](Session& session, const auto&) {
        // The truth value serves as the length of the list: one role, or none.
        session.send(SC_ACCOUNT_PLAYER_LIST{std::vector<LoginRole>(hasRole(session), {Player(session).id()})});
    });
    script.onBeforeEntry<CS_CREATE_PLAYER>([](Session& session, const auto&) {
        session.state<Role>().wasCreated = true;
        session.send(SC_CREATE_PLAYER{});
        letIn(session, LoginEntryMode::First);
    });
    script.onBeforeEntry<CS_ACCOUNT_SELECT_PLAYER>(
        [](Session& session, const auto&) { letIn(session, LoginEntryMode::First); });
    script.onBeforeEntry<CS_ACCOUNT_RELOGIN>([](Session& session, const CS_ACCOUNT_RELOGIN& request) {
        session.logIn(request.userName);
        // letIn stored the name to compare with; on a mismatch the answer is a refusal and the
        // game is not entered.
        if (request.session == session.state<Role>().session) return letIn(session, LoginEntryMode::Again);
        session.send(SC_ENTER_GAME{kRefused, "", LoginEntryMode::Again});
    });
}

}  // namespace standin
