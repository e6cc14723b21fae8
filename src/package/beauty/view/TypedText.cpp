/*
 * Types a text by an action that shows a longer part of it as time passes. The action carries a
 * tag, by which it is found and stopped.
 */
#include "package/beauty/view/TypedText.h"

#include "platform/engine/Action.h"
#include "platform/qx/RichLabel.h"

namespace {

constexpr int kTypingTag = 7402;
constexpr double kSecondsPerByte = 0.02;

constexpr bool continuesCharacter(char byte) {
    // In UTF-8 the bytes after a character's first have 10 as their top bits: of E4 BD A0 the last
    // two match.
    return (static_cast<unsigned char>(byte) & 0xC0) == 0x80;
}

/// Where the tag or the entity begins that a cut at `end` would split.
std::size_t startOfSplit(std::string_view text, std::size_t end, char open, char close) {
    const std::size_t start = text.substr(0, end).rfind(open);
    if (start == text.npos) return end;
    const std::size_t last = text.find(close, start);
    // In "ab<b>c" a cut at 4 falls inside the tag and moves back to 2, while a cut at 5 stays. An
    // opening mark that is not closed counts as plain text.
    return last != text.npos && last >= end ? start : end;
}

}  // namespace

std::string_view typedPart(std::string_view text, std::size_t bytes) {
    if (bytes >= text.size()) return text;
    while (bytes > 0 && continuesCharacter(text[bytes])) --bytes;
    bytes = startOfSplit(text, bytes, '<', '>');
    return text.substr(0, startOfSplit(text, bytes, '&', ';'));
}

void typeText(const Ref<RichLabel>& label, std::string text, Callback<> onDone) {
    stopTyping(*label);
    const double bytes = static_cast<double>(text.size());
    const auto type = label->whileAlive([&label = *label, text = std::move(text), bytes](double progress) {
        // The added byte makes the last step reach past the end, which yields the whole text.
        const std::string_view part = typedPart(text, static_cast<std::size_t>(progress * bytes) + 1);
        if (part != label.getText()) label.setText(part);
    });
    label->setText("");
    label->runAction(act::sequence(act::progress(bytes * kSecondsPerByte, type), act::call(std::move(onDone))),
                     kTypingTag);
}

bool isTyping(const RichLabel& label) {
    return label.getActionByTag(kTypingTag) != nullptr;
}

void stopTyping(RichLabel& label) {
    label.stopActionByTag(kTypingTag);
}
