/*
 * Runs two wish popups whose content arrives later, as global events. WishCommitView fills in the
 * award notice when it opens and the wish text once a refresh event brings one; its buttons then
 * work with the ids of the wish it last received. WishLikeView hides its form on opening, requests
 * the player's wish and shows the form when the answer comes. Each remembers its activity and
 * closes when that activity is deleted.
 */
#include "package/activity/wish/view/WishPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLikes{534005}, kOwnWish{534006}, kPostingNotice{534007}, kAskToPost{534012}, kNobodyLikesIt{1086024};
/// What posting a wish brings.
constexpr ParamId<ItemCount> kPostingAward{312};
constexpr double kHeadScale = 0.8, kLikerScale = 0.5;

ActivityWishController& wishes() {
    return ActivityWishController::get();
}

}  // namespace

void WishCommitView::bindAllEvents() {
    onClick("btn_change", [this] { wishes().reqRefreshMyVov(_wish.activityId); });
    onClick("btn_post", &WishCommitView::post);
}

void WishCommitView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Spring_Festival_Wish_Refresh, &WishCommitView::showWish);
    addGlobalEventHandler(Event::DeleteActivity, [this](const std::vector<int>& ids) {
        if (contains(ids, _wish.activityId)) close();
    });
}

void WishCommitView::active() {
    const ItemCount award = ConfigManager::getSystemParam(kPostingAward);
    const auto item = ConfigManager::getItemConfig(award.tid);
    // Without a config row for the award's item the notice still appears, with the number and an
    // empty name.
    find<Label>("rlab_notice")->setText(lang(kPostingNotice, award.num, item ? item->name : ""));
}

void WishCommitView::showWish(const SC_REFRESH_WISH& wish) {
    _wish = wish;
    find<Label>("rlab_wish")->setText(lang(CommonText::kAlignCenter, lang(wish.langId)));
}

void WishCommitView::post() {
    // Nothing is sent until the player confirms. The ids are read at that moment and not when the
    // question opens, and the request goes out before close(), while the view's members are still
    // there to read.
    TipsController::get().openCustomTipsMessageView(lang(kAskToPost), whileAlive([this] {
                                                        wishes().reqWishWell(_wish.activityId, _wish.wishId);
                                                        close();
                                                    }),
                                                    {.bgType = 1});
}

void WishLikeView::bindAllEvents() {
    onClick("btn_like", &WishLikeView::like);
}

void WishLikeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Player_Wish_Refresh, &WishLikeView::onWish);
    addGlobalEventHandler(Event::DeleteActivity, [this](const std::vector<int>& ids) {
        // There is no activity to compare with before active() has run, so deletions are ignored
        // until then.
        if (_activityId && contains(ids, *_activityId)) close();
    });
}

void WishLikeView::active(const WishLikeArgs& args) {
    _activityId = args.activityId;
    // An empty wish makes onWish() take the next packet whoever it belongs to; an old one kept
    // here would make it refuse the wish of a different player.
    _wish.reset();
    find("wt_form")->setVisible(false);
    ActivityWishController::get().reqPlayerWish(args.playerId);
}

bool WishLikeView::isOwn() const {
    return _wish && _wish->playerId == KingData::get().getPlayerId();
}

void WishLikeView::onWish(const SC_PLAYER_WISH_INFO& wish) {
    // After the first packet only news about the same player passes: a new count of likes redraws
    // the form, while another player's wish cannot replace it.
    if (_wish && _wish->playerId != wish.playerId) return;
    _wish = wish;
    find("wt_form")->setVisible(true);
    find<Label>("lab_name")->setText(wish.playerName);
    PropHead::createHead(find("wt_head"), wish.headId, {.frameId = wish.frameId, .scale = kHeadScale});
    find<Label>("lab_wish")->setText(lang(wish.langId));
    find("btn_like")->setGray(isOwn());
    find<Label>("rlab_likes")->setText(lang(kLikes, wish.countLikes()));
    const auto fill = [](Widget& row, const WishLike& like) {
        PropHead::createHead(row.find("wt_likerHead"), like.headId, {.frameId = like.frameId, .scale = kLikerScale});
        row.find<Label>("lab_likerName")->setText(like.name);
        row.find<Label>("lab_num")->setText(like.praiseNum);
    };
    setItemsOrNotice(*find<List>("pgv_likes"), std::vector<WishLike>(wish.likeList), fill, kNobodyLikesIt);
}

void WishLikeView::like() const {
    if (isOwn()) return TipsController::get().showTips(kOwnWish);
    wishes().reqWishPraise(_wish->activityId, _wish->playerId);
}
