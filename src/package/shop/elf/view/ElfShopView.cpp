/*
 * Shows the offers in numbered slots and leads the player through buying and refreshing. Taps only
 * send requests; slots and counters are redrawn from the model when its events arrive. A purchase
 * goes through `askToBuy` and then `buy`, which compares the offer with the current one before it
 * sends anything. A refresh sets `_flips`, and the next redraw uses that up to turn the cards. The
 * two request marks and `_isFlipping` hold back further taps while an answer or a flip is still
 * due.
 */
#include "package/shop/elf/view/ElfShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/model/ActivityDefine.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/common/Holdings.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/view/PropItem.h"
#include "package/shop/ShopController.h"
#include "package/shop/elf/ElfShopController.h"
#include "package/shop/elf/ElfShopEvents.h"
#include "package/shop/elf/model/ElfShopModel.h"
#include "package/shop/view/GoodsCell.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "platform/engine/Action.h"

namespace {

/// Around "used/most".
constexpr TextId kPaidRefreshes{601};
/// Around the free refreshes left and the most that can be held, and around the price.
constexpr TextId kRefreshForFree{603}, kRefreshFor{604};
/// Around the name and how many the player has.
constexpr TextId kAskToBuy{606};
constexpr TextId kNoRefreshesLeft{607};
constexpr ParamId<Amount> kRefreshPrice{83};

constexpr auto kElf = "E220025_QM", kWelcome = "action_1", kIdle = "action";
constexpr int kIconSize = 38;
constexpr int kGuideStep = 3;
// A card takes this long to close and as long again to open, so a whole flip lasts 0.4.
constexpr double kHalfFlip = 0.2;

ElfShopModel& shop() {
    return ElfShopController::get().getModel();
}

// The limit of paid refreshes is a VIP privilege and so differs between players; `freeMax` from
// the server is for the free ones.
int getMostRefreshes() {
    return static_cast<int>(VIPController::get().getPrivilegeValue(VIPDefine::VIP_PRIVILEGE_4));
}

/// The tutorial buys the first offer without a question.
void buyForGuide() {
    GuideController& guide = GuideController::get();
    // An offer's id is its place, so 1 is the slot that `checkGuide` points at.
    ElfShopController::get().reqElfBuy(1);
    Game().UI.closeAllDialogOpenUI({UI::OnHookView, UI::OnHookTopView, UI::OnHookMapView});
    guide.updateStepIndex();
    guide.saveGuideFinish();
}

}  // namespace

std::string ElfShopView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_72");
}

void ElfShopView::bindAllEvents() {
    onClick(_refreshButton, &ElfShopView::refresh);
}

void ElfShopView::addAllGlobalEventHandler() {
    // The lists of ids may be about other activities; the counters are redrawn only when the elf
    // shop's own is among them.
    const auto onActivities = [this](const std::vector<int>& ids) {
        if (contains(ids, ActivityDefine::ACTIVITY_ID_ELF_SHOP_WELFARE)) updateInfo();
    };
    addGlobalEventHandler(Event::Activity_New_Open, onActivities);
    addGlobalEventHandler(Event::DeleteActivity, onActivities);
    // `Elf_Data_Init` brings both the counters and the goods, so it stands in both of these
    // registrations, while the other two events bring one part each.
    addGlobalEventHandlers(&ElfShopView::updateInfo, Event::Elf_Info_Update, Event::Elf_Data_Init);
    addGlobalEventHandlers(&ElfShopView::refreshItems, Event::Elf_Data_List_Update, Event::Elf_Data_Init);
    addGlobalEventHandler(Event::Elf_Buy_Succ, [this] {
        // Ended whatever the result was, so that the player can start another purchase after a
        // refusal too.
        _buying.end();
        refreshItems();
    });
}

void ElfShopView::active() {
    // With this cleared, `refreshItems` fills the slots at once, and the panel slides in with its
    // goods already in place.
    _flips = false;
    updateInfo();
    refreshItems();
    welcome();
    slideIn();
}

void ElfShopView::deactive() {
    if (_elf) _elf->destroy();
}

void ElfShopView::welcome() {
    _elf = addSpineSetRoToNode(*_panel, kElf, {kWelcome, kIdle},
                               {.position = {_panel->getWidth() / 2 - 10, _panel->getHeight() * 0.21}});
    _elf->play(kWelcome, {.loop = false});
    // The greeting plays a single time, so the idle animation has to be started by hand once the
    // greeting's length has passed.
    delayCallback(_elf->getDuration(kWelcome), [this] { _elf->play(kIdle); });
}

void ElfShopView::slideIn() {
    // An earlier slide that is still running would go on moving the panel against the new one.
    _panel->stopAllActions();
    _panel->setAlpha(0);
    // Measured from the place stored at construction and not from the current one, or a slide that
    // was cut short would shift the panel for good. It starts half its height away, overshoots by
    // 30 in 0.2 seconds while it fades in, and settles in another 0.1. The guide is checked last,
    // because it reads where the slot is on the screen, and that is right only once the panel
    // stands still.
    _panel->setPosition(_panelPlace - Vec2(0, _panel->getHeight() / 2));
    _panel->runAction(act::sequence(act::spawn(act::fadeIn(0.2), act::moveTo(0.2, _panelPlace + Vec2(0, 30))),
                                    act::moveTo(0.1, _panelPlace), act::call(whileAlive([this] { checkGuide(); }))));
}

