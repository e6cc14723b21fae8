/*
 * Runs the dialogs around the compass: the notice that leads to the VIP page, the upgrade paid for
 * with heroes, the choice and purchase of stones, and the balls a search has found. Apart from the
 * notice, the dialogs fill their widgets from active(), with levels, prices and quotas taken from
 * the config tables and the dragon model. The upgrade, the exploration and the purchase are sent
 * through DragonController, and each of these dialogs closes right after sending, without waiting
 * for an answer. Exploring without a stone of the chosen kind turns into getting more of it, which
 * for the first kind opens the purchase dialog.
 */
#include "package/dragon/view/DragonCompassViews.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "core/ui/InFront.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/BagEvents.h"
#include "package/common/Holdings.h"
#include "package/common/RowPaths.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/dragon/view/DragonBallLook.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kLevelAndSpeed{51160}, kChooseHeroes{51159};
constexpr TextId kExplore{51128}, kMore{51127}, kChooseStone{51158}, kSearchLength{51157};
constexpr TextId kBought{51165}, kNoneLeft{51166}, kNoCoins{51162};

/// Only the first can be bought.
constexpr std::array kStones{10421, 10422, 10423};

constexpr auto kFound = "E50001_QM";
constexpr Vec2 kFoundPlace{0, 140};
/// Of a ball, by its quality.
constexpr QualityTable<std::string_view> kCaptions{
    {"", "", "dragon_txt_101.png", "dragon_txt_102.png", "dragon_txt_103.png", ""}};

DragonModel& dragon() {
    return DragonController::get().getModel();
}

// Reads the need of the compass's current level on every call, so the answer changes as soon as
// the model's level does. Callers that use both count and star should take one result and keep it.
SeekDragonBallSpeedCfg::HeroNeed getHeroNeed() {
    return ConfigManager::getSeekDragonBallSpeedConfig(dragon().getCompassLevel())->expend;
}

}  // namespace

void DragonCompassUnlockView::bindAllEvents() {
    onClick("btn_go", [this] {
        close();
        VIPController::get().openVIPView(VIPTab::Privilege);
    });
}

void DragonCompassUpgradeView::bindAllEvents() {
    onClick("wt_res", &DragonCompassUpgradeView::openHeroChoice);
    onClick("btn_ok", &DragonCompassUpgradeView::upgrade);
    onClick("btn_cancel", &DragonCompassUpgradeView::close);
}

void DragonCompassUpgradeView::active() {
    const int level = dragon().getCompassLevel();
    // Writes two labels from one loop: at level 4, lab_tip1 gets level 4 with its speed and
    // lab_tip2 gets level 5 with its speed.
    for (const int ahead : {0, 1})
        find<Label>(fmt::format("lab_tip{}", ahead + 1))
            ->setText(
                lang(kLevelAndSpeed, level + ahead, ConfigManager::getSeekDragonBallSpeedConfig(level + ahead)->speed));
    const Ref<Widget> hero = find("wt_res");
    const int star = getHeroNeed().star;
    hero->find("img_quality")->setPicture(PathUtil::getHeroQualityIcon(star));
    UIUtil::setHeroSpdStar(hero->find<StarBar>("spb_star"), star);
    // The view may be opened again with heroes left from last time, so the choice starts empty and
    // the label reads, for a need of 3, "0/3".
    setHeroes({});
}

// The one place that writes _idList, so that the list sent by upgrade() and the count on the label
// can't drift apart.
void DragonCompassUpgradeView::setHeroes(const std::vector<HeroId>& heroes) {
    _idList = heroes;
    find<Label>("wt_res.lab_num")->setText(fmt::format("{}/{}", heroes.size(), getHeroNeed().count));
}

void DragonCompassUpgradeView::openHeroChoice() {
    const auto need = getHeroNeed();
    // The heroes chosen so far go along with the need, and the answer replaces the whole list
    // instead of adding to it. The callback captures this view, hence whileAlive.
    Game().UI.openUI(UI::HeroHolyUnlockChooseResView,
                     {.num = need.count,
                      .idList = _idList,
                      .callback = whileAlive([this](const std::vector<HeroId>& chosen) { setHeroes(chosen); }),
                      .star = need.star});
}

void DragonCompassUpgradeView::upgrade() {
    // The count has to match exactly, so with a need of 3 both 2 and 4 heroes are refused. The
    // dialog then stays open with the choice kept.
    if (std::ssize(_idList) != getHeroNeed().count) return TipsController::get().showTips(kChooseHeroes);
    DragonController::get().reqDragonCompassUpgrade(_idList);
    close();
}

