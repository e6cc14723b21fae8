/*
 * Draws one floor of the journey: it moves, repaints and greys the twelve city buttons and keeps
 * the figures and effects that stand among them. The state comes from _floor, which show replaces
 * and clear empties; its passed places decide which city is open, which side routes appear and
 * whether the boss has his aura. show places the cities first, because the player, the mark of the
 * next city and playOpening read their positions from the buttons.
 */
#include "package/jzfight/view/JzFightMap.h"

#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/ornament/OrnamentTables.h"

namespace {

constexpr int kLooks = 3;
constexpr Vec2 kStart{363, 58};
constexpr double kPlayerScale = 0.4, kBossScale = 0.58, kAuraScale = 0.8;
constexpr double kBossFeet = 20, kAuraHeight = 10;
constexpr int kAboveBoss = 300;
constexpr Vec2 kDoorOffset{2, 2};
constexpr int kBehindDoor = -1;

/// Where a city stands, by its place; a passed one leaves a smaller picture.
struct CitySpot {
    Vec2 passed, open;
};
// Indexed by place less one: four for Middle, four for Left, then four for Right, the order that
// routeOf counts on.
constexpr std::array<CitySpot, 12> kSpots{{
    {{362, 170}, {370, 194}},
    {{362, 298}, {370, 322}},
    {{362, 436}, {370, 460}},
    {{362, 558}, {370, 582}},
    {{100, 163}, {110, 202}},
    {{65, 321}, {75, 360}},
    {{134, 455}, {144, 494}},
    {{78, 625}, {88, 664}},
    {{620, 160}, {627, 198}},
    {{662, 318}, {668, 360}},
    {{590, 455}, {596, 498}},
    {{636, 624}, {640, 674}},
}};

// Places count from 1, so 4 gives 3 / 4 + 1 = 1, Middle, and 5 gives 4 / 4 + 1 = 2, Left.
JourneyRoute routeOf(int place) {
    return JourneyRoute{(place - 1) / JzFightMap::kCitiesPerRoute + 1};
}

std::string getOpenPicture(JourneyRoute route) {
    switch (route) {
        case JourneyRoute::Left: return "img_left.png";
        case JourneyRoute::Right: return "img_right.png";
        case JourneyRoute::Middle: break;
    }
    return "img_mid.png";
}

void drop(Ref<SpineAnimationRo>& effect) {
    if (effect) std::exchange(effect, nullptr)->destroy();
}

}  // namespace

// Looks repeat after three floors and count from 1: floor 3 gives 3, floor 4 gives 1, floor 6
// gives 3 again.
int JzFightMap::getLook(int floor) {
    return floor % kLooks == 0 ? kLooks : floor % kLooks;
}

// The lowest place not yet passed, so a gap counts: with 1 to 4 and 6 passed, the answer is 5.
std::optional<int> JzFightMap::getOpenPlace() const {
    for (int place = 1; place <= std::ssize(kSpots); ++place)
        if (!isPassed(place)) return place;
    return std::nullopt;
}

void JzFightMap::clear(int look) {
    dropEffects();
    // Emptied so that isPassed is false for every place until the next show.
    _floor = {};
    find("img_sfloor")->setPicture(fmt::format("img_sfloor{}.png", look));
    for (int place = 1; place <= std::ssize(kSpots); ++place) getCity(place)->setVisible(false);
    showRoute(JourneyRoute::Left, "img_leftLine", false);
    showRoute(JourneyRoute::Right, "img_rightLine", false);
}

void JzFightMap::dropEffects() {
    _player.destroy();
    _boss.destroy();
    // showBoss compares with _bossTid; if the old id stayed here, it would not rebuild the figure
    // just destroyed for the same boss.
    _avatar = _bossTid = 0;
    drop(_aura);
    drop(_nextMark);
    drop(_door);
    for (Ref<SpineAnimationRo>& opening : _openings) drop(opening);
}

Ref<SpineAnimationRo> JzFightMap::addEffect(const std::string& id, Vec2 position, double scale) {
    return addSpineToNode(*getRoot(), id, {scale, position});
}

void JzFightMap::show(const Floor& floor) {
    _floor = floor;
    // This makes all twelve cities visible, so the routes that are still closed have to be hidden
    // after it.
    showCities();
    showRoute(JourneyRoute::Left, "img_leftLine", isPassed(kCitiesPerRoute));
    showRoute(JourneyRoute::Right, "img_rightLine", isPassed(2 * kCitiesPerRoute));
    showPlayer();
    showBoss();
    markNextCity();
    // The door is built on the first floor that has one; later floors just switch its visibility,
    // until dropEffects removes it.
    if (floor.hasDoor && !_door) {
        _door = addEffect("EJzFight_4_QM", find("btn_next")->getPosition() + kDoorOffset);
        _door->setZOrder(kBehindDoor);
    }
    if (_door) _door->setVisible(floor.hasDoor);
}

