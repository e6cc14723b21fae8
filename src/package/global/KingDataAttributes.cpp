/*
 * Turns the attributes the server sends into fields and events. updateDataByKey hands each one to
 * apply, which rejects unsuitable values, records the number in _attrList and then branches.
 * Attributes that need more than a copy have a case in the switch; the rest go to applyPlain,
 * which looks them up in a table. Fields are set before their events fire, so a listener that
 * reads KingData finds the new value.
 */
#include <variant>

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/base/EventBus.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/common/Holdings.h"
#include "package/global/Currencies.h"
#include "package/global/GlobalTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hotupdate/HotUpdateController.h"
#include "package/mainUI/MainUIEvents.h"

using enum AttributeDefine;

namespace {

/// An attribute that at most fills a field and fires an event without a payload.
struct PlainAttribute {
    AttributeDefine key;
    // The kind of pointer selects the conversion in applyPlain. With monostate there is no field,
    // and the number is reachable through getAttrValue alone.
    std::variant<std::monostate, int KingData::*, Amount KingData::*, std::string KingData::*> field;
    // Null for an attribute that changes silently.
    const EventKey<>* event = nullptr;
};

// Consulted only for attributes without a case in apply, so a row for one of those would not be
// applied. Rows with {} in the second place fire their event but fill no field. A text field
// listed here also makes requireFitting accept text for that attribute.
constexpr PlainAttribute kPlainAttributes[] = {
    {KING_NAME, &KingData::kingName, &Event::UPDATE_KINGNAME},
    {KING_EXP, &KingData::exp, &Event::UPDATE_EXP},
    {KING_AVATER, &KingData::avatar, &Event::UPDATE_KINGAVATAR},
    {KING_HEAD, &KingData::head, &Event::UPDATE_KINGHEAD},
    {KING_PLAYER_HEAD_FRAME, &KingData::headFrame, &Event::UPDATE_HEAD_FRAME},
    {KING_TITLE, &KingData::title, &Event::UPDATE_TITLE},
    {KING_FANS, &KingData::fans},
    {KING_IS_FIRST_PAY, &KingData::isFirstPay, &Event::UPDATE_KING_FIRST_PAY},
    {KING_DUANWEI, &KingData::duanwei, &Event::UPDATE_DUANWEI},
    {KING_SEX, &KingData::sex},
    {KING_GUILD_NAME, &KingData::guildName, &Event::UpdateGuildName},
    {KING_GUILD_POS, &KingData::guildPos, &Event::UpdateGuildPos},
    {KING_GUILD_LVL, &KingData::guildLvl, &Event::UpdateGuildLvl},
    {KING_GUILD_MEMBER_NUM, &KingData::guildMemberNum, &Event::UpdateGuildMemberNum},
    {KING_GUILD_EXP, &KingData::guildExp, &Event::UpdateGuildExp},
    {KING_GUILD_DECLARATION, &KingData::guildDeclaration, &Event::UpdateGuildDeclaration},
    {KING_NEXT_JOIN_TIME, &KingData::guildNextJoinTime},
    {KING_GUILD_MASTER_NAME, &KingData::guildMasterName, &Event::UpdateGuildMasterName},
    {KING_GUILD_ENTER_TIME, &KingData::guildEnterTime, &Event::UpdateGuildEnterTime},
    {KING_GUILD_TODAY_INVITATION, &KingData::toDayInvitation},
    {KING_GUILD_LAST_QUIT_TYPE, &KingData::guildLastQuitType},
    {KING_GUILD_CONTRIBUTE, &KingData::guildContribute, &Event::UpdateSelfContribute},
    {KING_GUILD_DUP_BUY_TIME, &KingData::guildDupBuyTimes, &Event::UpdateDupTimes},
    {KING_RECRUIT_INTEGRAL, {}, &Event::UPDATE_KING_RECRUIT_INTEGRAL},
    {KING_FRIEND_POINT, {}, &Event::UPDATE_KING_FRIEND_POINT},
    {KING_GODHOOD, {}, &Event::UPDATE_KING_GODHOOD},
    {KING_EXPEDITION_MEDAL, {}, &Event::UPDATE_KING_EXPEDITION_MEDAL},
    {KING_ARENA_INTEGRAL, {}, &Event::UPDATE_KING_ARENA_INTEGRAL},
    {KING_TREASURE_INTEGRAL, {}, &Event::UPDATE_KING_TREASURE_INTEGRAL},
    {KING_HONOUR_MEDAL, {}, &Event::UPDATE_KING_HONOUR_MEDAL},
    {KING_SKIN_DEBRIS, {}, &Event::UPDATE_KING_SKIN_DEBRIS},
    {KING_VOYAGE, {}, &Event::UPDATE_KING_VOYAGE},
    {KING_SEER_CURRENCY, {}, &Event::UPDATE_KING_SEER_CURRENCY},
    {KING_PLAYER_VIDEO_NUM, &KingData::videoLikedNum, &Event::UPDATE_KING_VIDEO_NUM},
    {KING_PLAYER_LADDER, &KingData::ladderPoint, &Event::UPDATE_KING_LADDER},
    {KING_WORLD_BOSS_SCORE, &KingData::worldBossScore, &Event::UPDATE_WORLD_BOSS_SCORE},
    {KING_CROSS_BOSS_SCORE, &KingData::crossBossScore, &Event::UPDATE_CROSS_BOSS_SCORE},
    {KING_WORLD_LEVEL, &KingData::worldLevel, &Event::UPDATE_KING_WORLD_LEVEL},
    {KING_LADDER_LIKE_NUM, &KingData::ladderLikeNum, &Event::UPDATE_KING_LADDER_NUM},
    {KING_MYSTERY_BADGE, &KingData::mysteryBadge, &Event::UPDATE_KING_MYSTERY_BADGE},
    {KING_WINTER_SNOW, &KingData::winterSnow, &Event::UPDATE_KING_WINTER_SNOW},
    {KING_NEW_YEAR, &KingData::newYear, &Event::UPDATE_KING_NEW_YEAR},
    {KING_FESTIVAL_TICKETS, &KingData::festivalTickets, &Event::UPDATE_KING_FESTIVAL_TICKETS},
    {KING_YUAN_XIAO, &KingData::yuanXiao, &Event::UPDATE_KING_YUAN_XIAO},
    {KING_LOTTERY_TICKET, &KingData::lotteryTicket, &Event::UPDATE_KING_LOTTERY_TICKET},
    {KING_HEAVEN_NUM, &KingData::heavenPoint, &Event::UPDATE_KING_HEAVEN_POINT},
    {KING_SUPER_MOUTH_CARD, &KingData::isBuySuperMouthCard, &Event::UPDATE_KING_SUPER_MOUTH_CARD},
    {KING_HERO_STAR_INTEGRAL, {}, &Event::UPDATE_HEROSTAR_INTEGRAL},
    {KING_PLAYER_CREATE_TIME, &KingData::playerCreateTime},
    {KING_DORADUZE_COIN, {}, &Event::UPDATE_DORADUZE_COIN},
    {KING_TeamArena_Score, {}, &Event::UPDATE_TEAMARENA_SCORE},
    {KING_PAY_TODAY_TOTAL_MONEY, {}, &Event::UPDATE_KING_PAY_TODAY_TOTAL_MONEY},
    {KING_NationalWarScore, {}, &Event::UPDATE_NationalWarScore},
    {KING_MilitaryExploit, {}, &Event::UPDATE_MilitaryExploit},
    {KING_MERGE_SERVER_POINT, {}, &Event::UPDATE_TEAMARENA_SCORE},
    {KEY_PLAYER_BIND_PHONE_GIFT, {}, &Event::MainUI_Update_Func},
    {KING_SERVER_ID, &KingData::serverId},
    {KING_GUILD_BATTLE_SHOP_EXP, &KingData::guildBattleShopExp, &Event::GuildBattleShopExp},
    {KING_JZ_COIN, {}, &Event::UPDATE_JZ_COIN},
    {KING_TIANGANGPOINT, {}, &Event::UPDATE_TIANGANG_POINT},
    {KING_JZ_FIGHT, {}, &Event::UPDATE_JZ_FIGHT_SCORE},
};

// Reads any kind of value that can stand for a whole number: null is 0, true is 1, and a text such
// as "12" is 12. Nothing comes back for a text that is no integer, nor for a list or an object.
std::optional<Amount> tryNumberOf(const Json& value) {
    if (value.isNull()) return 0;
    if (value.isBool()) return value.asBool();
    // Asked before isNumber, so that an integer is taken as it is and not converted.
    if (value.isInteger()) return value.asInteger();
    if (value.isNumber()) return toInt64(value.asNumber());
    return value.isText() ? parseInteger(value.asText()) : std::nullopt;
}

/// For a value that `requireFitting` has let through, which may still be a text.
Amount numberOf(const Json& value) {
    // A player's name, for example, gives 0.
    return tryNumberOf(value).value_or(0);
}

int smallNumberOf(const Json& value) {
    // The way through double loses nothing for values that an int can hold.
    return toInt(static_cast<double>(numberOf(value)));
}

// Accepts an ID sent either as text or as a number: 123 becomes "123". Null and other kinds give
// an empty text, which clears the field.
std::string textOf(const Json& value) {
    if (value.isText()) return value.asText();
    return value.isNumber() ? toText(numberOf(value)) : "";
}

// Stops a value that its field cannot hold. For a level, 12 and "12" pass but "abc" does not; for
// a name, "abc" passes as well, because its field is a text. An attribute up to kNewest that has
// no row in the table must be readable as a number.
void requireFitting(const PlayerAttr& attr) {
    constexpr AttributeDefine kNewest = KING_WEEK_WELFARE_STATE;  // what a later server adds may be anything
    // An attribute beyond kNewest passes with any value; one that is not a number is then recorded
    // as 0.
    if (attr.type > kNewest || tryNumberOf(attr.value)) return;
    const PlainAttribute* plain = findBy(kPlainAttributes, &PlainAttribute::key, attr.type);
    // The guild ID is named here because apply handles it in a case of its own, so the table has
    // no row to show that it is a text.
    const bool takesText =
        attr.type == KING_GUILD_ID || (plain && std::holds_alternative<std::string KingData::*>(plain->field));
    require(takesText && attr.value.isText(), "player attribute {} cannot be {}", static_cast<int>(attr.type),
            attr.value.dump());
}

// An attribute without a row ends here, with its number already recorded by apply.
void applyPlain(KingData& king, const PlayerAttr& attr) {
    const PlainAttribute* plain = findBy(kPlainAttributes, &PlainAttribute::key, attr.type);
    if (!plain) return;
    // The variant gives a pointer to the member pointer, hence two stars: one to reach the member
    // pointer, one to apply it to king. At most one of these three lines matches.
    if (auto* field = std::get_if<int KingData::*>(&plain->field)) king.** field = smallNumberOf(attr.value);
    if (auto* field = std::get_if<Amount KingData::*>(&plain->field)) king.** field = numberOf(attr.value);
    if (auto* field = std::get_if<std::string KingData::*>(&plain->field)) king.** field = textOf(attr.value);
    if (plain->event) fireGlobalEvent(*plain->event);
}

// The exchange runs while the payload is built, so the field is new before a listener is called.
// Going from 500 to 450 sends preVal 500 and curVal 450. An unchanged amount is announced too.
void applyMoney(Amount& held, Amount amount, const EventKey<KingMoneyChange>& event) {
    fireGlobalEvent(event, {.preVal = std::exchange(held, amount), .curVal = amount});
}

}  // namespace

