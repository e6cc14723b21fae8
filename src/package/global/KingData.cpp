#include "package/global/KingData.h"

#include "core/base/EventBus.h"
#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "package/common/CommonTexts.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/Currencies.h"

void KingData::init() {
    _attrList.clear();
    static_cast<KingValues&>(*this) = {};
    initGuildData();
}

void KingData::initGuildData() {
    static_cast<KingGuildHistory&>(*this) = {};
    resetGuildData();
}

void KingData::resetGuildData() {
    static_cast<KingGuildMembership&>(*this) = {.guildName = lang(CommonText::kNone)};
}

void KingData::parseKingData(const SC_PLAYER_BASEDATA& data) {
    kingId = data.playerId;
    updateDataByKey(data.intAttrs);
    updateDataByKey(data.textAttrs);
    updateDataByKey(data.wideAttrs);
    _isInitFromServerFinish = true;
}

void KingData::parseExchangeData(std::vector<CoinExchangeOffer> list, Timestamp resetTime) {
    exchange_list = std::move(list);
    exchange_reset_time = resetTime;
    fireGlobalEvent(Event::UPDATE_EXCHANGE_INFO);
}

void KingData::changeName(std::string name) {
    kingName = std::move(name);
    fireGlobalEvent(Event::UPDATE_KINGNAME);
}

void KingData::setCity(int provinceId, int cityId) {
    province = provinceId;
    city = cityId;
}

void KingData::setIsOpenBindPhone(bool isOffered) {
    if (std::exchange(isOpenBindPhone, isOffered) != isOffered) fireGlobalEvent(Event::Update_Func_Info);
}

std::string KingData::getPlayerName() const {
    return kingName;
}

Amount KingData::getAttrValue(AttributeDefine key) const {
    return getOr(_attrList, key);
}

Amount KingData::getMoneyByType(MoneyType type) const {
    // The field, unlike the attribute, is cleared on leaving a guild.
    if (type == MoneyType::GUILD_CONTRIBUTE) return guildContribute;
    const AttributeDefine attribute = currencyOf(type).attribute;
    return attribute == AttributeDefine{} ? 0 : getAttrValue(attribute);
}

std::string KingData::getMoneyNumStr(MoneyType type, int decimals, Amount threshold) const {
    return Common::getMoneyUnit(getMoneyByType(type), decimals, threshold);
}

Seconds KingData::getNextJoinTimeOff() const {
    return std::max<Seconds>(guildNextJoinTime - serverTime(), 0);
}
