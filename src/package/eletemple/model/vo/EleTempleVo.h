#pragma once

#include "core/config/ConfigTable.h"
#include "package/eletemple/EleTempleProtocol.h"
#include "package/eletemple/EleTempleTables.h"

/// A stage of a temple.
struct EleDupVo {
    int id = 0;
    EleDupState state{};
    /// The recommended fight power.
    Amount fight = 0;
    /// What the next victory gives.
    ItemCounts awards;
};

/// The temple of one element, which opens on some days of the week.
class EleTempleVo {
public:
    /// Forgets what was passed.
    void setStart(const ServerEleTemple& entry);
    /// A stage that was passed stays so. Before the first such list, all look locked.
    void addPassed(const std::vector<int>& dupIds);

    int getType() const { return _entry.type; }
    bool getIsOpen() const { return _entry.end_time > 0; }
    std::string getEleName() const;
    /// The time left or, of a closed temple, its day.
    std::string getTimeDes() const;
    /// Names the first day only.
    std::string getOpenTimeTip() const;

    /// A hero template.
    int getBossTid() const;
    int getBossHeadId() const;
    std::string getBossName() const;
    std::vector<RowKey<"skill_data">> getBossSkillList() const;
    /// What its boss makes of a line-up; empty when that does not matter.
    std::string getRestDes() const;

    /// In ascending order.
    std::vector<EleDupVo> getDupList() const;
    int countUnpassed() const;

private:
    EleDupState getState(int dupId) const;

    ServerEleTemple _entry;
    std::vector<int> _passed;
    bool _hasProgress = false;
};
