/*
 * Fills two screens about dragon balls from the model, the bag and the config tables. The
 * collection lists the balls of one level at a time and is drawn again on a new tab or a new list
 * of activated balls. The breakdown screen settles in active() which record it works on, and the
 * picker's count then drives the yield shown and the request sent.
 */
#include "package/dragon/view/DragonBallBookViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/model/DragonModel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kProgress{51174}, kType{32039};

constexpr int kBallLevels = 5;

DragonModel& dragon() {
    return DragonController::get().getModel();
}

}  // namespace

void DragonBallCollectView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DRAGON_BALL_ACTIVED_LIST, &DragonBallCollectView::refresh);
}

void DragonBallCollectView::active() {
    std::vector<std::string> titles;
    for (int level = 1; level <= kBallLevels; ++level) titles.push_back(fmt::format("Lv.{}", level));
    _tabs->show({.titles = titles, .onChosen = whileAlive([this](int) { refresh(); })});
}

void DragonBallCollectView::refresh() {
    // A tab's index is one less than its level, so index 2 lists the balls whose star is 3. With
    // no tab chosen, index 0 and thus level 1 is taken.
    const int level = _tabs->getChosen().value_or(0) + 1;
    ItemVos balls;
    for (const ConfigRow<ItemCfg> item : ConfigManager::getItemConfig())
        if (item->type == ITEM_TYPE::DRAGON_BALL && item->star == level)
            balls.push_back(PropsController::createBaseItemVo({item.key(), 1}));
    // False sorts before true, so activated balls come first, then higher quality, then lower
    // template id. An activated ball of quality 2 stands before a missing one of quality 5.
    sortBy(balls, [](const Ref<ItemVo>& ball) {
        return std::tuple(!dragon().isActived(ball->getTID()), -ball->getQuality(), ball->getTID());
    });
    // Counted over the list of this level, so the progress is that of the chosen tab and not of
    // the whole collection.
    const auto found =
        std::ranges::count_if(balls, [](const Ref<ItemVo>& ball) { return dragon().isActived(ball->getTID()); });
    find<Label>("lab_progress")->setText(lang(kProgress, found, balls.size()));

    const auto fill = [](Widget& cell, const Ref<ItemVo>& ball) {
        const Ref<Widget> holder = cell.find("wt_item");
        const bool isFound = dragon().isActived(ball->getTID());
        // Set for both cases, so that a cell filled again for a missing ball does not keep showing
        // the one before it.
        holder->setVisible(isFound);
        if (isFound) PropItem::createItem(holder, ball, {.isShowNum = false, .fit = true});
    };
    _balls->setItems(balls, fill, ScrollPosition::Reset);
}

void DragonBallDecomposeView::bindAllEvents() {
    onClick("btn_ok", [this] {
        DragonController::get().reqDragonBallDecompose(_ball->getTID(), _ball->getID(), _picker->getCount());
        close();
    });
}

void DragonBallDecomposeView::active(const DragonBallItemArgs& args) {
    const BagModel& bag = BagController::get().getModel();
    // This first record only answers whether the template is an evolved one. If so, the stack from
    // the bag replaces it, since the evolution level and the item id belong to that stack. When
    // the bag no longer has it, the view closes before anything is drawn.
    _ball = PropsController::createBaseItemVo({args.tid, 1});
    const bool isEvolved = _ball->getDragonBallCanEvo();
    if (isEvolved) {
        _ball = bag.getBagItemVoById(args.itemId);
        if (!_ball) return close();
    }

    PropItem::createItem(find("wt_item"), _ball, {.isShowTips = false, .isShowNum = false});
    find<Label>("lab_name")->setText(_ball->getName());
    find<Label>("lab_name")->setTextColor(DARK_ITEM_COLOR_TEXT[_ball->getQuality()]);
    find<Label>("lab_type")->setText(lang(kType, _ball->getItemTypeDesc()));
    // An evolved ball goes one at a time, others up to the number in the bag. With 7 plain balls
    // the picker starts at 7, its maximum.
    const Amount most = isEvolved ? 1 : bag.getBagItemNumByTID(args.tid);
    _picker->reset({.most = most, .start = most, .onChange = whileAlive([this](Amount count) { showYield(count); })});
}

void DragonBallDecomposeView::showYield(Amount count) {
    const int tid = _ball->getTID();
    // An evolved ball's yield depends on its evolution level as well as its template, a plain
    // one's on its config row alone. Whichever row is used must exist.
    const ItemCount yield =
        _ball->getDragonBallCanEvo()
            ? DragonRules::getDecomposeYield(*DragonRules::getEvolution(tid, _ball->getDragonBallEvoLv()), count)
            : DragonRules::getDecomposeYield(*ConfigManager::getDragonBallConfig(tid), count);
    // Without an item row the picture is cleared, while the number is still shown.
    const auto item = ConfigManager::getItemConfig(yield.tid);
    find("img_yield")->setPicture(item ? PathUtil::getItemIconPath(item->icon) : "");
    find<Label>("lab_yield")->setText(yield.num);
}
