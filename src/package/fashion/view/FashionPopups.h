#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/NewLookView.h"
#include "package/fashion/FashionScreens.h"
#include "package/fashion/view/FashionStand.h"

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

/// Celebrates a new skin.
class FashionAwardView : public NewLookView {
public:
    using NewLookView::NewLookView;
    void active(const FashionAwardArgs& args);

private:
    void deactive() override { _hero.destroy(); }
    void share(ChatDefine::channelID channel) override;

    int _fashionId = 0;
    HeroFigure _hero;
};
