/*
 * Shows one hero's skins as a list of icons and lets the player wear, level up, resolve, buy or
 * obtain the selected one. active() and refresh() fill _skins and settle _selected, and redraw()
 * then derives the screen from those two and the model. Requests to the server change nothing here
 * themselves; the update events lead back to refresh(). showButtons() fills the cost slot that
 * levelUp() later pays from, so it has to run after each change of the selection or the level.
 */
#include "package/fashion/view/FashionView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/fashion/view/SkinParts.h"
#include "package/hero/HeroRecordEvents.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/link/LinkDefine.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kLevel{17067}, kOfMaxLevel{11282};
constexpr TextId kNotOwned{18044}, kPermanent{12317};
constexpr TextId kLevelUp{12757}, kWear{11116}, kGet{19005}, kBuy{11283};
constexpr TextId kAtMaxLevel{53013}, kLimitedHasNoLevels{53014}, kAlreadyWorn{11272}, kLimitedIsNotResolved{11284};
constexpr TextId kAskToResolve{56008}, kAskToBuy{542049};
/// The part of the items spent on levels that resolving gives back, in ten-thousandths.
constexpr ParamId<int> kResolveRate{364};
constexpr int kWhole = 10000;

/// The main screen has a button for this hero's skins.
constexpr int kGodLiuBeiTid = 40509;

FashionModel& model() {
    return FashionController::get().getModel();
}

// The hero's own look, id 0, has no row to read, so it is answered before the table is asked.
int lookOf(int fashionId) {
    return fashionId == 0 ? 0 : ConfigManager::getFashionCfg(fashionId)->type;
}

// A skin held for a limited time is never at the top, whatever its level, so callers have to test
// getIsForever() as well. For a permanent one, a level without a row counts as the top, just like
// a row whose next_lv is 0.
bool isAtTop(const FashionVo& skin) {
    const FashionCfg::Level* bonus = findValue(skin.getCfg()->lv_attr, skin.getLevel());
    return skin.getIsForever() && (!bonus || bonus->next_lv == 0);
}

// The fixed back_num plus a share of what the levels so far have cost. The cost stored under a
// level is the price of leaving it, so the current level is not counted. The share is rounded up:
// with 15 items spent and a rate of 5000, (75000 + 9999) / 10000 gives 8, not 7.
Amount resolvedAmount(const FashionVo& skin) {
    Amount spent = 0;
    for (const auto& [level, cost] : skin.getCfg()->lv_up_tid)
        if (level < skin.getLevel()) spent += cost.num;
    return skin.getCfg()->back_num + (spent * ConfigManager::getSystemParam(kResolveRate) + kWhole - 1) / kWhole;
}

}  // namespace

void FashionView::bindAllEvents() {
    onClick("btn_ok", &FashionView::onOk);
    onClick("btn_resolve", &FashionView::resolve);
    onClick("btn_buy", &FashionView::buy);
    onClick("btn_preview", &FashionView::openTopLevel);
}

void FashionView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Fashion_Data_Update, &FashionView::refresh);
    addGlobalEventHandler(Event::Hero_Change_Fashion, [this](int heroTid) {
        if (heroTid == _args.hero_tid) refresh();
    });
}

void FashionView::active(const FashionViewArgs& args) {
    _args = args;
    _skins = FashionController::get().getHeroFashionList(args.hero_tid);
    _selected = getWornId();
    // If no listed skin is worn, the second entry is chosen rather than the first. The list must
    // be read before this.
    if (_selected == 0 || !contains(_skins, _selected)) _selected = atOr(_skins, 1);
    for (const std::string_view row : {"wt_cost", "wt_buttons"}) find(row)->setVisible(!args.isPreview);
    find("lab_preview")->setVisible(args.isPreview);
    find("wt_body")->restack();
    redraw();
    // The list gets its items in redraw(), so scrolling has to come after it.
    find<List>("pgv_skins")->scrollToItem(indexOf(_skins, _selected).value_or(0));
    if (args.hero_tid == kGodLiuBeiTid) model().setFashionLiuBeiRed(false);
}

