#pragma once

#include <map>

#include "core/config/ConfigTable.h"
#include "package/dup/temple/DupTempleProtocol.h"

struct TempleSkillCfg;

/// The seat of one boss.
class StarRiverTempleInfoVo {
public:
    StarRiverTempleInfoVo() = default;
    explicit StarRiverTempleInfoVo(ServerTempleSeat entry) : _entry(std::move(entry)) {}

    int getId() const { return _entry.boss_id; }
    /// The holder's.
    const std::string& getName() const { return _entry.player_name; }
    /// A player image.
    int getShowModelId() const { return _entry.image; }
    int getFashionId() const { return _entry.fashion_id; }
    int getFashionLv() const { return _entry.fashion_lv; }
    bool isEmptyGodHood() const { return _entry.player_name.empty(); }
    bool isSelf() const;

private:
    ServerTempleSeat _entry;
};

/// The seats of the star-river temple.
class StarRiverTemple {
public:
    /// Seats that the list lacks stay as they are.
    void parseServerData(const std::vector<ServerTempleSeat>& seats);
    /// A free seat for a boss that the server has not reported.
    StarRiverTempleInfoVo getDupInfo(int bossId) const;
    static ConfigRow<TempleSkillCfg> getSkillList(int bossId, int evolution);

    /// Whether the player holds any seat.
    bool hasOtherGodHood() const;
    /// For a player without a seat: until the temple is first opened, and after losing one. It notes the holding.
    bool checkRedDoc();
    void setInitState(bool isUnvisited);

private:
    std::map<int, StarRiverTempleInfoVo> _dupInfo;
    bool _initOpenStarRiver = true, _hasGodHood = false;
};