void DragonStoneChooseView::bindAllEvents() {
    find<Label>("lab_title")->setText(lang(kChooseStone));
    find<Button>("btn_ok")->setText(lang(kExplore));
    find<Button>("btn_buy")->setText(lang(kMore));
    onClick("btn_ok", &DragonStoneChooseView::explore);
    onClick("btn_buy", &DragonStoneChooseView::getMore);
    // Each handler keeps its own copy of the index, since the loop's variable is gone by the time
    // a cell is tapped.
    for (int index = 0; const Ref<Widget>& cell : findNumbered("wt_slot")) {
        onClick(cell, [this, index] {
            _chooseSlot = index;
            refresh();
        });
        ++index;
    }
}

void DragonStoneChooseView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, [this] { refreshSoon(0, &DragonStoneChooseView::refresh); });
}

void DragonStoneChooseView::active(int slotId) {
    _slotId = slotId;
    // The best stone that the player has, or else the best there is.
    _chooseSlot = static_cast<int>(kStones.size()) - 1;
    // Going down from the last index makes the later stone win: holding 5, 3 and 0 of the three
    // kinds selects index 1. Holding none leaves the last index as set above.
    for (int index = _chooseSlot; index >= 0; --index) {
        if (Holdings::count(kStones[index]) == 0) continue;
        _chooseSlot = index;
        break;
    }
    refresh();
}

void DragonStoneChooseView::refresh() {
    // The cell's position picks the stone, so the layout may not have more wt_slot cells than
    // kStones has entries.
    for (int index = 0; const Ref<Widget>& cell : findNumbered("wt_slot")) {
        const Ref<ItemVo> stone = PropsController::createBaseItemVo({kStones[index], 1});
        // The count reads as held against needed, such as "4/1", because one exploration takes one
        // stone.
        PropItem::createItem(cell->find("wt_item"), stone, {.isShowTips = false, .fit = true})
            .setItemCount(fmt::format("{}/1", Holdings::count(stone->getTID())));
        cell->find<Label>("lab_name")->setText(stone->getName());
        cell->find<Label>("lab_name")->setTextColor(TINT_ITEM_COLOR_TEXT[stone->getQuality()]);
        for (const auto mark : {"img_choose", "img_select", "img_gou"})
            cell->find(mark)->setVisible(index == _chooseSlot);
        ++index;
    }
    const int chosen = kStones[_chooseSlot];
    const auto search = ConfigManager::getSeekDragonBallWeightConfig(chosen);
    find<RichLabel>("rlab_tips")->setText(lang(search->show));
    find<RichLabel>("rlab_num")
        ->setText(lang(kSearchLength, TINT_ITEM_COLOR_STR_TEXT[ConfigManager::getItemConfig(chosen)->quality],
                       search->explore_value));
}

void DragonStoneChooseView::explore() {
    const int chosen = kStones[_chooseSlot];
    // An empty stock isn't an error here: the same tap leads to where the chosen stone can be had,
    // and this dialog stays open behind it.
    if (Holdings::count(chosen) < 1) return getMore();
    DragonController::get().reqCompassExplore(_slotId, chosen);
    close();
}

void DragonStoneChooseView::getMore() {
    const int chosen = kStones[_chooseSlot];
    // Tests the position, not the item id, so it holds only while the purchasable stone comes
    // first in kStones. The others get the view of their sources.
    if (_chooseSlot == 0)
        Game().UI.openUI(UI::DragonStoneBuyView, chosen);
    else
        PropsController::get().openProItemSourceView({.tid = chosen});
}

void DragonStoneBuyView::bindAllEvents() {
    find("lab_max")->setVisible(false);
    onClick("btn_buy", &DragonStoneBuyView::buy);
    onClick("btn_cancel", &DragonStoneBuyView::close);
}

void DragonStoneBuyView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::addItem, &DragonStoneBuyView::refresh);
}

void DragonStoneBuyView::active(int stoneTid) {
    _stoneTid = stoneTid;
    refresh();
}

// What the quota still allows: with a quota of 10 and 7 bought it is 3. Callers treat zero and
// anything below as sold out.
Amount DragonStoneBuyView::getLeftToBuy() const {
    return ConfigManager::getSeekDragonBallWeightConfig(_stoneTid)->quota - dragon().getStoneHasBuyNum();
}

Amount DragonStoneBuyView::getTotal() const {
    return ConfigManager::getSeekDragonBallWeightConfig(_stoneTid)->copper * _picker->getCount();
}

