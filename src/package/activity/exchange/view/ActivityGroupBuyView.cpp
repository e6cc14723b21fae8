/*
 * Runs a page with gifts on one tab and exchanges for a score on the other, fed by two separate
 * messages that may come in either order. Each is kept in an optional, and the drawing methods
 * return early until theirs is there; the exchanges also take their score from the gift message.
 * The red dots follow from both messages together with two flags in the model. Changing a flag
 * fires an event that leads back to showDots, and noteVisit turns the flags off as the player
 * looks at the tabs.
 */
#include "package/activity/exchange/view/ActivityGroupBuyView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/exchange/ActivityExchangeController.h"
#include "package/activity/exchange/ActivityExchangeEvents.h"
#include "package/activity/exchange/model/ActivityExchangeModel.h"
#include "package/activity/view/OfferRow.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kToNextBox{25475}, kSold{25476}, kPrice{25477}, kBought{25478}, kOver{56015};
/// Toasts.
constexpr TextId kLimitReached{25481}, kSaleOver{25482}, kUsedUp{25483}, kTooLittleScore{25484};

// Stands in the place of a gift id when a box of the whole server's list is claimed.
constexpr int kWholeServer = 0;
constexpr auto kLight = "E35001_QM";
constexpr double kLightScale = 1.5;

constexpr ExchangeTraits kScoreExchange{
    .gray = ExchangeGray::UsedUp, .namesWholeLimit = true, .left = {}, .usedUp = kUsedUp, .tooFew = kTooLittleScore};

ActivityExchangeModel& model() {
    return ActivityExchangeController::get().getModel();
}

// Checks time and limit at the tap, because the row may have been drawn while the gift was still
// on sale. The end of the sale is tested first, so its toast wins if both apply.
void buyGift(const GroupBuyGift& gift) {
    if (serverTime() >= gift.end_time) return TipsController::get().showTips(kSaleOver);
    if (gift.bought >= gift.limit) return TipsController::get().showTips(kLimitReached);
    VIPController::get().sendPayByPayIDItemType(gift.pay_id);
}

}  // namespace

HallLook ActivityGroupBuyView::getLook() const {
    return {.background = PathUtil::getJpgPath("limit_gift/txt_cn_action_group_buy")};
}

void ActivityGroupBuyView::addAllGlobalEventHandler() {
    hear(Event::Update_GroupBuy, &ActivityGroupBuyView::onGifts);
    hear(Event::Update_GroupExchange, &ActivityGroupBuyView::onExchanges);
    addGlobalEventHandlers(&ActivityGroupBuyView::showDots, Event::Update_GroupBuyRedPt,
                           Event::Update_GroupExchangeRedPt);
}

void ActivityGroupBuyView::active() {
    // Old messages are dropped before the tabs are shown, so nothing outdated is drawn and the
    // next message of each kind counts as the first again.
    _gifts.reset();
    _exchanges.reset();
    _chests->reset();
    _tabs->show({.onChosen = whileAlive([this](int tab) { showTab(tab); })});
}

void ActivityGroupBuyView::onGifts(const SC_YUNYING_GROUP_BUY_INFO& gifts) {
    // Has to be read before the assignment, after which the optional is never empty.
    const bool isFirst = !_gifts;
    _gifts = gifts;
    // The score is in there, too.
    isShown(kBuy) ? showGifts() : showExchanges();
    showDots();
    if (isFirst) noteVisit();
}

void ActivityGroupBuyView::onExchanges(const SC_YUNYING_GROUP_BUY_EXCHANGE_INFO& exchanges) {
    const bool isFirst = !_exchanges;
    _exchanges = exchanges;
    // No drawing is needed on the other tab, since showTab draws from the stored message when this
    // one is chosen.
    if (isShown(kExchange)) showExchanges();
    showDots();
    if (isFirst) noteVisit();
}

void ActivityGroupBuyView::showTab(int tab) {
    find("wt_buy")->setVisible(tab == kBuy);
    find("wt_exchange")->setVisible(tab == kExchange);
    tab == kBuy ? showGifts() : showExchanges();
    noteVisit();
}

void ActivityGroupBuyView::showGifts() {
    // The tab can be opened before the message is there; onGifts then draws it later.
    if (!_gifts) return;
    find<Label>("lab_total")->setText(_gifts->total);
    // The boxes of the whole server are measured by the total of all sales, those of a gift by its
    // own count.
    showAwardBoxes(find("wt_wholeBoxes"), *_chests, _gifts->total, getBoxes(kWholeServer, _gifts->wholeList));
    find<List>("pgv_gift")->setItems(_gifts->giftList, [this](Widget& row, const GroupBuyGift& gift, int index) {
        fillGift(row, gift, index);
    });
}

std::vector<AwardBox> ActivityGroupBuyView::getBoxes(int giftId,
                                                     const std::vector<ActivityTargetAwardInfoVo>& tiers) const {
    // Turns award tiers into boxes. The claim handler holds only the activity, gift and tier
    // index, so it doesn't depend on the message, which a later one replaces.
    return mapped(tiers, [activityId = getActivityId(), giftId](const ActivityTargetAwardInfoVo& tier) {
        const auto claim = [activityId, giftId, index = tier.index] {
            ActivityExchangeController::get().reqYunyingGroupBuyGet(activityId, giftId, index);
        };
        return AwardBox{.target = tier.target,
                        .box = {.state = tier.state,
                                .onClaim = detached(claim),
                                .onLook = lookInto({PropsController::createServerItemVos(tier.award_list)})},
                        .caption = lang(kSold, tier.target)};
    });
}

