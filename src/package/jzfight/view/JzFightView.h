#pragma once

#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/jzfight/view/JzFightMap.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The map of the journey, a floor at a time. It stays open beneath a fight.
class JzFightView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/jz_fight_mainview.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::vector<UIName> getBarsInTheWay() const override;
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void onFloor(const SC_JOURNEY_FLOOR_INFO& floor);
    void onWinClosed();
    void showFloor(const SC_JOURNEY_FLOOR_INFO& floor);
    void onRouteOpened(JourneyRoute route, int floor);

    void tapCity(int place);
    void tapBoss();
    void turnFloor(int by);

    void showArrows();
    void showTries();
    void showTimeLeft();
    void showCourseDot();

    void playDescent();
    void endDescent(std::size_t layer);
    /// While a floor changes, the map takes no touches and the bars are away.
    void setDescending(bool isDescending);

    Ref<JzFightMap> _map = makePart<JzFightMap>(find("wt_map"));
    /// As the map shows it; none before the first answer.
    std::optional<SC_JOURNEY_FLOOR_INFO> _shown;
    /// One that opens a route, which the player is to see when the fight's win screen has closed.
    std::optional<SC_JOURNEY_FLOOR_INFO> _waiting;
    std::vector<Ref<SpineAnimationRo>> _descent;
    bool _isDescending = false;
};
