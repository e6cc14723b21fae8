/*
 * Tests the device layer on real files in a scratch folder: the key-value store, MD5, zip
 * archives, the database, voice encoding, packaged files and the native bridge. The fixture gives
 * each test its own folder and Context, so no test sees what another has written. Much of the
 * input is damaged, missing or hostile on purpose, and the tests check both that it is refused and
 * that nothing is left behind.
 */
#include "base/Log.h"
#include "platform/device/Database.h"
#include "platform/device/Device.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "platform/device/Md5.h"
#include "platform/device/NativeBridge.h"
#include "platform/device/Voice.h"
#include "platform/device/Zip.h"
#include "support/ScratchFolder.h"

using namespace testing;
namespace fs = std::filesystem;

namespace {

class DeviceTest : public Test {
protected:
    ScratchFolder folder;
    Context context;
};

TEST_F(DeviceTest, StoredValuesOutliveTheRunAHalfWrittenDraftAndDamage) {
    const fs::path file = folder / "store.json";
    KeyValueStore first(file);
    first.setStringForKey("name", "赵云\n\"");
    first.setIntegerForKey("gold", 1LL << 60);
    first.setBoolForKey("music", false);
    // A leftover draft, as from a run that ended while saving, must not be taken for the store.
    // The first store is still alive when the second one reads the file, so each set must already
    // have reached the disk.
    writeFile(folder / "store.json.part", "{\"na");

    const KeyValueStore second(file);
    EXPECT_EQ(second.getStringForKey("name"), "赵云\n\"");
    EXPECT_EQ(second.getIntegerForKey("gold"), 1LL << 60);
    // The fallback is the opposite of the stored value, which tells a stored false from a missing
    // key. A value of another type, as with "name" below, gives the fallback as well.
    EXPECT_FALSE(second.getBoolForKey("music", true));
    EXPECT_EQ(second.getIntegerForKey("missing", 2), 2);
    EXPECT_EQ(second.getIntegerForKey("name", 3), 3);

    std::string warning;
    context.emplace<Logger>().sink = [&](LogLevel, std::string_view line) { warning = line; };
    // Now the store itself is cut off. It has to open empty and log a warning rather than throw.
    writeFile(file, "{\"na");
    EXPECT_EQ(KeyValueStore(file).getStringForKey("name"), "");
    EXPECT_THAT(warning, HasSubstr("damaged"));
}

TEST_F(DeviceTest, Digests) {
    EXPECT_EQ(md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    writeFile(folder / "file", std::string(1'000'000, 'a'));
    EXPECT_EQ(md5OfFile(folder / "file"), "7707d6ae4e027c70eea2a935c2296f21");
    // A missing file and a folder both give no digest, so that neither is mistaken for an empty
    // file.
    EXPECT_FALSE(md5OfFile(folder / "missing"));
    EXPECT_FALSE(md5OfFile(folder.path()));
}

TEST_F(DeviceTest, ABadArchiveWritesNothing) {
    const fs::path archive = folder / "pack.zip", target = folder / "out";
    for (const char* name : {"b/../../evil", "/tmp/evil", "b\\..\\evil"}) {
        // The harmless entry comes first. It must not be written either, so the names have to be
        // checked before extraction starts; the check that the target does not exist relies on
        // this.
        writeZip(archive, {{"!first", "fine"}, {name, "x"}});
        EXPECT_THAT([&] { extractZip(archive, target); }, ThrowsMessage<Error>(HasSubstr("unsafe name")));
    }
    writeZip(archive, {{"a", ""}, {"deep/b", "qwerty"}});
    std::string bytes = *readFile(archive);
    // The first match is the name in front of the entry's data. The name has six bytes, so offset
    // 8 lands behind it and one bit flips there while the names stay readable.
    bytes.at(bytes.find("deep/b") + 8) ^= 1;
    writeFile(folder / "damaged.zip", bytes);
    writeFile(folder / "cut.zip", bytes.substr(0, bytes.size() / 2));
    writeFile(folder / "empty.zip", "");
    for (const char* name : {"damaged.zip", "cut.zip", "empty.zip"})
        EXPECT_THROW(extractZip(folder / name, target), Error);
    EXPECT_FALSE(fs::exists(target));

    EXPECT_THAT(extractZip(archive, target), ElementsAre("a", "deep/b"));
    EXPECT_EQ(readFile(target / "deep/b"), "qwerty");
}

TEST_F(DeviceTest, DatabaseBindsValuesAndRollsBack) {
    // Would end the statement and drop the table if it were pasted into the SQL. Bound as a value,
    // it is stored as plain text.
    const std::string name = "x'); DROP TABLE files; --";
    Database database(folder / "lists/files.db", Database::Mode::Create);
    database.execute("CREATE TABLE files (name TEXT PRIMARY KEY, size INTEGER)");
    const auto insert = [&](const std::string& file) {
        return database.execute("INSERT INTO files VALUES (?, ?)", {file, 5});
    };
    EXPECT_EQ(insert(name), 1);
    // The name is the primary key, so the second insert fails. "other" was inserted just before in
    // the same transaction and must vanish with it, which leaves the single row read below.
    EXPECT_THROW(database.transaction([&] { insert("other"), insert(name); }), Error);

    std::vector<std::pair<std::string, std::int64_t>> rows;
    Database(folder / "lists/files.db", Database::Mode::ReadOnly)
        .query("SELECT * FROM files", {}, [&](const auto& row) { rows.emplace_back(row.text(0), row.integer(1)); });
    EXPECT_THAT(rows, ElementsAre(Pair(name, 5)));

    // Neither a file that is no database nor a missing one may pass: ReadWrite must not create the
    // file as Create does.
    writeFile(folder / "junk.db", std::string(500, 'j'));
    for (const char* file : {"junk.db", "missing.db"})
        EXPECT_THROW(Database(folder / file, Database::Mode::ReadWrite).execute("SELECT * FROM files"), Error);
}

TEST_F(DeviceTest, AVoiceRecordingBecomesAWholeOggStream) {
    std::string samples;
    // Each sample is two bytes, low byte first, so the sine goes into the high byte and peaks near
    // 60 * 256 = 15360. At a rate of 4000, 8000 samples last two seconds.
    for (int i = 0; i < 8000; ++i) samples += {'\0', static_cast<char>(60 * std::sin(i * 0.5))};
    writeFile(folder / "a.pcm", samples);
    ASSERT_TRUE(pcm2ogg(folder / "a.pcm", folder / "a.ogg", 4000, 1));
    // In an Ogg page header byte 5 holds flags, where 4 marks the end of the stream, and the
    // position follows with its low byte first: 40 1f reads as 0x1f40, which is 8000.
    const std::string ogg = *readFile(folder / "a.ogg");
    // The last page ends the stream at sample 8000.
    EXPECT_EQ(ogg.substr(ogg.rfind("OggS") + 5, 3), "\x04\x40\x1f");
    EXPECT_FALSE(pcm2ogg(folder / "missing.pcm", folder / "b.ogg", 4000, 1));
    EXPECT_FALSE(pcm2ogg(folder / "a.pcm", folder / "b.ogg", 4000, 0));
}

TEST_F(DeviceTest, CopyingAPackagedFileLooksPastUpdates) {
    const FileUtils files(folder / "app", folder / "user");
    writeFile(folder / "app/list", "packaged");
    // The updated file has the same name, but the copy must come from the app folder. The last
    // check names this existing file by a path that climbs out of the app folder, which is
    // refused.
    writeFile(folder / "user/package/list", "updated");
    EXPECT_TRUE(files.copyPackagedFile("list", folder / "user/new/list"));
    EXPECT_EQ(readFile(folder / "user/new/list"), "packaged");
    EXPECT_FALSE(files.copyPackagedFile("../user/package/list", folder / "copy"));
}

TEST_F(DeviceTest, NativeAnswersArriveAtThePollAndOnlyWebLinksOpen) {
    NativeBridge& bridge = NativeBridge::get();
    EXPECT_FALSE(bridge.callStaticMethod("a/B", "c", {}, "()V").ok);
    std::string heard;
    const int handle = bridge.registerCallback(detached([&](const Json& value) { heard += value.asText(); }));
    // Answers are queued until poll hands them over in order. The callback stays registered after
    // its first answer, and an answer to an unknown handle is dropped.
    bridge.answer(handle, "a");
    bridge.answer(handle + 1, "unknown");
    bridge.answer(handle, "b");
    EXPECT_EQ(heard, "");
    bridge.poll();
    EXPECT_EQ(heard, "ab");
    for (const char* url : {"file:///etc/passwd", "--help", "; ls"}) EXPECT_FALSE(device::openUrl(url));
}

}  // namespace
