/*
 * Builds, sorts and draws the ball records that the slot screens list. Slotted balls are turned
 * into item records, so that lists and rows can treat them like balls of the bag.
 */
#include "package/dragon/view/DragonBallLists.h"

#include <set>

#include "base/Ranges.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/LongPress.h"
#include "package/dragon/DragonController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/Label.h"

Ref<ItemVo> createSlottedBall(const DragonSlotInfoVo& slot) {
    const Ref<ItemVo> ball = PropsController::createBaseItemVo({slot.dragon_ball_tid, 1});
    // The level is copied from the slot, because a record made from the template alone does not
    // carry it.
    ball->setDragonBallVirtualData({}, slot.dragon_ball_evolution_lvl);
    return ball;
}

ItemVos getInlayBalls(const std::function<bool(const ItemVo&)>& isWanted) {
    std::set<int> listed;
    ItemVos balls;
    // Evolved balls skip both the filter and the check for duplicates, since each has its own
    // level. For the others insert() succeeds once per template, so two plain stacks of one
    // template give a single row.
    for (const Ref<ItemVo>& ball : BagController::get().getModel().getBagItemListByType(ITEM_TYPE::DRAGON_BALL))
        if (ball->getDragonBallCanEvo() || (isWanted(*ball) && listed.insert(ball->getTID()).second))
            balls.push_back(ball);
    // Negated keys put high values first: colour, then evolution level, then star. The template id
    // settles what is left.
    sortBy(balls, [](const Ref<ItemVo>& ball) {
        return std::tuple(-ball->getColor(), -ball->getDragonBallEvoLv(), -ball->getItemStar(), ball->getTID());
    });
    return balls;
}

void showBallRow(Widget& row, const Ref<ItemVo>& ball, bool isChosen, const Callback<>& onTap) {
    showBallHead(row, ball);
    row.find("img_select")->setVisible(isChosen);
    // The ball is captured by value, so the record stays alive for as long as the handler does.
    const auto openTip = [ball] {
        DragonController::get().openDragonBallTipsView(
            {.tid = ball->getTID(), .itemId = ball->getID(), .evoLv = ball->getDragonBallEvoLv()});
    };
    bindPress(refOf(row), {.onTap = onTap, .onLongPress = detached(openTip)});
}

void showBallHead(const Widget& panel, const Ref<ItemVo>& ball) {
    PropItem::createItem(panel.find("wt_item"), ball, {.isShowTips = false, .isShowNum = false, .fit = true});
    const auto name = panel.find<Label>("lab_name");
    name->setText(ball->getName());
    name->setTextColor(TINT_ITEM_COLOR_TEXT[ball->getQuality()]);
}
