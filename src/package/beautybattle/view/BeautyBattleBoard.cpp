/*
 * Draws the contest's map, either its areas or the stage of the final, and decides what a tap on
 * an area leads to. buildBoard() sets up the nodes for the current phase, and onAreaInfo() stores
 * the server's areas in _info, from which the areas are drawn and looked up. A return to an area
 * that is asked for before _info exists is remembered in _isReturning and carried out when the
 * info arrives.
 */
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ActivityBeautyBattleView.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/Figures.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

// The areas of the map, and the stage of the final.

namespace {

constexpr TextId kAreaClosed{614623}, kFinalAhead{614666}, kOwnScore{614625};
constexpr auto kSwords = "E10025_QM", kFire = "E24_QM", kFinalGlow = "E55030_QM";

constexpr double kScrollDelay = 0.01;
constexpr double kFloatSeconds = 0.7, kFloatHeight = 13;
/// The fires of the final burn where the last areas were.
constexpr std::size_t kFirstFire = 8;
constexpr double kFireRise = 10;

/// What an area's state means while it can be played for, and once it is over.
constexpr int kInPlay = 1, kClosed = 2;
/// The pictures of a closed area and of the first camp's flag; the second camp's is the next.
constexpr int kClosedPicture = 44, kFirstFlag = 13;

}  // namespace

void ActivityBeautyBattleView::buildBoard() {
    const bool isFinal = _phase == ContestPhase::Final;
    for (const Ref<Widget>& node : _areas) node->setVisible(_phase == ContestPhase::Areas);
    // The list is emptied as its fires are destroyed, so a further call can't destroy them twice.
    for (const Ref<SpineAnimationRo>& fire : std::exchange(_fires, {})) fire->destroy();
    // The float moves by relative steps. Stopped halfway, it leaves the icon off its place, and
    // without the reset each rebuild could start from a shifted position.
    _finalIcon->stopAllActions();
    _finalIcon->setPosition(_finalPlace);
    _final->setVisible(isFinal && _stage != ContestStage::Finished);
    if (_final->isVisible()) showFinal();
    showAreas();
}

void ActivityBeautyBattleView::showFinal() {
    // It stands between the lands of the camps, where a narrow display would cut it off.
    _map->scrollTo({_map->getMaxOffset().x / 2, 0});
    _finalIcon->runAction(act::repeatForever(
        act::sequence(act::moveBy(kFloatSeconds, {0, kFloatHeight}), act::moveBy(kFloatSeconds, {0, -kFloatHeight}))));
    if (!getSkin().isCurrent) {
        Game().UIEffect.addSpineRo(*_final, kFinalGlow, {.offset = {10, 10}, .loop = true});
        Game().UIEffect.addSpineRo(*_final, kSwords, {.offset = {0, 10}, .loop = true});
        return;
    }
    const Ref<Widget> layer = find("wt_fires");
    // Fires take the places from index 8 on. With ten area nodes these are 8 and 9; with eight or
    // fewer there are none. The nodes are hidden during the final but still give their positions.
    for (std::size_t place = kFirstFire; place < _areas.size(); ++place)
        _fires.push_back(
            addSpineToNode(*layer, kFire, {.position = _areas[place]->getPosition() + Vec2{0, kFireRise}}));
}

// The position in this list is also the index into _areas: the ordinary area with the lowest id
// goes to the first node. Empty until the first info arrives.
std::vector<ContestArea> ActivityBeautyBattleView::getOrdinaryAreas() const {
    if (!_info) return {};
    return sortedBy(
        filtered(_info->areas, [](const ContestArea& area) { return area.type == ContestAreaType::Ordinary; }),
        &ContestArea::id);
}

// Searches areas of every type, not just the ordinary ones. The pointer leads into _info, so don't
// keep it beyond the next onAreaInfo().
const ContestArea* ActivityBeautyBattleView::findArea(int areaId) const {
    return _info ? findBy(_info->areas, &ContestArea::id, areaId) : nullptr;
}

