#pragma once

#include <thread>

#include <gmock/gmock.h>

#include "base/Log.h"
#include "platform/net/ConnectProtocol.h"
#include "platform/net/Poll.h"
#include "standin/Server.h"
#include "support/SamplePackets.h"

/// A bare context and a stand-in that knows only the sample packets, for tests below the level of the client.
class NetFixture : public testing::Test {
protected:
    NetFixture() {
        Logger& logger = context.emplace<Logger>();
        logger.sink = [this](LogLevel, std::string_view line) { log.emplace_back(line); };
        logger.errorHandler = [this](std::string_view message, const StackTrace&) { log.emplace_back(message); };
    }
    // A test that expects log lines has to remove them with `takeLog`, or it fails here.
    ~NetFixture() override { EXPECT_THAT(log, testing::IsEmpty()); }

    std::vector<std::string> takeLog() { return std::exchange(log, {}); }

    /// Real sockets take real time.
    static bool pollUntil(const std::function<bool()>& condition) {
        // Polls before the first sleep, so a condition that already holds costs no wait; giving up
        // takes at least ten seconds.
        for (int i = 0; i < 10'000; ++i, std::this_thread::sleep_for(std::chrono::milliseconds(1))) {
            pollNetwork();
            if (condition()) return true;
        }
        return false;
    }

    // Declared before `context`, so that it outlives the logger that writes to it.
    std::vector<std::string> log;
    Context context;
    VirtualClock& clock = context.emplace<Clock, VirtualClock>();
    standin::Script script{standin::Catalogue(
        {&typeOf<CS_SYS_PING>(), &typeOf<SC_SYS_PING>(), &typeOf<CS_SAMPLE>(), &typeOf<SC_SAMPLE>()})};
    // Stays last because it is built from `clock` and `script`.
    standin::Server server{clock, script};
};
