#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "platform/qx/StateContainer.h"

class EquipExclusiveVo;
struct ExclusiveHeroCostCfg;
struct HeroRefill;
struct StuffHeroChoice;

/// A hero's exclusive treasure. Two other heroes unlock it; items then raise it by levels and steps, each step opens a
/// hole for a gem, and the kinds of the gems decide which of its two combinations are in force.
class ExclusiveEquipView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/exclusivEequipUpgrade.ui";
    using BaseView::BaseView;
    void active(const ExclusiveEquipViewArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onHeroRefilled(const HeroRefill& refill);
    void redraw();
    void showPrayerDot();

    // While it is locked.
    void showUnlock();
    void showUnlockSlot(int slot);
    void openMaterialChooser(int slot);
    void onMaterialChosen(const StuffHeroChoice& choice);
    const ExclusiveHeroCostCfg& getUnlockCost(int slot) const;
    /// The template or, of the slot for any hero, the star: what a choice is filed under.
    int getMaterialKey(int slot) const;
    std::vector<HeroId> getMaterials(int slot) const;
    bool isFull(int slot) const;
    void unlock();

    // Growth.
    void showAttrs();
    void showUpgrade();
    void upgrade();

    // Gems and their combinations.
    void showGroups();
    void showHoles();
    void showHole(int hole);
    int getShownGem(int hole) const;
    bool hasLeaderGem(int hole) const;
    void onHoleTap(int hole);
    void openHole(int hole);

    bool isSworn() const;
    const EquipExclusiveVo& treasure() const;

    ExclusiveEquipViewArgs _args;
    Ref<HeroVo> _hero;
    /// The sworn leader, whose gems such a hero borrows.
    Ref<HeroVo> _leader;
    /// By slot, and then by `getMaterialKey`.
    std::map<int, std::map<int, std::vector<HeroId>>> _materials;
    bool _offeredStepUp = false;
    /// Those that have shown a red dot since it opened.
    std::set<int> _dottedHoles;
    /// As of the last redraw; none before the first.
    std::map<int, bool> _activeGroups;
    std::vector<Ref<StateContainer>> _holes = getRoot()->findNumbered<StateContainer>("wt_gem");
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last});
};
