#pragma once

#include <map>
#include <set>

#include "core/base/EventDispatcher.h"
#include "package/battle/model/vo/BattleHeaderVo.h"
#include "package/hero/model/HeroDefine.h"
#include "package/video/model/vo/VideoVo.h"

class AttackVo;
class BattleBuffVo;
class HeroBattleVo;
struct DramaTalkCfg;
struct VideoVsRecord;

struct BattleTalkBubble {
    /// The speaking unit.
    int id = 0;
    std::string content;
};

/// One fight: its units, its attacks, and the clock that plays them. It knows nothing of drawing: while no scene shows
/// it, it applies each attack itself at the same moment, finishes and claims its award. A playing record keeps itself
/// alive.
class OneBattleDataVo : public EventDispatcher, public BattleHeaderVo {
public:
    using Units = std::vector<Ref<HeroBattleVo>>;
    template <class T>
    struct Sides {
        T left{}, right{};
    };
    /// By buff id.
    using SceneBuffs = std::map<int, Ref<BattleBuffVo>>;

    // What a record tells its own listeners.
    /// Only while the scene shows the record; the listener then applies the attack's hits.
    static constexpr EventKey<Ref<AttackVo>> PlayOneAttack{"PlayOneAttack"};
    static constexpr EventKey<> BattleFinish{"BattleFinish"};
    static constexpr EventKey<> HasHeroDestroy{"HasHeroDestroy"};
    static constexpr EventKey<> NewHerosRefresh{"NewHerosRefresh"};
    static constexpr EventKey<> PlayAlternate{"PlayAlternate"};
    static constexpr EventKey<BattleTalkBubble> PlayHeroTalkBubble{"PlayHeroTalkBubble"};
    static constexpr EventKey<> PassHalfRoundChange{"PassHalfRoundChange"};
    /// The record is about to apply the skipped attacks itself; hits that are still under way must land first.
    static constexpr EventKey<> BeforeHalfRoundJump{"BeforeHalfRoundJump"};

    /// With the whole log in `logList`. A wave type takes one for each wave.
    void parseServerData(SC_BATTLE battle);

    // Units.
    /// Null for an unknown id.
    Ref<HeroBattleVo> getHeroVo(int id) const;
    /// All but the substitutes still to enter, by place.
    Units getHeroList() const;
    VideoSides getSidesHeros(const VideoUnitFilter& filter = {}) const;
    Sides<std::vector<Ref<HeroVo>>> getSidesHerosCfg(bool withAlternates = false) const;
    std::optional<int> getIdByTid(int tid, BattleSide side) const;
    int getLeftJobNum(JOB job) const;
    int getLeftCampNum(CAMP camp) const;
    bool getHasArtifact(BattleSide side) const { return summaryOf(side).hasArtifact; }
    bool getHasDragon(BattleSide side) const { return summaryOf(side).hasDragon; }
    bool getHasBeauty(BattleSide side) const { return summaryOf(side).hasBeauty; }
    int getBeautyTid(BattleSide side) const { return summaryOf(side).beautyTid; }
    /// 0 is an empty slot.
    const std::array<int, 4>& getDragonSkillList(BattleSide side) const { return summaryOf(side).dragonSkills; }
    /// The buffs of living units that mark their side of the field.
    Sides<SceneBuffs> getSceneShowBuffDic() const;

    // Totals.
    /// Of the left side.
    Amount getTotalDamage() const { return _sides.left.totalDamage; }
    /// Of any one unit.
    Amount getMaxDamage() const { return _maxDamage; }
    Amount getMaxCure() const { return _maxCure; }
    /// The damage done to a boss so far.
    Amount getLeftTotalDamageRealTime() const { return _leftTotalDamageRealTime; }
    /// Null when the left side has no hero.
    Ref<HeroBattleVo> getMvpHero() const;

