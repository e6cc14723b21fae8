#include "core/Config.h"
#include "core/sdk/SdkInfo.h"
#include "core/sdk/SdkUser.h"
#include "core/sdk/SdkUtil.h"
#include "core/utils/WebUtil.h"
#include "package/global/GlobalController.h"
#include "package/global/KingData.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/login/LoginController.h"
#include "package/tips/TipsController.h"

// The two notices that end play: a minor's time is up, or the installed package is too old.

namespace {

constexpr TextId kPackageOutdated{603301}, kContactService{603302};
constexpr int kLastOutdatedVersion = 12390;
constexpr int kUnverified = 0, kVerified = 1;

void acknowledgeFcmMessage(const std::string& message) {
    SdkInfo& sdk = SdkInfo::get();
    if (!sdk.getSdkInfo().isSdkLogin) return LoginController::get().doBackLogin();
    if (!sdk.getRealShowPageEnable() || sdk.getIsReal() == kVerified) return SdkUser::get().switchAccount();
    KingData::get().setFcmKickOut(message);
    SdkUser::get().showRealNamePage();
}

void showServiceContact() {
    WebUtil::get().requestQQ(detached([](const std::string& contact) {
        const auto remind = detached([] { TipsController::get().showTips("请联系客服安装最新包"); });
        TipsController::get().openCustomSytemMessageView(contact, remind, {.isShowCancel = false, .forceOpen = true});
    }));
}

void openDownloadLink() {
    const auto onLink = detached([](const std::string& url) {
        LoginController::get().closeDisconnectView();
        SdkUtil::get().openUrl(url);
    });
    const auto onFailure = detached([] {
        LoginController::get().closeDisconnectView();
        TipsController::get().showTips("获取不了链接，请联系客服");
    });
    LoginController::get().openDisconnectView();
    if (!WebUtil::get().requestNewAppUrlToVOLA(onLink, onFailure)) onFailure.function();
}

}  // namespace

void GlobalController::onGameStart() {
    if (SdkInfo::get().getRealShowPageEnable()) SdkUser::get().fetchRealNameStatus();
}

void GlobalController::reqGameFcm() {
    sendMsg(CS_GAME_FCM{SdkInfo::get().getIsReal(), SdkInfo::get().getAdult()});
}

void GlobalController::onRealNameChanged() {
    reqGameFcm();
    KingData& king = KingData::get();
    SdkInfo& sdk = SdkInfo::get();
    if (king.getFcmKickOut().empty() || !sdk.getSdkInfo().isSdkLogin) return;
    if (sdk.getRealShowPageEnable() && sdk.getIsReal() == kUnverified) return showFcmMessage(king.getFcmKickOut());
    king.setFcmKickOut({});
}

void GlobalController::showFcmMessage(const std::string& message) {
    TipsController::get().openCustomSytemMessageView(message, detached([message] { acknowledgeFcmMessage(message); }),
                                                     {.isShowCancel = false});
}

void GlobalController::checkIsOldApp() {
    if (Config::get().platform == "desktop") return;
    const std::optional<int> version = HotUpdateController::get().getOriginVersion();
    if (!version) return;
    reqSaveClientVersion(*version);
    if (*version > kLastOutdatedVersion) return;
    TipsController::get().openCustomSytemMessageView(lang(kPackageOutdated), detached(&showServiceContact),
                                                     {.okLabel = lang(kContactService),
                                                      .cancelLabel = "获取链接",
                                                      .cancelCallBack = detached(&openDownloadLink),
                                                      .forceOpen = true});
}
