#pragma once

#include "package/common/ItemCardView.h"
#include "package/dragon/DragonScreens.h"

/// All about a dragon ball and, for one of the bag, what the player can do with it.
class DragonStoneTipsView : public ItemCardView {
public:
    static constexpr auto UI_FILENAME = "ui/dragon_ball_tips.ui";
    using ItemCardView::ItemCardView;
    void active(const DragonBallTipsArgs& args);

private:
    void addSkill(int skillId);
    void addEvolutionSkill(int tid, int evolutionLevel);
    void addActions(const ItemVo& ball, const ItemId& id);
};