void KingData::updateDataByKey(const PlayerAttrs& attrs) {
    // A listener that fails must not cost the player the rest of the list.
    for (const PlayerAttr& attr : attrs) guard([&] { apply(attr); });
    const auto isCurrency = [](const PlayerAttr& attr) { return findBy(kCurrencies, &Currency::attribute, attr.type); };
    // Fired once, after the whole list, so that listeners see all currencies updated together and
    // do not refresh for each one.
    if (std::ranges::any_of(attrs, isCurrency)) fireGlobalEvent(Event::HOLDINGS_UPDATE);
}

void KingData::apply(const PlayerAttr& attr) {
    // Comes first, so that a rejected value leaves both _attrList and the field as they were.
    requireFitting(attr);
    // Recorded for all attributes, so getAttrValue also answers for those that the switch handles.
    const Amount number = _attrList[attr.type] = numberOf(attr.value);
    const int smallNumber = smallNumberOf(attr.value);
    switch (attr.type) {
        case KING_LEVEL: return applyLevel(smallNumber);
        case KING_FIGHT: return applyFight(number);
        // The payload is the level before the change; the new one is read from KingData.
        case KING_VIP_LEVEL: return fireGlobalEvent(Event::UPDATE_VIPLEV, {std::exchange(vipLevel, smallNumber)});
        case KING_COIN: return applyMoney(coin, number, Event::UPDATE_COIN);
        case KING_HERO_EXP: return applyMoney(heroExp, number, Event::UPDATE_HEROEXP);
        case KING_DIAMOND: return applyMoney(diamond, number, Event::UPDATE_DIAMOND);
        // Kept as text, since an ID need not be a number.
        case KING_GUILD_ID: guildID = GuildId(textOf(attr.value)); return;
        // Any number other than 1 counts as not merged.
        case KING_IS_MERGE_SERVER: isMergeServer = number == 1; return;
        // Never below 1, which is also the value before the server has sent one.
        case KEY_GOD_EQUIP_HISTORY_LV: holyEquipMaxStar = std::max(smallNumber, 1); return;
        case KING_GUILD_DUP_TIME:
            guildDupTimes = smallNumber;
            fireGlobalEvent(Event::UpdateDupTimes);
            return fireGlobalEvent(Event::GuildRed);
        // The total is stored before the request goes out.
        case KING_PAY_TOTAL_MONEY: payTotalMoney = number; return ActivityInviteController::get().requestVIPQQ();
        default: return applyPlain(*this, attr);
    }
}

// Both level and maxExp are in place before the first event, so a listener to either sees a
// matching pair.
void KingData::applyLevel(int newLevel) {
    const int before = std::exchange(level, newLevel);
    // A level without a row keeps the previous maxExp.
    if (const auto row = ConfigManager::getLevConfig(level)) maxExp = row->exp;
    fireGlobalEvent(Event::UPDATE_MAXEXP);
    fireGlobalEvent(Event::UPDATE_LEVEL, {before});
    // Runs on every level received, the one at login included.
    HotUpdateController::get().checkExtUpdate();
}

// The effect needs a finished first load and a previous value other than 0, so the figure that
// arrives at login does not appear as a gain. Its second argument is the difference: from 1000 to
// 1200 it is 200, and a fall gives a negative number.
void KingData::applyFight(Amount newFight) {
    const Amount before = std::exchange(fight, newFight);
    fireGlobalEvent(Event::UPDATE_FIGHT, {before, newFight});
    // The hero screen shows a rise by itself.
    if (_isInitFromServerFinish && before != 0 && !HeroDetailController::get().isHeroViewShowingFight())
        HeroController::get().showHeroUpFightEffectView(before, newFight - before);
}
