#pragma once

#include "core/mvc/BaseModel.h"
#include "package/activity/wish/ActivityWishProtocol.h"

/// The system's red bags. Opening one changes nothing here until the server sends a new list.
class ActivityWishModel : public BaseModel {
public:
    void initRedBagList(std::vector<ActivityRedBagVo> redBags);
    /// Those to be opened first, then those that the player has opened, then the empty ones.
    const std::vector<ActivityRedBagVo>& getRedBagList() const { return _redBags; }
    /// Null when it is over.
    const ActivityRedBagVo* getRedBagInfo(int redBagId) const;

    /// Whether the player has one to open. The server also says so without sending the list.
    bool hasActivityRedBag() const { return _hasRedBag; }
    void setHasRedBag(bool hasRedBag);

private:
    std::vector<ActivityRedBagVo> _redBags;
    bool _hasRedBag = false;
};
