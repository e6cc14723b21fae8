#pragma once

#include <set>

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

class TotemVo;
struct ServerTotem;

/// The player's totems, one record for each type, owned or not; and the vice generals ever obtained.
class HeroCompanionModel : public BaseModel {
public:
    enum class Filter { All = 0, Active = 1, Inactive = 2 };

    /// With a fresh roster. The next packet then fills the totems without announcing what changed.
    void reset();

    /// Announces each totem's changes, shows its gains, and ends with `HERO_TOTEM_INFO`.
    void parseTotemServerData(const std::vector<ServerTotem>& entries);
    std::vector<Ref<TotemVo>> getTotemList(Filter filter = Filter::All);
    /// A hero bound in the peach garden stands for its leader.
    Ref<TotemVo> getHeroTotem(const HeroId& heroId) const;
    /// The first that is owned and not worn.
    Ref<TotemVo> getCanEquipTotem() const;
    bool isHeroCanEquipTotem(const HeroId& heroId) const;

    /// By item template.
    void setViceLib(const std::vector<int>& tids) { _viceLibList = {tids.begin(), tids.end()}; }
    bool checkAlreadyGet(int tid) const { return _viceLibList.contains(tid); }
    /// What a one-key resolve takes. The player's choice changes it.
    std::set<int>& getViceHeroResolveSelectQuality() { return _viceHeroResolveQuality; }

private:
    void initTotemList();

    std::vector<Ref<TotemVo>> _totemList;
    bool _isinitedTotem = false;
    std::set<int> _viceLibList;
    std::set<int> _viceHeroResolveQuality{2};
};
