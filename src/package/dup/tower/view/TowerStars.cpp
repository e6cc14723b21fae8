/*
 * Fills the star lines of a high tower floor: each line takes the condition at its own place in
 * the first list of `cond_list`, then a gold or empty star as `isMet` decides.
 */
#include "package/dup/tower/view/TowerStars.h"

#include "base/Ranges.h"
#include "package/dup/tower/DupTowerTables.h"
#include "platform/qx/Label.h"

void showStarConditions(const Widget& lines, int floor, const std::function<bool(int, const StarCondition&)>& isMet) {
    const auto conditions = atOr(ConfigManager::getHightTowerCfg(floor)->cond_list, 0, {}).list();
    for (int index = 0; const Ref<Widget>& line : lines.findNumbered("wt_star")) {
        const StarCondition& condition = at(conditions, index);
        line->find<Label>("lab_condition")->setText(condition.getText());
        line->find("img_star")
            ->setPicture(isMet(index++, condition) ? "ui/common/star_gold.png" : "ui/common/star_empty.png");
    }
}