void ActivityBeautyBattleView::onAreaInfo(const SC_BEAUTY_BATTLE_AREA_INFO& info) {
    // Stored before anything is drawn, since showAreas() and returnToArea() read _info and not the
    // parameter.
    _info = info;
    const auto counts = findNumbered<Label>("lab_camp");
    for (int camp = 0; camp < std::ssize(counts); ++camp) counts[camp]->setText(atOr(info.counts, camp));
    find<Label>("lab_score")->setText(lang(kOwnScore, info.source));
    showAreas();
    // The second camp's land is at the far end.
    if (info.playerTeam == 2 && !_final->isVisible())
        delayCallback(kScrollDelay, [this] { _map->scrollTo({_map->getMaxOffset().x, 0}); });
    refresh();
    if (_isReturning) returnToArea();
}

void ActivityBeautyBattleView::showAreas() {
    const auto areas = getOrdinaryAreas();
    // With fewer areas than nodes, the nodes left over keep the look they have.
    for (int place = 0; place < std::ssize(_areas); ++place)
        if (const ContestArea* area = tryAt(areas, place)) showArea(*_areas[place], *area);
}

// Reads _info without a check. That holds because showAreas() takes its areas from
// getOrdinaryAreas(), which gives none without _info.
void ActivityBeautyBattleView::showArea(Widget& node, const ContestArea& area) {
    const ContestSkin& skin = getSkin();
    const BeautyBattleData* data = contestData();
    const bool canVote = skin.isCurrent && _phase == ContestPhase::Areas && _stage == ContestStage::Vote && data &&
                         data->info.voteTimes > 0 && area.state != kClosed;
    node.find("img_vote")->setVisible(canVote);
    const auto most = node.find<Label>("lab_most");
    most->setVisible(_stage == ContestStage::Fight && area.id == _info->maxId);
    most->setText(reworded("票数最高"));

    // A camp's hold counts for more than the closed state. Team 2 with state 2 shows picture 13 +
    // 2 - 1 = 14 at the skin's flag height, while team 0 with state 2 shows picture 44 at height
    // 0.
    const bool isHeld = area.team == 1 || area.team == 2, isClosed = !isHeld && area.state == kClosed;
    const Ref<Widget> flag = node.find("img_flag");
    flag->setPicture(isHeld ? skin.icon(kFirstFlag + area.team - 1) : isClosed ? skin.icon(kClosedPicture) : "");
    if (isHeld || isClosed) flag->sizeToPicture();
    flag->setPositionY(isClosed ? 0 : skin.flagHeight);

    Widget& ground = skin.isCurrent ? *flag : *node.find("btn_area");
    // The same node is drawn again with each info, so the old swords go first. Otherwise they
    // would stay on an area that is no longer in play.
    Game().UIEffect.removeSpine(ground, kSwords);
    if (area.state != kInPlay) return;
    // Only a held area raises the swords. With a swordsHeight of 20 and a ground 60 high, the
    // offset is 20 - 30 = -10; without a holder it is -30.
    const double height = isHeld ? skin.swordsHeight : 0;
    Game().UIEffect.addSpineRo(ground, kSwords, {.offset = {0, height - ground.getHeight() / 2}, .loop = true});
}

void ActivityBeautyBattleView::onArea(int areaId) {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    // In the final the id isn't looked up among the areas but handed straight on.
    if (_phase == ContestPhase::Final) {
        if (_stage == ContestStage::BeforeFinal) return TipsController::get().showTips(kFinalAhead);
        return contest().openBeautyBattlePvpView(areaId);
    }
    const ContestArea* area = findArea(areaId);
    if (!area) return;
    // Comes before the vote check, so a closed area gives the tip even while voting is on.
    if (area->state == kClosed) return TipsController::get().showTips(kAreaClosed);
    if (_stage == ContestStage::Vote) return contest().openBeautyBattleVoteView(areaId);
    BattleController& battles = BattleController::get();
    // A tap on the player's own stage during battle time goes straight into the battle; other
    // areas, or other times, open the area's screen.
    if (areaId == data->pveStageId && battles.getIsInBattleTime(BATTLE_TYPE::YunyingBeautyBattle))
        return battles.reqStartBattle(BATTLE_TYPE::YunyingBeautyBattle);
    contest().openBeautyBattlePveView(areaId);
}

void ActivityBeautyBattleView::returnToArea() {
    // Without _info this only sets the mark, and onAreaInfo() calls again. By then _info is set,
    // so the mark is cleared and later infos don't open the area once more.
    _isReturning = !_info;
    if (_info && contestData()) onArea(contestData()->pveStageId);
}
