#pragma once

#include <map>

#include "core/config/ConfigTable.h"
#include "package/formation/FormationProtocol.h"

class HeroSupportVo;
struct FormationCfg;

/// One saved line-up, refilled in place. An entry whose hero is gone is left out wherever heroes are resolved.
class FormationVo {
public:
    void parseServerData(const ServerFormation& record);

    Formation_Type getType() const { return _record.type; }
    int getFormationId() const { return _record.formation_id; }
    const std::vector<FormationEntry>& getList() const { return _record.list; }
    const std::vector<Ref<HeroSupportVo>>& getSupportList() const { return _supportList; }
    int getArtifactID() const { return _record.artifact_id; }
    const std::vector<FormationHeroHp>& getHeroHpList() const { return _record.hero_hp_list; }
    int getBeautyId() const { return _record.beauty_id; }
    bool isEquityList() const { return FormationDefine::isEquityType(getType()); }

    /// A hero of the roster, or one that another player has lent to this line-up; else null.
    Ref<HeroVo> findHero(const PlayerId& owner, const HeroId& heroId) const;
    /// Also writes each hero's `formationPos`.
    std::vector<Ref<HeroVo>> getHeroVoList() const;
    /// By cell.
    std::map<int, Ref<HeroVo>> getHeroVoDic() const;
    Amount getFight() const;
    bool getIsEmpty() const { return getHeroVoList().empty(); }

    ConfigRow<FormationCfg> getFormationCfg() const;
    std::string getFormationName() const { return FormationDefine::getFormationName(getFormationId()); }
    std::string getFormationIcon() const;

private:
    Ref<HeroVo> resolve(const FormationEntry& entry) const;

    ServerFormation _record;
    std::vector<Ref<HeroSupportVo>> _supportList;
};
