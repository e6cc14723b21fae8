/*
 * Shows the wished items in slots and lets a light pick among them, with a second view to choose
 * the wishes. Each record fills _info, the points and the best award, while the slots wait for the
 * end of a running draw. A draw goes from draw() to onDrawn(), plays the heart, and runs the light
 * in runTo() until the course is finished and showWishes() brings the slots up to date. The
 * optional view works on its own copy of the record and sends the whole choice at once.
 */
#include "package/activity/pick/view/ActivityWishTreasureView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/UIUtil.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/ActivityPickEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/KnownRows.h"
#include "package/common/RunningLight.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Whatever the server says that there are to make.
constexpr int kWishes = 8;
/// Around the icon of the cost, how many, and how many draws.
constexpr TextId kDraw{603056};
constexpr TextId kNoWish{603061}, kChosen{603052}, kAllChosen{603055}, kChoose{12026}, kTakeBack{12027};
constexpr auto kHeart = "E220027_QM", kBestGlow = "E220029_QM";
constexpr double kHeartHeight = 0.6, kHeartSpeed = 0.5;
constexpr double kPauseBeforeRun = 0.2, kPauseAtPrize = 0.5;

Vec2 middleOf(const Widget& widget, double height = 0.5) {
    return {widget.getWidth() / 2, widget.getHeight() * height};
}

}  // namespace

HallLook ActivityWishTreasureView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_WishTreasure")};
}

void ActivityWishTreasureView::setUp() {
    _light = RunningLight::create(find("img_light"), _slots);
    find("img_light")->setVisible(false);
    // The slots are filled again only here after a draw, because onInfo() leaves them alone while
    // one is under way. The light goes out until the next run.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] {
                                           find("img_light")->setVisible(false);
                                           showWishes();
                                       }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    // These two effects are added once, at set-up, and stay on the page; onDrawn() plays another
    // action on the heart on top of that.
    const Ref<Widget> heart = find("wt_heart"), best = find("wt_bestGlow");
    addSpineToNode(*heart, kHeart, {.position = middleOf(*heart, kHeartHeight)})->setTimeScale(kHeartSpeed);
    addSpineToNode(*best, kBestGlow, {.position = middleOf(*best)});
    for (const char* button : {"btn_one", "btn_ten"}) needsData(find(button));
}

void ActivityWishTreasureView::bindAllEvents() {
    onClick("btn_one", [this] { draw(DrawKind::One); });
    onClick("btn_ten", [this] { draw(DrawKind::Ten); });
    onClick("wt_heart", &ActivityWishTreasureView::choose);
    // Filled slots are made untouchable in showWishes(), so in effect the empty ones open the
    // choice.
    for (const Ref<Widget>& slot : _slots) onClick(slot, &ActivityWishTreasureView::choose);
}

void ActivityWishTreasureView::addAllGlobalEventHandler() {
    hear(Event::EventWishTreasureInfo, &ActivityWishTreasureView::onInfo);
    hear(Event::EventWishTreasureDraw, &ActivityWishTreasureView::onDrawn);
}

void ActivityWishTreasureView::deactive() {
    _light->stop();
    _draw->leave();
}

void ActivityWishTreasureView::onInfo(const SC_WISH_TREASURE_INFO& info) {
    _info = info;
    // Later lookups, also those for drawn ids, go by these filtered lists and not by the lists of
    // the message.
    _info.itemList = knownItems(info.itemList, &WishTreasureItem::tid);
    _info.bestList = knownItems(info.bestList);
    // A record is what ends a pending claim; showBest() below then decides by the new state
    // whether the award can be tapped again.
    _claim.end();
    // Points beyond the goal are cut off: 120 of 100 shows as 100/100 and a full bar.
    const Amount points = std::min(info.accIntegral, info.totalIntegral);
    find<ProgressBar>("pb_points")->setProgress(static_cast<double>(points), static_cast<double>(info.totalIntegral));
    find<Label>("lab_points")->setText(lang(CommonText::kFraction, points, info.totalIntegral));
    _held = createHeldItem(find("wt_held"), info.costTid);
    // The number goes in twice, as items to pay and as draws, because one draw costs one item;
    // draw() checks the holdings by the same rule.
    for (const auto& [label, times] : {std::pair("rlab_one", 1), {"rlab_ten", 10}})
        find<RichLabel>(label)->setText(lang(kDraw, PathUtil::getItemIconPath(info.costTid), times, times));
    showBest();
    // _wishes must stay as it was at the start of the draw, since runTo() finds the slot of the
    // drawn item in it.
    if (!_draw->isUnderWay()) showWishes();
    reportVisit();
}

void ActivityWishTreasureView::showWishes() {
    _wishes.clear();
    for (const Ref<Widget>& slot : _slots) slot->setTouchEnabled(true);
    for (const WishTreasureItem& item : _info.itemList) {
        // The next free slot is the number of wishes placed so far, so chosen items fill the slots
        // without gaps in the order of the list. With a limit of 8, a ninth chosen item finds slot
        // 8 and is skipped.
        const int slot = static_cast<int>(_wishes.size());
        if (!item.choose || slot >= std::min<int>(_info.chooseCount, std::ssize(_slots))) continue;
        _wishes.push_back(item.id);
        PropItem::createItem(at(_slots, slot)->find("wt_icon"), ItemCount{item.tid, item.num});
        at(_slots, slot)->setTouchEnabled(false);
        _hasWished = true;
    }
}

