#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleScreens.h"

/// The buffs that the heroes of both sides carry while the battle plays on.
class BattleBuffListView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_bufflist.ui";
    using BaseView::BaseView;
    void active(const BattleViewArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override { _battle = nullptr; }
    void refreshAllHeros();
    void showHero(Widget& block, const Ref<HeroBattleVo>& unit);

    Ref<OneBattleDataVo> _battle;
};

/// One hero's buffs in words: all of them, the gains or the harms.
class BattleBuffDetailView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_buff_detail.ui";
    using BaseView::BaseView;
    void active(const BattleBuffDetailArgs& args);

private:
    void deactive() override { _unit = nullptr; }
    void refreshHeroBuffs();

    Ref<HeroBattleVo> _unit;
    /// The place of the chosen tab, which is also the type of buff that it lists; 0 lists all.
    int _buffType = 0;
};
