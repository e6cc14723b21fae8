/*
 * Sizes a button to the largest of its children, its picture and its caption, and keeps the
 * caption stretched over the area inside the padding. A caption counts as the button's own only
 * while the layout gives it no box and the button has no flow; ownCaption decides this, and both
 * measuring and placing go through it. Changes of text or picture end in refit, while onResized
 * puts the caption back in place.
 */
#include "platform/qx/Button.h"

#include <algorithm>

namespace qx {

// Looks for a direct child first, then takes whatever findOptional turns up, and creates a label
// as the last resort. A new caption is placed at once unless a layout is still due.
Ref<Label> Button::getCaption() {
    Ref<Label> caption = getChild<Label>(kCaptionName);
    if (!caption) caption = findOptional<Label>(kCaptionName);
    if (caption) return caption;
    caption = createChild<Label>(kCaptionName);
    if (!awaitsLayout()) onResized();
    return caption;
}

Ref<Label> Button::ownCaption() const {
    const Ref<Label> caption = getChild<Label>(kCaptionName);
    return caption && !hasBox(*caption) && box().flow == Flow::None ? caption : nullptr;
}

void Button::setText(std::string_view text) {
    const Ref<Label> caption = getCaption();
    // The caption exists from here on even if the text is the same, as getCaption may just have
    // made it.
    if (caption->getText() == text) return;
    caption->setText(text);
    // In a flow, a caption of another length moves its neighbours, so they are stacked again
    // before the button itself is refitted.
    if (!awaitsLayout() && box().flow != Flow::None) restack();
    refit();
}

std::string Button::getText() const {
    const Ref<Label> caption = findOptional<Label>(kCaptionName);
    return caption ? caption->getText() : "";
}

Size Button::captionSize() const {
    const Ref<Label> caption = ownCaption();
    if (!caption || caption->getText().empty()) return {};
    const TextStyle& style = caption->getTextStyle();
    const Insets& padding = box().padding;
    return {measureText(caption->getText(), style) + padding.left + padding.right,
            style.lineHeight() + padding.top + padding.bottom};
}

// The sides are compared separately, so the width may come from the caption and the height from
// the picture.
Size Button::measureContent(FixedSize fixed) {
    const Size children = Widget::measureContent(fixed), picture = getPictureSize(), caption = captionSize();
    return {std::max({children.width, picture.width, caption.width}),
            std::max({children.height, picture.height, caption.height})};
}

void Button::onResized() {
    if (const Ref<Label> caption = ownCaption()) placeCaption(*caption);
}

void Button::placeCaption(Label& caption) {
    const Insets& padding = box().padding;
    // A button of 100 by 40 with padding 10 at the sides and 5 above and below gives a caption of
    // 80 by 30 around (50, 20). Padding wider than the button gives size 0, not a negative one.
    caption.setSize(std::max(getWidth() - padding.left - padding.right, 0.0),
                    std::max(getHeight() - padding.top - padding.bottom, 0.0));
    caption.setPosition(Vec2(padding.left, padding.bottom) + caption.getSize().center());
}

void Button::onPictureChanged() {
    refit();
}

}  // namespace qx
