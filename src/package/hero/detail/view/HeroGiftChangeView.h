/*
 * Declares the view that keeps a selected level and skill apart from what the hero has in force,
 * and redraws when either changes through its handlers.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/detail/view/ActiveGlow.h"
#include "platform/qx/List.h"

struct HeroGiftChange;

/// Chooses the gift skill of each gift level of a hero.
class HeroGiftChangeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_change_gift.ui";
    using BaseView::BaseView;
    void active(const Ref<HeroVo>& hero);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    std::vector<int> getShownLevels() const;
    void fillLevel(Widget& row, int level);
    void fillSkill(Widget& node, int level, int skillId);
    void select(int level, int skillId);
    void redraw();
    void showSelected();
    bool isInForce(int level, int skillId) const;
    void choose();
    void onGiftChanged(const HeroGiftChange& change);

    Ref<HeroVo> _hero;
    // The selection, not the hero's state. Both are set together, in active() and select(), since
    // a skill id is only meaningful with its level.
    int _level = 1, _skillId = 0;
    Ref<List> _levels = find<List>("pgv_giftList");
    ActiveGlow _glow{find("img_frame.wt_light"), find("img_skillIcon")};
};
