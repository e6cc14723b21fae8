#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// A past fight, as a list of records shows it.
struct RecordLine {
    BattleId battleId;
    /// Rich text.
    std::string title;
    /// In server time.
    std::int64_t time = 0;
    Amount fight = 0;
    std::string formationName;
    /// Rich text beside the formation; may be empty.
    std::string note;
    std::vector<Ref<HeroVo>> heroes;
};

/// Fills a `List` whose template is "ui/recordRow.ui". Each row's button plays its fight back.
void showRecords(const Ref<List>& list, std::vector<RecordLine> records, TextId emptyNotice = {});
