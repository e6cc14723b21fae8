#pragma once

#include "platform/qx/Label.h"
#include "platform/qx/RichTextLayout.h"

namespace qx {

/// A label whose text is markup; docs/rich-text.md tells the grammar. Given a width it always wraps, and it never
/// shrinks its text: `getTextSize` tells the room that the content needs. A tap on a touchable element reports
/// ElementClicked with the element's `value` and `text`.
class RichLabel : public Label {
    WIDGET_KIND(RichLabel)

public:
    std::string getPlainText() const override;
    const std::vector<RichElement>& getElements() const;
    /// Where the first line of a touchable element lies, in screen units.
    Rect getElementScreenRect(std::size_t element) const;

protected:
    Size layOutText(FixedSize box) const override;
    void drawText(DrawList& list, const Paint& paint, const Rect& area) const override;
    bool isControl() const override;
    void onTouch(WidgetEvent event, Vec2 screenPoint) override;
    void onDestroy() override;

private:
    Vec2 topLeftOf(const Rect& area) const;

    mutable RichText _content;
    mutable RichTextLayout _lines;
    mutable bool _spansWidth = false;
};

}  // namespace qx
