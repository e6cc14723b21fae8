// The way from a desktop client's start into the city, with nothing cached and every picture and glyph really made.

#include "Bench.h"
#include "Client.h"
#include "base/Clock.h"
#include "base/Log.h"
#include "package/loading/LoadingScreens.h"
#include "package/login/LoginScreens.h"
#include "platform/device/Device.h"
#include "platform/engine/Scheduler.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "support/ScratchFolder.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

namespace {

constexpr double kLogoSeconds = 1;

/// What the system takes to load the real program and its libraries. It gets no further than its usage line.
Figures loadProgram() {
    const std::string command = fmt::format("exec '{}/vantrelle' - 2>/dev/null", device::executableFolder().string());
    const SystemClock clock;
    const double start = clock.elapsed();
    require(WEXITSTATUS(std::system(command.c_str())) == EXIT_FAILURE, "the client did not run");
    return {clock.elapsed() - start};
}

/// The client's own frame loop on the real clock, until it has drawn the login screen that takes input.
Figures runToLogin(const Json& settings) {
    const ScratchFolder data;
    const SystemClock clock;
    const double start = clock.elapsed();
    Client client({sourceRoot() / "content", data.path(), settings, "the stand-in", Backend::Dry});
    Logger::get().sink = [](LogLevel, std::string_view) {};
    client.start();
    const double untilLogo = clock.elapsed() - start;
    showLogo();
    Scheduler::get().schedule(detached([&, hasLoaded = false](double) mutable {
        require(clock.elapsed() - start < 30, "the login screen does not come");
        const bool isLoading = Game().UI.getIsOpenUI(UI::LoadingView);
        hasLoaded |= isLoading;
        if (hasLoaded && !isLoading && Director::get().isFrameComplete()) Director::get().end();
    }));
    Logger::get().errorHandler = [](std::string_view, const StackTrace&) { Director::get().end(); };
    Director::get().run();
    require(Game().UI.getIsOpenUI(UI::LoginView) && !Game().UI.getIsOpenUI(UI::LoadingView), "the start failed");
    return {clock.elapsed() - start - kLogoSeconds, untilLogo};
}

}  // namespace

BENCH(start) {
    const VirtualClock clock;
    const Json settings = standin::clientSettings(standin::Server(clock), standin::Road::Desktop);
    const double loading = bestOf(3, loadProgram)[0];
    const Figures running = bestOf(2, [&] { return inOwnProcess([&] { return runToLogin(settings); }); });
    report("To the login screen, beyond the logo's second; without a window", loading + running[0], Unit::Ms,
           under(300));
    report("  of which loading the program and its libraries", loading, Unit::Ms);
    report("  and until the logo stands", running[1], Unit::Ms);
}

BENCH(city) {
    TestGame game;
    game.advance(5);
    report("A frame", timeOf([&] { game.frames(1); }), Unit::Ms, under(0.2));
}
