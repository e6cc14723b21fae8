/*
 * Lists the awards of one kind and lets the player claim them. The opener supplies the list and
 * the claim callback; later changes come through a global event, and a claim doesn't alter the
 * rows by itself.
 */
#include "package/activity/magicbox/view/ActivityMagicBoxRewardView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/magicbox/ActivityMagicBoxEvents.h"
#include "package/activity/view/GoalList.h"
#include "package/common/CommonTexts.h"
#include "package/props/PropsController.h"

void ActivityMagicBoxRewardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_MagicBox_Reward, [this](const MagicBoxRewardChange& change) {
        // The event serves both kinds of awards, so a change to the other kind must not replace
        // this list.
        if (change.type == _type) showList(change.list);
    });
}

void ActivityMagicBoxRewardView::active(const MagicBoxRewardArgs& args) {
    _type = args.type;
    _claim = args.callBack;
    find<Label>("lab_title")->setText(args.title);
    showList(args.list);
}

void ActivityMagicBoxRewardView::showList(ActivityGoals list) {
    sortGoals(list);
    find<List>("pgv1")->setItems(std::move(list), [this](Widget& row, const ActivityProgressVo& award) {
        // The callback and the id are captured by value, so the button depends on neither the view
        // nor the row's data.
        showGoal(row, {.title = lang(award.name),
                       .awards = PropsController::createServerItemVos(award.award_list),
                       .state = award.state,
                       .onClaim = detached([claim = _claim, id = award.id] { claim(id); }),
                       .waiting = lang(CommonText::kClaim)});
    });
}
