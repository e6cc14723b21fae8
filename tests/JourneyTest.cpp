// The journey that CI also plays with the real programs. Here it runs in memory and finds its widgets by name. Under
// `./dev journey` it writes its steps down, and tools/journey.py repeats them with mouse and keyboard.

#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/login/LoginProtocol.h"
#include "package/login/LoginScreens.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/onhook/OnHookProtocol.h"
#include "package/onhook/OnHookScreens.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/WidgetManager.h"
#include "standin/Server.h"
#include "support/TestGame.h"

namespace {

class Journey : public testing::Test {
protected:
    Journey() { _game.launch(); }
    ~Journey() override {
        const char* file = std::getenv("VANTRELLE_ROUTE");
        EXPECT_TRUE(!file || writeFile(file, _route));
    }

    void tap(std::string_view path) {
        std::optional<Vec2> point;
        const auto isReachable = [&] { return _game.isVisible(path) && (point = TestGame::reach(_game.find(path))); };
        await(path, isReachable);
        _game.settle();  // it may still be moving to its place
        await(path, isReachable);
        tapAt(*point);
    }

    void tapAt(Vec2 point) {
        note("tap {:.4f} {:.4f} {}", point.x / kPhone.width, 1 - point.y / kPhone.height,
             WidgetManager::get().hitTest(point)->getName());
        _game.tapAt(point);
    }

    void type(std::string_view path, std::string_view text) {
        // Keys are lost until the box has the focus; the second tap's line in the log shows that the first gave it.
        tap(path);
        tap(path);
        note("type {}", text);
        _game.type(path, text);
    }

    void cutLink() {
        note("cut");
        _game.server().cutLinks();
    }

    /// Like the next, this looks only at what came after the last thing that it waited for.
    void awaitScreen(UIName screen) {
        note("screen {}", screen.name);
        const std::string line = fmt::format("openUI:{}\n", screen.name);
        await(screen.name, [&] { return _game.log().find(line, _logSeen) != std::string::npos; });
        _logSeen = _game.log().find(line, _logSeen) + line.size();
    }

    template <Packet T>
    void awaitRequest() {
        note("request {}", T::kPacketName);
        const auto& requests = _game.server().requests;
        await(T::kPacketName, [&] {
            while (_requestsSeen < requests.size())
                if (requests[_requestsSeen++].type->packetId == T::kPacketId) return true;
            return false;
        });
    }

private:
    void await(std::string_view what, const std::function<bool()>& isThere) {
        constexpr double kPatience = 120;
        bool hasCome = false;
        _game.advanceUntil([&] { return hasCome = hasCome || isThere(); }, kPatience);
        if (!hasCome) fail("{} never came. The screen reads:\n{}", what, _game.screenText());
    }

    template <class... Args>
    void note(fmt::format_string<Args...> format, Args&&... args) {
        _route += fmt::format(format, std::forward<Args>(args)...) + '\n';
    }

    TestGame _game{{.boot = Boot::Started}};
    std::string _route;
    std::size_t _logSeen = 0, _requestsSeen = 0;
};

TEST_F(Journey, LeadsFromTheLoginOverAWonFightAndACutLinkToTheIdleAward) {
    awaitScreen(UI::LoginView);
    type("eb_accountname", "veteran");
    tap("btn_create");
    tap("btn_start");
    awaitRequest<CS_ACCOUNT_SELECT_PLAYER>();
    awaitScreen(UI::MainUIBottomView);

    tap("btn_challenge");
    awaitScreen(UI::OnHookEarningsView);
    tap("btn_go");
    tap("wt_panel.btn_challenge");
    tap("btn_battle");
    awaitRequest<CS_BATTLE>();
    awaitScreen(UI::BattleScene);
    tap("btn_x2");
    awaitRequest<CS_BATTLE_AWARD>();
    awaitScreen(UI::BattleSuccView);

    // That was a chapter's last boss. The victory closes by itself, and a few words lead on to the map.
    awaitScreen(UI::OnHookDialogView);
    tapAt({kPhone.width / 2, kPhone.height / 2});
    tap("btn_back");

    cutLink();
    awaitScreen(UI::DisconnectView);
    awaitRequest<CS_ACCOUNT_RELOGIN>();

    tap("btn_reward_anim");
    awaitRequest<CS_ON_HOOK_GET_AWARD>();
    awaitScreen(UI::OnHookFightResultView);
}

}  // namespace
