/*
 * Sets up the treasure screen and keeps it in step with the model. `_type` is the chosen wheel,
 * and everything shown is read through getTreasure for that wheel. Choosing a tab redraws the
 * whole screen; later events redraw only their part, and only if they concern the chosen wheel.
 * While a draw is revealed, changes that would give away its result are held back until `_draw`
 * calls onRevealed.
 */
#include "package/shop/treasure/view/LuckyTreasureView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostLine.h"
#include "package/common/DialRing.h"
#include "package/common/HelpButton.h"
#include "package/shop/ShopController.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "package/shop/treasure/model/LuckyTreasureRules.h"

namespace {

constexpr TextId kRules{12201};
/// Each around the key's icon and how many it takes.
constexpr TextId kDrawOnce{12206}, kDrawOften{12207}, kDrawOftenAdvanced{12208};
/// Around the player and the item.
constexpr TextId kRecord{12213};

constexpr double kRingDelay = 0.15;
constexpr int kKeySize = 34;

// The many-draw has a text of its own on each wheel, the single draw shares one. The icon is that
// of the item in the cost, so it follows the configured price.
std::string drawText(LuckyTreasure type, LuckyDraw kind) {
    const ItemCount cost = LuckyTreasureRules::getCost(type, kind);
    const TextId text = kind == LuckyDraw::One            ? kDrawOnce
                        : type == LuckyTreasure::Advanced ? kDrawOftenAdvanced
                                                          : kDrawOften;
    return lang(text, itemIconMarkup(cost.tid, kKeySize), cost.num);
}

}  // namespace

std::string LuckyTreasureView::getPanelBg() const {
    return PathUtil::getJpgPath("action_treasure");
}

void LuckyTreasureView::bindAllEvents() {
    // `_draw` and `_keys` are used without a test by the tabs, the event handlers and the drawing
    // code, so both must exist before the screen becomes active.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] { onRevealed(); })});
    _keys = CostSlot::create(std::vector{find("wt_keys")}, {.text = [](Amount held, Amount) { return toText(held); }});
    bindHelpButton(find("btn_help"), kRules);
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Lucky); });
    onClick("btn_one", [this] { draw(LuckyDraw::One); });
    onClick("btn_many", [this] { draw(LuckyDraw::Many); });
    onClick("btn_refreshFree", &LuckyTreasureView::refreshForFree);
    onClick("btn_refresh", &LuckyTreasureView::refreshForDiamonds);
    onClick("btn_more", &LuckyTreasureView::showChances);
    onClick("wt_chances", [this] { find("wt_chances")->setVisible(false); });
}

void LuckyTreasureView::addAllGlobalEventHandler() {
    // Of the chosen wheel only.
    const auto hear = [this](const EventKey<LuckyTreasure>& event, void (LuckyTreasureView::*update)()) {
        // `update` takes no argument because it reads the changed data from the model; the event
        // only says which wheel it concerns.
        addGlobalEventHandler(event, [this, update](LuckyTreasure type) {
            if (type == _type) (this->*update)();
        });
    };
    hear(Event::Lucky_Update_FreeTime, &LuckyTreasureView::updateFreeTime);
    hear(Event::Lucky_Update_LuckValue, &LuckyTreasureView::updateLuck);
    hear(Event::Lucky_Update_LuckList, &LuckyTreasureView::updateLuck);
    addGlobalEventHandler(Event::Lucky_Update_RecordList, [this](LuckyTreasure type) {
        // A record that arrives during the reveal could name the award too early. It is not lost,
        // since onRevealed reads the list again.
        if (type == _type && !_draw->isRevealing()) updateRecords();
    });
    // Does without the filter of `hear`, because onNewRing must also end the waiting refresh when
    // the answer is for the other wheel.
    addGlobalEventHandler(Event::Lucky_Update_TreasureList, &LuckyTreasureView::onNewRing);
    addGlobalEventHandler(Event::Lucky_Treasure_Init, [this] {
        // A full redraw in the middle of a draw would show the drawn cell before the light gets
        // there.
        if (!_draw->isUnderWay()) showTreasure(_type);
    });

    addGlobalEventHandler(Event::Lucky_Treasure_Reward, &LuckyTreasureView::onReward);
    // Without this the course begun by draw would stay under way, which blocks further draws,
    // refreshes and tab changes.
    addGlobalEventHandler(Event::Lucky_Draw_Refused, [this] { _draw->refuse(); });
    addGlobalEventHandler(Event::ONE_MORE_Lucky, [this](const LuckyDrawAgain& again) { draw(again.type, true); });
}

