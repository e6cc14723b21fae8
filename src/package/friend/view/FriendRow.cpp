/*
 * Fills the part of a row that the friends pages and the search for new friends share; the buttons
 * are left to each caller.
 */
#include "package/friend/view/FriendRow.h"

#include "core/mvc/ViewKit.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/props/view/PropHead.h"

void showFriendRow(Widget& row, const FriendVo& player) {
    PropHead::createHead(
        row.find("wt_head"), player.getHeadId(),
        {.frameId = player.getHeadBg(), .lv = player.getLv(), .playerId = player.getId(), .fit = true});
    row.find<Label>("lab_name")->setText(player.getName());
    row.find<Label>("lab_fight")->setText(player.getFight());
    const auto online = row.find<Label>("lab_online");
    // Worked out when the row is filled, so the time away stands still until the next redraw.
    online->setText(player.getOnLineStr());
    online->setTextColor(player.getIsOnLine() ? ColorUtil::GREEN : ColorUtil::GRAY2);
}
