/*
 * Fills the altar screen that several kinds of prayer share, and handles the payment and the
 * records that go with it. A derived screen picks its optional parts with showOnly, then passes
 * its own prizes, winners, prices and targets to the show methods. Prices are recomputed from the
 * items held at each showCosts call, and payForPrayer applies the same test when the player prays.
 * The skip choice lives in KeyValueStore and not in a field, so bindSkip must set the word of its
 * key before isSkipping is asked.
 */
#include "package/heaven/view/PrayerView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityScreens.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/EmptyNotice.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/global/GameDefine.h"
#include "package/global/KingData.h"
#include "package/heaven/model/vo/HeavenPrayInfoVo.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "platform/device/KeyValueStore.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/RichText.h"

namespace {

constexpr TextId kProgress{608753}, kOwnRecord{33041}, kServerRecord{33042};
constexpr auto kChest = "E51087_QM";

/// What not every prayer has.
constexpr std::string_view kOptionalParts[] = {
    "wt_fushinode",    "wt_heaven",   "wt3",   "wt_statue", "wt_skip",       "wt_target_award", "img_item",
    "wt_lotteryPanle", "rlbl_record", "img12", "img15",     "btn_arrowLeft", "btn_arrowRight"};

// The palette is a parameter because showWinners and showPrayRecords colour the same kind of line
// differently. The player's name is escaped, as it would otherwise be read as rich text markup.
template <class Colors>
std::string getWinnerLine(const HeavenPrayRecordVo& record, TextId line, const Colors& colors) {
    const auto item = ConfigManager::getItemConfig(record.item_tid);
    if (!item) return "";
    return lang(line, escapeRichText(record.player_name), colors[item->quality], item->name, record.item_num);
}

}  // namespace

PrayerView::Price PrayerView::diamonds(Amount amount) {
    return {GameDefine::getMoneyTypeIcon(MoneyType::Diamond), amount};
}

// Sets every optional part, shown or hidden, so a later call fully replaces an earlier one. A name
// missing from kOptionalParts has no effect here. The restack comes last because it depends on
// what is visible.
void PrayerView::showOnly(std::initializer_list<std::string_view> parts) {
    for (const std::string_view part : kOptionalParts) find(part)->setVisible(contains(parts, part));
    find("wt_body")->restack();
}

void PrayerView::showPrizes(const ItemCounts& prizes) const {
    showAwards(find("pgv_item"), prizes);
}

void PrayerView::showWinners(const std::vector<HeavenPrayRecordVo>& records, TextId line) const {
    find<List>("pgv_record")
        ->setItems(knownItems(records, &HeavenPrayRecordVo::item_tid),
                   [line](Widget& row, const HeavenPrayRecordVo& record) {
                       row.find<RichLabel>("rlab_line")->setText(getWinnerLine(record, line, DARK_ITEM_COLOR_STR_TEXT));
                   });
}

// The cost node is looked up inside the button, since both prayer buttons have one of the same
// name.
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

// Each price is judged by itself: with 7 items held, a prayer for 1 item shows the item, while ten
// for 10 items show their full price in diamonds. Only the item of `one` is counted, so both
// prices must use the same item.
void PrayerView::showCosts(const PrayPrice& one, const PrayPrice& ten, bool isFree) const {
    const Amount held = Holdings::count(one.costItem);
    const std::string icon = itemIconPath(one.costItem);
    const auto priceNow = [&](const PrayPrice& price) {
        return held >= price.count ? Price{icon, price.count} : diamonds(price.diamonds);
    };
    find<Label>("lbl_pray_num")->setText(held);
    find("img_pray_icon")->setPicture(icon);
    UIUtil::setRedDocVisible(find("btn_lotterOne"), isFree);
    showFree(isFree);
    showPrice("btn_lotterOne", priceNow(one));
    showPrice("btn_LotterTen", priceNow(ten));
}

// Box indexes count from 1: box 3 reads targets[2] and fills "wt_times3". A box without a table
// row or a place on the screen is skipped, and the others still show.
void PrayerView::showTargets(const HeavenPrayInfoVo& pool, const std::vector<PrayTargetCfg>& targets,
                             const Callback<void(int index)>& onClaim) {
    for (const HeavenPrayTargetAward& box : pool.getTargetAwardList()) {
        const PrayTargetCfg* award = tryAt(targets, box.index - 1);
        const Ref<Widget> place = findOptional(fmt::format("wt_times{}", box.index));
        if (!award || !place) continue;
        place->find<Label>("lbl_times")->setText(award->target);
        _chests->show(place->find("img_award_anim"), kChest,
                      {.state = box.state,
                       .onClaim = detached([onClaim, index = box.index] { onClaim(index); }),
                       .onLook = lookInto(
                           {.awards = PropsController::createBaseItemVos(award->award_list), .isShowName = true})});
    }
    find<RichLabel>("rlbl_total_times")->setText(lang(kProgress, pool.getCurProgress()));
    const auto bar = find<ProgressBar>("pb_times");
    bar->setMaxValue(pool.getMaxProgress());
    // The bar stops at its maximum while the text above keeps the real number: 120 of 100 fills
    // the bar and still reads 120.
    bar->setValue(std::min(pool.getCurProgress(), pool.getMaxProgress()));
}

// The word is stored first, since both the tap handler and the first showSkip build their key from
// it.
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

// The player id keeps accounts on one device apart, and the word keeps apart the screens that pass
// different ones.
std::string PrayerView::getSkipKey() const {
    return KingData::get().getPlayerId().value + _skipWord;
}

void PrayerView::showSkip() const {
    find("img_chooseFlag")->setVisible(isSkipping());
}

void showPrayRecords(const BaseView& screen, TextId title, const std::vector<HeavenPrayRecordVo>& own,
                     const std::vector<HeavenPrayRecordVo>& all) {
    screen.find<Label>("lab_title")->setText(lang(title));
    setItemsOrNotice(*screen.find<List>("pgv_my_record"), own, [](Widget& row, const HeavenPrayRecordVo& record) {
        const auto item = ConfigManager::getItemConfig(record.item_tid);
        row.find<RichLabel>("rlab_line")
            ->setText(item ? lang(kOwnRecord, TINT_ITEM_COLOR_STR_TEXT[item->quality], item->name, record.item_num)
                           : "");
    });
    setItemsOrNotice(*screen.find<List>("pgv_server_record"), all, [](Widget& row, const HeavenPrayRecordVo& record) {
        row.find<RichLabel>("rlab_line")->setText(getWinnerLine(record, kServerRecord, TINT_ITEM_COLOR_STR_TEXT));
    });
}

// Items held in part do not lower the price: with 4 of 10 held, the question asks for all of
// price.diamonds.
void payForPrayer(const PrayPrice& price, TextId question, const Callback<>& pray) {
    if (Holdings::count(price.costItem) >= price.count) return pray();
    const Amount held = KingData::get().getDiamond();
    askForDiamonds(price.diamonds, pray,
                   {.question = lang(question, GameDefine::getMoneyTypeIcon(MoneyType::Diamond), price.diamonds, held,
                                     price.count, price.coins, price.count),
                    .countsFirst = true,
                    .onShort = CommonText::kNotEnoughDiamonds});
}
