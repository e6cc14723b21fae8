/*
 * Builds the moving decoration of the map and takes it down again. Building is cut into steps that
 * are handed to the timer manager, and each step remembers the opening it was made for. Taking
 * down raises that number, so steps still waiting do nothing, and then removes the flags, stops
 * the clouds and destroys the bird holders. Flags and clouds hang on widgets that stay, while the
 * birds live in holders made here.
 */
#include "package/doraduze/view/DorAduzeScenery.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"

namespace {

constexpr auto kOwnFlag = "E60006_QM", kEnemyFlag = "E60005_QM";
constexpr auto kFlockBird = "E60007_QM", kLoneBird = "E60008_QM", kPerchedBird = "E60009_QM";
constexpr double kFlagInset = 2, kLoneBirdScale = 0.6;

// Measured from the flock's holder, so the birds keep their formation while the holder alone
// moves.
constexpr std::array kFlock{Vec2{5, 5}, Vec2{-24, -4}, Vec2{7, -24}, Vec2{-50, -22}, Vec2{8, -52}};
constexpr std::array kPerches{Vec2{900, 600}, Vec2{500, 900}};

struct Flight {
    Vec2 from, to;
    double seconds;
    /// Before it starts again.
    double rest = 0;
};
constexpr Flight kFlockFlight{{-100, 200}, {1380, 1380}, 24, 5}, kLoneFlight{{-100, 200}, {600, 1380}, 12, 5};
constexpr double kLoneBirdDelay = 14;
constexpr Flight kCloud{{-194, 301}, {1456, 1020}, 60}, kCloud2{{-517, 554}, {842, 1346}, 50};

// Each round first puts the widget back at its start. Without that, the second round would find it
// already at its goal and it would stand still.
Ref<Action> repeated(const Flight& flight) {
    return act::repeatForever(
        act::sequence(act::place(flight.from), act::moveTo(flight.seconds, flight.to), act::delay(flight.rest)));
}

Ref<SpineAnimationRo> addBird(const Ref<Widget>& holder, const char* bird, Vec2 position) {
    const auto ro = SpineAnimationRo::create(bird, {.action = SpineAnimationRo::ActionName::action_1});
    ro->setParent(holder);
    ro->setPosition(position);
    return ro;
}

}  // namespace

void DorAduzeScenery::createRo() {
    std::vector<TimerManager::Call> steps;
    const auto add = [&](auto step) {
        steps.push_back(whileAlive([this, step, opening = _opening] {
            // `destroyRo` may run while steps still wait. The number copied when the step was
            // added then differs from the current one, and the step makes nothing.
            if (opening == _opening) step();
        }));
    };
    add([this] { createFlags("btn_myCamp", kOwnFlag); });
    add([this] { createFlags("btn_camp", kEnemyFlag); });
    add([this] { createCloudEff(); });
    add([this] { createBird(); });
    // `createBird` must have run before these steps, as the flock's holder is the first entry of
    // `_birds`.
    for (const Vec2 place : kFlock) add([this, place] { addBird(_birds.front(), kFlockBird, place); });
    add([this] { createBird2(); });
    for (std::size_t place = 0; place < kPerches.size(); ++place) add([this, place] { createBird3(place); });
    TimerManager::get().splitToFrames(steps, 1);
}

void DorAduzeScenery::destroyRo() {
    ++_opening;
    // The same pairs of widgets and flags as in `createRo`. A flag changed in one place must be
    // changed in both.
    for (const auto& [camps, flag] : {std::pair{"btn_myCamp", kOwnFlag}, {"btn_camp", kEnemyFlag}})
        for (const Ref<Widget>& camp : getRoot()->findNumbered(camps)) Game().UIEffect.removeSpine(*camp, flag);
    // The clouds are part of the layout and outlive this call, so their endless actions must be
    // stopped, or the next opening would run a second set on them.
    for (const auto cloud : {"img_cloud", "img_cloud2"}) find(cloud)->stopAllActions();
    for (const Ref<Widget>& bird : _birds) bird->destroy();
    _birds.clear();
}

void DorAduzeScenery::createFlags(std::string_view camps, const std::string& flag) {
    for (const Ref<Widget>& camp : getRoot()->findNumbered(camps))
        Game().UIEffect.addSpineRo(*camp, flag, {.offset = {camp->getWidth() / 2 - kFlagInset, 0}, .loop = true});
}

void DorAduzeScenery::createCloudEff() {
    find("img_cloud")->runAction(repeated(kCloud));
    find("img_cloud2")->runAction(repeated(kCloud2));
}

Ref<Widget> DorAduzeScenery::addHolder() {
    return _birds.emplace_back(find("wt_effMin")->createChild("wt_bird"));
}

/// The flock, whose birds come after it.
void DorAduzeScenery::createBird() {
    addHolder()->runAction(repeated(kFlockFlight));
}

/// One bird by itself, some time later.
void DorAduzeScenery::createBird2() {
    const Ref<Widget> holder = addHolder();
    // The bird is made when the delay ends, not before, so nothing stands at the holder's origin
    // meanwhile. The callback belongs to an action of the holder itself, and a strong reference in
    // it would make the two keep each other alive.
    holder->runAction(act::sequence(act::delay(kLoneBirdDelay), act::call(whileAlive([holder = WeakRef(holder)] {
                                        const Ref<Widget> flight = holder.lock();
                                        addBird(flight, kLoneBird, {})->setScale(kLoneBirdScale);
                                        flight->runAction(repeated(kLoneFlight));
                                    }))));
}

/// A bird at rest; the two look at each other.
void DorAduzeScenery::createBird3(std::size_t place) {
    const Ref<Widget> holder = addHolder();
    holder->setPosition(kPerches[place]);
    // The bird at the first perch, x = 900, is mirrored, and the one at x = 500 is not.
    addBird(holder, kPerchedBird, {})->setAnimationFlip(place == 0);
}
