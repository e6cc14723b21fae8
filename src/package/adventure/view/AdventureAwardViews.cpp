/*
 * Fills four adventure dialogs: the locked chest, the kill awards, a floor's result and the
 * attribute bonuses. Each is filled once in active, from its arguments, the model or the config
 * tables, and does not follow later changes. The chest alone sends a request; the award rows lead
 * back to the floor by closing their dialog.
 */
#include "package/adventure/view/AdventureAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GoalRow.h"
#include "package/common/Holdings.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kNoKey{30031};
/// Around the target, the kills so far, and the target.
constexpr TextId kKillTarget{30072};
constexpr TextId kAttr{30054};
constexpr auto kFloorTitle = "E10018_QM";
constexpr Vec2 kTitlePosition{230, 70};

/// Of attributes, two in a row.
constexpr int kMostRows = 3;

Amount countKeys() {
    return Holdings::count(ITEM_TID::AdventureKey);
}

}  // namespace

void AdventureBoxView::active(const Ref<AdventureGridInfoVo>& grid) {
    // The chest's possible contents come from the config row for the Box event, not from the cell.
    // Without that row the list is empty.
    const auto box = ConfigManager::getAdventureEventAwardCfg(static_cast<int>(EventType::Box));
    showAwards(find("pgv_award"), box ? mapped(box->award_list,
                                               [](const AdventureChanceCfg& chance) {
                                                   return ItemCount{chance.tid, chance.num};
                                               })
                                      : ItemCounts{});
    // The item is made with a count of 1, then its label is replaced by keys held over keys
    // needed: with three keys it reads 3/1.
    PropItem::createItem(find("wt_key"), ItemCount{{ITEM_TID::AdventureKey}, 1}, {.fit = true})
        .setItemCount(fmt::format("{}/1", countKeys()));
    onClick("btn_open", [this, gridId = grid->getGridId()] { open(gridId); });
}

void AdventureBoxView::open(int gridId) {
    // Without a key nothing is sent and the dialog stays open. The keys are counted again here, as
    // their number may have changed since the dialog was filled.
    if (countKeys() == 0)
        return TipsController::get().showTips(
            kNoKey, PropsController::createBaseItemVo({{ITEM_TID::AdventureKey}, 1})->getName());
    AdventureController::get().reqAdventureGridOperate(gridId);
    close();
}

void AdventureTargetAwardView::active() {
    // The model's pointer is null until the server has sent the adventure, so this dialog may be
    // opened only after that.
    const AdventureInfoVo& info = *AdventureController::get().getModel().getAdventureInfoVo();
    // What can be claimed is claimed on the floor.
    find<List>("pgv_award")
        ->setItems(info.targetAwardList, [this, kills = info.killNum](Widget& row, const ServerAwardState& award) {
            using enum ITEM_AWARD_STATE;
            // For a target of 20 and 12 kills the text gets 20, 12, 20. An award that can be
            // claimed is passed on as NotGet, so its row is shown like an unreached one and its
            // button closes the dialog.
            showGoal(row, {.title = lang(kKillTarget, award.index, kills, award.index),
                           .awards = PropsController::createServerItemVos(award.award_list),
                           .state = award.state == Got ? Got : NotGet,
                           .onGo = whileAlive([this] { close(); })});
        });
}

void AdventureResultView::active(const ServerItems& awards) {
    // Kept in the member because deactive has to remove the same effect.
    _title = addUITitleEffect2(*find("wt_title"), kFloorTitle, kTitlePosition);
    // Sorted by item id, lowest first, so the row order does not depend on the order in which the
    // server lists the awards.
    const ItemCounts items = sortedBy(countsOf(awards), [](const ItemCount& item) { return item.tid.value; });
    setItemsOrNotice(*find<List>("pgv_award"), items, [](Widget& row, const ItemCount& award) {
        const Ref<ItemVo> item = PropsController::createBaseItemVo(award);
        row.find("img_icon")->setPicture(item->getIconPath());
        row.find<Label>("lab_name")->setText(item->getName());
        row.find<Label>("lab_count")->setText(award.num);
    });
}

void AdventureAttrView::active(const AdventureAttrArgs& args) {
    showSection("wt_attrs", args.attrs);
    showSection("wt_activity_attrs", args.activityAttrs);
    // Comes last, because showSection hides empty sections and sets the list heights that the
    // stacking has to reckon with.
    find("wt_sections")->restack(Fit::Ancestors);
}

void AdventureAttrView::showSection(std::string_view name, const AttrValues& attrs) {
    const Ref<Widget> section = find(name);
    section->setVisible(!attrs.empty());
    const auto list = section->find<List>("pgv_attr");
    list->setItems(attrs, [](Widget& row, const AttrValue& attr) {
        row.find("img_icon")->setPicture(getAttrIconPath(attr.type));
        row.find<Label>("lab_attr")
            ->setText(
                lang(kAttr, getAttrName(attr.type), fmt::format("{:.2f}", static_cast<double>(attr.value) / 100)));
    });
    // Half the count, rounded up, kept between 1 and kMostRows: 3 attributes take 2 rows, while 9
    // would take 5 and get 3. An empty list still counts as one row, but its section is hidden.
    const int rows = std::clamp((static_cast<int>(attrs.size()) + 1) / 2, 1, kMostRows);
    list->setHeight(rows * list->getItemSize().height);
}