void LuckyTreasureView::active(const LuckyTreasureArgs& args) {
    _isFilling = false;
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // The wheels count from 1 and the tabs from 0: Advanced is 2 and opens tab 1. onChosen adds
    // the 1 again.
    _tabs->show({.start = static_cast<int>(args.tabIndex) - 1,
                 .accepts = whileAlive([this](int index) { return acceptsTab(index); }),
                 .onChosen = whileAlive([this](int index) { showTreasure(static_cast<LuckyTreasure>(index + 1)); })});
    // The ring starts out empty and is filled a moment later by updateAward, while the panel is
    // coming in.
    for (const Ref<Widget>& cell : _cells) cell->setVisible(false);
    delayCallback(kRingDelay, &LuckyTreasureView::updateAward);
    _lightPicture->setVisible(true);
    _light->moveTo(1);
    _light->walk();
}

void LuckyTreasureView::deactive() {
    _light->stop();
    _draw->leave();
}

const LuckyTreasureVo& LuckyTreasureView::getTreasure() const {
    // Stands in until the server has told of the wheel, so callers need no null test: they find an
    // empty ring, no records and a luck of 0. It is static because a reference to it is returned.
    static const LuckyTreasureVo kNone;
    const LuckyTreasureVo* treasure = LuckyTreasureController::get().getModel().getLuckyTreasureVo(_type);
    return treasure ? *treasure : kNone;
}

bool LuckyTreasureView::acceptsTab(int index) const {
    // A wheel that is closed to the player's level answers with a tip, as checkLevel shows one. A
    // draw under way also holds the tab, since its light runs on the ring now shown.
    return LuckyTreasureRules::checkLevel(static_cast<LuckyTreasure>(index + 1)) && !_draw->isUnderWay();
}

void LuckyTreasureView::showTreasure(LuckyTreasure type) {
    // Must come first: the updates below take their data from the wheel in `_type`.
    _type = type;
    find("img_round")
        ->setPicture(PathUtil::getPngPath(fmt::format("action_treasure_round_{}", static_cast<int>(type))));
    find<RichLabel>("rlab_one")->setText(drawText(type, LuckyDraw::One));
    find<RichLabel>("rlab_many")->setText(drawText(type, LuckyDraw::Many));
    _keys->show({LuckyTreasureRules::getKeyTid(type)});
    find("wt_chances")->setVisible(false);
    updateAward();
    updateLuck();
    updateRecords();
    updateFreeTime();
}

void LuckyTreasureView::updateAward() {
    // A draw names its cell by the place in the ring, so the awards are put in order of id before
    // they fill the cells.
    const std::vector<ServerRingAward> ring = sortedBy(getTreasure().treasure_list, &ServerRingAward::id);
    showDialPrizes(_cells, mapped(ring, [](const ServerRingAward& award) {
                       return DialPrize{{award.tid, award.num}, award.state != 0};
                   }));
}

void LuckyTreasureView::updateRecords() {
    find<List>("pgv_records")->setItems(getTreasure().record_list, [](Widget& row, const ServerLuckyWin& win) {
        // The player's name is escaped so that characters which mean markup are shown as they are
        // and do not alter the line.
        row.find<RichLabel>("rlab_record")->setText(lang(kRecord, escapeRichText(win.player_name), win.item_name));
    });
}
