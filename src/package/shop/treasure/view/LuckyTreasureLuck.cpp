/*
 * Shows the luck bar with its awards, the dots on the tabs and the panel of chances. updateLuck is
 * the way in for new luck or new awards: it sets the bar, fits the marks to the list, fills each
 * one and ends with the dots. The marks are kept in `_luckMarks` and reused across updates and
 * wheels. The chances are looked up only when the player asks for them.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/KnownRows.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/LuckyTreasureTables.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "package/shop/treasure/view/LuckyTreasureView.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

// Luck and chance: the awards along the bar, and how likely each award of the ring is.

namespace {

constexpr int kMostLuck = 1000;
constexpr double kMarkHeight = 11;
constexpr double kChancesMargins = 84, kChanceHeight = 36;

}  // namespace

void LuckyTreasureView::updateLuck() {
    const LuckyTreasureVo& treasure = getTreasure();
    const auto bar = find<ProgressBar>("pb_luck");
    bar->setMaxValue(kMostLuck);
    // The bar stops at its end while the label tells the true value: a luck of 1200 fills the bar
    // and reads 1200 against 1000.
    bar->setValue(std::min(treasure.luck, kMostLuck));
    find<Label>("lab_luck")->setText(lang(CommonText::kFraction, treasure.luck, kMostLuck));

    while (_luckMarks.size() < treasure.luck_list.size()) _luckMarks.push_back(bar->addLayout("ui/luckAward.ui"));
    // Runs over the marks and not the awards, since marks are added but not removed. If one wheel
    // has five awards and the other three, marks four and five have no award and are hidden.
    for (std::size_t i = 0; i < _luckMarks.size(); ++i) {
        const ServerLuckAward* award = tryAt(treasure.luck_list, static_cast<long long>(i));
        const bool isShown = award && isKnownItem(award->tid);
        _luckMarks[i]->setVisible(isShown);
        if (isShown) showLuckAward(*_luckMarks[i], *award);
    }
    showDots();
}

// Needs an award whose item is known, as the item's config is used untested; updateLuck sees to
// that.
void LuckyTreasureView::showLuckAward(Widget& mark, const ServerLuckAward& award) {
    const bool isReached = getTreasure().luck >= award.luck_value, isClaimable = isReached && award.state == 0;
    // An award at 250 stands at a quarter of the bar's width. The cast keeps the division from
    // being cut to 0.
    const double share = static_cast<double>(award.luck_value) / kMostLuck;
    mark.setPosition(share * find("pb_luck")->getWidth(), kMarkHeight);
    const auto item = ConfigManager::getItemConfig(award.tid);
    mark.find("img_quality")->setPicture(ITEM_COLOR_CIRCLE_IMG_NAME[item->quality]);
    mark.find<Picturebox>("img_icon")->setPicture(PathUtil::getItemIconPath(item->icon));
    mark.find<Label>("lab_value")->setText(award.luck_value);
    mark.find<Label>("lab_count")->setText(award.num);
    // Grey means claimed. An award not yet reached keeps its colours, and a tap on it opens the
    // item's tips.
    mark.setGray(isReached && !isClaimable);
    UIUtil::setRedDocVisible(refOf(mark), isClaimable);
    // The handler holds the wheel, the award and its state as they are now, so it must be bound
    // again on each update, or a tap would act on old data.
    onClick(mark, [type = _type, award, isClaimable] {
        if (isClaimable) return LuckyTreasureController::get().reqGetLuckAward(type, award.luck_value);
        TipsController::get().openItemTips(award.tid);
    });
}

void LuckyTreasureView::showDots() {
    const LuckyTreasureModel& wheels = LuckyTreasureController::get().getModel();
    // Tabs count from 0, the wheels from 1.
    _tabs->setRedDot(0, wheels.getShowRedById(LuckyTreasure::Ordinary));
    _tabs->setRedDot(1, wheels.getShowRedById(LuckyTreasure::Advanced));
}

void LuckyTreasureView::showChances() {
    const auto table = ConfigManager::getTreasureLanguageCfg(static_cast<int>(_type));
    const int level = KingData::get().getLevel();
    // Both ends of a band belong to it, and the first that fits is taken. Without a table or a
    // fitting band the panel opens with an empty list.
    const auto* band =
        table ? findIf(table->lv,
                       [level](const TreasureChancesCfg& row) { return row.min_lv <= level && level <= row.max_lv; })
              : nullptr;
    const auto chances = band ? band->rate : std::vector<TreasureChanceCfg>{};
    const Ref<Widget> panel = find("wt_chances");
    // Three chances give 84 + 3 * 36 = 192.
    panel->setHeight(kChancesMargins + kChanceHeight * static_cast<double>(chances.size()));
    panel->restack();
    panel->setVisible(true);
    find<List>("pgv_chances")->setItems(chances, [](Widget& row, const TreasureChanceCfg& chance) {
        row.find<Label>("lab_name")->setText(ConfigManager::getItemConfig(chance.tid)->name);
        // A rate of 1250 becomes 12.5 per cent; dividing by a double keeps the fraction.
        row.find<Label>("lab_chance")->setText(toText(static_cast<double>(chance.rate) / 100) + "%");
    });
}
