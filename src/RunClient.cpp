/*
 * Turns the command line into `ClientOptions` and runs one client after another with them.
 * `runOnce` builds a new `Client` each time, so a restart keeps the options but none of the state.
 * Errors that end a run travel as exceptions to `runClient`, which shows them and returns 1.
 */
#include <span>

#include "Client.h"
#include "base/Log.h"
#include "platform/device/Device.h"
#include "platform/device/FileUtils.h"

namespace {

constexpr std::string_view kUsage = "usage: vantrelle [--settings FILE] [--content FOLDER] [--data FOLDER]";

// Options come as pairs of name and value, starting after the program's name. With `--data /tmp/x`
// the writable folder becomes `/tmp/x/vantrelle`; a name without a value, or an unknown one,
// throws the usage text.
ClientOptions readOptions(std::span<char*> arguments) {
    const std::filesystem::path home = device::executableFolder();
    ClientOptions options{home / "content", device::userDataFolder("vantrelle")};
    std::optional<std::filesystem::path> settings;
    // A settings file beside the program is optional. Without one, and without `--settings`, the
    // settings stay an empty object.
    if (std::filesystem::exists(home / "settings.json")) settings = home / "settings.json";

    for (std::size_t i = 1; i < arguments.size(); i += 2) {
        const std::string_view name = arguments[i];
        require(i + 1 < arguments.size(), "{}", kUsage);
        if (name == "--settings")
            settings = arguments[i + 1];
        else if (name == "--content")
            options.contentFolder = arguments[i + 1];
        else if (name == "--data")  // a folder of our own inside it, because a repair wipes the writable folder
            options.writableFolder = std::filesystem::path(arguments[i + 1]) / "vantrelle";
        else
            fail("{}", kUsage);
    }
    // Checked after the loop, since `--content` may have replaced the default folder.
    require(std::filesystem::is_directory(options.contentFolder),
            "the game's content is missing: there is no folder {}", options.contentFolder.string());
    if (settings) {
        const auto text = readFile(*settings);
        // Set before the check, so that the error can name the file.
        options.settingsSource = settings->string();
        require(text, "cannot read {}", options.settingsSource);
        options.settings = Json::parse(*text, options.settingsSource);
    }
    return options;
}

/// Tells whether the run asked for another.
bool runOnce(const ClientOptions& options, void (*prepare)(Client&)) {
    Client client(options);
    // Runs before `start`, while services can still be replaced ahead of their first use there.
    if (prepare) prepare(client);
    client.start();
    // A failure while showing the logo is reported, and the main loop runs all the same.
    guard(showLogo);
    Director& director = Director::get();
    director.run();
    // Throwing turns the fault into exit code 1 and skips any restart.
    if (!director.getFault().empty()) fail("{}", director.getFault());
    return director.isRestartRequested();
}

}  // namespace

int runClient(int count, char** arguments, void (*prepare)(Client&)) {
    try {
        const ClientOptions options = readOptions({arguments, static_cast<std::size_t>(count)});
        while (runOnce(options, prepare)) logToConsole(LL_INFO, "restarting");
        return 0;
    } catch (const std::exception& error) {
        // Unwinding has already destroyed the client, so its `Logger` can no longer be used here.
        logToConsole(LL_ERROR, error.what());
        device::showFatalError("Vantrelle", error.what());
        return 1;
    }
}
