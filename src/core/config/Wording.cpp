/*
 * Swaps fixed texts and patterns for the words that the content gives them. Both functions look
 * the given text up in one map, built on first use, and keep the given text when it has no entry.
 */
#include "core/config/Wording.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/config/WordingTable.h"
#include "platform/device/FileUtils.h"

namespace {

struct Wording : LazyService<Wording> {
    Wording() {
        // Some rules are used without a client, and the content need not have the table.
        if (!ConfigTables::get().getTypes().contains(ConfigManager::getWordingCfg.name)) return;
        if (!FileUtils::get().isFileExist("config/wording.json")) return;
        // The map only holds views into the strings of the table's rows, so those rows must
        // outlive it. When two rows have the same given text, the first one counts.
        for (const WordingCfg& row : ConfigManager::getWordingCfg().rows()) words.emplace(row.given, row.words);
    }

    std::unordered_map<std::string_view, std::string_view> words;
};

std::string_view wordsFor(std::string_view given) {
    return Context::tryCurrent() ? getOr(Wording::get().words, given, given) : given;
}

}  // namespace

std::string reworded(std::string_view given) {
    return std::string(wordsFor(given));
}

std::string rewordedWith(fmt::string_view pattern, fmt::format_args args) {
    const std::string_view given(pattern.data(), pattern.size());
    const std::string_view words = wordsFor(given);
    try {
        return fmt::vformat(words, args);
    } catch (const fmt::format_error& error) {
        // Here the given pattern itself failed, so trying it again would be no help and the caller
        // gets the error.
        if (words == given) throw;
        logError("wording: \"{}\" does not fit \"{}\": {}", words, given, error.what());
        return fmt::vformat(given, args);
    }
}
