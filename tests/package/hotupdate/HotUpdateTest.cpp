/*
 * Plays the hot update through several runs of one simulated phone. A test sets up the release,
 * the spoilt answers or the device folder, calls boot(), runs the client until a text, a restart
 * request or the login appears, and then compares the files in use and the requests counted per
 * name. boot() hands the server a copy of the release, so changes to it must come before that
 * call. The device folder, the corruptions and the request counts outlast a boot, which lets a
 * later run resume what an earlier one left behind.
 */
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/UpdateFixture.h"
#include "package/hotupdate/VersionData.h"
#include "support/Steps.h"

namespace {

// The space, the umlaut and the # make the new file's name one that has to be escaped in a URL.
constexpr auto kChanged = "filterWord.txt", kNew = "new folder/ä #1.txt";
constexpr auto kFailed = "The update failed";

class HotUpdate : public UpdateFixture {
protected:
    HotUpdate() { release.files[kNew] = "new"; }
    /// Writing that file fails once, as on a full disk. Its draft goes with the failure.
    void fillDisk(const std::string& name) const {
        // The link needs an existing parent folder. Each write to /dev/full fails for lack of
        // space, so the link makes the client's draft of this file unwritable until the link
        // itself is removed.
        std::filesystem::create_directories((device / "data" / name).parent_path());
        std::filesystem::create_symlink("/dev/full", device / "data" / (name + ".part"));
    }
    static int localVersion() { return VersionData::get().getVersionInfo().value().packageVersion; }
};

TEST_F(HotUpdate, OverSocketsFetchesChangedNewAndCorruptedFilesAndStartsWithThem) {
    overSockets = true;
    corruptions[kChanged] = 2;
    boot();
    ASSERT_TRUE(runsToRestart());
    // The three are the changed file, the new one and ConfigHot.json; the version record and the
    // file list are not counted.
    EXPECT_THAT(game->text("lab_progress"), testing::HasSubstr("3/3"));

    boot();
    ASSERT_TRUE(runsToLogin());
    EXPECT_THAT(game->text("lab_version"), testing::HasSubstr("12400::12401"));
    for (const auto& [name, bytes] : release.files) EXPECT_EQ(inUse(name), bytes);
    // The host is stopped before the counts are read, so that no further request can change them.
    host.reset();
    // The version record is asked for once in each of the two runs, the changed file twice spoilt
    // and once good. The whole map is compared, so a request for another name would fail here too.
    const std::map<std::string, int> expected{
        {"version/version.json", 2}, {"version/fileMap.db", 1}, {kChanged, 3}, {kNew, 1}, {"ConfigHot.json", 1}};
    EXPECT_EQ(requests, expected);
}

TEST_F(HotUpdate, TheNewestRule) {
    struct Case {
        std::string_view local;
        int server;
        bool isNewest;
    };
    // A higher server version calls for an update, and so does one equal to originVersion: against
    // a local 20 with origin 10, server 10 is not the newest state but 9 is. A dirty record is not
    // the newest even at the same number, and an unusable number falls back to the sample content
    // version.
    const Case cases[] = {
        {R"("packageVersion": 20, "originVersion": 10)", 20, true},
        {R"("packageVersion": 20, "originVersion": 10)", 21, false},
        {R"("packageVersion": 20, "originVersion": 10)", 10, false},
        {R"("packageVersion": 20, "originVersion": 10)", 9, true},
        {R"("packageVersion": 20)", 19, true},
        {R"("packageVersion": 20, "dirty": true)", 20, false},
        {R"("packageVersion": "unusable")", kSampleContentVersion, true},
    };
    boot();
    for (const auto& [local, server, isNewest] : cases) {
        writeFile(device / "data/package/version/version.json",
                  fmt::format(R"({{"fileMapMd5": "", "extList": {{}}, {}}})", local));
        // A fresh object reads the record just written, so nothing loaded by boot() or by the case
        // before has a say.
        VersionData versions;
        versions.loadVersion();
        versions.setServerVersionInfo({.packageVersion = server});
        EXPECT_EQ(versions.checkIsNewest(), isNewest) << local << " against " << server;
    }
}

TEST_F(HotUpdate, AFullSaveKeepsTheOriginThePacksAndForeignKeys) {
    const auto record = device / "data/package/version/version.json";
    writeFile(record, R"({"packageVersion": 5, "fileMapMd5": "a", "extList": {"ext1": "1"}, "dirty": true, "own": 7})");
    boot();
    VersionData::get().setServerVersionInfo({.packageVersion = 6, .fileMapMd5 = "b", .extList = {{"ext1", "2"}}});
    VersionData::get().saveAllVersion();
    // The former version 5 becomes the origin and the dirty mark goes. ext1 stays at 1 although
    // the server names 2, because a pack's version is not part of this save. The text is compared
    // exactly, so the order of the keys counts as well.
    EXPECT_EQ(readFile(record),
              R"({"packageVersion":6,"fileMapMd5":"b","extList":{"ext1":"1"},"own":7,"originVersion":5})");
}

TEST_F(HotUpdate, AFileThatKeepsFailingNeverComesIntoUseAndTheRepairWipesTheRest) {
    release.files["empty.txt"] = "";
    // More spoilt answers than the client ever asks for in this run, so the file cannot succeed by
    // a retry.
    corruptions = {{"empty.txt", 100}};
    boot();
    ASSERT_TRUE(runsToText(kFailed)) << "a failed file counts even when it has no size";
    EXPECT_EQ(requests["empty.txt"], 4 + 3);
    EXPECT_EQ(inUse("empty.txt"), "none");
    // Files that arrived whole are used although the update failed, while the recorded version
    // stays the old one so that the update is still due.
    EXPECT_EQ(inUse(kNew), "new");
    EXPECT_EQ(localVersion(), kSampleContentVersion);

    confirm(*game);
    confirm(*game);
    EXPECT_TRUE(Director::get().isRestartRequested());
    EXPECT_FALSE(std::filesystem::exists(device / "data/package"));
    // After seven requests 93 spoilt answers would be left over for the next run.
    corruptions.clear();
    boot();
    EXPECT_EQ(HotUpdateController::get().getServerCdn(), "");
    EXPECT_TRUE(runsToRestart());
    EXPECT_EQ(inUse(kNew), "new");
}

TEST_F(HotUpdate, AFullDiskIsNamedAndCostsNothingThatHasArrived) {
    // Waits for the notice about saving and makes sure that it is not the general failure text.
    const auto failsToWrite = [&](const std::string& name) {
        game->expectError("cannot write");
        EXPECT_TRUE(runsToText("cannot be saved")) << name;
        EXPECT_FALSE(game->shows(kFailed));
    };
    fillDisk("downloadTmp/version/fileMap.db");
    boot();
    failsToWrite("the file list");
    // The next obstacle is laid before the confirmation, because confirming sets the update going
    // again.
    fillDisk(std::string("package/") + kNew);
    confirm(*game);
    failsToWrite("a file");
    EXPECT_EQ(requests[kNew], 1);
    fillDisk("package/version/version.json");
    confirm(*game);
    failsToWrite("the version");
    // The first copy was never saved and had to be fetched again. The changed file, checked at the
    // end, was saved and is fetched only once.
    EXPECT_EQ(requests[kNew], 2);
    confirm(*game);
    EXPECT_TRUE(runsToRestart());
    EXPECT_EQ(requests[kChanged], 1);
}

TEST_F(HotUpdate, ABadFileListEndsTheUpdateBeforeAnyFileIsFetched) {
    // Two names that point outside the folder, and the empty name, which stands for a spoilt file
    // list.
    for (const std::string name : {"../escape.txt", "/tmp/escape.txt", ""}) {
        // Each round starts from a plain release, so the bad name of the round before is gone.
        release = {};
        name.empty() ? void(corruptions["version/fileMap.db"] = 1) : void(release.files[name] = "evil");
        boot();
        game->expectError("read db error");
        EXPECT_TRUE(runsToText(kFailed)) << name;
    }
    // Counts names, not requests: over all three runs only the version record and the file list
    // were asked for.
    EXPECT_EQ(requests.size(), 2u);
}

TEST_F(HotUpdate, AnAnswerThatIsNoVersionRecordIsRetriedAndThenLeftToThePlayer) {
    // Four spoilt answers use up the tries made before the player is asked; the fifth request,
    // after the confirmation, gets a good one.
    corruptions["version/version.json"] = 4;
    boot();
    ASSERT_TRUE(runUntil([this] { return requests["version/version.json"] > 0; }));
    game->sdk().hasNetwork = false;  // too late for the notice that says so
    ASSERT_TRUE(runsToText("cannot be reached"));
    game->sdk().hasNetwork = true;
    EXPECT_EQ(requests["version/version.json"], 4);
    confirm(*game);
    EXPECT_TRUE(runsToRestart());
}

TEST_F(HotUpdate, AsksBeforeUsingMobileData) {
    // 3 << 19 is 1,572,864 bytes, which is 1.5 times 1,048,576 and so shows as 1.50 MB.
    release.files = {{kNew, std::string(3 << 19, 'x')}};
    boot();
    game->sdk().hasWifi = false;
    ASSERT_TRUE(runsToText("1.50 MB"));
    // Time passes without an answer from the player, to show that the download really waits.
    game->advance(2);
    EXPECT_EQ(requests[kNew], 0);
    confirm(*game);
    EXPECT_TRUE(runsToRestart());
}

// The folder is copied as it stands after each round of downloads, journals and all: that is what a kill leaves.
TEST_F(HotUpdate, KilledAtAnyStepItResumesWithNoDamagedFileInUse) {
    namespace fs = std::filesystem;
    for (int i = 0; i < 20; ++i) release.files[fmt::format("many/{}.txt", i)] = std::to_string(i);
    corruptions = {{kChanged, 2}, {"many/3.txt", 1}};
    boot();
    const std::string packaged = inUse(kChanged);
    int kills = 0;
    std::size_t lastProgress = 0;
    // Progress is the number of web requests plus one for the restart request. Whenever it
    // changes, the data folder is copied to a numbered folder beside it, but not before the first
    // update request. The restart therefore adds a last copy, of a finished update.
    ASSERT_TRUE(runUntil([&] {
        const std::size_t progress = game->server().webRequests.size() + Director::get().isRestartRequested();
        if (std::exchange(lastProgress, progress) != progress && !requests.empty())
            fs::copy(device / "data", device / std::to_string(kills++), fs::copy_options::recursive);
        return Director::get().isRestartRequested();
    }));
    ASSERT_GE(kills, 6);

    for (int kill = 0; kill < kills; ++kill) {
        // The client must be gone before its folder is replaced under it.
        game.reset();
        fs::remove_all(device / "data");
        fs::rename(device / std::to_string(kill), device / "data");
        // A half-written draft that the next start has to clear away, as the listing below checks.
        writeFile(device / "data/package/many/1.txt.part", "half");
        requests.clear();
        boot();
        EXPECT_THAT(FileUtils::get().list("many"), testing::Each(testing::EndsWith(".txt")));
        std::map<std::string, int> toFetch;
        for (const auto& [name, bytes] : release.files) {
            // A file may be new, missing or still the packaged one, but never half or spoilt.
            EXPECT_THAT(inUse(name), testing::AnyOf(bytes, "none", packaged)) << kill;
            // Noted before the run goes on: 1 for a file that is not yet the released one, 0 for
            // the rest. The spoilt answers were used up in the first run, so one request per file
            // must do.
            toFetch[name] = inUse(name) != bytes;
        }
        // A copy taken after the version was saved has nothing left to update and asks for no
        // restart.
        ASSERT_TRUE(localVersion() == release.version || runsToRestart()) << kill;
        for (const auto& [name, bytes] : release.files) {
            EXPECT_EQ(inUse(name), bytes) << kill;
            EXPECT_EQ(requests[name], toFetch[name]) << name << " after kill " << kill;
        }
    }
}

TEST_F(HotUpdate, ADamagedLocalListIsReplacedByThePackagedOne) {
    writeFile(device / "data/package/version/fileMap.db", "not a database");
    boot();
    game->expectError("read db error");
    EXPECT_TRUE(runsToRestart());
    // The version record, the file list and every released file, each name counted once.
    EXPECT_EQ(requests.size(), 2 + release.files.size());
}

TEST_F(HotUpdate, OverSocketsTheSmallPackComesFirstOnceAndAgainAfterARepair) {
    overSockets = true;
    settings.set("IsSmallPack", true);
    // With the version already in place, the pack is the only thing to fetch.
    release.version = kSampleContentVersion;
    corruptions["packdiff.zip"] = 5;
    boot();
    ASSERT_TRUE(runsToText("the download failed"));
    EXPECT_EQ(inUse("packs/small.txt"), "none");
    confirm(*game);
    ASSERT_TRUE(runsToRestart());
    EXPECT_EQ(inUse("packs/small.txt"), release.smallPack["packs/small.txt"]);

    boot();
    ASSERT_TRUE(runsToLogin());
    HotUpdateController::get().cleanFilesAndRestart();
    confirm(*game);
    EXPECT_EQ(inUse("packs/small.txt"), "none");
    boot();
    ASSERT_TRUE(runsToRestart());
    host.reset();
    // Five spoilt and one good answer in the first run, one more after the repair. The version was
    // asked for once in three runs, since a run that installs the pack restarts ahead of that
    // check.
    EXPECT_EQ(requests["packdiff.zip"], 5 + 1 + 1);
    EXPECT_EQ(requests["version/version.json"], 1);
}

TEST_F(HotUpdate, AFullDiskDoesNotFetchTheSmallPackOverAndOver) {
    settings.set("IsSmallPack", true);
    fillDisk("downloadTmp/packdiff.zip");
    // The first obstacle stops the archive from being saved, the second a file unpacked from it,
    // which gives one failure for each of the two fetches below.
    fillDisk("package/packs/small.txt");
    boot();
    game->expectError("cannot write");
    for (const int fetched : {1, 2}) {
        ASSERT_TRUE(runsToText("cannot be saved"));
        EXPECT_EQ(requests["packdiff.zip"], fetched);
        confirm(*game);
    }
    EXPECT_TRUE(runsToRestart());
}

}  // namespace
