/*
 * Handles the state and input of a text field. Typed text and keys change _buffer, and finishEdit
 * then lays the text out again and reports a difference. Uncommitted input stays apart in
 * _composition, which is laid out at the caret but is no part of getText. focus and unfocus merely
 * ask WidgetManager; the field's own state changes in onFocusChanged.
 */
#include "platform/qx/EditBox.h"

#include "platform/device/Device.h"
#include "platform/engine/Director.h"
#include "platform/qx/WidgetManager.h"

namespace qx {

void EditBox::setText(std::string_view text) {
    _buffer.setText(text);
    _composition.clear();
    layOut();
}

void EditBox::setPlaceholder(std::string_view text) {
    _placeholder = text;
    layOut();
}

void EditBox::setMultiline(bool multiline) {
    _buffer.rules.allowsLineFeeds = multiline;
    layOut();
}

void EditBox::setFontSize(double size) {
    _style.fontSize = size;
    layOut();
}

void EditBox::setAlign(TextAlign align) {
    _align = align;
    layOut();
}

void EditBox::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const EditBox&>(source);
    _buffer = other._buffer;
    _placeholder = other._placeholder;
    _style = other._style;
    _placeholderColor = other._placeholderColor;
    _align = other._align;
    layOut();
}

void EditBox::focus() {
    WidgetManager::get().setFocus(refOf(*this));
}

void EditBox::unfocus() {
    // Without this check, a field that is not focused would take the keyboard from whichever
    // widget has it.
    if (!_focused) return;
    if (WidgetManager* widgets = WidgetManager::tryGet()) widgets->setFocus(nullptr);
}

void EditBox::onFocusChanged(bool focused) {
    _focused = focused;
    _composition.clear();
    // Moving the caret to where it stands drops the selection.
    _buffer.moveTo(_buffer.caret());
    _sinceEdit = 0;
    // update runs for the focused field, where it drives the blinking and gives the keyboard up
    // once the field is hidden or disabled.
    setUpdateEnabled(focused);
    layOut();
    if (Director* director = Director::tryGet())
        focused ? director->startTextInput(getScreenRect()) : director->stopTextInput();
}

void EditBox::update(double dt) {
    _sinceEdit += dt;
    if (!isVisibleInTree() || !isEnabledInTree()) unfocus();
}

void EditBox::onExit() {
    unfocus();
    Widget::onExit();
}

void EditBox::onTouch(WidgetEvent event, Vec2 screenPoint) {
    // While something is being composed, _layout contains it too, so offsets taken from it would
    // not match the buffer.
    if (event != WidgetEvent::Clicked || !_composition.empty()) return;
    _buffer.moveTo(_layout.offsetAt(convertToNodeSpace(screenPoint) - textOrigin(_layout)));
    _sinceEdit = 0;
    focus();
}

bool EditBox::onTextInput(const TextEvent& event) {
    const std::string before = getText();
    // Composed text replaces the previous composition and leaves the buffer alone, so it fires no
    // TextChanged. A commit clears it and inserts the final text under the buffer's rules.
    _composition = event.composing ? event.text : "";
    if (!event.composing) _buffer.insert(event.text);
    finishEdit(before);
    return true;
}

bool EditBox::onKey(const KeyEvent& event) {
    if (event.key >= KeyCode::F1) return false;
    // While it composes, the keys are the input method's.
    if (!_composition.empty()) return true;
    if (!event.pressed) {
        // Not on the press, or the release would reach the game, which would offer to quit.
        if (event.key == KeyCode::Escape || event.key == KeyCode::Back) unfocus();
        return true;
    }
    // This has to be a copy: getText returns a reference to the very string that the edit changes.
    const std::string before = getText();
    // Control with Alt is left out because some keyboards report AltGr that way, which types
    // characters.
    if (event.control && !event.alt && event.key < KeyCode::Delete)
        pressShortcut(static_cast<char>(event.key));
    else
        pressKey(event);
    finishEdit(before);
    return true;
}

void EditBox::pressKey(const KeyEvent& event) {
    switch (event.key) {
        case KeyCode::Backspace: return _buffer.eraseBackward();
        case KeyCode::Delete: return _buffer.eraseForward();
        case KeyCode::Left: return _buffer.moveLeft(event.shift);
        case KeyCode::Right: return _buffer.moveRight(event.shift);
        // Heights grow upwards, so the line above is +1.
        case KeyCode::Up: return moveByLines(1, event.shift);
        case KeyCode::Down: return moveByLines(-1, event.shift);
        case KeyCode::Home: return _buffer.moveTo(0, event.shift);
        case KeyCode::End: return _buffer.moveTo(getText().size(), event.shift);
        case KeyCode::Enter: return isMultiline() ? _buffer.insert("\n") : unfocus();
        default: return;
    }
}

void EditBox::pressShortcut(char letter) {
    if (letter == 'a') _buffer.selectAll();
    if (letter == 'v') _buffer.insert(device::getClipboard());
    if ((letter == 'c' || letter == 'x') && !_buffer.selection().empty()) {
        const bool copied = device::setClipboard(std::string(_buffer.selection()));
        // A cut erases the text only once the clipboard has taken it. With a selection,
        // eraseBackward removes exactly that.
        if (copied && letter == 'x') _buffer.eraseBackward();
    }
}

void EditBox::moveByLines(int lines, bool selecting) {
    const Vec2 target = caretFoot() + Vec2(0, (lines + 0.5) * _style.lineHeight());
    _buffer.moveTo(_layout.offsetAt(target), selecting);
}

void EditBox::finishEdit(const std::string& before) {
    _sinceEdit = 0;
    layOut();
    // Comes last, so that a handler finds the text and its layout already up to date.
    if (getText() != before) fireEvent(WidgetEvent::TextChanged, {.text = getText()});
}

}  // namespace qx
