/*
 * Draws the hall's level page and answers a tap on its button. refresh() decides from the model
 * which parts are shown, then lets refreshAttrs() and refreshCost() fill them. A tap runs
 * onLevelUp(), which opens SwornLvUpTipsView when the step completes a level, and otherwise pays
 * and sends the request at once. Drawing and tapping both go by canRise().
 */
#include "package/swornhall/view/SwornLevelPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/CommonTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kHeading{605405}, kLevel{37033}, kLimit{608309}, kNeedsLeaders{602290}, kCannotRise{602233};

constexpr auto kSpark = "E55004_QM";

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

ConfigRow<SwornLevelCfg> levelRow() {
    return ConfigManager::getGatheringHallUpCfg(hall().getSwornHallLv());
}

}  // namespace

void SwornLevelPage::setUp() {
    Game().UIEffect.addSpineRo(*find("wt_spark"), kSpark, {.loop = true});
    find<Label>("lab_heading")->setText(lang(kHeading, ""));
    onClick(_levelUp, [this] { onLevelUp(); });
    onClick("btn_info", [] { Game().UI.openUI(UI::SwornLvInfoView); });
}

bool SwornLevelPage::canRise() const {
    return hall().isComplete() && hall().getMaxLv() > hall().getSwornHallLv();
}

// Leaves out whether the hall is complete, which is why refreshCost() also asks canRise() before
// it shows the red dot. The slot gets its cost in refreshCost(), so that has to run first.
bool SwornLevelPage::canPayNext() const {
    return levelRow() && hall().getSwornHallLv() < hall().getMaxLv() && _cost->isHeld();
}

void SwornLevelPage::refresh() {
    const bool isFull = hall().isComplete() && !canRise();
    // Full means that the level has reached the present limit, and top that this limit is also the
    // total break level. With a total of 60, level 40 of 40 shows lab_full, while 60 of 60 shows
    // img_max and hides the button.
    const bool isAtTop = isFull && hall().getMaxLv() == SwornHallDefine::getTotalBreakLv();
    find("img_max")->setVisible(isAtTop);
    find("lab_full")->setVisible(isFull && !isAtTop);
    find("wt_exp")->setVisible(!isFull);
    find("wt_cost")->setVisible(!isFull);
    _levelUp->setVisible(!isAtTop);
    _levelUp->setGray(!canRise());

    find<Label>("lab_lv")->setText(lang(kLevel, hall().getHeroShowLv(hall().getSwornHallLv())));
    find<Label>("lab_limit")->setText(lang(kLimit, hall().getHeroShowLv(hall().getMaxLv())));
    refreshAttrs();
    refreshCost();
    getRoot()->restack();
}

void SwornLevelPage::refreshAttrs() {
    AttrMap attrs = hall().getSwornAttr();
    // Without attributes the list would be blank, so two rows with zero stand in.
    if (attrs.empty()) attrs = {{ATTR::HP, 0}, {ATTR::ATK, 0}};
    find<List>("pgv_attrs")
        ->setItems(std::vector(attrs.begin(), attrs.end()), [](Widget& row, const AttrMap::Entry& attr) {
            showAttrRow(row, attr.type, HeroCalculate::getAttrStr(attr.type, attr.value));
        });
}

void SwornLevelPage::refreshCost() {
    const auto row = levelRow();
    const Amount exp = hall().getUpgradeExp(), total = row ? row->total_exp : 0;
    _cost->show(row ? row->getCost(exp) : ItemCounts());
    UIUtil::setRedDocVisible(_levelUp, canPayNext() && canRise());

    const auto bar = find<ProgressBar>("pb_exp");
    // This comes after refresh() has set the same widget's visibility, so it overrides that when
    // the row is missing or asks for no experience.
    if (total == 0) find("wt_exp")->setVisible(false);
    bar->setProgress(static_cast<double>(exp), static_cast<double>(total));
    find<Label>("lab_exp")->setText(lang(CommonText::kFraction, exp, total));
    find("wt_spark")->setVisible(exp > 0 && exp < total);
    // Puts the spark at the end of the filled part, counted from the bar's middle: at x 300, width
    // 200 and ratio 0.75 it stands at 350.
    find("wt_spark")->setPositionX(bar->getPosition().x + (bar->getRatio() - 0.5) * bar->getWidth());
}

void SwornLevelPage::onLevelUp() {
    if (_isRising) return;
    if (!hall().isComplete()) return TipsController::get().showTips(kNeedsLeaders);
    if (!canRise()) return TipsController::get().showTips(kCannotRise);
    const auto row = levelRow();
    if (!row) return;
    // The next screen leads to what is short.
    if (row->isLevelUp(hall().getUpgradeExp()))
        Game().UI.openUI(UI::SwornLvUpTipsView);
    else if (_cost->pay())
        SwornHallController::get().reqUpgradeSwornlv();
}
