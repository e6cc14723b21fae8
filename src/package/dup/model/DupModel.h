#pragma once

#include "core/mvc/BaseModel.h"
#include "package/dup/DupRecords.h"

class DailyDupVo;
class EndlessVo;
class HeroExpeditionVo;
class HightTowerVo;
class StarRiverTemple;
class TrialTowerVo;
struct DailyDupTriesCfg;
struct SC_TRIAL_FIGHT_INFO;
struct SC_TRIAL_PANEL;

/// The state and rules of the dungeons. `resetData` replaces the records, so ask for them anew each time.
class DupModel : public BaseModel {
public:
    void init() override { resetData(); }
    void resetData();

    /// The red dot of an entry of the hub.
    bool hasRedDoc(DUP_TYPE type) const;

    // Daily dungeons.
    void updateDailyDupInfo(const std::vector<ServerDailyDup>& entries, bool isFullList);
    /// Null until the server has reported the kind.
    Ref<DailyDupVo> getDailyInfoByType(DailyDupType type) const;
    const DailyDupTriesCfg& getDailyDupMaxTimes(DailyDupType type) const;
    bool isDailyDupOpen(DailyDupType type) const;
    bool checkDailyRedDoc() const;

    // Endless trial.
    const Ref<EndlessVo>& getEndlessInfo() const { return _endlessVo; }
    void parseEndlessServerData(const SC_TRIAL_PANEL& panel);
    void parseEndlessFightInfo(const SC_TRIAL_FIGHT_INFO& info);
    void initEndlessSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                const std::vector<ServerLentHero>& supports);
    /// Tells the player of each hero that was taken or given back.
    void updateEndlessSupportInfo(const std::vector<ServerLentHero>& changed, const std::vector<SupportId>& removed);
    void setEndlessDupBuff(int buffId);
    void saveEndlessBuffData(EndlessBuffOffer offer);
    /// The player has yet to lend a hero.
    bool checkDispatchState() const;
    /// Despite the name: no wave was passed today.
    bool checkAlreadyFight() const;
    bool isStart() const;
    bool isShowEndLessRedDoc() const;

    // Hero expedition.
    const Ref<HeroExpeditionVo>& getExpeditionInfo() const { return _heroExpeditionVo; }
    void parseDefficultyInfo(int chosen, int highestCleared);
    void parseExpedInfo(int difficulty, int curFloor, const std::vector<TypeValue>& boxes, ItemCounts awards);
    void updateBoxList(const std::vector<TypeValue>& boxes);
    void updateReviveInfo(int left, int most, Amount price);
    bool checkExpeditionRedDoc() const;

    // Star-river temple.
    const Ref<StarRiverTemple>& getStarRiverInfo() const { return _starRiverInfo; }
    void parseTempleInfo(const std::vector<ServerTempleSeat>& seats);
    bool checTempleRedDoc() const;

    // Towers. The records are null until they have arrived.
    Ref<TrialTowerVo> getTrialTower() const;
    Ref<HightTowerVo> getHightTowerVo() const;
    int getTrialTowerCurLv() const;
    bool getTrialTowerRedDoc() const;

private:
    std::map<DailyDupType, Ref<DailyDupVo>> _dailyDupInfo;
    Ref<EndlessVo> _endlessVo;
    Ref<HeroExpeditionVo> _heroExpeditionVo;
    Ref<StarRiverTemple> _starRiverInfo;
};
