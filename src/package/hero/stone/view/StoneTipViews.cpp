/*
 * Shows the card of a magic stone and carries out what its buttons ask for. Each of the three
 * views reduces its arguments to the same Card, which showCard draws, so the layout lives in one
 * place. StoneWearView keeps its arguments in `_args`, and the buttons and the lock picture work
 * from them. FakeStoneTipView draws a stone that does not exist yet, so it leaves `_args` empty
 * and shows no buttons.
 */
#include "package/hero/stone/view/StoneTipViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kIsLocked{540028}, kFight{540047}, kToBeRolled{540048};

HeroStoneController& stones() {
    return HeroStoneController::get();
}

// Config attributes have no colour of their own, so all lines take the one quality passed in.
StoneAttrLines linesOf(const AttrValues& attrs, int quality) {
    return mapped(attrs, [quality](const AttrValue& attr) {
        return StoneAttrLine{.type = attr.type, .value = attr.value, .color = quality, .isFixed = true};
    });
}

StoneAttrLines getPlaceholders(const MagicStoneCfg& row) {
    using namespace ITEM_COLOR_TYPE;
    // Only the first entry of the limits is used, with a default one in its place if the list is
    // empty.
    const StoneAttrLimitCfg limit = atOr(row.attr_limit, 0);
    StoneAttrLines lines;
    const auto add = [&lines](int count, int color) {
        // The number continues across colours because it comes from the size of the whole list:
        // one orange and two violet attributes are numbered 1, 2 and 3.
        for (int i = 0; i < count; ++i)
            lines.push_back({.color = color, .placeholder = fmt::format("{}{}", lang(kToBeRolled), lines.size() + 1)});
    };
    // Highest quality first, which also gives the orange lines the lowest numbers.
    add(limit.orange_attr, ORANGE);
    add(limit.violet_attr, PURPLE);
    add(limit.blue_attr, BLUE);
    add(limit.green_attr, GREEN);
    return lines;
}

}  // namespace

void StoneWearView::bindAllEvents() {
    onClick("btn1", &StoneWearView::resolve);
    onClick("btn2", &StoneWearView::openForge);
    onClick("btn_wear", &StoneWearView::wear);
    onClick("btn_lock", &StoneWearView::toggleLock);
}

void StoneWearView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::updateItem, &StoneWearView::onItemsUpdated);
}

void StoneWearView::deactive() {
    // Undoes the registration in active(), so a later change of the worn stone no longer calls
    // this view.
    if (_args.heroStoneVo) _args.heroStoneVo->removeEventListener(HeroStoneVo::ValueChange, *this);
}

void StoneWearView::active(const StoneWearArgs& args) {
    _args = args;
    // A worn stone reports its lock through its own event, a stone in the bag through updateItem.
    if (args.heroStoneVo) args.heroStoneVo->addEventListener(HeroStoneVo::ValueChange, *this, &StoneWearView::showLock);
    const ItemVo& stone = *args.itemVo;
    const StoneAttrLines rolled = getRolledLines(stone, args.bestAttrIdList);
    const auto has = [&rolled](StoneAttrTag tag) { return findBy(rolled, &StoneAttrLine::tag, tag) != nullptr; };
    // Only the stronger reason is kept, in the same order of rank as the tags. resolve() passes it
    // on with the request.
    _warning = has(StoneAttrTag::TopOfRange)  ? StoneTipsWarning::HighestAttr
               : has(StoneAttrTag::BestOfAll) ? StoneTipsWarning::BestAttr
                                              : StoneTipsWarning::None;
    showCard({.icon = args.itemVo,
              .name = getStoneName(stone),
              .quality = stone.getQuality(),
              .fight = stone.getFushiFight(),
              .attrs = addRange(getFixedLines(stone), rolled),
              .hero = args.heroVo,
              .isInBag = args.isInBag,
              .hasButtons = !args.notShowBtn,
              .hasLock = !args.notShowLockBtn});
}

void StoneWearView::showCard(const Card& card) {
    PropItem::createItem(find("wt_icon"), card.icon, {.isShowTips = false, .isShowNum = false, .fit = true});
    const auto name = find<Label>("lab_name");
    name->setText(card.name);
    name->setTextColor(DARK_ITEM_COLOR_TEXT[card.quality]);
    find("lab_fight")->setVisible(card.fight.has_value());
    if (card.fight) find<Label>("lab_fight")->setText(fmt::format("{}{}", lang(kFight), *card.fight));
    // showLock reads `_args`, so a card with a lock needs them set before showCard is called.
    find("btn_lock")->setVisible(card.hasLock);
    if (card.hasLock) showLock();
    find("wt_buttons")->setVisible(card.hasButtons);
    // The way to the forge is offered only below orange quality.
    find("btn2")->setVisible(card.quality < ITEM_COLOR_TYPE::ORANGE);

    // The card is built from templates each time, so the old rows must go first. The order of the
    // add calls is the order on screen.
    _card.clear();
    _card.add("wt_item1");
    for (const StoneAttrLine& line : card.attrs) showStoneAttr(*_card.add("wt_attr"), line);
    _card.add("wt_item2");
    // Without a hero the level sum is 0 and the job is None.
    addArrayBonuses(_card, {.levelSum = card.hero ? card.hero->getStoneLv() : 0,
                            .job = card.hero ? card.hero->getJob() : JOB::None,
                            .isInBag = card.isInBag});
    // The card takes its size from its rows, and the form around it is stacked afterwards, once
    // that size is known.
    _card.fit();
    find("wt_form")->restack(Fit::Self);
}

