#include <csignal>
#include <span>

#include "base/Error.h"
#include "base/Log.h"
#include "base/Text.h"
#include "platform/device/FileUtils.h"
#include "standin/Deployment.h"
#include "standin/Host.h"
#include "standin/Server.h"

namespace {

constexpr std::string_view kUsage =
    "usage: standin [--game-port N] [--web-port N] [--settings-file PATH] [--road phone] [--log requests]";

struct Options {
    int gamePort = 0, webPort = 0;
    std::string settingsFile;
    standin::Road road = standin::Road::Desktop;
    bool logsRequests = false;
};

std::optional<Options> readOptions(std::span<char*> arguments) {
    // Each turn of the loop takes a name and its value, so an odd count is refused before
    // `arguments[1]` could lie past the end.
    if (arguments.size() % 2) return std::nullopt;
    Options options;
    for (; !arguments.empty(); arguments = arguments.subspan(2)) {
        const std::string_view name = arguments[0];
        // A port whose value is no number matches no branch below, and so ends in the refusal.
        const std::optional<int> number = parseInt(arguments[1]);
        if (name == "--game-port" && number)
            options.gamePort = *number;
        else if (name == "--web-port" && number)
            options.webPort = *number;
        else if (name == "--settings-file")
            options.settingsFile = arguments[1];
        else if (name == "--road")
            options.road = arguments[1] == std::string_view("phone") ? standin::Road::Phone : standin::Road::Desktop;
        else if (name == "--log" && arguments[1] == std::string_view("requests"))
            options.logsRequests = true;
        else
            return std::nullopt;
    }
    return options;
}

void serveUntilSignalled(const Options& options) {
    // Blocked before any thread starts, so that they all leave these signals to `sigwait`.
    sigset_t signals;
    sigemptyset(&signals);
    for (const int signal : {SIGINT, SIGTERM, SIGHUP, SIGUSR1}) sigaddset(&signals, signal);
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);

    const SystemClock clock;
    standin::Server server(clock);
    server.recordsRequests = false;
    if (options.logsRequests) server.onRequest = [](const TypeInfo& type) { logToConsole(LL_INFO, type.packetName); };
    standin::Host host(server, options.gamePort, options.webPort);

    const std::string address =
        Json::object({{"address", server.address}, {"gamePort", server.gamePort}, {"webUrl", server.webUrl}}).dump();
    fmt::print("{}\n", address);
    // Into a pipe `stdout` is buffered, and without this a reader would wait for the addresses
    // while the program sits in `sigwait`.
    std::ignore = std::fflush(stdout);
    const std::string settings = standin::clientSettings(server, options.road).dump();
    require(options.settingsFile.empty() || writeFile(options.settingsFile, settings), "cannot write {}",
            options.settingsFile);

    // `SIGUSR1` cuts the links and waits again, while the other three signals end the loop. The
    // lock lasts for one turn, so it is not held during the wait.
    for (int signal = 0; sigwait(&signals, &signal) == 0 && signal == SIGUSR1;) {
        const auto lock = host.lock();
        server.cutLinks();
    }
}

}  // namespace

int main(int argc, char** argv) {
    const auto options = readOptions({argv + 1, argv + argc});
    if (!options) fmt::print(stderr, "{}\n", kUsage);
    return options && guard([&] { serveUntilSignalled(*options); }) ? EXIT_SUCCESS : EXIT_FAILURE;
}
