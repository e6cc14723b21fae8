/*
 * Fills three small arena windows: the list of dan awards, the bubble with a box's contents and
 * the purchase prompt. The award list works out each state from the model and sends claims through
 * the controller; the other two show only what their arguments bring.
 */
#include "package/jzarena/view/JZArenaAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/GoalRow.h"
#include "package/common/ScreenPlacement.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

using DanAward = ConfigRow<JZArenaDanAwardCfg>;

ITEM_AWARD_STATE stateOf(DanAward award) {
    const JZArenaModel& arena = JZArenaController::get().getModel();
    // The dan is checked before the claim: at dan 2, an award of dan 3 is NotGet, and one of dan 2
    // is CanGet until its key is among the claimed.
    if (award->dan > arena.getDan()) return ITEM_AWARD_STATE::NotGet;
    return arena.getIsReward(award.key()) ? ITEM_AWARD_STATE::Got : ITEM_AWARD_STATE::CanGet;
}

}  // namespace

void JZArenaDanAwardView::addAllGlobalEventHandler() {
    // An answered claim reaches the model, which fires this event, and the whole list is built and
    // sorted again with the new states.
    addGlobalEventHandler(Event::JZArena_Update_AwardState, &JZArenaDanAwardView::showAwards);
}

void JZArenaDanAwardView::showAwards() {
    const auto table = ConfigManager::getJZArenaDanAwardConfig();
    // A list of its own, so that the rows can be sorted by state.
    std::vector<DanAward> awards(table.begin(), table.end());
    sortBy(awards, [](DanAward award) { return goalSortKey(stateOf(award)); });
    find<List>("pgv_awards")->setItems(awards, [this](Widget& row, DanAward award) {
        const ITEM_AWARD_STATE state = stateOf(award);
        showGoal(row, {.title = lang(award->title_name),
                       .count = GoalCount{state == ITEM_AWARD_STATE::NotGet ? 0 : 1, 1},
                       .awards = PropsController::createBaseItemVos(award->awards),
                       .state = state,
                       .onClaim = detached([id = award.key()] { JZArenaController::get().reqJZarenaDanAward(id); }),
                       .onGo = whileAlive([this] { close(); })});
    });
}

void JZArenaBoxAwardTipView::active(const JZArenaBoxAwardArgs& args) {
    constexpr double kOneAward = 170, kEachMore = 105;
    const Ref<Widget> bubble = find("wt_bubble");
    // The signed size lets an empty list give -1, which is raised to 0, so the bubble is never
    // narrower than for one award. Three awards make 170 + 2 × 105 = 380.
    const auto more = std::max<std::ptrdiff_t>(std::ssize(args.awards) - 1, 0);
    bubble->setWidth(kOneAward + static_cast<double>(more) * kEachMore);
    find<List>("pgv_awards")->setItems(args.awards, [](Widget& cell, const ItemCount& award) {
        // The item hides its own number because the label below shows it.
        PropItem::createItem(cell.find("wt_item"), award, {.isShowNum = false, .fit = true});
        cell.find<Label>("lab_count")->setText(fmt::format("×{}", award.num));
    });
    // Comes after the width is set, since fitting the bubble on the screen depends on its size.
    placeInsideScreen(*bubble, args.position);
}

void JZArenaBuyItemView::active(const ShopBuyTipsArgs& args) {
    const ShopItemVo& goods = args.shopItemVo;
    PropItem::createItem(find("wt_prop"), ItemCount{goods.tid, goods.num}, {.isShowTips = false, .fit = true});
    find<Label>("lab_name")->setText(goods.getName());
    find<Label>("lab_price")->setText(goods.price);
    ask(args, goods.batch);
}
