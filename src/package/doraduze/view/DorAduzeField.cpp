/*
 * Animates the war map from the data its caller hands in. During the march it places a pair of
 * troops per route by the server's clock; in battle it keeps one front per route and walks it to
 * where the latest team numbers put it; for decided routes it sets a camp on fire. The positions
 * read in setUp underlie the march and the fronts, so setUp has to run first. Troops and fronts
 * stay until their remove methods are called, except that an update outside the march clears the
 * troops itself.
 */
#include "package/doraduze/view/DorAduzeField.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/model/DorAduzeModel.h"

namespace {

constexpr auto kOwnSoldiers = "H60000_QM", kEnemySoldiers = "H60002_QM", kFire = "E10026_QM";
constexpr double kFireScale = 0.6, kFireHeight = 20;

/// How the troops of each route set out.
constexpr std::array kOwnWays{DirAction::Forward, DirAction::TopRight, DirAction::Right};
// Indexed by route number minus one, like the own ways above. createTroops reads both with at(),
// which throws if there are more routes than entries.
constexpr std::array kEnemyWays{DirAction::Left, DirAction::BottomLeft, DirAction::Backward};

}  // namespace

// The position widgets are numbered through both sides: the second half belongs to the enemy
// camps. With three routes, route 2 takes wt_pos2, wt_center2 and wt_pos5.
void DorAduzeField::setUp() {
    const auto place = [this](std::string_view stem, int number) {
        return find(fmt::format("{}{}", stem, number))->getPosition();
    };
    for (int number = 1; number <= DorAduzeDefine::kRoutes; ++number)
        _routes.push_back(
            {place("wt_pos", number), place("wt_center", number), place("wt_pos", number + DorAduzeDefine::kRoutes)});
}

// The copy is made visible whatever the template's own state. It stays under the parent until the
// caller destroys it.
Ref<Widget> DorAduzeField::copyTemplate(std::string_view name, std::string_view parent) const {
    const Ref<Widget> copy = find(name)->clone();
    copy->setVisible(true);
    find(parent)->addChild(copy);
    return copy;
}

// Places are worked out afresh from the clock on each call, so a missed call causes no lasting
// error and a view opened in mid-march starts at the right spot. With a start at 1000, an end at
// 1600 and the time at 1150, each troop has covered a quarter of its way.
void DorAduzeField::updateTroopState(const DorAduzeVo& war) {
    if (!war.is(DorAduzeDefine::Stage::March) || war.vsServerId == 0) return removeTroopEff();
    if (_troops.empty()) createTroops();
    // A length of at least one second keeps the division below from dividing by zero.
    const double duration = static_cast<double>(std::max<Seconds>(war.timestamp - war.marchStartTime, 1));
    // The upper limit holds the troops at the centre once the time has run out but the stage has
    // not yet changed.
    const double progress = std::min(static_cast<double>(serverTime() - war.marchStartTime) / duration, 1.0);
    for (const Troop& troop : _troops) troop.marker->setPosition(troop.from + (troop.to - troop.from) * progress);
}

void DorAduzeField::createTroops() {
    const auto create = [this](const char* soldiers, Vec2 from, Vec2 to, DirAction direction) {
        const Ref<Widget> marker = copyTemplate("wt_troopItem", "wt_troops");
        // The reference is used up before the next emplace_back, which may move the vector's
        // elements.
        Troop& troop = _troops.emplace_back(marker, DorAduzeHeroSo(marker->find("wt_soldiers"), soldiers), from, to);
        troop.soldiers.play(direction, true);
    };
    for (std::size_t place = 0; place < _routes.size(); ++place) {
        const DorAduzeRoute& route = _routes[place];
        create(kOwnSoldiers, route.ownCamp, route.centre, kOwnWays.at(place));
        create(kEnemySoldiers, route.enemyCamp, route.centre, kEnemyWays.at(place));
    }
}

void DorAduzeField::removeTroopEff() {
    for (Troop& troop : _troops) {
        troop.soldiers.destroy();
        troop.marker->destroy();
    }
    _troops.clear();
}

