#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"
#include "package/formation/FormationProtocol.h"

class FormationVo;
class HeroSupportVo;

/// The line-ups that the server has saved, and the state of the substitute cell.
class FormationModel : public BaseModel {
public:
    struct HeroHp {
        /// None for a hero that has not fought yet.
        std::optional<Amount> remaining;
        Amount max = 0;

        bool isDead() const { return remaining == 0; }
        double getPercent() const;
    };

    /// Fires FORMATION_DATA_UPDATE.
    void parseFormationServerData(const std::vector<ServerFormation>& records, bool isUpdate);

    /// Null while none is saved.
    Ref<FormationVo> getFormationByType(Formation_Type type) const;
    const std::map<Formation_Type, Ref<FormationVo>>& getFormationDic() const { return _formationDic; }
    /// Only heroes of the roster.
    std::vector<Ref<HeroVo>> getHeroVoListByFormationType(Formation_Type type = Formation_Type::Main) const;
    Amount getFormationFight(Formation_Type type) const;
    std::vector<Ref<HeroSupportVo>> getSupportList(Formation_Type type, CAMP camp = CAMP::Any) const;
    /// `JOB::None` matches every job.
    std::vector<Ref<HeroSupportVo>> getSupportList2(Formation_Type type, JOB job) const;
    HeroHp getHeroHp(Formation_Type type, const PlayerId& owner, const HeroId& heroId) const;
    /// The main line-up lacks an artifact although one could be worn.
    bool getHeroFormationRed() const;

    void setAlternateList(std::vector<AlternateInfo> list);
    /// Null for a cell that the server does not list. Its tasks are ordered by id.
    const AlternateInfo* findAlternate(int cell = FormationDefine::AlternatePos::Pos1) const;
    /// Counts an unlocked substitute cell whatever the player's level.
    int getMaxFormationNum() const;
    /// Listed, and the player is of its level.
    bool isShowAlternate(int cell = FormationDefine::AlternatePos::Pos1) const;
    bool isOpenAlternate(int cell = FormationDefine::AlternatePos::Pos1) const;
    /// The cell is locked, and one of its tasks can be claimed.
    bool getAlternateRed(int cell = FormationDefine::AlternatePos::Pos1) const;

private:
    std::map<Formation_Type, Ref<FormationVo>> _formationDic;
    std::vector<AlternateInfo> _alternateList;
};
