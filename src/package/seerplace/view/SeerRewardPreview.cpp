#include "package/seerplace/view/SeerRewardPreview.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/seerplace/SeerPlaceTables.h"
#include "platform/qx/ListBox.h"

void SeerRewardPreview::active(const SeerRewardPreviewArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    const auto card = ConfigManager::getSeerTempleCfg(args.cardType);
    find<ListBox>("lb_groups")
        ->setItems(
            card->index,
            [](Widget& row, const SeerTempleGroupCfg& group) {
                row.find<Label>("lab_desc")->setText(lang(group.desc));
                showAwards(row.find("wt_awards"), group.show_award, {.cellSize = 112});
            },
            ScrollPosition::Reset);
}
