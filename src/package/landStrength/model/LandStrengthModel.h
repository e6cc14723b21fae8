#pragma once

#include "core/mvc/BaseModel.h"
#include "package/hero/model/HeroDefine.h"
#include "package/landStrength/model/vo/LandStrengthVo.h"

struct ServerDisha;

/// The state and rules of land-strength training.
class LandStrengthModel : public BaseModel {
public:
    /// Camps without a row are skipped; those that the list leaves out stay as they are.
    void parseLandStrengthInfo(const std::vector<ServerDisha>& camps);
    /// Fires `DiShaRedDot`. Nothing happens for a camp that no list has named.
    void setLandStrengthLv(const ServerDisha& camp);

    /// Null until the server has named the camp.
    const LandStrengthVo* findCamp(CAMP camp) const;
    int getLv(CAMP camp) const;
    /// What the land gives each hero of that camp.
    const AttrMap& getDishaAttr(CAMP camp) const;
    /// Whether the next level is open and paid for, and the camp is not too far ahead of any other.
    bool getRedStateByCamp(CAMP camp) const;
    bool isLandStrengthCost(int itemTid) const;

private:
    std::map<CAMP, LandStrengthVo> _camps;
};
