#pragma once

#include "package/common/GameTypes.h"

/// One of the player's artifacts.
class ArtifactVo {
public:
    /// 0 locked, 1 being activated, 2 activated.
    int getState() const;
    int getModelID() const;
    /// The item of its magic form, or else its own.
    int getMagicItemID() const;
    bool getArtifactIsMagic() const;
};
