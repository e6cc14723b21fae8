// The elements of the layout format and their attributes; docs/layouts.md describes them.

#include "platform/qx/BitmapLabel.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/List.h"
#include "platform/qx/ListBox.h"
#include "platform/qx/RadioButton.h"
#include "platform/qx/RichLabel.h"
#include "platform/qx/Slider.h"
#include "platform/qx/StarBar.h"
#include "platform/qx/StateContainer.h"
#include "platform/qx/StatePicture.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/layout/WidgetKinds.h"

namespace qx {
namespace {

// Named functions rather than lambdas, because labels use them directly and buttons through
// onCaption.
void setOutlineColor(Label& label, Color color) {
    label.setOutline(color);
}

void setOutlineWidth(Label& label, double width) {
    // The setter takes the colour first, so the present one is read back and passed along; a width
    // alone then leaves the colour as it was.
    label.setOutline(label.getTextStyle().outlineColor, width);
}

/// Hands a button's attribute to its caption.
auto onCaption(auto set) {
    // std::invoke lets the setter be a member of Label or a free function such as setOutlineColor.
    // The caption is dereferenced unchecked, so the button must have one by the time the attribute
    // is applied.
    return [set](Button& button, auto value) { std::invoke(set, *button.getCaption(), value); };
}

void describeContainers(WidgetKinds& kinds) {
    // Most attributes name a setter that takes the parsed value as it is. The custom ones pair a
    // parser with a function, as for the scale, where one pair of numbers becomes two arguments.
    kinds.add<Widget>()
        .custom("anchor", parseValue<Vec2>, [](Widget& widget, Vec2 anchor) { widget.setAnchorPoint(anchor); })
        .custom("scale", parseValue<Vec2>, [](Widget& widget, Vec2 scale) { widget.setScale(scale.x, scale.y); })
        .custom("gray", parseValue<bool>, [](Widget& widget, bool gray) { widget.setGray(gray); })
        .picture("picture", &Widget::setPicture)
        .attribute("fill", &Widget::setFillColor)
        .attribute("visible", &Widget::setVisible)
        .attribute("alpha", &Widget::setAlpha)
        .attribute("rotation", &Widget::setRotation)
        .attribute("flipX", &Widget::setFlippedX)
        .attribute("flipY", &Widget::setFlippedY)
        .attribute("tint", &Widget::setColor)
        .attribute("order", &Widget::setZOrder)
        .attribute("enabled", &Widget::setEnabled)
        .attribute("clip", &Widget::setClipsToBounds)
        .picture("clipShape", &Widget::setClipShape)
        .attribute("touch", &Widget::setTouchEnabled)
        .attribute("swallow", &Widget::setSwallowTouches)
        .attribute("overlay", &Widget::setOverlay);
    // These four tags make the same plain Widget. What sets them apart is the box that initialBox
    // gives for the tag, so a new container tag needs an entry in both places.
    for (const std::string_view name : {"Row", "Column", "Grid", "Spacer"}) kinds.add<Widget>(name);
    // Naming a colour also switches the mask on, so a layout needs no second attribute for it.
    kinds.add<UIRoot>().custom("mask", parseValue<Color>, [](UIRoot& root, Color color) {
        root.setMaskColor(color);
        root.setMaskEnabled(true);
    });
    kinds.add<StateContainer>().attribute("state", &StateContainer::setState);
}

void describePictures(WidgetKinds& kinds) {
    using enum PictureFit;
    // The listed words are the accepted values; a new PictureFit needs its word here before a
    // layout can use it.
    kinds.add<Picturebox>().choice("fit", &Picturebox::setFit,
                                   {{"stretch", Stretch}, {"contain", Contain}, {"cover", Cover}});
    // A kind named as the second type is added before the kind that names it, here and in the
    // functions below. Keep to that order when adding one.
    kinds.add<StatePicture, Picturebox>()
        .picture("pictures", &StatePicture::setPictures)
        .attribute("state", &StatePicture::setState);
}

void describeLabels(WidgetKinds& kinds) {
    // The shadow's offset works like the outline's width: the present colour is read back and
    // passed with it, so setting the offset alone keeps the colour.
    kinds.add<Label>()
        .attribute("fontSize", &Label::setFontSize)
        .attribute("minFontSize", &Label::setMinFontSize)
        .attribute("color", &Label::setTextColor)
        .attribute("bold", &Label::setBold)
        .attribute("underline", &Label::setUnderline)
        .choice("align", &Label::setAlign,
                {{"left", TextAlign::Left}, {"center", TextAlign::Center}, {"right", TextAlign::Right}})
        .choice("valign", &Label::setVerticalAlign,
                {{"top", TextVAlign::Top}, {"center", TextVAlign::Center}, {"bottom", TextVAlign::Bottom}})
        .attribute("wrap", &Label::setWrap)
        .custom("outline", parseValue<Color>, setOutlineColor)
        .custom("outlineWidth", parseValue<double>, setOutlineWidth)
        .custom("shadow", parseValue<Color>, [](Label& label, Color color) { label.setShadow(color); })
        .custom("shadowOffset", parseValue<Vec2>,
                [](Label& label, Vec2 offset) { label.setShadow(label.getTextStyle().shadowColor, offset); })
        .attribute("spacing", &Label::setLetterSpacing)
        .attribute("lineSpacing", &Label::setLineSpacing)
        .text("text", [](Label& label, std::string_view text) { label.setText(text); });
    kinds.add<BitmapLabel, Label>().attribute("glyphs", &BitmapLabel::setGlyphs);
    // Registered without attributes of its own.
    kinds.add<RichLabel, Label>();
}

void describeEditBox(WidgetKinds& kinds) {
    // Not built on Label, so the font size, colour and alignment are listed again with the setters
    // of EditBox. A change to the label's list does not reach this one.
    kinds.add<EditBox>()
        .attribute("fontSize", &EditBox::setFontSize)
        .attribute("color", &EditBox::setTextColor)
        .attribute("placeholderColor", &EditBox::setPlaceholderColor)
        .choice("align", &EditBox::setAlign,
                {{"left", TextAlign::Left}, {"center", TextAlign::Center}, {"right", TextAlign::Right}})
        .attribute("maxLength", &EditBox::setMaxLength)
        .attribute("digitsOnly", &EditBox::setDigitsOnly)
        .attribute("multiline", &EditBox::setMultiline)
        .text("placeholder", &EditBox::setPlaceholder)
        .text("text", &EditBox::setText);
}

void describeButtons(WidgetKinds& kinds) {
    // The style attributes go to the caption, while the text goes through the button itself. A
    // button takes just the caption attributes named here; another one of Label's needs its own
    // line with onCaption.
    kinds.add<Button>()
        .custom("fontSize", parseValue<double>, onCaption(&Label::setFontSize))
        .custom("color", parseValue<Color>, onCaption(&Label::setTextColor))
        .custom("bold", parseValue<bool>, onCaption(&Label::setBold))
        .custom("outline", parseValue<Color>, onCaption(setOutlineColor))
        .custom("outlineWidth", parseValue<double>, onCaption(setOutlineWidth))
        .text("text", &Button::setText);
    kinds.add<Checkbox, Button>()
        .picture("box", &Checkbox::setBoxPicture)
        .picture("mark", &Checkbox::setMarkPicture)
        .attribute("boxSize", &Checkbox::setBoxSize)
        .attribute("checked", &Checkbox::setChecked);
    // The chain runs from Button through Checkbox to RadioButton, so the group is all that is
    // added at this step.
    kinds.add<RadioButton, Checkbox>().attribute("group", &RadioButton::setGroup);
}

void describeBars(WidgetKinds& kinds) {
    // The bounds and the value are separate attributes with separate setters; nothing here ties
    // one to another.
    kinds.add<ProgressBar>()
        .picture("bar", &ProgressBar::setBarPicture)
        .attribute("barTint", &ProgressBar::setBarTint)
        .attribute("inset", &ProgressBar::setInset)
        .attribute("vertical", &ProgressBar::setVertical)
        .attribute("min", &ProgressBar::setMinValue)
        .attribute("max", &ProgressBar::setMaxValue)
        .attribute("value", &ProgressBar::setValue);
    kinds.add<Slider, ProgressBar>()
        .picture("thumb", &Slider::setThumbPicture)
        .attribute("thumbSize", &Slider::setThumbSize)
        .attribute("step", &Slider::setStep);
    // Added by itself and not on top of ProgressBar, so max and value are its own and there is no
    // min.
    kinds.add<StarBar>()
        .picture("active", &StarBar::setActivePicture)
        .picture("inactive", &StarBar::setInactivePicture)
        .attribute("max", &StarBar::setMaxValue)
        .attribute("value", &StarBar::setValue)
        .attribute("itemSize", &StarBar::setItemSize)
        .attribute("itemSpacing", &StarBar::setItemSpacing)
        .attribute("centered", &StarBar::setCentered);
}

void describeLists(WidgetKinds& kinds) {
    using enum ScrollDirection;
    // The direction words map to ScrollDirection, and both List and ListBox name ScrollView as
    // their second type.
    kinds.add<ScrollView>()
        .choice("direction", &ScrollView::setDirection,
                {{"vertical", Vertical}, {"horizontal", Horizontal}, {"both", Both}})
        .attribute("bounce", &ScrollView::setBounceEnabled)
        .attribute("scroll", &ScrollView::setScrollEnabled);
    kinds.add<List, ScrollView>().attribute("paged", &List::setPaged).attribute("buildAll", &List::setBuildsAllRows);
    kinds.add<ListBox, ScrollView>();
}

// Builds the whole table in a local object and gives it back by value. A new describe function has
// no effect until it is called here, after those that add the kinds it builds on.
WidgetKinds describeKinds() {
    WidgetKinds kinds;
    describeContainers(kinds);
    describePictures(kinds);
    describeLabels(kinds);
    describeEditBox(kinds);
    describeButtons(kinds);
    describeBars(kinds);
    describeLists(kinds);
    return kinds;
}

}  // namespace

const WidgetKinds& WidgetKinds::all() {
    // Built at the first call and just once, even when several threads arrive together, as the
    // language promises for a local static. Later calls get the same unchanging table, so a
    // reference to it may be kept.
    static const WidgetKinds kinds = describeKinds();
    return kinds;
}

}  // namespace qx
