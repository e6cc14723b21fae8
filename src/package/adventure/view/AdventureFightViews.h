#pragma once

#include "core/mvc/BaseView.h"
#include "package/adventure/AdventureScreens.h"
#include "package/common/CostSlot.h"
#include "platform/qx/List.h"

/// A guard or the boss, and who is to fight him.
class AdventureChallengeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_challenge.ui";
    using BaseView::BaseView;
    void active(const Ref<AdventureGridInfoVo>& grid);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showHeroes();
    void showSkip();
    void showMonster();

    Ref<AdventureGridInfoVo> _grid;
};

/// A blessing that heals one hero.
class AdventureRecoverHpView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_recover_hp.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void showHeroes();
    void confirm();

    HeroId _target;
};

/// Poison that kills one guard of the floor, and the way to more of it.
class AdventureKillGuardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_kill_guard.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showUses();
    void showGuards();
    void confirm();
    void buy();

    std::optional<int> _target;
};
