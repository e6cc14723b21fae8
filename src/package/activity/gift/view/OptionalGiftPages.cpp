/*
 * Draws two pages of packs whose contents the player picks. The shared base asks for the packs and
 * hands each one to fillGift() of the page when the answer comes. Both pages open
 * OptionalItemDetailView for the choice and differ in what its confirmation does. The wish list
 * pays or claims at once, while OptionalItemView stores the choice in _selectItemID, redraws its
 * rows and leaves the purchase to a second button.
 */
#include "package/activity/gift/view/OptionalGiftPages.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/gift/ActivityGiftController.h"
#include "package/activity/gift/OptionalGiftEvents.h"
#include "package/activity/gift/view/OptionalItemDetailView.h"
#include "package/common/CommonTexts.h"
#include "package/props/view/PropItem.h"
#include "package/vip/VIPController.h"
#include "platform/qx/StateContainer.h"

namespace {

/// Each around the price.
constexpr TextId kWishPrice{603010}, kBuyInDialog{25449}, kPackPrice{543093}, kBuy{25174};

/// The faces of a row's button.
enum RowState { kToChoose, kToBuy, kSoldOut };

/// The picture behind a wish, by the least price.
struct Tier {
    double cost = 0;
    int picture = 0;
};
// Must run from the highest cost down, because the first row that the price reaches wins. A price
// of 200 fails 648 and 328, reaches 128 and gets picture 4. The row with 0 takes in the free
// packs.
constexpr Tier kTiers[] = {{648, 6}, {328, 5}, {128, 4}, {68, 3}, {30, 2}, {0, 1}};

/// What a wish is called, by its id.
struct Wish {
    int firstId = 0, lastId = 0;
    TextId name;
};
// Both ends of a range belong to it: id 9 falls in the second row. An id outside the ranges gives
// an empty name.
constexpr Wish kWishes[] = {
    {7, 7, TextId{603011}}, {8, 9, TextId{603012}}, {10, 12, TextId{603013}}, {13, 14, TextId{603014}}};

std::string nameOf(int giftId) {
    const Wish* wish = findIf(kWishes, [=](const Wish& row) { return giftId >= row.firstId && giftId <= row.lastId; });
    return wish ? lang(wish->name) : "";
}

// Keeps the slot and the template of each choice and drops the amount, which is not sent.
std::vector<TypeValue> templatesOf(const OptionalGiftChoices& choices) {
    std::vector<TypeValue> templates;
    for (const auto& [slot, choice] : choices) templates.push_back({slot, choice.item_tid});
    return templates;
}

/// The order carries the choice as "1:11:2:12": slots and templates.
void buy(const OptionalGift& gift, const OptionalGiftChoices& choices) {
    // The same colon joins the halves of a pair and the pairs themselves, so the text can only be
    // read two numbers at a time.
    const auto words = mapped(templatesOf(choices),
                              [](const TypeValue& choice) { return fmt::format("{}:{}", choice.type, choice.value); });
    VIPController::get().sendPayByPayIDItemType(gift.pay_id, CHARGE_ITEM_TYPE::DIRECT_PAY,
                                                fmt::format("{}", fmt::join(words, ":")));
}

void showItem(const Ref<Widget>& holder, const OptionalGiftChoice& choice, const PropItemOptions& look) {
    PropItem::createItem(holder, ItemCount{choice.item_tid, choice.item_num}, look);
}

}  // namespace

void OptionalGiftPage::requestData() {
    ActivityGiftController::get().reqGetPrivateBuyGiftInfo(getActivityId());
}

void OptionalGiftPage::addAllGlobalEventHandler() {
    hear(Event::EventPrivateBuyGift, [this](const SC_GET_PRIVATE_BUY_GIFT_INFO& packet) {
        _gifts->setItems(packet.infoList, [this](Widget& row, const OptionalGift& gift) { fillGift(row, gift); });
    });
}

// The dialog goes with the page, since its confirmation would otherwise still act for a page the
// player has left.
void OptionalGiftPage::deactive() {
    Game().UI.closeUI(UI::OptionalItemDetailView);
}

// The wish list.

HallLook ActivityWishLishView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_WishLish")};
}

void ActivityWishLishView::fillGift(Widget& row, const OptionalGift& gift) {
    const Tier* tier = findIf(kTiers, [&gift](const Tier& entry) { return gift.cost >= entry.cost; });
    const auto background = row.find<Picturebox>("img_bg");
    background->setPicture(PathUtil::getPngPath(fmt::format("ActivityWishLish_{}", tier ? tier->picture : 1)));
    background->setGray(gift.isSoldOut());
    row.find<Label>("lab2")->setText(gift.isFree() ? lang(CommonText::kFree) : lang(kWishPrice, gift.cost));
    row.find<Label>("lab3")->setText(nameOf(gift.gift_id));
    // kToBuy does not occur here, as this page keeps no choice between the dialog and the
    // purchase.
    row.find<StateContainer>("scBtns")->setState(gift.isSoldOut() ? kSoldOut : kToChoose);
    const Ref<Widget> button = row.find("btnOptional");
    UIUtil::setRedDocVisible(button, gift.isFree() && !gift.isSoldOut());
    // The pack is copied into the handler, which runs long after the reference from the packet has
    // ended.
    onClick(button, [this, gift] { openChoice(gift); });
}

