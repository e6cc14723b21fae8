/*
 * Lists the titles with their attributes and remaining time, and offers a way to win, activate or
 * wear the chosen one. The record that the model keeps of a title decides the button: none leads
 * to its source, a won one can be activated, an active one worn. Title events refresh the list,
 * which also sets the time labels anew.
 */
#include "package/ornament/view/PlayerTitleView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AttrTexts.h"
#include "package/common/Countdown.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/link/LinkController.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/ornament/view/OrnamentTexts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kInUseAlready{12327}, kNotActive{12316}, kHowToWin{12394};
constexpr int kFirstTitle = 1;

void showStatus(const Ref<Label>& label, const Ref<TitleVo>& title) {
    // Comes before every branch, since a countdown from an earlier filling of the row could write
    // over the fixed texts below.
    stopCountdown(label);
    if (!title || !title->isActive()) return label->setText(lang(kNotActive));
    if (title->getTime() == 0) return label->setText(lang(OrnamentText::kPermanent));
    // `getTime()` is the end in server time: an end of 5000 at server time 4400 starts the
    // countdown at 600.
    startCountdown(label, title->getTime() - serverTime(), {.format = detached(&TimeUtil::getRemainTime3)});
}

}  // namespace

void PlayerTitleView::active() {
    // Starts with a fixed title, not with the one worn.
    startWith(kFirstTitle);
}

void PlayerTitleView::bindAllEvents() {
    onClick("btn_go", &PlayerTitleView::goToSource);
    onClick("btn_change", &PlayerTitleView::changeTitle);
    onClick("btn_active", [this] { OrnamentController::get().reqActiveTitle(*getChosen()); });
}

void PlayerTitleView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&PlayerTitleView::refreshList, Event::UpdateTitle, Event::UPDATE_TITLE);
}

std::vector<int> PlayerTitleView::getEntries() const {
    return getModel().getTitleCfgList();
}

void PlayerTitleView::fillRow(Widget& row, int id) {
    const auto title = ConfigManager::getTitleCfg(id);
    const Ref<TitleVo> owned = getModel().getTitleVoByID(id);
    row.find("img_title")->setPicture(PathUtil::getTitleIcon(title->resource));
    for (int index = 0; const Ref<Widget>& line : row.findNumbered("wt_attr")) {
        // The row has a fixed set of lines. With three lines and two attributes the third gets
        // null and is hidden; attributes beyond the last line are not shown. The index moves on
        // here, ahead of the `continue`.
        const AttrValue* attr = tryAt(title->attr, index++);
        line->setVisible(attr != nullptr);
        if (!attr) continue;
        line->find<Label>("lab_name")->setText(worded("{}：", getAttrName(attr->type)));
        line->find<Label>("lab_value")->setText(attrValueText(*attr));
        line->restack();
    }
    row.find<Label>("lab_des")->setText(lang(kHowToWin) + lang(title->get_des));
    showStatus(row.find<Label>("lab_time"), owned);
    showOrnamentState(row, owned.get());
}

/// A title in any other state than these leaves the buttons as they were.
void PlayerTitleView::refreshChoice() {
    if (!getChosen()) return;
    const Ref<TitleVo> title = getModel().getTitleVoByID(*getChosen());
    if (title && title->getState() == OrnamentState::Removed) return;
    find("btn_go")->setVisible(!title);
    find("btn_change")->setVisible(title && title->isActive());
    find("btn_active")->setVisible(title && title->getState() == OrnamentState::Won);
}

void PlayerTitleView::goToSource() {
    const int link = ConfigManager::getTitleCfg(*getChosen())->jump_id;
    // The dialogs close only when the link is open to the player. For a locked one this page
    // stays, and `openView` is still called.
    if (!LinkController::get().isLocked(link)) Game().UI.closeAllDialogOpenUI2();
    LinkController::get().openView(link);
}

void PlayerTitleView::changeTitle() {
    if (getChosen() == KingData::get().getTitle()) return TipsController::get().showTips(kInUseAlready);
    OrnamentController::get().reqChangeTitle(*getChosen());
}
