#pragma once

#include <map>

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/video/model/VideoDefine.h"

/// The player's likes, and the match that was last looked at.
class VideoModel : public BaseModel {
public:
    void parseVideoServerData(int likes, int limit);
    int getCurLikeNum() const { return _curLikeNum; }
    void addCurLike() { ++_curLikeNum; }
    /// 0 while no list has told it, which refuses nothing.
    int getLikeLimit() const { return _likeLimitNum; }
    bool getLikeIsLimit() const { return _likeLimitNum > 0 && _curLikeNum >= _likeLimitNum; }

    /// The match of that mode whose battles were last listed; none at first.
    BattleId getCurVideoListId(TeamVideoFunType mode = TeamVideoFunType::TeamArena) const {
        return getOr(_curVideoListIds, mode, BattleId());
    }
    void setCurVideoListId(TeamVideoFunType mode, const BattleId& id) { _curVideoListIds[mode] = id; }

    /// Somebody has liked a battle of the player's, and the server is still new.
    bool getHasRedPt() const;

private:
    int _curLikeNum = 0, _likeLimitNum = 0;
    std::map<TeamVideoFunType, BattleId> _curVideoListIds;
};
