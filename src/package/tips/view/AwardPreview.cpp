/*
 * Fills two reward previews from the item counts they are opened with; their only button closes
 * them.
 */
#include "package/tips/view/AwardPreview.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"

void AwardPreview::bindAllEvents() {
    onClick("btn_award", &AwardPreview::close);
}

void AwardPreview::active(const AwardPreviewArgs& args) {
    const bool isClaimed = args.state == ITEM_AWARD_STATE::Got;
    find<Button>("btn_award")->setText(lang(isClaimed ? CommonText::kClaimed : CommonText::kOk));
    // A claimed award leaves the button as a mere label that cannot be pressed.
    setWidgetEnabled(find("btn_award"), !isClaimed);
    find<Label>("lab_passNum")->setText(args.caption);
    // Hidden before the restack, so that the body is laid out without an empty caption.
    find("lab_passNum")->setVisible(!args.caption.empty());
    find("wt_body")->restack();
    showAwards(find("lv_awardList"), args.awards);
}

void DragonBlesssPreview::bindAllEvents() {
    onClick("btn_award", &DragonBlesssPreview::close);
}

void DragonBlesssPreview::active(const ItemCounts& awards) {
    showAwards(find("lv_awardList"), awards);
}
