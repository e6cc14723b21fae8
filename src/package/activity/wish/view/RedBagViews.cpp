/*
 * Shows the system's red bags in a list, a single bag with its shares, and a notice page for a
 * hall. The list takes its rows from the model and is filled again on the red bag event. A row for
 * an unopened bag calls openActivityRedBag, while other rows send at once the same request as the
 * open button of the single view. That view keeps only the bag's id and looks the bag up in the
 * model when it is shown and again when the button is clicked, because a new list can replace the
 * bags in between.
 */
#include "package/activity/wish/view/RedBagViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/activity/wish/RedBagTables.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kCaption{25180}, kTimeLeft{819}, kPageTimeLeft{25235}, kGone{48137};

ActivityWishController& wishes() {
    return ActivityWishController::get();
}

std::string describe(const ActivityRedBagVo& bag, const ActivityRedBagCfg& kind) {
    // The first parameter is escaped, since markup in it would otherwise count as part of the rich
    // text. A bag without parameters takes the description as it stands.
    return bag.params.empty() ? lang(kind.des) : lang(kind.des, escapeRichText(bag.params.front()));
}

const char* pictureOf(RedBagState state) {
    switch (state) {
        case RedBagState::NotOpen: return "open_redbag.png";
        case RedBagState::Got: return "opened_redbag.png";
        // A state other than the two above, known or not, shows as an empty bag.
        default: return "bag_empty.png";
    }
}

void fillBag(Widget& row, const ActivityRedBagVo& bag) {
    const bool isNew = bag.state == RedBagState::NotOpen;
    const Ref<Widget> picture = row.find("img_bag");
    picture->setPicture(pictureOf(bag.state));
    picture->sizeToPicture();
    row.find("img_mask")->setVisible(!isNew);
    const auto kind = ConfigManager::getActivityRedBagCfg(bag.tid);
    // A bag whose kind has no configuration still gets a row that can be clicked, but with empty
    // texts.
    const std::string description = kind ? describe(bag, *kind) : "";
    row.find<Label>("rlab_name")
        ->setText(bag.params.empty() ? description : lang(CommonText::kAlignCenter, description));
    row.find<Label>("lab_sender")->setText(kind ? lang(kind->name) : "");
    // The handler outlives this call, so it copies the id and the state; the bag itself belongs to
    // a list that the next one from the server replaces.
    row.setClickHandler(
        detached([id = bag.id, isNew] { isNew ? wishes().openActivityRedBag(id) : wishes().reqOpenRedBag(id); }));
}

}  // namespace

void ActivityRedBagListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ActivityRedBag, &ActivityRedBagListView::redraw);
}

void ActivityRedBagListView::redraw() {
    find<Label>("lab_caption")->setText(lang(kCaption));
    find<List>("pgv_bags")->setItems(wishes().getModel().getRedBagList(), &fillBag);
}

void ActivityRedBagView::bindAllEvents() {
    onClick("btn_open", &ActivityRedBagView::open);
}

void ActivityRedBagView::active(const ActivityRedBagArgs& args) {
    _redBagId = args.redBagId;
    const ActivityRedBagVo* bag = wishes().getModel().getRedBagInfo(_redBagId);
    // The bag may have left the model by the time its shares arrive, so the lines below cope with
    // a missing bag and a missing kind.
    const auto kind = ConfigManager::getActivityRedBagCfg(bag ? bag->tid : 0);
    find<Label>("rlab_title")->setText(bag && kind ? lang(CommonText::kAlignCenter, describe(*bag, *kind)) : "");
    find<Label>("lab_sender")->setText(kind ? lang(kind->name) : "");

    const bool isOpened = args.opened.has_value();
    find("wt_closed")->setVisible(!isOpened);
    find("wt_opened")->setVisible(isOpened);
    const auto timeLeft = find<Label>("lab_endTime");
    // A view shown again for a closed bag must not keep the countdown of an opened one.
    if (!isOpened) return stopCountdown(timeLeft);
    const auto item = ConfigManager::getItemConfig(kind ? kind->item_tid : ItemTid());
    showShares(*args.opened, item ? PathUtil::getItemIconPath(item->icon) : "");
    const auto format = [](Seconds left) {
        // The difference to the server's time can fall below zero: 5 seconds after the end this
        // shows 0 and not -5.
        return lang(kTimeLeft, TimeUtil::getHMSByTime(std::max(left, Seconds(0))));
    };
    startCountdown(timeLeft, args.opened->endTime - serverTime(), {.format = detached(format)});
}

void ActivityRedBagView::showShares(const SC_OPEN_ACTIVITY_RED_BAG& opened, const std::string& icon) {
    std::vector<RedBagShare> shares = opened.shares;
    const bool hasOwn = opened.share != 0;
    const KingData& king = KingData::get();
    // The player's own share comes in fields of its own and is put in front as a row like the
    // others: three shares in the list and an own one make four rows. An own share of 0 adds no
    // row.
    if (hasOwn) shares.insert(shares.begin(), {king.getPlayerName(), king.getHead(), opened.share, opened.openTime});
    _shares->setItems(
        shares,
        [hasOwn, icon](Widget& row, const RedBagShare& share, int index) {
            // Without an own share the first row is somebody else's, so the index alone does not
            // decide.
            row.find("img_own")->setVisible(hasOwn && index == 0);
            row.find<Label>("lab_name")->setText(share.name);
            row.find<Label>("lab_time")->setText(TimeUtil::getRemainTime10(share.open_time));
            row.find<Label>("lab_num")->setText(share.get_value);
            row.find("img_icon")->setPicture(icon);
            PropHead::createHead(row.find("wt_head"), share.head, {.scale = 0.7});
        },
        ScrollPosition::Reset);
}

void ActivityRedBagView::open() {
    // The list may have changed since the view was shown. A bag that is gone brings a tip and
    // closes the view, with no request sent.
    if (wishes().getModel().getRedBagInfo(_redBagId)) return wishes().reqOpenRedBag(_redBagId);
    TipsController::get().showTips(kGone);
    close();
}

HallLook ActivityRedBagNoticeView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("activity_bg_{}", getActivityId())),
            .hasTimeLeft = false,
            .hasHelp = false};
}

void ActivityRedBagNoticeView::active() {
    const ActivityModel& activities = ActivityController::get().getModel();
    find<Label>("lab_notice")->setText(activities.getDesById(getActivityId()));
    find("btn_tips")->setVisible(false);
    // Comes after the notice has its text, whose length depends on the activity.
    find("wt_panel")->restack(Fit::Self);
    // The colour is read once and kept in the formatter, while the time is put into words again at
    // each call.
    const auto format = [color = activities.getTimeColor(getActivityId())](Seconds left) {
        const std::string time = TimeUtil::getBuildRemainTime(std::max(left, Seconds(0)));
        return lang(CommonText::kAlignRight, lang(kPageTimeLeft, color, time));
    };
    countDown(find<Label>("rlab_openTime"), detached(format));
}
