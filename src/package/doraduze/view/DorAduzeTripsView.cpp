/*
 * Plays the march of the player's troop over a scrolling road and lists what it met on the way.
 * active() asks for the log, and the answer comes back through onLog, which keeps it for the clock
 * and the claim. createFigures only queues the heroes, and onUpdate then draws them a few frames
 * apart. A figure is thus either in _queue and undrawn, or in _figures, drawn and in need of
 * destroyRo.
 */
#include "package/doraduze/view/DorAduzeTripsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/common/CommonTexts.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kNothingToClaim{52087}, kOver{52088}, kMarching{52089}, kQuiet{52123};

constexpr int kRoad = 10004;
constexpr int kPlacingFrames = 5, kMostDots = 3;
constexpr double kFigureScale = 0.6, kScrollDelay = 0.067;

DorAduzeController& controller() {
    return DorAduzeController::get();
}

bool isMarching() {
    return controller().getModel().getDorAduzeVo().is(DorAduzeDefine::Stage::March);
}

void fillEntry(Widget& row, const DorAduzeTripsVo& entry) {
    const auto [time, content] = entry.getContentStr();
    row.find<RichLabel>("rlab_time")->setText(time);
    row.find<RichLabel>("rlab_content")->setText(content);
}

}  // namespace

void DorAduzeTripsView::bindAllEvents() {
    onClick("btn_claim", &DorAduzeTripsView::claim);
}

void DorAduzeTripsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_Trips_Info, &DorAduzeTripsView::onLog);
    // The answer to this request runs through onLog, so the claim button follows the new is_get as
    // well.
    addGlobalEventHandler(Event::Update_DorAduze_RedList, [] { controller().reqHappyEncounterLog(); });
}

void DorAduzeTripsView::active() {
    _back.show(PathUtil::getOnHookBg(kRoad));
    _front.show(PathUtil::getOnHookFg(kRoad));
    createFigures();
    enableUpdate(true);
    controller().reqHappyEncounterLog();
}

void DorAduzeTripsView::deactive() {
    enableUpdate(false);
    _queue.clear();
    // The exchange empties _figures before the first figure is destroyed, so the list never holds
    // a destroyed one. Figures still in the queue have had no createRoInUI and are just dropped.
    for (const Ref<HeroBattleSo>& figure : std::exchange(_figures, {})) figure->destroyRo();
}

void DorAduzeTripsView::onUpdate(double delta) {
    _back.scroll();
    _front.scroll();
    // One hero every fifth frame spreads the cost of drawing. Counted from 0, six heroes come on
    // frames 0, 5, 10, 15, 20 and 25.
    if (_frame++ % kPlacingFrames == 0) placeNext();
    for (const Ref<HeroBattleSo>& figure : _figures) figure->update(delta);
}

void DorAduzeTripsView::createFigures() {
    const auto lineUp = FormationController::get().getModel().getFormationByType(Formation_Type::DorAduze);
    if (!lineUp) return;
    for (const auto& [cell, hero] : lineUp->getHeroVoDic()) {
        // Alternates do not march. The others stand where the widget of their cell is, so cell 3
        // takes the position of wt_cell3.
        if (FormationDefine::getIsAlternatePos(cell)) continue;
        const auto unit = HeroBattleVo::createVo({.id = cell,
                                                  .pos = cell,
                                                  .position = find(fmt::format("wt_cell{}", cell))->getPosition(),
                                                  .tid = hero->getTid(),
                                                  .fashionId = hero->getFashionId(),
                                                  .star = hero->getStar(),
                                                  .fashionLv = hero->getFashionLv()});
        unit->setHp(100);
        _queue.push_back(make<HeroBattleSo>(unit));
    }
}

void DorAduzeTripsView::placeNext() {
    if (_queue.empty()) return;
    const Ref<HeroBattleSo> figure = _queue.front();
    _queue.pop_front();
    figure->createRoInUI(find("wt_figures"), kFigureScale);
    figure->show();
    figure->playRun();
    _figures.push_back(figure);
}

void DorAduzeTripsView::onLog(const SC_GET_HZ_HAPPY_ENCOUNTER_LOG& log) {
    _log = log;
    // Oldest first, so that the jump to the bottom shows the newest entry. Being stable, the sort
    // leaves entries with the same timestamp in the order in which they came.
    std::ranges::stable_sort(_log.list, {}, &DorAduzeTripsVo::timestamp);
    const auto entries = find<ListBox>("lv_log");
    entries->setItems(_log.list, &fillEntry);
    delayCallback(kScrollDelay, [entries] { entries->jumpToBottom(); });
    find("wt_empty")->setVisible(_log.list.empty());
    find("btn_claim")->setGray(_log.is_get == 0);
    // Each log starts the clock anew, so the old timer has to go first. Otherwise every answer
    // would add a timer and the dots would run faster.
    killTimer(std::exchange(_clock, 0));
    // Only the time of a march and the dots of an empty log change by the second. In the other
    // case the one call below writes the final text.
    if (isMarching() || _log.list.empty()) _clock = setTimer(1, &DorAduzeTripsView::showClock);
    showClock();
}

void DorAduzeTripsView::showClock() {
    const std::string text =
        isMarching() ? lang(kMarching, TimeUtil::getRemainTime15(secondsSince(_log.start_time))) : lang(kOver);
    find<RichLabel>("rlab_state")->setText(lang(CommonText::kAlignCenter, text));
    if (!_log.list.empty()) return;
    // _dots counts modulo 4, so the line ends in 0, 1, 2, 3 and then 0 dots again.
    find<Label>("lab_empty")->setText(lang(kQuiet) + std::string(_dots, '.'));
    _dots = (_dots + 1) % (kMostDots + 1);
}

void DorAduzeTripsView::claim() const {
    // Checks is_get itself and does not rely on the grey button: at 0 the tap brings a toast, and
    // no request goes out.
    if (_log.is_get == 0) return TipsController::get().showTips(kNothingToClaim);
    controller().reqHzHappyEncounterReward();
}
