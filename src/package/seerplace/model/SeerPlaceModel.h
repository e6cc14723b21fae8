#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

/// The one conversion that the player may have under way. It outlasts the screen, but not the link.
class SeerPlaceModel : public BaseModel {
public:
    /// Whom the player has sent to be converted.
    void setChangeHeroSourceId(const HeroId& heroId) { _changeHeroId = heroId; }
    const HeroId& getSourceId() const { return _changeHeroId; }
    /// The template that the seer offers for him; 0 for none.
    void setHeroChangeResultTid(int tid) { _changeResultTid = tid; }
    int getResultTid() const { return _changeResultTid; }
    bool isChanging() const { return _changeResultTid != 0; }
    void resetData();

    /// In conversion items. None for a hero who cannot be converted.
    std::optional<Amount> getChangeHeroPrice(CAMP camp, int star) const;

private:
    HeroId _changeHeroId;
    int _changeResultTid = 0;
};
