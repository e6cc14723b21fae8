#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "platform/net/ConnectProtocol.h"

/// The entry point of logging in, reconnecting and going back to login.
class LoginController : public Controller<LoginController> {
    void registerSocketHandler() override {
        handle<SC_CONNECT>([](const auto&) { notBuilt("login"); });
        handle<SC_DISCONNECT>([](const auto&) { notBuilt("login"); });
        handle<SC_SYS_PING>([](const auto&) { notBuilt("login"); });
    }
};
