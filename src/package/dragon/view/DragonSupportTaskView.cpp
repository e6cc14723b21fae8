/*
 * Lists the tasks of the dragon with their progress and rewards, and plays the short banner that
 * shows gained attributes. The task view redraws from the model whenever the task list event
 * comes, so a claimed reward shows up through that event and not through the claim itself. With no
 * tasks, or with all of them unlocked, it closes instead of drawing. The banner view ends by its
 * own timer and undoes its animations and effects when it closes.
 */
#include "package/dragon/view/DragonSupportTaskView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/model/DragonModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kAbout{51129}, kNoTasks{58010}, kAllReached{25524};

// The banner stands for 1.2 seconds and fades for 0.6, so the view closes after 1.8.
constexpr double kShowSeconds = 1.2, kFadeSeconds = 0.6;
constexpr auto kFlash = "E0059_QM";

}  // namespace

void DragonSupportTaskView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DRAGON_TASK_LIST, &DragonSupportTaskView::refresh);
}

void DragonSupportTaskView::refresh() {
    const DragonModel& dragon = DragonController::get().getModel();
    const std::vector<DragonTaskVo>& tasks = dragon.getDragonTaskVoList();
    // Tested before the unlock check, so an empty list always ends with the message and never
    // opens the dragon's page.
    if (tasks.empty()) {
        TipsController::get().showTips(kNoTasks);
        return close();
    }
    if (dragon.isUnlockAllTask()) {
        HeroController::get().openHeroBagView(HeroBagPage::Dragon);
        return close();
    }

    find<RichLabel>("rlab1")->setText(lang(CommonText::kAlignCenter, lang(kAbout)));
    // Counts tasks whose reward is ready as well as those already claimed. With one ready, two
    // claimed and two unfinished, the label reads "3/5".
    const auto reached =
        std::ranges::count_if(tasks, [](const DragonTaskVo& task) { return task.state != ITEM_AWARD_STATE::NotGet; });
    // Changes only the label. Leaving the view depends on isUnlockAllTask() above, so a full bar
    // can still be seen while rewards wait.
    const bool isAllReached = reached == std::ssize(tasks);
    find<Label>("lab_pbValue")->setText(isAllReached ? lang(kAllReached) : fmt::format("{}/{}", reached, tasks.size()));
    find<ProgressBar>("pb1")->setProgress(static_cast<double>(reached), static_cast<double>(tasks.size()));

    const auto fill = [this](Widget& row, const DragonTaskVo& task) {
        const std::string name = worded("{}({}/{})", lang(task.name), task.cur_progress, task.max_progress);
        // The handlers copy the task's id and jump target, because the model's list may have
        // changed by the time a button is pressed. Claiming needs nothing of this view, whereas
        // going there closes it first.
        showGoal(row, {.title = lang(CommonText::kAlignLeft, name),
                       .awards = PropsController::createBaseItemVos(task.award_list),
                       .state = task.state,
                       .onClaim = detached([id = task.task_id] { DragonController::get().reqDragonGetTaskAward(id); }),
                       .onGo = whileAlive([this, jump = task.jump] {
                           close();
                           LinkController::get().openView(jump);
                       })});
    };
    _tasks->setItems(tasks, fill, ScrollPosition::Reset);
}

void DragonUpAttrEffectView::setUp() {
    for (const auto part : {"blab_oldfight", "img_fight", "blab_addfight"}) _banner->find(part)->setVisible(false);
    _banner->find("img_bg")->setVisible(true);
}

void DragonUpAttrEffectView::active(const DragonUpAttrArgs& args) {
    const bool hasBanner = args.showType != DragonUpEffect::None;
    _banner->setVisible(hasBanner);
    if (hasBanner) {
        _banner->find("img_bg")->setPicture(fmt::format("dragon_upattr_{}.png", static_cast<int>(args.showType)));
        Game().UIEffect.addSpineRo(*find("wt_flash"), kFlash);
    }
    // The last run may have left the banner faded out, and it would stay invisible without this.
    _banner->setAlpha(1);
    _banner->runAction(act::sequence(act::delay(kShowSeconds), act::fadeOut(kFadeSeconds)));
    // Its own clock, since a hidden banner has to end too.
    delayCallback(kShowSeconds + kFadeSeconds, &DragonUpAttrEffectView::close);

    std::vector<std::string> gains;
    // Losses and unchanged attributes are dropped: gains of 5, 0 and -2 give a single line.
    for (const auto& [attr, gain] : args.addAttrList)
        if (gain > 0) gains.push_back(fmt::format("{} +{}", getAttrName(attr), HeroCalculate::getAttrStr(attr, gain)));
    _attrs->show(gains);
}

// Closing can come before the fade is over, so the running actions and the flight of the gains are
// stopped here. The flash is removed even if no banner was shown and none was added.
void DragonUpAttrEffectView::deactive() {
    _banner->stopAllActions();
    _attrs->stop();
    Game().UIEffect.removeSpine(*find("wt_flash"), kFlash);
}
