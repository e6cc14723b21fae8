/*
 * Keeps the labels, buttons, red dots and notices of the stage screen in step with the player's
 * progress. refreshView() runs on opening and when idle info changes; narrower events call just
 * the refresh that concerns them. Taps go out as global events or calls to other features'
 * controllers. The order within a refresh matters where one widget's place depends on whether
 * another is visible. A small second view shows the world level.
 */
#include "package/onhook/view/OnHookTopView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/ActivityOnlineEvents.h"
#include "package/battle/BattleScreens.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guide/GuideEvents.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkEvents.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/TimedNotice.h"
#include "package/rank/RankEvents.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"
#include "package/voyage/VoyageController.h"
#include "package/voyage/VoyageEvents.h"
#include "package/voyage/model/VoyageModel.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kStageNumber{280}, kVoyageIsClosed{522}, kWorldLevel{11639};
// The player levels that open these.
constexpr ParamId<int> kVoyageLevel{36}, kRankLevel{169}, kWorldButtonLevel{257};
/// The excursion shows beyond this stage.
constexpr ParamId<int> kExcursionStage{351};

constexpr Vec2 kExcursionBesideReward{205, 170}, kExcursionAlone{83, 252};

OnHookModel& stages() {
    return OnHookController::get().getModel();
}

// The limit is included: with a parameter of 30, level 30 is enough.
bool hasReached(ParamId<int> level) {
    return KingData::get().getLevel() >= ConfigManager::getSystemParam(level);
}

}  // namespace

void OnHookTopView::bindAllEvents() {
    const auto fires = [this](std::string_view button, const EventKey<>& event) {
        // The handler keeps a reference to the event key, not a copy, so this suits only keys that
        // outlive the view, such as the constants passed below.
        onClick(button, [&event] { fireGlobalEvent(event); });
    };
    fires("btn_map", Event::ON_HOOK_OPEN_DESC_VIEW);
    fires("btn_rank", Event::RANK_OPEN_DRAMA_VIEW);
    fires("btn_award", Event::ON_HOOK_OPEN_AWARD_VIEW);
    fires("btn_vedio", Event::ON_HOOK_OPEN_VIDEO_VIEW);
    fires("btn_world", Event::ON_HOOK_OPEN_WORLD_LEVEL_VIEW);
    onClick("btn_task", [] { fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = LinkId::TaskDaily}); });
    onClick(_voyage, &OnHookTopView::openVoyage);
    onClick(_excursion, [] { openExcursion(); });
    onClick(_timeReward, [] { ActivityOnlineController::get().openOnlineAwardView(); });
    onClick(_extraAward, [] { previewExtraAward(); });
    onClick("btn_pass_award", [] { claimExtraAward(); });
}

void OnHookTopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ON_HOOK_INFO_UPDATE, &OnHookTopView::refreshView);
    // The player's level decides whether the rank and world buttons show, so they are looked at
    // again here along with the voyage.
    addGlobalEventHandler(Event::UPDATE_LEVEL, [this] {
        refreshVoyage();
        refreshLevelButtons();
    });
    addGlobalEventHandler(Event::UPDATE_KING_VOYAGE, &OnHookTopView::refreshVoyage);
    // Whichever of these events comes, the dots are worked out together from the models, so a
    // handler need not know what has changed.
    addGlobalEventHandlers(&OnHookTopView::refreshRedDots, Event::VOYAGE_TASK_UPDATE, Event::ON_HOOK_AWARD_STATE_UPDATE,
                           Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE, Event::TASK_AWARD_STATE_UPDATE,
                           Event::EXCURSION_RED_PT_UPDATE);
    addGlobalEventHandler(Event::UPDATE_EXTRA_AWARD, &OnHookTopView::refreshExtraAward);
    // The event comes for other views too, hence the test of the name. The hint waits until the
    // victory screen has gone.
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& closed) {
        if (closed.name == UI::BattleSuccView) showExtraAwardHint();
    });
    addGlobalEventHandler(Event::SHOW_NOTICE_GUIDE, &OnHookTopView::checkVoyageNotice);
    addGlobalEventHandler(Event::STORY_PASS_END, &OnHookTopView::onStoryPassEnd);
    addGlobalEventHandlers(&OnHookTopView::refreshOnlineAward, Event::UpdateOnlineAwardGetTime,
                           Event::UpdateOnlineAwardState);
}

void OnHookTopView::setUp() {
    FrameGeometry::cover(*find("wt_area"), FrameGeometry::betweenBars());
}

