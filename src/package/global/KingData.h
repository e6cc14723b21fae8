/*
 * Joins three plain structs of values into one shared object with setters, getters and events.
 * Values come in through parseKingData and updateDataByKey, which end in the private apply; a few
 * setters change single fields directly. Screens read through the getters, and many changes are
 * announced by global events after the field is set. The split into base structs lets init,
 * initGuildData and resetGuildData each clear a different share.
 */
#pragma once

#include "package/global/GlobalEvents.h"
#include "package/global/KingValues.h"

/// The client's copy of the player, whom the game calls the king: `KingData::get().getLevel()`. The server sends it as
/// attributes, most of which are announced by an event of GlobalEvents.h.
class KingData : public KingValues, public KingGuildMembership, public KingGuildHistory, public LazyService<KingData> {
public:
    // The guild name starts as a localized text, which the member defaults cannot supply.
    KingData() { init(); }

    /// Forgets all that the server has sent.
    void init();
    // Clears the membership and also the history, unlike resetGuildData.
    void initGuildData();
    /// After leaving a guild.
    void resetGuildData();
    // Takes the ID, then the three lists in turn, and only then marks the first load as finished.
    void parseKingData(const SC_PLAYER_BASEDATA& data);
    /// Each attribute's events fire before the next attribute is applied.
    void updateDataByKey(const PlayerAttrs& attrs);
    // Replaces the whole list rather than merging by offer, then fires UPDATE_EXCHANGE_INFO.
    void parseExchangeData(std::vector<CoinExchangeOffer> list, Timestamp resetTime);

    void changeName(std::string name);
    // Fires no event, unlike changeName; whoever calls it must refresh what shows the city.
    void setCity(int provinceId, int cityId);
    void setFcmState(int state) { fcmState = state; }
    // An empty message means that none is waiting.
    void setFcmKickOut(std::string message) { fcmKickOutMsg = std::move(message); }
    // Fires Update_Func_Info only if the value differs from the one held.
    void setIsOpenBindPhone(bool isOffered);
    void setSkipTowerBattleScene(bool skip) { _skipTowerBattleScene = skip; }
    void setSkipHightTowerBattleScene(bool skip) { _skipHightTowerBattleScene = skip; }

    /// A stand-in name until a new player has chosen one.
    std::string getPlayerName() const;
    /// The last value received, as a number; 0 when none was.
    Amount getAttrValue(AttributeDefine key) const;
    // Reads the attribute of the currency, except for the guild contribution, which comes from its
    // field.
    Amount getMoneyByType(MoneyType type) const;
    std::string getMoneyNumStr(MoneyType type, int decimals = 0, Amount threshold = 10000) const;
    std::string getDuanweiName() const;
    bool hasOwnSuperMouthCard() const { return isBuySuperMouthCard == 1; }

    bool getHasGuild() const { return static_cast<bool>(guildID); }
    // This and the next two getters read the row of the guild's level, and give 0 when it has
    // none.
    Amount getGuildMaxExp() const;
    int getGuildMemberMaxNum() const;
    int getViceMasterMaxNum() const;
    // The size at the level after this one; at the highest level, that of the level itself.
    int getGuildNextLvlMaxNum() const;
    /// The wait until the player may join a guild again.
    Seconds getNextJoinTimeOff() const;
    // The very second of the join time already counts, and so does the initial 0.
    bool getIsCanJoinGuild() const { return serverTime() >= guildNextJoinTime; }
    bool getIsToDayFreeInvitation() const { return toDayInvitation <= 0; }

    const PlayerId& getPlayerId() const { return kingId; }
    int getLevel() const { return level; }
    Amount getExp() const { return exp; }
    // Holds the figure of the last level that had a row in the level table.
    Amount getMaxExp() const { return maxExp; }
    int getAvatar() const { return avatar; }
    int getHead() const { return head; }
    int getHeadFrame() const { return headFrame; }
    int getTitle() const { return title; }
    Amount getFight() const { return fight; }
    int getVipLevel() const { return vipLevel; }
    Amount getCoin() const { return coin; }
    Amount getDiamond() const { return diamond; }
    Amount getHeroExp() const { return heroExp; }
    int getFans() const { return fans; }
    int getIsFirstPay() const { return isFirstPay; }
    int getDuanwei() const { return duanwei; }
    int getSex() const { return sex; }
    Timestamp getPlayerCreateTime() const { return playerCreateTime; }
    int getWorldLevel() const { return worldLevel; }
    Amount getWorldBossScore() const { return worldBossScore; }
    Amount getCrossBossScore() const { return crossBossScore; }
    Amount getMysteryBadge() const { return mysteryBadge; }
    Amount getPayTotalMoney() const { return payTotalMoney; }
    bool getIsMergeServer() const { return isMergeServer; }
    int getServerId() const { return serverId; }
    // A reference into this object: the next parseExchangeData or init changes what it shows, so
    // copy the list to keep it.
    const std::vector<CoinExchangeOffer>& getExchangeList() const { return exchange_list; }
    Timestamp getExchangeResetTime() const { return exchange_reset_time; }
    const GuildId& getGuildID() const { return guildID; }
    const std::string& getGuildName() const { return guildName; }
    const std::string& getGuildMasterName() const { return guildMasterName; }
    int getGuildLvl() const { return guildLvl; }
    Amount getGuildExp() const { return guildExp; }
    const std::string& getGuildDeclaration() const { return guildDeclaration; }
    int getGuildMemberNum() const { return guildMemberNum; }
    int getGuildPos() const { return guildPos; }
    Timestamp getNextJoinTime() const { return guildNextJoinTime; }
    Timestamp getGuildEnterTime() const { return guildEnterTime; }
    int getGuildLastQuitType() const { return guildLastQuitType; }
    // Returns to 0 on leaving a guild, while getAttrValue still gives the last number received.
    Amount getGuildContribute() const { return guildContribute; }
    int getGuildDupTimes() const { return guildDupTimes; }
    int getGuildDupBuyTimes() const { return guildDupBuyTimes; }
    Amount getGuildBattleShopExp() const { return guildBattleShopExp; }
    int getFcmState() const { return fcmState; }
    const std::string& getFcmKickOut() const { return fcmKickOutMsg; }
    bool getIsOpenBindPhone() const { return isOpenBindPhone; }
    bool getSkipTowerBattleScene() const { return _skipTowerBattleScene; }
    bool getSkipHightTowerBattleScene() const { return _skipHightTowerBattleScene; }
    bool isInitFromServerFinish() const { return _isInitFromServerFinish; }

    // What follows survives `init`.

    /// The diamonds that the next rename costs.
    Amount renamePrice = 0;
    bool hasOpendBindPhone = false;

private:
    // Checks the value, records its number, then updates the matching field and fires its events.
    void apply(const PlayerAttr& attr);
    void applyLevel(int newLevel);
    void applyFight(Amount newFight);

    // The last number received for each attribute, including those that have no field of their
    // own. A text that is not a number is recorded as 0.
    std::map<AttributeDefine, Amount> _attrList;
    // Left alone by init, as they are set through the setters and not from attributes.
    bool _skipTowerBattleScene = false, _skipHightTowerBattleScene = false;
    // Until parseKingData sets it, applyFight shows no effect for a change of fight.
    bool _isInitFromServerFinish = false;
};
