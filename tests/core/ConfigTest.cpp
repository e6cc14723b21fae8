/*
 * Writes small JSON files into the writable package folder, or hands settings over directly, and
 * checks what the tables, texts and settings make of them. Tables are read when a getter is first
 * called, so a test may write its files after registering the table. The error texts are compared
 * closely, since they have to lead to the file, row and field at fault.
 */
#include "core/Config.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"
#include "support/TestGame.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

struct SampleRow {
    int id = 0;
    int level = 0;
    FIELDS(id, level)
};
constexpr ConfigGetter<SampleRow> getSample{"sample"};

struct Tables : testing::Test {
    void write(std::string_view name, std::string_view text) {
        writeFile(FileUtils::get().getWritablePath() / "package" / name, text);
    }

    TestGame game{{.boot = Boot::Constructed}};
};

// The key -1 stands in both files with equal rows, which is accepted. Row 7 has no id and takes
// its key, while row 0 keeps the 5 that it states.
TEST_F(Tables, AFolderMergesInKeyOrderAndIgnoresUnknownColumns) {
    ConfigTables::get().add(getSample);
    write("config/sample/a.json", R"({"7": {"level": 70, "later": 1}, "-1": {"level": 1}})");
    write("config/sample/b.json", R"({"0": {"id": 5}, "-1": {"level": 1}})");
    EXPECT_THAT(getSample().keys(), ElementsAre(-1, 0, 7));
    EXPECT_EQ(getSample(7)->id, 7);
    EXPECT_EQ(getSample(0)->id, 5);
    EXPECT_EQ(getSample().findIf([](const SampleRow& row) { return row.level > 1; }).key(), 7);
    EXPECT_FALSE(getSample(3));
    // A missing row can be tested like a null pointer, but reaching through it throws.
    EXPECT_THAT([] { return getSample(3)->level; }, ThrowsMessage<Error>("sample has no row 3"));
}

TEST_F(Tables, ABadTableNamesThePlaceAndCachesNothing) {
    ConfigTables::get().add(getSample);
    EXPECT_THAT([] { getSample(); }, ThrowsMessage<Error>(HasSubstr("no table config/sample")));
    write("config/sample/a.json", R"({"7": {"level": "high"}})");
    EXPECT_THAT([] { getSample(); }, ThrowsMessage<Error>(HasSubstr("sample/a.json: row 7: level: expected a whole")));
    // Now a.json still holds the text "high" and b.json holds 2. The clash of keys is reported
    // ahead of the wrong type, so rows are compared before they are converted.
    write("config/sample/b.json", R"({"7": {"level": 2}})");
    EXPECT_THAT([] { getSample(); },
                ThrowsMessage<Error>("key 7 has two different rows, in config/sample/a.json and config/sample/b.json"));
    // With a.json emptied the same getter succeeds, which shows that none of the failures above
    // was remembered.
    write("config/sample/a.json", "{}");
    EXPECT_EQ(getSample(7)->level, 2);
}

TEST_F(Tables, TextsFillPlaceholdersOnceAndFallBackToThePrimaryTable) {
    write("config/xx_language_config.json", R"({"1": "{0}-{1} {10}{", "603999": {"language": "primary"}})");
    KeyValueStore::get().setStringForKey("languageType", "xx_language_config");
    EXPECT_EQ(lang(TextId{1}), "{0}-{1} {10}{");
    // The inserted "{1}" is not filled in turn. A placeholder without an argument and a lone brace
    // stay as they are.
    EXPECT_EQ(lang(TextId{1}, "{1}", 0.5), "{1}-0.5 {10}{");
    EXPECT_EQ(lang(TextId{1}, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, "ten"), "0-1 ten{");
    // Eleven values are given, yet {10} stays, unlike in the call above with separate arguments.
    EXPECT_EQ(langTable(TextId{1}, std::vector<std::string>(11, "p")), "p-p {10}{");
    EXPECT_EQ(lang(TextId{603999}), "primary");
    // An id without a text is logged as an error and gives an empty text instead of throwing.
    game.expectError("error!no languageId=2, in config");
    EXPECT_EQ(lang(TextId{2}), "");
}

TEST_F(Tables, TheLanguageSettingCanNameOnlyALanguageTable) {
    // This names a table that holds no texts, so the setting is passed over and the text still
    // resolves.
    KeyValueStore::get().setStringForKey("languageType", "system_param");
    EXPECT_EQ(lang(TextId{2}), "OK");
}

TEST_F(Tables, ConfigHotSetsOnlyIsExt) {
    write("ConfigHot.json", R"({"IsExt": true, "Debug": true})");
    Config::get().applyConfigHot();
    EXPECT_TRUE(Config::get().IsExt);
    EXPECT_FALSE(Config::get().Debug);
}

TEST(Settings, ABadOneNamesItsKey) {
    // A key that the settings do not know is refused just like a known one with a bad value.
    for (const std::string key : {"FPS", "platform", "curGLViewSizeIndex", "Unheard"}) {
        const auto apply = [&] { Config().apply(Json::object({{key, "many"}}), "settings.json"); };
        EXPECT_THAT(apply, ThrowsMessage<Error>(HasSubstr(key)));
    }
    // Pairs a server entry with the fault expected for it, where an empty fault means that the
    // entry is accepted. Numbers written as text pass, so "7" is a good port and "x" is not, and
    // an unknown field is ignored.
    for (const auto& [entry, fault] : std::map<std::string, std::string>{
             {R"("a.b")", "SvrList[0]: expected an object"},
             {R"({"sid": 1, "ip": "a.b", "port": "x"})", "SvrList[0]: port: expected a whole number, found a text"},
             {R"({"sid": 1, "port": 7})", "SvrList[0]: ip: is missing"},
             {R"({"sid": "1", "ip": "a.b", "port": "7", "more": 1})", ""}}) {
        const Json settings = Json::parse(fmt::format(R"({{"SvrList": [{}]}})", entry));
        std::string found;
        try {
            Config().apply(settings, "settings.json");
        } catch (const Error& error) {
            found = error.what();
        }
        EXPECT_EQ(found, fault.empty() ? "" : "settings.json: " + fault);
    }
}

}  // namespace
