/*
 * Runs a screen with two pages behind two tabs, the regular season and the king tier. Choosing a
 * tab sets _page and calls drawPage, which draws the regular page at once but only sends a request
 * for the king page, whose panel appears when its answer comes. Until then _shownPanel differs
 * from _page, and the red dots take account of that. Incoming season data redraws the current page
 * or moves to the one the model names.
 */
#include "package/uncommonstep/view/UncommonStepView.h"

#include "core/CoreEvents.h"
#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/task/TaskEvents.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/KingPage.h"
#include "package/uncommonstep/view/SeasonPage.h"

namespace {

constexpr TextId kSeason{31002};

UncommonStepController& controller() {
    return UncommonStepController::get();
}

UncommonStepModel& season() {
    return controller().getModel();
}

// Used for showing a ground and for releasing it in deactive, so that both work with the same
// path.
std::string groundOf(UncommonStepDefine::MATCH_TYPE page) {
    return page == UncommonStepDefine::MATCH_TYPE::KING ? PathUtil::getPngPath("big_bg77")
                                                        : PathUtil::getBattleBg(10010);
}

}  // namespace

std::string UncommonStepView::getPanelBg() const {
    return groundOf(MATCH_TYPE::CONVENTION);
}

void UncommonStepView::bindAllEvents() {
    // Both parts are used without a null check by the event handlers and by drawPage, so they have
    // to be made before any of those run.
    _season = makePart<SeasonPage>(find("wt_normalPanel"));
    _king = makePart<KingPage>(find("wt_kingMatchNode"));
    onClick("btn_goto", [this] { choosePage(MATCH_TYPE::CONVENTION); });
}

void UncommonStepView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateSeasonData, &UncommonStepView::onSeasonData);
    addGlobalEventHandler(Event::UpdateUncommonStepBuyCount, [this] { _season->showCounts(); });
    addGlobalEventHandlers([] { controller().reqGetCfdwsRegularSeasonInfo(); }, Event::UNCOMMON_STEP_OPEN_VIEW,
                           // After a lost link, which empties the season.
                           Event::GAME_START);
    addGlobalEventHandler(Event::King_UncommonStep, &UncommonStepView::onKingInfo);
    addGlobalEventHandler(Event::KingUncommonStepFightTime, [this] { _king->showAllowance(); });
    addGlobalEventHandler(Event::RefreshKingUncommonStepPlayer, [this] { _king->showOpponents(); });
    addGlobalEventHandlers(&UncommonStepView::showRedDots, Event::KingUncommonStepRedDoc, Event::TASK_LIST_UPDATE);
}

void UncommonStepView::active(const UncommonStepArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // onKingInfo starts the timer only while this is 0, so a handle left from an earlier opening
    // would keep it from starting.
    _clock = 0;
    // The regular panel comes first, whichever page was asked for, and stays until a king answer
    // replaces it.
    showPanel(MATCH_TYPE::CONVENTION);
    showBanner();
    controller().reqGetCfdwsRegularSeasonInfo();
    // Pages count from 1 and tabs from 0: page 2 starts at tab 1, and the callback turns tab 1
    // back into page 2.
    _tabs->show({.start = static_cast<int>(args.page) - 1, .onChosen = whileAlive([this](int tab) {
                                                               _page = MATCH_TYPE{tab + 1};
                                                               drawPage();
                                                           })});
}

void UncommonStepView::deactive() {
    _king->close();
    // Either ground may have been loaded while the screen was open, so both are dropped from the
    // cache.
    for (const MATCH_TYPE page : {MATCH_TYPE::CONVENTION, MATCH_TYPE::KING})
        TextureCache::get().removeTexture(groundOf(page));
}

void UncommonStepView::choosePage(MATCH_TYPE page) {
    // _page is not set here; the callback of the tabs does that and draws the page.
    _tabs->choose(static_cast<int>(page) - 1);
}

void UncommonStepView::drawPage() {
    // For the king tier, tryReBattle goes first. If it returns true, no request is sent and the
    // panel stays as it is.
    if (_page == MATCH_TYPE::CONVENTION) {
        showPanel(_page);
        _season->show();
    } else if (!BattleController::get().tryReBattle(BATTLE_TYPE::KingUncommonStep)) {
        // The page shows when the answer comes.
        controller().reqGetZzdwsInfo();
    }
    showRedDots();
}

void UncommonStepView::showPanel(MATCH_TYPE page) {
    _shownPanel = page;
    const bool isKing = page == MATCH_TYPE::KING;
    find("wt_normalPanel")->setVisible(!isKing);
    find("wt_kingMatchNode")->setVisible(isKing);
    setPanelBg(groundOf(page));
}

void UncommonStepView::onSeasonData() {
    showBanner();
    // The model's page counts only for the first data after entering. The flag is cleared next, so
    // later updates leave the player on the page he has chosen.
    const MATCH_TYPE page = season().isOpenByEnter() ? season().getOpenUncommonState() : _page;
    season().setOpenWay(false);
    page == _page ? drawPage() : choosePage(page);
}

void UncommonStepView::onKingInfo() {
    // The player may have gone back to the regular tab before the answer came; then only the red
    // dots change.
    if (_page == MATCH_TYPE::KING) {
        showPanel(_page);
        _king->show();
        // One timer serves the whole opening. It runs on when the other tab is chosen, so each
        // tick says whether the king panel is on show.
        if (!_clock) _clock = setTimer(1, [this] { _king->tick(_shownPanel == MATCH_TYPE::KING); });
    }
    showRedDots();
}

void UncommonStepView::showBanner() {
    const auto dayOf = [](Timestamp time) { return TimeUtil::getMDByTime11(time); };
    // Before the season data has come the number is 0, and both labels stay blank.
    const bool isKnown = season().getSeason() > 0;
    find<RichLabel>("rlab_startTime")
        ->setText(isKnown ? lang(CommonText::kAlignCenter, lang(kSeason, season().getSeason(), season().getAreaName(),
                                                                dayOf(season().getUncommonStepBeginTime()),
                                                                dayOf(season().getUncommonStepEndTime())))
                          : "");
    find<RichLabel>("rlab1")->setText(isKnown ? lang(CommonText::kAlignCenter, season().getOffTimeStr()) : "");
}

void UncommonStepView::showRedDots() {
    const bool hasCourseAward = season().isShowUncommonExperienceRed();
    _tabs->setRedDot(0, hasCourseAward && _page != MATCH_TYPE::CONVENTION);
    // This asks for the shown panel, not the chosen page, so the dot stays on while the king
    // answer is awaited.
    _tabs->setRedDot(1, season().isShowKingUncommonRed() && _shownPanel != MATCH_TYPE::KING);
    UIUtil::setRedDocVisible(find("btn_experience"), hasCourseAward);
    UIUtil::setRedDocVisible(find("btn_seasonLegend"), season().getKingUncommonStepVo().getGiveThumbsRedDoc());
}
