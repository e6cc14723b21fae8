/*
 * Fills one advertising page in two variants, chosen by the activity's id alone. That choice
 * decides the background, the button pictures and where both buttons lead, so a new variant has to
 * be carried through each of these places. Nothing is requested from the server: the dates come
 * from the activity record and the beauty from the handbook.
 */
#include "package/activity/invite/view/ActivityBhksView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/link/LinkController.h"

namespace {

/// Around the first and the last day.
constexpr TextId kTimeRange{25021};
constexpr TextId kGoToHero{615807};

/// Every other activity with this page promotes the beauty.
constexpr int kHeroActivity = 656;
constexpr int kHeroTid = 30510, kHeroStar = 10, kBeautyId = 3;

/// Null for a handbook without her.
Ref<BeautyVo> findBeauty() {
    // The lookup is repeated at each use instead of being kept, so the click and the button's
    // visibility each see the handbook as it is then.
    return BeautyController::get().getModel().getBookBeautyVo(kBeautyId);
}

}  // namespace

bool ActivityBhksView::promotesHero() const {
    return getActivityId() == kHeroActivity;
}

HallLook ActivityBhksView::getLook() const {
    return {.background = PathUtil::getPngPath(promotesHero() ? "txt_cn_action_bwks656" : "txt_cn_action_bwks"),
            .hasBanner = false};
}

void ActivityBhksView::bindAllEvents() {
    onClick("btn_goto",
            [this] { LinkController::get().openView(promotesHero() ? LinkId::MoJiangTask : LinkId::Activity_limit); });
    // The hero is shown as a demo built from its id and star, so the player need not own it.
    onClick("btn_checkinfo", [this] {
        if (promotesHero()) return HeroController::get().openHeroView(make<HeroDemoVo>(kHeroTid, kHeroStar));
        BeautyController::get().openMainView(findBeauty());
    });
}

void ActivityBhksView::setUp() {
    // Without an activity record the label is left as it is.
    if (const Ref<ActivityVo> activity = getActivity())
        find<Label>("lab_timeRange")
            ->setText(lang(kTimeRange, TimeUtil::getMDByTime11(activity->getStartTime()),
                           TimeUtil::getMDByTime11(activity->getEndTime())));
    find("btn_goto")->setPicture(promotesHero() ? "battledrama_1031.png" : "png/txt_cn_action_bwks_gotoBtn.png");
    // Hiding the button is what keeps a null beauty from reaching openMainView. For the hero the
    // handbook is not even asked.
    find("btn_checkinfo")->setVisible(promotesHero() || findBeauty());
    // Comes after the visibility is settled, since the row is arranged by what it then holds.
    find("wt_buttons")->restack();
    // The other picture has the words in it.
    if (promotesHero()) find<Label>("lab1")->setText(lang(kGoToHero));
}
