#pragma once

#include <set>

#include "core/renderobject/SpineAnimationRo.h"
#include "package/common/Figures.h"
#include "package/common/ViewPart.h"

/// The three ways to the boss, each of four cities. The side routes open once the one before is taken.
enum class JourneyRoute { Middle = 1, Left, Right };

/// What a floor looks like: the routes and their cities, the player's figure, the boss and the door behind him.
class JzFightMap : public ViewPart {
public:
    static constexpr int kCitiesPerRoute = 4;
    struct Floor {
        int number = 0;
        /// The places of the passed cities, from 1 to 12.
        std::set<int> passed;
        /// Where the player stands; 0 before the first city.
        int playerPlace = 0;
        bool hasDoor = false;
    };

    using ViewPart::ViewPart;

    /// Nothing but the ground, which has one of three looks.
    void clear(int look);
    void show(const Floor& floor);
    /// Has the cities of a side route appear.
    void playOpening(JourneyRoute route, const Callback<>& onDone = {});
    /// Again after a change of his avatar.
    void showPlayer();

    Ref<Widget> getCity(int place) const { return find(fmt::format("btn{}", place)); }
    /// The only city that can be fought; none once all are passed.
    std::optional<int> getOpenPlace() const;
    bool isPassed(int place) const { return _floor.passed.contains(place); }

    static int getLook(int floor);

private:
    void showCities();
    void showRoute(JourneyRoute route, std::string_view lines, bool isOpen);
    void showBoss();
    void markNextCity();
    void dropEffects();
    Ref<SpineAnimationRo> addEffect(const std::string& id, Vec2 position, double scale = 1);

    Floor _floor;
    int _avatar = 0, _bossTid = 0;
    HeroFigure _player, _boss;
    Ref<SpineAnimationRo> _aura, _nextMark, _door;
    std::vector<Ref<SpineAnimationRo>> _openings;
};