void ActivityGroupBuyView::fillGift(Widget& row, const GroupBuyGift& gift, int index) {
    const auto picture = row.find<Picturebox>("img_gift");
    // The pictures go by position, not by gift id: the first row, index 0, takes
    // group_buy_1001.png.
    picture->setPicture(fmt::format("group_buy_100{}.png", index + 1));
    picture->setClickHandler(detached([awards = PropsController::createServerItemVos(gift.award_list)] {
        Game().UI.openUI(UI::WishAwardView, {awards});
    }));
    const Ref<Widget> light = row.find("wt_light");
    // Filling a row that already has its light must not add a second one.
    if (light->getChildren().empty())
        addSpineToNode(*light, kLight, {.scale = kLightScale, .position = light->getSize().center()});

    showOfferOf(row, gift);
    showAwardBoxes(row.find("wt_boxes"), *_chests, gift.count, getBoxes(gift.id, gift.gb_list));
    // Takes the first tier above the count, which is the nearest one only if the tiers ascend.
    // With tiers 10, 50 and 100 and a count of 30 it finds 50, and the label speaks of 20 more.
    // Past the last tier both labels are emptied.
    const auto* next = findIf(gift.gb_list, [&gift](const auto& tier) { return tier.target > gift.count; });
    row.find<Label>("lab_needTitle")->setText(next ? lang(kToNextBox) : "");
    row.find<Label>("lab_need")->setText(next ? lang(kSold, next->target - gift.count) : "");
}

void ActivityGroupBuyView::showOfferOf(Widget& row, const GroupBuyGift& gift) const {
    // The same handler serves the sold out state, so that a tap there still gets the toast with
    // the reason from buyGift.
    const Callback<> onTap = detached([gift] { buyGift(gift); });
    // Zero or negative once the sale has ended, which takes the offer off sale and makes the time
    // label show the closing text.
    const Seconds left = gift.end_time - serverTime();
    showOffer(row, {.price = lang(kPrice, gift.price),
                    .limit = lang(kBought, gift.bought, gift.limit),
                    .isOnSale = left > 0 && gift.bought < gift.limit,
                    .onBuy = onTap,
                    .onSoldOut = onTap});
    const auto format = [](Seconds rest) { return rest > 0 ? TimeUtil::getRemainTime3(rest) : lang(kOver); };
    // The offer's state is worked out only when the row is filled, so the button has to turn gray
    // by itself when the time runs out.
    startCountdown(
        row.find<Label>("lab_time"), left,
        {.format = detached(format), .onEnd = detached([buy = row.find("btn_buy")] { buy->setGray(true); })});
}

void ActivityGroupBuyView::showExchanges() {
    if (!_exchanges) return;
    // Before the gift message the score counts as 0; onGifts draws this tab again once it is
    // known.
    const Amount score = _gifts ? _gifts->curScore : 0;
    find<Label>("lab_curScore")->setText(score);
    const auto fill = [score, activityId = getActivityId()](Widget& row, const GroupBuyExchange& exchange) {
        const auto request = [activityId, id = exchange.id](int count) {
            ActivityExchangeController::get().reqYunyingGroupBuyExchange(activityId, id, count);
        };
        // The item may have no config, in which case the title stays empty.
        const auto item = ConfigManager::getItemConfig(exchange.tid);
        showExchange(row,
                     {.title = item ? item->name : "",
                      .score = ScoreCost{exchange.cost, score},
                      .reward = {{exchange.tid, exchange.num}},
                      .done = exchange.exchanged,
                      .allowed = exchange.limit,
                      .onExchange = detached(request)},
                     kScoreExchange);
        row.find("img_soldOut")->setVisible(exchange.exchanged >= exchange.limit);
    };
    find<List>("pgv_exchange")->setItems(std::vector<GroupBuyExchange>(_exchanges->exchangeList), fill);
}

bool ActivityGroupBuyView::hasBuyDot() const {
    if (!_gifts || !model().getShowBuyRedPt()) return false;
    // A gift calls for attention while it can still be bought or one of its boxes waits to be
    // claimed. With 2 of 2 bought, only a claimable box counts.
    const auto isRed = [](const GroupBuyGift& gift) { return gift.bought < gift.limit || hasClaimable(gift.gb_list); };
    return hasClaimable(_gifts->wholeList) || findIf(_gifts->giftList, isRed);
}

bool ActivityGroupBuyView::hasExchangeDot() const {
    // The gift message is needed here too, as it holds the score that the costs are compared with.
    if (!_gifts || !_exchanges || !model().getShowExchangeRedPt()) return false;
    // Both conditions must hold for the same exchange: with a score of 100, one costing 80 counts
    // at 1 of 3 exchanged, but not at 3 of 3.
    return findIf(_exchanges->exchangeList, [score = _gifts->curScore](const GroupBuyExchange& exchange) {
        return exchange.exchanged < exchange.limit && exchange.cost <= score;
    });
}

void ActivityGroupBuyView::showDots() {
    _tabs->setRedDot(kBuy, hasBuyDot());
    _tabs->setRedDot(kExchange, hasExchangeDot());
}

void ActivityGroupBuyView::noteVisit() {
    // Turns off the flag of the visible tab first, so that the test below can only fail because of
    // the other tab. If the gifts are shown and an exchange is affordable, the visit stays
    // unreported until that tab is opened too.
    isShown(kBuy) ? model().setShowBuyRedPt(false) : model().setShowExchangeRedPt(false);
    // Only both lists tell whether the other tab has anything to see.
    if (!_gifts || !_exchanges || hasBuyDot() || hasExchangeDot()) return;
    // Reached when neither tab has a dot left. Turning off both flags also covers a tab that had
    // nothing to show and was not opened.
    model().setShowBuyRedPt(false);
    model().setShowExchangeRedPt(false);
    reportVisit();
}