void JzFightMap::showCities() {
    const int look = getLook(_floor.number);
    // With all passed, the last place stands in, so that no city is greyed.
    const int openPlace = getOpenPlace().value_or(static_cast<int>(kSpots.size()));
    find("img_sfloor")->setPicture(fmt::format("img_sfloor{}.png", look));
    for (int place = 1; const CitySpot& spot : kSpots) {
        const Ref<Widget> city = getCity(place);
        city->setVisible(true);
        city->setPosition(isPassed(place) ? spot.passed : spot.open);
        city->setPicture(isPassed(place) ? fmt::format("img_floor{}.png", look) : getOpenPicture(routeOf(place)));
        city->sizeToPicture();
        city->setGray(place > openPlace);
        ++place;
    }
}

// An open route shows just its lines here, since showCities has already shown its cities. The
// places follow from the route's number: Right is 3, so they run from (3 - 1) * 4 + 1 = 9 to 12.
void JzFightMap::showRoute(JourneyRoute route, std::string_view lines, bool isOpen) {
    for (const Ref<Widget>& line : getRoot()->findNumbered(lines)) line->setVisible(isOpen);
    const int first = (static_cast<int>(route) - 1) * kCitiesPerRoute + 1;
    if (!isOpen)
        for (int place = first; place < first + kCitiesPerRoute; ++place) getCity(place)->setVisible(false);
}

void JzFightMap::showPlayer() {
    const Ref<Widget> stand = find("wt_player");
    // Until the first city is passed, or when the place has no spot in the table, he stands at
    // kStart.
    const bool isAtCity = isPassed(1) && tryAt(kSpots, _floor.playerPlace - 1);
    stand->setPosition(isAtCity ? getCity(_floor.playerPlace)->getPosition() : kStart);
    if (std::exchange(_avatar, KingData::get().getAvatar()) == _avatar) return;
    // A head image that has no row or isn't a skin gives fashion id 0.
    const auto image = ConfigManager::getHeadImageCfg(_avatar);
    _player.destroy();
    _player = addHeroModelByHead(
        *stand, _avatar,
        {.actions = {"show"}, .scale = kPlayerScale, .position = {stand->getWidth() / 2, stand->getHeight() / 2}},
        {.fashionId = image && image->isSkin() ? image->getShownSkin() : 0});
}

void JzFightMap::showBoss() {
    const Ref<Widget> stand = find("btn_boss");
    const JourneyCityCfg& city = JzFightModel::getCityCfg(_floor.number, JzFightModel::kBossCity);
    const auto boss = JzFightController::get().getModel().getMonsterData(city.monster_id).at(JzFightModel::kBossSlot);
    const int tid = boss ? boss->hero_tid : 0;
    // The figure is rebuilt only when the hero differs from the last one; an empty boss slot
    // counts as id 0.
    if (std::exchange(_bossTid, tid) != tid) {
        _boss.destroy();
        _boss = addHeroModel(
            *stand, tid, {.actions = {"show"}, .scale = kBossScale, .position = {stand->getWidth() / 2, kBossFeet}});
    }
    if (!_aura) {
        _aura = addSpineToNode(*stand, "E10025_QM", {kAuraScale, {stand->getWidth() / 2, kAuraHeight}});
        _aura->setZOrder(kAboveBoss);
    }
    _aura->setVisible(isPassed(kCitiesPerRoute));
}

void JzFightMap::markNextCity() {
    // The effect's id holds the route's number, so the mark is made anew instead of moved. With
    // all places passed, none remains.
    drop(_nextMark);
    const std::optional<int> place = getOpenPlace();
    if (!place) return;
    const JourneyRoute route = routeOf(*place);
    const Vec2 offset{route == JourneyRoute::Left ? -3.0 : -9.0, 0};
    _nextMark =
        addEffect(fmt::format("EJzFight_{}_QM", static_cast<int>(route)), getCity(*place)->getPosition() + offset);
}

void JzFightMap::playOpening(JourneyRoute route, const Callback<>& onDone) {
    for (Ref<SpineAnimationRo>& opening : _openings) drop(opening);
    // Sized before the first effect is added, so each handler finds its own slot by index.
    _openings.assign(kCitiesPerRoute, nullptr);
    const int first = (static_cast<int>(route) - 1) * kCitiesPerRoute + 1;
    for (int index = 0; index < kCitiesPerRoute; ++index) {
        Ref<SpineAnimationRo>& opening = at(_openings, index);
        opening = addEffect("EJzFightAppear_1_QM", getCity(first + index)->getPosition());
        opening->play(false);
        opening->registerOneLoopCompleteHandler(whileAlive([this, index, onDone] {
            drop(at(_openings, index));
            // The slots empty as their animations end, in whatever order; the handler that clears
            // the last one calls onDone, so it runs once for the whole route.
            if (onDone && std::ranges::none_of(_openings, [](const auto& other) { return bool(other); })) onDone();
        }));
    }
}
