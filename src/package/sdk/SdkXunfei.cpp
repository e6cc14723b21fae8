#include "package/sdk/SdkXunfei.h"

#include "base/Log.h"
#include "base/Text.h"
#include "core/config/Wording.h"
#include "core/utils/ServerClock.h"
#include "package/chat/ChatVoiceUtil.h"
#include "package/global/KingData.h"
#include "package/sdk/NativeClass.h"
#include "package/sdk/Sdk.h"
#include "package/tips/TipsController.h"
#include "package/web/LooseJson.h"
#include "platform/device/FileUtils.h"
#include "platform/device/Voice.h"

namespace SdkXunfei {

namespace {

constexpr NativeClass kNative{"com/trnvgame/xunfeiSdk/XunFeiSdk", "XunfeiSdk"};
constexpr std::string_view kNoPermission = "20006";
constexpr int kSampleRate = 4000, kChannels = 1;

std::string textOf(const Json& payload) {
    return looseText(payload.isObject() ? payload["status"] : payload);
}

void onError(const Json& payload) {
    TipsController::get().showTips(reworded(textOf(payload) == kNoPermission ? "语音失败，没有录音权限" : "语音失败"));
}

void onStartUploadFile(const Json& payload) {
    const std::vector<std::string> fields = split(textOf(payload), "&");
    const std::filesystem::path pcm = atOr(fields, 2);
    const std::filesystem::path ogg = std::filesystem::path(pcm).replace_extension("ogg");
    if (pcm.empty() || !pcm2ogg(pcm, ogg, kSampleRate, kChannels))
        return TipsController::get().showTips(reworded("语音失败，请检查网络"));
    ChatVoiceUtil::startUploadChatVoiceFile(ogg, fields[0], 0, atOr(fields, 3));
}

}  // namespace

void registerCallbacks() {
    if (Sdk::isWin32()) return;
    const Json unheard = NativeClass::callback(detached([] {}));
    const Json error = NativeClass::callback(detached(&onError));
    const Json upload = NativeClass::callback(detached(&onStartUploadFile));
    if (Sdk::isAndroid()) {
        kNative.android("registerXunfeiCallbacks", "(IIIIII)V", {unheard, unheard, error, unheard, unheard, upload});
        return;
    }
    kNative.ios("registerXunfeiCallbacks", 0,
                Json::object({{"result", unheard},
                              {"event", unheard},
                              {"errorF", error},
                              {"endOfSpeech", unheard},
                              {"beginOfSpeech", unheard},
                              {"startUploadFileFunc", upload}}));
}

void setXunFeiPath() {
    const std::filesystem::path ChatVoicePath = FileUtils::get().getWritablePath() / "xhspeech";
    kNative.callWithText("setXunFeiPath", 0, "path", ChatVoicePath);
}

bool hasRecordPermission() {
    return !Sdk::isAndroid() || kNative.android("hasRecordPermission", "()Ljava/lang/String;") == Json("yes");
}

void startSpeechRecognizer() {
    const std::string name = fmt::format("{}{}", KingData::get().getPlayerId(), serverTime());
    if (Sdk::isWin32()) logInfo("startSpeechRecognizer {}", name);
    kNative.callWithText("startSpeechRecognizer", 0, "fileName", name);
}

void stopSpeechRecognizer() {
    kNative.call("stopSpeechRecognizer");
}

void cancelSpeechRecognizer() {
    kNative.call("cancelSpeechRecognizer");
}

}  // namespace SdkXunfei
