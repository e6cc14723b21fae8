#pragma once

#include "core/mvc/BaseView.h"
#include "core/utils/ServerClock.h"
#include "package/common/LayeredEffects.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/view/FashionStand.h"

namespace ChatDefine {
enum class channelID;
}

/// A hero-skin item: the skin on its stand, and the way to use the item.
class FashionTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skin_tips.ui";
    using BaseView::BaseView;
    void active(const FashionTipsArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override { _stand->clear(); }
    void use() const;

    FashionTipsArgs _args;
    Ref<FashionStand> _stand = makePart<FashionStand>(find("wt_stand"));
};

/// Celebrates a new skin, which the player can share on chat.
class FashionAwardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/skin_award.ui";
    using BaseView::BaseView;
    void active(const FashionAwardArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;
    void share(ChatDefine::channelID channel);

    int _fashionId = 0;
    std::optional<Timestamp> _shareTime;
    Ref<SpineAnimationRo> _light;
    HeroFigure _hero;
    EffectLayers _title;
};
