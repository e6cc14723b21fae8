/*
 * Fills two kinds of popup: one in which a grand prize is chosen, and one that lists a board's
 * prizes with how many are left. A chooser turns its packet or arguments into offers and passes
 * them to `showOffers`, which draws the cells. A tap changes only the local choice; the button
 * "btn_ok" hands it to `confirmChoice`, where each game sends its own request. The Soldier
 * Treasure popups get everything with their arguments, while the Black Dragon ones request their
 * data and fill themselves when the event arrives.
 */
#include "package/activity/pick/view/GrandPrizes.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/activity/pick/model/BlackDragonVariant.h"
#include "package/common/KnownRows.h"
#include "package/common/LongPress.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

/// Around how often a prize can still be won, and around the first board that has it.
constexpr TextId kWinsLeft{614512}, kFromBoard{603160};
// The first answers a tap on a prize that has no wins left, the second a confirmation that
// `confirmChoice` turns down.
constexpr TextId kExhausted{614511}, kTooLate{603171};
/// Around a colour and a name, and the name of a grand prize.
constexpr TextId kPrizeName{603168}, kGrandPrize{603185};
constexpr TextId kSoldierRules{603187};

}  // namespace

void GrandPrizeChooser::setUp() {
    find<Label>("lab_title")->setText(lang(getTraits().title));
    find<Label>("lab_hint")->setText(lang(getTraits().hint));
    // Nothing is chosen before the first offers arrive, so there is nothing to confirm; `redraw`
    // sets the button anew from then on.
    setWidgetEnabled(find("btn_ok"), false);
}

void GrandPrizeChooser::bindAllEvents() {
    onClick("btn_ok", [this] {
        // The popup closes as soon as the choice is sent, without waiting for an answer. If it is
        // turned down, the popup stays open under the tip.
        if (confirmChoice(_chosen)) return close();
        TipsController::get().showTips(kTooLate);
    });
    onClick("btn_cancel", [this] { close(); });
}

// Replaces the offers and the choice together, so a tap that has not been confirmed is lost when a
// new list comes in.
void GrandPrizeChooser::showOffers(std::vector<GrandPrizeOffer> offers, int chosen) {
    _offers = std::move(offers);
    _chosen = chosen;
    redraw();
}

void GrandPrizeChooser::redraw() {
    setWidgetEnabled(find("btn_ok"), _chosen != 0);
    // Every tap on a free prize comes through here, so the scroll position is kept; otherwise the
    // list would jump away from the cell just tapped.
    find<List>("pgv_prizes")
        ->setItems(
            _offers, [this](Widget& cell, const GrandPrizeOffer& offer) { fillCell(cell, offer); },
            ScrollPosition::Keep);
}

void GrandPrizeChooser::fillCell(Widget& cell, const GrandPrizeOffer& offer) {
    const bool isChosen = offer.id == _chosen;
    const Ref<Widget> icon = cell.find("wt_icon");
    // The icon shows no tips by itself, because the cell has its own tap and long press below.
    PropItem::createItem(icon, offer.item, {.isShowTips = false});
    // The chosen prize is grey as well, as it cannot be picked a second time; "img_chosen" tells
    // it from the locked and the won ones.
    icon->setGray(isChosen || offer.isWon || offer.isLocked);
    cell.find<Label>("lab_note")->setText(offer.note);
    cell.find("img_lock")->setVisible(offer.isLocked);
    cell.find("img_won")->setVisible(offer.isWon);
    cell.find("img_chosen")->setVisible(isChosen);
    cell.find("img_rare")->setVisible(contains(getTraits().rareTids, offer.item.tid));
    // The handlers capture copies of the offer and its item, not references, since `showOffers`
    // replaces the vector that they come from.
    bindPress(refOf(cell), {.onTap = whileAlive([this, offer] { choose(offer); }),
                            .onLongPress = whileAlive([this, item = offer.item] { openTips(item); })});
}

// Tapping the chosen prize again does not clear it: a choice can be moved to another prize, but
// not taken back. Nothing is sent from here.
void GrandPrizeChooser::choose(const GrandPrizeOffer& offer) {
    if (offer.id == _chosen) return;
    if (offer.isLocked || offer.isWon) {
        if (offer.refusal) TipsController::get().showTips(offer.refusal);
        return;
    }
    _chosen = offer.id;
    redraw();
}

void GrandPrizeChooser::openTips(const ItemCount& item) const {
    const Ref<ItemVo> vo = PropsController::createBaseItemVo(item);
    // All other items, and boxes too where the trait is off, get the plain tips by their tid.
    if (getTraits().looksIntoBoxes && vo->isChooseBoxType()) return PropItem::openTips(vo);
    TipsController::get().openItemTips(item.tid);
}

void ActivitySoldierTreasureChooseAwardsView::active(const SoldierTreasurePrizesArgs& args) {
    setActivityId(args.activityId);
    showOffers(mapped(args.awardDataList,
                      [](const WishDrawCell& cell) {
                          // With `leftTimes` 3 the note says 3 and the prize can be chosen; with 0
                          // it is locked, and a tap shows `kExhausted`. `isWon` stays false here,
                          // so a used-up prize carries the lock and not the won mark.
                          return GrandPrizeOffer{.id = cell.id,
                                                 .item = {cell.tid, cell.num},
                                                 .note = lang(kWinsLeft, cell.leftTimes),
                                                 .isLocked = cell.leftTimes == 0,
                                                 .refusal = kExhausted};
                      }),
               args.selectWish);
}

