#pragma once

#include "core/CoreEvents.h"
#include "core/mvc/BaseView.h"
#include "package/excursion/ExcursionScreens.h"

class ExcursionMapView;
class SpineAnimationRo;

/// A city under siege: its map between two bars. During a fight it lies beneath the battle.
class ExcursionSceneView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/excursion_scene.ui";
    using BaseView::BaseView;
    void active(const ExcursionFloorArgs& args);

    /// Null before the first opening.
    const Ref<ExcursionMapView>& getMap() const { return _map; }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void tearDown() override;
    void onUpdate(double delta) override;

    void playEntry();
    void showMap();
    void showAttrs();
    void onGridOperate(const SC_EXCURSION_GRID_OPERATE& answer);
    void onScreenOpened(const UIChange& screen);
    void onScreenClosed(const UIChange& screen);
    void forwardTouches();

    int _floor = 0;
    Ref<ExcursionMapView> _map;
    Ref<SpineAnimationRo> _entry;
};
