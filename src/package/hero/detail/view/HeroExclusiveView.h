#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/StateContainer.h"

class HeroEquipVo;
struct HeroEquipChange;
struct StuffHeroChoice;

/// The exclusive levels of a hero's four equipment slots. A level belongs to the slot, and raises the skill of the same
/// position while the worn piece has the stars for it.
class HeroExclusiveView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_exclusive_equip.ui";
    using BaseView::BaseView;
    void active(const HeroExclusiveViewArgs& args);

    /// On the screen.
    Vec2 getEquipNodePos(int slot) const;

private:
    /// What keeps the slot from being raised, apart from the cost.
    enum class GradeupState { equipLvLow = 1, pass = 3, needEquip };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void refresh();
    void showHeader();
    void showSlots();
    void showSlot(int slot);
    void selectSlot(int slot);
    void onSlotTap(int slot);

    // The selected slot.
    void showPanel();
    void showUnlock();
    void showUpgrade();
    void showNotice();
    GradeupState getGradeupState() const;
    int getLevel(int slot) const;
    int getLevel() const { return getLevel(_slot); }
    int getWornTid(const HeroVo& hero) const;
    bool hasGoodEquip() const;
    int getSkillId() const;
    int getNextSkillId() const;

    void openMaterialChooser();
    void onMaterialChosen(const StuffHeroChoice& choice);
    void unlock();
    void upgrade();
    void askToReset();
    void onEquipChanged(const HeroEquipChange& change);
    /// Of the last drawing, whose levels are those before the answer.
    int findRaisedSlot() const;
    void celebrate(int slot);

    bool isSworn() const;

    Ref<HeroVo> _hero;
    bool _isSwornPreview = false;
    /// The sworn leader, whose gear such a hero borrows.
    Ref<HeroVo> _leader;
    int _slot = 1;
    HeroId _material;
    /// As the slots show them.
    std::map<int, int> _levels;
    std::vector<Ref<StateContainer>> _slots = getRoot()->findNumbered<StateContainer>("sc_slot");
    Ref<CostSlot> _cost =
        CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .onTap = detached(&openTipsOf)});
    RequestMark _raising{*this};
};
