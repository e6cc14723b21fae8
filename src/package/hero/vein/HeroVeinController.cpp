/*
 * Takes in the server's packets on the dragon vein and the level bosses, opens the screens of
 * both, and sends the two requests. The packet handlers write to the model first and fire their
 * events afterwards, so a listener that reads the model finds the new values. The requests change
 * nothing here: a vein's level moves when the server's update packet arrives.
 */
#include "package/hero/vein/HeroVeinController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/vein/HeroVeinEvents.h"
#include "package/hero/vein/HeroVeinProtocol.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/hero/vein/model/vo/DragonDestinyVo.h"
#include "package/mainUI/MainUIEvents.h"

namespace {

constexpr TextId kAboutTrial{608311};

HeroVeinModel& vein() {
    return HeroVeinController::get().getModel();
}

// Fires no vein event. It rechecks the dot, which fires its own event if it goes out.
void onSCDragonDestinyPanel(const SC_DRAGON_DESTINY_PANEL& packet) {
    vein().initDragonDestinyServerData(packet.veins);
    vein().updateDragonRedDoc();
}

void onSCUpdateDragonDestiny(const SC_UPDATE_DRAGON_DESTINY& packet) {
    vein().updateDragonDestiny(packet.id, packet.level);
    fireGlobalEvent(Event::UpdateDragonDestinyInfo);
}

void onSCLvBossInfo(const SC_LV_BOSS_INFO& packet) {
    vein().updateLvOpenBossInfo(packet.guideState, packet.bossId);
    fireGlobalEvent(Event::MainUI_Update_Func);
    fireGlobalEvent(Event::UpdateDragonBossId);
}

}  // namespace

void HeroVeinController::registerSocketHandler() {
    handleWith(onSCDragonDestinyPanel, onSCUpdateDragonDestiny, onSCLvBossInfo);
}

void HeroVeinController::openDragonDestinyTest(int bossId) {
    Game().UI.openUI(UI::DragonDestinyTestView, bossId);
}

void HeroVeinController::openDragonVeinAttrTipsView() {
    Game().UI.openUI(UI::DragonVeinAttrTipsView);
}

void HeroVeinController::openDragonVeinAllAttrTipsView() {
    Game().UI.openUI(UI::DragonVeinAllAttrTipsView);
}

void HeroVeinController::openTrialTipsView() {
    Game().UI.openUI(UI::IamgeTipsView, {lang(kAboutTrial), "dragon_destiny_tips"});
}

void HeroVeinController::reqUpDragonDestiny(int veinId) {
    sendMsg(CS_UP_DRAGON_DESTINY{veinId});
}

void HeroVeinController::reqSendDragonDestinyTestEnd() {
    sendMsg(CS_LV_BOSS_FINISH{});
}

// Counts completed vein levels, not single steps; 0 when the main vein has no config row.
int HeroVeinController::getDragonDestinyStep() const {
    const Ref<DragonDestinyVo> vein = getModel().getDragonDestinyInfo();
    return vein ? vein->getSkillLv() : 0;
}

// The bonus is looked up by steps, so the level is turned back into them: level 3 becomes 24
// steps, which sums the rows 8, 16 and 24.
AttrMap HeroVeinController::getDragonDestinyToDragonAttr() const {
    return AttrMap(DragonVeinRules::getDragonBonus(getDragonDestinyStep() * DragonVeinRules::kStepsPerLevel));
}

// A boss id of 0 means that none is waiting, which hides the entry even when the function is open.
bool HeroVeinController::isShowDragonDestiny() const {
    return getModel().getDragonDestinyBossId() > 0 && FuncOpenController::get().isFuncOpen(Func_ID_DragonDestiny);
}

bool HeroVeinController::isShowDragonRed() const {
    return getModel().getIsShowDragonRed();
}

void HeroVeinController::setDragonRed(bool isOn) {
    getModel().setDragonRed(isOn);
}
