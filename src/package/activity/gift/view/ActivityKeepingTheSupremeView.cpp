/*
 * Offers an activity's packs on a shelf that scrolls, with the chosen pack shown in full beside
 * it. `_chosen` holds the index of that pack and is empty only while there are no packs. Taps and
 * arrows go through turnTo(), which chooses and then scrolls; a drag goes the other way, as
 * onShelfMoved() chooses the cell at the current offset and the release centres it. `_isDragged`
 * tells the two apart, so that a scroll started by the code does not change the choice.
 */
#include "package/activity/gift/view/ActivityKeepingTheSupremeView.h"

#include <cmath>

#include "core/mvc/ViewKit.h"
#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/activity/view/OfferRow.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kFormerPrice{25451}, kPrice{25449};
constexpr double kTouchSeconds = 0.05, kOpeningSeconds = 0.3, kArrowSeconds = 1, kOpeningDelay = 0.1;
/// Between the awards; three stand further apart.
constexpr double kGap = 20, kWideGap = 90;

/// By the goods: a picture that shows what a pack is about.
struct PackIcon {
    int payId = 0, picture = 0;
};
constexpr PackIcon kIcons[] = {
    {141, 2},  {142, 3},  {143, 1},  {192, 7},  {193, 5},  {194, 6},  {195, 7},  {196, 5},  {197, 6},   {245, 10},
    {246, 11}, {247, 12}, {258, 17}, {259, 13}, {260, 14}, {261, 15}, {262, 16}, {263, 16}, {264, 16},  {266, 2},
    {267, 3},  {268, 1},  {269, 21}, {270, 25}, {271, 22}, {272, 23}, {273, 24}, {280, 26}, {281, 27},  {282, 29},
    {283, 30}, {284, 28}, {308, 21}, {309, 25}, {310, 22}, {311, 23}, {312, 24}, {337, 31}, {338, 338}, {339, 339},
};

/// How the cells of an activity's shelf look.
struct ShelfLook {
    int activityId = 0;
    const char* cell = "wt_itemLine";
    /// The chosen cell has a ground; else all others have.
    bool marksChosen = false;
    bool hasArrows = true;
    /// Of the label; without them it keeps its colour.
    std::optional<Color> idle, chosen;
    /// Whether these colour its outline instead.
    bool colorsOutline = false;
    std::string_view labelGround;
};
constexpr Color kBrown{0x3e, 0x1e, 0x1f}, kRed{0x69, 0x04, 0x07}, kGrey{0x98, 0x9d, 0xb7}, kYellow{0xff, 0xfb, 0x63};
// Fields left out keep their defaults, so 577 and 676 have arrows and leave the label's colour
// alone. Activities that are not listed get `kUsualLook`.
constexpr ShelfLook kLooks[] = {
    {577, "wt_itemLine2", true},
    {609, "wt_itemLine2", true},
    {621, "wt_itemLine3", true, false},
    {641, "wt_itemLine3", true, false},
    {657, "wt_itemLine3", true, false},
    {625, "wt_itemLine4", true, false, kBrown, kRed, true},
    {663, "wt_itemLine4", true, false, kGrey, kYellow, false, "shop_type_bg.png"},
    {676, "wt_itemLine3", true},
};
constexpr ShelfLook kUsualLook;

const ShelfLook& lookOf(int activityId) {
    const ShelfLook* look = findBy(kLooks, &ShelfLook::activityId, activityId);
    return look ? *look : kUsualLook;
}

// Goods that are not in the table give an empty picture name.
std::string iconOf(int payId) {
    const PackIcon* icon = findBy(kIcons, &PackIcon::payId, payId);
    return icon ? fmt::format("activity_keepingthesupreme_{}.png", icon->picture) : "";
}

}  // namespace

HallLook ActivityKeepingTheSupremeView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_keepingTheSupreme{}", getActivityId()))};
}

void ActivityKeepingTheSupremeView::bindAllEvents() {
    // `_chosen` can be read here because the arrows are visible only while a pack is chosen. A
    // step past either end is refused by turnTo().
    onClick("imgArrows2", [this] { turnTo(*_chosen - 1, kArrowSeconds); });
    onClick("imgArrows3", [this] { turnTo(*_chosen + 1, kArrowSeconds); });
    bindEvent(_shelf, WidgetEvent::ContainerMoved, &ActivityKeepingTheSupremeView::onShelfMoved);
    followFinger(*_shelf);
}

void ActivityKeepingTheSupremeView::addAllGlobalEventHandler() {
    hear(Event::UpdateYunyingSuperGiftInfo, &ActivityKeepingTheSupremeView::redraw);
}

void ActivityKeepingTheSupremeView::setUp() {
    needsData(find("btn_buy"));
    // The cells differ by activity, so the template has to be set before redraw() fills the shelf.
    _shelf->setItemTemplate(lookOf(getActivityId()).cell);
    for (const char* arrow : {"imgArrows2", "imgArrows3"}) find(arrow)->setVisible(false);
}

// Keeps the chosen place when new packs come, as long as it still exists. Otherwise the middle one
// is taken, the left of the two for an even count: index 2 of 5 packs, index 1 of 4.
void ActivityKeepingTheSupremeView::redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs) {
    _packs = packs.dataList;
    const int count = static_cast<int>(_packs.size());
    if (count == 0)
        _chosen.reset();
    else if (!_chosen || *_chosen >= count)
        _chosen = (count - 1) / 2;
    _shelf->setItems(_packs,
                     [this](Widget& cell, const ActivityGiftPack& pack, int index) { fillCell(cell, pack, index); });
    // The choice is read when the delay is over, so a tap in the meantime is followed and not
    // undone.
    delayCallback(kOpeningDelay, [this] { scrollToChosen(kOpeningSeconds); });
    showPack();
}

