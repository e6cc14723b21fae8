/*
 * Builds the square cell that shows an item and adjusts single parts of it afterwards. Each part
 * has a `CellPart` constant with its child name, position, drawing order, anchor and size, and the
 * methods find the part again by that name. `createItem` runs the private builders over one
 * `ItemVo`; a builder whose condition fails hides its part. The public setters work on the parts
 * that this build left behind, so they belong after `createItem`.
 */
#include "package/props/view/PropItem.h"

#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/KnownRows.h"
#include "package/equip/model/EquipDefine.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/PropsController.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr double W = ITEM_SIZE.width, H = ITEM_SIZE.height;
// The origin is the bottom left and y grows upwards, so `H - 5` lies 5 below the top edge.
constexpr Vec2 kMiddle = ITEM_SIZE.center(), kMarkCorner{5, H - 5}, kLevelCorner{W - 12, H - 35};

// The third value is the drawing order among siblings: frame 100, icon 200, stars 230, texts 300,
// marks 400, step 999.
constexpr CellPart kFrame{"imgColorBg", kMiddle, 100, CellPart::kCenter, ITEM_SIZE};
constexpr CellPart kIcon{"imgIcon", kMiddle, 200, CellPart::kCenter, ITEM_ICON_SIZE};
constexpr CellPart kName{"lab_itemName", {}, 300};
/// The step's colour is mostly that of the cell.
constexpr Color kStepGround{0, 0, 0, 0xb4};
constexpr CellPart kStep{"stepLabel", {8, H - 5}, 999, CellPart::kTopLeft, Size{100, 30}};

constexpr CellPart kStars{"starContent", {W / 2, 0}, 230, CellPart::kBottom, Size{W, 20}};
// The plate and its number are children of the star row, so their orders 1 and 2 count only inside
// it.
constexpr CellPart kStarPlate{"imgStarBg", {W / 2, 0}, 1, CellPart::kBottom, Size{109, 37}};
constexpr CellPart kStarNumber{"labelStar", {W / 2, 20}, 2};

constexpr CellPart kChipMark{"imgChipIcon", {W - 5, H - 5}, 400, CellPart::kTopRight, Size{31, 30}};
constexpr CellPart kCampMark{"img_camp", kMarkCorner, 400, CellPart::kTopLeft};
constexpr CellPart kSkinMark{"dress_icon", kMarkCorner, 400, CellPart::kTopLeft};
constexpr CellPart kSkillSkinMark{"skillFashionIcon", kMarkCorner, 400, CellPart::kTopLeft};

// The three levels share one corner. Being anchored at the bottom right, a longer text grows to
// the left.
constexpr CellPart kViceLevel{"lab_itemViceLv", kLevelCorner, 300, CellPart::kBottomRight};
constexpr CellPart kEvolutionLevel{"lab_itemDragonEvoLv", kLevelCorner, 300, CellPart::kBottomRight};
constexpr CellPart kBagLevel{"lab_itemFlagLv", kLevelCorner, 300, CellPart::kBottomRight};

constexpr CellPart kTimeStrip{"timeBg", {W / 2, H / 2 - 15}, 400, CellPart::kCenter, Size{W - 20, 30}};
// A child of the strip, hence centred in the strip's own size and not in the cell's.
constexpr CellPart kTime{"lab_time", kTimeStrip.size->center(), 500};

/// Of a cell that stays empty.
Ref<ItemVo> noItem() {
    // Static because the item keeps the address of this row, which must outlive it.
    static const ItemCfg kNoRow;
    const auto item = make<ItemVo>();
    item->itemCfgData = {&kNoRow, ConfigManager::getItemConfig.name, 0};
    return item;
}

std::string plusLevel(int level) {
    return fmt::format("+{}", level);
}

}  // namespace

// The scale is kept besides being handed to the base, because the camp mark and the press feedback
// need it later.
PropItem::PropItem(const Ref<Widget>& parent, Ref<ItemVo> item, CellPlace place, double scale)
    : PropCell(parent, "item", ITEM_SIZE, place, scale), _itemVo(std::move(item)), _scale(scale) {}

PropItem PropItem::createItem(const Ref<Widget>& parent, const Ref<ItemVo>& item, const PropItemOptions& options) {
    if (!item) return createItem(parent, ItemCount(), options);
    // With `fit` the given `scale` is ignored: a parent half as wide as `ITEM_SIZE` gives 0.5.
    PropItem cell(parent, item, options.place, options.fit ? parent->getWidth() / W : options.scale);
    cell.showMark(kFrame, ITEM_COLOR_IMG_NAME[item->getColor()]);
    cell.showMark(kIcon, item->getIconPath());
    cell.createItemCount(options.isShowNum);
    cell.createName(options.isShowName);
    cell.createItemStarIcon();
    cell.createItemStep();
    cell.createMarks();
    cell.createLevels();
    cell.showEffect("E25104_QM", item->getIsShowEffect());
    // A build starts without the time strip; callers who want one set it on the returned cell.
    cell.setItemExpiredTime(0);
    cell.bindEvent(options);
    return cell;
}

PropItem PropItem::createItem(const Ref<Widget>& parent, const ItemCount& item, const PropItemOptions& options) {
    if (isKnownItem(item.tid)) return createItem(parent, PropsController::createBaseItemVo(item), options);
    // The cell gets a blank item instead of null, so that setters chained on the result still have
    // an `_itemVo` to read.
    PropItem cell(parent, noItem(), options.place, options.scale);
    clear(parent);
    return cell;
}

