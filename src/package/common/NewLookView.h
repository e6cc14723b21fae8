#pragma once

#include "core/mvc/BaseView.h"
#include "core/utils/ServerClock.h"
#include "package/common/LayeredEffects.h"

namespace ChatDefine {
enum class channelID;
}

/// The base of the screens that celebrate a new look, which the player can share on chat. The screen puts the figure on
/// "wt_hero" and fills the labels "lab_name" and "lab_hero".
class NewLookView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skin_award.ui";
    using BaseView::BaseView;

protected:
    static constexpr double kFigureScale = 1.2;
    static constexpr int kFigureOrder = 200;

    virtual void share(ChatDefine::channelID channel) = 0;

    void bindFrameEvents() override;
    void activeFrame() override;
    void deactiveFrame() override;

private:
    void shareOnce(ChatDefine::channelID channel);

    std::optional<Timestamp> _shareTime;
    Ref<SpineAnimationRo> _light;
    EffectLayers _title;
};
