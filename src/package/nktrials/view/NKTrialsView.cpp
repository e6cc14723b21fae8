/*
 * Fills the entry screen of a trial and wires its buttons. The show methods read the shared trial
 * record or the rank model anew and overwrite their own widgets, so an event can rerun one part
 * without the rest. active draws all parts once; after that the global events redraw just what
 * their data touches. A tap on the start button passes a question about earlier passes and ends in
 * the formation screen, whose callback marks the run as started.
 */
#include "package/nktrials/view/NKTrialsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/dup/DupEvents.h"
#include "package/dup/endless/view/TrialParts.h"
#include "package/formation/FormationController.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/NKTrialsEvents.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/nktrials/model/NKTrialsDefine.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kStart{12016}, kStartAgain{12017}, kAskToStartAnyway{12065};
constexpr TextId kCampAndLevel{613511}, kHarderFrom{613539}, kHeroesNeeded{613512};
constexpr TextId kStartsAt{613514}, kPassedToday{613525}, kTimeLeft{48126}, kFloor{613541};
constexpr ParamId<int> kMostPassesPerDay{452};
constexpr ParamId<RuleSections> kRules{473};
/// From this count on, a start asks first.
constexpr int kPassesBeforeQuestion = 5;

NKTrialsController& trial() {
    return NKTrialsController::get();
}

// Needs the model to hold a record already, since the pointer is dereferenced without a null test.
const NKTrialsVo& record() {
    return *trial().getModel().getNKTrialVo();
}

void editLineUp() {
    // The start flag is set here, when the formation screen calls back, so merely opening that
    // screen leaves the record as it was. The lambda captures nothing and looks the record up when
    // it runs, so it does not depend on this view still existing.
    const FormationFightCallback onFight = detached([] {
        trial().getRecord()->setEndlessStart(true);
        fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    });
    // Without a row for the start floor, the camp condition goes out with a hero count of 0.
    const TrialCfg* floor = record().findWave(record().getStartId());
    FormationController::get().openFormationView2(
        Formation_Tab_Type::NKTrials, onFight, FormationCampCondition{record().getCamp(), floor ? floor->in_num : 0});
}

void start() {
    // Counts 0 to 4 go straight to the line-up; from 5 on, the line-up opens only through the
    // message's callback.
    if (record().getCurrentPass() < kPassesBeforeQuestion) return editLineUp();
    TipsController::get().openCustomTipsMessageView(lang(kAskToStartAnyway), detached([] { editLineUp(); }));
}

void askForSupport() {
    if (!Game().UI.getIsOpenUI(UI::NKTrialsSupportView)) trial().openNKTrialsSupportView();
}

/// The first floor that is harder than `level`; 0 for none.
int findHarderFloor(int level) {
    // Ids are tried from 1 until findWave returns null, so floors must be numbered without gaps: a
    // missing id ends the search. With levels 1, 1, 2 on floors 1 to 3, level 1 gives 3 and level
    // 2 gives 0.
    for (int id = 1; const TrialCfg* floor = record().findWave(id); ++id)
        if (floor->level > level) return id;
    return 0;
}

}  // namespace

std::string NKTrialsView::getPanelBg() const {
    return PathUtil::getJpgPath("NKTrialsViewBG_1");
}

void NKTrialsView::bindAllEvents() {
    onClick("btn_friend", [] { askForSupport(); });
    onClick("btn_start", [] { start(); });
    onClick("btn_rankDetail", [] { TrialParts::openRanking(trial(), UI::NKTrialsRankMasterView); });
    onClick("btn_nextCamp", [] { trial().openNKTrialsPreviewView(); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_awardDetail", [] { trial().reqJzTrialAwardDetail(); });
}

void NKTrialsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, &NKTrialsView::showTopThree);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &NKTrialsView::showOwnRank);
    addGlobalEventHandler(Event::JzTrialGetAward, &NKTrialsView::showFirstPass);
    addGlobalEventHandlers(&NKTrialsView::showButtons, Event::JzTrialDispatchHero, Event::JzTrialFriendSupportUpdate,
                           Event::JzTrialFriendSupportPanel);
    // The ranking parts are left out because they draw on the rank model, which has events of its
    // own above.
    addGlobalEventHandler(Event::JzTrialInfo, [this] {
        showHeader();
        showButtons();
        showFirstPass();
    });
}

void NKTrialsView::active() {
    showHeader();
    showTopThree();
    showOwnRank();
    showFirstPass();
    showButtons();
}

void NKTrialsView::showHeader() {
    const TrialCfg* first = record().findWave(record().getStartId());
    // With no row for the start floor, both labels keep the text they had.
    if (!first) return;
    const std::string camp = HeroDefine::CAMP_NAME2(record().getCamp());
    std::string line = lang(kCampAndLevel, camp, NKTrialsDefine::getLevelName(first->level));
    // A non-zero id comes from a row that findWave has just returned, so the same lookup can be
    // dereferenced here.
    if (const int harder = findHarderFloor(first->level))
        line += lang(kHarderFrom, harder, NKTrialsDefine::getLevelName(record().findWave(harder)->level));
    find<Label>("lab_level")->setText(lang(CommonText::kAlignCenter, line));
    find<Label>("lab_heroes")->setText(lang(CommonText::kAlignCenter, lang(kHeroesNeeded, first->in_num, camp)));
}

void NKTrialsView::showTopThree() {
    const auto best = RankController::get().getModel().getRankList(trial().getRankType(), RankSubtype::TopThree);
    // When the model has no list yet, an empty one is drawn in its place.
    TrialParts::showTopThree(*getRoot(), best.value_or(RankModel::RankList()),
                             [](Amount floor) { return lang(kFloor, floor); });
}

void NKTrialsView::showOwnRank() {
    const Ref<RankInfoVo> own = RankController::get().getModel().getMyRankInfoVo(trial().getRankType());
    // Rank 0 stands for a player without rank information.
    TrialParts::showOwnRank(*getRoot(), trial(), own ? own->getRank() : 0);
}

void NKTrialsView::showFirstPass() {
    find<Label>("blab_record")->setText(record().getMaxPassId());
    // Has to follow setText, so that the row is arranged with the new text.
    find("wt_record")->restack();
    TrialParts::showFirstPass(*find("wt_firstPass"), trial());
}

void NKTrialsView::showButtons() {
    const auto startButton = find<Button>("btn_start");
    startButton->setText(lang(record().getCurrentPass() == 0 ? kStart : kStartAgain));
    // The caption above goes by the current pass count, but this limit goes by today's. With a
    // limit of 3, the button works at 0 to 2 passes and is disabled at 3.
    setWidgetEnabled(startButton, record().getTodayPassNum() < ConfigManager::getSystemParam(kMostPassesPerDay));
    find<Label>("lab_startFloor")->setText(lang(kStartsAt, record().getStartId()));
    find<Label>("lab_todayPass")->setText(lang(kPassedToday, record().getTodayPassNum()));
    // Worked out anew at each call; no timer is started here, so the label moves on when
    // showButtons runs again.
    find<Label>("lab_timeLeft")
        ->setText(lang(kTimeLeft, TimeUtil::getRemainTime3(secondsUntil(record().getEndTime()))));
    find("lab_dailyDone")->setVisible(record().hasAllDailyAwards());
    UIUtil::setRedDocVisible(find("btn_friend"), record().checkDispatchState());
    UIUtil::setRedDocVisible(startButton, record().awaitsFirstRun());
    TrialParts::showSupport(*getRoot(), record());
}