void ActivityWishLishView::openChoice(const OptionalGift& gift) {
    // Holds copies of the id and the pack and does not touch the page, so it can be detached.
    const auto onConfirm = detached([id = getActivityId(), gift](const OptionalGiftChoices& choices) {
        if (!gift.isFree()) return buy(gift, choices);
        ActivityGiftController::get().reqGetPrivateBuyFreeAward(id, gift.gift_id, templatesOf(choices));
    });
    Game().UI.openUI(UI::OptionalItemDetailView,
                     {.data = gift,
                      .confirmLabel = gift.isFree() ? lang(CommonText::kClaim) : lang(kBuyInDialog, gift.cost),
                      .showsPack = true,
                      .onConfirm = onConfirm});
}

// The page with rows that keep the choice.

HallLook OptionalItemView::getLook() const {
    return {.background = PathUtil::getPngPath("OptionalItemViewBg")};
}

void OptionalItemView::fillGift(Widget& row, const OptionalGift& gift) {
    const OptionalGiftChoices* chosen = findValue(_selectItemID, gift.gift_id);
    row.find<Label>("lab2")->setText(lang(kPackPrice, gift.cost));
    row.find<Label>("lab3")->setText(optionalGiftLimit(gift));
    row.find("wt_ground")->setGray(gift.isSoldOut());
    if (!gift.permanent_award.empty()) {
        const TypeValue& award = gift.permanent_award.front();
        PropItem::createItem(row.find("wt_itemA"), ItemCount{award.type, award.value}, {.fit = true});
    }
    // A pack may have fewer slots than the row has places. With two slots, the first two places
    // are filled and the others hidden, and restack() below then lays out what remains.
    for (int index = 0; const Ref<Widget>& place : row.findNumbered("wt_itemB")) {
        const OptionalGiftSlot* slot = tryAt(gift.select_list, index++);
        place->setVisible(slot != nullptr);
        if (slot) fillSlot(*place, gift, *slot);
    }
    row.find("wt_items")->restack();
    // Being sold out comes before a stored choice, so a row bought up for good no longer offers to
    // buy.
    row.find<StateContainer>("scBtns")->setState(gift.isSoldOut() ? kSoldOut : chosen ? kToBuy : kToChoose);
    onClick(row.find("btnOptional"), [this, gift] { openChoice(gift); });
    row.find<Button>("btnBuy")->setText(lang(kBuy, gift.cost));
    // The choice is looked up at the click, not captured. at() needs an entry, and the row takes
    // the kToBuy face only when one is stored.
    onClick(row.find("btnBuy"), [this, gift] { buy(gift, _selectItemID.at(gift.gift_id)); });
}

void OptionalItemView::fillSlot(Widget& place, const OptionalGift& gift, const OptionalGiftSlot& slot) {
    const Ref<Widget> icon = place.find("wt_icon");
    // redrawRows() fills the same places again, so the former icon and tag are taken away before
    // either branch.
    PropItem::clear(icon);
    place.find("imgTag")->setVisible(false);
    if (gift.isSoldOut()) {
        // The place may still carry the handler from a time when the pack was on sale.
        place.removeEvent(WidgetEvent::Clicked);
        // Finds what was bought last in two steps: the slot's id gives a template, and the
        // template gives the choice with its amount. If either is missing, the place stays empty.
        const TypeValue* bought = findBy(gift.last_buy_select, &TypeValue::type, slot.id);
        const auto* choice =
            bought ? findBy(slot.select_list, &OptionalGiftChoice::item_tid, ItemTid(bought->value)) : nullptr;
        if (choice) showItem(icon, *choice, {.fit = true});
        return;
    }
    const auto openIt = [this, gift] { openChoice(gift); };
    onClick(place, openIt);
    const OptionalGiftChoices* chosen = findValue(_selectItemID, gift.gift_id);
    // The dialog files choices under the slot's place, counted from 1, so a slot's id has to equal
    // that place for its choice to be found.
    const OptionalGiftChoice* choice = chosen ? findValue(*chosen, slot.id) : nullptr;
    place.find("imgTag")->setVisible(choice != nullptr);
    if (choice) showItem(icon, *choice, {.onTap = whileAlive(openIt), .fit = true});
}

void OptionalItemView::openChoice(const OptionalGift& gift) {
    // Unlike the wish list's callback, this one writes to the page, so it is bound to the page's
    // life. A new choice for the same pack replaces the old one.
    const auto onConfirm = whileAlive([this, id = gift.gift_id](const OptionalGiftChoices& choices) {
        _selectItemID.insert_or_assign(id, choices);
        redrawRows();
    });
    Game().UI.openUI(UI::OptionalItemDetailView,
                     {.data = gift, .confirmLabel = lang(CommonText::kOk), .onConfirm = onConfirm});
}