/// The list follows what the player owns. The shown look stays, in whichever variant is listed now.
void FashionView::refresh() {
    // Without any skin left for this hero there is nothing to show, so the screen closes before
    // the list is read.
    if (!model().getIsHaveFashion(_args.hero_tid)) return close();
    _skins = FashionController::get().getHeroFashionList(_args.hero_tid);
    if (!contains(_skins, _selected)) {
        // A skin can be listed under another id once the player gains or loses a variant. If id
        // 101 of type 7 gives way to id 102 of type 7, the selection moves to 102. With no entry
        // of the same type it falls back to the hero's own look.
        const int* sameLook = findBy(_skins, lookOf, lookOf(_selected));
        _selected = sameLook ? *sameLook : 0;
    }
    redraw();
}

void FashionView::select(int fashionId) {
    // The new id is stored first and compared with the old one, so tapping the selected icon again
    // redraws nothing.
    if (std::exchange(_selected, fashionId) != fashionId) redraw();
}

void FashionView::redraw() {
    showSkinCells(
        find<List>("pgv_skins"),
        {.ids = _skins,
         .selected = _selected,
         .icon = [tid = _args.hero_tid](int id) { return FashionController::get().getFashionHeroIcon(tid, id); },
         .isOwned = [](int id) { return id == 0 || model().getFashionVoByFashionId(id); },
         .onTap = whileAlive([this](int id) { select(id); })});

    find<Label>("lab_name")
        ->setText(_selected == 0 ? ConfigManager::getHeroConfig(_args.hero_tid)->name
                                 : lang(ConfigManager::getFashionCfg(_selected)->name));
    _stand->show(_args.hero_tid, {_selected, model().getFashionLvByFashionId(_selected)}, true);
    showLevel();
    showTimeLeft();
    showButtons();
}

void FashionView::showLevel() {
    const Ref<FashionVo> skin = getOwned();
    const auto label = find<Label>("lab_lv");
    label->setVisible(skin && skin->getIsForever());
    if (skin)
        label->setText(lang(kLevel) + std::to_string(skin->getLevel()) + lang(kOfMaxLevel, skin->getCfg()->getMaxLv()));
    // The top level can be previewed for a skin not owned yet or owned for good. The hero's own
    // look has no levels, and openTopLevel() relies on a row for _selected.
    find("btn_preview")->setVisible(_selected != 0 && (!skin || skin->getIsForever()));
}

void FashionView::showTimeLeft() {
    const auto label = find<Label>("lab_time");
    const Ref<FashionVo> skin = getOwned();
    // The label is shared by all skins. A countdown left from the previous one would go on writing
    // over the text set below.
    stopCountdown(label);
    // For the hero's own look getOwned() is null, so the label would read as not owned; hiding it
    // keeps that from showing.
    label->setVisible(_selected != 0);
    if (!skin)
        label->setText(lang(kNotOwned));
    else if (skin->getIsForever())
        label->setText(lang(kPermanent));
    else
        startCountdown(label, skin->getTime() - serverTime(), {.format = detached(&TimeUtil::getRemainTime18)});
}

void FashionView::showButtons() {
    const Ref<FashionVo> skin = getOwned();
    const bool isWorn = skin && _selected == getWornId();
    // A worn skin with a time limit also passes this test, since isAtTop() is false for it. That
    // is why the graying below asks for getIsForever() again.
    const bool canGrow = isWorn && !isAtTop(*skin);

    const auto ok = find<Button>("btn_ok");
    ok->setText(getOkText());
    // Gray when the worn skin is at its top level or limited in time; levelUp() has a tip for each
    // case. A skin that is not worn leaves the button in colour, as it then wears or obtains.
    ok->setGray(isWorn && (!canGrow || !skin->getIsForever()));

    const auto resolve = find("btn_resolve");
    resolve->setVisible(skin != nullptr);
    resolve->setGray(skin && skin->getCfg()->time > 0);
    find("wt_buttons")->restack();

    // The cost is looked up under the current level. Without one the slot is given an empty list,
    // which replaces the cost of the skin shown before.
    const auto* cost = canGrow ? findValue(skin->getCfg()->lv_up_tid, skin->getLevel()) : nullptr;
    _cost->show(cost ? ItemCounts{{cost->tid, cost->num}} : ItemCounts{});

    // What is sold here is the lasting form of a skin that the player holds for a limited time,
    // provided its row allows direct purchase.
    const bool isForSale = skin && !skin->getIsForever() &&
                           FashionController::get().getFashionCfgByItemTid(skin->getCfg()->tid)->direct_purchase != 0;
    find("btn_buy")->setVisible(isForSale && !_args.isPreview);
    find<Button>("btn_buy")->setText(lang(kBuy, model().getFashionPrice(_selected)));
}

