/*
 * Lets the player pick heroes from a list filtered by camp and arrange them in slots by tapping
 * and dragging. _chosen is the truth about who stands where; the slots and the ticks in the list
 * are redrawn from it. A tap changes _chosen first and then sends a floating head between list and
 * slot, while a drag carries such a head and swaps two positions on release. It starts from the
 * main line-up, and nothing here sends the result to a server.
 */
#include "package/kingInfo/view/KingChangDisplayHeroView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/common/LongPress.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kAllPositionsTaken{94};
constexpr double kFlySeconds = 0.24, kLongPressSeconds = 1, kDragDistance = 14;

void showDetails(const Ref<HeroVo>& hero) {
    // A long press on an empty slot brings null here and shows nothing.
    if (hero) HeroController::get().showOtherKingHero(KingData::get().getPlayerId(), hero->getId());
}

Vec2 centerOf(const Ref<Widget>& widget) {
    return widget->getScreenRect().center();
}

void showHead(const Widget& holder, const HeroVo& hero) {
    PropHero::createHead(holder.find("wt_heroInfo"), hero.getTid(), {.star = hero.getStar(), .lv = hero.getLevel()});
}

}  // namespace

void KingChangDisplayHeroView::bindAllEvents() {
    CampFilter::bind(*_camps, whileAlive([this](CAMP camp) {
        // Choosing the current camp again would rebuild the list and throw its scroll position
        // away.
        if (camp != _camp) chooseCamp(camp);
    }));
    for (int position = 0; position < KingDisplayHeroes::kCount; ++position) {
        const auto onTap = [this, position] {
            // deselect reads the hero at the position, so an empty slot must not reach it.
            if (_chosen[position]) deselect(position);
        };
        const auto follow = [this](Vec2 point) {
            // A drag that began on an empty slot has no head to move.
            if (_draggedHead) _draggedHead->setScreenPosition(point);
        };
        bindPress(getSlot(position),
                  {.onTap = whileAlive(onTap),
                   .onLongPress = whileAlive([this, position] { showDetails(_chosen[position]); }),
                   .seconds = kLongPressSeconds,
                   .dragDistance = kDragDistance,
                   .onDragBegan = whileAlive([this, position](Vec2 point) { lift(position, point); }),
                   .onDragMoved = whileAlive(follow),
                   .onDragEnded = whileAlive([this, position] { drop(position); })});
    }
}

void KingChangDisplayHeroView::active() {
    // Must come before chooseCamp, whose cells read _chosen to decide on their ticks.
    _chosen = KingDisplayHeroes::ofMainLineUp();
    chooseCamp(_camp);
    refreshPositions();
}

Ref<StateContainer> KingChangDisplayHeroView::getSlot(int position) const {
    // Positions count from 0 but the widgets from 1: position 0 is sc1 and position 4 is sc5.
    return find<StateContainer>(fmt::format("sc{}", position + 1));
}

Ref<Widget> KingChangDisplayHeroView::getCell(const Ref<HeroVo>& hero) const {
    // Gives null for a hero whom the current camp filter leaves out of _heroes, as can happen when
    // a slot is tapped.
    const auto index = indexOf(_heroes, hero);
    return index ? _list->getItem(*index) : nullptr;
}

void KingChangDisplayHeroView::chooseCamp(CAMP camp) {
    _camp = camp;
    CampFilter::show(*_camps, camp);

    _heroes = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    // The tuple compares stars first, then level, then tid: a hero with 5 stars at level 10 stands
    // before one with 4 stars at level 90.
    sortByDescending(
        _heroes, [](const Ref<HeroVo>& hero) { return std::tuple(hero->getStar(), hero->getLevel(), hero->getTid()); });
    _list->setItems(
        _heroes, [this](Widget& cell, const Ref<HeroVo>& hero) { fillCell(cell, hero); }, ScrollPosition::Reset);
}

void KingChangDisplayHeroView::fillCell(Widget& cell, const Ref<HeroVo>& hero) {
    showHead(cell, *hero);
    cell.find("img_select")->setVisible(_chosen.positionOf(*hero).has_value());
    // The tap changes this view and so is wrapped in whileAlive; the long press uses nothing but
    // the hero.
    bindPress(refOf(cell), {whileAlive([this, hero] { onHeroTap(hero); }), detached([hero] { showDetails(hero); }),
                            kLongPressSeconds});
}

