/*
 * Shows the hub's modes as a list, open ones first, and leads into the one that is tapped. Each
 * redraw sorts and fills the whole list again, on opening and whenever one of the subscribed
 * events reports a change. A locked row carries its condition and, where the opening time is
 * known, a countdown. One frame after opening, the view also checks whether a guide is waiting for
 * one of the modes and points it at that row.
 */
#include "package/crossboss/view/CrossBossEntranceView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/ModeRow.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/model/FuncOpenModel.h"
#include "package/guide/GuideController.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzfight/JzFightController.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/WrangleEvents.h"

using CrossBossDefine::ViewIndex;

namespace {

/// Takes the condition and the time left.
constexpr TextId kOpensIn{608026};
constexpr BadgeOptions kRedDotPlace{.offset = {-5, -5}};
// A guide is picked up here only while it stands at this step.
constexpr int kGuideStep = 2;

struct ModeGuide {
    GuideId guide;
    ViewIndex mode;
};
// Pairs each guide with the mode it leads to; the boss mode has none.
constexpr ModeGuide kGuides[]{{GuideId::WrangleGuide, ViewIndex::Wrangle},
                              {GuideId::JZArenaGuide, ViewIndex::JZArena},
                              {GuideId::NKTrialsGuide, ViewIndex::NKTrials},
                              {GuideId::JzFightGuide, ViewIndex::JZFight}};

// Serves both the sorting and the lock notice, so a row's place and its look follow the same test.
bool isOpen(int funcId) {
    return FuncOpenController::get().getModel().getIsFuncOpen(funcId);
}

void enter(ViewIndex mode) {
    switch (mode) {
        case ViewIndex::CrossBoss: return CrossBossController::get().openMainView();
        case ViewIndex::JZArena: return JZArenaController::get().openJZArenaView();
        case ViewIndex::Wrangle: return WrangleController::get().openView();
        case ViewIndex::NKTrials: return NKTrialsController::get().openNKTrialsView();
        case ViewIndex::JZFight: return JzFightController::get().openView();
    }
}

/// The time until the mode opens by itself; the journey waits for a level instead.
std::optional<Seconds> getTimeLeft(const HubEntryCfg& mode) {
    const Ref<FuncOpenVo> state = FuncOpenController::get().getModel().getFuncVo(mode.func_open_id);
    // Without a state there is no time to count to, and JZFight is excluded by its function id.
    if (!state || mode.func_open_id == Func_ID_JZFight) return std::nullopt;
    // With an opening time of 1000 and a server time of 940 this gives 60; at 1010 the result is
    // negative and no countdown is shown.
    const Seconds left = state->getTime() - serverTime();
    return left >= 0 ? std::optional(left) : std::nullopt;
}

void showRedDot(Widget& row, ViewIndex mode) {
    UIUtil::setRedDocVisible(refOf(row), CrossBossController::get().getModel().isShowRedPt(mode), kRedDotPlace);
}

}  // namespace

std::string CrossBossEntranceView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_100");
}

void CrossBossEntranceView::addAllGlobalEventHandler() {
    // Events of the boss, the arena and Wrangle can each change a red dot, so any of them redraws
    // the list.
    addGlobalEventHandlers(&CrossBossEntranceView::redraw, Event::CROSS_BOSS_INFO_UPDATE, Event::JZArena_UpdateRed,
                           Event::WRANGLE_CHAPTER_INFO_UPDATE, Event::WRANGLE_SWEEP_INFO_UPDATE,
                           Event::WRANGLE_AWARD_INFO_UPDATE);
}

void CrossBossEntranceView::active() {
    redraw();
    // The guide needs a row to point at, so it is checked a frame after redraw() has set the
    // items.
    TimerManager::get().delayToNextFrame(whileAlive([this](double) { checkGuide(); }));
}

void CrossBossEntranceView::redraw() {
    _list->setItems(CrossHubRules::getModes(&isOpen),
                    [this](Widget& row, ConfigRow<HubEntryCfg> mode) { fillMode(row, mode); });
}

void CrossBossEntranceView::fillMode(Widget& row, ConfigRow<HubEntryCfg> mode) {
    const ViewIndex index{mode.key()};
    ModeEntry entry{.picture = fmt::format("png/crossboss/txt_cn_crossboss_{}.png", mode.key()),
                    .description = reworded(mode->desc),
                    .awards = mapped(mode->awards, &ItemCount::tid),
                    .hasRedDot = CrossBossController::get().getModel().isShowRedPt(index),
                    .redDotPlace = kRedDotPlace,
                    .onTap = detached([&row, index, funcId = mode->func_open_id] {
                        // Asked again at the tap, since the mode may have changed state after the
                        // row was filled.
                        if (!FuncOpenController::get().isFuncOpen(funcId, true)) return;
                        enter(index);
                        // No JZFight event triggers redraw(), so this row's dot is worked out
                        // again once the mode has been entered.
                        if (index == ViewIndex::JZFight) showRedDot(row, index);
                    })};
    // The notice doubles as the locked flag: the lines below test whether it is set.
    if (!isOpen(mode->func_open_id)) entry.lockNotice = lang(CommonText::kAlignCenter, reworded(mode->open_condition));
    showMode(row, entry);
    row.find("wt_opened")->setVisible(!entry.lockNotice);

    const std::optional<Seconds> left = entry.lockNotice ? getTimeLeft(*mode) : std::nullopt;
    if (!left) return;
    // Captures the row handle by value, because the countdown calls this after fillMode() has
    // returned.
    const auto describe = [mode](Seconds seconds) {
        return lang(kOpensIn, reworded(mode->open_condition), TimeUtil::getRemainTime3(seconds));
    };
    startCountdown(row.find<RichLabel>("rlbl_open_condition"), *left, {.format = detached(describe)});
}

void CrossBossEntranceView::checkGuide() {
    GuideController& guide = GuideController::get();
    // The first guide in table order that stands at the step wins; null means that none does.
    const ModeGuide* current =
        findIf(kGuides, [&guide](const ModeGuide& entry) { return guide.isAtStep(entry.guide, kGuideStep); });
    if (!current) return;

    // Must be the same order as in redraw(), because the position found here is used as an index
    // into the list. With only modes 3 and 5 locked the order is 1, 2, 4, 3, 5, so NKTrials, mode
    // 4, has index 2.
    const auto modes = CrossHubRules::getModes(&isOpen);
    const auto place = findIf(modes, [current](auto mode) { return ViewIndex{mode.key()} == current->mode; });
    const int index = static_cast<int>(place - modes.data());
    _list->scrollToItem(index);
    guide.pointAt(_list->getItem(index), detached([mode = current->mode] {
                      GuideController& guide = GuideController::get();
                      // The guide is moved on and closed before enter() opens the next view.
                      guide.updateStepIndex();
                      guide.checkNextGuide();
                      guide.closeGuide();
                      enter(mode);
                  }));
}
