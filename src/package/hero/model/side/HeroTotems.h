#pragma once

#include "package/common/GameTypes.h"

class HeroModel;
class TotemVo;
struct ServerTotem;

/// The player's totems: one record for each type, owned or not.
class HeroTotems {
public:
    enum class Filter { All = 0, Active = 1, Inactive = 2 };

    explicit HeroTotems(const HeroModel& roster) : _roster(roster) {}
    /// After either, the next packet fills the totems without announcing what changed.
    void reset() { _isinitedTotem = false; }
    void clearData();

    /// Announces each totem's changes, shows its gains, and ends with `HERO_TOTEM_INFO`.
    void parseTotemServerData(const std::vector<ServerTotem>& entries);

    std::vector<Ref<TotemVo>> getTotemList(Filter filter = Filter::All);
    /// A hero bound in the peach garden stands for its leader.
    Ref<TotemVo> getHeroTotem(const HeroId& heroId) const;
    /// The first that is owned and not worn.
    Ref<TotemVo> getCanEquipTotem() const;
    bool isHeroCanEquipTotem(const HeroId& heroId) const;

private:
    void initTotemList();

    const HeroModel& _roster;
    std::vector<Ref<TotemVo>> _totemList;
    bool _isinitedTotem = false;
};
