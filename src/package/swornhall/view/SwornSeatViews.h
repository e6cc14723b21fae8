#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/HeroPicker.h"
#include "package/hero/model/HeroDefine.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"

/// Opens the next seat of the hall.
class SwornBuySeatTips : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornUnlockTips.ui";
    using BaseView::BaseView;
    void active(int seat);

private:
    void bindAllEvents() override;
    void buy();

    int _seat = 0;
    ItemCount _price;
};

/// Takes a hero off his seat.
class SwornDelHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornRemoveHero.ui";
    using BaseView::BaseView;
    void active(int seat);

private:
    void bindAllEvents() override;
    void remove();
    void look();

    int _seat = 0;
    HeroId _heroId;
};

/// The choice of a hero, for a seat of the hall or for one of the peach garden.
class SwornSelectHeroView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornSelectHero.ui";
    using BaseView::BaseView;
    void active(const SwornSelectHeroArgs& args);

private:
    void bindAllEvents() override;
    bool isForGarden() const { return static_cast<bool>(_args.leaderId); }
    void showCamp(CAMP camp);
    void confirm();

    SwornSelectHeroArgs _args;
    CAMP _camp = CAMP::Any;
    Ref<HeroPicker> _picker = HeroPicker::create(find<List>("pgv_heroes"));
};

/// A hero has taken a seat, and the level of the hall.
class SwornResultView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/swornResult.ui";
    using BaseView::BaseView;
    void active(const SwornSeat& seat);
};
