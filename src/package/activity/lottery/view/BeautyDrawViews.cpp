/*
 * A draw page built on the floors of a tower, and the shop that belongs to it. The server's panel
 * is kept in _info and shown by redraw(). Buttons and a global event lead through draw() to
 * request(), paid with diamonds after a question or with items. The answer is worked into _info
 * right away, then _draw runs spin() over the prizes, shows the awards and calls redraw(), which
 * marks the prize drawn last. The shop switches between its lists by tabs, and moves beneath the
 * beauty screen while that is open.
 */
#include "package/activity/lottery/view/BeautyDrawViews.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/beauty/BeautyScreens.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/DrawCourse.h"
#include "package/common/Figures.h"
#include "package/common/HeldItem.h"
#include "package/common/RunningLight.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kDrawsLeft{25380}, kNoDrawLeft{614203}, kFallen{614210};
constexpr TextId kForDiamonds{614201}, kForItems{614202};
/// Around the icon of diamonds and the price.
constexpr TextId kAskToDraw{614207};
// Both the label and the price of the larger draw are worked out from this.
constexpr int kManyDraws = 5;
constexpr double kStep = 0.12;
constexpr int kSteps = 17;
constexpr double kShineScale = 0.9;
/// How far beneath a beauty's screen the shop lies.
constexpr int kBeneath = 10;

int sourceOf(BeautyDraw kind) {
    using namespace ITEM_SOURCE_TYPE;
    // A kind that is neither Diamonds nor One is taken as five draws.
    return kind == BeautyDraw::Diamonds ? SOURCE_BEAUTY_DRAW_GOLD
           : kind == BeautyDraw::One    ? SOURCE_BEAUTY_DRAW_ONE
                                        : SOURCE_BEAUTY_DRAW_FIVE;
}

}  // namespace

HallLook ActivityBeautyDrawView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_beauty_draw_{}", getActivityId()))};
}

void ActivityBeautyDrawView::setUp() {
    // The light passes the number of each step to select(), which takes it as a prize id. The
    // steps in spin() are therefore prize ids, with 0 for no prize.
    _light = RunningLight::create(getRoot(), 1, whileAlive([this](int prizeId) { select(prizeId); }));
    _draw = DrawCourse::create(
        *this, {.onRevealed = whileAlive([this] { redraw(); }), .onUnanswered = whileAlive([this] { requestData(); })});
    const Ref<Widget> shop = find("wt_shop_effect");
    addSpineToNode(*shop, "E25121_QM", {.scale = kShineScale, .position = shop->getSize().center()});
    for (const char* button : {"btn_gold", "btn_one", "btn_five", "btn_shop"}) needsData(find(button));
}

void ActivityBeautyDrawView::bindAllEvents() {
    onClick("btn_gold", [this] { draw(BeautyDraw::Diamonds); });
    onClick("btn_one", [this] { draw(BeautyDraw::One); });
    onClick("btn_five", [this] { draw(BeautyDraw::Five); });
    onClick("btn_shop", [this] {
        // With no shops in the panel the button does nothing.
        if (!_info.shopList.empty()) ActivityLotteryController::get().openBeautyShopView(_info.shopList);
    });
}

void ActivityBeautyDrawView::addAllGlobalEventHandler() {
    hear(Event::BeautyDrawInfo, &ActivityBeautyDrawView::onInfo);
    hear(Event::BeautyDrawUpdate, &ActivityBeautyDrawView::onWon);
    // The event goes through the same checks as the buttons, but can come before the panel has,
    // which draw() allows for.
    addGlobalEventHandler(Event::HandleBeautyDraw, &ActivityBeautyDrawView::draw);
}

void ActivityBeautyDrawView::deactive() {
    _light->stop();
    _draw->leave();
}

void ActivityBeautyDrawView::onInfo(const SC_BEAUTY_DRAW_PANEL& info) {
    _info = info;
    // The panel is stored even during a draw, but shown after it, so that the screen does not give
    // away the result.
    if (!_draw->isUnderWay()) redraw();
}

