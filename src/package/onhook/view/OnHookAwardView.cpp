/*
 * Builds one row per stage award from the model and rebuilds the list on opening and when award
 * states or idle info change. Each row joins the stage's level, the count of cleared stages and
 * the award's state, which decides the button's look, text and tap. A claim only sends a request
 * through the controller; the rows change once an event leads back to redraw().
 */
#include "package/onhook/view/OnHookAwardView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/ButtonLook.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/model/OnHookModel.h"

using OnHookDefine::AwardState;

namespace {

constexpr TextId kGoal{11606}, kGo{11607}, kClaim{11608};

}  // namespace

void OnHookAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&OnHookAwardView::redraw, Event::ON_HOOK_AWARD_STATE_UPDATE, Event::ON_HOOK_INFO_UPDATE);
}

void OnHookAwardView::redraw() {
    const auto awards = OnHookController::get().getModel().getAwardCfgList();
    _awards->setItems(awards, [this](Widget& row, const OnHookAwardCfgVo& award) { fillRow(row, award); });
    // Comes after setItems(), since the guide points into row 0. The id is that of the same first
    // entry, so button and request concern one award.
    if (!awards.empty()) checkGuide(awards.front().levelId);
}

void OnHookAwardView::fillRow(Widget& row, const OnHookAwardCfgVo& award) {
    const OnHookModel& model = OnHookController::get().getModel();
    const auto stage = model.getLevelCfgVo(award.levelId);
    // Without the award's stage or a current stage the title is emptied. For stage 30 with 12
    // cleared, the arguments are 30, 12 and 30.
    const bool isKnown = stage && model.getCurLevelCfgVo();
    row.find<RichLabel>("rlab_title")
        ->setText(isKnown ? lang(kGoal, stage->getLevel(), model.getClearedCount(), stage->getLevel()) : "");
    showAwards(row.find("pgv_items"), award.awardList);

    const auto state = model.getOnHookAwardState(award.levelId);
    const bool isClaimable = state == AwardState::CanGet;
    const auto button = row.find<Button>("btn_get");
    row.find("wt_got")->setVisible(state == AwardState::Got);
    button->setVisible(state != AwardState::Got);
    setButtonLook(*button, isClaimable ? ButtonLook::Red : ButtonLook::Gold);
    button->setText(lang(isClaimable ? kClaim : kGo));
    // The id is copied because the award belongs to a list that ends with redraw(). A claimed
    // award needs no handler, its button being hidden.
    if (isClaimable)
        onClick(button, [id = award.levelId] { OnHookController::get().reqOnHookGetLevelAward(id); });
    else if (state == AwardState::NotGet)
        onClick(button, &OnHookAwardView::close);
}

void OnHookAwardView::checkGuide(int firstLevelId) {
    GuideController& guide = GuideController::get();
    const Ref<Widget> row = _awards->getItem(0);
    if (!row || !guide.isAtStep(GuideId::FirstPassAward, 3)) return;
    guide.pointAt(row->find("btn_get"), detached([firstLevelId] {
                      GuideController::get().updateStepIndex();
                      GuideController::get().saveGuideFinish();
                      OnHookController::get().reqOnHookGetLevelAward(firstLevelId);
                  }));
}
