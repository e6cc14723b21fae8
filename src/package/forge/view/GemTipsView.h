#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TipCard.h"
#include "package/forge/ForgeScreens.h"
#include "platform/qx/ScrollView.h"

/// The card of a gem, with what can be done to it where it is.
class GemTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/gem_tips.ui";
    using BaseView::BaseView;
    void active(const GemTipsArgs& args);

private:
    void addHead();
    void addAttrs();
    void addButtons();
    void addSwornButton();
    template <class Action>
    void bindButton(const Widget& buttons, std::string_view name, TextId caption, Action action);
    void decompose();

    GemTipsArgs _args;
    Ref<ItemVo> _gem;
    Ref<HeroVo> _hero;
    TipCard _card{find<ScrollView>("lv1")};
};