void ActivityBeautyDrawView::redraw() {
    const int left = _info.diamondLimitTimes - _info.diamondUsedTimes;
    find<RichLabel>("rlbl_remain_times")->setText(lang(kDrawsLeft, left, _info.diamondLimitTimes));
    find<Label>("lab_gold")->setText(lang(kForDiamonds, _info.costDiamond));
    const std::string icon = itemIconPath(_info.drawCostTid);
    // Both prices come from that of one draw: at 2 items each, the labels show 2 and 10.
    for (const auto& [name, times] : {std::pair("one", 1), {"five", kManyDraws}}) {
        find<Label>(fmt::format("lab_{}", name))->setText(lang(kForItems, _info.drawCostNum * times));
        find(fmt::format("img_{}", name))->setPicture(icon);
    }
    _held = createHeldItem(find("wt_material"), _info.drawCostTid);
    const std::vector<Ref<Widget>> locks = findNumbered("wt_lock");
    // Locks stay on the current floor and those above it. On floor 3 the first two are hidden and
    // the rest shown; on floor 0 none is shown.
    for (int i = 0; i < std::ssize(locks); ++i)
        at(locks, i)->setVisible(_info.curTowerFloor >= 1 && _info.curTowerFloor <= i + 1);
    for (const BeautyDrawPrize& prize : _info.itemList) showPrize(prize);
    // Puts the mark back on the prize drawn last, as spin() leaves it wherever its steps ran out.
    select(_selected);
}

void ActivityBeautyDrawView::showPrize(const BeautyDrawPrize& prize) {
    // Cells are named by prize id, and a prize without a cell is skipped.
    const Ref<Widget> cell = findOptional(fmt::format("wt_item{}", prize.id));
    if (!cell) return;
    // A special prize counts as opened once the tower stands above its floor. On floor 3, one from
    // floor 2 is grey and one from floor 3 is not; ordinary prizes never are.
    const bool isOpened = prize.isSpecial && prize.floor < _info.curTowerFloor;
    PropItem::createItem(cell->find("wt_icon"), ItemCount{prize.tid, prize.num}, {.scale = 0.6})
        .setGrayEnabled(isOpened);
    cell->find("img_flag")->setVisible(prize.isSpecial);
    cell->find("img_flag")->setGray(isOpened);
    cell->find("img_opened")->setVisible(isOpened);
}

void ActivityBeautyDrawView::select(int prizeId) {
    // Cells that do not match are unmarked in the same pass, so an id that no prize has, such as
    // 0, clears the marks.
    for (const BeautyDrawPrize& prize : _info.itemList)
        if (const Ref<Widget> cell = findOptional(fmt::format("wt_item{}", prize.id)))
            cell->find("img_selected")->setVisible(prize.id == prizeId);
}

void ActivityBeautyDrawView::draw(BeautyDraw kind) {
    // A zero item id means that no panel has come yet, so there is no price to check.
    if (_draw->isUnderWay() || !_info.drawCostTid) return;
    if (kind == BeautyDraw::Diamonds) return drawForDiamonds();
    const Amount cost = _info.drawCostNum * (kind == BeautyDraw::Five ? kManyDraws : 1);
    if (Holdings::count(_info.drawCostTid) < cost) return openSourcesOf({_info.drawCostTid, cost});
    request(kind);
}

void ActivityBeautyDrawView::drawForDiamonds() {
    if (_info.diamondUsedTimes >= _info.diamondLimitTimes) return TipsController::get().showTips(kNoDrawLeft);
    // The player may take a while to answer, and another draw can begin meanwhile, for example
    // through the global event. The course is therefore checked again before the request.
    askForDiamonds(_info.costDiamond, whileAlive([this] {
                       if (!_draw->isUnderWay()) request(BeautyDraw::Diamonds);
                   }),
                   {.question = lang(kAskToDraw, PathUtil::getItemIconPath(Holdings::kDiamondTid), _info.costDiamond),
                    .countsFirst = true});
}

// Both ways of paying end here. Price and limit must have been checked by the caller.
void ActivityBeautyDrawView::request(BeautyDraw kind) {
    ActivityLotteryController::get().reqBeautyDrawOne(getActivityId(), kind);
    _draw->begin();
}

