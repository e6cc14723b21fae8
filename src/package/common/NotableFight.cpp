/*
 * Fills a row with a stored fight and ties its buttons to the id of that fight. Own fights get
 * another background and the share button.
 */
#include "package/common/NotableFight.h"

#include "package/battle/BattleController.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Label.h"

void showNotableFight(Widget& row, const NotableFight& fight) {
    row.setPicture(fight.isOwn ? "common_1020.png" : "common_1029.png");
    PropHead::createHead(row.find("wt_head"), fight.head, {.frameId = fight.headFrame, .scale = 0.8});
    row.find<Label>("lab_title")->setText(fight.title);
    row.find("lab_title")->setVisible(!fight.title.empty());
    row.find<Label>("lab_name")->setText(fight.name);
    row.find<Label>("lab_content")->setText(fight.content);
    row.find("btn_share")->setVisible(fight.isOwn);
    // This follows the changes of visibility, so that the row is arranged for what it now shows.
    row.restack();

    row.find("btn_view")->setClickHandler(detached([id = fight.battleId] {
        BattleController::get().reqBattleVideo(id);
    }));
    row.find("btn_share")->setClickHandler(detached([id = fight.battleId](const qx::WidgetEventArgs& tap) {
        // The place is read at the tap, as the row may have moved since it was filled.
        const Rect button = tap.widget->getScreenRect();
        TipsController::get().openShareView(id, button.center() - Vec2(button.width, 0));
    }));
}
