/*
 * Plays the login over real TCP and HTTP against a server hosted in the same process, once by the
 * desktop road and once by the phone's, then cuts the link and waits for the re-entry. The
 * transport and the HTTP backend are installed before showLogo() sets the client going.
 */
#include <thread>

#include "Client.h"
#include "base/Clock.h"
#include "package/global/KingData.h"
#include "package/login/LoginEvents.h"
#include "package/login/LoginProtocol.h"
#include "package/login/LoginScreens.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Http.h"
#include "standin/Deployment.h"
#include "standin/Host.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/TestGame.h"

namespace {

/// Runs frames at about the speed of real time, which the sockets need.
bool waitUntil(TestGame& game, const std::function<bool()>& condition) {
    // The sleep is part of the condition, so each check gives the sockets 4 milliseconds of real
    // time while game time runs on towards the limit.
    return game.advanceUntil(
        [&] {
            std::this_thread::sleep_for(std::chrono::milliseconds(4));
            return condition();
        },
        25);
}

TEST(LoginOverSockets, BothRoadsReachTheGameAndSurviveACutLink) {
    for (const auto road : {standin::Road::Desktop, standin::Road::Phone}) {
        const VirtualClock serverClock;
        standin::Server server(serverClock);
        standin::Host host(server);
        Json settings = standin::clientSettings(server, road);
        TestGame game({.boot = Boot::Started, .settings = settings.set("IsUpdate", false).set("IsExt", false).dump()});
        CNetWork::get().setTransport(makeTcpTransport());
        HttpClient::get().setBackend(makeCurlBackend());

        showLogo();
        ASSERT_TRUE(waitUntil(game, [&] { return game.isVisible("sc_startBtn") && !game.isVisible("wt1"); }));
        if (road == standin::Road::Desktop) {
            game.type("eb_accountname", "veteran");
            game.tap("btn_create");
        } else {
            ASSERT_TRUE(waitUntil(game, [&] { return game.isOpen(UI::VersionBulletinView); }));
            game.tap("btn_close");
        }
        game.tap("btn_start");
        ASSERT_TRUE(waitUntil(game, [] { return KingData::get().getLevel() > 1; }));

        const Heard reconnections(Event::RECONNECTED);
        {
            // The host works on the server too, so the links are cut under its lock. The block
            // releases it before the wait, or the host could not serve the reconnection.
            const auto lock = host.lock();
            server.cutLinks();
        }
        EXPECT_TRUE(waitUntil(game, [&] { return reconnections.count() == 1; }));
        // The veteran had a role before this login, so the loss is answered by a re-entry.
        EXPECT_FALSE(game.sent<CS_ACCOUNT_RELOGIN>().empty());
    }
}

}  // namespace
