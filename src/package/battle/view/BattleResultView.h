#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleResult.h"
#include "package/common/LayeredEffects.h"

struct BattleAwardOptions {
    bool isShowTips = false;
    bool isShowName = true;
};

/// What the result screens of all modes share. Where the layout has them, it scales `wt_container` to the screen's
/// width, closes on `btn_sure` and opens the damage statistics on `btn_harm`.
class BattleResultView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Plays until the screen closes; `offset` is from the anchor's bottom-left corner.
    void playVictoryTitle(Widget& anchor, Vec2 offset);
    static void showDefeatTitle(Widget& picture);
    /// Fills the list `pgv_item`, whose rows hold a square `wt_icon`.
    void showAwardList(const std::vector<Ref<ItemVo>>& awards, BattleAwardOptions options = {});
    /// Counts 4 down to 0 on the label, and then closes the screen.
    void startCountDown(const Ref<Label>& label);
    virtual void onHarmClickHandler();

    /// Dropped on closing.
    BattleResult _result;

private:
    void bindFrameEvents() override;
    void setUpFrame() override;
    void deactiveFrame() override;

    EffectLayers _titleEffectList;
    int _timerIndex = 0;
};
