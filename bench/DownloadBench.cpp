// The frames of a phone that fetches an update and then a pack, over real sockets, on the null back end.

#include <thread>

#include "Bench.h"
#include "Client.h"
#include "base/Clock.h"
#include "core/Config.h"
#include "package/global/KingData.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/hotupdate/HotUpdateController.h"
#include "platform/net/Http.h"
#include "standin/Deployment.h"
#include "standin/Host.h"
#include "standin/Server.h"
#include "standin/features/UpdateServer.h"
#include "support/ScratchFolder.h"
#include "support/TestGame.h"

namespace {

/// Half of a frame at 60 a second.
constexpr Goal kNoStall = under(8);

/// Many small files and a few large ones.
standin::Release::Files filesToFetch(int count) {
    standin::Release::Files files;
    // Every fiftieth file has 4 MB and the others 20 KB: 300 files make 6 large and 294 small
    // ones, about 30 MB, and 100 files about 10 MB.
    for (int i = 0; i < count; ++i)
        files[fmt::format("bench/{}/{}.bin", i % 10, i)] = std::string(i % 50 ? 20'000 : 4'000'000, char(i));
    return files;
}

/// The real back end, counting the requests that are under way.
struct CountingBackend : HttpBackend {
    void start(int id, HttpRequest request) override {
        // Counted before the request is passed on, so that the peak includes it.
        most = std::max(most, ++running);
        real->start(id, std::move(request));
    }
    void cancel(int id) override { real->cancel(id); }
    News poll() override {
        News news = real->poll();
        // A request counts as under way until poll reports its end, which is when the client
        // learns of it.
        running -= std::ssize(news.finished);
        return news;
    }

    std::unique_ptr<HttpBackend> real = makeCurlBackend();
    std::ptrdiff_t running = 0, most = 0;
};

// A client and the server it downloads from, in one process. The release is in place before the
// host starts, and the counting back end and the settings are set before the logo screen sets the
// client going.
class Phone {
public:
    explicit Phone(const standin::Release& release)
        : game({.boot = Boot::Started,
                .settings = R"({"platform": "android", "IsUpdate": true, "IsExt": true})",
                .writableFolder = _device / "data"}) {
        game.server().state<standin::Release>() = release;
        _host.emplace(game.server());
        auto backend = std::make_unique<CountingBackend>();
        // The client takes ownership of the back end below, so a plain pointer is kept for reading
        // the counts.
        http = backend.get();
        HttpClient::get().setBackend(std::move(backend));
        Config::get().apply(standin::clientSettings(game.server(), standin::Road::Phone), "the stand-in");
        showLogo();
    }

    /// The longest frame until then. It is timed by the wall, so that waiting for the disk or a lock counts.
    double runUntil(const std::function<bool()>& isDone) {
        const SystemClock wall;
        double longest = 0;
        for (const double begin = wall.elapsed(); !isDone();) {
            const double start = wall.elapsed();
            require(start - begin < 30, "the download does not end");
            game.frames(1);
            longest = std::max(longest, wall.elapsed() - start);
            // The pause gives the transfer time to move on and lies outside the measured span.
            // With no request under way, the frames follow each other directly.
            if (!HttpClient::get().isIdle()) std::this_thread::sleep_for(std::chrono::milliseconds(2));
        }
        return longest;
    }

private:
    // Declared before the game, whose writable folder lies in it: it has to exist first and go
    // last.
    ScratchFolder _device;

public:
    TestGame game;
    const CountingBackend* http = nullptr;

private:
    // Declared after the game, so that it is destroyed while the server it was given still exists.
    std::optional<standin::Host> _host;
};

Figures fetchUpdate() {
    standin::Release release;
    release.files = filesToFetch(300);
    Phone phone(release);
    // The result is dropped: the frames before the first request belong to the start of the
    // client, not to the download.
    phone.runUntil([&] { return phone.http->running > 0; });
    const double longest = phone.runUntil([] { return Director::get().isRestartRequested(); });
    return {longest, static_cast<double>(phone.http->most)};
}

Figures fetchPack() {
    standin::Release release;
    release.version = kSampleContentVersion;
    release.packs = {{"ext1", {.files = filesToFetch(100)}}};
    Phone phone(release);
    // Starting up is left out here as well; the measured span begins once the start button is
    // visible.
    phone.runUntil([&] { return phone.game.isVisible("btn_start"); });
    KingData::get().level = 10;
    HotUpdateController::get().checkExtUpdate();
    return {phone.runUntil([] { return DownloadExtLogic::get().hasExt("ext1"); })};
}

}  // namespace

BENCH(downloads) {
    // bestOf also takes the least of the second figure, so the goal of two files at a time has to
    // be met in all three runs.
    const Figures update = bestOf(3, fetchUpdate);
    report("Longest frame in an update of 300 files, 30 MB", update[0], Unit::Ms, kNoStall);
    report("  files at a time", update[1], Unit::Count, atLeast(2));
    report("Longest frame while a pack of 100 files comes", bestOf(3, fetchPack)[0], Unit::Ms, kNoStall);
}
