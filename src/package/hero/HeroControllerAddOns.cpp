/*
 * Handles the server's packets about totems, vice heroes and dragon veins, and sends the requests
 * for them. Answers either go into the matching part of the roster, become a global event, or
 * supply the arguments of a preview. Selling vices by quality spans two calls: the chosen
 * qualities are kept from the preview request until its answer uses them. The getters at the end
 * derive the dragon vein's step, bonus and visibility from the model.
 */
#include "package/dragon/DragonVeinTables.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/HeroAddOnProtocol.h"
#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/model/vo/DragonDestinyVo.h"
#include "package/mainUI/MainUIEvents.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kNoVicesToResolve{611004};

void onSCSendTotemInfo(const SC_SEND_TOTEM_INFO& packet) {
    roster().getTotems().parseTotemServerData(packet.list);
}

// Passes on the type alone; the totem's data reaches the model through onSCSendTotemInfo.
void onSCActivityTotem(const SC_ACTIVITY_TOTEM& packet) {
    fireGlobalEvent(Event::HERO_TOTEM_ACTIVE, {packet.type});
}

// `isTotem` tells listeners that the id is a totem type.
void onSCResetTotemPreview(const SC_RESET_TOTEM_PREVIEW& packet) {
    fireGlobalEvent(Event::HERO_HOLY_RESET_PREVIEW, {.id = packet.type, .awardList = packet.awards, .isTotem = true});
}

// The item id goes along with the awards, since reqSellHeroVice needs it to name what is sold.
void onSCSellVicePreview(const SC_SELL_VICE_PREVIEW& packet) {
    notBuiltScreen(
        "herodetail", UI::HeroSacrificeTipsView,
        {.type = HeroSacrificeTipsArgs::Type::ViceGeneral, .award_list = packet.awards, .itemId = packet.itemId});
}

void onSCHistoryHeroVice(const SC_HISTORY_HERO_VICE& packet) {
    roster().getViceLibrary().setViceLib(packet.tids);
}

void onSCDragonDestinyPanel(const SC_DRAGON_DESTINY_PANEL& packet) {
    roster().getDragonVein().initDragonDestinyServerData(packet.veins);
    // Comes after the veins are loaded, so that the dot is worked out from the new data.
    roster().getDragonVein().updateDragonRedDoc();
}

void onSCUpdateDragonDestiny(const SC_UPDATE_DRAGON_DESTINY& packet) {
    roster().getDragonVein().updateDragonDestiny(packet.id, packet.level);
    fireGlobalEvent(Event::UpdateDragonDestinyInfo);
}

void onSCLvBossInfo(const SC_LV_BOSS_INFO& packet) {
    // Stored before the events fire: isShowDragonDestiny reads the boss id, so a listener that
    // asks it at once gets the new answer.
    roster().getDragonVein().updateLvOpenBossInfo(packet.guideState, packet.bossId);
    fireGlobalEvent(Event::MainUI_Update_Func);
    fireGlobalEvent(Event::UpdateDragonBossId);
}

}  // namespace

void HeroController::registerAddOnHandlers() {
    handleWith(onSCSendTotemInfo, onSCActivityTotem, onSCResetTotemPreview, onSCSellVicePreview, onSCHistoryHeroVice,
               onSCDragonDestinyPanel, onSCUpdateDragonDestiny, onSCLvBossInfo);
    // Bound as a member because it needs the qualities kept in the controller.
    handle(&HeroController::onSCSellAllVicePreview);
}

void HeroController::onSCSellAllVicePreview(const SC_SELL_ALL_VICE_PREVIEW& packet) {
    // With nothing to sell the kept qualities stay as they are; the next preview request
    // overwrites them.
    if (!sellsAnything(packet)) return TipsController::get().showTips(kNoVicesToResolve);
    // The exchange hands over the qualities and empties the field. After a request for qualities 2
    // and 3 the preview gets {2, 3}, and a further answer without a new request would get an empty
    // list.
    notBuiltScreen("heroaddons", UI::ViceHeroReslovePreview,
                   {packet.awards, packet.num, std::exchange(_sellViceHeroQuality, {})});
}

void HeroController::reqTotemPuton(const HeroId& heroId, int type) {
    sendMsg(CS_HERO_SET_TOTEM{heroId, type});
}

void HeroController::reqTotemLevup(int type) {
    sendMsg(CS_TOTEM_UP{type});
}

void HeroController::reqTotemResetPreview(int type) {
    sendMsg(CS_RESET_TOTEM_PREVIEW{type});
}

void HeroController::reqTotemReset(int type) {
    sendMsg(CS_RESET_TOTEM{type});
}

// The item id goes through orZero, so it may be left empty.
void HeroController::reqSetHeroVice(const HeroId& heroId, int pos, const ItemId& itemId) {
    sendMsg(CS_SET_HERO_VICE{heroId, pos, orZero(itemId)});
}

void HeroController::reqUpHGradeeroVice(const HeroId& heroId, int pos, const std::vector<ItemId>& materials) {
    sendMsg(CS_UP_HERO_VICE{heroId, pos, materials});
}

void HeroController::reqSellVicePreview(const ItemId& itemId) {
    sendMsg(CS_SELL_VICE_PREVIEW{itemId});
}

void HeroController::reqSellHeroVice(const ItemId& itemId) {
    sendMsg(CS_SELL_HERO_VICE{itemId});
}

// The qualities are stored before sending, ready for the answer. There is one slot, so a second
// request made before the first answer replaces the first choice.
void HeroController::reqSellAllVicePreview(const std::vector<int>& qualities) {
    _sellViceHeroQuality = qualities;
    sendMsg(CS_SELL_ALL_VICE_PREVIEW{qualities});
}

// Takes the qualities from the caller, because the field has been emptied by the time the preview
// is filled.
void HeroController::reqResloveViceHero(const std::vector<int>& qualities) {
    sendMsg(CS_SELL_ALL_VICE{qualities});
}

void HeroController::reqUpDragonDestiny(int veinId) {
    sendMsg(CS_UP_DRAGON_DESTINY{veinId});
}

void HeroController::reqSendDragonDestinyTestEnd() {
    sendMsg(CS_LV_BOSS_FINISH{});
}

// The step is the vein's skill level, or 0 when the model has no vein.
int HeroController::getDragonDestinyStep() const {
    const Ref<DragonDestinyVo> vein = getModel().getDragonVein().getDragonDestinyInfo();
    return vein ? vein->getSkillLv() : 0;
}

// The table is asked in steps, not levels: a result of 3 from getDragonDestinyStep looks up 3 *
// kStepsPerLevel. Without a vein it looks up 0.
AttrMap HeroController::getDragonDestinyToDragonAttr() const {
    return AttrMap(DragonVeinRules::getDragonBonus(getDragonDestinyStep() * DragonVeinRules::kStepsPerLevel));
}

// Needs both a boss id above 0 and the function to be open. The boss id comes from onSCLvBossInfo.
bool HeroController::isShowDragonDestiny() const {
    return getModel().getDragonVein().getDragonDestinyBossId() > 0 &&
           FuncOpenController::get().isFuncOpen(Func_ID_DragonDestiny);
}

bool HeroController::isShowDragonRed() const {
    return getModel().getDragonVein().getIsShowDragonRed();
}

void HeroController::setDragonRed(bool isOn) {
    getModel().getDragonVein().setDragonRed(isOn);
}