const GrandPrizeTraits& ActivitySoldierTreasureChooseAwardsView::getTraits() const {
    static const GrandPrizeTraits traits{.title{603185}, .hint{603186}, .rareTids = {38179}, .looksIntoBoxes = true};
    return traits;
}

bool ActivitySoldierTreasureChooseAwardsView::confirmChoice(int id) {
    ActivityPickController::get().reqSelectWishId(getActivityId(), id);
    return true;
}

void ActivityBlackDragonLotteryChooseAwardsView::active(const BlackDragonChooseArgs& args) {
    // Read only on confirming: when it is set, `confirmChoice` sends nothing and the player sees
    // `kTooLate`. The prizes can still be looked at and tapped.
    _isDraw = args.isDraw;
    showActivity(args.activityId);
}

const GrandPrizeTraits& ActivityBlackDragonLotteryChooseAwardsView::getTraits() const {
    static const GrandPrizeTraits traits{.title{603158}, .hint{603159}, .rareTids = {23031, 23032, 23039}};
    return traits;
}

bool ActivityBlackDragonLotteryChooseAwardsView::confirmChoice(int id) {
    if (_isDraw) return false;
    ActivityPickController::get().reqBdHeroChoose(getActivityId(), id);
    return true;
}

void ActivityBlackDragonLotteryChooseAwardsView::addAllGlobalEventHandler() {
    hear(Event::EventBdHeroUltimateInfo, &ActivityBlackDragonLotteryChooseAwardsView::onGrandPrizes);
}

void ActivityBlackDragonLotteryChooseAwardsView::requestData() {
    ActivityPickController::get().reqBdHeroUltimateInfo(getActivityId());
}

void ActivityBlackDragonLotteryChooseAwardsView::onGrandPrizes(const SC_BD_HERO_ULTIMATE_INFO& info) {
    // State 1 marks the prize chosen so far and state 2 one already won. Without a prize in state
    // 1 this is null, and the 0 passed on below keeps "btn_ok" disabled.
    const BlackDragonGrandPrize* chosen = findBy(info.awardList, &BlackDragonGrandPrize::state, 1);
    showOffers(mapped(info.awardList,
                      [&](const BlackDragonGrandPrize& prize) {
                          // A prize of round 3 is locked while `cur_round` is 2, with a note that
                          // names 3, and opens once `cur_round` is 3. It gets no refusal, as the
                          // note already gives the reason.
                          const bool isLocked = info.cur_round < prize.round;
                          return GrandPrizeOffer{.id = prize.ultimate_id,
                                                 .item = {prize.tid, prize.num},
                                                 .note = isLocked ? lang(kFromBoard, prize.round) : "",
                                                 .isLocked = isLocked,
                                                 .isWon = prize.state == 2};
                      }),
               chosen ? chosen->ultimate_id : 0);
}

void BoardPrizesView::showPrizes(const std::vector<BoardPrize>& prizes) {
    const auto known = knownItems(prizes, [](const BoardPrize& prize) { return prize.item.tid; });
    find<List>("pgv_prizes")->setItems(known, [](Widget& row, const BoardPrize& prize) {
        const auto item = ConfigManager::getItemConfig(prize.item.tid);
        // An item without a configuration gets an empty name and, below, the colour of quality 0.
        // An item named "Gem" with a count of 5 reads "Gem*5".
        std::string name = worded("{}*{}", item ? item->name : "", prize.item.num);
        // The mark goes in front of the finished name, count included, so that both are tinted
        // together.
        if (prize.isGrand) name = fmt::format("({}){}", lang(kGrandPrize), name);
        row.find<RichLabel>("rlab_name")
            ->setText(lang(kPrizeName, TINT_ITEM_COLOR_STR_TEXT[item ? item->quality : 0], name));
        row.find<Label>("lab_count")->setText(fmt::format("{}/{}", prize.left, prize.total));
    });
}

void BoardPrizesView::showRules(TextId rules) {
    find<Label>("lab_rules")->setText(lang(rules));
}

void ActivitySoldierTreasureDetailView::active(const SoldierTreasurePrizesArgs& args) {
    showRules(kSoldierRules);
    showPrizes(mapped(args.awardDataList, [&](const WishDrawCell& cell) {
        // Each cell holds one prize, so the total is 1 and the row reads "0/1" when its state is
        // 1, or else "1/1". The cell that the player selected is marked as the grand prize.
        return BoardPrize{{cell.tid, cell.num}, cell.state == 1 ? 0 : 1, 1, cell.id == args.selectWish};
    }));
}

void ActivityBlackDragonLotteryDetailView::active(const BlackDragonDetailArgs& args) {
    // The rules depend on the activity's id alone, so they can be shown before any prizes have
    // arrived.
    showRules(blackDragonVariant(args.activityId).rules);
    showActivity(args.activityId);
}

void ActivityBlackDragonLotteryDetailView::addAllGlobalEventHandler() {
    hear(Event::EventBdHeroAwardDetail, [this](const SC_BD_HERO_AWARD_DETAIL& detail) {
        showPrizes(mapped(detail.awardList, [](const BlackDragonPrize& prize) {
            // `isGrand` keeps its default, so no row of this list is marked as the grand prize.
            return BoardPrize{{prize.tid, prize.num}, prize.left, prize.total};
        }));
    });
}

void ActivityBlackDragonLotteryDetailView::requestData() {
    ActivityPickController::get().reqBdHeroAwardDetail(getActivityId());
}
