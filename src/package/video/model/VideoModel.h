#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

/// The player's likes, and the match that was last looked at.
class VideoModel : public BaseModel {
public:
    void parseVideoServerData(int likes, int limit);
    int getCurLikeNum() const { return _curLikeNum; }
    void addCurLike() { ++_curLikeNum; }
    /// 0 while no list has told it, which refuses nothing.
    int getLikeLimit() const { return _likeLimitNum; }
    bool getLikeIsLimit() const { return _likeLimitNum > 0 && _curLikeNum >= _likeLimitNum; }

    /// The match whose battles were last asked for.
    const BattleId& getCurVideoListId() const { return _curVideoListId; }
    void setCurVideoListId(const BattleId& id) { _curVideoListId = id; }

    /// Somebody has liked a battle of the player's, and the server is still new.
    bool getHasRedPt() const;

private:
    int _curLikeNum = 0, _likeLimitNum = 0;
    BattleId _curVideoListId;
};