// A finished route has its marker hidden, not destroyed, and its entry stays in the map until
// removeBattleEff. A route already finished when first seen gets no front at all.
void DorAduzeField::updateBattleState(const Standings& routes) {
    for (const auto& [number, standing] : routes) {
        DorAduzeBattleSo* front = findValue(_fronts, number);
        if (standing.getIsFinish()) {
            if (front) front->getMarker()->setVisible(false);
        } else if (front) {
            moveFront(number, standing);
        } else {
            createBattleItem(number, standing);
        }
    }
}

// A new front is put straight at its place; later standings make it walk there through moveFront.
void DorAduzeField::createBattleItem(int number, const DorAduzeTroopBattleInfoVo& standing) {
    const Ref<Widget> marker = copyTemplate("wt_battleItem", "img_bg");
    DorAduzeBattleSo& front = _fronts.emplace(number, DorAduzeBattleSo(marker, number)).first->second;
    onClick(marker, [number] { DorAduzeController::get().openDorAduzeSituation(number); });
    marker->setPosition(getBattleEffPos(standing.my_team_num, standing.vs_team_num, _routes[number - 1]).point);
    front.updateItem(standing.my_team_num, standing.vs_team_num);
}

void DorAduzeField::moveFront(int number, const DorAduzeTroopBattleInfoVo& standing) {
    // References into a std::map stay valid while other fronts are added, so the delayed steps
    // below can hold on to this one.
    DorAduzeBattleSo& front = _fronts.at(number);
    const Ref<Widget>& marker = front.getMarker();
    front.updateItem(standing.my_team_num, standing.vs_team_num);
    // Ends the walk towards the former target before a new one is planned, so the plan starts from
    // wherever the marker stands now.
    marker->stopAllActions();
    const DorAduzeRoute& route = _routes[number - 1];
    const FrontPoint target = getBattleEffPos(standing.my_team_num, standing.vs_team_num, route);
    if (target.point == marker->getPosition()) return front.setRunFinish();

    const std::vector<FrontMove> moves = planFront(number, route, marker->getPosition(), target);
    // The first direction is set at once, and each later one by a call placed just before its
    // move. Three moves thus give six steps: move, turn, move, turn, move, finish.
    std::vector<Ref<Action>> steps;
    for (const FrontMove& move : moves) {
        if (steps.empty())
            front.run(move.direction);
        else
            steps.push_back(act::call(whileAlive([&front, direction = move.direction] { front.run(direction); })));
        steps.push_back(act::moveTo(move.seconds, move.to));
    }
    steps.push_back(act::call(whileAlive([&front] { front.setRunFinish(); })));
    marker->runAction(act::sequence(std::move(steps)));
}

void DorAduzeField::removeBattleEff() {
    for (auto& [number, front] : _fronts) {
        front.destroy();
        front.getMarker()->destroy();
    }
    _fronts.clear();
}

// When getIsWin holds, the btn_camp of that route burns, otherwise its btn_myCamp. Undecided
// routes are passed over.
void DorAduzeField::updateCampState(const Standings& routes) {
    for (const auto& [number, standing] : routes) {
        if (!standing.getIsWin() && !standing.getVsIsWin()) continue;
        const std::string_view stem = standing.getIsWin() ? "btn_camp" : "btn_myCamp";
        const Ref<Widget> camp = find(fmt::format("{}{}", stem, number))->find("img_camp");
        // Standings arrive repeatedly, and without this check each update would add another fire
        // to the same camp.
        if (Game().UIEffect.findSpine(*camp, kFire)) continue;
        // The height of the fire is measured against half the camp's height: a camp 100 high gives
        // an offset of 20 - 50 = -30.
        Game().UIEffect.addSpineRo(
            *camp, kFire, {.offset = {0, kFireHeight - camp->getHeight() / 2}, .loop = true, .scale = kFireScale});
    }
}

// Goes over both camps of every route, burning or not, so no record of the fires is needed.
void DorAduzeField::putOutFires() {
    for (const std::string_view stem : {"btn_camp", "btn_myCamp"})
        for (int number = 1; number <= std::ssize(_routes); ++number)
            Game().UIEffect.removeSpine(*find(fmt::format("{}{}", stem, number))->find("img_camp"), kFire);
}
