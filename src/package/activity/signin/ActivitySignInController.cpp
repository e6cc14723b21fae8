/*
 * Receives the states of the seven-day login, stores them in the model and then tells the views
 * and the main screen. It also opens the login screen, gives the text for the gift reached, and
 * sends claims to the server.
 */
#include "package/activity/signin/ActivitySignInController.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "package/activity/signin/ActivitySignInEvents.h"
#include "package/activity/signin/ActivitySignInProtocol.h"
#include "package/activity/signin/ActivitySignInScreens.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/mainUI/MainUIEvents.h"

void ActivitySignInController::registerSocketHandler() {
    handle(&ActivitySignInController::onSCSevenLogin);
}

void ActivitySignInController::onSCSevenLogin(const SC_SEVEN_LOGIN& packet) {
    // Stored before the events, so that their listeners find the new states in the model.
    getModel().updateSevenLogin(packet.list);
    fireGlobalEvent(Event::UpdateLoginSevenInfo);
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_SevenLogin});
}

void ActivitySignInController::openLoginSevenDay() {
    Game().UI.openUI(UI::LoginSevenDayView);
}

std::string ActivitySignInController::getSevenLoginGift() const {
    /// The first of seven, one for each day.
    constexpr int kFirstGift = 38019, kDays = 7;
    // Keeps the text within the seven: place 3 gives 38019 + 3 - 1 = 38021, and a place above 7
    // stays at 38025.
    const int reached = std::min(getModel().getCurGiftIndex(), kDays);
    return reached > 0 ? lang(TextId(kFirstGift + reached - 1)) : "";
}

void ActivitySignInController::reqSevenLoginAward(int day) {
    sendMsg(CS_SEVEN_LOGIN_AWARD{day});
}

void ActivitySignInController::reqSevenLoginForeshow() {
    sendMsg(CS_SEVEN_LOGIN_FORESHOW{});
}
