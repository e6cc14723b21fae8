/*
 * Holds the shipped content against the code that reads it and the sources against the content.
 * One half walks tables, layouts, maps and sounds and loads or resolves what they name; the other
 * half searches the text under src for constants and calls, and looks up what it finds in the
 * loaded tables. Lookups by key go through exists(), and forEachConstant() feeds it numbers from
 * the sources. The tests need the started game of the fixture, because they read its tables
 * through the singletons.
 */
#include <regex>

#include "base/Log.h"
#include "base/Text.h"
#include "core/AudioTables.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/config/WordingTable.h"
#include "package/battle/model/SkillDisplay.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/tilemap/TileMap.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/LayoutLibrary.h"
#include "support/References.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

namespace {

// Texts are looked up in Language, whereas rows of other tables are found by their index, which is
// negative for a missing key.
bool exists(std::string_view table, int key) {
    if (table == TypeInfo::kLanguageTable) return Language::get().find(TextId{key}) != nullptr;
    return ConfigTables::get().getConfig(table).indexOf(key) >= 0;
}

/// Calls `check` with each number that the sources write in braces after the type's name: `TextId kA{1}, kB{2};`.
void forEachConstant(std::string_view type, const std::function<void(int, const std::string& file)>& check) {
    // Group 1 takes the number straight after the type, with or without template arguments and a
    // name; group 2 takes a further one after a comma. In `TextId kA{1}, kB{2};` the first round
    // matches ` kA{1}` and yields 1, the next matches `, kB{2}` and yields 2, and the semicolon
    // ends the search.
    const std::regex constant(R"(^(?:<[^{;]*>)?(?: \w+)?\{(\d+)\}|^,\s*\w+\{(\d+)\})");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceRoot() / "src")) {
        const std::string source = readFile(entry.path()).value_or("");
        for (std::size_t at = 0; (at = source.find(type, at)) != source.npos;) {
            // On the first line rfind gives npos, and adding 1 wraps it to 0, the start of the
            // file.
            const std::size_t line = source.rfind('\n', at) + 1;
            // Moves on before the skip below, or a documentation line would be found again without
            // end.
            at += type.size();
            if (source.compare(line, 3, "///") == 0) continue;
            std::smatch match;
            // The match points into rest, so rest has to outlive it, and its length is added
            // before the next round overwrites rest.
            for (std::string rest; std::regex_search(rest = source.substr(at, 160), match, constant);
                 at += match.length())
                check(std::stoi(match[match[1].matched ? 1 : 2]), entry.path().filename());
        }
    }
}

class ContentSweep : public testing::Test {
protected:
    // GoogleTest builds the fixture anew for each test, so no test sees what another has loaded or
    // left open.
    TestGame game{{.boot = Boot::Started}};
};

TEST_F(ContentSweep, TablesLoadStrictlyAndTheirReferencesExist) {
    forEachReference([](std::string_view table, int key, const std::string& place) {
        EXPECT_TRUE(key <= 0 || exists(table, key)) << place << ": " << table << " has no row " << key;
    });
}

/// Skill displays are a file each, loaded on first use.
void checkSkillDisplays(const std::filesystem::path& folder) {
    // The walk also yields folders, which cannot be parsed.
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        if (file.is_regular_file())
            guard([&] { readSkillDisplay(Json::parse(readFile(file.path()).value()), file.path().native(), true); });
}

// The stem drops the extension, so a file `audio.json` and a folder `audio` would both have to be
// registered as `audio`.
TEST_F(ContentSweep, EveryConfigFileHasItsReader) {
    const std::filesystem::path content = sourceRoot() / "content";
    for (const auto& entry : std::filesystem::directory_iterator(content / "config")) {
        const std::string name = entry.path().stem();
        if (entry.path() == content / SkillDisplays::kFolder)
            checkSkillDisplays(entry.path());
        else
            EXPECT_TRUE(ConfigTables::get().getTypes().contains(name)) << "nothing registers " << name;
    }
}

