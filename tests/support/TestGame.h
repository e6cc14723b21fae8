#pragma once

#include <filesystem>

#include "base/Json.h"
#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "core/net/Network.h"
#include "platform/engine/Input.h"
#include "standin/Season.h"

class Client;
class KeyValueStore;
class ModuleDefine;
enum class Backend;
class VirtualClock;
namespace standin {
class PhoneSdk;
class Server;
}  // namespace standin

using standin::Season;

/// The tall phone has a notch: it runs iOS, also where the settings are a desktop's.
inline constexpr Size kPhone{720, 1280}, kTallPhone{1125, 2436}, kTablet{960, 1280};

/// How far a test's client has come when the test begins.
enum class Boot {
    /// Settings and platform only: the test may provide its own services, and then calls `start`.
    Constructed,
    /// The frame runs, but no controller exists.
    Started,
    /// Every controller exists; nothing is connected.
    Loaded,
    /// In the game as a new player.
    NewPlayer,
    /// In the game with everything unlocked.
    Veteran,
};

struct TestOptions {
    Boot boot = Boot::Veteran;
    Size screen = kPhone;
    /// Of the sample events.
    Season season = Season::Opening;
    /// JSON, over those of a desktop build with no tutorial. With a phone as "platform" the client has the stand-in's
    /// SDK and web services, but no update unless the settings ask for it.
    std::string settings = "{}";
    /// Registers the test's own controllers and screens, before the controllers are created.
    void (*registerMore)(ModuleDefine&) = nullptr;
    /// In place of a fresh one that is deleted afterwards; for a test of what survives a restart.
    std::filesystem::path writableFolder;
    /// In place of the null back end, or the software one under `./dev shots`.
    std::optional<Backend> backend;
};

/// The real client without a display, on a virtual clock, against the stand-in through the real codec. An error or a
/// warning in the log fails the test unless it was expected.
class TestGame {
public:
    explicit TestGame(TestOptions options = {});
    TestGame(const TestGame&) = delete;
    ~TestGame();

    /// The steps of `Boot`, for a test that began earlier.
    void start();
    void loadFeatures();
    /// Logs in and enters, past the login screen.
    void enter(std::string_view account);
    /// The player's way from `Boot::Started`: logo, update and loading, until the login screen waits.
    void launch();
    /// A restart. The new client is as far as `Boot::Constructed`; server, clock, files and stored values stay.
    void endClient();
    void makeClient();

    // Time, at 60 frames a second.
    void frames(int count);
    /// One of any length, not drawn.
    void frame(double delta);
    void advance(double seconds);
    /// Moves the clocks a long way in one frame. The heartbeat does not time out over it.
    void jump(double seconds);
    /// Long enough for replies, opening animations and a confirmation's delayed callback.
    void settle() { advance(0.5); }
    /// False when the condition has not come true in that time.
    bool advanceUntil(const std::function<bool()>& condition, double limit = 30);

    // The screen. A path is a widget's name or "outer.inner"; the topmost view that shows such a widget answers.
    template <class T = Widget>
    Ref<T> find(std::string_view path) const {
        const Ref<T> widget = findWidget(path).template as<T>();
        require(widget, "{} is no {}", path, T::kType);
        return widget;
    }
    /// Every visible widget of that name, in reading order: the same button of each row, say.
    std::vector<Ref<Widget>> findAll(std::string_view name) const;
    bool isVisible(std::string_view path) const { return static_cast<bool>(tryFindWidget(path)); }
    /// The text of a label, or of the labels inside another widget, without markup.
    std::string text(std::string_view path) const { return text(findWidget(path)); }
    static std::string text(const Ref<Widget>& widget);
    /// Every visible text, a line each.
    std::string screenText() const;
    bool shows(std::string_view text) const { return screenText().find(text) != std::string::npos; }
    bool isOpen(UIName screen) const { return Game().UI.getIsOpenUI(screen); }
    /// Under `./dev shots`, writes the screen to build/shots/<name>.png.
    void shot(std::string_view name);

    // The player. A touch goes through the real hit test, so a hidden or covered widget fails the test.
    /// Scrolls the widget into view, taps it and runs a few frames, enough for the stand-in's reply.
    void tap(std::string_view path) { tap(findWidget(path)); }
    void tap(const Ref<Widget>& widget);
    /// Taps the topmost label that reads exactly so.
    void tapText(std::string_view text);
    void tapAt(Vec2 screenPoint) { holdAt(screenPoint, 0); }
    void longPress(const Ref<Widget>& widget, double seconds = 1) { holdAt(touchPoint(widget), seconds); }
    void drag(Vec2 from, Vec2 to, double seconds = 0.25);
    void drag(const Ref<Widget>& from, const Ref<Widget>& to) { drag(touchPoint(from), to->getScreenRect().center()); }
    /// Replaces what an edit box holds.
    void type(std::string_view path, std::string_view text);
    void press(KeyCode key);
    /// A point at which a touch reaches the widget, if there is one.
    static std::optional<Vec2> reach(const Ref<Widget>& widget);

    // The server.
    standin::Server& server() const;
    /// Of a client on a phone.
    standin::PhoneSdk& sdk() const;
    /// Through the codec to its handler, at once.
    template <Packet T>
    void push(const T& packet) {
        Network::get().deliver(packet);
    }
    /// The requests of that kind since entering, or since `clearSent`.
    template <Packet T>
    std::vector<T> sent() const {
        std::vector<T> packets;
        for (const auto& [name, json] : _sent)
            if (name == T::kPacketName) packets.push_back(fromJson<T>(json));
        return packets;
    }
    /// The last such request as JSON text; empty when there was none.
    template <Packet T>
    std::string lastSent() const {
        const std::vector<T> packets = sent<T>();
        return packets.empty() ? "" : toJson(packets.back()).dump();
    }
    void clearSent() { _sent.clear(); }

    /// Puts rows, as JSON text, in place of a whole table.
    void setTable(std::string_view name, std::string_view rows);

    // The log.
    /// Errors and warnings that contain the text are now allowed, and at least one must come.
    void expectError(std::string text) { _expected.emplace(std::move(text), 0); }
    /// For tests of hostile input.
    void ignoreErrors();
    /// Every line so far, of any level.
    const std::string& log() const { return _log; }

    Client& client() const { return *_client; }
    VirtualClock& clock() const { return *_clock; }

private:
    void holdAt(Vec2 point, double seconds);
    Vec2 touchPoint(const Ref<Widget>& widget);
    Ref<Widget> tryFindWidget(std::string_view path) const;
    Ref<Widget> findWidget(std::string_view path) const;
    void onLogLine(bool isFault, std::string_view line);

    TestOptions _options;
    std::filesystem::path _ownFolder;
    std::string _log;
    std::map<std::string, int> _expected;
    bool _ignoresErrors = false;
    std::vector<std::pair<std::string_view, Json>> _sent;
    std::shared_ptr<VirtualClock> _clock;
    std::shared_ptr<standin::Server> _server;
    std::shared_ptr<KeyValueStore> _store;
    std::unique_ptr<Client> _client;
};
