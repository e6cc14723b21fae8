/*
 * Runs the four choosers in which the player ticks bag items for a page of the forge. One view
 * does the work, and a constant `ChooserKind` for each chooser supplies the texts, the limit, the
 * source of items, the tabs and the rule for mixing. Opening sets the choice and the tabs, a tab
 * fills the list, and a tick goes through `toggle`. That edits the `ForgeChoice` shared with the
 * page and redraws, so the choice is the one record of what is ticked.
 */
#include "package/forge/view/ForgeChooseView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/equip/EquipController.h"
#include "package/forge/ForgeController.h"
#include "package/forge/model/ForgeModel.h"
#include "package/heaven/HeavenTables.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/props/MagicStoneTables.h"
#include "package/props/view/PropItem.h"
#include "package/rune/RuneController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kAllKinds{12811}, kFull{12714}, kLocked{540030};
constexpr std::array kStoneKinds{TextId{540004}, TextId{540005}, TextId{540006}, TextId{540007}};
// The position is the kind, whatever the order of the text ids: kind 2 reads 533208.
constexpr std::array kGemKinds{TextId{533206}, TextId{533208}, TextId{533207}};

// The parameter is there to fit `ChooserKind::getItems`. Runes have no tabs, so no kind is ever
// passed.
ItemVos getRunes(std::optional<int>) {
    return ForgeController::get().getModel().getRuneItemList();
}

// Each item type yields a plain function, whose address fits `ChooserKind::getItems`.
template <ITEM_TYPE type>
ItemVos getCompounds(std::optional<int> kind) {
    return ForgeController::get().getModel().getCompoundItemList(type, kind);
}

// Tab n gets the name in row n, so the order of the shop's rows must follow the numbers of the
// kinds.
std::vector<std::string> getTreasureKinds() {
    // The shop sells treasures by the same kinds.
    return mapped(ConfigManager::getHeavenShopCfg().rows(), [](const HeavenShopCfg& shop) { return lang(shop.name); });
}

/// As many of the names as the table has kinds.
template <class Table, std::size_t count>
std::vector<std::string> nameKinds(const Table& table, const std::array<TextId, count>& names) {
    // The set counts distinct kinds: rows of kinds 1, 1, 2 and 3 give 3, and so the first three
    // names. This needs kinds numbered from 1 without gaps, because the number of a tab is passed
    // on as the kind.
    std::set<int> kinds;
    for (const auto& row : table.rows()) kinds.insert(row.type);
    return mapped(subTable(std::vector(names.begin(), names.end()), 1, std::ssize(kinds)),
                  [](TextId name) { return lang(name); });
}

std::vector<std::string> getStoneKinds() {
    return nameKinds(ConfigManager::getMagicStoneConfig(), kStoneKinds);
}

std::vector<std::string> getGemKinds() {
    return nameKinds(ConfigManager::getGemEquipCfg(), kGemKinds);
}

void openRuneTips(const Ref<ItemVo>& rune) {
    RuneController::get().openRuneTips({.id = rune->getID()});
}

void openTreasureTips(const Ref<ItemVo>& treasure) {
    EquipController::get().openHolyEquipTips(
        {.id = treasure->getID(), .tid = treasure->getTID(), .source = HolyEquipSource::Bag});
}

void openGemTips(const Ref<ItemVo>& gem) {
    ForgeController::get().openGemTipsView({.id = gem->getID(), .tid = gem->getTID()});
}

// Runes are matched by quality, not by template, so different runes of one quality can be ticked
// together.
constexpr ChooserKind kRunes{.title = TextId{12694},
                             .noItems = TextId{12695},
                             .count = TextId{12713},
                             .most = 5,
                             .getItems = getRunes,
                             .family = &ItemVo::getQuality,
                             .mixed = TextId{12715},
                             .openTips = openRuneTips};
constexpr ChooserKind kTreasures{.title = TextId{987110},
                                 .noItems = TextId{987113},
                                 .count = TextId{32564},
                                 .getItems = getCompounds<ITEM_TYPE::EQUIP_UP>,
                                 .getKinds = getTreasureKinds,
                                 .mixed = TextId{32565},
                                 .openTips = openTreasureTips};
constexpr ChooserKind kStones{.title = TextId{987111},
                              .noItems = TextId{987114},
                              .count = TextId{32564},
                              .getItems = getCompounds<ITEM_TYPE::FuShi>,
                              .getKinds = getStoneKinds,
                              .mixed = TextId{540008},
                              .openTips = PropItem::openTips};
