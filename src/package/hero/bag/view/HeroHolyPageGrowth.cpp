/*
 * Fills the two tabs of an unlocked holy and sends the requests that raise its level, raise its
 * step or preview a reset. Choosing a tab stores it, switches the pictures and the panel, then
 * refreshes the red dots and that tab alone. Each tab shows its cost in a slot, and the matching
 * raise method later pays from the same slot, so a tab must be drawn before its button is used.
 * The raise methods test the limits first and show a tip instead of paying when one is reached.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/hero/bag/view/HeroHolyPage.h"
#include "package/swornhall/model/SwornHallDefine.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StarBar.h"

// What an unlocked holy has: a tab for its levels, and one for its steps.

namespace {

constexpr TextId kLevel{13477}, kSwornHallNeeded{605412}, kSwornHallFirst{51152};
constexpr TextId kStage{58071}, kStepUp{58072}, kTopStep{58069}, kPlayerLevelNeeded{605415};
constexpr TextId kHolyLevelNeeded{13478}, kHolyLevelFirst{13472}, kNothingToReset{13490};

/// The tabs, and the ornaments of each.
constexpr std::string_view kChosenTab = "common_50009.png", kIdleTab = "common_50010.png";
constexpr std::string_view kLevelOrnament = "common_50003.png", kStepOrnament = "halidom_1014.png";

HeroHolies& holies() {
    return HeroBagController::get().getModel().getHolies();
}

void showRows(const Widget& panel, const std::vector<AttrMap::Entry>& attrs,
              const std::function<void(Widget& row, const AttrMap::Entry& attr)>& fill) {
    // The panel has a fixed set of rows. With two attributes and three rows, the third finds no
    // entry and is hidden; entries beyond the last row are left out.
    for (int index = 0; const Ref<Widget>& row : panel.findNumbered("wt_attr")) {
        const AttrMap::Entry* attr = tryAt(attrs, index++);
        row->setVisible(attr != nullptr);
        if (attr) fill(*row, *attr);
    }
}

}  // namespace

void HeroHolyPage::onClickHolyHasTab(Tab tab) {
    // Stored first, since refreshHolyHasTab reads it to pick the panel, and refresh uses it to
    // return to the same tab.
    _tab = tab;
    const bool isLevel = tab == Tab::Level;
    find("wt_tabs.btn_zhuneng")->setPicture(isLevel ? kChosenTab : kIdleTab);
    find("wt_tabs.btn_upstep")->setPicture(isLevel ? kIdleTab : kChosenTab);
    for (const std::string_view ornament : {"img12", "img13"})
        find(ornament)->setPicture(isLevel ? kLevelOrnament : kStepOrnament);
    find<StateContainer>("sc1")->setState(isLevel ? 0 : 1);
    refreshHolyHasTab();
}

void HeroHolyPage::refreshHolyHasTab() {
    // Both tabs get their dots whichever is open, so the closed one can still call for attention.
    UIUtil::setRedDocVisible(find("wt_tabs.btn_zhuneng"), holies().checkIsCanHolyUpLv(_camp));
    const bool canStep = holies().checkIsCanHolyUpStep(_camp);
    UIUtil::setRedDocVisible(find("wt_tabs.btn_upstep"), canStep);
    UIUtil::setRedDocVisible(_stepTab->find("btn_upstep"), canStep);
    _tab == Tab::Level ? refreshLevelTab() : refreshStepTab();
}

void HeroHolyPage::refreshLevelTab() {
    const AttrMap attrs = _holy->getBaseAttr();
    showRows(*_levelTab, {attrs.begin(), attrs.end()}, [](Widget& row, const AttrMap::Entry& attr) {
        showAttrRow(row, attr.type, toText(static_cast<Amount>(attr.value)));
    });
    _levelCost->show(_holy->getUpLvCost());

    // The top level counts as capped too, so the state is 1 in both cases. The labels below tell
    // them apart: at the top only lab_top is turned on, otherwise the sworn hall's requirement and
    // the link to it.
    const bool isTop = _holy->isMaxLevel(), isCapped = isTop || _holy->isMaxLevelBySwornHallLv();
    _levelTab->find<StateContainer>("sc_press")->setState(isCapped ? 1 : 0);
    _levelTab->find("lab_capped")->setVisible(!isTop);
    _levelTab->find("rlab_toswornhall")->setVisible(!isTop);
    _levelTab->find("lab_top")->setVisible(isTop);
    _levelTab->find<Label>("lab_capped")
        ->setText(lang(kSwornHallNeeded, _holy->getUpLvSwornHallLv() + SwornHallDefine::SWORN_BASE_LV));
    // Reads the cost slot, so it must come after show has given the slot the current cost.
    UIUtil::setRedDocVisible(_levelTab->find("btn_zhuneng"), !isCapped && _levelCost->isHeld());

    // At the top level the bar is drawn full: a total of 300 reads 300/300, whatever experience
    // the holy holds.
    const Amount total = _holy->getTotalExp(), exp = isTop ? total : _holy->getExp();
    _levelTab->find<ProgressBar>("pb_exp")->setProgress(static_cast<double>(exp), static_cast<double>(total));
    _levelTab->find<Label>("lab_exp")->setText(fmt::format("{}/{}", exp, total));
    _levelTab->find<Label>("lab_level")->setText(lang(kLevel, _holy->getLv()));
}

void HeroHolyPage::raiseLevel() {
    if (_holy->isMaxLevelBySwornHallLv()) return TipsController::get().showTips(kSwornHallFirst);
    // The request goes out only if the payment succeeds.
    if (_levelCost->pay()) HeroBagController::get().CSHolyUpLv(_camp);
}

void HeroHolyPage::refreshStepTab() {
    const int step = _holy->getStep();
    // The stars show steps within the stage, and the label shows stages completed. If a stage had
    // ten steps, step 23 would give 3 stars and stage 2, and step 20 no stars and stage 2.
    _stepTab->find<StarBar>("spb_step")->setValue(step % HeroHolyVo::kStageSteps);
    _stepTab->find<Label>("lab_stage")->setText(lang(kStage, step / HeroHolyVo::kStageSteps));
    _stepCost->show(_holy->getUpStepCost());
    refreshStepAttrs();

    const int levelNeeded = _holy->getUpStepLv();
    const bool isTop = _holy->isMaxStep(), isTooLow = levelNeeded > _holy->getLv();
    const bool isCapped = !isTooLow && !isTop && _holy->isMaxStepByPlayerLevel();
    // A holy level that is too low wins over the player's level: with level 40 needed and 35
    // reached, the state is 1 even if the player's level also falls short. The top step does not
    // count as capped; it changes the button's text instead.
    _stepTab->find<StateContainer>("sc_press")->setState(isTooLow ? 1 : isCapped ? 2 : 0);
    _stepTab->find<Button>("btn_upstep")->setText(lang(isTop ? kTopStep : kStepUp));
    _stepTab->find<Label>("lab_tooLow")->setText(lang(kHolyLevelNeeded, levelNeeded));
    _stepTab->find<Label>("lab_capped")->setText(lang(kPlayerLevelNeeded, _holy->getUnStepPlayerLevel()));
}

void HeroHolyPage::refreshStepAttrs() {
    const AttrMap total = _holy->getStepAttr();
    std::vector<AttrMap::Entry> attrs(total.begin(), total.end());
    // The table starts at index 0, so the number of steps taken is the index of the next one:
    // after 3 steps, index 3 holds the fourth. Past the last step there is none, and no gain is
    // shown.
    const HolyStepCfg* const next = tryAt(_holy->getCfg()->holy_step, _holy->getStep());
    const AttrValue* const gain = next ? tryAt(next->holy_att, 0) : nullptr;
    // An attribute the next step brings for the first time gets a row with 0, or its gain would
    // have no place to appear.
    if (gain && !total.contains(gain->type)) attrs.push_back({gain->type, 0});
    showRows(*_stepTab, attrs, [gain](Widget& row, const AttrMap::Entry& attr) {
        showAttrRow(row, attr.type, setAttrPercentStr(attr.type, attr.value),
                    gain && gain->type == attr.type ? attrGainText(*gain) : "");
    });
}

void HeroHolyPage::raiseStep() {
    if (_holy->isMaxStep()) return TipsController::get().showTips(kTopStep);
    if (_holy->getUpStepLv() > _holy->getLv()) return TipsController::get().showTips(kHolyLevelFirst);
    // Payment comes first: if it fails, no mark is set that only an answer from the server would
    // end. onHolyChanged ends the mark.
    if (_stepCost->pay() && _steppingUp.begin(_stepTab->find("btn_upstep")))
        HeroBagController::get().CSHolyUpStep(_camp);
}

void HeroHolyPage::reset() {
    if (_holy->getStep() == 0) return TipsController::get().showTips(kNothingToReset);
    // Asks only for a preview. The reset itself is requested in HeroHolyResetTipsView::onOk.
    HeroBagController::get().reqResetHolyStepPreview(_camp);
}
