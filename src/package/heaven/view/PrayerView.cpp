#include "package/heaven/view/PrayerView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/RichText.h"

namespace {

/// What not every prayer has.
constexpr std::string_view kOptionalParts[] = {
    "wt_fushinode",    "wt_heaven",   "wt3",   "wt_statue", "wt_skip",       "wt_target_award", "img_item",
    "wt_lotteryPanle", "rlbl_record", "img12", "img15",     "btn_arrowLeft", "btn_arrowRight"};

}  // namespace

PrayerView::Price PrayerView::diamonds(Amount amount) {
    return {GameDefine::getMoneyTypeIcon(MoneyType::Diamond), amount};
}

void PrayerView::showOnly(std::initializer_list<std::string_view> parts) {
    for (const std::string_view part : kOptionalParts) find(part)->setVisible(contains(parts, part));
    find("wt_body")->restack();
}

void PrayerView::showPrizes(const ItemCounts& prizes) const {
    showAwards(find("pgv_item"), prizes);
}

void PrayerView::showWinners(const std::vector<HeavenPrayRecordVo>& records, TextId line) const {
    find<List>("pgv_record")->setItems(records, [line](Widget& row, const HeavenPrayRecordVo& record) {
        const auto item = ConfigManager::getItemConfig(record.item_tid);
        row.find<RichLabel>("rlab_line")
            ->setText(item ? lang(line, escapeRichText(record.player_name), DARK_ITEM_COLOR_STR_TEXT[item->quality],
                                  item->name, record.item_num)
                           : "");
    });
}

void PrayerView::showPrice(std::string_view button, const Price& price) const {
    const Ref<Widget> row = find(button)->find("wt_costNode");
    row->find("img_cost")->setPicture(price.icon);
    row->find<Label>("lab_cost")->setText(price.amount);
    row->restack();
}

void PrayerView::showFree(bool isFree) const {
    const Ref<Widget> button = find("btn_lotterOne");
    button->find("lab_freeTime")->setVisible(isFree);
    button->find("wt_costNode")->setVisible(!isFree);
}

void PrayerView::bindSkip(std::string_view word) {
    _skipWord = word;
    onClick("wt_skip", [this] {
        KeyValueStore::get().setStringForKey(getSkipKey(), isSkipping() ? "" : "true");
        showSkip();
    });
    showSkip();
}

bool PrayerView::isSkipping() const {
    return !KeyValueStore::get().getStringForKey(getSkipKey()).empty();
}

std::string PrayerView::getSkipKey() const {
    return KingData::get().getPlayerId().value + _skipWord;
}

void PrayerView::showSkip() const {
    find("img_chooseFlag")->setVisible(isSkipping());
}

void payWithDiamonds(const PrayPrice& price, TextId question, const Callback<>& pray) {
    const Amount held = KingData::get().getDiamond();
    askForDiamonds(price.diamonds, pray,
                   {.question = lang(question, GameDefine::getMoneyTypeIcon(MoneyType::Diamond), price.diamonds, held,
                                     price.count, price.coins, price.count),
                    .countsFirst = true,
                    .onShort = CommonText::kNotEnoughDiamonds});
}