// The cases have to match the branches of onOk(), or the button would promise something other than
// it does.
std::string FashionView::getOkText() const {
    if (getOwned() && _selected == getWornId()) return lang(kLevelUp);
    if (getOwned() || _selected == 0) return lang(kWear);
    return getUsableItem() ? lang(CommonText::kUse) : lang(kGet, "");
}

// A skin not owned is obtained, one not worn is put on, and the worn one is levelled up. What
// remains is the hero's own look while it is worn, which gets just a tip.
void FashionView::onOk() {
    const Ref<FashionVo> skin = getOwned();
    if (!skin && _selected != 0) return getSkin();
    if (_selected != getWornId()) return FashionController::get().reqChangeHeroFashion(_args.hero_tid, _selected);
    if (skin) return levelUp(*skin);
    TipsController::get().showTips(kAlreadyWorn);
}

void FashionView::levelUp(const FashionVo& skin) {
    if (isAtTop(skin)) return TipsController::get().showTips(kAtMaxLevel);
    if (!skin.getIsForever()) return TipsController::get().showTips(kLimitedHasNoLevels);
    // The request goes out only if the cost slot reports that the price can be paid.
    if (_cost->pay()) FashionController::get().reqSkinUpgrade(_args.hero_tid, skin.getId());
}

void FashionView::getSkin() {
    // An item already in the bag is used from here and the screen stays open; otherwise the player
    // is sent to the source and the screen closes.
    if (const Ref<ItemVo> item = getUsableItem()) return BagController::get().clickedBagItem(item);
    openSkinSource(ConfigManager::getFashionCfg(_selected)->tid, LinkId::SkinShop);
    close();
}

void FashionView::resolve() {
    const Ref<FashionVo> skin = getOwned();
    if (!skin) return;
    if (skin->getCfg()->time > 0) return TipsController::get().showTips(kLimitedIsNotResolved);
    // The hero and skin ids are copied into the answer, so a later change of the selection cannot
    // alter what is resolved.
    TipsController::get().openCustomTipsMessageView(lang(kAskToResolve, resolvedAmount(*skin)),
                                                    detached([heroTid = _args.hero_tid, id = _selected] {
                                                        FashionController::get().reqSellHeroFashion(heroTid, id);
                                                    }));
}

void FashionView::buy() {
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToBuy, model().getFashionPrice(_selected)),
        detached([payId = model().getFashionPayId(_selected)] { VIPController::get().sendPayByPayIDItemType(payId); }));
}

void FashionView::openTopLevel() const {
    auto skin = ConfigManager::getFashionCfg(_selected);
    // A row may name another skin to stand for its top level; 0 means that it stands for itself.
    if (skin->max_preview != 0) skin = ConfigManager::getFashionCfg(skin->max_preview);
    FashionController::get().openFashionTipsView({.tid = skin->tid, .lv = skin->getTopLv()});
}

// The first hero in the roster with this tid decides. Without such a hero the result is 0, the
// same as for one in its own look.
int FashionView::getWornId() const {
    const HeroList heroes = roster().getHeroVoListByTid(_args.hero_tid);
    return heroes.empty() ? 0 : heroes.front()->getFashionId();
}

Ref<FashionVo> FashionView::getOwned() const {
    return model().getFashionVoByFashionId(_selected);
}

Ref<ItemVo> FashionView::getUsableItem() const {
    const BagModel& bag = BagController::get().getModel();
    const auto skin = ConfigManager::getFashionCfg(_selected);
    // The item of the lasting variant is preferred. If there is no such variant, or its item is
    // not in the bag, the item of the shown skin itself is looked for.
    const auto permanent = ConfigManager::getFashionCfg(skin->to_forever);
    const Ref<ItemVo> item = permanent ? bag.getBagItemVoByTID(permanent->tid) : nullptr;
    return item ? item : bag.getBagItemVoByTID(skin->tid);
}
