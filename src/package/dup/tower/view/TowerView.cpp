/*
 * Draws a tower as one long list of rows and keeps the things around it in step: the player's
 * marker, the sky, the tries and the best three. The subclass supplies the state, the awards and
 * the requests through virtual methods. active() fills the rows before it scrolls to the current
 * floor. Later news comes in through refresh(), which ends a pending purchase, redraws and
 * schedules the return to that floor. Each move of the list leads to followScroll(), which places
 * the marker and the sky anew.
 */
#include "package/dup/tower/view/TowerView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropItem.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kPurchasesLeft{18013}, kAskToBuy{18014}, kNoPurchasesLeft{18016};

constexpr auto kFightMark = "txt_cn_star_tower_3.png", kClearedMark = "txt_cn_star_tower_1.png";
constexpr auto kSweepMark = "star_tower_16.png", kEntryEffect = "E66667_QM";

/// So many floors above the current one show what their first victory gives.
constexpr int kPreviewedFloors = 5;
constexpr double kPreviewScale = 0.6, kHeadScale = 0.5;
/// The current floor comes to rest that many rows above the lower edge.
constexpr int kRowsBelow = 2;
constexpr double kMarkerReturnSeconds = 0.5;
/// The sky moves more slowly than the tower.
constexpr double kSkySpeed = 0.2;

}  // namespace

void TowerView::bindFrameEvents() {
    bindHelpButton(find("btn_help"), _look.help);
    onClick("btn_add", &TowerView::buyTry);
    onClick(_marker, [this] { scrollToCurrent(kMarkerReturnSeconds); });
    for (const char* way : {"btn_rank", "wt_topThree"})
        onClick(way, [board = _look.board] { RankController::get().openRankViewByType(board); });
    bindEvent(_floors, WidgetEvent::ContainerMoved, &TowerView::followScroll);
}

void TowerView::addFrameEventHandlers() {
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, &TowerView::showTopThree);
}

void TowerView::active() {
    showTries();
    _floors->setRows(
        getFloorCount() + 2, [this](Widget& row, int index) { fillRow(row, index); }, ScrollPosition::Reset);
    PropHead::createHead(_marker->find("wt_head"), KingData::get().getHead(), {.scale = kHeadScale});
    showTopThree();
    scrollToCurrent(0);
    returnSoon();

    const Ref<SpineWidget> entry = Game().UIEffect.addSpineRo(*find("wt_effect"), kEntryEffect);
    entry->animation->registerOneLoopCompleteHandler(whileAlive([this] { removeEntryEffect(); }));
}

void TowerView::removeEntryEffect() {
    Game().UIEffect.removeSpine(*find("wt_effect"), kEntryEffect);
}

void TowerView::refresh() {
    _buying.end();
    showTries();
    refreshFloors();
    returnSoon();
}

// The floors.

void TowerView::fillRow(Widget& row, int index) {
    // With 100 floors there are 102 rows: index 0 gives 101, the roof, index 100 gives floor 1,
    // and index 101 gives 0, the base. showFloor() thus gets only numbers that have a floor.
    const int floor = getFloorCount() + 1 - index;
    const bool isFloor = floor >= 1 && floor <= getFloorCount();
    row.find("img_roof")->setVisible(floor > getFloorCount());
    row.find("img_base")->setVisible(floor == 0);
    const Ref<Widget> place = row.find("wt_floor");
    place->setVisible(isFloor);
    if (isFloor) showFloor(*place, floor);
}

void TowerView::showFloor(Widget& place, int floor) {
    const int current = getTower().getCurFloor();
    const bool isCurrent = floor == current, isLocked = floor > current;
    place.find<Label>("lab_floor")->setText(lang(TowerText::kFloor, floor));
    place.find("img_lock")->setVisible(isLocked);
    place.find("img_current")->setVisible(isCurrent);

    // Only the floor right below the current one is asked for a sweep text; without one it gets
    // the same mark as the other cleared floors.
    const std::optional<std::string> sweep = floor == current - 1 ? getSweepText(floor) : std::nullopt;
    const Ref<Widget> mark = place.find("img_state");
    mark->setVisible(!isLocked);
    mark->setPicture(isCurrent ? kFightMark : sweep ? kSweepMark : kClearedMark);
    mark->sizeToPicture();
    // The row may still be blinking from when it showed the current floor, so the action is
    // stopped and the alpha restored first.
    mark->stopAllActions();
    mark->setAlpha(1);
    if (isCurrent) mark->runAction(act::repeatForever(act::sequence(act::fadeOut(1), act::fadeIn(1))));
    place.find<Label>("rlab_sweep")->setText(sweep.value_or(""));

    const Ref<Widget> preview = place.find("wt_preview");
    const ItemCounts& awards = getFirstAwards(floor);
    // With floor 10 current, floors 11 to 15 qualify. The check for empty awards also guards
    // awards.front() below.
    preview->setVisible(isLocked && floor <= current + kPreviewedFloors && !awards.empty());
    if (preview->isVisible())
        PropItem::createItem(preview, awards.front(), {.scale = kPreviewScale}).setSwallowTouches(true);

    onClick(place.find("btn_floor"), [this, floor] { tapFloor(floor); });
    fillFloor(place, floor);
}

