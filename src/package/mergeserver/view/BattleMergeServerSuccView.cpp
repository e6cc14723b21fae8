/*
 * Shows a won fight with its awards and leads the player back to the line where it was fought.
 */
#include "package/mergeserver/view/BattleMergeServerSuccView.h"

#include "core/mvc/ViewKit.h"
#include "core/ui/InFront.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/MergeServerParts.h"

void BattleMergeServerSuccView::bindAllEvents() {
    onClick("btn_back", &BattleMergeServerSuccView::goBack);
}

void BattleMergeServerSuccView::active(const BattleResult& result) {
    showResult(result, "E10001_QM", {210, 45});
    find("btn_harm")->setVisible(false);
    showResultAwards(getPlainAwards());
}

/// To the line. The battle may have ended meanwhile, and then there is only the map.
void BattleMergeServerSuccView::goBack() {
    // The partner is read from the result now and copied, so the step back does not need the
    // popup's data later.
    leadBack([partnerId = static_cast<int>(getResult().getAttrValue(RESULT_ATTR_KEY::MergeServerId))] {
        if (Game().UI.getIsOpenUI(UI::MergeServerStageView)) return InFront::get().openOnce(UI::MergeServerStageView);
        // The map is opened first so that the line's screen comes after it. A result without a
        // partner gives 0 and stops at the map.
        MergeServerController::get().openMergeView();
        if (partnerId != 0 && MergeServerParts::model().isBattlint())
            Game().UI.openUI(UI::MergeServerStageView, {partnerId});
    });
}
