/*
 * Takes text from an edit box and either returns it or shows a toast and returns nothing. Both
 * takers judge the text without its white space; they differ in what they hand back.
 */
#include "package/common/EnteredText.h"

#include "base/Text.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/WordFilterUtil.h"

// Replaces whole strings and not single bytes, so the two blanks of several bytes go without
// harming other characters.
std::string removeWhiteSpace(std::string text) {
    // The last two come from pasted texts and from Chinese input methods.
    for (const auto blank : {" ", "\t", "\n", "\v", "\f", "\r", "\u00a0", "\u3000"}) text = replaceAll(text, blank, "");
    return text;
}

std::optional<std::string> takeEnteredText(const EditBox& box, TextId whenEmpty, TextId whenForbidden) {
    std::string text = removeWhiteSpace(box.getText());
    // Filtering after the removal also finds words that were spaced out. A text of blanks alone
    // counts as empty.
    if (!text.empty() && WordFilterUtil::get().filter(text).hits == 0) return text;
    TipsController::get().showTips(text.empty() ? whenEmpty : whenForbidden);
    return std::nullopt;
}

std::optional<std::string> takeEnteredWords(const EditBox& box, TextId whenEmpty, TextId whenForbidden) {
    if (!takeEnteredText(box, whenEmpty, whenForbidden)) return std::nullopt;
    // The compacted text served only for the check: "  two  words " comes back as "two  words".
    return std::string(trim(box.getText()));
}