void ActivityWishTreasureView::showBest() {
    // An empty list gives an item without a tid, for which no icon is made below.
    const ItemCount best = atOr(ItemCounts(_info.bestList), 0);
    const bool isClaimable = _info.state == ITEM_AWARD_STATE::CanGet;
    PropItemOptions options{.scale = 0.6};
    if (isClaimable)
        options.onTap = whileAlive([this] {
            // A second tap before the next record does nothing, as the mark is still set.
            if (_claim.begin()) claim(0);
        });
    if (best.tid) PropItem::createItem(find("wt_best"), best, options);
    UIUtil::setRedDocVisible(find("wt_best"), isClaimable);
    find("img_claimed")->setVisible(_info.state == ITEM_AWARD_STATE::Got);
}

void ActivityWishTreasureView::choose() {
    // The activity id is 0 until the first record, and without a record there is nothing to choose
    // from. During a draw the wishes must not change.
    if (_info.activityId != 0 && !_draw->isUnderWay()) Game().UI.openUI(UI::ActivityWishTreasureOptionalView, {_info});
}

void ActivityWishTreasureView::draw(DrawKind kind) {
    if (!_hasWished) return TipsController::get().showTips(kNoWish);
    if (_draw->isUnderWay()) return;
    const int times = drawsOf(kind);
    if (Holdings::count(_info.costTid) < times) return openSourcesOf({_info.costTid, times});
    ActivityPickController::get().reqWishTreasureDraw(getActivityId(), kind);
    _draw->begin();
}

void ActivityWishTreasureView::onDrawn(const SC_WISH_TREASURE_DRAW& drawn) {
    ItemCounts won;
    // An id drawn twice is listed twice, and one that is not in the filtered list is left out of
    // the awards.
    for (const int id : drawn.idList)
        if (const WishTreasureItem* item = findBy(_info.itemList, &WishTreasureItem::id, id))
            won.push_back({item->tid, item->num});
    _draw->reveal({.show = detached([won] {
                       if (!won.empty()) PropsController::get().openGetItemView(0, won);
                   }),
                   .run = whileAlive([this, id = atOr(drawn.idList, 0)] {
                       // The heart gets a head start of 0.2 before the light sets off. Of several
                       // drawn items, the light goes to the first.
                       playSpineOnce(*find("wt_heart"), kHeart, {.action = "action2"});
                       delayCallback(kPauseBeforeRun, [this, id] { runTo(id); });
                   })});
}

/// Over all slots three times, and on to the item's.
void ActivityWishTreasureView::runTo(int itemId) {
    // The light counts slots from 1: an item at index 4 of _wishes gives slot 5. One that is not
    // among the wishes gives slot 1, so that the run still ends and finishes the course.
    const int slot = indexOf(_wishes, itemId).value_or(0) + 1;
    find("img_light")->setVisible(true);
    _light->run(lapRun(kWishes, slot, {.cells = kWishes}), whileAlive([this] { _draw->finish(kPauseAtPrize); }));
}

void ActivityWishTreasureOptionalView::active(const WishTreasureOptionalArgs& args) {
    _info = args.data;
    // The choice starts from what the record marks as chosen, dropping anything toggled earlier
    // and not sent.
    _chosen.clear();
    for (const WishTreasureItem& item : _info.itemList)
        if (item.choose) _chosen.insert(item.id);
    showItems();
}

void ActivityWishTreasureOptionalView::bindAllEvents() {
    onClick("btn_ok", [this] {
        // The ids go out in ascending order, as the set holds them, and the view closes without
        // waiting for an answer.
        ActivityPickController::get().reqWishTreasureChoose(_info.activityId, {_chosen.begin(), _chosen.end()});
        close();
    });
}

void ActivityWishTreasureOptionalView::showItems() {
    find<List>("pgv_items")
        ->setItems(
            _info.itemList,
            [this](Widget& row, const WishTreasureItem& item) {
                const auto cfg = ConfigManager::getItemConfig(item.tid);
                PropItem::createItem(row.find("wt_icon"), ItemCount{item.tid, item.num});
                row.find<Label>("lab_name")->setText(cfg ? cfg->name : "");
                const auto toggleButton = row.find<Button>("btn_toggle");
                const bool isChosen = _chosen.contains(item.id);
                toggleButton->setText(lang(isChosen ? kTakeBack : kChoose));
                toggleButton->setGray(isChosen);
                // The id is copied, because the handler runs long after the reference to the item
                // has gone.
                onClick(toggleButton, [this, id = item.id] { toggle(id); });
            },
            ScrollPosition::Keep);
    // Eight wishes are needed exactly; with seven the button stays disabled, whatever limit the
    // label shows.
    find<Label>("lab_chosen")->setText(lang(kChosen, _chosen.size(), _info.chooseCount));
    setWidgetEnabled(find("btn_ok"), std::ssize(_chosen) == kWishes);
}

void ActivityWishTreasureOptionalView::toggle(int itemId) {
    // Erasing tells whether the item was chosen. With eight chosen, a tap on one of them takes it
    // back and leaves seven, while a tap on a ninth shows the tip and changes nothing.
    if (_chosen.erase(itemId) == 0) {
        if (std::ssize(_chosen) >= kWishes) return TipsController::get().showTips(kAllChosen);
        _chosen.insert(itemId);
    }
    showItems();
}
