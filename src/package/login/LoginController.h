#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "package/global/GameData.h"
#include "platform/net/ConnectProtocol.h"

/// The entry point of logging in, reconnecting and going back to login.
class LoginController : public Controller<LoginController> {
public:
    void doBackLogin() { notBuilt("login"); }
    /// The waiting screen.
    void openDisconnectView() { notBuilt("login"); }
    void closeDisconnectView() { notBuilt("login"); }

private:
    void registerSocketHandler() override {
        handle<SC_CONNECT>([](const auto&) { notBuilt("login"); });
        handle<SC_DISCONNECT>([](const auto&) { notBuilt("login"); });
        handle<SC_SYS_PING>([](const auto& ping) { GameData::get().setServerTime(ping.serverTime); });
    }
};