void TowerView::tapFloor(int floor) {
    if (floor > getTower().getCurFloor()) return TipsController::get().showTips(TowerText::kFloorLocked);
    openFloor(floor);
}

void TowerView::returnSoon() {
    refreshSoon(_look.returnDelay, &TowerView::onReturnDue);
}

void TowerView::onReturnDue() {
    scrollToCurrent(_look.returnSeconds);
    onReturned();
}

void TowerView::scrollToCurrent(double seconds) {
    // Say 6 rows fit and the current floor has index 91: the list scrolls to 91 - 6 + 2 = 87, so
    // rows 87 to 92 show and the floor has one row beneath it. Near the top the result can fall
    // below 0, hence the max.
    const int rowsInView = static_cast<int>(_floors->getHeight() / _floors->getItemSize().height);
    _floors->scrollToItem(std::max(0, indexOf(getTower().getCurFloor()) - rowsInView + kRowsBelow), seconds);
    followScroll();
}

Ref<Widget> TowerView::showFloorAtOnce(int floor) {
    if (!_floors->getItem(indexOf(floor))) _floors->scrollToItem(indexOf(floor));
    return _floors->getItem(indexOf(floor));
}

/// The head stays beside its floor, or at the edge beyond which that lies.
void TowerView::followScroll() {
    const double scrolled = _floors->getOffset().y, height = _floors->getHeight();
    // From the list's upper edge to the middle of the current row. Index 91, rows of 150 and an
    // offset of 13050 give 675; in a list 900 high the marker then goes to 225, counted from the
    // bottom.
    const double fromTop = (indexOf(getTower().getCurFloor()) + 0.5) * _floors->getItemSize().height - scrolled;
    const double half = _marker->getHeight() / 2;
    // std::clamp needs a lower bound that is not above the upper one, so the marker may not be
    // taller than the list.
    _marker->setPositionY(std::clamp(height - fromTop, half, height - half));

    const double tileHeight = _tiles.front()->getHeight();
    // An offset of 13050 moves the sky by 2610; with tiles 1000 high the first goes to 610 - 1000
    // = -390 and the next to 610. Through this wrap the same tiles serve the whole tower.
    double y = std::fmod(scrolled * kSkySpeed, tileHeight) - tileHeight;
    for (const Ref<Widget>& tile : _tiles) {
        tile->setPositionY(y);
        y += tileHeight;
    }
}

// What stands around them.

void TowerView::showTries() {
    const TowerVo& tower = getTower();
    find<Label>("lab_times")
        ->setText(fmt::format("{}/{}", tower.getTimes(), ConfigManager::getSystemParam(_look.freeTries)));
    find<Label>("lab_buyTimes")->setText(lang(kPurchasesLeft, tower.getBuyTimes()));
}

void TowerView::buyTry() {
    // No new question comes up while a purchase is under way. The mark is set only once the player
    // agrees, so a refused question leaves nothing to end.
    if (!_buying.checkOver()) return;
    if (getTower().getBuyTimes() <= 0) return TipsController::get().showTips(kNoPurchasesLeft);
    askForDiamonds(getTower().getBuyPrice(), whileAlive([this] {
                       if (_buying.begin(find("btn_add"))) reqBuyTry();
                   }),
                   {.question = kAskToBuy, .countsFirst = true});
}

void TowerView::showTopThree() {
    const auto best = RankController::get()
                          .getModel()
                          .getRankList(_look.board, RankSubtype::TopThree)
                          .value_or(RankModel::RankList{});
    find("lab_nobody")->setVisible(best.empty());
    for (int place = 0; const Ref<Widget>& row : findNumbered("wt_best")) {
        // `place` is raised here, so the first row reads best[0] and then gets common_3001.png.
        // Rows beyond the end of the list get null and are hidden.
        const Ref<RankInfoVo>* player = tryAt(best, place++);
        row->setVisible(player != nullptr);
        if (!player) continue;
        row->find("img_medal")->setPicture(fmt::format("common_{}.png", 3000 + place));
        row->find<Label>("lab_name")->setText((*player)->getTextByKey(RankAttrKey::PlayerName));
        row->find<Label>("lab_floor")
            ->setText(lang(TowerText::kFloor, (*player)->getValueByKey(RankAttrKey::TowerFloor)));
    }
}