void ActivityKeepingTheSupremeView::fillCell(Widget& cell, const ActivityGiftPack& pack, int index) {
    const Ref<Widget> icon = cell.find("img1");
    icon->setPicture(iconOf(pack.pay_id));
    cell.find<Label>("lab1")->setText(pack.view_params);
    markCell(cell, index == _chosen);
    onClick(icon, [this, index] { turnTo(index, kTouchSeconds); });
    // The icon gets the same touch handlers as the shelf, so a drag that starts on it counts as
    // well.
    followFinger(*icon);
}

// Only a touch that moves sets the flag. Both ways in which a touch can end lead to onReleased().
void ActivityKeepingTheSupremeView::followFinger(Widget& widget) {
    widget.setEventHandler(WidgetEvent::TouchMoved, whileAlive([this] { _isDragged = true; }));
    for (const WidgetEvent release : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        widget.setEventHandler(release, whileAlive([this] { onReleased(); }));
}

void ActivityKeepingTheSupremeView::markCell(const Widget& cell, bool isChosen) const {
    const ShelfLook& look = lookOf(getActivityId());
    // With `marksChosen` the ground is seen on the chosen cell alone, without it on all the
    // others.
    cell.find("imgBg")->setVisible(isChosen == look.marksChosen);
    // The usual look ends here; the grey ground and the label colours belong to the looks that
    // mark the chosen cell.
    if (!look.marksChosen) return;
    const Ref<Widget> ground = cell.find("imgLabBG");
    ground->setGray(!isChosen);
    if (!look.labelGround.empty()) ground->setPicture(look.labelGround);
    const auto label = cell.find<Label>("lab1");
    const std::optional<Color> color = isChosen ? look.chosen : look.idle;
    if (!color) return;
    if (look.colorsOutline)
        label->setOutline(*color);
    else
        label->setTextColor(*color);
}

// Marks the cells anew without filling them again. It returns at once for the same index, as a
// drag calls it with each movement of the shelf.
void ActivityKeepingTheSupremeView::choose(int index) {
    if (index == _chosen) return;
    _chosen = index;
    for (int place = 0; place < std::ssize(_packs); ++place)
        if (const Ref<Widget> cell = _shelf->getItem(place)) markCell(*cell, place == index);
    showPack();
}

void ActivityKeepingTheSupremeView::turnTo(int index, double seconds) {
    // Refuses an index outside the packs, which covers both ends and an empty shelf.
    if (!tryAt(_packs, index)) return;
    // Comes before the scroll, which takes its target from `_chosen`. For a pack that is already
    // chosen only the scroll remains, and that centres it again.
    choose(index);
    scrollToChosen(seconds);
}

// The space before the first cell, taken as half of what the scroll range has beyond the cells.
// With 5 cells of 100 and a range of 540 it is 20.
double ActivityKeepingTheSupremeView::getInset() const {
    const double cells = _shelf->getItemSize().width * static_cast<double>(_packs.size());
    return (_shelf->getMaxOffset().x - cells) / 2;
}

void ActivityKeepingTheSupremeView::scrollToChosen(double seconds) {
    // Aims at the middle of the cell: with an inset of 20 and cells of 100, index 2 gives 20 + 2.5
    // * 100 = 270.
    if (_chosen) _shelf->scrollTo({getInset() + (*_chosen + 0.5) * _shelf->getItemSize().width, 0}, seconds);
}

void ActivityKeepingTheSupremeView::onShelfMoved() {
    // Scrolls started by the code pass over other cells and must not choose them. Without packs
    // the upper bound below would be -1, which std::clamp does not allow.
    if (!_isDragged || _packs.empty()) return;
    // The reverse of scrollToChosen(): offset 270 with an inset of 20 and cells of 100 gives 2.5,
    // rounded up to 3, less 1 is index 2. An offset exactly between two cells goes to the left
    // one, and beyond the ends the first or last is taken.
    const double cells = (_shelf->getOffset().x - getInset()) / _shelf->getItemSize().width;
    choose(std::clamp(static_cast<int>(std::ceil(cells)) - 1, 0, static_cast<int>(_packs.size()) - 1));
}

void ActivityKeepingTheSupremeView::onReleased() {
    // The flag is cleared before the scroll starts, so the movement that follows is not taken for
    // a drag. A release without a drag does nothing here.
    if (std::exchange(_isDragged, false)) scrollToChosen(kTouchSeconds);
}

void ActivityKeepingTheSupremeView::showPack() {
    // Without a choice this is false, which keeps the lines below from reading an empty `_chosen`.
    const bool hasArrows = lookOf(getActivityId()).hasArrows && _chosen;
    find("imgArrows2")->setVisible(hasArrows && *_chosen > 0);
    find("imgArrows3")->setVisible(hasArrows && *_chosen + 1 < std::ssize(_packs));
    // With no packs only the button is disabled; the awards and prices are left as they were.
    if (!_chosen) return setWidgetEnabled(find("btn_buy"), false);
    const ActivityGiftPack& pack = _packs.at(*_chosen);
    find<List>("pgv_award")->setItemSpacing({pack.list.size() == 3 ? kWideGap : kGap, 0});
    showOffer(*getRoot(), {.contents = PropsController::createServerItemVos(pack.list),
                           .price = lang(kPrice, pack.price),
                           .bought = pack.bought_count,
                           .allowed = pack.limit_count,
                           .payId = pack.pay_id});
    find<Label>("rlab_originalPrice")->setText(lang(kFormerPrice, pack.old_price));
}
