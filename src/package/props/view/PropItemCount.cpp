/*
 * Writes the count at the lower right of an item cell: in picture digits when the cell is built,
 * or as ordinary text on a dark backing when a setter replaces it. Both ways end in `showCount`,
 * which keeps a single label and notes its glyph set on it. `removeItemCountBg` reads that note to
 * tell which way was used last.
 */
#include "core/utils/Common.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/BitmapLabel.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr double W = ITEM_SIZE.width;
constexpr CellPart kCount{"lab_itemCount", {}, 300};
// One below the count's order, so the backing stays behind the text.
constexpr CellPart kBacking{"itemCountBg", {}, 299, CellPart::kBottomRight};
constexpr std::string_view kDigits = "fonts/numPropItemBlack/{}.png", kLightDigits = "fonts/numPropItem/{}.png";
constexpr std::string_view kGlyphsParameter = "glyphs";

}  // namespace

std::string PropItem::formatCount(Amount count) {
    return Common::getMoneyUnit(count, 1, 100'000);
}

bool PropItem::isCountRaised() const {
    // Only a row of single stars pushes the count up; equipment and items with a star plate keep
    // it low.
    return _itemVo->getItemStar() > 0 && !_itemVo->isEquipType() && !hasStarPlate();
}

Ref<BitmapLabel> PropItem::showCount(std::string_view text, std::string_view glyphs, Color color, Vec2 corner) {
    Ref<BitmapLabel> label = root().getChild<BitmapLabel>(kCount.name);
    if (!label) {
        label = root().createChild<BitmapLabel>(kCount.name, "count");
        label->setZOrder(kCount.order);
    }
    // The glyph set is changed only when it differs from the noted one. An empty set means the
    // ordinary font, which needs no tightened spacing.
    if (label->getParameter(kGlyphsParameter) != glyphs) {
        label->setParameter(kGlyphsParameter, glyphs);
        label->setGlyphs(glyphs);
        label->setLetterSpacing(glyphs.empty() ? 0 : -2);
    }
    label->setVisible(true);
    label->setFontSize(20);
    label->setTextColor(color);
    label->setText(text);
    label->setAnchorPoint(CellPart::kBottomRight);
    label->setPosition(corner);
    return label;
}

void PropItem::createItemCount(bool isShowNum) {
    hide(root(), kBacking);
    if (!isShowNum || _itemVo->getNum() <= 1) return hide(root(), kCount);
    const std::string text = formatCount(_itemVo->getNum());
    // "1,200" consists of digits and a comma and gets picture digits; a text with any other
    // character uses the ordinary font.
    const bool hasUnit = text.find_first_not_of("0123456789,") != std::string::npos;
    showCount(text, hasUnit ? "" : kDigits, ColorUtil::WHITE, {W - 8, isCountRaised() ? 10 : 6});
}

void PropItem::showBackedCount(std::string_view text, Color color, double y, double backingY) {
    // The width is read after the text is set. A text 40 wide gets a backing of 50, which leaves 5
    // on either side.
    const double width = showCount(text, "", color, {W - 13, y})->getWidth();
    const auto backing = showPicture(root(), kBacking, "com_black.png");
    backing->setAlpha(0.5);
    backing->setSize(width + 10, 20);
    backing->setPosition(W - 8, backingY);
}

void PropItem::setItemCount(std::string_view text) {
    if (text.empty()) return createItemCount(false);
    showBackedCount(text, ColorUtil::WHITE, 7, 8);
}

void PropItem::setColorItemCount(Color color, std::optional<std::string> text) {
    const bool raised = isCountRaised();
    showBackedCount(text.value_or(formatCount(_itemVo->getNum())), color, raised ? 10 : 6, raised ? 13 : 8);
}

void PropItem::removeItemCountBg() {
    hide(root(), kBacking);
    const auto label = root().getChild<BitmapLabel>(kCount.name);
    // Only a visible count in dark digits turns light. Its text is copied first, because
    // `showCount` writes to the same label.
    if (label && label->isVisible() && label->getParameter(kGlyphsParameter) == kDigits)
        showCount(std::string(label->getText()), kLightDigits, ColorUtil::WHITE, label->getPosition());
}
