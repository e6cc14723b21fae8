/*
 * Fills two windows: one tells which camp comes next and when, the other lists first-pass awards
 * still ahead. The preview works from the model's record alone, while the award window gets the
 * camps' progress as its argument and rebuilds its list whenever a tab is chosen. Both read fixed
 * data from the config tables.
 */
#include "package/nktrials/view/NKTrialsAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GoalRow.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/model/NKTrialsDefine.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kNextCamp{613527}, kBeginsIn{613542}, kNextCampNotice{613530};
constexpr TextId kFloor{613545}, kFloorsToGo{613540}, kAllAwardsClaimed{21517};
/// The captions of the camps' tabs follow this id.
constexpr int kCampTabs = 613500;
/// The camps in their turn.
constexpr ParamId<std::vector<int>> kRotation{453};
constexpr int kMilestoneStep = 5;

// Only the length of the rotation counts here. With four entries, camp 3 is followed by 4, and
// camp 4 by 1, as 5 exceeds the length.
CAMP getNextCamp(CAMP camp) {
    const int next = static_cast<int>(camp) + 1;
    return CAMP{next > std::ssize(ConfigManager::getSystemParam(kRotation)) ? 1 : next};
}

// Starts at the first multiple of five above the floor reached: 7 gives 7 / 5 + 1 = 2 and so floor
// 10, while 10 itself gives 15. The loop has no bound of its own and ends at the first such floor
// that is absent or has no first-pass award.
std::vector<int> getMilestones(const JzTrialProgress& progress) {
    std::vector<int> floors;
    for (int id = (progress.max_id / kMilestoneStep + 1) * kMilestoneStep;; id += kMilestoneStep) {
        const TrialCfg* floor = NKTrialsVo::findFloor(progress.camp, id);
        if (!floor || floor->first_award.empty()) return floors;
        floors.push_back(id);
    }
}

}  // namespace

void NKTrialsPreviewView::active() {
    const NKTrialsVo& trial = *NKTrialsController::get().getModel().getNKTrialVo();
    const CAMP next = getNextCamp(trial.getCamp());
    find<Label>("lab_title")->setText(lang(kNextCamp, HeroDefine::CAMP_NAME2(next)));
    find("img_flagBg")->setPicture(NKTrialsDefine::FLAG_BG);
    find("img_flag")->setPicture(NKTrialsDefine::getFlagPicture(next));
    find<Label>("lab_notice")->setText(lang(CommonText::kAlignCenter, lang(kNextCampNotice)));
    // The time left is taken once, from the server's clock. The format function uses nothing of
    // the view, but the closing one does, hence whileAlive.
    startCountdown(find<Label>("lab_time"), trial.getEndTime() - serverTime(),
                   {.format = detached([](Seconds left) { return lang(kBeginsIn, TimeUtil::getRemainTime3(left)); }),
                    .onEnd = whileAlive([this] { close(); })});
}

void NKTrialsRewardView::active(const NKTrialsRewardArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    const auto nameOf = [](const JzTrialProgress& progress) {
        return lang(TextId{kCampTabs + static_cast<int>(progress.camp)});
    };
    // The list is captured by copy, because args is a reference and a tab may be chosen long after
    // this call. Titles and camps keep one order, so the tab's index finds its camp.
    _tabs->show({.titles = mapped(args.campList, nameOf),
                 .onChosen = whileAlive([this, camps = args.campList](int index) { showCamp(camps[index]); })});
}

void NKTrialsRewardView::showCamp(const JzTrialProgress& progress) {
    // The floor is used without a null test, which holds because getMilestones lists only floors
    // that findFloor has found. Each of them lies above max_id, so the state is NotGet throughout;
    // floor 10 with 7 reached shows 3 to go.
    const auto fill = [progress](Widget& row, int id) {
        const std::string floorsToGo = lang(kFloorsToGo, id - progress.max_id);
        showGoal(row,
                 {.title = lang(kFloor, id),
                  .progress = lang(CommonText::kAlignCenter, floorsToGo),
                  .awards = PropsController::createBaseItemVos(NKTrialsVo::findFloor(progress.camp, id)->first_award),
                  .state = ITEM_AWARD_STATE::NotGet});
    };
    // With no milestone left the notice takes the list's place. The scroll position is reset
    // because another camp's rows may have stood here.
    setItemsOrNotice(*find<List>("pgv_floors"), getMilestones(progress), fill, kAllAwardsClaimed,
                     ScrollPosition::Reset);
}
