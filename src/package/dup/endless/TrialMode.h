#pragma once

#include <limits>

#include "core/base/EventDispatcher.h"
#include "package/battle/model/BattleDefine.h"
#include "package/dup/DupRecords.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/dup/model/DupDefine.h"
#include "package/formation/model/FormationDefine.h"
#include "package/rank/model/RankDefine.h"
#include "package/viewmaster/Tab.h"

class EndlessVo;
struct BattleTypeNotice;
struct EndlessBuffOffer;

/// What tells the screens of one trial from those of another.
struct TrialTraits {
    BATTLE_TYPE battleType{};
    Formation_Type lineUp{};
    const ConfigGetter<TrialBuffCfg>& buffs;

    struct Screens {
        /// The only screen over which the waves are shown.
        UIName hub;
        UIName entry, battle, buffChoice, chapterAward, friendList, selfList;
        TabPageName<NoArgs> rankList, rankAwards;
    } screens;

    struct Events {
        const EventKey<>&fightInfo, &firstPassAward, &supportPanel, &supportUpdate, &dispatch;
    } events;

    struct Texts {
        /// Over the battle: the wave, and how many are left until the day's awards begin.
        TextId wave, awardsBeginIn;
        TextId friendsNotice;
        TextId rankTitle, wavesPassed;
        // On the entry screen.
        TextId ownRank, unranked, firstPassOf, wavesToGo;
        /// Below the line that all first-pass awards are claimed; may be none.
        TextId nothingLeft;
    } texts;

    /// Shown when a choice of buffs comes while the player is elsewhere.
    int buffHelpTip = 0;
    /// So many of the awards for the player's own rank fit on the entry screen.
    int ownRankAwards = std::numeric_limits<int>::max();
};

/// A trial that is climbed wave by wave, the endless one or that of the camps: what its screens know of it, and how a
/// run goes on from wave to wave.
class TrialMode {
public:
    virtual const TrialTraits& getTraits() const = 0;
    virtual Ref<EndlessVo> getRecord() const = 0;
    virtual RankType getRankType() const = 0;
    virtual std::vector<TrialRankCfg> getRankBands() const = 0;

    virtual void reqChooseBuff(int buffId) = 0;
    virtual void reqTrialGetAward() = 0;
    virtual void reqFriendSupportPanelInfo() = 0;
    virtual void reqChooseSupport(DupDefine::SupportAction action, const SupportId& id) = 0;
    virtual void reqDispatchHero(const HeroId& heroId) = 0;

    /// Only while a choice is pending.
    void openBuffChoice() const;
    void openBattleView() const;

protected:
    ~TrialMode() = default;

    void onBattleBegin();
    void onWaveEnd(const BattleTypeNotice& wave);
    void onSceneClosed(BATTLE_TYPE type);
    void onBattleAwarded(const BattleTypeNotice& battle);

    void onBuffOffer(const EndlessBuffOffer& offer);
    void onBuffChosen(int buffId);
    void onFightInfo(int wave, int buffId, const ItemCounts& awards, int bestWave);
    void onFirstPassAward(int nextWave);

private:
    /// Opens the entry screen, or what the run waits for.
    virtual void enter() = 0;
    void reqCurrentWave() const;
};
