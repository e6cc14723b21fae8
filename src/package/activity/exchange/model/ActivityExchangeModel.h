#pragma once

#include <map>

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"

/// The shops of an activity.
struct ActivityShopInfo {
    std::vector<int> shopIds;
    /// 0 until the player has seen the page.
    int hitState = 0;
};

class ActivityExchangeModel : public BaseModel {
public:
    void updateActivityShopInfo(int activityId, ActivityShopInfo shops) { _shops[activityId] = std::move(shops); }
    /// Null for an activity without shops.
    const ActivityShopInfo* getActivityShopInfoById(int activityId) const;

    // The red dots on the two shops of the group buy, until the player looks into them. All its activities share them.
    bool getShowBuyRedPt() const { return _showsBuyRedPt; }
    bool getShowExchangeRedPt() const { return _showsExchangeRedPt; }
    void setShowBuyRedPt(bool shows);
    void setShowExchangeRedPt(bool shows);

    /// The tab, from 0, at which the player has left a page with several.
    int getLastTab(int activityId) const { return getOr(_lastTabs, activityId); }
    void setLastTab(int activityId, int tab) { _lastTabs[activityId] = tab; }

private:
    std::map<int, ActivityShopInfo> _shops;
    std::map<int, int> _lastTabs;
    bool _showsBuyRedPt = true, _showsExchangeRedPt = true;
};
