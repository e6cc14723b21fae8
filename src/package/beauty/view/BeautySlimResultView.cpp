/*
 * Lists what slimming did, a row for each of the server's results. The results carry the level and
 * experience before and after, and the gain is worked out from these.
 */
#include "package/beauty/view/BeautySlimResultView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"

namespace {

constexpr TextId kLevel{606117};

}  // namespace

void BeautySlimResultView::active(const std::vector<ServerBeautySlimResult>& results) {
    find<List>("pgv_results")
        ->setItems(
            results,
            [](Widget& row, const ServerBeautySlimResult& result) {
                // Both levels go in beside the experience, since the experience needed differs by
                // level and a plain difference would not hold across a rise.
                const int exp =
                    BeautyRules::getExpGained(result.id, {result.oldLv, result.oldExp}, {result.newLv, result.newExp});
                row.find("img_card")->setPicture(BeautyDefine::getCardURL(result.id));
                row.find("wt_level")->setVisible(result.oldLv != result.newLv);
                row.find<Label>("lab_oldLv")->setText(lang(kLevel, result.oldLv));
                row.find<Label>("lab_newLv")->setText(lang(kLevel, result.newLv));
                row.find<Label>("lab_exp")->setText(fmt::format("+{}", exp));
                // Stands last, once the level part is shown or hidden and the texts are set.
                row.restack();
            },
            ScrollPosition::Reset);
}
