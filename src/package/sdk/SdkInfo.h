#pragma once

#include "base/Context.h"
#include "base/Json.h"

/// What the publisher's SDK can do, and for which channel this package was built.
struct SdkCapabilities {
    /// The account comes from the SDK's login.
    bool isSdkLogin = false;
    bool isPayGoods = false, isPayGold = false, isShareEnable = false;
    /// The SDK has a quit dialog of its own.
    bool isCustomQuit = false;
    bool isDebugMode = false;
    /// It verifies real names, and shows its own page for that.
    bool isRealEnable = false, isRealShowPageEnable = false;
    int pf_id = 0, channel = 0, subChannel = 0;
    /// Every value as it arrived, those that the SDK adds included.
    Json received = Json::object();

    bool isChannel(int platform, int mainChannel, int sub) const {
        return pf_id == platform && channel == mainChannel && subChannel == sub;
    }
};

struct SdkDeviceInfo {
    struct JsonOptions {
        bool withPhone = true;
    };

    std::string IP = "localhost", IP_address, androidId, deviceId, model;
    std::string phoneCode = "0", phoneNumber = "0";
    std::string versionCode = "1", versionName = "0", versionRelease;
    Json received = Json::object({{"isShowOtherInfo", false}, {"part_id", 0}});

    Json toJson(JsonOptions options) const;
};

struct SdkAccount {
    std::optional<std::string> uid, token, ext;
};

/// What is known of the SDK, the device and the SDK's account.
class SdkInfo : public LazyService<SdkInfo> {
public:
    SdkInfo();

    const SdkCapabilities& getSdkInfo() const { return _capabilities; }
    /// Merges an answer of the SDK.
    void setSdkInfo(const Json& values);
    const SdkDeviceInfo& getDeviceInfo() const { return _device; }
    void setDeviceInfo(const Json& values);
    void setPhoneNumber(std::string number) { _device.phoneNumber = std::move(number); }
    void setPhoneCode(std::string code) { _device.phoneCode = std::move(code); }

    void setAccount(SdkAccount account) { _account = std::move(account); }
    const std::optional<std::string>& getSdkUid() const { return _account.uid; }
    /// Absent while the SDK's account is not logged in.
    const std::optional<std::string>& getLoginToken() const { return _account.token; }
    const std::optional<std::string>& getLoginExt() const { return _account.ext; }
    bool awaitsSdkLogin() const { return _capabilities.isSdkLogin && !_account.token; }

    /// 0 is not verified, 1 verified, 2 unknown.
    int getIsReal() const { return _isReal; }
    void setIsReal(int state) { _isReal = state; }
    int getAdult() const { return _adult; }
    void setAdult(int adult) { _adult = adult; }
    bool getRealShowPageEnable() const { return _capabilities.isRealShowPageEnable; }

    /// Whether the screen has a notch.
    bool getIsIphoneBorder() const;

private:
    SdkCapabilities _capabilities;
    SdkDeviceInfo _device;
    SdkAccount _account;
    int _isReal = 2, _adult = 0;
};
