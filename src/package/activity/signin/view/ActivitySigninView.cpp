/*
 * Draws the sign-in calendar and handles taps on its days. redraw() fills a cell for each day and
 * then lets checkGuide() point a new player at the first one. A tap goes through onDay(), which
 * claims, explains or offers to make up, depending on the day's state.
 */
#include "package/activity/signin/view/ActivitySigninView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kNotYet{56029}, kAskToMakeUp{25065};
constexpr auto kShimmer = "E24151_QM", kGlow = "E24152_QM";
constexpr int kPageStep = 3;

/// Which places of each five are decorated.
bool isSpecial(int place) {
    // Places count from 1, so 1, 3, 5, 6, 8 and 10 are decorated among the first ten.
    return place % 5 == 0 || place % 5 == 1 || place % 5 == 3;
}

void showEffect(Widget& holder, const std::string& name, bool isShown) {
    // Removing matters as much as adding: a cell filled again for another state would otherwise
    // keep its old effect.
    if (isShown)
        Game().UIEffect.addSpineRo(holder, name, {.action = "action1", .loop = true, .scale = 1.1});
    else
        Game().UIEffect.removeSpine(holder, name);
}

}  // namespace

void ActivitySigninView::redraw(const ActivityGoals& days) {
    _days->setItems(days,
                    [this](Widget& cell, const ActivityProgressVo& day, int index) { fillDay(cell, day, index); });
    // Runs after the cells are set, because the guide points at the first of them. Without days
    // there is no first one to take.
    if (!days.empty()) checkGuide(days.front());
}

void ActivitySigninView::fillDay(Widget& cell, const ActivityProgressVo& day, int index) {
    const Ref<Widget> icon = cell.find("img_itemIcon");
    // The cell has room for one item, so only the day's first award is shown. Its own tips are
    // off, as a tap belongs to the whole cell.
    PropItem::createItem(icon, atOr(PropsController::createServerItemVos(day.award_list), 0),
                         {.isShowTips = false, .fit = true});
    // The index counts from 0 and isSpecial() from 1, hence the step up.
    showEffect(*icon, kShimmer, isSpecial(index + 1));
    showEffect(*icon, kGlow, day.state == CanGet);
    cell.find("img_received")->setVisible(day.state == Got);
    cell.find("img_once")->setVisible(day.state == AgainGet);
    cell.find("img_hide")->setVisible(day.state == Got || day.state == AgainGet);
    onClick(cell, [this, day] { onDay(day); });
}

void ActivitySigninView::onDay(const ActivityProgressVo& day) {
    TipsController& tips = TipsController::get();
    if (day.state == NotGet) return tips.showTips(kNotYet);
    // AgainGet is kept from claim(): such a day first needs the player's consent, and agreeing
    // opens the welfare view by charge instead of claiming here.
    if (day.state != AgainGet) return claim(day.id);
    tips.openCustomTipsMessageView(lang(kAskToMakeUp),
                                   detached([] { ActivityController::get().openWelfareViewByCharge(); }));
}

void ActivitySigninView::checkGuide(const ActivityProgressVo& firstDay) {
    GuideController& guide = GuideController::get();
    // Each redraw comes through here, so the guide is touched only while it waits at the step for
    // this page.
    if (!guide.isAtStep(GuideId::Welfare, kPageStep)) return;
    // The step asks for a tap that claims the first day. With nothing to claim there it could not
    // be completed, so the guide is closed and skipped.
    if (firstDay.state != CanGet) {
        guide.closeGuide();
        return guide.getModel().skipGuide();
    }
    // Bound to the life of the view, since the callback calls claim() on it. The id is copied
    // because the day's record may be replaced before the tap.
    guide.pointAt(_days->getItem(0), whileAlive([this, id = firstDay.id] {
                      // The steps after it begin at the display of the award.
                      GuideController::get().updateStepIndex();
                      GuideController::get().saveGuideFinish();
                      // The guide moves on and is saved before this, so it is already at the next
                      // step when the award appears.
                      claim(id);
                      GuideController::get().checkNextGuide();
                  }),
                  true);
}
