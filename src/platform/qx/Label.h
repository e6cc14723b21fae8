#pragma once

#include "platform/engine/text/TextLayout.h"
#include "platform/qx/Widget.h"

namespace qx {

/// A text. A side that was given a size keeps it, and a text too large for it shrinks down to the minimum font size;
/// any other side follows the text at once.
class Label : public Widget {
    WIDGET_KIND(Label)

public:
    Label();

    void setText(std::string_view text);
    /// A whole number, in decimal.
    template <std::integral Number>
    void setText(Number number) {
        setText(std::to_string(number));
    }
    const std::string& getText() const { return _text; }
    /// The characters that show.
    virtual std::string getPlainText() const { return _text; }
    /// Of the text as it is drawn, whatever the label's own size.
    Size getTextSize() const;
    /// Whether the text reaches outside a side that was given a size.
    virtual bool overflowsBox() const;

    const TextStyle& getTextStyle() const { return _style; }
    void setFontSize(double size);
    double getFontSize() const { return _style.fontSize; }
    void setMinFontSize(double size);
    void setTextColor(Color color);
    Color getTextColor() const { return _style.color; }
    void setBold(bool bold);
    void setUnderline(bool underline);
    /// A width of 0 for none.
    void setOutline(Color color, double width = 2);
    /// An offset of (0, 0) for none.
    void setShadow(Color color, Vec2 offset = {2, -2});
    void setLetterSpacing(double spacing);
    void setLineSpacing(double spacing);

    /// Breaks lines at the label's width.
    void setWrap(bool wrap);
    /// Until it is set, the text stands towards the anchor; a wrapping one at the top left.
    void setAlign(TextAlign align);
    TextAlign getAlign() const;
    void setVerticalAlign(TextVAlign align);
    TextVAlign getVerticalAlign() const;

protected:
    /// Sets the text for a box with these sides, and gives the size that it takes. A kind of label that draws
    /// something else overrides this and `drawText`.
    virtual Size layOutText(FixedSize box) const;
    /// Draws what `layOutText` made last; `area` has the size that it gave, aligned within the label.
    virtual void drawText(DrawList& list, const Paint& paint, const Rect& area) const;
    /// Lays the text out if need be, and tells where it lies.
    Rect textArea() const;
    /// Whatever `layOutText` depends on has changed.
    void invalidateText();

    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    Vec2 defaultAnchor(Dock sides) const override;
    void onResized() override { followContent(); }
    void drawContent(DrawList& list, const Paint& paint) override;

private:
    FixedSize innerSize(FixedSize outer) const;
    Size textSizeFor(FixedSize box) const;
    void changeStyle(auto TextStyle::*field, auto value);

    std::string _text;
    TextStyle _style;
    double _minFontSize = 14;
    std::optional<TextAlign> _align;
    std::optional<TextVAlign> _verticalAlign;
    bool _wrap = false;

    // Made when it is first needed.
    mutable TextLayout _layout;
    mutable double _shownFontSize = 0;
    mutable std::optional<FixedSize> _laidOutFor;
    mutable Size _textSize;
};

}  // namespace qx
