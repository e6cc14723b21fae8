#pragma once

#include <map>

#include "core/config/ConfigTable.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"

/// A stage of the heaven dungeon.
class HeavenDupVo {
public:
    HeavenDupVo(int chapter, int index, int dupId, HeavenDupStageCfg cfg)
        : _chapter(chapter), _index(index), _dupId(dupId), _cfg(std::move(cfg)) {}

    int getChapter() const { return _chapter; }
    /// Its place in the chapter, from 1.
    int getIndex() const { return _index; }
    int getDupId() const { return _dupId; }
    Amount getFight() const { return _cfg.fight; }
    std::array<StarCondition, 3> getConditionList() const;

    void setFinishedConditions(std::vector<int> types) { _finishedCondition = std::move(types); }
    bool getConditionFinished(const StarCondition& condition) const;
    int getStar() const { return static_cast<int>(_finishedCondition.size()); }
    bool getPassed() const { return getStar() > 0; }
    bool getHasPerfectPass() const { return getStar() == 3; }

    /// It is the next one to win.
    void setIsFighting(bool isFighting) { _isFighting = isFighting; }
    bool getIsFighting() const { return _isFighting; }
    bool getIsOpen() const { return getPassed() || _isFighting; }

    /// What the next victory gives.
    const ItemCounts& getCurShowAwardList() const { return getPassed() ? _cfg.auto_award : _cfg.first_award; }

private:
    int _chapter, _index, _dupId;
    HeavenDupStageCfg _cfg;
    std::vector<int> _finishedCondition;
    bool _isFighting = false;
};

/// A chapter. Its stages are made from the table when they are first needed.
class HeavenVo {
public:
    struct StarAward {
        ITEM_AWARD_STATE state{};
        ItemCounts awards;
    };

    explicit HeavenVo(int chapter) : _chapter(chapter) {}
    void setState(const ServerHeavenChapter& entry);
    void setStarAwards(const std::vector<ServerHeavenStarAward>& awards);
    void setDups(const std::vector<ServerHeavenDup>& stages);

    int getChapter() const { return _chapter; }
    bool getIsOpen() const { return _state != HeavenChapterState::Locked; }
    bool getIsFighting() const { return _state == HeavenChapterState::Fighting; }
    bool getHasPerfectPass() const { return _state == HeavenChapterState::Perfect; }
    /// The first chapters are listed from the beginning, and later ones when they open.
    bool getShow() const;
    /// Why it is closed.
    std::string getLockTips() const;

    /// A star award waits.
    bool getAwardCanGet() const { return _awardCanGet; }
    /// By their place, from 1.
    const std::map<int, StarAward>& getProgressAwardList() const { return _progressAwardList; }

    /// None before they are needed.
    const std::vector<Ref<HeavenDupVo>>& getDupList() const { return _dupList; }
    Ref<HeavenDupVo> getDupVo(int dupId);
    /// From 1.
    Ref<HeavenDupVo> getDupVoByIndex(int index) const;
    int getTotalStarNum() const;

private:
    void makeDups();

    int _chapter;
    HeavenChapterState _state{};
    bool _awardCanGet = false;
    std::map<int, StarAward> _progressAwardList;
    std::vector<Ref<HeavenDupVo>> _dupList;
};
