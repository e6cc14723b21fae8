#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Context.h"

namespace qx {

/// Finds forbidden words in what players type, wherever they stand and whatever the case of their Latin letters.
class WordFilterUtil : public LazyService<WordFilterUtil> {
public:
    struct Result {
        /// The text with one "*" for each character of a forbidden word.
        std::string text;
        int hits = 0;
    };

    /// Replaces the word list by that of a resource. Throws when there is no such resource.
    void loadKeywordsFromFile(std::string_view path, char separator = '\n');
    Result filter(std::string_view text) const;

private:
    /// In lower case and sorted.
    std::shared_ptr<const std::vector<std::string>> _words;
};

}  // namespace qx

using qx::WordFilterUtil;
