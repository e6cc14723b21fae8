/*
 * Drives the two pages of the panel for a worn stone: one shows its attributes and lets it be
 * taken off or replaced, the other gathers and pays the cost of its next level. Each page keeps
 * the ChosenStone given to show, and its buttons read that copy when pressed, so setUp binds them
 * once and show must come before a press. On the level page, materials are kept by cost entry,
 * filled through the picker, pruned when the bag changes and sent together by levelUp.
 */
#include "package/hero/stone/view/StonePages.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/global/GameDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/view/StoneRows.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHighestLevel{600812};

HeroStoneController& stones() {
    return HeroStoneController::get();
}

void openWornTips(const ChosenStone& chosen) {
    stones().openStoneWearView({.itemVo = chosen.stone->converToItemVo(),
                                .heroVo = chosen.hero,
                                .posIndex = chosen.stone->getId(),
                                .notShowBtn = true,
                                .heroStoneVo = chosen.stone,
                                .bestAttrIdList = getWornBestTypes(*chosen.stone)});
}

void showWornStone(const ViewPart& page, const ChosenStone& chosen, const Ref<ItemVo>& stone) {
    const Ref<Widget> card = page.getRoot()->find("wt_stone");
    // The tap works on a copy of chosen, so the tips show this stone even if the page has moved on
    // to another.
    PropItem::createItem(card->find("wt_item"), stone,
                         {.onTap = detached([chosen] { openWornTips(chosen); }), .fit = true});
    showStoneName(*card->find<Label>("lab_name"), *stone);
}

void showButtons(const ViewPart& page, bool isSworn) {
    page.getRoot()->find("wt_buttons")->setVisible(!isSworn);
    page.getRoot()->find("lab_swornTips")->setVisible(isSworn);
}

int iconOf(const StoneMaterialCfg& material) {
    const auto row =
        PropsController::get().getModel().getMagicStoneByKind(material.quality, material.lv, material.type);
    // Falls back to the generic stone both when the entry takes any type and when the table has no
    // row for the kind.
    return material.type != 0 && row ? row->tid.value : kAnyStone;
}

}  // namespace

FushiList getStonesBeside(const HeroStoneVo& worn) {
    // The worn stone's rolled values go in as rivals to those of the bag. Where they win, the
    // result lists the type under FushiList::wornStone() instead of an item id, and
    // getWornBestTypes reads it from there.
    const AttrValues rolled = mapped(worn.getAttrList(), [](const HeroStoneAttr& attr) {
        return AttrValue{attr.type, attr.value};
    });
    return BagController::get().getModel().getSortFushiList({}, rolled);
}

std::vector<int> getWornBestTypes(const HeroStoneVo& stone) {
    return getOr(getStonesBeside(stone).bestTypes, FushiList::wornStone());
}

void StoneDetailPage::setUp() {
    onClick("btn1", [this] { stones().reqUnloadStone(_chosen.hero->getId(), _chosen.stone->getId()); });
    onClick("btn2", [this] { replace(); });
}

void StoneDetailPage::show(const ChosenStone& chosen) {
    _chosen = chosen;
    const Ref<ItemVo> stone = chosen.stone->converToItemVo();
    showWornStone(*this, chosen, stone);
    find<Label>("blab_fight")->setText(stone->getFushiFight());
    find<List>("pgv_attrs")
        ->setItems(addRange(getFixedLines(*stone), getRolledLines(*stone, getWornBestTypes(*chosen.stone))),
                   &showStoneAttr);
    showButtons(*this, chosen.isSworn);
    showRedDot();
}

void StoneDetailPage::showRedDot() const {
    // The dot can be refreshed before a stone has been shown; there is no hole to ask about then.
    if (!_chosen.stone) return;
    UIUtil::setRedDocVisible(find("btn2"), HeroRedDots::getStoneRedById2(*_chosen.hero, _chosen.stone->getId()));
}

void StoneDetailPage::replace() const {
    const HeroId& hero = _chosen.hero->getId();
    const int hole = _chosen.stone->getId();
    stones().openZhenFaStoneChangeView(_chosen.stone, _chosen.hero);
    // Opening the picker counts as having seen the hint, so a dot that is lit for this hole is
    // silenced. Without a dot the model is left alone.
    if (HeroRedDots::getStoneRedById2(*_chosen.hero, hole)) stones().getModel().setStoneNotShowRed(hero, hole);
}

void StoneLevelPage::setUp() {
    // showCost uses this slot, so setUp has to run before show. The text ignores the first amount
    // and gives only what is needed.
    _coins = CostSlot::create(find("wt_coins"),
                              {.text = [](Amount, Amount needed) { return Common::getMoneyUnit(needed, 1); }});
    onClick("btn1", [this] { stones().openZhenFaInheritView(_chosen.stone, _chosen.hero); });
    onClick("btn2", [this] { levelUp(); });
}

void StoneLevelPage::show(const ChosenStone& chosen) {
    // The chosen materials are not touched here, so they outlast a redraw; forgetMaterials is what
    // empties them.
    _chosen = chosen;
    _row = chosen.stone->getStoneCfg();
    const Ref<ItemVo> stone = chosen.stone->converToItemVo();
    showWornStone(*this, chosen, stone);
    // A stone without a table row, or whose row names no materials, counts as fully levelled. This
    // also guards showNextLevel, which reads _row without a check.
    const bool isHighest = !_row || _row->up_cost.empty();
    for (const auto name : {"wt_next", "img_arrow", "wt_gain", "wt_cost"}) find(name)->setVisible(!isHighest);
    find("wt_max")->setVisible(isHighest);
    if (!isHighest) showNextLevel(stone);
    // Comes after the parts have been shown or hidden, as the layout depends on which are visible.
    getRoot()->restack();
    showButtons(*this, chosen.isSworn);
}

