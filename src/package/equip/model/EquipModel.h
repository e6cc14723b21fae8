#pragma once

#include "core/mvc/BaseModel.h"
#include "package/equip/model/vo/HolyEquipManagerVo.h"

/// The player's loadouts of holy equipment, and what a bulk sale of it covers.
class EquipModel : public BaseModel {
public:
    enum class PlanList { Full = 1, Changed = 2 };
    /// A full list also resets the choices of the bulk sale.
    void parseServerData(const std::vector<ServerHolyPlan>& plans, PlanList kind);

    /// By number.
    const std::vector<HolyEquipManagerVo>& getHolyEquipManagerList() const { return _plans; }

    // Each is null for none. A pointer lasts until the next list from the server.
    const HolyEquipManagerVo* getHolyEquipManagerVoById(int id) const;
    /// The one that the hero wears now.
    const HolyEquipManagerVo* getHolyEquipManagerVoByHeroId(const HeroId& heroId) const;
    /// The first that holds the piece.
    const HolyEquipManagerVo* getHolyEquipManagerVoByEquipId(const ItemId& itemId) const;
    /// The first hero that wears the loadout now.
    static Ref<HeroVo> getHeroByHolyEquipManagerVo(const HolyEquipManagerVo& plan);

    // What a bulk sale covers, in the order of choosing. The player's choice changes them.
    std::vector<int>& getHolyEquipChooseSellStar() { return _sellStars; }
    std::vector<int>& getHolyEquipChooseSellStep() { return _sellSteps; }

    /// The piece whose recast the player has asked to see, until the answer comes.
    ItemId recastToOpen;

private:
    std::vector<HolyEquipManagerVo> _plans;
    std::vector<int> _sellStars{1}, _sellSteps{1};
};

/// A piece of holy equipment, wherever it is: in the main bag or on a hero. Null when it is gone.
Ref<ItemVo> findHolyEquip(const ItemId& itemId);
/// The first hero, apart from that one, who wears the piece that the loadout holds for the slot.
Ref<HeroVo> findOtherWearer(const HolyEquipManagerVo& plan, int slot, const HeroId& hero = {});
