/*
 * Shows the monthly funds as tabs, with an offer or today's award below. Opening the view takes
 * the fund ids from the model and builds the tabs, and choosing one calls showFund, which draws
 * the fixed parts from the config and the rest through showState. When a new packet reaches the
 * model, refresh repeats showState and the red dots but leaves the tabs alone. The preview is a
 * separate screen that lists the days it is given.
 */
#include "package/activity/fund/view/ActivityFundView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/fund/ActivityFundEvents.h"
#include "package/activity/fund/model/ActivityFundModel.h"
#include "package/common/CommonTexts.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kPrice{38006}, kPeriod{25071}, kToday{38008}, kClaimedToday{38009};
/// The text that the seven-day login gives a numeral and a number.
constexpr TextId kDay{38005};

/// What the picture of a fund promises.
struct FundFigures {
    int fundId = 0, diamonds = 0, value = 0;
};
// Found by fund id. A fund without an entry here gets empty labels in showFund.
constexpr FundFigures kFigures[] = {{1, 1280, 25600}, {2, 3280, 65600}};

ActivityFundModel& model() {
    return ActivityFundController::get().getModel();
}

void showDay(Widget& cell, int day, const ItemCounts& awards) {
    cell.find<Label>("lab_day")->setText(lang(kDay, day, day));
    // front() needs an entry, so a day without awards gets its label alone.
    if (!awards.empty()) PropItem::createItem(cell.find("wt_item"), awards.front(), {.fit = true});
}

}  // namespace

void ActivityFundView::bindAllEvents() {
    onClick("btn_buy", [this] {
        // Looked up at the click, so the pay id is that of the chosen fund in the latest packet.
        // If the model does not have the fund, no payment starts.
        if (const FundVo* fund = model().getFundInfoById(_fundId))
            VIPController::get().sendPayByPayIDItemType(fund->getPayId());
    });
    onClick("btn_getAward", &ActivityFundView::claim);
    onClick("btn_preview", [this] {
        ActivityFundController::get().openFundAwardPreview(ConfigManager::getMonthFundConfig(_fundId)->list);
    });
}

void ActivityFundView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateFundInfo, &ActivityFundView::refresh);
}

void ActivityFundView::active() {
    // The position in this list is the tab's index, and the callbacks below and refresh rely on
    // that. Funds 1 and 2 give tab 0 for fund 1 and tab 1 for fund 2.
    _fundIds = keysOf(model().getFundList());
    const auto fillTab = [this](Widget& tab, int index) {
        const int icon = ConfigManager::getMonthFundConfig(_fundIds.at(index))->icon_id;
        tab.find("img_tabIcon")->setPicture(fmt::format("icons/action_icon/welfare_icon_{}.png", icon));
    };
    const auto nameOf = [](int id) { return lang(ConfigManager::getMonthFundConfig(id)->name); };
    _tabs->show({.titles = mapped(_fundIds, nameOf),
                 .sound = CommonSound::kTab,
                 .chosenSound = CommonSound::kTab,
                 .onChosen = whileAlive([this](int index) { showFund(_fundIds.at(index)); }),
                 .onFill = whileAlive(fillTab)});
    // Without tabs there is nothing to choose, so the default id is shown directly. The model has
    // no such fund, and showState therefore presents it as an offer.
    if (_fundIds.empty()) showFund(model().getOpenFundID());
    refresh();
}

void ActivityFundView::showFund(int fundId) {
    // Set first, because showState and the button handlers find the fund through it.
    _fundId = fundId;
    const auto row = ConfigManager::getMonthFundConfig(fundId);
    find("img_fundTypeBg")->setPicture(PathUtil::getJpgPath(fmt::format("txt_cn_action_fund_bg_{}", fundId)));
    const FundFigures* figures = findBy(kFigures, &FundFigures::fundId, fundId);
    find<Label>("blab_diamond")->setText(figures ? toText(figures->diamonds) : "");
    find<Label>("blab_value")->setText(figures ? toText(figures->value) : "");
    find<Button>("btn_buy")->setText(lang(kPrice, row->val));
    find<Label>("lab_notice1")->setText(lang(row->desc));
    showState();
    // show_day holds day numbers from 1, while the list counts from 0, so day 7 reads entry 6. The
    // scroll position is reset because another fund's days may have been shown before.
    find<List>("pgv_awardList")
        ->setItems(
            row->show_day, [row](Widget& cell, int day) { showDay(cell, day, at(row->list, day - 1).awards); },
            ScrollPosition::Reset);
}

void ActivityFundView::refresh() {
    showState();
    for (int index = 0; index < std::ssize(_fundIds); ++index) {
        // The ids date from the opening of the view, so a later packet may lack one of them. Its
        // dot is then switched off.
        const FundVo* fund = model().getFundInfoById(_fundIds[index]);
        _tabs->setRedDot(index, fund && fund->isGet());
    }
}

void ActivityFundView::showState() {
    const FundVo* fund = model().getFundInfoById(_fundId);
    // A fund that the model does not know counts as not bought.
    const bool isBought = fund && fund->isAlreadBuy();
    find("wt_activeNode")->setVisible(!isBought);
    find("wt_curAwardNode")->setVisible(isBought);
    if (isBought) showTodaysAward(*fund);
}

// Called for bought funds alone, so one that is not claimable has had today's award claimed. That
// is why two captions are enough.
void ActivityFundView::showTodaysAward(const FundVo& fund) {
    const auto button = find<Button>("btn_getAward");
    button->setGray(!fund.isGet());
    button->setText(lang(fund.isGet() ? CommonText::kClaim : kClaimedToday));
    find<Label>("lab_awardTime")
        ->setText(lang(kPeriod, TimeUtil::getMDByTime4(fund.getBeginDay()), TimeUtil::getMDByTime4(fund.getEndDay())));
    find<Label>("lab_curday")->setText(lang(kToday, fund.getDay()));
    const auto row = ConfigManager::getMonthFundConfig(_fundId);
    // The fund's day counts from 1 and the list from 0. A day outside the list gives null, which
    // hides the holder below.
    const MonthFundDay* day = tryAt(row->list, fund.getDay() - 1);
    const Ref<Widget> holder = find("wt_awrdNode");
    holder->setVisible(day && !day->awards.empty());
    if (holder->isVisible()) PropItem::createItem(holder, day->awards.front(), {.fit = true});
}

void ActivityFundView::claim() {
    const FundVo* fund = model().getFundInfoById(_fundId);
    // Checked again at the click, against the model and not the button's look. A missing fund gets
    // the same tip as a claimed one.
    if (!fund || !fund->isGet()) return TipsController::get().showTips(CommonText::kClaimed);
    // Nothing is changed locally. The button turns when the server's next packet updates the model
    // and refresh runs.
    ActivityFundController::get().reqGetFundAwrad(_fundId, fund->getDay());
}

// The days come from whoever opens the screen, so it needs neither the model nor an event.
void ActivityFundAwardPreview::active(const std::vector<MonthFundDay>& days) {
    find<List>("pgv1")->setItems(
        days, [](Widget& cell, const MonthFundDay& day) { showDay(cell, day.day, day.awards); }, ScrollPosition::Reset);
}