void DragonStoneBuyView::refresh() {
    const Ref<ItemVo> stone = PropsController::createBaseItemVo({_stoneTid, 1});
    const auto offer = ConfigManager::getSeekDragonBallWeightConfig(_stoneTid);
    PropItem::createItem(find("wt_prop"), stone, {.isShowTips = false});
    find<Label>("lab_name")->setText(stone->getName());
    find<Label>("lab_price")->setText(Common::getMoneyUnit(offer->copper, 1));
    find<Label>("lab_limit")->setText(lang(kBought, dragon().getStoneHasBuyNum(), offer->quota));
    for (const std::string_view icon : {"img_moneyIcon", "img_totalIcon"})
        find<Picturebox>(icon)->setPicture(PathUtil::getItemIconPath(Holdings::kCoinTid));
    // Only marks the state. buy() tests the same limit again before it sends anything.
    find("btn_buy")->setGray(getLeftToBuy() <= 0);

    // The price is raised to at least 1 for the division, so a price of zero in the table can't
    // divide by zero.
    const Amount affordable = KingData::get().getCoin() / std::max<Amount>(offer->copper, 1);
    // The smaller of purse and quota, but at least 1. With 900 coins at 300 each and 5 left, it is
    // 3. With 100 coins it is still 1, so the picker keeps a valid range, the total turns red and
    // buy() refuses.
    const Amount most = std::max<Amount>(std::min(affordable, getLeftToBuy()), 1);
    // The total label has no other writer than this callback, so it follows the picker and not
    // refresh() itself.
    _picker->reset({.most = most, .onChange = whileAlive([this](Amount) { showTotal(); })});
}

void DragonStoneBuyView::showTotal() {
    const auto total = find<Label>("lab_total");
    total->setText(Common::getMoneyUnit(getTotal(), 1));
    total->setTextColor(getTotal() > KingData::get().getCoin() ? ColorUtil::TINT_RED : ColorUtil::TINT_GREEN);
}

void DragonStoneBuyView::buy() {
    // The quota is tested before the coins, so a player who lacks both is told that none are left.
    if (getLeftToBuy() <= 0) return TipsController::get().showTips(kNoneLeft);
    if (getTotal() > KingData::get().getCoin()) return TipsController::get().showTips(kNoCoins);
    DragonController::get().reqCompassBuy(_picker->getCount(), _stoneTid);
    close();
}

void DragonExploreFinishView::bindAllEvents() {
    onClick("btn_go", [this] {
        close();
        InFront::get().open([] { BagController::get().openBagView(BAG_TAB_INDEX::DRAGON_BALL); });
    });
}

void DragonExploreFinishView::active(const std::vector<ItemTid>& tids) {
    Game().UIEffect.addSpineRo(*find("wt_effect"), kFound, {.offset = kFoundPlace});
    for (int index = 0; const Ref<Widget>& cell : findNumbered("wt_ball")) {
        // tryAt yields null past the end of the list, and those cells are hidden. With two balls,
        // the first two cells are filled.
        const ItemTid* tid = tryAt(tids, index++);
        cell->setVisible(tid != nullptr);
        if (tid) showBall(*cell, *tid);
    }
    // Has to follow the loop, as the row is laid out by which cells are visible.
    find("wt_balls")->restack();
}

void DragonExploreFinishView::deactive() {
    Game().UIEffect.removeSpine(*find("wt_effect"), kFound);
    // Which glow a cell got isn't remembered, so every glow is taken off every cell, whether it
    // was added or not.
    for (const Ref<Widget>& cell : findNumbered("wt_ball"))
        for (const std::string_view glow : DragonBallLook::kGlow.entries)
            Game().UIEffect.removeSpine(*cell->find("img_ball"), std::string(glow));
}

void DragonExploreFinishView::showBall(const Widget& cell, int tid) {
    const Ref<ItemVo> ball = PropsController::createBaseItemVo({tid, 1});
    const Ref<Widget> picture = cell.find("img_ball");
    picture->setPicture(PathUtil::getDragonBallIcon(ConfigManager::getDragonBallConfig(tid)->res));
    onClick(picture, [tid] {
        HeroController::get().closeHeroBagView();
        DragonController::get().openDragonBallTipsView({.tid = tid});
    });
    const std::string_view caption = kCaptions[ball->getQuality()];
    // A quality without a caption gets an empty picture and, below, no glow either, so the caption
    // table decides both.
    cell.find("img_quality")->setPicture(caption);
    if (!caption.empty())
        Game().UIEffect.addSpineRo(*picture, std::string(DragonBallLook::kGlow[ball->getQuality()]), {.loop = true});
    const std::string name = ball->getName();
    // A name with ideographs is set as a column by inserted line breaks, and any other name goes
    // in a row. The label not in use is blanked, so nothing from an earlier ball stays in it.
    const bool isColumn = utf8::hasIdeographs(name);
    cell.find<Label>("lab_name")->setText(isColumn ? Common::stringInsert(name, "\n") : "");
    cell.find<Label>("lab_nameInRow")->setText(isColumn ? "" : name);
    // For a ball, the item's value field holds the id of its description text.
    cell.find<Label>("lab_desc")->setText(lang(TextId(ball->getItemValue())));
}
