#pragma once

#include <span>
#include <string>

#include "base/Context.h"
#include "core/config/ConfigTable.h"

struct LanguageCfg {
    std::string language;
    FIELDS(language)
};

/// The two language tables of this run. The stored "languageType" is read once, when the first text is asked for.
class Language : public LazyService<Language> {
public:
    Language();
    /// Null for an id without a row.
    const std::string* find(TextId id) const;

private:
    std::string _primaryName;
    const ConfigTableData* _primary;
    const ConfigTableData* _second;
};

/// What can fill a placeholder: a text, or a number in its shortest form.
struct LangArg {
    std::string text;

    LangArg(std::string value) : text(std::move(value)) {}
    LangArg(std::string_view value) : text(value) {}
    LangArg(const char* value) : text(value) {}
    LangArg(double value);
    template <std::integral Number>
    LangArg(Number value) : text(std::to_string(value)) {}
    template <FixedText Table>
    LangArg(RowKey<Table> key) : LangArg(key.value) {}
};

/// Replaces each "{n}" that has an argument, counting from 0, in one pass.
std::string strArgSub(std::string_view text, std::initializer_list<LangArg> args);

std::string langWith(TextId id, std::initializer_list<LangArg> args);

/// The text that the player sees, with its placeholders filled; empty for an id without a row.
template <class... Args>
std::string lang(TextId id, const Args&... args) {
    return langWith(id, {LangArg(args)...});
}

/// As `lang`, for a list of parameters from a packet. Only "{0}" to "{9}" are replaced.
std::string langTable(TextId id, std::span<const std::string> params);
