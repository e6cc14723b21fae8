#pragma once

#include <thread>

#include "Client.h"
#include "core/Config.h"
#include "platform/device/FileUtils.h"
#include "platform/net/Http.h"
#include "standin/Deployment.h"
#include "standin/Host.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "standin/features/UpdateServer.h"
#include "support/ScratchFolder.h"
#include "support/TestGame.h"

/// One phone over several runs of the client, and the update server that it talks to.
class UpdateFixture : public testing::Test {
protected:
    /// Ends the last run wherever it stands, and shows the logo of the next.
    void boot() {
        host.reset();
        game.reset();
        game.emplace(
            TestOptions{.boot = Boot::Started, .settings = settings.dump(), .writableFolder = device / "data"});
        game->server().state<standin::Release>() = release;
        game->server().amendWebResponse = [this](const standin::WebRequest& request, standin::WebResponse& response) {
            if (request.path.starts_with(standin::kUpdatePath)) onDownload(request, response);
        };
        if (overSockets) serveOverSockets();
        showLogo();
    }

    bool runUntil(const std::function<bool()>& condition) {
        const auto isDone = [&] {
            if (host && !HttpClient::get().isIdle()) std::this_thread::sleep_for(std::chrono::milliseconds(3));
            return condition();
        };
        return game->advanceUntil(isDone, 120);
    }
    bool runsToRestart() {
        return runUntil([] { return Director::get().isRestartRequested(); });
    }
    bool runsToLogin() {
        return runUntil([this] { return game->isVisible("btn_start"); });
    }
    bool runsToText(std::string_view text) {
        return runUntil([&] { return game->shows(text); });
    }

    /// The resource as the client would read it; "none" when there is none.
    static std::string inUse(std::string_view name) {
        return FileUtils::get().isFileExist(name) ? FileUtils::get().read(name) : "none";
    }

    ScratchFolder device;
    Json settings = Json::object({{"platform", "android"}, {"IsUpdate", true}});
    standin::Release release;
    bool overSockets = false;
    /// The answers for a file that are still to be spoilt, and the requests for it over all runs.
    std::map<std::string, int> corruptions, requests;
    std::optional<TestGame> game;
    std::optional<standin::Host> host;

private:
    void serveOverSockets() {
        host.emplace(game->server());
        HttpClient::get().setBackend(makeCurlBackend());
        Config::get().apply(standin::clientSettings(game->server(), standin::Road::Phone), "the stand-in");
    }

    void onDownload(const standin::WebRequest& request, standin::WebResponse& response) {
        const std::string name = request.path.substr(std::strlen(standin::kUpdatePath) + 1);
        ++requests[name];
        if (corruptions[name]-- > 0) response.body = "corrupted";
    }
};
