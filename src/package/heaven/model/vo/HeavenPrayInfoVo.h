/*
 * Wraps the server's description of one prayer pool and keeps it current. parseServerData fills
 * everything at once; afterwards the setters replace single parts, leaving the pool's id as it
 * was. Both ways of setting the records go through the same cut, so the brief list never exceeds
 * kBriefRecords.
 */
#pragma once

#include "package/heaven/HeavenPrayRecords.h"

/// One open prayer pool.
class HeavenPrayInfoVo {
public:
    static constexpr std::size_t kBriefRecords = 2;

    void parseServerData(const ServerPrayInfo& info) {
        // The copy brings the uncut record list along, so the next step has to follow it.
        _info = info;
        setBriefRecordList(info.brief_record_list);
    }

    int getPrayId() const { return _info.pray_id; }
    /// The prayers counted towards the certain prize.
    int getCurPrayTimes() const { return _info.cur_pray_times; }
    const std::vector<HeavenPrayRecordVo>& getBriefRecordList() const { return _info.brief_record_list; }
    const std::vector<HeavenPrayTargetAward>& getTargetAwardList() const { return _info.target_awards; }
    int getCurProgress() const { return _info.cur_progress; }
    int getMaxProgress() const { return _info.max_progress; }

    void setCurPrayTimes(int times) { _info.cur_pray_times = times; }
    /// Keeps the first few.
    void setBriefRecordList(std::vector<HeavenPrayRecordVo> records) {
        // Tested first because resize would also lengthen a short list with blank records: five
        // become two, one stays one.
        if (records.size() > kBriefRecords) records.resize(kBriefRecords);
        _info.brief_record_list = std::move(records);
    }
    void setTargetAwardList(std::vector<HeavenPrayTargetAward> awards) { _info.target_awards = std::move(awards); }
    void setCurProgress(int progress) { _info.cur_progress = progress; }
    void setMaxProgress(int progress) { _info.max_progress = progress; }

private:
    ServerPrayInfo _info;
};
