#pragma once

#include <set>

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"
#include "package/common/OwnedRecords.h"
#include "package/ornament/model/vo/OrnamentVo.h"

struct PlayerImageCfg;

/// What the player owns of heads, figures, titles and head frames, and the lists that the pages show. Which of them he
/// uses is in `KingData`.
class OrnamentModel : public BaseModel {
public:
    using Ids = std::vector<int>;

    // Heads. A further full list adds to what is known.
    void initHeadList(const Ids& owned, const Ids& openedByActivities);
    void updateHeadList(const Ids& gained, const Ids& lost);
    bool getHeadIsActive(int id) const { return _headList.contains(id); }
    // In display order: the head in use, the owned ones, the others.
    Ids getHeadList() const;
    Ids getNewHeadList() const;

    // Figures. A further full list adds to what is known.
    void initHeadImageList(const Ids& owned);
    void updateHeadImageList(const Ids& gained, const Ids& lost);
    bool getHeadImageIsActive(int id) const { return _headImageList.contains(id); }
    /// Those that may be shown, ordered likewise.
    Ids getHeadImageList() const;
    /// The template of the hero that the figure shows; 0 when a row on the way to him is missing.
    static int getHeroOf(const PlayerImageCfg& figure);

    // Titles.
    void initTitleList(const std::vector<ServerOrnament>& titles);
    void updateTitleList(const std::vector<ServerOrnament>& titles);
    /// Null for a title that the player has not won.
    Ref<TitleVo> getTitleVoByID(int id) const { return _titleList.find(id); }
    /// All titles, those that the player can use first.
    Ids getTitleCfgList() const;
    bool getHasTitleCanActive() const { return _hasTitleCanActive; }
    /// What the active titles add to every hero.
    const AttrMap& getTitleAttrs() const { return _titleAttrs; }

    // Head frames.
    void initFrameList(const std::vector<ServerOrnament>& frames);
    void updateFrameList(const std::vector<ServerOrnament>& frames);
    void updateActivityFrameList(Ids ids) { _activityFrameList = std::move(ids); }
    /// Null for a frame that the player has not won.
    Ref<PlayerFrameVo> getHeadFrameVo(int id) const { return _frameList.find(id); }
    /// Without the frames of activities that do not run.
    Ids getHeadFrameCfgList() const;
    /// What the active frames add to every hero.
    const AttrMap& getHeadFrameAttrs() const { return _frameAttrs; }

private:
    int getTitleSortFlag(int id) const;

    std::set<int> _headList, _openActivityHeadList, _headImageList;
    OwnedRecords<int, TitleVo> _titleList;
    OwnedRecords<int, PlayerFrameVo> _frameList;
    Ids _activityFrameList;
    AttrMap _titleAttrs, _frameAttrs;
    bool _hasTitleCanActive = false;
};
