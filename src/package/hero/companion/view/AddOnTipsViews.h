#pragma once

#include "package/common/ItemCardView.h"
#include "package/hero/companion/HeroCompanionScreens.h"

class FlagVo;

/// The card of a war flag. For the player's own it is also the way to all that can be done with it.
class FlagTipsView : public ItemCardView {
public:
    static constexpr auto UI_FILENAME = "ui/flag_tips.ui";
    using ItemCardView::ItemCardView;
    void active(const FlagTipsArgs& args);

private:
    void addTitle();
    void addSeason();
    void addSlots();
    void addActions();
    /// Shows a button of the actions; a press does this and closes the card.
    template <class Action>
    void showAction(const Widget& actions, std::string_view button, bool isShown, Action action);
    void recast();

    Ref<ItemVo> _item;
    Ref<FlagVo> _flag;
};

/// The card of a totem at some level and step.
class TotemTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/totem_tips.ui";
    using BaseView::BaseView;
    void active(const Ref<TotemVo>& totem);

private:
    TipCard _card{find<ScrollView>("lv1")};
};
