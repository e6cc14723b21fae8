/*
 * Finds the text for an id in the language of this run and fills its numbered placeholders.
 * LanguageTables settles the name of the primary table and registers both tables, Language looks
 * ids up in them, and the free functions hand the text it finds to fillPlaceholders.
 */
#include "core/config/Lang.h"

#include "base/Log.h"
#include "base/Text.h"
#include "core/config/ConfigManager.h"
#include "core/config/LanguageTables.h"
#include "platform/device/FileUtils.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr std::string_view kDefaultTable = "cn_language_config";
constexpr int kFirstIdOfSecondTable = 603000;

/// The stored setting can name only a language table that exists.
std::string primaryTableName() {
    const std::string name = KeyValueStore::get().getStringForKey("languageType");
    const FileUtils& files = FileUtils::get();
    // The name becomes part of a path below "config/", so one with a slash or a dot is refused. A
    // table can be one file or a folder of files, and either will do.
    const bool usable = name.ends_with("_language_config") && name.find_first_of("/.") == std::string::npos &&
                        (files.isFileExist("config/" + name + ".json") || !files.list("config/" + name).empty());
    return usable ? name : std::string(kDefaultTable);
}

std::string_view textOf(TextId id) {
    if (const std::string* text = Language::get().find(id)) return *text;
    const Logger* logger = Logger::tryGet();
    if (id && logger && logger->verbose) logError("error!no languageId={}, in config", id.value);
    return {};
}

}  // namespace

LanguageTables::LanguageTables() : primary(primaryTableName()) {
    for (const std::string_view name : {std::string_view(primary), second})
        ConfigTables::get().add(ConfigGetter<LanguageCfg>{name});
}

// Asking for LanguageTables first registers both tables, which the two getConfig calls after it
// rely on. The members must therefore keep their order in the class.
Language::Language()
    : _primaryName(LanguageTables::get().primary),
      _primary(&ConfigTables::get().getConfig(_primaryName)),
      _second(&ConfigTables::get().getConfig(LanguageTables::second)) {}

const std::string* Language::find(TextId id) const {
    ConfigRow<LanguageCfg> row;
    // Id 603000 and those above try the second table first and fall back on the primary one, while
    // 602999 goes straight to the primary.
    if (id.value >= kFirstIdOfSecondTable) row = ConfigTable<LanguageCfg>(*_second, LanguageTables::second)[id.value];
    if (!row) row = ConfigTable<LanguageCfg>(*_primary, _primaryName)[id.value];
    return row ? &row->language : nullptr;
}

LangArg::LangArg(double value) : text(toText(value)) {}

std::string strArgSub(std::string_view text, std::initializer_list<LangArg> args) {
    return fillPlaceholders(text, [list = std::span(args.begin(), args.size())](std::string_view name) {
        // A name that is not a number is looked up as -1, a position that no argument has.
        const LangArg* argument = tryAt(list, parseInt(name).value_or(-1));
        return argument ? &argument->text : nullptr;
    });
}

std::string langWith(TextId id, std::initializer_list<LangArg> args) {
    return strArgSub(textOf(id), args);
}

std::string langTable(TextId id, std::span<const std::string> params) {
    return fillPlaceholders(textOf(id), [&](std::string_view name) {
        return name.size() == 1 ? tryAt(params, parseInt(name).value_or(-1)) : nullptr;
    });
}
