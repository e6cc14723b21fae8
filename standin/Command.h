#pragma once

#include <functional>

#include "base/Error.h"
#include "base/Text.h"

namespace standin {

class Session;

/// What the game master types after a command's name.
class CommandWords {
public:
    explicit CommandWords(std::vector<std::string> words) : _words(std::move(words)) {}

    std::string text(int index) const { return atOr(_words, index); }
    /// Without a fallback the command fails when there is no such number.
    int number(int index, std::optional<int> fallback = {}) const {
        const std::optional<int> number = text(index).empty() ? fallback : parseInt(text(index));
        require(number, "Word {} must be a number.", index + 1);
        return *number;
    }

private:
    std::vector<std::string> _words;
};

/// A command of the game master's console, listed once for each entry.
struct Command {
    struct Entry {
        std::string caption;
        /// What follows the name when the entry is chosen.
        std::string words;
    };

    std::string name, tab;
    std::vector<Entry> entries;
    /// Gives the answer.
    std::function<std::string(Session&, const CommandWords&)> run;
};

}  // namespace standin
