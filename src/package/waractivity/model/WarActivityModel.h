/*
 * Keeps one entry for each type of war, and a newer report replaces the older one as a whole.
 */
#pragma once

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/waractivity/WarActivityProtocol.h"

/// Which of the timed wars run, and until when.
class WarActivityModel : public BaseModel {
public:
    void update(const WarActivityVo& activity) { _activities[activity.type] = activity; }

    // A type that has not been reported yet reads as closed, with an end time of 0.
    bool getActiviyIsOpen(WarActivityDefine::Type type) const { return getOr(_activities, type).isOpen; }
    Timestamp getActiviyEndTime(WarActivityDefine::Type type) const { return getOr(_activities, type).endTime; }

private:
    std::map<WarActivityDefine::Type, WarActivityVo> _activities;
};
