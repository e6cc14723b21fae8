#pragma once

#include "base/Json.h"
#include "base/Object.h"
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityRecords.h"

/// A timed activity as the server announces it. It stays the same record while it runs, so a screen that keeps it sees
/// its present values.
class ActivityVo : public Object {
public:
    void parseServerData(const ServerActivity& activity);

    int getID() const { return _data.id; }
    ActivityType getType() const { return _data.type; }
    std::string getName() const;
    Timestamp getStartTime() const { return _data.start_time; }
    Timestamp getEndTime() const { return _data.end_time; }
    ActivityState getState() const { return _data.state; }
    int getPanelID() const { return _data.panel_id; }
    int getPanelType() const { return _data.panel_type; }
    int getOrder() const { return _data.order; }
    int getRedNum() const { return _data.num; }
    int getTimePlace() const { return _data.time_place; }
    /// For markup.
    const std::string& getTimeColor() const { return _data.time_colour; }
    /// The help text; empty for none.
    std::string getTipDes() const;
    /// Whether it has a tab.
    bool isShowBtn() const { return _data.is_show == 0; }
    bool getIsNotice() const { return _data.state == ActivityState::Notice; }
    /// From 1, on the day on which it starts.
    int getOpenDay() const;

    /// Of an activity that was set up at run time; empty when it does not say.
    std::string getBackParamValueByKey(std::string_view key) const;

private:
    void readBackParams();

    ServerActivity _data;
    /// In place of the texts that the ids name.
    std::optional<std::string> _backName, _backTipDes;
    Json _backParams;
};