void KingChangDisplayHeroView::refreshPositions() {
    for (int position = 0; position < KingDisplayHeroes::kCount; ++position) {
        getSlot(position)->setState(_chosen[position] != nullptr);
        if (_chosen[position]) showHead(*getSlot(position), *_chosen[position]);
    }
}

void KingChangDisplayHeroView::onHeroTap(const Ref<HeroVo>& hero) {
    // One upward flight at a time: taps in the list are dropped until the head arrives. Taking a
    // hero off does not set the flag.
    if (_isFlyingUp) return;
    if (const auto position = _chosen.positionOf(*hero)) return deselect(*position);
    select(hero);
}

void KingChangDisplayHeroView::select(const Ref<HeroVo>& hero) {
    // The position is taken at once, but the slot is drawn only when the head arrives. The tick in
    // the list does not wait, as refreshItems runs below.
    const std::optional<int> position = _chosen.add(hero);
    if (!position) return TipsController::get().showTips(kAllPositionsTaken);
    if (const auto cell = getCell(hero)) {
        _isFlyingUp = true;
        fly(*hero, centerOf(cell), centerOf(getSlot(*position)), whileAlive([this] {
            _isFlyingUp = false;
            refreshPositions();
        }));
    } else {
        // With no cell to fly from there is no arrival to wait for, so the slot is drawn now and
        // _isFlyingUp stays false.
        refreshPositions();
    }
    _list->refreshItems();
}

void KingChangDisplayHeroView::deselect(int position) {
    // Keeps the hero for the flight, since remove() empties the position. The position must be
    // taken when this is called.
    const Ref<HeroVo> hero = _chosen[position];
    _chosen.remove(position);
    Ref<Widget> target = getCell(hero);
    // When the hero's cell is not in the list, the head flies to the button of the hero's camp, or
    // failing that to the one for all camps.
    if (!target) target = CampFilter::getButton(*_camps, hero->getCamp());
    if (!target) target = CampFilter::getButton(*_camps, CAMP::Any);
    fly(*hero, centerOf(getSlot(position)), centerOf(target));
    _list->refreshItems();
    refreshPositions();
}

Ref<Widget> KingChangDisplayHeroView::addFloatingHead(const HeroVo& hero, Vec2 point) {
    const Ref<Widget> head = _list->getItemTemplate()->clone();
    getRoot()->addChild(head, 1);
    head->setVisible(true);
    head->find("img_select")->setVisible(false);
    head->setScreenPosition(point);
    showHead(*head, hero);
    return head;
}

void KingChangDisplayHeroView::fly(const HeroVo& hero, Vec2 from, Vec2 to, Callback<> onArrival) {
    // The head is a child of the root, so the screen point is converted into the root's
    // coordinates.
    std::vector<Ref<Action>> steps{act::moveTo(kFlySeconds, getRoot()->convertToNodeSpace(to))};
    if (onArrival) steps.push_back(act::call(std::move(onArrival)));
    // Comes last so that the head removes itself after the arrival callback has run.
    steps.push_back(act::removeSelf());
    addFloatingHead(hero, from)->runAction(act::sequence(std::move(steps)));
}

void KingChangDisplayHeroView::lift(int position, Vec2 point) {
    if (_chosen[position]) _draggedHead = addFloatingHead(*_chosen[position], point);
    // The slot only looks empty during the drag; _chosen still holds the hero, so an abandoned
    // move needs no undoing.
    getSlot(position)->setState(0);
}

void KingChangDisplayHeroView::drop(int position) {
    if (!_draggedHead) return;
    // The point must be read before the head is destroyed on the next line.
    const Vec2 point = _draggedHead->getScreenPosition();
    std::exchange(_draggedHead, nullptr)->destroy();
    for (int target = 0; target < KingDisplayHeroes::kCount; ++target)
        if (getSlot(target)->containsScreenPoint(point)) _chosen.swap(position, target);
    refreshPositions();
}
