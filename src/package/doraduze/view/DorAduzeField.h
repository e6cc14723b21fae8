#pragma once

#include <map>

#include "package/common/ViewPart.h"
#include "package/doraduze/DorAduzeRecords.h"
#include "package/doraduze/view/DorAduzeRoute.h"

struct DorAduzeVo;

/// What happens on the war map: the troops march from their camps, the fronts of the battle move along the routes, and
/// the camps of those who have lost burn.
class DorAduzeField : public ViewPart {
public:
    /// The routes' standings by number.
    using Standings = std::map<int, DorAduzeTroopBattleInfoVo>;

    using ViewPart::ViewPart;
    void setUp() override;

    /// To be called every second of the march.
    void updateTroopState(const DorAduzeVo& war);
    void removeTroopEff();
    /// New standings send the fronts on their way.
    void updateBattleState(const Standings& routes);
    void removeBattleEff();
    void updateCampState(const Standings& routes);
    void putOutFires();

private:
    struct Troop {
        Ref<Widget> marker;
        DorAduzeHeroSo soldiers;
        Vec2 from, to;
    };

    void createTroops();
    void createBattleItem(int number, const DorAduzeTroopBattleInfoVo& standing);
    void moveFront(int number, const DorAduzeTroopBattleInfoVo& standing);
    Ref<Widget> copyTemplate(std::string_view name, std::string_view parent) const;

    /// From the first route on.
    std::vector<DorAduzeRoute> _routes;
    std::vector<Troop> _troops;
    std::map<int, DorAduzeBattleSo> _fronts;
};
