#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/BagEvents.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/view/StoneRows.h"
#include "platform/qx/ScrollView.h"

/// The card of a magic stone, in the bag or worn, with what can be done with it.
class StoneWearView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/stone_wear.ui";
    using BaseView::BaseView;
    void active(const StoneWearArgs& args);

protected:
    struct Card {
        Ref<ItemVo> icon;
        std::string name;
        int quality = 0;
        std::optional<Amount> fight;
        StoneAttrLines attrs;
        Ref<HeroVo> hero;
        bool isInBag = false;
        bool hasButtons = false, hasLock = false;
    };
    void showCard(const Card& card);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onItemsUpdated(const std::vector<ReceivedItem>& items);
    void showLock();
    void resolve();
    void openForge();
    void wear();
    void toggleLock();

    TipCard _card{find<ScrollView>("lv1")};
    StoneWearArgs _args;
    StoneTipsWarning _warning{};
};

/// The same for stones that are tapped outside a hero's array.
class StoneTipView : public StoneWearView {
public:
    using StoneWearView::StoneWearView;
    void active(const StoneTipsArgs& args);
};

/// A stone as its next level makes it, or one whose attributes are still to be rolled.
class FakeStoneTipView : public StoneWearView {
public:
    using StoneWearView::StoneWearView;
    void active(const FakeStoneTipsArgs& args);
};
