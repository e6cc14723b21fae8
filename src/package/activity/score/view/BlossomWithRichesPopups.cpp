/*
 * Fills two popups of the rich flowers: the task list, drawn anew from each server report, and the
 * preview of what the gift boxes hold.
 */
#include "package/activity/score/view/BlossomWithRichesPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/activity/score/view/RichFlowerBoxes.h"
#include "package/common/AwardRow.h"

void ActivityBlossomWithRichesTaskView::addAllGlobalEventHandler() {
    hear(Event::EventRichFlowerInfo, [this](const SC_YUNYING_RICH_FLOWER_INFO& info) { _tasks->show(info.list); });
}

void ActivityBlossomWithRichesGiftBoxPreviewView::active(const std::vector<RichFlowerBox>& boxes) {
    find<List>("pgv1")->setItems(boxes, [](Widget& row, const RichFlowerBox& box) {
        showAwards(row.find("lv_award"), box.contents);
        // Box ids count from 1 and the table from 0, so id 1 takes the first look. A box without a
        // look still shows its awards.
        const RichFlowerBoxLook* look = tryAt(kRichFlowerBoxes, box.id - 1);
        if (!look) return;
        row.find<Label>("labName")->setText(lang(look->name));
        row.find("imgBox")->setPicture(look->box);
    });
}