void StoneWearView::onItemsUpdated(const std::vector<ReceivedItem>& items) {
    // The event covers all items that changed, so others are passed over. `itemVo` is null for a
    // card that was drawn without `_args`.
    if (!_args.itemVo || !findBy(items, &ReceivedItem::id, _args.itemVo->getID())) return;
    const Ref<ItemVo> present = BagController::get().getModel().getBagItemVoById(_args.itemVo->getID());
    // A stone that has left the bag keeps its last known object, since the buttons use `itemVo`
    // without a null check.
    if (!present) return;
    // Later clicks then read the current lock state. Only the lock picture is redrawn, not the
    // attributes.
    _args.itemVo = present;
    showLock();
}

void StoneWearView::showLock() {
    // The worn stone's object decides when there is one, and the item's own flag otherwise.
    const bool isLocked = _args.heroStoneVo ? _args.heroStoneVo->getIsLock() : _args.itemVo && _args.itemVo->isLock();
    find("btn_lock")->setPicture(isLocked ? "common_50058.png" : "common_50059.png");
}

void StoneWearView::resolve() {
    // A locked stone only gets a hint, and the card stays open so that it can be unlocked there.
    if (_args.itemVo->isLock()) return TipsController::get().showTips(kIsLocked);
    stones().reqMagicStoneSellOnePreview(_args.itemVo->getID(), _warning);
    close();
}

void StoneWearView::openForge() {
    fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Stone);
    // The array's screen is closed as well as this card, so neither stays open with the forge.
    Game().UI.closeUI(UI::ZhenFaView);
    close();
}

void StoneWearView::wear() {
    // With a hero the stone goes into the hole the card was opened for. Without one there is no
    // target, so the hero bag opens instead.
    if (_args.heroVo)
        stones().reqWearStone(_args.heroVo->getId(), _args.posIndex, _args.itemVo->getID());
    else
        HeroController::get().openHeroBagView();
    close();
}

void StoneWearView::toggleLock() {
    // A stone in the bag is addressed by its item ID, a worn one by hero and hole, and the ID that
    // does not apply stays empty. Each request asks for the opposite of the present state.
    if (_args.isInBag) return stones().reqLockStone(_args.itemVo->getID(), {}, _args.posIndex, !_args.itemVo->isLock());
    if (!_args.heroStoneVo) return;
    stones().reqLockStone({}, _args.heroVo ? _args.heroVo->getId() : HeroId{}, _args.posIndex,
                          !_args.heroStoneVo->getIsLock());
}

void StoneTipView::active(const StoneTipsArgs& args) {
    // Hero and worn stone are left out, so wear() would open the hero bag and toggleLock works
    // only for a stone in the bag.
    StoneWearView::active({.itemVo = args.itemVo,
                           .notShowBtn = args.notShowBtn,
                           .bestAttrIdList = args.bestAttrIdList,
                           .isInBag = args.isInBag,
                           .notShowLockBtn = args.notShowLockBtn});
}

void FakeStoneTipView::active(const FakeStoneTipsArgs& args) {
    const ItemVo& stone = *args.itemVo;
    const auto row = PropsController::get().getModel().getMagicStoneByLv(stone.getTID(), stone.getFushiLv());
    // `row` describes the stone as it is, `target` the one to be shown: the same row for the
    // current item, otherwise the row it leads to. Either may be missing.
    const auto target = args.isCurItem || !row ? row : ConfigManager::getMagicStoneConfig(row->next_cfg);
    // A `next_tid` of 0 means that the item itself stays the same on the next level.
    const int tid = !args.isCurItem && row && row->next_tid != 0 ? row->next_tid.value : stone.getTID();
    const Ref<ItemVo> icon = PropsController::createBaseItemVo({tid, 1});
    // From orange on a level keeps the rolled attributes. Below, the next stone rolls its own.
    const bool keepsRolls = stone.getQuality() >= ITEM_COLOR_TYPE::ORANGE && !args.isCurItem;

    // Buttons and lock stay off by default, so showCard does not reach for the empty `_args`.
    Card card{.icon = icon, .name = getStoneName(stone), .quality = icon->getQuality(), .hero = args.heroVo};
    // The level is counted up by hand, since `stone` is still the present one: an orange stone at
    // level 4 is shown with +5.
    if (keepsRolls) card.name = worded("{}+{}", stone.getName(), stone.getFushiLv() + 1);
    // Without a target row the card has no fight value and no attribute lines.
    if (target) {
        // The estimate adds the target's fixed attributes to the fight value of the present
        // stone's rolled ones.
        if (!args.isCurItem)
            card.fight = AttributeRules::getStoneScore(target->fix_attr) + stone.getFushiRandAttrFight();
        const auto item = ConfigManager::getItemConfig(target->tid);
        card.attrs = linesOf(target->fix_attr, item ? item->quality : stone.getQuality());
        appendAll(card.attrs, keepsRolls ? getRolledLines(stone, args.bestAttrIdList) : getPlaceholders(*target));
    }
    showCard(card);
}
