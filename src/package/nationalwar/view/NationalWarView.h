#pragma once

#include <set>

#include "core/mvc/BaseView.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "platform/qx/ScrollView.h"

/// The war's main screen: the map of its cities, with buttons around it that lead to all the others.
class NationalWarView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void refreshView();
    void showBar();
    void showCounts();
    void showScoreDot();
    void showRandomShop();
    void showHead();
    void tick();

    // The map.
    void buildMap();
    void gotoCity(int cityId);
    void gotoMyCity();
    /// The marks of all cities, a kind at a time, so that no frame draws them all.
    void drawInStages();
    void drawAll();
    void drawCity(int cityId);
    void showCapitalNames();
    void showEvent(int cityId);
    void showEvents();

    // The guide, which begins here and comes back twice.
    void checkGuide();
    void goOnWithGuide();
    void guideTo(const Ref<Widget>& target, TextId text, void (NationalWarView::*next)(), bool showsFinger = false);
    void guideToAttacks();
    void guideToMoves();
    void guideToReward();
    void guideToCapital();
    void enterCapital();
    void guideToNeighbour();
    void enterNeighbour();
    void guideToRules();
    void endGuide();
    /// The city next to the capital with which the guide goes on; 0 for none.
    int getNeighbour() const;

    Ref<qx::ScrollView> _scroll = find<qx::ScrollView>("lv1");
    /// Of the map that is built; 0 before the first.
    int _season = 0;
    std::map<int, Ref<Widget>> _cities;
    std::map<int, Ref<Widget>> _events;
    /// The city that shows swords for the guide, whatever the model says.
    int _guideTarget = 0;
    /// Whether the map is to show the player's city at the next refresh.
    bool _isToCentre = true;
    Timer::Handle _drawTimer = 0, _secondTimer = 0;
    int _drawStage = 0;
};
