/*
 * Draws a front's marker: the two troop counts, the crossed effect above them, and either a
 * fighting group or two groups on the run. Each group makes its animation the first time it plays
 * and keeps it until it is destroyed. The marker holds both states at once and switches between
 * their holders, so starting or ending a run just changes what is visible. Counts come in through
 * `updateItem`, and moves through `run` and `setRunFinish`.
 */
#include "package/doraduze/view/DorAduzeSoldiers.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/common/Figures.h"
#include "platform/qx/Label.h"

namespace {

constexpr auto kSwords = "E10025_QM", kFight = "H60004_QM", kOwnRunners = "H60000_QM", kEnemyRunners = "H60002_QM";
constexpr double kSwordsScale = 0.5, kSwordsHeight = 75, kFightDrop = 10;

/// The groups are drawn facing right; those that face left are their mirror images.
struct Facing {
    const char* action;
    bool isMirrored;
};
using Name = SpineAnimationRo::ActionName;
/// In the order of the directions.
constexpr std::array kFacings{Facing{Name::action_1, false}, Facing{Name::action_2, false},
                              Facing{Name::action_3, false}, Facing{Name::action_4, false},
                              Facing{Name::action_5, false}, Facing{Name::action_4, true},
                              Facing{Name::action_3, true},  Facing{Name::action_2, true}};

/// Where the two sides run, each on the side of its own camp.
struct Formation {
    std::array<DirAction, 2> directions;
    Vec2 own, enemy;
};
constexpr std::array kFormations{Formation{{DirAction::Forward, DirAction::Backward}, {74, 15}, {74, 80}},
                                 Formation{{DirAction::TopRight, DirAction::BottomLeft}, {36, 26}, {102, 76}},
                                 Formation{{DirAction::Right, DirAction::Left}, {40, 54}, {120, 54}}};

}  // namespace

void DorAduzeHeroSo::play(DirAction direction, bool loop) {
    const Facing& facing = kFacings.at(static_cast<int>(direction) - 1);
    // Made once, at the middle of the holder. Later calls change the animation and leave the
    // position as it was set.
    if (!_group) {
        _group = SpineAnimationRo::create(_figure, {.isModel = true});
        _group->setParent(_holder);
        _group->setPosition(_holder->getWidth() / 2, _holder->getHeight() / 2);
    }
    _group->setAnimationFlip(facing.isMirrored);
    _group->playCustom(facing.action, {.loop = loop, .setupPose = true});
}

void DorAduzeHeroSo::setPosition(Vec2 position) {
    // Has no effect before the first `play`, since there is no group to move yet.
    if (_group) _group->setPosition(position);
}

void DorAduzeHeroSo::destroy() {
    // The member is cleared first, so a second call does nothing and a later `play` makes a new
    // group.
    if (_group) std::exchange(_group, nullptr)->destroy();
}

// The groups look up their holders through `_marker`, so it must stay declared before them in the
// class.
DorAduzeBattleSo::DorAduzeBattleSo(Ref<Widget> marker, int route)
    : _marker(std::move(marker)),
      _route(route),
      _fight(_marker->find("wt_battle"), kFight),
      _ownRunners(_marker->find("wt_run"), kOwnRunners),
      _enemyRunners(_marker->find("wt_run"), kEnemyRunners) {
    const Ref<Widget> place = _marker->find("wt_vs");
    _swords = addSpineToNode(*place, kSwords, {kSwordsScale, {place->getWidth() / 2, kSwordsHeight}});
    // Makes both groups while they are still hidden. `run` sets their positions before it plays
    // them, which needs the groups to exist.
    for (DorAduzeHeroSo* runners : {&_ownRunners, &_enemyRunners}) runners->play(DirAction::Right);
    showRunning(false);
}

void DorAduzeBattleSo::updateItem(int ownCount, int enemyCount) {
    _marker->find<Label>("lab_num1")->setText(ownCount);
    _marker->find<Label>("lab_num2")->setText(enemyCount);
    constexpr std::array kBeyondTheCentre{DirAction::Right, DirAction::TopRight, DirAction::Forward};
    constexpr std::array kBeforeIt{DirAction::Forward, DirAction::TopRight, DirAction::Right};
    // The first route goes up to the centre and then right, the third the other way round, and the
    // second keeps one direction. Equal counts take the facing before the centre. `at` throws for
    // a route outside 1 to 3.
    _fight.play((ownCount > enemyCount ? kBeyondTheCentre : kBeforeIt).at(_route - 1), true);
    const Ref<Widget> place = _marker->find("wt_battle");
    // Comes after `play`, which on the first call makes the group this moves.
    _fight.setPosition({place->getWidth() / 2, place->getHeight() / 2 - kFightDrop});
}

void DorAduzeBattleSo::run(DirAction direction) {
    showRunning(true);
    // `Left`, for example, finds the third entry, with the own side at (40, 54) and the enemy at
    // (120, 54). Both groups then face the way the front moves. A direction in none of the entries
    // fails the check below.
    const Formation* formation =
        findIf(kFormations, [direction](const Formation& each) { return contains(each.directions, direction); });
    require(formation, "No route leads in direction {}.", static_cast<int>(direction));
    _ownRunners.setPosition(formation->own);
    _enemyRunners.setPosition(formation->enemy);
    for (DorAduzeHeroSo* runners : {&_ownRunners, &_enemyRunners}) runners->play(direction, true);
}

void DorAduzeBattleSo::setRunFinish() {
    showRunning(false);
}

void DorAduzeBattleSo::destroy() {
    if (_swords) std::exchange(_swords, nullptr)->destroy();
    for (DorAduzeHeroSo* group : {&_fight, &_ownRunners, &_enemyRunners}) group->destroy();
}

// Exactly one of the two holders is visible at a time.
void DorAduzeBattleSo::showRunning(bool isRunning) {
    _marker->find("wt_battle")->setVisible(!isRunning);
    _marker->find("wt_run")->setVisible(isRunning);
}