    // Playback.
    /// Goes on from the next attack, after the lead-in.
    void startPlayBattle();
    /// Cancels whatever is due; the record stays where it is.
    void stopBattle();
    /// Stops it for good, without finishing: nothing is asked for and nothing opens.
    void abandon();
    /// Ends the fight now and routes its end, once.
    void doBattleFinish();
    /// The same after a delay, unless it is stopped or started before.
    void finishAfter(double seconds);
    /// Asks to jump to half time before the next attack, and gives the rounds saved; negative when that is past.
    int setPassHalfRound();
    /// Applies, without showing them, the hits that the attack has not yet handed out.
    void calculateOneAttack(AttackVo& attack);
    void closeBattleScene() { dispatchEvent(BattleFinish); }
    void setHasGetedAward();
    void setCompletaCallback(Callback<> onComplete) { _completeCallback = std::move(onComplete); }
    /// Makes it one of the fights of a match, which are played in a row.
    void setMatch(const Ref<VideoVsRecord>& match) { _match = match; }

    const std::vector<Ref<AttackVo>>& getAttackList() const { return _attacks; }
    /// The estimated playing length in seconds.
    double getBattleTime() const { return _clientTotalSeconds; }
    int getCurRound() const { return _curRound; }
    bool getIsOver() const;
    /// No attack has been played yet, or a wave has just ended.
    bool getIsReadyTime() const { return _isReadyTime; }
    bool getHasShowed() const { return _hasShowed; }
    bool getIsFinished() const { return _isFinished; }
    bool getIsAbandoned() const { return _isAbandoned; }
    bool getHasGetedAward() const { return _hasGetedAward; }
    bool getHasPassHalfRound() const { return _hasPassHalfRound; }
    bool getIsInVideoList() const { return static_cast<bool>(_match); }
    const Ref<VideoVsRecord>& getMatch() const { return _match; }
    bool getWaveIsBattling() const { return getIsWaveBattleType() && !_hasGetedAward; }
    /// Whether the scene offers these buttons.
    bool getCanSkip() const;
    bool getCanClose() const;

    /// Starts loading the effect textures of one more coming attack.
    void preloadNextSkillRes();
    void clearAllSkillRes();
    /// A developer's account of the whole fight.
    std::string describeBattleLog() const;
    /// Writes it to "<battle id>.txt" in the working folder.
    void printBattleLog() const;

private:
    struct SideSummary {
        Amount totalDamage = 0;
        bool hasArtifact = false, hasDragon = false, hasBeauty = false;
        int beautyTid = 0;
        std::array<int, 4> dragonSkills{};
    };

    const SideSummary& summaryOf(BattleSide side) const { return side == BATTLE_LEFT ? _sides.left : _sides.right; }
    void buildUnits(const std::vector<BattleElement>& elements);
    void buildAttacks(const std::vector<BattleLogEntry>& log);
    void countRunningDamage(const AttackVo& attack);

    void catchUp();
    void after(double seconds, Callback<> step);
    void playNextAttack();
    void playAttack(const Ref<AttackVo>& attack);
    int getHalfRound() const { return _battleMaxRound / 2; }
    void jumpToHalfTime();
    void passOverNextAttack();
    void enterAlternate(const AttackVo& attack);
    double getDelayAfter(const AttackVo& attack) const;
    bool playTalk(int talkId);
    void playBubble(const DramaTalkCfg& talk, std::size_t index);
    void routeEnd();
    void endWave();

    std::map<int, Ref<HeroBattleVo>> _units;
    Sides<SideSummary> _sides;
    Amount _maxDamage = 0, _maxCure = 0;
    Amount _leftInitDamage = 0, _leftTotalDamageRealTime = 0;

    std::vector<Ref<AttackVo>> _attacks;
    std::size_t _nextAttack = 0, _nextPreload = 0;
    std::set<std::string> _preloadedTextures;
    int _battleMaxRound = 0;
    double _clientTotalSeconds = 0;

    /// Only one step is ever due: the lead-in, an attack, a bubble or the finish.
    int _timer = 0;
    /// Counts the stops, so that a step which was under way at one can tell.
    int _stopCount = 0;
    int _curRound = 0;
    bool _isReadyTime = true, _hasShowed = false, _isFinished = false, _isAbandoned = false, _hasGetedAward = false;
    bool _hasUnplayedWave = false;
    bool _hasPassHalfRound = false, _isHalfRoundJumpDue = false;
    /// Null for a fight that is watched alone.
    Ref<VideoVsRecord> _match;
    Callback<> _completeCallback;
};
