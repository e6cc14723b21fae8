/*
 * Lets the client read tables and layouts in advance and then changes the files on disk. Whatever
 * still gives the old content was read ahead, and whatever gives the new content was not. The
 * files are written to a scratch folder before the client is built on it, and that folder is
 * declared first so that it outlives the client.
 */
#include <thread>

#include "core/config/ConfigManager.h"
#include "core/managers/ReadAhead.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/LayoutLibrary.h"
#include "support/ScratchFolder.h"
#include "support/TestGame.h"

namespace {

struct AheadRow {
    int level = 0;
    FIELDS(level)
};
constexpr ConfigGetter<AheadRow> getSound{"sound"}, getBroken{"broken"};

// Runs frames until the reading has ended and the loader has nothing pending. The short sleep
// gives the loader's threads real time to work. At 50,000 frames of 2 milliseconds it gives up
// after no less than 100 seconds. The assertion leaves just this function, so the calling test
// goes on.
void readAllAhead(TestGame& game) {
    ReadAhead::get().start();
    for (int frames = 0; !ReadAhead::get().isDone() || LoaderPool::get().countPending() > 0; ++frames) {
        ASSERT_LT(frames, 50'000) << "it does not end";
        game.frames(1);
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
}

TEST(ReadAheadTest, ParsesWhatItCanAndEndsTheClientOverADamagedTable) {
    const ScratchFolder folder;
    const auto write = [&](const std::string& name, std::string_view text) {
        writeFile(folder / "package" / name, text);
    };
    write("config/sound.json", R"({"1": {"level": 7}})");
    write("config/broken.json", R"({"1": {"level": "high"}})");
    write("ui/maincity/maincity.ui", R"(<UI><Widget name="wt_read"/></UI>)");
    write("ui/Broken.ui", "<UI><Nonsense/></UI>");
    TestGame game({.boot = Boot::Started, .writableFolder = folder.path(), .backend = Backend::Dry});
    ConfigTables::get().add(getSound);
    ConfigTables::get().add(getBroken);

    readAllAhead(game);

    // A damaged table is recorded as a fault of the whole client and names the row.
    EXPECT_THAT(Director::get().getFault(), testing::HasSubstr("config/broken.json: row 1: level"));

    // Emptied, to show that they are not read again.
    write("config/sound.json", "{}");
    write("ui/maincity/maincity.ui", "<UI/>");
    EXPECT_EQ(getSound(1)->level, 7);
    // The path leaves out the maincity folder: the layout is found by its file name. The widget
    // wt_read proves that the old content is used.
    EXPECT_TRUE(WidgetManager::get().layouts().load("ui/maincity.ui")->instantiate()->findOptional("wt_read"));
    // What could not be parsed ahead fails again when it is asked for.
    EXPECT_THROW(getBroken(), Error);
    EXPECT_THROW(WidgetManager::get().layouts().load("ui/Broken.ui"), Error);
}

TEST(ReadAheadTest, TheCityComesFirstAndABudgetEndsIt) {
    const ScratchFolder folder;
    const auto write = [&](const std::string& name, std::string_view text) {
        writeFile(folder / "package/ui" / name, text);
    };
    // 400 layouts, more than the budget allows. By name they would come before maincity, so
    // finding that one read shows that it is put first.
    for (int number = 100; number < 500; ++number) write(fmt::format("A{}.ui", number), "<UI/>");
    TestGame game({.boot = Boot::Started, .writableFolder = folder.path(), .backend = Backend::Dry});
    readAllAhead(game);

    // Spoilt, to show which of them are not read again.
    for (const char* name : {"maincity/maincity.ui", "A499.ui"}) write(name, "<UI><Nonsense/></UI>");
    EXPECT_NO_THROW(WidgetManager::get().layouts().load("ui/maincity.ui"));
    // The last of the 400 was not reached. It is read now, in its spoilt form, and throws.
    EXPECT_THROW(WidgetManager::get().layouts().load("ui/A499.ui"), Error);
}

TEST(ReadAheadTest, ContentThatCannotBeListedDoesNotStopTheLogo) {
    const ScratchFolder folder;
    TestGame game({.boot = Boot::Started, .writableFolder = folder.path(), .backend = Backend::Dry});
    // Two layouts with one file name in different folders make listing them fail. Starting must
    // survive that, while a direct call to listLayouts still throws.
    for (const char* name : {"ui/one/Twin.ui", "ui/other/Twin.ui"}) writeFile(folder / "package" / name, "<UI/>");
    EXPECT_NO_THROW(ReadAhead::get().start());
    game.frames(5);
    EXPECT_THROW(WidgetManager::get().listLayouts(), Error);
}

}  // namespace
