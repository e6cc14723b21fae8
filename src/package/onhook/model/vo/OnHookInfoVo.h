#pragma once

#include <utility>

/// The player's progress through the story stages.
class OnHookInfoVo {
public:
    explicit OnHookInfoVo(int levelId) : _curLevelId(levelId), _lastLevelId(levelId) {}

    void setCurLevelId(int levelId) {
        if (levelId != _curLevelId) _lastLevelId = std::exchange(_curLevelId, levelId);
    }
    int getCurLevelId() const { return _curLevelId; }
    /// The stage before the last change; the current one until there has been any.
    int getLastLevelId() const { return _lastLevelId; }

private:
    int _curLevelId, _lastLevelId;
};