void OnHookTopView::active() {
    refreshView();
    // Comes after the refresh, when the buttons have been shown or hidden and stacked.
    checkGuide();
}

void OnHookTopView::deactive() {
    _countdown = 0;
    // A notice left running would still be there at the next opening.
    TimedNotice::end(*_voyageNotice);
    Game().UIEffect.removeSpine(*_timeReward->find("wt_item"), "E10040_QM");
}

void OnHookTopView::refreshView() {
    _flyIn->setVisible(false);
    refreshMap();
    refreshVoyage();
    refreshLevelButtons();
    refreshExtraAward();
    refreshRedDots();
    checkVoyageNotice();
    TimedNotice::end(*_awardNotice);
    refreshOnlineAward();
}

void OnHookTopView::refreshMap() {
    const auto stage = stages().getCurLevelCfgVo();
    // Without a current stage both labels keep their last text.
    if (!stage) return;
    find<Label>("lab_mapName")->setText(stage->getName());
    find<Label>("lab_stage")->setText(lang(kStageNumber, stage->getLevel()));
}

void OnHookTopView::refreshVoyage() {
    const Amount voyage = KingData::get().getAttrValue(AttributeDefine::KING_VOYAGE);
    const auto stage = stages().getCurLevelCfgVo();
    find<Label>("lab_voyage")->setText(voyage);
    // The maximum belongs to the stage, so the bar changes with a new stage even if the voyage
    // does not. Without a stage it is given 0.
    find<ProgressBar>("pt_voyage")->setProgress(voyage, stage ? stage->getMaxVoyage() : 0);
}

void OnHookTopView::refreshLevelButtons() {
    find("btn_rank")->setVisible(hasReached(kRankLevel));
    find("btn_world")->setVisible(hasReached(kWorldButtonLevel));
    // Only after both visibilities are set can the row close the gap of a hidden button.
    find("wt_buttons")->restack();
}

void OnHookTopView::refreshRedDots() {
    const FuncOpenController& features = FuncOpenController::get();
    const TaskModel& tasks = TaskController::get().getModel();
    UIUtil::setRedDocVisible(_passAwards, stages().hasGetAward());
    // Below the required level the dot is left as it is, not cleared.
    if (hasReached(kVoyageLevel))
        UIUtil::setRedDocVisible(_voyage, VoyageController::get().getModel().canGetTaskAward());
    // An open feature is not enough: there must also be a task to hand in or an award to collect.
    UIUtil::setRedDocVisible(find("btn_task"),
                             features.isFuncOpen(Func_ID_Task) && (tasks.hasTaskCanCommit() || tasks.hasAwardCanGet()));
    UIUtil::setRedDocVisible(_excursion, features.isFuncOpen(Func_ID_Excursion) &&
                                             ExcursionController::get().getModel().hasExcursionRedPt());
}

void OnHookTopView::refreshExcursion() {
    // The limit itself is excluded: with a parameter of 100, the excursion is hidden at stage 100
    // and shows at 101.
    _excursion->setVisible(stages().getCurLevel() > ConfigManager::getSystemParam(kExcursionStage));
    // This reads whether the time reward is visible, so that has to be settled before the call.
    // The excursion stands beside the reward, or has the place to itself.
    _excursion->setPosition(_timeReward->isVisible() ? kExcursionBesideReward : kExcursionAlone);
}

void OnHookTopView::checkVoyageNotice() {
    // Hidden first, so a notice from before does not stay when the model grants no new one.
    _voyageNotice->setVisible(false);
    if (stages().takeNotice(OnHookDefine::GUIDE_TYPE::Ovyage)) TimedNotice::show(*_voyageNotice);
}

void OnHookTopView::openVoyage() {
    // Ended before the level is tested, so the notice goes away even when the tap brings only the
    // message that the voyage is closed.
    TimedNotice::end(*_voyageNotice);
    if (!hasReached(kVoyageLevel)) return TipsController::get().showTips(kVoyageIsClosed);
    fireGlobalEvent(Event::VOYAGE_OPEN_VIEW);
}

void OnHookTopView::openExcursion() {
    // The extra argument is passed for a tap; the red dot asks the same question without it.
    if (FuncOpenController::get().isFuncOpen(Func_ID_Excursion, true)) ExcursionController::get().openView();
}

void OnHookWorldLevelView::active() {
    // Read from KingData on opening, so the text shows the world level of that moment.
    find<Label>("lab_level")->setText(lang(kWorldLevel, KingData::get().getWorldLevel()));
}
