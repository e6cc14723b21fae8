#pragma once

#include <filesystem>

#include "base/Context.h"
#include "base/Json.h"
#include "platform/engine/Director.h"

struct ClientOptions {
    std::filesystem::path contentFolder, writableFolder;
    /// What the settings file holds, and its name for error messages.
    Json settings = Json::object();
    std::string settingsSource = "settings";
    Backend backend = Backend::Window;
    /// In place of the window size that the settings choose.
    std::optional<Size> frameSize;
};

/// One run of the game, off which all state hangs. Between construction and `start`, a test or a stand-in may provide
/// its own clock, random generator, transport or native bridge.
class Client : public Context {
public:
    /// Throws when the settings are bad.
    explicit Client(ClientOptions options);
    ~Client() override;

    /// Everything up to the logo: the view, the root scene, the game object, the registry of features.
    void start();

private:
    void initGLView();

    ClientOptions _options;
};

/// Shows the logo and, a second later, hands over to the login screen.
void showLogo();

/// The whole program: runs clients until one ends without asking for a restart. `prepare` sees each before it starts.
int runClient(int count, char** arguments, void (*prepare)(Client&) = nullptr);
