/*
 * Edits a UTF-8 text through a caret and an anchor, between which lies the selection. Typing and
 * erasing both end in replaceSelection, and caret moves end in moveTo, which keeps places within
 * the text and off the inside of a character. The rules bind insert alone.
 */
#include "platform/qx/EditBuffer.h"

#include <algorithm>

#include "base/Utf8.h"

namespace qx {
namespace {

bool continuesCharacter(char byte) {
    return (byte & 0xC0) == 0x80;
}

}  // namespace

void EditBuffer::setText(std::string_view text) {
    // Decodes and encodes each character anew, so that the stored text is well formed; moveTo
    // relies on that when it steps back.
    std::string valid;
    while (!text.empty()) utf8::append(valid, utf8::next(text));
    _text = std::move(valid);
    moveTo(_text.size());
}

void EditBuffer::insert(std::string_view typed) {
    // The selection is about to go, so it does not count. With a limit of 5 and two of "hello"
    // selected, the length is 3 and "abc" enters as "ab".
    std::size_t length = utf8::length(_text) - utf8::length(selection());
    std::string accepted;
    while (!typed.empty() && (rules.maxLength <= 0 || length < std::size_t(rules.maxLength))) {
        char32_t character = utf8::next(typed);
        if (character == '\t' || (character == '\n' && !rules.allowsLineFeeds)) character = ' ';
        if (!allows(character)) continue;
        utf8::append(accepted, character);
        ++length;
    }
    if (!accepted.empty()) replaceSelection(accepted);
}

void EditBuffer::eraseBackward() {
    // Selects the character before the caret and then erases it. At the start of the text nothing
    // gets selected and nothing changes.
    if (selection().empty()) moveLeft(true);
    replaceSelection("");
}

void EditBuffer::eraseForward() {
    if (selection().empty()) moveRight(true);
    replaceSelection("");
}

void EditBuffer::moveTo(std::size_t offset, bool selecting) {
    // At the end, the byte read below is the string's terminating zero, which stops the loop.
    _caret = std::min(offset, _text.size());
    while (continuesCharacter(_text[_caret])) --_caret;
    if (!selecting) _anchor = _caret;
}

void EditBuffer::moveLeft(bool selecting) {
    if (!selecting && !selection().empty()) return moveTo(selectionStart());
    // One byte back may land inside a character, and moveTo goes on to its start: from 2, behind a
    // two-byte letter, to 1 and then 0.
    moveTo(_caret > 0 ? _caret - 1 : 0, selecting);
}

void EditBuffer::moveRight(bool selecting) {
    if (!selecting && !selection().empty()) return moveTo(selectionEnd());
    // Adds the whole length of the next character, since moveTo would take a single byte's step
    // back to where it began.
    moveTo(_caret + utf8::substr(std::string_view(_text).substr(_caret), 0, 1).size(), selecting);
}

void EditBuffer::selectAll() {
    _anchor = 0;
    _caret = _text.size();
}

std::string_view EditBuffer::selection() const {
    return std::string_view(_text).substr(selectionStart(), selectionEnd() - selectionStart());
}

bool EditBuffer::allows(char32_t character) const {
    if (rules.digitsOnly) return character >= '0' && character <= '9';
    // A line feed arrives here only if the rules allow it, as insert has turned others into
    // spaces. Carriage returns are dropped, so a pasted "\r\n" becomes one line feed.
    return character == '\n' || (character >= ' ' && character != 0x7F && character != utf8::kReplacement);
}

void EditBuffer::replaceSelection(std::string_view text) {
    const std::size_t start = selectionStart();
    _text.replace(start, selection().size(), text);
    moveTo(start + text.size());
}

}  // namespace qx
