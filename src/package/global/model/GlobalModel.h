#pragma once

#include "core/mvc/BaseModel.h"
#include "package/global/PlayerProtocol.h"

/// Holds the level-up that waits for a tutorial to end.
class GlobalModel : public BaseModel {
public:
    /// In place of any that is held.
    void cacheLvUpdate(const SC_PLAYER_UPGRADE& levelUp) { _levelUp = levelUp; }
    void clearCache() { _levelUp.reset(); }
    const std::optional<SC_PLAYER_UPGRADE>& getCache() const { return _levelUp; }

private:
    std::optional<SC_PLAYER_UPGRADE> _levelUp;
};
