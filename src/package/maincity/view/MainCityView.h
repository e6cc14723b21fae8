#pragma once

#include "core/mvc/BaseView.h"
#include "core/utils/ServerClock.h"
#include "package/mainUI/view/MainUITarget.h"
#include "platform/qx/ScrollView.h"

class SpineAnimationRo;
struct CityBuilding;

/// The capital: a panorama that scrolls sideways in layers of different depth, with a building for each of some twenty
/// features. CityBuildings.h has what each building does.
class MainCityView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/maincity.ui";
    using BaseView::BaseView;
    void active();

    /// Looks at every building anew.
    void refreshView();
    void checkHideCityLogic();
    static bool isSnowTime(Timestamp time);

    // For the tutorial. A getter scrolls its building towards the centre and tells where it will stand.
    MainUITarget setBtnToCenter(const Ref<Widget>& building);
    MainUITarget getSummonBtn() { return setBtnToCenter(find("btn_summon")); }
    MainUITarget getKuafuBtn() { return setBtnToCenter(find("btn_kuafu")); }
    MainUITarget getCrossBossBtn() { return setBtnToCenter(find("btn_crossboss")); }
    MainUITarget getSpriteShop() { return setBtnToCenter(find("btn_spriteShop")); }
    MainUITarget getSwornBtn() { return setBtnToCenter(find("btn_swornHall")); }
    MainUITarget getMergeServerBtn() { return setBtnToCenter(find("btn_mergeSever")); }
    MainUITarget getBeautyBtn() { return setBtnToCenter(find("btn_beauty")); }
    /// What a tap on the building of that name does.
    void clickBuilding(std::string_view name);
    void checkGuide();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void onUpdate(double) override;
    void fitWideScreen();
    double offsetToCenter(const Widget& building) const;
    void createDecorations();
    void refresh(const CityBuilding& building);
    void refreshBattleMarkers();
    void refreshUnlocks();

    Ref<ScrollView> _city = find<ScrollView>("lv_city");
    Ref<Widget> _town = find("wt_container");
    Ref<Widget> _front = find("wt_front");
    Ref<Widget> _hills = find("wt_back_hill");
    Ref<Widget> _sky = find("img_sky");
    Ref<Widget> _light = find("wt_light");
    Ref<Widget> _house = find("img_righthouse");
    Ref<SpineAnimationRo> _snowEffect;
    Ref<Action> _unlockScrolling;
};
