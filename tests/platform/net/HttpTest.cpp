/*
 * Sends requests and downloads to a scripted web server, once through an in-memory backend and
 * once over loopback. Each path under /files/ answers with its own text, so a test can work out
 * the right content and its MD5 beforehand. Answers arrive while pollUntil runs, which is why
 * tests start the work first and then poll for the result.
 */
#include "platform/device/FileUtils.h"
#include "platform/device/Md5.h"
#include "platform/net/Downloader.h"
#include "standin/Host.h"
#include "support/NetFixture.h"
#include "support/ScratchFolder.h"

using namespace testing;
using standin::WebRequest;
using standin::WebResponse;

namespace {

/// Every test runs in memory and over loopback, which keeps the two alike.
class HttpTest : public NetFixture, public WithParamInterface<bool> {
protected:
    HttpTest() {
        script.route("/files/", [](auto&, const WebRequest& request) { return WebResponse{request.path}; });
        // Spells out the method, the fields and then the files as the server understood them, so
        // that one string comparison checks the whole request.
        script.route("/files/echo", [](auto&, const WebRequest& request) {
            std::string text = request.isPost ? "POST" : "GET";
            for (const auto& [name, value] : request.fields) text += fmt::format(" {}:{}", name, value);
            for (const auto& [name, file] : request.files)
                text += fmt::format(" {}:{}:{}", name, file.name, file.bytes);
            return WebResponse{text};
        });
        if (GetParam())
            host.emplace(server);
        else
            HttpClient::get().setBackend(server.makeHttpBackend());
    }

    // Turns the asynchronous call into a plain one. The answer must not come from within send, so
    // it is checked to be empty before polling; if polling gives up, value() throws and the test
    // fails.
    static HttpResponse fetch(HttpRequest request) {
        std::optional<HttpResponse> answer;
        HttpClient::get().send(std::move(request), detached([&](const HttpResponse& response) { answer = response; }));
        EXPECT_FALSE(answer);
        pollUntil([&] { return answer.has_value(); });
        return answer.value();
    }

    ScratchFolder folder;
    std::optional<standin::Host> host;
};

TEST_P(HttpTest, GetsPostsAndUploads) {
    const std::string url = server.webUrl + "/files/echo";
    // The values contain the characters that forms treat specially. "%41" must arrive as it is:
    // decoded once too often it would become "A".
    const std::string form = formEncode({{"a", "1 + 1&b=云"}, {"c", "%41"}});
    writeFile(folder / "voice.ogg", "bytes");
    EXPECT_EQ(fetch({.url = url + "?" + form}).body, "GET a:1 + 1&b=云 c:%41");
    EXPECT_EQ(fetch({.method = HttpRequest::Method::Post, .url = url, .body = form}).body, "POST a:1 + 1&b=云 c:%41");
    // No method is given here, yet an upload has to go out as a POST.
    EXPECT_EQ(fetch({.url = url, .upload = {{"file", folder / "voice.ogg", {{"id", "4"}}}}}).body,
              "POST id:4 file:voice.ogg:bytes");

    EXPECT_EQ(fetch({.url = server.webUrl + "/nothing"}).status, 404);
    EXPECT_EQ(fetch({.url = url, .upload = {{"file", folder / "missing"}}}).status, 0);
    EXPECT_EQ(fetch({.url = "file://" + (folder / "voice.ogg").string()}).status, 0);
}

TEST_P(HttpTest, DownloadsReplaceOnlyWithWholeAndRightFiles) {
    std::map<std::string, bool> finished;
    std::set<std::string> notWritten;
    int progressEvents = 0;
    Downloader& downloader = Downloader::getInstance();
    downloader.registerScriptHandler(detached([&](const DownloadEvent& event) {
        if (event.status == DownloadEvent::Status::Finished)
            finished[event.filename] = event.ret;
        else
            progressEvents += event.downloadedSize > 0;
        // Kept apart from the result, so that a failure to store can be told from a failed
        // transfer.
        if (event.storageFailed) notWritten.insert(event.filename);
    }));
    for (const char* name : {"gone", "spoilt"}) writeFile(folder / name, "old");
    // Three downloads must fail: one gets a 404, one gets content that does not match its MD5, and
    // one needs a folder "gone" where a file of that name stands.
    downloader.pushFile(folder / "gone", server.webUrl + "/nothing");
    downloader.pushFile(folder / "spoilt", server.webUrl + "/files/x", md5("other"));
    downloader.pushFile(folder / "gone/blocked", server.webUrl + "/files/x");
    downloader.start();
    // These are pushed after start, so a running downloader must pick up new work as well. The
    // server answers with the path, hence md5(path).
    for (int i = 0; i < 20; ++i) {
        const std::string path = fmt::format("/files/{}", i);
        downloader.pushFile(folder / fmt::format("new/{}", i), server.webUrl + path, md5(path));
    }

    // 3 that fail and 20 that succeed; failures have to be reported as finished too, or this would
    // time out.
    ASSERT_TRUE(pollUntil([&] { return finished.size() == 23; }));
    EXPECT_THAT(finished, Contains(Pair(_, true)).Times(20));
    EXPECT_THAT(notWritten, ElementsAre(folder / "gone/blocked"));
    EXPECT_THAT(takeLog(), GetParam() ? SizeIs(0) : SizeIs(1)) << "a worker thread logs to the console";
    EXPECT_GE(progressEvents, 20);
    EXPECT_EQ(readFile(folder / "new/19"), "/files/19");
    EXPECT_EQ(readFile(folder / "gone"), "old");
    EXPECT_EQ(readFile(folder / "spoilt"), "old");
    // The 20 new files with "gone" and "spoilt" make 22, so no partly written file may be left
    // behind.
    EXPECT_THAT(FileUtils(folder.path(), folder.path()).list(""), SizeIs(22));
}

// The first event destroys the downloader from inside its own handler. The other 19 transfers must
// then neither call the handler again nor bring the downloader back.
TEST_P(HttpTest, TheHandlerMayDestroyTheDownloader) {
    int events = 0;
    Downloader::getInstance().registerScriptHandler(detached([&] {
        ++events;
        Downloader::destroyInstance();
    }));
    for (int i = 0; i < 20; ++i) Downloader::get().pushFile(folder / std::to_string(i), server.webUrl + "/files/x");
    Downloader::get().start();
    // Waiting for the client rather than for events gives late answers their chance to arrive
    // before the count is checked.
    ASSERT_TRUE(pollUntil([] { return HttpClient::get().isIdle(); }));
    EXPECT_EQ(events, 1);
    EXPECT_FALSE(Downloader::tryGet());
    context.remove(typeKey<HttpClient>());  // its worker must be done with the folder
}

INSTANTIATE_TEST_SUITE_P(, HttpTest, Bool(), [](const auto& info) { return info.param ? "Loopback" : "InMemory"; });

}  // namespace
