/*
 * Takes over a server record and, for an activity set up at run time, lays the values in its
 * `view_params` over it. Texts found there are kept beside the record and win over the text ids,
 * while page, order, place and colour are written into the record itself, so their getters need no
 * special case.
 */
#include "package/activity/model/vo/ActivityVo.h"

#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"

namespace {

constexpr auto kTimeColor = "#ffffff", kBackTimeColor = "#139c20";

std::string textOf(TextId text) {
    return text.value > 0 ? lang(text) : "";
}

}  // namespace

void ActivityVo::parseServerData(const ServerActivity& activity) {
    _data = activity;
    // An update parses into the same record, so the texts of an earlier parse must go first.
    _backName = _backTipDes = std::nullopt;
    _backParams = {};
    if (ActivityDefine::isBackActivityId(activity.id)) readBackParams();
    // Has to follow `readBackParams`, which gives an empty colour its own default. This one still
    // applies there if the parameters can't be read.
    if (_data.time_colour.empty()) _data.time_colour = kTimeColor;
}

void ActivityVo::readBackParams() {
    const std::optional<Json> params = Json::tryParse(_data.view_params);
    if (!params || !params->isObject()) return;
    _backParams = *params;

    const auto readText = [this](std::string_view key, auto& value) {
        if (_backParams[key].isText()) value = _backParams[key].asText();
    };
    const auto readNumber = [this](std::string_view key, int& value) {
        // Takes 7 as well as "7", because the value passes through text; what doesn't parse leaves
        // the server's number.
        value = parseInt(getBackParamValueByKey(key)).value_or(value);
    };
    readText("name", _backName);
    readText("desc", _backTipDes);
    readText("time_colour", _data.time_colour);
    readNumber("panel_id", _data.panel_id);
    readNumber("order", _data.order);
    readNumber("time_place", _data.time_place);
    if (_data.time_colour.empty()) _data.time_colour = kBackTimeColor;
}

std::string ActivityVo::getBackParamValueByKey(std::string_view key) const {
    const Json& value = _backParams[key];
    return value.isText() ? value.asText() : value.isInteger() ? toText(value.asInteger()) : "";
}

std::string ActivityVo::getName() const {
    return _backName ? *_backName : textOf(_data.name);
}

std::string ActivityVo::getTipDes() const {
    return _backTipDes ? *_backTipDes : textOf(_data.desc);
}

int ActivityVo::getOpenDay() const {
    // Counts calendar days: started on the 3rd at 18:00, it is day 3 on the 5th at 01:00, as the
    // 49 hours since midnight hold two whole days.
    return static_cast<int>((serverTime() - TimeUtil::getZeroTime(_data.start_time)) / TimeUtil::kDay) + 1;
}
