#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "platform/qx/List.h"

class ViceVo;

/// A hero's vice general: who it is, and his level-up, which takes other vice generals that the player chooses.
class ViceHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/viceHero.ui";
    using BaseView::BaseView;
    void active(const ViceHeroViewArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void startAnew();
    void redraw();
    void showPortrait(const Ref<ViceVo>& vice);
    void showAttrs(const Ref<ViceVo>& vice);
    void showSkill(const Ref<ViceVo>& vice);
    void showCost();
    void fillCost(Widget& cell, const ItemCount& entry, int index);

    void chooseVice();
    void chooseMaterial();
    void onChosen(const ViceChoice& choice);
    void levelUp();
    bool isCostMet(const ItemCounts& cost) const;
    void showTopLevel() const;

    /// The slot follows that of a sworn leader.
    bool isSwornStage() const;
    Ref<HeroVo> getLeader() const;

    Ref<HeroVo> _hero;
    bool _isSwornPreview = false;
    HeroId _leaderId;
    std::vector<ItemId> _material;
    Ref<List> _costList = find<List>("lv_itemList");
};
