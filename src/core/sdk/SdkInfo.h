#pragma once

#include <string>

#include "base/Context.h"

struct SdkCapabilities {
    bool isSdkLogin = false, isRealEnable = false, isRealShowPageEnable = false;
};

struct SdkDeviceInfo {
    /// Where the device is, by its network address.
    std::string IP_address;
};

/// What the publisher's SDK and the device have told of themselves and of the player.
class SdkInfo : public LazyService<SdkInfo> {
public:
    SdkCapabilities& getSdkInfo() { return _capabilities; }
    SdkDeviceInfo& getDeviceInfo() { return _device; }
    bool getRealShowPageEnable() const { return _capabilities.isRealShowPageEnable; }
    /// 0 unverified, 1 verified, 2 unknown.
    int getIsReal() const { return _isReal; }
    void setIsReal(int state) { _isReal = state; }
    int getAdult() const { return _adult; }
    void setAdult(int adult) { _adult = adult; }

private:
    SdkCapabilities _capabilities;
    SdkDeviceInfo _device;
    int _isReal = 2, _adult = 0;
};
