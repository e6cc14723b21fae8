/*
 * Plays the download of extension packs against a sample release and checks what is fetched, what
 * is recorded and what is fetched again. `startAtLevel` boots the client, waits for the login and
 * sets the level, which decides the packs that are due; `runsToLastPack` then waits for the queue
 * to end. `requests` counts how often each file was asked for, `inUse` gives the content the
 * client would load and `installed` names the packs recorded as complete. Booting again within a
 * test acts as a restart with the device's files kept.
 */
#include "base/Ranges.h"
#include "package/global/KingData.h"
#include "package/hotupdate/DownloadExtLogic.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/hotupdate/UpdateFixture.h"
#include "package/hotupdate/VersionData.h"

using testing::ElementsAre;

namespace {

class ExtensionPack : public UpdateFixture {
protected:
    ExtensionPack() {
        settings.set("IsExt", true);
        release.version = kSampleContentVersion;
        // The packs cover different shapes: loose files, a map of 3 by 2 tiles with a declared
        // size of 1000, and `ext92` with nothing to fetch.
        release.packs = {{"ext1", {.files = {{"a.txt", "a"}, {"b.txt", "b"}}}},
                         {"ext2", {.maps = {{"map/7", "abc", 1000, 3, 2}}}},
                         {"ext51", {.files = {{"c.txt", "c"}}}},
                         {"ext61", {.files = {{"d.txt", "d"}}}},
                         {"ext92", {}}};
    }

