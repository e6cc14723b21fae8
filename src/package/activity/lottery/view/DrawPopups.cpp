/*
 * Fills two list popups, one with what players have drawn and one with what can be drawn. Each
 * takes its rows straight from the arguments it is opened with, and shows a title of its own when
 * the caller passes an empty one.
 */
#include "package/activity/lottery/view/DrawPopups.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kRecords{25353}, kPrizes{1087001}, kNoRecords{1087002};
/// Around the player, the colour of the item's quality, and the item.
constexpr TextId kRecord{25355};

void fillRecord(Widget& row, const DrawRecord& record) {
    const auto item = ConfigManager::getItemConfig(record.tid);
    // The name is escaped so that rich-text marks in it can't change the row. An item that is
    // missing from the table takes the colour at index 0.
    row.find<RichLabel>("rlab_record")
        ->setText(lang(kRecord, escapeRichText(record.player_name), TINT_ITEM_COLOR_STR_TEXT[item ? item->quality : 0],
                       worded("{}*{}", record.item_name, record.num)));
}

void fillPrize(Widget& cell, const ListedPrize& prize) {
    PropItem::createItem(cell.find("wt_icon"), prize.item, {.scale = 0.9});
    const auto piece = cell.find<Picturebox>("img_piece");
    // Set either way, so that a cell filled earlier with a piece hides it again for a prize whose
    // piece is 0.
    piece->setVisible(prize.piece != 0);
    if (prize.piece != 0) piece->setPicture(PathUtil::getChineseChess(prize.piece));
    cell.restack();
}

}  // namespace

void ActivityLuckyFishRecordListView::active(const ActivityLuckyFishRecordListArgs& args) {
    find<Label>("lab_title")->setText(args.title.empty() ? lang(kRecords) : args.title);
    setItemsOrNotice(*find<List>("pgv_records"), args.recordList, &fillRecord, kNoRecords);
}

void ActivityNewYearsDayFlipCardAwardList::active(const PrizeListArgs& args) {
    find<Label>("lab_title")->setText(args.title.empty() ? lang(kPrizes) : args.title);
    find<List>("pgv_prizes")->setItems(args.prizes, &fillPrize);
}
