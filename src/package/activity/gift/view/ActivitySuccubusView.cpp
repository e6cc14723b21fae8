/*
 * Runs a page with two steps, a purchase and then the clearing of pieces from a picture. setUp()
 * hides both panels, and the page waits for a packet: EventMmyjPayPanel leads to showPack() and
 * the step before the purchase, InitActivityProgressList to showPieces() and the step after it.
 * Both go through showStep(), which sets the flags that getLook() reads. The pay id and the skin's
 * template are kept from the packets for the buttons to use when pressed.
 */
#include "package/activity/gift/view/ActivitySuccubusView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/fashion/FashionController.h"
#include "package/link/LinkController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kPrice{603010};

/// What differs between the skins.
struct SkinLook {
    int activityId = 0;
    const char* battle = "1001-1-14-1059266";
    TextId title{603139};
    int goalLink = 409;
};
// Fields left out keep the defaults of SkinLook: 618 has its own battle but the usual title and
// link 409, while 619 replaces all three and leads to link 452. Other ids get kUsualSkin.
constexpr SkinLook kSkins[] = {{618, "1001-1-14-1887466"}, {619, "1001-1-14-1887466", TextId(603286), 452}};
constexpr SkinLook kUsualSkin;

const SkinLook& lookOf(int activityId) {
    const SkinLook* look = findBy(kSkins, &SkinLook::activityId, activityId);
    return look ? *look : kUsualSkin;
}

}  // namespace

HallLook ActivitySuccubusView::getLook() const {
    if (!_hasAnswer) return {.hasBanner = false};
    const char* name = _isBought ? "succubus" : "succubusFinsh";
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_{}_{}", name, getActivityId())),
            .hasBanner = false};
}

void ActivitySuccubusView::bindAllEvents() {
    onClick("btn_buy", [this] { VIPController::get().sendPayByPayIDItemType(_payId); });
    onClick("btnFightRecord",
            [this] { BattleController::get().reqBattleVideo(BattleId(lookOf(getActivityId()).battle)); });
    onClick("btn_divination", [this] { claim(0); });
    onClick("btnJumpTask", [this] { LinkController::get().openView(lookOf(getActivityId()).goalLink); });
    onClick("btnRecordList", [this] { FashionController::get().openFashionTipsView({.tid = _skinTid}); });
    bindHelp("btnHelp");
}

void ActivitySuccubusView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList,
         [this](const SC_ACTIVITY_YUNYING_PROGRESS_INFO& packet) { showPieces(packet.list); });
    hear(Event::EventMmyjPayPanel, &ActivitySuccubusView::showPack);
}

void ActivitySuccubusView::setUp() {
    for (const char* panel : {"wt_noBuy", "wt_buy", "btnHelp"}) find(panel)->setVisible(false);
    for (int piece = 1; const Ref<Widget>& picture : _pieces)
        picture->setPicture(
            PathUtil::getPngPath(fmt::format("txt_cn_action_succubus_piece{}_{}", piece++, getActivityId())));
    find<Label>("rlabTitle")->setText(lang(CommonText::kAlignCenter, lang(lookOf(getActivityId()).title)));
}

void ActivitySuccubusView::showStep(bool isBought) {
    _isBought = isBought;
    _hasAnswer = true;
    find("wt_noBuy")->setVisible(!isBought);
    find("wt_buy")->setVisible(isBought);
    find("btnHelp")->setVisible(isBought);
    // Comes after the flags, since getLook() picks the background by them and gives none before
    // the first answer.
    refreshLook();
}

void ActivitySuccubusView::showPack(const SC_YUNYING_MMYJ_PAY_PANEL& pack) {
    showStep(false);
    _payId = pack.payId;
    find<Button>("btn_buy")->setText(lang(kPrice, pack.price));
    setWidgetEnabled(find("btn_buy"), pack.buyTime != 0);
    showAwards(find("pgv_gift"), pack.awardList);
}

void ActivitySuccubusView::showPieces(const ActivityGoals& goals) {
    showStep(true);
    // A list without this parameter leaves the template as it was. While that is 0, btnRecordList
    // stays disabled.
    if (!goals.empty() && !goals.front().param_list.empty()) _skinTid = toInt(goals.front().param_list.front().value);
    setWidgetEnabled(find("btnRecordList"), _skinTid != 0);

    const auto isOpen = [](const ActivityProgressVo& goal) { return goal.state == ITEM_AWARD_STATE::NotGet; };
    // Goal ids count from 1 and pieces from 0, so goal 3 shows or hides _pieces[2]. A goal with no
    // such piece is passed over.
    for (const ActivityProgressVo& goal : goals)
        if (const Ref<Widget>* piece = tryAt(_pieces, goal.id - 1)) (*piece)->setVisible(isOpen(goal));
    // none_of is true for an empty list, so without the first test the claim would open with no
    // goals at all.
    const bool isClear = !goals.empty() && std::ranges::none_of(goals, isOpen);
    setWidgetEnabled(find("btn_divination"), isClear);
    UIUtil::setRedDocVisible(find("btn_divination"), isClear);
}
