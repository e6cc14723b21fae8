/*
 * Shows the sound switches and the server zone, and turns clicks into calls on other controllers.
 * The view keeps no copy of the switches: active() reads them from AudioSwitches, and a click
 * passes the box's state on to SettingController.
 */
#include "package/setting/view/SettingView.h"

#include "core/GameHooks.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/link/LinkController.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/sdk/Sdk.h"
#include "package/setting/SettingController.h"

void SettingView::bindAllEvents() {
    // The handler reads the box at the moment of the click, so it relies on the box having flipped
    // by then.
    onClick(_music, [this] { SettingController::get().setAudioMusic(_music->isChecked()); });
    onClick(_effects, [this] { SettingController::get().setAudioEffect(_effects->isChecked()); });
    onClick(_voices, [this] { SettingController::get().setAudioSound(_voices->isChecked()); });
    onClick("btn_exchange", [] { SettingController::get().openGiftexchangeView(); });
    onClick("btn_invitecode", [] { LinkController::get().openView(LinkId::InviteCode); });
    onClick("btn_bug", [] { SettingController::get().openBugfeedbackView(); });
    onClick("btn_switch", [] { SettingController::switchAccount(); });
    onClick("btn_quit", [] { GameHooks::get().askToQuit(); });
}

void SettingView::active() {
    openUIEffectAction(find("wt_form"), MIN_TO_MAX);
    const AudioSwitches& switches = AudioSwitches::get();
    _music->setChecked(switches.getGameAudioIsMusic());
    _effects->setChecked(switches.getGameAudioIsEffect());
    _voices->setChecked(switches.getGameAudioIsSound());

    const LoginModel& login = LoginController::get().getModel();
    find<Label>("lab_serverID")->setText(lang(CommonText::kServerZone, login.getServerZone(login.getServerId())));
    // Keep this ahead of restack(), so that the button's visibility on iOS is settled before the
    // account row is arranged.
    find("btn_quit")->setVisible(!Sdk::isIos());
    find("wt_account")->restack();
}
