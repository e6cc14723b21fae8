/*
 * Splits the activity's goals into one free gift and a row of packs, and draws both anew on each
 * update. redraw tells them apart by the key of their parameter, gives packs their places in order
 * of id, and remembers the gift's id for the button. A money pack goes out with a pay id, while a
 * diamond pack first asks the player and then goes through claim, as the gift does.
 */
#include "package/activity/goals/view/ActivityQixiFestivalView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/view/OfferRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/Figures.h"
#include "package/common/MoneyTexts.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kPrice{603010}, kDiamondPrice{1105002}, kSoldOut{615212};
/// Each around a price and the icon of diamonds.
constexpr TextId kAskInTheMiddle{615216}, kAskAtTheSide{615217};
constexpr int kMiddlePlace = 2;
/// Money is counted in hundredths.
constexpr double kMoneyUnit = 100;

/// A goal's kind; its price is the parameter of that type.
enum Kind { MoneyPack = 2, Gift = 3, DiamondPack = 4 };
constexpr int kPayIdParam = 1;

}  // namespace

HallLook ActivityQixiFestivalView::getLook() const {
    return {.background = PathUtil::getPngPath("activity_650")};
}

void ActivityQixiFestivalView::bindAllEvents() {
    onClick(_gift, [this] { claim(_giftId); });
}

void ActivityQixiFestivalView::addAllGlobalEventHandler() {
    hearGoals(&ActivityQixiFestivalView::redraw);
}

void ActivityQixiFestivalView::setUp() {
    const Ref<Widget> glow = _gift->find("wt_glow");
    addSpineToNode(*glow, "E25121_QM", {.position = glow->getSize().center()});
    showGift(false);
    for (const Ref<Widget>& slot : _slots) slot->setVisible(false);
}

// The list is taken by value, so sorting leaves the sender's copy alone. Only packs use up a
// place: with ids 1 (gift), 2 and 3, the packs get places 1 and 2. Packs beyond the last slot are
// skipped, but a gift after them is still found. Without a gift goal the flag stays false and the
// button is hidden.
void ActivityQixiFestivalView::redraw(ActivityGoals goals) {
    sortBy(goals, &ActivityProgressVo::id);
    bool isGiftClaimable = false;
    int place = 0;
    for (const ActivityProgressVo& goal : goals) {
        if (goal.getParamKey() == Gift) {
            _giftId = goal.id;
            isGiftClaimable = goal.state == ITEM_AWARD_STATE::CanGet;
        } else if (place < std::ssize(_slots)) {
            showPack(++place, goal);
        }
    }
    showGift(isGiftClaimable);
}

void ActivityQixiFestivalView::showGift(bool isClaimable) {
    _gift->setVisible(isClaimable);
    UIUtil::setRedDocVisible(_gift, isClaimable);
}

// With a maximum of 3 and a progress of 1, two pieces count as bought out of three. Places count
// from 1, so the slot is at place - 1.
void ActivityQixiFestivalView::showPack(int place, const ActivityProgressVo& pack) {
    // Its progress is what is left of it. A pack of no known kind says nothing of a price, and its button does nothing.
    Offer offer{.contents = PropsController::createServerItemVos(pack.award_list),
                .bought = static_cast<int>(pack.max_progress - pack.cur_progress),
                .allowed = static_cast<int>(pack.max_progress),
                .limit = " ",
                .isOnSale = pack.state != ITEM_AWARD_STATE::NotGet,
                .onBuy = detached([] {})};
    if (pack.getParamKey() == MoneyPack) {
        offer.price = lang(kPrice, pack.getMoney(MoneyPack) / kMoneyUnit);
        // The pay id comes from a second parameter of the same goal, and the handler is emptied,
        // so the pay id is all the offer has to buy with.
        offer.payId = static_cast<int>(pack.getParamValue(kPayIdParam));
        offer.limit.clear();
        offer.onBuy = {};
    }
    if (pack.getParamKey() == DiamondPack) {
        offer.price = lang(kDiamondPrice, diamondIcon(), pack.getParamValue(DiamondPack));
        offer.limit.clear();
        // The pack is copied into the handler, because the list it comes from ends with redraw.
        offer.onBuy = whileAlive([this, place, pack] { askToBuy(place, pack); });
    }
    // This must follow both kinds, since it replaces the price they have set.
    if (pack.cur_progress == 0) offer.price = lang(kSoldOut);

    const Ref<Widget>& slot = _slots.at(place - 1);
    slot->setVisible(true);
    slot->find("img_title")->setPicture(fmt::format("icons/activity_special/img_title{}.png", place));
    showOffer(*slot, offer);
}

void ActivityQixiFestivalView::askToBuy(int place, const ActivityProgressVo& pack) {
    // Place 2 gets the question for the middle and the other places the one for the side. Only the
    // id is needed once the player agrees.
    const Amount price = pack.getParamValue(DiamondPack);
    askForDiamonds(price, whileAlive([this, id = pack.id] { claim(id); }),
                   {.question = lang(place == kMiddlePlace ? kAskInTheMiddle : kAskAtTheSide, price, diamondIcon()),
                    .countsFirst = true,
                    .dialog = {.okLabel = lang(CommonText::kConfirm)}});
}
