/*
 * Switches between the compass tab and the dragon tab, of which the one in _tab is drawn. setUp
 * builds both parts and bindTabs supplies the two buttons; both have to come before refresh, which
 * draws the buttons, sets the state of the root and then refreshes the chosen part only.
 */
#include "package/hero/bag/view/HeroDragonPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/hero/bag/view/HeroCompassTab.h"
#include "package/hero/bag/view/HeroDragonTab.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr std::string_view kChosenTab = "common_50009.png", kIdleTab = "common_50010.png";

}  // namespace

void HeroDragonPage::setUp() {
    _compass = makePart<HeroCompassTab>(find("wt_compass"));
    _dragon = makePart<HeroDragonTab>(find("wt_sacri"));
}

void HeroDragonPage::bindTabs(const Ref<Widget>& tabs) {
    _compassButton = tabs->find("btn_ball");
    _dragonButton = tabs->find("btn_sacri");
    onClick(_compassButton, [this] { chooseTab(Tab::Compass); });
    onClick(_dragonButton, [this] { chooseTab(Tab::Dragon); });
}

void HeroDragonPage::chooseTab(Tab tab) {
    if (tab == _tab) return;
    _tab = tab;
    refresh();
}

void HeroDragonPage::refresh() {
    const DragonModel& dragon = DragonController::get().getModel();
    // Drawn on either tab, so the player also sees it from the compass.
    UIUtil::setRedDocVisible(_dragonButton, dragon.checkUpgradeDragonBall() || dragon.checkInlayAllDragonBall() ||
                                                dragon.getDragonBallEvoRed());
    const bool isCompass = _tab == Tab::Compass;
    _compassButton->setPicture(isCompass ? kChosenTab : kIdleTab);
    _dragonButton->setPicture(isCompass ? kIdleTab : kChosenTab);
    getRoot().as<StateContainer>()->setState(isCompass ? 0 : 1);
    if (isCompass) return _compass->refresh();
    // Otherwise the compass would go on redrawing itself each second behind the dragon.
    _compass->stopTimer();
    _dragon->refresh();
}

void HeroDragonPage::onSpedUp() {
    _compass->markSpeedUp();
}

void HeroDragonPage::hide() {
    // Only the compass tells hiding from closing, for the sake of a speed-up under way; the dragon
    // tab clears itself in both cases.
    _compass->hide();
    _dragon->deactive();
}

void HeroDragonPage::deactive() {
    _compass->deactive();
    _dragon->deactive();
}