    void startAtLevel(int level) {
        boot();
        ASSERT_TRUE(runsToLogin());
        reachLevel(level);
    }
    // The level is assigned directly, so the check for due packs has to be called by hand.
    static void reachLevel(int level) {
        KingData::get().level = level;
        HotUpdateController::get().checkExtUpdate();
    }
    bool runsToLastPack() {
        return runUntil([] { return packs().isDownloadFinish(); });
    }
    static DownloadExtLogic& packs() { return DownloadExtLogic::get(); }
    static std::vector<std::string> installed() { return keysOf(VersionData::get().getVersionInfo()->extList); }
};

TEST_F(ExtensionPack, OverSocketsPacksFollowOneAnotherAsTheLevelAllows) {
    overSockets = true;
    // The first two deliveries of `a.txt` arrive damaged, so the pack can be completed only by
    // asking again.
    corruptions["a.txt"] = 2;
    startAtLevel(1);
    // At level 1 no pack is due, so the download counts as finished although nothing has been
    // fetched.
    EXPECT_TRUE(packs().isDownloadFinish());
    EXPECT_TRUE(packs().isAllExtNotDownload());
    EXPECT_FALSE(ExtensionPacks::get().hasExtEffect("E24161_QM"));
    EXPECT_TRUE(ExtensionPacks::get().hasExtEffect("E44_QM"));

    reachLevel(10);
    ASSERT_TRUE(runsToLastPack());
    EXPECT_THAT(installed(), ElementsAre("ext1", "ext2", "ext51", "ext92"));
    EXPECT_EQ(inUse("a.txt"), "a");
    // Three columns by two rows make six tiles, `pic3_2` being the last.
    EXPECT_EQ(FileUtils::get().list("map/7/front").size(), 6u);
    EXPECT_EQ(inUse("map/7/front/pic3_2.csprite"), "tile");
    EXPECT_TRUE(ExtensionPacks::get().hasExtEffect("E24161_QM"));
    EXPECT_TRUE(std::filesystem::exists(device / "data/package/ext/fileMap_ext92.db"))
        << "a pack with no file to fetch";

    startAtLevel(15);
    ASSERT_TRUE(runsToLastPack());
    host.reset();
    EXPECT_EQ(inUse("d.txt"), "d");
    // Still one after the second start: an installed pack does not ask for its list again.
    EXPECT_EQ(requests["ext/fileMap_ext1.db"], 1);
}

TEST_F(ExtensionPack, ANewVersionFetchesOnlyWhatChangedWhicheverDownloadMeetsItFirst) {
    startAtLevel(2);
    ASSERT_TRUE(runsToLastPack());
    // In the first round only the packs change. In the second the release does too, so the update
    // before the login fetches the changed file, and `b.txt` goes from `bb` to `bbb`.
    for (const bool withUpdate : {false, true}) {
        requests.clear();
        release.packs["ext1"].version += "1";
        release.packs["ext1"].files["b.txt"] += "b";
        release.packs["ext2"].version += "1";
        release.packs["ext2"].maps[0].md5 += "d";
        if (withUpdate) {
            ++release.version;
            boot();
            ASSERT_TRUE(runsToRestart());
            EXPECT_EQ(inUse("b.txt"), "bbb");
        }
        startAtLevel(2);
        // A pack of an older version does not count as present, even when its changed file has
        // already arrived.
        EXPECT_FALSE(packs().hasExt("ext1"));
        ASSERT_TRUE(runsToLastPack());
        EXPECT_TRUE(packs().hasExt("ext1"));
        EXPECT_EQ(requests["a.txt"], 0);
        EXPECT_EQ(requests["b.txt"], 1);
        EXPECT_EQ(requests["map/7/front/pic1_1.csprite"], 1);
    }
}

TEST_F(ExtensionPack, AFailedOrInterruptedPassRecordsNothingAndIsTakenUpAgain) {
    // The list arrives damaged once and `b.txt` four times, after which the pass gives up without
    // recording the pack.
    corruptions = {{"ext/fileMap_ext1.db", 1}, {"b.txt", 4}};
    startAtLevel(2);
    game->expectError("read db error");
    ASSERT_TRUE(runUntil([&] { return requests["b.txt"] == 4; }));
    game->advance(5);
    EXPECT_EQ(inUse("b.txt"), "none");
    EXPECT_THAT(installed(), ElementsAre());

    ASSERT_TRUE(runUntil([] { return inUse("map/7/front/pic1_1.csprite") == "tile"; }));
    // The second pass keeps the `a.txt` of the failed one.
    EXPECT_EQ(requests["a.txt"], 1);
    // The total is the size declared for the map, and the 4 is the length of the one tile
    // received, `tile`.
    EXPECT_EQ(packs().getAllDownSize(), 1000);
    EXPECT_EQ(packs().getHasDownSize(), 4);

    // Restarted while `ext2` is still under way, so only `ext1` has been recorded.
    startAtLevel(2);
    EXPECT_THAT(installed(), ElementsAre("ext1"));
    ASSERT_TRUE(runsToLastPack());
    EXPECT_THAT(installed(), ElementsAre("ext1", "ext2"));
}

TEST_F(ExtensionPack, ALostFileOrListBringsThePackAgain) {
    startAtLevel(10);
    ASSERT_TRUE(runsToLastPack());
    // The pack stays recorded as installed; asking for an effect is what brings the lost file
    // back.
    std::filesystem::remove(device / "data/package/c.txt");
    ExtensionPacks::get().downloadExtByEffectId("E24161_QM");
    ASSERT_TRUE(runsToLastPack());
    EXPECT_EQ(inUse("c.txt"), "c");

    std::filesystem::remove(device / "data/package/ext/fileMap_ext1.db");
    // Level 1 makes no pack due, so `ext1`, dropped for its missing list, is not fetched again
    // before the check.
    startAtLevel(1);
    EXPECT_THAT(installed(), ElementsAre("ext2", "ext51", "ext92"));
}

TEST_F(ExtensionPack, WaitersAreCalledASecondApartAndADestroyedOneKeepsItsTurn) {
    startAtLevel(2);
    std::string called;
    const Ref<Object> waiters[] = {make<Object>(), make<Object>(), make<Object>(), make<Object>()};
    // The turns go to a, b and c, since d is removed. The destroyed b stays silent but uses up its
    // second, so two seconds give only `a` and c follows in the next two.
    for (int i = 0; i < 4; ++i)
        packs().addDownloadCallbackFun("ext1", waiters[i]->whileAlive([&, i] { called += "abcd"[i]; }),
                                       waiters[i].get());
    waiters[1]->destroy();
    packs().removeDownloadCallback("ext1", waiters[3].get());
    ASSERT_TRUE(runUntil([] { return packs().hasExt("ext1"); }));
    game->advance(2);
    EXPECT_EQ(called, "a");
    game->advance(2);
    EXPECT_EQ(called, "ac");
}

TEST_F(ExtensionPack, EnteringStartsThemAndASeasonedPlayerWithNoneIsTold) {
    boot();
    ASSERT_TRUE(runsToLogin());
    // Entering the game starts the download without the test calling the check.
    game->enter("veteran");
    game->advance(4);
    EXPECT_EQ(inUse("a.txt"), "a");
    EXPECT_FALSE(game->shows("while you play"));
    game->advance(2);
    EXPECT_TRUE(game->shows("while you play"));
}

}  // namespace
