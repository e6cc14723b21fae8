#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/OwnedRecords.h"
#include "package/dup/daily/model/vo/DailyDupVo.h"

/// The kinds of daily dungeon as the server last reported them.
class DupDailyModel : public BaseModel {
public:
    void resetData() { _dailyDupInfo.clear(); }
    void updateDailyDupInfo(const std::vector<ServerDailyDup>& entries, bool isFullList);

    /// Null until the server has reported the kind.
    Ref<DailyDupVo> getDailyInfoByType(DailyDupType type) const { return _dailyDupInfo.find(type); }
    const DailyDupTriesCfg& getDailyDupMaxTimes(DailyDupType type) const;
    bool isDailyDupOpen(DailyDupType type) const;
    bool checkDailyRedDoc() const;

private:
    OwnedRecords<DailyDupType, DailyDupVo> _dailyDupInfo;
};
