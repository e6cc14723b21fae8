/*
 * Draws the awards for a number of recruits in two ways: one next target on a page, and a popup
 * with a chest for each target along a bar. The popup takes its title and picture from the
 * subclass through getLook, then hands the targets to show, which sorts them and builds a box for
 * each. Claiming goes back to the subclass through claim.
 */
#include "package/activity/recruit/view/RecruitTargets.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityScreens.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/ScrollView.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kRecruits{56026};
constexpr double kBoxWidth = 104;

}  // namespace

// Takes the first target still NotGet in the order the caller gives, or the last target when none
// is left. An empty list only updates the red dot.
void showNextTarget(const Widget& panel, const std::vector<ScoreTarget>& targets, int recruits) {
    UIUtil::setRedDocVisible(panel.find("btn_more"), hasClaimable(targets));
    if (targets.empty()) return;
    const ScoreTarget* next = findBy(targets, &ScoreTarget::state, NotGet);
    const ScoreTarget& target = next ? *next : targets.back();
    panel.find<Label>("lab_target")->setText(fmt::format("{}{}/{}", lang(kRecruits), recruits, target.need));
    // The bar is capped at the need while the label is not: 12 recruits for a target of 10 read
    // 12/10 with a full bar.
    panel.find<ProgressBar>("pb_target")
        ->setProgress(static_cast<double>(std::min<Amount>(recruits, target.need)), static_cast<double>(target.need));
    if (!target.awards.empty()) PropItem::createItem(panel.find("wt_award"), target.awards.front(), {.scale = 0.7});
}

void RecruitTargetsView::active(const RecruitTargetsArgs& args) {
    _activityId = args.activityId;
    const Look look = getLook();
    find<Label>("lab_title")->setText(lang(look.title));
    find("img_picture")->setPicture(PathUtil::getPngPath(look.picture));
    _boxes->reset();
    show(args.boxData, args.totleNum);
}

void RecruitTargetsView::show(std::vector<ScoreTarget> targets, int recruits) {
    sortBy(targets, &ScoreTarget::need);
    find<Label>("lab_count")->setText(recruits);

    // Seven boxes ask for 7 * 104 = 728; the layout's own width, read at construction, is the
    // minimum, so a short list still fills it.
    const double width = std::max(_leastWidth, kBoxWidth * static_cast<double>(targets.size()));
    const auto window = find<ScrollView>("sv_boxes");
    window->setInnerSize({width, window->getHeight()});
    find("wt_boxes")->setWidth(width);
    // The bar ends at the last box that can be opened or is open, however many recruits follow.
    Amount reached = 0;
    // Relies on the sort above, as the last match wins: needs 5, 10 and 20 with only 20 still
    // NotGet give 10, even at 15 recruits.
    for (const ScoreTarget& target : targets)
        if (target.state != NotGet) reached = target.need;
    _boxes->show(reached, mapped(targets, [this](const ScoreTarget& target) { return makeBox(target); }));
}

AwardBox RecruitTargetsView::makeBox(const ScoreTarget& target) {
    // The id is copied into the callback because target belongs to a list that is gone once show
    // returns.
    return {.target = target.need,
            .box = {.state = target.state,
                    .onClaim = whileAlive([this, id = target.id] { claim(id); }),
                    .onLook = lookInto(
                        {.awards = PropsController::createBaseItemVos(target.awards), .state = target.state})}};
}
