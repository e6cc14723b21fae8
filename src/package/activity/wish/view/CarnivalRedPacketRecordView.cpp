/*
 * Shows either of two kinds of record in one list, where the kind picks the title, the row text
 * and the way a record's info is read.
 */
#include "package/activity/wish/view/CarnivalRedPacketRecordView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/props/PropsTables.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kPacketsTitle{603096}, kLuckTitle{603097}, kPacketRow{603098}, kLuckRow{603099}, kNothingYet{600414};

}  // namespace

void CarnivalRedPacketRecordView::active(const CarnivalRecordArgs& args) {
    const bool isLuck = args.kind == CarnivalRecordKind::LuckyNumbers;
    find<Label>("lab_title")->setText(lang(isLuck ? kLuckTitle : kPacketsTitle));
    const auto fill = [isLuck](Widget& row, const CarnivalRecord& record) {
        // For lucky numbers the info goes to a time formatter, and for red packets it is a text
        // id, so the kind must fit the records.
        const std::string info =
            isLuck ? TimeUtil::getRemainTime5(record.info) : lang(TextId(static_cast<int>(record.info)));
        const auto item = ConfigManager::getItemConfig(record.tid);
        // An item without a configuration takes entry 0 of the colours and an empty name; an entry
        // without a colour gives white.
        const auto color = ColorUtil::TINT_STR_COLOR_LIST[item ? item->quality : 0].value_or(ColorUtil::TINT_STR_WHITE);
        row.find<Label>("rlab_record")
            ->setText(lang(isLuck ? kLuckRow : kPacketRow, escapeRichText(record.name), info, color,
                           worded("{}*{}", item ? item->name : "", record.num)));
    };
    setItemsOrNotice(*find<ListBox>("pgv_records"), args.records, fill, kNothingYet, ScrollPosition::Reset);
}