/// An unknown tag would show as it is written.
TEST_F(ContentSweep, TextsUseOnlyTheTagsOfRichText) {
    // The word boundary lets `<br/>` and `</font>` pass but not `<fonts>`. Ten characters are
    // enough for the longest case, `</image` and the character after it. A bare `<` in a sentence
    // fails as well.
    const std::regex tag(R"(^</?(font|text|image|img|br)\b)");
    for (const std::string_view table : {"cn_language_config", "cn_language2_config"}) {
        for (const auto& entry : std::filesystem::directory_iterator(sourceRoot() / "content/config" / table)) {
            const std::string texts = readFile(entry.path()).value();
            for (std::size_t at = 0; (at = texts.find('<', at)) != texts.npos; ++at)
                EXPECT_TRUE(std::regex_search(texts.substr(at, 10), tag))
                    << entry.path() << ": " << texts.substr(at, 40);
        }
    }
}

/// What the code says in the words that it was given, the sample says in its own language.
TEST_F(ContentSweep, GivenWordsHaveTheirWording) {
    constexpr std::string_view kCall = "worded(";
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceRoot() / "src")) {
        const std::string source = readFile(entry.path()).value_or("");
        for (std::size_t at = 0; (at = source.find(kCall, at)) != source.npos;) {
            // The position moves past the call here, so the next search starts behind it even when
            // the line below skips this one.
            const std::string_view argument = trim(std::string_view(source).substr(at += kCall.size()));
            // For `worded("你好")` the closing quote is at 7, after one quote and six bytes of
            // UTF-8, so the 6 bytes from 1 are taken.
            const std::string_view given = argument.substr(1, argument.find('"', 1) - 1);
            // Where char is signed, the bytes of non-ASCII UTF-8 are negative, so a purely ASCII
            // text needs no wording. Calls and declarations whose argument does not start with a
            // quote are passed over too.
            if (argument.front() != '"' || std::ranges::all_of(given, [](char c) { return c > 0; })) continue;
            EXPECT_TRUE(ConfigManager::getWordingCfg().findIf([&](const WordingCfg& row) {
                return row.given == given;
            })) << entry.path().filename()
                << " says \"" << given << "\", which the table \"wording\" lacks";
        }
    }
}

TEST_F(ContentSweep, LayoutsLoadWithTheirTextsAndPictures) {
    const WidgetManager& widgets = WidgetManager::get();
    for (const std::string& layout : widgets.listLayouts()) {
        SCOPED_TRACE(layout);
        // Every layout gets a fresh root, destroyed at the end of its round so that the widgets do
        // not pile up. A layout that is itself a UIRoot loads into this one; others are added to
        // it.
        const auto root = widgets.getRootWidget()->createChild<UIRoot>("sweep");
        guard([&] {
            if (widgets.layouts().load(layout)->rootType() == UIRoot::kType)
                root->load(layout);
            else
                root->addLayout(layout);
        });
        root->destroy();
    }
}

TEST_F(ContentSweep, TileMapsLoadWithTheirPictures) {
    const std::filesystem::path content = sourceRoot() / "content";
    for (const auto& file : std::filesystem::recursive_directory_iterator(content))
        if (file.path().extension() == ".tmx")
            guard([&] { make<TileMap>(std::filesystem::relative(file.path(), content).string()); });
}

// A row may name several files, and each must resolve; a row without names passes.
TEST_F(ContentSweep, EverySoundHasItsFiles) {
    for (const AudioCfg& row : ConfigManager::getAudio().rows())
        for (const std::string& name : row.res)
            EXPECT_TRUE(FileUtils::get().resolve(fmt::format("sound/{}.ogg", name))) << name;
}

// Text 0 stands for no text and is let through, while a parameter or sound numbered 0 must have
// its row.
TEST_F(ContentSweep, TextsParametersAndSoundsNamedInCodeExist) {
    forEachConstant("TextId", [](int id, const std::string& file) {
        EXPECT_TRUE(id == 0 || exists(TypeInfo::kLanguageTable, id)) << file << " names the missing text " << id;
    });
    forEachConstant("ParamId", [](int id, const std::string& file) {
        EXPECT_TRUE(exists("system_param", id)) << file << " names the missing parameter " << id;
    });
    forEachConstant("AudioId", [](int id, const std::string& file) {
        EXPECT_TRUE(exists("audio", id)) << file << " names the missing sound " << id;
    });
}

}  // namespace