void ElfShopView::checkGuide() {
    if (!GuideController::get().isAtStep(GuideId::ElfShop, kGuideStep)) return;
    const Rect first = _slots.front()->getScreenRect();
    // The pointer is centred across the slot and set a third of its height in from its y: a y of
    // 100 and a height of 300 give 200.
    GuideController::get().openGuideView({.target = _slots.front(),
                                          .position = {first.center().x, first.y + first.height / 3},
                                          .onTap = detached(&buyForGuide)});
}

void ElfShopView::updateInfo() {
    const SC_UPDATE_ELF_INFO& info = shop().getElfInfo();
    find<RichLabel>("rlab_times")
        ->setText(lang(kPaidRefreshes, lang(CommonText::kFraction, info.refreshCount, getMostRefreshes())));

    const int diamond = GameDefine::MoneyTypeIcon(MoneyType::Diamond);
    const std::string price = itemIconMarkup(diamond, kIconSize) + toText(ConfigManager::getSystemParam(kRefreshPrice));
    // Free refreshes are used up first, so the diamond price appears only when none is left.
    find<RichLabel>("rlab_refresh")
        ->setText(info.freeCount > 0 ? lang(kRefreshForFree, info.freeCount, info.freeMax) : lang(kRefreshFor, price));
    // `leftTime` is a moment and the countdown wants a duration: 1000 at a server time of 940
    // leaves 60. The 0 for "none to come" must be kept out of the subtraction, which would turn it
    // into a large negative number.
    startCountdown(find<Label>("lab_time"), info.leftTime != 0 ? info.leftTime - serverTime() : 0);
}

void ElfShopView::refreshItems() {
    _refreshing.end();
    // Takes the wish for a flip and clears it in one step, so that one request gives one flip and
    // later redraws show their goods at once.
    _isFlipping = std::exchange(_flips, false);
    for (int place = 1; place <= std::ssize(_slots); ++place) {
        if (!_isFlipping) {
            refreshItem(place);
            continue;
        }
        // The card narrows to no width, gets its new goods at the moment when nothing of it can be
        // seen, and widens again. Until then it shows the old ones.
        at(_slots, place - 1)
            ->runAction(act::sequence(act::scaleTo(kHalfFlip, 0, 1),
                                      act::call(whileAlive([this, place] { refreshItem(place); })),
                                      act::scaleTo(kHalfFlip, 1, 1)));
    }
    // Matches the length of both halves, after which `refresh` accepts taps again.
    if (_isFlipping) delayCallback(2 * kHalfFlip, [this] { _isFlipping = false; });
}

void ElfShopView::refreshItem(int place) {
    const ElfVo* item = shop().getElfItem(place);
    Widget& slot = *at(_slots, place - 1);
    // A place without an offer hides its whole slot, and a later offer there brings it back.
    slot.setVisible(item != nullptr);
    if (!item) return;

    PropItem prop = PropItem::createItem(slot.find("wt_prop"), ItemCount{item->item_tid, item->num}, {.fit = true});
    prop.setGrayEnabled(!item->getCanBuy());
    prop.setSwallowTouches(true);  // a tap on the item opens its tip alone
    slot.find<Label>("lab_name")->setText(item->getItemName());
    slot.find<Label>("lab_price")->setText(item->getPriceStr());
    slot.find<Picturebox>("img_moneyIcon")->setPicture(item->getPayIcon());
    slot.find("wt_price")->restack();
    slot.find("img_discount")->setVisible(item->isHaveDiscount());
    slot.find<Label>("lab_discount")->setText(discountText(item->getDiscount()));
    slot.find("img_activity")->setVisible(item->is_activity > 0);
    slot.find<Label>("lab_activity")->setText(item->getActivityTip());
    slot.find("img_bought")->setVisible(!item->getCanBuy());
    slot.setTouchEnabled(item->getCanBuy());
    // The handler keeps a copy and not the pointer: the model erases entries when goods change,
    // and `buy` has to know what the player was shown.
    onClick(slot, [this, item = *item] { askToBuy(item); });
}

void ElfShopView::askToBuy(const ElfVo& item) {
    if (!item.getCanBuy()) return;
    TipsController::get().openCustomTipsMessageView(lang(kAskToBuy, item.getItemName(), Holdings::count(item.item_tid)),
                                                    whileAlive([this, item] { buy(item); }));
}

void ElfShopView::buy(const ElfVo& item) {
    // The shop may have got other goods since the question was asked.
    const ElfVo* offered = shop().getElfItem(item.id);
    // Compares every field, so a new price or item, or a state that has become bought, drops the
    // purchase without a message.
    if (!offered || *offered != item) return;
    if (!ShopController::get().isMoneyEnough(item.pay_type, item.price)) return;
    // Comes after the other checks, so that a purchase that is turned down here does not leave the
    // mark set with no answer to end it.
    if (!_buying.begin()) return;
    ElfShopController::get().reqElfBuy(item.id);
}

void ElfShopView::refresh() {
    if (_refreshing.isUnderWay() || _isFlipping) return;
    const SC_UPDATE_ELF_INFO& info = shop().getElfInfo();
    // The limit and the price matter only without a free refresh. With 3 paid ones used of at most
    // 3, the limit stops the request before the diamonds are looked at.
    if (info.freeCount <= 0) {
        if (info.refreshCount >= getMostRefreshes()) return TipsController::get().showTips(kNoRefreshesLeft);
        const Amount price = ConfigManager::getSystemParam(kRefreshPrice);
        if (!ShopController::get().isMoneyEnough(MoneyType::Diamond, price)) return;
    }
    (void)_refreshing.begin(_refreshButton);
    // Set only once the request is certain to go out; a refusal above must not make some later
    // redraw flip.
    _flips = true;
    ElfShopController::get().reqElfRefresh();
}
