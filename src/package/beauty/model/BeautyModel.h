#pragma once

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/common/AttrMap.h"
#include "package/common/OwnedRecords.h"

class BeautyVo;
struct BeautySkillCfg;

/// The beauties that the player owns, and how far he has come in the story that leads to the first one. The rules of
/// the ladders on which they rise are in `BeautyRules`.
class BeautyModel : public BaseModel {
public:
    /// Forgets all that the server has sent.
    void resetData();

    void parseBeautyInfo(const SC_BEAUTY_INFO& packet);
    void parseBeautyEnergyInfo(const SC_BEAUTY_ENERGY_INFO& packet);
    void parseBeautySlim(const SC_BEAUTY_SLIM& packet);
    void parseBeautyAward(const SC_BEAUTY_AWARD& packet);
    void parseBeautySkillUpgrade(const SC_BEAUTY_SKILL_UPGRADE& packet);
    void parseBeautyPatronize(const SC_BEAUTY_PATRONIZE& packet);
    void parseBeautyStoryInfo(const SC_BEAUTY_STORY_INFO& packet);
    void parseBeautyDailyVisitState(const SC_BEAUTY_DAILY_VISIT_STATE& packet);

    /// The beauties that the player owns, by id.
    std::vector<Ref<BeautyVo>> getBeautyList() const;
    /// Null for one that the player does not own.
    Ref<BeautyVo> getBeautyVo(int beautyId) const { return _beauties.find(beautyId); }
    bool isUnlockBeauty(int beautyId) const { return _beauties.contains(beautyId); }
    /// Tests false for a level that her skill does not have.
    ConfigRow<BeautySkillCfg> getSkillCfgData(int beautyId, int skillLevel) const;

    /// Every beauty at her maximum, owned or not, the one with the most levels first.
    std::vector<Ref<BeautyVo>> getBookBeautyList() const;
    /// Null for an unknown id.
    Ref<BeautyVo> getBookBeautyVo(int beautyId) const;

    /// From slimming and awards, and from patronage, in the order of first occurrence.
    static AttrValues getBaseAttrList(const std::vector<Ref<BeautyVo>>& beauties);
    static AttrValues getExtraAttrList(const std::vector<Ref<BeautyVo>>& beauties);
    /// What the player's beauties give to each of his heroes.
    const AttrMap& getTotalAttrList() const { return _totalAttrs; }

    int getCurEnergy() const { return _energy.energy; }
    int getMaxEnergy() const { return _energy.maxEnergy; }
    /// The server's time at which the countdown ends.
    std::int64_t getEnergyCd() const { return _energy.time; }

    // What the player could do for a beauty now, for the red dots. Energy is left out of account.
    bool canSlim(const BeautyVo& beauty) const;
    bool canRaiseAward(const BeautyVo& beauty) const;
    bool canRaiseSkill(const BeautyVo& beauty) const;
    bool canRaisePatronage(const BeautyVo& beauty) const;
    bool hasSingleBeautyRedPt(const BeautyVo& beauty) const;
    /// Whether the player's energy would do a beauty good.
    bool canUseEnergy() const;

    bool isOpenBeauty(bool showTips = false) const;
    bool hasBeautyRedPt() const;

    // The story. A chapter is known by its key in the table.

    /// Nothing for a chapter that the server has never listed.
    std::optional<ITEM_AWARD_STATE> getBeautyStoryState(int storyId) const;
    /// The chapter that the player is at.
    std::optional<int> getCurStoryId() const;
    /// The first chapter whose award waits.
    std::optional<int> getStoryToClaim() const;
    bool isFinishAllStory() const;
    int getIntimacy() const { return _intimacy; }
    int getMaxIntimacy() const { return _maxIntimacy; }
    bool isFullIntimacy() const { return _intimacy == _maxIntimacy; }
    bool isVisitedToday() const { return _isVisitedToday; }
    bool isShowBeautyStory() const;
    bool hasBeautyStoryRedPt() const;

    // Marks that last until the next connection.

    /// Whether a player without beauties still has to look at the contract.
    bool getIsShowRedPt() const { return _isShowRedPt; }
    void clearIsShowRedPt();
    /// Whether he still has to look at the story.
    void clearIsShowStoryRedPt();
    bool getIsShowBarrage() const { return _isShowBarrage; }
    void setIsShowBarrage(bool isShown) { _isShowBarrage = isShown; }

    /// Whether slimming takes all the energy at once; stored for each player.
    bool getIsOneKeySlim() const;
    void setIsOneKeySlim(bool isOneKey);

private:
    struct StoryCount {
        int known = 0, claimed = 0;
    };
    /// Of the chapters that the player's level has opened.
    StoryCount countStories() const;
    void onBeautiesChanged();

    OwnedRecords<int, BeautyVo> _beauties;
    AttrMap _totalAttrs;
    SC_BEAUTY_ENERGY_INFO _energy;
    std::map<int, ITEM_AWARD_STATE> _stories;
    int _intimacy = 0, _maxIntimacy = 0;
    bool _isVisitedToday = false;
    bool _hasBeautyInfo = false, _hasStoryInfo = false;
    bool _isShowRedPt = true, _isShowStoryRedPt = true, _isShowBarrage = true;
};
