#pragma once

#include "platform/engine/text/TextLayout.h"
#include "platform/qx/EditBuffer.h"
#include "platform/qx/Widget.h"

namespace qx {

/// A field that the player types in. It reports TextChanged for what the player does; `setText` reports nothing and is
/// not held to the limits.
class EditBox : public Widget {
    WIDGET_KIND(EditBox)

public:
    void setText(std::string_view text);
    const std::string& getText() const { return _buffer.text(); }
    /// Shows while there is no text.
    void setPlaceholder(std::string_view text);

    /// In characters; 0 for no limit.
    void setMaxLength(int length) { _buffer.rules.maxLength = length; }
    void setDigitsOnly(bool digitsOnly) { _buffer.rules.digitsOnly = digitsOnly; }
    /// The text wraps, and Enter starts a line instead of ending the input.
    void setMultiline(bool multiline);

    void setFontSize(double size);
    void setTextColor(Color color) { _style.color = color; }
    void setPlaceholderColor(Color color) { _placeholderColor = color; }
    void setAlign(TextAlign align);

    /// Takes the keyboard, as a tap does.
    void focus();
    void unfocus();
    bool isFocused() const { return _focused; }

protected:
    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    void onResized() override { layOut(); }
    void onRecycled() override { unfocus(); }
    void drawContent(DrawList& list, const Paint& paint) override;
    bool isControl() const override { return true; }
    void onTouch(WidgetEvent event, Vec2 screenPoint) override;
    void onFocusChanged(bool focused) override;
    bool onKey(const KeyEvent& event) override;
    bool onTextInput(const TextEvent& event) override;
    void update(double dt) override;
    void onExit() override;

private:
    bool isMultiline() const { return _buffer.rules.allowsLineFeeds; }
    void pressKey(const KeyEvent& event);
    void pressShortcut(char letter);
    void moveByLines(int lines, bool selecting);
    /// Shows the buffer's state, and reports a text that differs from `before`.
    void finishEdit(const std::string& before);

    void layOut();
    Rect textRect() const;
    /// Where the laid-out text has its bottom-left corner.
    Vec2 textOrigin(const TextLayout& layout) const;
    Vec2 caretFoot() const;
    void fillRange(DrawList& list, const Paint& paint, std::size_t from, std::size_t to, double height) const;

    EditBuffer _buffer;
    /// What the input method has not yet committed; it shows at the caret.
    std::string _composition;
    std::string _placeholder;
    TextStyle _style;
    Color _placeholderColor = Color::hex(0x999999);
    TextAlign _align = TextAlign::Left;
    TextLayout _layout, _placeholderLayout;
    /// How far the text has moved left or, with several lines, up, to keep the caret in view.
    double _scroll = 0;
    double _sinceEdit = 0;
    bool _focused = false;
};

}  // namespace qx
