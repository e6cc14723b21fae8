/*
 * Runs two gem screens: one sets a gem from the bag into a hole, the other lists a treasure's
 * possible combinations. The first opens on the first gem type that the bag holds; its tabs drive
 * `showGems`, and the button of a row sends the request and closes the screen. The second rebuilds
 * its card on each opening, with a title for each condition and rows of attributes or skills below
 * it.
 */
#include "package/hero/exclusive/view/ExclusiveGemViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr TextId kCombinationsOf{533242}, kLibraryHelp{533244};
constexpr int kAnyGem = 905001;
// Tab order. `active` turns a type into a tab by subtracting 1, so the types must stay consecutive
// from 1.
constexpr std::array kGemTypes{1, 2, 3};

ItemVos getGems(int type) {
    return filtered(BagController::get().getModel().getBagItemListByType(ITEM_TYPE::Exclusive_Equip),
                    [type](const Ref<ItemVo>& gem) {
                        // Gems without a config row are dropped here, which is why `showGems` can
                        // dereference the row unchecked.
                        const auto row = ConfigManager::getGemEquipCfg(gem->getTID());
                        return row && row->type == type;
                    });
}

std::string formatted(int attr, Amount value) {
    return HeroCalculate::getAttrStr(attr, static_cast<double>(value));
}

/// Fills a row of the library with as many entries as it has places, and hides the places left over.
template <class Fill>
void addRows(TipCard& card, std::string_view section, const std::vector<ExclusiveCombinationCfg>& entries, Fill fill) {
    // The inner loop advances `next`, so each row needs at least one place. With two places to a
    // row, three entries make two rows: the second shows entry 2 and hides its other place, as
    // index 3 is past the end.
    for (std::size_t next = 0; next < entries.size();)
        for (const Ref<Widget>& place : card.add(section)->findNumbered("wt_entry")) {
            const ExclusiveCombinationCfg* entry = tryAt(entries, next++);
            place->setVisible(entry != nullptr);
            if (entry) fill(*place, *entry);
        }
}

}  // namespace

void ExclusiveGemView::bindAllEvents() {
    // `_type` is read at the click, so the request follows the tab shown then.
    onClick("btn_getmore",
            [this] { PropsController::get().openProItemSourceView({.tid = kAnyGem, .subType = _type}); });
}

void ExclusiveGemView::active(const ExclusiveGemArgs& args) {
    _args = args;
    // Null when the bag has no gem of any type; the first tab opens then. If type 2 is the first
    // with gems, the start is tab 1.
    const int* first = findIf(kGemTypes, [](int type) { return !getGems(type).empty(); });
    _tabs->show({.start = (first ? *first : kGemTypes.front()) - 1,
                 .onChosen = whileAlive([this](int tab) { showGems(kGemTypes[tab]); })});
}

void ExclusiveGemView::showGems(int type) {
    _type = type;
    ItemVos gems = getGems(type);
    // Pairs compare quality first and use the sort value only for ties, so (5, 1) comes before (4,
    // 9).
    sortByDescending(gems, [](const Ref<ItemVo>& gem) { return std::pair(gem->getQuality(), gem->getSort()); });
    setItemsOrNotice(
        *find<List>("pgv_gemList"), std::move(gems),
        [this](Widget& row, const Ref<ItemVo>& gem) {
            PropItem::createItem(row.find("wt_item"), gem, {.fit = true});
            row.find<Label>("lab_gem")->setText(gem->getName());
            // Only the first attribute of a gem is shown.
            const AttrValue attr = atOr(ConfigManager::getGemEquipCfg(gem->getTID())->attr, 0);
            row.find("img_attr")->setPicture(getAttrIconPath(attr.type));
            row.find<Label>("lab_attr")
                ->setText(fmt::format("{}: {}", getAttrName(attr.type), formatted(attr.type, attr.value)));
            onClick(row.find("btn_putin"), [this, id = gem->getID()] { putIn(id); });
        },
        {}, ScrollPosition::Reset);
}

// Closes right after sending, without waiting for an answer.
void ExclusiveGemView::putIn(const ItemId& gem) {
    HeroExclusiveController::get().reqSetExclusiveGem(_args.id, _args.pos, gem);
    close();
}

void ExclusiveGemGroupView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kLibraryHelp);
}

void ExclusiveGemGroupView::active(int treasureId) {
    _card.clear();
    const auto groups = ExclusiveTreasureRules::groupByCondition(*ConfigManager::getExclusiveTreasureCfg(treasureId));
    for (const auto& [condition, entries] : groups) {
        _card.add("wt_title").as<Label>()->setText(lang(kCombinationsOf, condition));
        // The first entry decides for the whole group, so a group must not be empty or mix
        // attributes with skills.
        if (!entries.front().isSkill())
            addRows(_card, "wt_attrRow", entries, [](Widget& place, const ExclusiveCombinationCfg& entry) {
                showAttrRow(place, entry.type, formatted(entry.type, entry.value));
            });
        else
            addRows(_card, "wt_skillRow", entries, [](Widget& place, const ExclusiveCombinationCfg& entry) {
                PropSkill::createHead(place.find("wt_skill"), entry.value);
                place.find<Label>("lab_name")->setText(HeroSkillVo(entry.value).getName());
            });
    }
    find("lv1")->restack();
}
