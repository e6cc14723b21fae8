#pragma once

#include "platform/qx/Label.h"

namespace qx {

/// A picture to press, with an optional caption.
class Button : public Widget {
    WIDGET_KIND(Button)

public:
    static constexpr std::string_view kCaptionName = "lab_btnName";

    void setText(std::string_view text);
    std::string getText() const;
    /// The child "lab_btnName"; made when there is none. It covers the button, inside its padding.
    Ref<Label> getCaption();

protected:
    Size measureContent(FixedSize fixed) override;
    bool stretches() const override { return false; }
    bool isControl() const override { return true; }
    void onResized() override;
    void onPictureChanged() override;
    virtual void placeCaption(Label& caption);
    /// The caption, unless the layout brought and placed one itself.
    Ref<Label> ownCaption() const;
    /// What that caption needs, with the padding; nothing when it is empty.
    Size captionSize() const;
};

}  // namespace qx