void StoneLevelPage::showNextLevel(const Ref<ItemVo>& stone) {
    const Ref<Widget> card = find("wt_next");
    const int nextTid = _chosen.stone->getNextLvItemTid();
    // Without an item for the next level, the card borrows the present item, and the name below is
    // written by hand: a stone at level 4 is shown with "+5".
    const Ref<ItemVo> next = PropsController::createBaseItemVo({nextTid != 0 ? nextTid : stone->getTID(), 1});
    // The best types are worked out on the tap, not while drawing, so they compare with the bag as
    // it is then.
    const Callback<> preview = detached([hero = _chosen.hero, worn = _chosen.stone, stone] {
        HeroController::get().openFakeStoneTipsView(
            {.itemVo = stone, .heroVo = hero, .bestAttrIdList = getWornBestTypes(*worn)});
    });
    PropItem::createItem(card->find("wt_item"), next, {.onTap = preview, .fit = true});
    const auto name = card->find<Label>("lab_name");
    showStoneName(*name, *next);
    if (nextTid == 0) name->setText(worded("{}+{}", stone->getName(), stone->getFushiLv() + 1));

    const HeroStoneVo::Attrs now = _chosen.stone->getBaseAttr(), later = _chosen.stone->getNextLvBaseAttr();
    find("wt_gain")->setVisible(!now.empty());
    // A stone without base attributes has no gain to show, but its cost must still be drawn.
    if (now.empty()) return showCost();
    const HeroStoneAttr& attr = now.front();
    find<Label>("lab_attrName")->setText(getAttrName(attr.type));
    find<Label>("lab_attrValue")->setText(setAttrPercentStr(attr.type, static_cast<double>(attr.value), true));
    // Only the first attribute of each level is compared: 120 now and 150 later give 30. If the
    // next level has none, the gain reads 0.
    find<Label>("lab_upvalue")->setText(later.empty() ? 0 : later.front().value - attr.value);
    showCost();
}

void StoneLevelPage::showCost() {
    find<List>("pgv_cost")
        ->setRows(
            static_cast<int>(_row->up_cost.size()), [this](Widget& cell, int entry) { fillCost(cell, entry); },
            ScrollPosition::Reset);
    _coins->show({GameDefine::MoneyTypeIcon(MoneyType::Coin), _row->up_assets});
}

void StoneLevelPage::fillCost(Widget& cell, int entry) {
    const StoneMaterialCfg& material = _row->up_cost[entry];
    // Indexing creates an empty list for an entry that has no choice yet, which then counts as 0.
    const int chosen = static_cast<int>(_materials[entry].size());
    PropItem::createItem(cell.find("wt_item"), ItemCount{iconOf(material), 1}, {.isShowTips = false, .fit = true});
    const auto count = cell.find<Label>("lab_count");
    count->setText(fmt::format("{}/{}", chosen, material.num));
    // With 2 of 3 stones chosen the text is "2/3" in dark red; it turns white at 3.
    count->setTextColor(chosen < material.num ? ColorUtil::DARK_RED : ColorUtil::WHITE);
    cell.setClickHandler(whileAlive([this, entry] { chooseMaterial(entry); }));
}

void StoneLevelPage::chooseMaterial(int entry) {
    const StoneMaterialCfg& material = _row->up_cost[entry];
    // The entry's present stones go along so that the picker opens with them marked. The entry
    // number is captured, so the answer lands in the same slot.
    stones().openStoneUpLvChooseView(
        {.heroVo = _chosen.hero,
         .needStoneQuality = material.quality,
         .needStoneLv = material.lv,
         .needStoneType = material.type,
         .needStoneNum = material.num,
         .selectItemVoList = _materials[entry],
         .callBack = whileAlive([this, entry](const std::vector<ItemId>& chosen) { setMaterial(entry, chosen); })});
}

/// A stone pays once, so the other entries lose it.
void StoneLevelPage::setMaterial(int entry, const std::vector<ItemId>& chosen) {
    // Erases before it assigns, so chosen must not refer to a list inside _materials. If entry 0
    // holds A and B and entry 1 is given B and C, entry 0 keeps only A.
    for (auto& [other, ids] : _materials) std::erase_if(ids, [&](const ItemId& id) { return contains(chosen, id); });
    _materials[entry] = chosen;
    showCost();
}

void StoneLevelPage::dropLostMaterials() {
    const auto isLost = [](const ItemId& id) {
        const Ref<ItemVo> stone = BagController::get().getModel().getBagItemVoById(id);
        // The null test comes first, as a used-up stone is no longer found in the bag. Locked
        // stones go too, in line with the picker, which refuses them.
        return !stone || stone->isLock();
    };
    std::size_t lost = 0;
    for (auto& [entry, ids] : _materials) lost += std::erase_if(ids, isLost);
    if (lost > 0) showCost();
}

void StoneLevelPage::levelUp() {
    if (!_row || _row->up_cost.empty()) return TipsController::get().showTips(kHighestLevel);
    std::vector<ItemId> materials;
    for (int entry = 0; entry < std::ssize(_row->up_cost); ++entry) {
        // The first entry that is short opens its picker in place of an error. With needs of 2 and
        // 1 and only the first met, entry 1 opens, and the player presses the button again
        // afterwards.
        if (std::ssize(_materials[entry]) < _row->up_cost[entry].num) return chooseMaterial(entry);
        // The request takes one flat list, in the order of the entries, without saying which stone
        // pays for which.
        appendAll(materials, _materials[entry]);
    }
    // Coins come last, when all the materials are there, and nothing is sent unless pay succeeds.
    if (_coins->pay()) stones().reqStoneUpLv(_chosen.hero->getId(), _chosen.stone->getId(), materials);
}