void PropItem::createName(bool isShowName) {
    if (!isShowName) return hide(root(), kName);
    const std::string& name = _itemVo->getName();
    const auto label = showLabel(root(), kName, name, 20);
    UIUtil::bagItemNameToMinFontSize(*label, name);
    label->setTextColor(ColorUtil::parseStr(ITEM_COLOR_STR_TEXT[_itemVo->getColor()]));
    // Placed last, since the offset needs the height of the fitted text: a height of 24 gives y =
    // -12 - 15 = -27, below the square.
    label->setPosition(W / 2, -label->getHeight() / 2 - 15);
}

bool PropItem::hasStarPlate() const {
    return _itemVo->isEquipUpType() || _itemVo->isFakeEquipUpType();
}

void PropItem::createItemStarIcon() {
    const int stars = _itemVo->getItemStar();
    if (stars <= 0) return hide(root(), kStars);
    Widget& row = *showBox(root(), kStars);
    // Reckons 16 per star to centre the row: 3 stars take 48, so the first stands at W / 2 - 24 +
    // 9 = W / 2 - 15.
    if (!hasStarPlate()) return showStars(row, {stars, "common_90074.png", {(W - 16.0 * stars) / 2 + 9, 5}});
    // The plate gives the number in digits, so the row is set to hold no single stars.
    showStars(row, {});
    showPicture(row, kStarPlate, "common_90085.png");
    showLabel(row, kStarNumber, std::to_string(stars), 24);
}

void PropItem::createItemStep() {
    // Steps count from 1 and the tables from 0. A step without a name, such as 0 with its index of
    // -1, hides the label. `1LL` widens the subtraction, so it cannot overflow an `int`.
    const long long index = _itemVo->getItemStep() - 1LL;
    const TextId* name = _itemVo->isEquipUpType() ? tryAt(EquipDefine::HOLY_EQUIP_STEP_NAME, index) : nullptr;
    if (!name) return hide(root(), kStep);
    const auto label = showLabel(root(), kStep, lang(*name));
    // Uses the index that was checked against the names only, so the colour table needs an entry
    // for each name.
    label->setTextColor(at(EquipDefine::HOLY_EQUIP_STEP_COLOR, index));
    label->setFillColor(kStepGround);
}

void PropItem::createMarks() {
    const ItemVo& item = *_itemVo;
    // An empty path stands for no mark, so each of these calls either shows its mark or takes it
    // away.
    showMark(kChipMark, item.isChipType() || item.isViceChip() ? "common_90055.png" : "");
    showMark(kSkinMark, item.isFashionType() ? "common_90108.png" : "");
    showMark(kSkillSkinMark, item.isSkillFashionType() ? "common_50065.png" : "");

    if (!item.isChipType() && !item.is(ITEM_TYPE::HERO) && !item.isVice()) return hide(root(), kCampMark);
    // For chips, heroes and vices the sub-type is read as the camp.
    showPicture(root(), kCampMark, HeroDefine::CAMP_FLAG_PIC(CAMP{item.getSubType()}))->setScale(kCampScale * _scale);
}

void PropItem::createLevels() {
    const ItemVo& item = *_itemVo;
    const int evolution = item.getDragonBallCanEvo() ? item.getDragonBallEvoLv() : 0;
    showCaption(kViceLevel, item.isVice() && !item.isViceChip() ? fmt::format("lv.{}", item.getViceLv()) : "");
    showCaption(kEvolutionLevel, evolution > 0 ? plusLevel(evolution) : "");
    // Only `updateBagLvShow` shows this level, so it has to be called again after each build.
    hide(root(), kBagLevel);
}

void PropItem::updateBagLvShow() {
    // A flag shows its level whatever it is, even "+0", while a stone shows one only from 1 up.
    if (_itemVo->isFlagType()) return showCaption(kBagLevel, plusLevel(_itemVo->getFlagVo()->getLv()));
    const int level = _itemVo->isFuShiType() ? _itemVo->getFushiLv() : 0;
    showCaption(kBagLevel, level > 0 ? plusLevel(level) : "");
}

void PropItem::setItemExpiredTime(std::int64_t seconds) {
    // The time is a child of the strip and disappears with it.
    if (seconds <= 0) return hide(root(), kTimeStrip);
    const auto strip = showPicture(root(), kTimeStrip, "com_item_numBg_1.png");
    showLabel(*strip, kTime, TimeUtil::getHMSByTime(seconds), 22)->setTextColor(ColorUtil::GRAY);
}

void PropItem::removeItemColorBg() {
    if (const auto frame = root().getChild(kFrame.name)) frame->destroy();
}

void PropItem::setBgVisible(bool visible) {
    setPartVisible(root(), kFrame, visible);
}

void PropItem::setViceLvVisible(bool visible) {
    // Repeats the condition of `createLevels`, so that `true` cannot bring up a level on an item
    // that has none.
    setPartVisible(root(), kViceLevel, visible && _itemVo->isVice() && !_itemVo->isViceChip());
}

void PropItem::setNamePositionOffset(Vec2 offset) {
    // Adds to the present position, so calls add up: {0, 5} twice moves the name by 10.
    if (const auto name = root().getChild(kName.name)) name->setPosition(name->getPosition() + offset);
}

// The flag governs the outline as well as the shadow. Without a colour the name keeps the one it
// has.
void PropItem::setNameEffect(bool hasShadow, std::optional<Color> color) {
    const auto name = root().getChild<Label>(kName.name);
    if (!name) return;
    name->setOutline(ColorUtil::GRAY3, hasShadow ? 1.5 : 0);
    name->setShadow(ColorUtil::BLACK, hasShadow ? Vec2(1, -1) : Vec2());
    if (color) name->setTextColor(*color);
}

Ref<Picturebox> PropItem::getIcon() const {
    return root().getChild<Picturebox>(kIcon.name);
}

Ref<Picturebox> PropItem::getDressIcon() const {
    return root().getChild<Picturebox>(kSkinMark.name);
}
