#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleResult.h"
#include "package/common/LayeredEffects.h"

/// The end of a fight against another player's line-up, which changes nothing: it can be shared and seen again.
class BattleCompareResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_compare_result.ui";
    using BaseView::BaseView;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
    void setUp() override;
    void deactive() override;

    Ref<OneBattleDataVo> _oneBattleDataVo;
    EffectLayers _title;
};
