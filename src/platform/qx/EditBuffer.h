#pragma once

#include <string>
#include <string_view>

namespace qx {

/// The text of an edit box with its caret and selection. Places are byte offsets, always between characters.
class EditBuffer {
public:
    /// What the player may type.
    struct Rules {
        /// In characters; 0 for no limit.
        int maxLength = 0;
        bool digitsOnly = false;
        bool allowsLineFeeds = false;
    };
    Rules rules;

    /// Takes any text, whatever the rules, and puts the caret at its end.
    void setText(std::string_view text);
    const std::string& text() const { return _text; }

    /// Replaces the selection by as much of `typed` as the rules allow. If they allow none of it, the selection stays.
    void insert(std::string_view typed);
    /// Erases the selection, or else the character beside the caret.
    void eraseBackward();
    void eraseForward();

    std::size_t caret() const { return _caret; }
    void moveTo(std::size_t offset, bool selecting = false);
    void moveLeft(bool selecting);
    void moveRight(bool selecting);

    void selectAll();
    std::size_t selectionStart() const { return _caret < _anchor ? _caret : _anchor; }
    std::size_t selectionEnd() const { return _caret < _anchor ? _anchor : _caret; }
    std::string_view selection() const;

private:
    bool allows(char32_t character) const;
    void replaceSelection(std::string_view text);

    std::string _text;
    /// The selection lies between the two.
    std::size_t _caret = 0, _anchor = 0;
};

}  // namespace qx