void ActivityBeautyDrawView::onWon(const SC_BEAUTY_DRAW_ONE& won) {
    // After a draw of five the last id is the one marked; an empty answer keeps the earlier mark.
    if (!won.bingoIdList.empty()) _selected = won.bingoIdList.back();
    // Counted here so that redraw() shows one draw fewer without a new panel. It stops at the
    // limit, so the number left does not go below 0.
    if (won.type == BeautyDraw::Diamonds && _info.diamondUsedTimes < _info.diamondLimitTimes) ++_info.diamondUsedTimes;

    // The light runs over the prizes up to the floor on which the draw was made, so this is read
    // before the floor changes. The last entry in list order that lies on or below that floor
    // decides: ids 1, 2, 3 on floors 1, 1, 2 give 2 while on floor 1. It is at least 1, because
    // spin() divides by it.
    int lastPrize = 1;
    for (const BeautyDrawPrize& prize : _info.itemList)
        if (prize.floor <= _info.curTowerFloor) lastPrize = std::max(prize.id, 1);
    // Compared before the next line overwrites the old floor.
    const bool hasFallen = won.newTowerFloor < _info.curTowerFloor;
    _info.curTowerFloor = won.newTowerFloor;

    const ItemCounts items = mapped(won.bingoIdList, [this](int id) {
        const BeautyDrawPrize* prize = findBy(_info.itemList, &BeautyDrawPrize::id, id);
        // An id that is not in the list becomes one of item 1, so there is still one award for
        // each id.
        return prize ? ItemCount{prize->tid, prize->num} : ItemCount{1, 1};
    });
    _draw->reveal({.show = detached([items, source = sourceOf(won.type)] {
                       ShopController::get().openRewardDisplayView(items, source);
                   }),
                   .run = whileAlive([this, lastPrize, hasFallen] { spin(lastPrize, hasFallen); })});
}

void ActivityBeautyDrawView::spin(int lastPrize, bool hasFallen) {
    // Step 0 clears the old mark. Then the light goes round the ids from 1 to lastPrize: with 5 it
    // makes three rounds and ends on 2. That is 18 steps of 0.12, or 2.16 in all, however many
    // prizes there are.
    std::vector<LightStep> steps{{0, kStep}};
    for (int i = 0; i < kSteps; ++i) steps.push_back({i % lastPrize + 1, kStep});
    _light->run(std::move(steps), whileAlive([this, hasFallen] {
                    // The course ends first, and the tip about the fall follows, so it does not
                    // spoil the result while the light is running.
                    _draw->finish();
                    if (hasFallen) TipsController::get().showTips(kFallen);
                }));
}

void ActivityBeautyShopView::active(const ActivityBeautyShopArgs& args) {
    _shops = args.shopList;
    // An order remembered from an earlier opening no longer applies.
    _order.reset();
    const bool hasTabs = _shops.size() > 1;
    find("wt_tab")->setVisible(hasTabs);
    const auto open = [this](int index) {
        // Pictures are numbered from 1, while shops are indexed from 0.
        find("img_beauty_item")
            ->setPicture(PathUtil::getPngPath(fmt::format("txt_cn_action_beauty_draw_item{}", index + 1)));
        _goods->open(static_cast<SHOP_TYPE>(at(_shops, index).shopId));
    };
    // A single shop is opened directly, without tabs, and an empty list opens nothing.
    if (!hasTabs) {
        if (!_shops.empty()) open(0);
        return;
    }
    // Both titles can be read because hasTabs means at least two shops. The shop is opened by
    // onChosen.
    _tabs->show({.titles = {lang(_shops[0].name), lang(_shops[1].name)}, .onChosen = whileAlive(open)});
}

void ActivityBeautyShopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UI_OPEN, [this](const UIChange& opened) {
        const Ref<BaseView> beauty = opened.name == UI::BeautyMainView ? Game().UI.getOpenUI(opened.name) : nullptr;
        if (!beauty) return;
        // Remembered once, so a second opening before the close does not replace the true order
        // with the lowered one.
        if (!_order) _order = getOrder();
        // If the beauty screen has order 50, the shop goes to 40.
        setOrder(beauty->getOrder() - kBeneath);
    });
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        // The remembered order is put back and emptied, so that the next opening stores it anew.
        // Without one the shop was never moved, and nothing happens.
        if (closed.name == UI::BeautyMainView && _order) setOrder(*std::exchange(_order, {}));
    });
}
