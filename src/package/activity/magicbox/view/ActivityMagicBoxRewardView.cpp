#include "package/activity/magicbox/view/ActivityMagicBoxRewardView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/magicbox/ActivityMagicBoxEvents.h"
#include "package/activity/view/GoalList.h"
#include "package/common/AwardRow.h"
#include "platform/qx/StateContainer.h"

using enum ITEM_AWARD_STATE;

void ActivityMagicBoxRewardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_MagicBox_Reward, [this](const MagicBoxRewardChange& change) {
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
    find<List>("pgv1")->setItems(std::move(list),
                                 [this](Widget& row, const ActivityProgressVo& award) { fillRow(row, award); });
}

void ActivityMagicBoxRewardView::fillRow(Widget& row, const ActivityProgressVo& award) {
    row.find<Label>("lab_title")->setText(lang(award.name));
    showAwards(row.find("lv1"), countsOf(award.award_list));
    row.find<StateContainer>("sc_btn")->setState(award.state == Got ? 1 : 0);
    const Ref<Widget> button = row.find("btn_get");
    setWidgetEnabled(button, award.state == CanGet);
    onClick(button, [this, id = award.id] { _claim(id); });
}
