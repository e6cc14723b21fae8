/*
 * Keeps what is known of the SDK and the device in typed fields, filled from loosely typed JSON.
 * Tables pair a JSON name with the field it fills; the setters walk them and also keep the raw
 * members in received. Values that an answer leaves out stay as they were, so several answers can
 * be merged. toJson lays the device fields back over the raw members.
 */
#include "package/sdk/SdkInfo.h"

#include "base/Ranges.h"
#include "core/Config.h"
#include "package/sdk/Sdk.h"
#include "package/web/LooseJson.h"

namespace {

constexpr std::string_view IPHONE_BORDER_LIST[] = {"iPhone10,3", "iPhone10,6", "iPhone11,2", "iPhone11,4", "iPhone11,6",
                                                   "iPhone11,8", "iPhone12,1", "iPhone12,3", "iPhone12,5"};
constexpr int kNotchedWidthPercent = 46;
/// Emulators and a batch of faulty phones all report this one.
constexpr std::string_view kSharedAndroidId = "9774d56d682e549c";

template <class Record, class Value>
using Key = std::pair<std::string_view, Value Record::*>;

using Caps = SdkCapabilities;
constexpr Key<Caps, bool> kFlags[] = {
    {"isSdkLogin", &Caps::isSdkLogin},     {"isPayGoods", &Caps::isPayGoods},
    {"isPayGold", &Caps::isPayGold},       {"isCustomQuit", &Caps::isCustomQuit},
    {"isDebugMode", &Caps::isDebugMode},   {"isShareEnable", &Caps::isShareEnable},
    {"isRealEnable", &Caps::isRealEnable}, {"isRealShowPageEnable", &Caps::isRealShowPageEnable},
};
constexpr Key<Caps, int> kChannelIds[] = {
    {"pf_id", &Caps::pf_id}, {"channel", &Caps::channel}, {"subChannel", &Caps::subChannel}};

using Device = SdkDeviceInfo;
constexpr Key<Device, std::string> kDeviceTexts[] = {
    {"IP", &Device::IP},
    {"IP_address", &Device::IP_address},
    {"androidId", &Device::androidId},
    {"deviceId", &Device::deviceId},
    {"model", &Device::model},
    {"phoneCode", &Device::phoneCode},
    {"phoneNumber", &Device::phoneNumber},
    {"versionCode", &Device::versionCode},
    {"versionName", &Device::versionName},
    {"versionRelease", &Device::versionRelease},
};

/// Android writes a flag as a bool, iOS as the number 1.
bool isSet(const Json& flag) {
    // On Android the number 1 does not count, so a flag sent that way ends up false.
    return flag == Json(true) || (Sdk::isIos() && flag == Json(1));
}

}  // namespace

Json SdkDeviceInfo::toJson(JsonOptions options) const {
    Json json = received;
    // The fields go over the raw members because they may differ by now: setPhoneNumber,
    // setPhoneCode and the Android id rule write the field alone.
    for (const auto& [name, field] : kDeviceTexts) json.set(name, this->*field);
    // Comes after the loop, which has just written phoneCode and phoneNumber again.
    if (!options.withPhone)
        std::erase_if(json.members(), [](const auto& each) { return each.first.starts_with("phone"); });
    return json;
}

SdkInfo::SdkInfo() {
    // The configured ids hold until an answer of the SDK carries others.
    const Config& config = Config::get();
    _capabilities.pf_id = config.pf_id;
    _capabilities.channel = config.channel;
    _capabilities.subChannel = config.subChannel;
}

void SdkInfo::setSdkInfo(const Json& values) {
    if (!values.isObject()) return;
    for (const auto& [name, value] : values.members()) _capabilities.received.set(name, value);
    for (const auto& [name, field] : kFlags)
        if (!values[name].isNull()) _capabilities.*field = isSet(values[name]);
    for (const auto& [name, field] : kChannelIds) _capabilities.*field = looseInt(values[name], _capabilities.*field);
}

void SdkInfo::setDeviceInfo(const Json& values) {
    // The desktop's null answer ends here and leaves the defaults in place.
    if (!values.isObject()) return;
    for (const auto& [name, value] : values.members()) _device.received.set(name, value);
    for (const auto& [name, field] : kDeviceTexts)
        if (!values[name].isNull()) _device.*field = looseText(values[name]);
    if (!Sdk::isAndroid()) return;
    // An id that many devices share identifies none of them. It is cleared before the copy below,
    // so deviceId becomes empty too, whatever arrived for it.
    if (_device.androidId == kSharedAndroidId) _device.androidId.clear();
    _device.deviceId = _device.androidId;
}

bool SdkInfo::getIsIphoneBorder() const {
    const Config& config = Config::get();
    // The list catches known models; the floor accepts a width-to-height ratio from 0.46 to just
    // below 0.47.
    return Sdk::isIos() && (contains(IPHONE_BORDER_LIST, _device.model) ||
                            std::floor(config.width / config.height * 100) == kNotchedWidthPercent);
}
