/*
 * Shows what a prayer gave, the records of prayers and a text about the awards. The result view
 * keeps its arguments, because the button for another prayer needs their pool and kind. That path
 * runs from onPrayAgain, which finds the price, to prayAgain, which has it paid and then closes
 * the view. A derived view can replace the label and onPrayAgain and still use prayAgain.
 */
#include "package/heaven/view/HeavenPrayPopups.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/common/KnownRows.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/view/PrayerView.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kAskForDiamonds{33040}, kAgainOnce{33043}, kAgainTen{33044}, kRecordTitle{33048};
constexpr int kColumns = 4;
constexpr std::size_t kShortName = 6;

void fillAward(Widget& cell, const ItemCount& award) {
    const Ref<ItemVo> item = PropsController::createBaseItemVo(award);
    PropItem::createItem(cell.find("wt_item"), item, {.fit = true});
    const auto name = cell.find<Label>("lab_name");
    name->setText(item->getName());
    name->setTextColor(ITEM_COLOR_TEXT[item->getQuality()]);
    // Length is counted in characters, not bytes: a name of 6 keeps size 26, one of 7 drops to 20.
    name->setFontSize(utf8::length(item->getName()) > kShortName ? 20 : 26);
}

}  // namespace

void HeavenPrayResultView::bindAllEvents() {
    onClick("btn_sure", &HeavenPrayResultView::close);
    onClick("btn_pray_again", [this] { onPrayAgain(); });
}

void HeavenPrayResultView::active(const HeavenPrayResultArgs& args) {
    _args = args;
    // Replaces the copy made above, so that the columns are counted from the same list that is
    // shown.
    _args.awards = knownItems(args.awards);
    _title = addUITitleEffect(*find("wt_title"), "E10005_QM", Vec2{200, 0});
    find<Button>("btn_pray_again")->setText(getAgainLabel());
    // A row that is not full stands in the middle.
    const auto list = find<List>("pgv_awards");
    // Between 1 and kColumns: 3 awards give 3 columns, 9 give 4, and an empty list still gives 1.
    const int columns = std::clamp<int>(static_cast<int>(_args.awards.size()), 1, kColumns);
    list->setColumns(columns);
    list->setWidth(columns * list->getItemTemplate()->getWidth());
    list->setItems(_args.awards, &fillAward, ScrollPosition::Reset);
}

void HeavenPrayResultView::deactive() {
    removeTitleEffect(_title);
}

std::string HeavenPrayResultView::getAgainLabel() const {
    return lang(_args.kind == PrayKind::Ten ? kAgainTen : kAgainOnce);
}

void HeavenPrayResultView::onPrayAgain() {
    HeavenController& heaven = HeavenController::get();
    // Without a price for this pool and kind, the tap does nothing.
    if (const auto price = heaven.getModel().getPrayPrice(_args.prayId, _args.kind))
        prayAgain(*price, detached([&heaven, args = _args] { heaven.reqHeavenPray(args.prayId, args.kind); }));
}

void HeavenPrayResultView::prayAgain(const PrayPrice& price, const Callback<>& pray) {
    // The request goes out before the view closes. This callback uses the view itself, so it is
    // bound to the view's life, unlike the request inside it.
    const Callback<> prayAndClose = whileAlive([this, pray] {
        pray();
        close();
    });
    payForPrayer(price, kAskForDiamonds, prayAndClose);
}

void HeavenPrayRecordView::active() {
    const SC_HEAVEN_PRAY_DETAIL_RECORD& records = HeavenController::get().getModel().getPrayRecords();
    showPrayRecords(*this, kRecordTitle, records.own, records.all);
}

void HeavenPrayAwardView::active(const std::string& text) {
    find<RichLabel>("rlab_text")->setText(text);
    // Stacked after the text is set, since the text decides the height.
    find("wt_form")->restack(Fit::Self);
}
