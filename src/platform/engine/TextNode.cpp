/*
 * Lays the text out again whenever something that affects its size or line breaks changes, so the
 * content size is up to date before the next draw. Colour needs no new layout, since `draw` passes
 * the style along.
 */
#include "platform/engine/TextNode.h"

TextNode::TextNode(std::string text, const TextStyle& style) : _text(std::move(text)), _style(style) {
    layOut();
}

void TextNode::setText(std::string text) {
    if (text == _text) return;
    _text = std::move(text);
    layOut();
}

void TextNode::setStyle(const TextStyle& style) {
    _style = style;
    layOut();
}

void TextNode::setFontSize(double size) {
    _style.fontSize = size;
    layOut();
}

void TextNode::setDimensions(Size dimensions) {
    _dimensions = dimensions;
    layOut();
}

void TextNode::setAlignment(TextAlign align, TextVAlign verticalAlign) {
    _align = align;
    _verticalAlign = verticalAlign;
    layOut();
}

void TextNode::layOut() {
    // Only the width reaches the layout; a fixed height changes the box and not the text.
    _layout.set(_text, _style, _dimensions.width, _align);
    setContentSize({_dimensions.width > 0 ? _dimensions.width : _layout.size().width,
                    _dimensions.height > 0 ? _dimensions.height : _layout.size().height});
}

void TextNode::draw(DrawList& list, const Paint& paint) {
    const Size box = getContentSize(), text = _layout.size();
    // Shares out the space left over. With 60 spare units of height, vertical values 0, 1 and 2
    // lift the text by 60, 30 and 0.
    _layout.draw(
        list, paint, _style,
        {(box.width - text.width) * int(_align) / 2, (box.height - text.height) * (2 - int(_verticalAlign)) / 2});
}
