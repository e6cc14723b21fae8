/*
 * Links the land-strength screens, the model and the server. Requests carry only the camp and
 * change nothing locally; levels move when an answer arrives, is written to the model and is then
 * announced by an event. The preview of a reset goes straight to its dialog without touching the
 * model.
 */
#include "package/landStrength/LandStrengthController.h"

#include "core/GameMode.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/landStrength/LandStrengthProtocol.h"
#include "package/landStrength/LandStrengthScreens.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/swornhall/SwornHallEvents.h"

void LandStrengthController::registerSocketHandler() {
    handle(&LandStrengthController::onSCDishaInfo, &LandStrengthController::onSCDishaUpLvBack,
           &LandStrengthController::onSCResetDishaBackPreview);
}

void LandStrengthController::openView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_LANDSTRENGTH, true)) Game().UI.openUI(UI::LandStrengthView);
}

bool LandStrengthController::checkRedDot() const {
    // A locked feature shows no dot, whatever the camps' state.
    return FuncOpenController::get().isFuncOpen(Func_ID_LANDSTRENGTH) &&
           std::ranges::any_of(HeroDefine::kCampTabs, [this](CAMP camp) { return getRedStateByCamp(camp); });
}

bool LandStrengthController::getRedStateByCamp(CAMP camp) const {
    return getModel().getRedStateByCamp(camp);
}

void LandStrengthController::reqLvlup(CAMP camp) {
    sendMsg(CS_DISHA_UP_LV{camp});
}

void LandStrengthController::reqRestartPreview(CAMP camp) {
    sendMsg(CS_RESET_DISHA_BACK{camp});
}

void LandStrengthController::reqRestart(CAMP camp) {
    sendMsg(CS_RESET_DISHA{camp});
}

void LandStrengthController::onSCDishaInfo(const SC_DISHA_INFO& packet) {
    // The model has to be filled before the event, since listeners read the camps from it.
    getModel().parseLandStrengthInfo(packet.list);
    fireGlobalEvent(Event::SwornHallRedDot);
}

void LandStrengthController::onSCDishaUpLvBack(const SC_DISHA_UP_LV_BACK& packet) {
    // The model fires `DiShaRedDot` itself, so that event precedes `Land_Strength_Lvlup`. For a
    // camp the model does not know, only the second is fired.
    getModel().setLandStrengthLv({packet.camp, packet.lv, packet.costFlag});
    fireGlobalEvent(Event::Land_Strength_Lvlup);
}

void LandStrengthController::onSCResetDishaBackPreview(const SC_RESET_DISHA_BACK_PREVIEW& packet) {
    Game().UI.openUI(UI::RestartTipsView, {.award_list = packet.awards, .camp_type = packet.camp});
}
