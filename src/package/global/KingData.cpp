/*
 * Resets the player's copy, takes in the login data and answers the questions that need a table or
 * another module. The fields live in the base structs, so a reset assigns a fresh struct over that
 * part of the object. Applying single attributes is left to updateDataByKey.
 */
#include "package/global/KingData.h"

#include "core/base/EventBus.h"
#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "package/common/CommonTexts.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/Currencies.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/guild/GuildTables.h"
#include "package/uncommonstep/DanTables.h"

namespace {

constexpr int kMaxGuildLevel = 20;

/// All zeros for a level without a row.
GuildLevelCfg guildLevelRow(int level) {
    const auto row = ConfigManager::getGuildConfig(level);
    return row ? *row : GuildLevelCfg{};
}

// The other members keep their defaults: guild ID "0", zeros and empty texts.
KingGuildMembership noGuild() {
    return {.guildName = lang(CommonText::kNone)};
}

}  // namespace

void KingData::init() {
    _attrList.clear();
    // Assigns the KingValues part alone; a field added to that struct is reset here without
    // further code.
    static_cast<KingValues&>(*this) = {};
    initGuildData();
}

void KingData::initGuildData() {
    static_cast<KingGuildHistory&>(*this) = {};
    static_cast<KingGuildMembership&>(*this) = noGuild();
}

// Keeps KingGuildHistory, so the time of the next permitted join still holds after leaving.
void KingData::resetGuildData() {
    static_cast<KingGuildMembership&>(*this) = noGuild();
    fireGlobalEvent(Event::HOLDINGS_UPDATE);  // the contribution is gone
}

void KingData::parseKingData(const SC_PLAYER_BASEDATA& data) {
    kingId = data.playerId;
    updateDataByKey(data.intAttrs);
    updateDataByKey(data.textAttrs);
    updateDataByKey(data.wideAttrs);
    // Set after all three lists, so that applyFight shows no effect for the first load.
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
    // The old value comes back from the exchange, so setting the same value again fires nothing.
    if (std::exchange(isOpenBindPhone, isOffered) != isOffered) fireGlobalEvent(Event::Update_Func_Info);
}

std::string KingData::getPlayerName() const {
    // From level 2 on, the stored name is used whether or not one was chosen.
    const bool isUnnamed = level == 1 && !GuideController::get().getModel().getHasSetName();
    return isUnnamed ? lang(CommonText::kLord) : kingName;
}

std::string KingData::getDuanweiName() const {
    const auto dan = ConfigManager::getArenaEliteCfg(duanwei);
    // Rank 0 and a rank without a row both give an empty text.
    return duanwei != 0 && dan ? lang(dan->name) : "";
}

Amount KingData::getAttrValue(AttributeDefine key) const {
    return getOr(_attrList, key);
}

Amount KingData::getMoneyByType(MoneyType type) const {
    // The field, unlike the attribute, is cleared on leaving a guild.
    if (type == MoneyType::GUILD_CONTRIBUTE) return guildContribute;
    const AttributeDefine attribute = currencyOf(type).attribute;
    // A currency whose attribute is the zero value has none, and counts as 0.
    return attribute == AttributeDefine{} ? 0 : getAttrValue(attribute);
}

std::string KingData::getMoneyNumStr(MoneyType type, int decimals, Amount threshold) const {
    return Common::getMoneyUnit(getMoneyByType(type), decimals, threshold);
}

Amount KingData::getGuildMaxExp() const {
    return guildLevelRow(guildLvl).exp;
}

int KingData::getGuildMemberMaxNum() const {
    return guildLevelRow(guildLvl).num;
}

int KingData::getViceMasterMaxNum() const {
    return guildLevelRow(guildLvl).vice_num;
}

int KingData::getGuildNextLvlMaxNum() const {
    // Level 19 reads row 20, and level 20 reads row 20 again instead of a row past the last.
    return guildLevelRow(std::min(guildLvl + 1, kMaxGuildLevel)).num;
}

Seconds KingData::getNextJoinTimeOff() const {
    return secondsUntil(guildNextJoinTime);
}
