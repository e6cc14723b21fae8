#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/LayeredEffects.h"
#include "package/kingInfo/KingInfoScreens.h"

/// Celebrates a new level of the player, with its awards and the feature that it opens.
class KingLevupRewardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/levup_reward.ui";
    using BaseView::BaseView;
    void active(const KingLevelUp& levelUp);
    /// The tutorial then looks for its next guide.
    void hideUI() override;

private:
    void deactive() override;
    void showFeature(int level);

    EffectLayers _title;
};
