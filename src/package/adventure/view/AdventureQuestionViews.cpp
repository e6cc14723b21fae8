/*
 * Shows questions on grid cells and handles their answers. showQuestion() stores the grid and
 * question and lists the options; a tap goes through answer() to the server, and the grid update
 * that comes back redraws the options with marks. After a short delay onJudged() decides what
 * follows: the base class closes the screen, while the quiz goes on with its next question until
 * the grid is completed.
 */
#include "package/adventure/view/AdventureQuestionViews.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kProgress{30053};
constexpr int kHeroExpTid = 22;
constexpr double kMarkTime = 0.8;
// The values are passed to setState() as they are, so their order must match the states of
// "sc_mark" in the layout.
enum AnswerMark { kRight, kWrong, kUnmarked };

// A missing parameter reads as 0, which the callers take to mean "not set".
int getNumber(const AdventureGridInfoVo& grid, EventParamKey key) {
    return static_cast<int>(grid.getEventParamValueByKey(key).value_or(0));
}

AnswerMark getMark(const AdventureGridInfoVo& grid, int option) {
    const int right = getNumber(grid, EventParamKey::RightOption);
    if (right == 0) return kUnmarked;
    // The right option is tested first, so a correct choice is never marked wrong. With 2 right
    // and 3 chosen, row 2 gets kRight, row 3 kWrong and the rest stay unmarked.
    return option == right ? kRight : option == getNumber(grid, EventParamKey::Option) ? kWrong : kUnmarked;
}

}  // namespace

void AdventureAnswerStartView::active(const Ref<AdventureGridInfoVo>& grid) {
    onClick("btn_start", [this, grid] {
        Game().UI.openUI(UI::AdventureAnswerView, grid);
        close();
    });
}

void AdventureQuestionView::addFrameEventHandlers() {
    addGlobalEventHandler(Event::ADVENTURE_GRID_INFO_UPDATE, &AdventureQuestionView::onGridUpdate);
}

void AdventureQuestionView::showQuestion(const Ref<AdventureGridInfoVo>& grid) {
    _grid = grid;
    _questionId = getNumber(*grid, EventParamKey::AnswerId);
    const auto question = ConfigManager::getAdventureAnswerCfg(_questionId);
    // A question missing from the tables leaves the text empty instead of keeping the last one.
    find<Label>("rlab_question")->setText(question ? question->question : "");
    showOptions();
}

// Runs twice for each question: unmarked when it is asked, and again after the judgement to bring
// in the marks.
void AdventureQuestionView::showOptions() {
    find<List>("pgv_option")
        ->setItems(AdventureController::get().getModel().getOptionList(_questionId),
                   [this](Widget& row, const AdventureOption& option) { fillOption(row, option); });
}

void AdventureQuestionView::fillOption(Widget& row, const AdventureOption& option) {
    row.find<Label>("lab_option")->setText(option.cfg->content);
    row.find<StateContainer>("sc_mark")->setState(getMark(*_grid, option.index));
    onClick(row, [this, option] { answer(option); });
}

void AdventureQuestionView::answer(const AdventureOption& option) {
    // Taps are ignored while an answer is on its way and while the marks are shown.
    if (_isJudged || _answering.isUnderWay()) return;
    // An option may cost coins; having exactly its price is enough.
    if (option.cfg->cost_coin > KingData::get().getCoin())
        return TipsController::get().showTips(CommonText::kNotEnoughCoins);
    if (_answering.begin())
        AdventureController::get().reqAdventureGridOperate(_grid->getGridId(), EventParamKey::Option, option.index);
}

void AdventureQuestionView::onGridUpdate(const Ref<AdventureGridInfoVo>& grid) {
    // Any update of this cell counts as the judgement of the answer. Further ones are dropped
    // until the marks have been seen.
    if (!isShow() || !_grid || grid->getGridId() != _grid->getGridId() || _isJudged) return;
    _answering.end();
    _isJudged = true;
    showOptions();
    delayCallback(kMarkTime, [this] {
        // Cleared before onJudged(), because that may put up the next question, which must accept
        // taps again.
        _isJudged = false;
        onJudged();
    });
}

void AdventureAnswerView::active(const Ref<AdventureGridInfoVo>& grid) {
    // An answer that came after the quiz was closed says nothing of the next question.
    grid->resetRightOptionParam();
    // Has to come before showAward(), which reads the grid that is stored here.
    showQuestion(grid);
    showAward();
}

void AdventureAnswerView::onJudged() {
    if (getGrid()->getState() == GridState::Completed) return close();
    // The same grid record now carries the next question, so starting over with it is enough.
    active(getGrid());
}

void AdventureAnswerView::showAward() {
    const AdventureGridInfoVo& grid = *getGrid();
    const AdventureRules::QuizProgress progress{getNumber(grid, EventParamKey::CurAnswer),
                                                getNumber(grid, EventParamKey::RightAnswerNum),
                                                getNumber(grid, EventParamKey::AnswerTotalNum)};
    // The progress stays blank unless both numbers are known.
    find<Label>("lab_progress")
        ->setText(progress.question > 0 && progress.questionCount > 0
                      ? lang(kProgress, progress.question, progress.questionCount)
                      : "");

    const AdventureInfoVo* info = AdventureController::get().getModel().getAdventureInfoVo();
    const auto floor = ConfigManager::getAdventureFloorCfg(info ? info->floor : 0);
    // Without an entry for the floor the award labels keep what they showed before.
    if (!floor) return;
    find<Label>("lab_coin")->setText(AdventureRules::getQuizReward(floor->brains_coin, progress));
    find<Label>("lab_exp")->setText(AdventureRules::getQuizReward(floor->brains_hero_exp, progress));
    // Lists the floor's full amounts, while the two labels above show what getQuizReward() makes
    // of them for the current progress.
    showAwards(find("wt_awards"), {{Holdings::kCoinTid, floor->brains_coin}, {kHeroExpTid, floor->brains_hero_exp}});
}

void AdventureMysteryEventView::active(const Ref<AdventureGridInfoVo>& grid) {
    // Every type other than Mystery1 gets the second picture; the map opens this screen for the
    // two mystery types only.
    find("img_event")
        ->setPicture(PathUtil::getPngPath(grid->getEventType() == EventType::Mystery1 ? "bigbg_88" : "bigbg_89"));
    showQuestion(grid);
}