// The limit of 4 equals the set size of the gem page, which is a separate constant; change both
// together.
constexpr ChooserKind kGems{.title = TextId{987112},
                            .noItems = TextId{987115},
                            .count = TextId{533203},
                            .most = 4,
                            .getItems = getCompounds<ITEM_TYPE::Exclusive_Equip>,
                            .getKinds = getGemKinds,
                            .mixed = TextId{533204},
                            .openTips = openGemTips};

}  // namespace

void ForgeChooseView::active(const Ref<ForgeChoice>& choice) {
    // Must come before the list is filled, since the rows and the count read the choice.
    _choice = choice;
    find<Label>("lab_title")->setText(lang(_kind.title));
    find("pgv_tabs")->setVisible(_kind.getKinds != nullptr);
    find("wt_body")->restack();
    // Without tabs there is nothing to choose a kind by, so the whole list is shown at once.
    if (!_kind.getKinds) return showItems({});
    std::vector<std::string> titles{lang(kAllKinds)};
    appendAll(titles, _kind.getKinds());
    // Tab 0 is the one for all kinds, put in front of the names, so tab 2 asks for kind 2. With
    // tabs, this callback is the one place that fills the list.
    _tabs->show({.titles = std::move(titles),
                 .onChosen = whileAlive([this](int tab) { showItems(tab > 0 ? std::optional(tab) : std::nullopt); })});
}

void ForgeChooseView::showItems(std::optional<int> kind) {
    setItemsOrNotice(
        *_list, _kind.getItems(kind), [this](Widget& row, const Ref<ItemVo>& item) { fillItem(row, item); },
        _kind.noItems, ScrollPosition::Reset);
    showCount();
}

void ForgeChooseView::fillItem(Widget& row, const Ref<ItemVo>& item) {
    // The tap handler holds copies of the function and the item, not the view.
    PropItem::createItem(row.find("wt_icon"), item,
                         {.onTap = detached([open = _kind.openTips, item] { open(item); }), .fit = true});
    row.find<Label>("lab_name")->setText(item->getName());
    const auto box = row.find<Checkbox>("cb_choose");
    box->setChecked(contains(_choice->ids, item->getID()));
    onClick(box, [this, item] { toggle(item); });
}

void ForgeChooseView::toggle(const Ref<ItemVo>& item) {
    // Erasing nothing means that the item was not ticked, so it is to be added. Unticking skips
    // the refusals, so a full choice can still be reduced.
    if (std::erase(_choice->ids, item->getID()) == 0) {
        if (const TextId refusal = getRefusal(*item))
            TipsController::get().showTips(refusal);
        else
            _choice->ids.push_back(item->getID());
    }
    // Also runs after a refusal, so that the boxes again show what is in the choice.
    _list->refreshItems();
    showCount();
}

// The first reason that applies is shown: a locked item gets the lock toast even when the choice
// is full. An empty choice accepts an unlocked item of any family.
TextId ForgeChooseView::getRefusal(const ItemVo& item) const {
    if (item.isLock()) return kLocked;
    if (std::ssize(_choice->ids) >= _kind.most) return kFull;
    for (const ItemId& id : _choice->ids) {
        const Ref<ItemVo> chosen = BagController::get().getModel().getBagItemVoById(id);
        // A chosen item that has left the bag is not compared. Otherwise one difference is enough:
        // with template 11 chosen, a treasure of template 12 is refused.
        if (chosen && std::invoke(_kind.family, *chosen) != std::invoke(_kind.family, item)) return _kind.mixed;
    }
    return {};
}

void ForgeChooseView::showCount() const {
    find<Label>("lab_count")->setText(lang(_kind.count, _choice->ids.size()));
}

// The view keeps a reference to its kind, so the kind must outlive it; these constants last as
// long as the program.
ForgeRuneChooseView::ForgeRuneChooseView(const ViewInit& init) : ForgeChooseView(init, kRunes) {}
ForgeTreasureChooseView::ForgeTreasureChooseView(const ViewInit& init) : ForgeChooseView(init, kTreasures) {}
ForgeStoneChooseView::ForgeStoneChooseView(const ViewInit& init) : ForgeChooseView(init, kStones) {}
ForgeGemChooseView::ForgeGemChooseView(const ViewInit& init) : ForgeChooseView(init, kGems) {}
