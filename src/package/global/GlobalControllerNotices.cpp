/*
 * Settles what the player sees when a play-time message arrives and when the installed package is
 * too old. A play-time message goes through showFcmMessage to acknowledgeFcmMessage, which may
 * park it in KingData while the player visits the real-name page. onRealNameChanged then reports
 * the new state and either shows the parked message again or drops it. The package check stands
 * apart and needs only the version information.
 */
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/hotupdate/VersionData.h"
#include "package/login/LoginController.h"
#include "package/login/LoginScreens.h"
#include "package/sdk/Sdk.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/sdk/SdkUtil.h"
#include "package/tips/TipsController.h"
#include "package/web/WebUtil.h"

// The two notices that end play: a minor's time is up, or the installed package is too old.

namespace {

constexpr TextId kPackageOutdated{603301}, kContactService{603302};
// Inclusive: 12390 is still blocked, 12391 passes.
constexpr int kLastOutdatedVersion = 12390;
constexpr int kUnverified = 0, kVerified = 1;

// Without an SDK login the player goes back to the login screen. With one, a player who is
// verified or has no real-name page to visit must switch account; the others get the page.
void acknowledgeFcmMessage(const std::string& message) {
    SdkInfo& sdk = SdkInfo::get();
    if (!sdk.getSdkInfo().isSdkLogin) return LoginController::get().doBackLogin();
    if (!sdk.getRealShowPageEnable() || sdk.getIsReal() == kVerified) return SdkUser::switchAccount();
    // Parked before the page opens, because onRealNameChanged does nothing about the message when
    // it finds this text empty.
    KingData::get().setFcmKickOut(message);
    SdkUser::showRealNamePage();
}

void showServiceContact() {
    WebUtil::requestQQ({detached([](const WebAnswer& answer) {
        const auto remind = detached([] { TipsController::get().showTips(reworded("请联系客服安装最新包")); });
        TipsController::get().openCustomSytemMessageView(looseText(answer.data["content"]), remind,
                                                         {.isShowCancel = false, .forceOpen = true});
    })});
}

void openDownloadLink() {
    Game().UI.openUI(UI::DisconnectView);
    WebUtil::requestNewAppUrlToVOLA({detached(&SdkUtil::openUrl), detached([] {
                                         TipsController::get().showTips(reworded("获取不了链接，请联系客服"));
                                     })});
}

}  // namespace

void GlobalController::onGameStart() {
    if (SdkInfo::get().getRealShowPageEnable()) SdkUser::fetchRealNameStatus();
}

void GlobalController::reqGameFcm() {
    sendMsg(CS_GAME_FCM{SdkInfo::get().getIsReal(), SdkInfo::get().getAdult()});
}

void GlobalController::onRealNameChanged() {
    reqGameFcm();
    KingData& king = KingData::get();
    SdkInfo& sdk = SdkInfo::get();
    // An empty text means that no message waits for the outcome.
    if (king.getFcmKickOut().empty() || !sdk.getSdkInfo().isSdkLogin) return;
    if (sdk.getRealShowPageEnable() && sdk.getIsReal() == kUnverified) return showFcmMessage(king.getFcmKickOut());
    king.setFcmKickOut({});
}

void GlobalController::showFcmMessage(const std::string& message) {
    // The message is captured by value, since the button is pressed after this call has returned
    // and the reference may be gone.
    TipsController::get().openCustomSytemMessageView(message, detached([message] { acknowledgeFcmMessage(message); }),
                                                     {.isShowCancel = false});
}

void GlobalController::checkIsOldApp() {
    if (Sdk::isWin32()) return;
    const std::optional<VersionInfo> version = VersionData::get().getVersionInfo();
    if (!version) return;
    // Sent before the comparison, so that outdated packages are reported too.
    reqSaveClientVersion(version->originVersion);
    if (version->originVersion > kLastOutdatedVersion) return;
    TipsController::get().openCustomSytemMessageView(lang(kPackageOutdated), detached(&showServiceContact),
                                                     {.okLabel = lang(kContactService),
                                                      .cancelLabel = reworded("获取链接"),
                                                      .cancelCallBack = detached(&openDownloadLink),
                                                      .forceOpen = true});
}
