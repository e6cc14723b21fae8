#pragma once

#include "package/common/ItemCardView.h"
#include "package/forge/ForgeScreens.h"

/// The card of a gem, with what can be done to it where it is.
class GemTipsView : public ItemCardView {
public:
    static constexpr auto UI_FILENAME = "ui/gem_tips.ui";
    using ItemCardView::ItemCardView;
    void active(const GemTipsArgs& args);

private:
    void addAttrs();
    void addActions();
    void addSwornButton();
    void askToDecompose();

    GemTipsArgs _args;
    Ref<ItemVo> _gem;
    Ref<HeroVo> _hero;
};
