#include "core/utils/UIUtil.h"

#include "base/Text.h"
#include "base/Utf8.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/Utility.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr std::string_view kRedDot = "setRedDocVisible";
constexpr std::string_view kCountBadge = "setNumRedDocVisible";
constexpr std::string_view kCustomTag = "redDocNotice";
constexpr std::string_view kStarCount = "lab_count", kBadgeCount = "lab_badgeCount";
/// Above the cells, which fill their widget at an order of their own.
constexpr int kBadgeOrder = 10'000;
constexpr int kCountOrder = 500;
constexpr double kStarWidth = 29;

/// Gives the widget's badge of that name; null when it is to be hidden and was never shown.
Ref<Picturebox> showBadge(Widget& widget, bool visible, std::string_view name, std::string_view picture,
                          const BadgeOptions& options) {
    if (const auto badge = widget.getChild<Picturebox>(name)) {
        badge->setVisible(visible);
        return badge;
    }
    if (!visible) return nullptr;
    // Added as a node, so that on a scroll view it does not scroll away with the content.
    const auto badge = make<Picturebox>();
    badge->setName(std::string(name));
    badge->setPicture(picture);
    badge->sizeToPicture();
    widget.addChild(badge, kBadgeOrder);
    // In the widget's own space, so that the place is right even while a screen is still growing into view.
    const Vec2 half = badge->getSize().center();
    const Vec2 corner{options.atLeft ? 0 : widget.getWidth(), widget.getHeight()};
    badge->setAnchorPoint(0.5, 0.5);
    badge->setPosition(corner - half + options.offset / ScreenAdapter::get().UIScale);
    badge->setScale(options.scale);
    return badge;
}

Ref<Label> addCountLabel(Widget& parent, std::string_view name, double fontSize, Color color, Vec2 position) {
    const auto label = parent.createChild<Label>(name);
    label->setZOrder(kCountOrder);
    label->setFontSize(fontSize);
    label->setTextColor(color);
    label->setAnchorPoint(0.5, 0.5);
    label->setPosition(position);
    return label;
}

void fillStarBar(StarBar& bar, int stars, double scaleFactor) {
    const bool single = stars >= 10;
    bar.setMaxValue(5);
    bar.setActivePicture(single ? "common_90073.png" : stars > 5 ? "common_90075.png" : "common_90074.png");
    bar.setValue(single ? 1 : stars > 5 ? stars - 5 : stars);
    bar.setScale((single ? 1.1 : 1) * scaleFactor);

    Ref<Label> count = bar.getChild<Label>(kStarCount);
    if (!count) {
        // It is given no box, since a label shrinks its text to fit one.
        count = addCountLabel(bar, kStarCount, 18, ColorUtil::WHITE, {14.5, 14});
        count->setOutline(ColorUtil::BLACK, 2);
    }
    count->setText(stars > 10 ? toText(stars - 10) : "");
}

/// Such a name is set larger. Names in an alphabet never are, or those side by side would differ in size.
bool isShortName(std::string_view name, int mostCharacters) {
    return utf8::hasIdeographs(name) && utility::GetStringWordNum(name) <= mostCharacters;
}

}  // namespace

void UIUtil::setRedDocVisible(const Ref<Widget>& widget, bool visible, const BadgeOptions& options) {
    if (widget) showBadge(*widget, visible, kRedDot, "common_1014.png", options);
}

void UIUtil::setNumRedDocVisible(const Ref<Widget>& widget, Amount count, Vec2 offset) {
    if (!widget) return;
    const auto badge = showBadge(*widget, count > 0, kCountBadge, "com_redBg.png", {offset});
    if (count <= 0) return;
    Ref<Label> label = badge->getChild<Label>(kBadgeCount);
    if (!label) {
        label = addCountLabel(*badge, kBadgeCount, 22, Color::hex(0xf6f5e7), badge->getSize().center() + Vec2{0, 1});
        label->setSize(badge->getWidth(), 26);
        label->setLetterSpacing(0);
    }
    label->setText(count > 99 ? "99+" : toText(count));
}

void UIUtil::setCustomTagVisible(const Ref<Widget>& widget, bool visible, std::string_view picture, Vec2 offset) {
    if (widget) showBadge(*widget, visible, kCustomTag, fmt::format("{}.png", picture), {offset});
}

void UIUtil::setHeroSpdStar(const Ref<StarBar>& bar, int stars, std::optional<double> centerX) {
    if (!bar) return;
    fillStarBar(*bar, stars, 1);
    if (centerX) bar->setPositionX(*centerX - (kStarWidth + bar->getItemSpacing()) / 2 * (bar->getValue() - 1));
}

void UIUtil::setHeroSpdStar2(const Ref<StarBar>& bar, int stars, const StarBarOptions& options) {
    if (!bar) return;
    fillStarBar(*bar, stars, options.scale);
    const double step = (kStarWidth + bar->getItemSpacing() + options.extraSpacing) * bar->getScale();
    if (options.centerX) bar->setPositionX(*options.centerX - step / 2 * (bar->getValue() - 1));
}

void UIUtil::wrapIconLblCenter(Widget& icon, Label& label, double centerX, double gap) {
    const double iconWidth = icon.getWidth() * icon.getScaleX(), textWidth = label.getTextSize().width;
    const double half = (iconWidth + gap + textWidth) / 2;
    icon.setPositionX(centerX - half + iconWidth);
    label.setPositionX(centerX + half - textWidth);
}

void UIUtil::itemNameToMinFontSize(Label& label, std::string_view name) {
    label.setFontSize(isShortName(name, 5) ? 26 : 20);
}

void UIUtil::bagItemNameToMinFontSize(Label& label, std::string_view name) {
    label.setFontSize(isShortName(name, 6) ? 24 : 20);
}

void UIUtil::setAvatar(Picturebox& picture, int id) {
    picture.setPicture(fmt::format("icons/avatar/{}.png", id));
    picture.sizeToPicture();
}
