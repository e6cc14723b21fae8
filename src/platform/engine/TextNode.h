#pragma once

#include "platform/engine/Node.h"
#include "platform/engine/text/TextLayout.h"

/// A text in one style. The node takes the text's size at once, except on a side that `setDimensions` has fixed.
class TextNode : public Node {
public:
    explicit TextNode(std::string text = {}, const TextStyle& style = {});

    void setText(std::string text);
    const std::string& getText() const { return _text; }
    void setStyle(const TextStyle& style);
    void setFontSize(double size);
    void setTextColor(Color color) { _style.color = color; }
    /// A width above 0 wraps the text; a side of 0 follows the text.
    void setDimensions(Size dimensions);
    void setAlignment(TextAlign align, TextVAlign verticalAlign = TextVAlign::Top);
    const TextLayout& getLayout() const { return _layout; }

protected:
    void draw(DrawList& list, const Paint& paint) override;

private:
    void layOut();

    std::string _text;
    TextStyle _style;
    TextLayout _layout;
    Size _dimensions;
    TextAlign _align = TextAlign::Left;
    TextVAlign _verticalAlign = TextVAlign::Top;
};
