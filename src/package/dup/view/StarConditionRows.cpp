/*
 * Reads from a battle's result which of three stars were earned and draws them, either with the
 * text of their conditions or as a bare row.
 */
#include "package/dup/view/StarConditionRows.h"

#include "base/Ranges.h"
#include "package/battle/BattleResult.h"
#include "platform/qx/Label.h"
#include "platform/qx/StatePicture.h"

StarsMet getStarsMet(const BattleResult& result) {
    using enum RESULT_ATTR_KEY;
    // Only a value of exactly 1 counts as met.
    return {result.getAttrValue(HeavenCon1) == 1, result.getAttrValue(HeavenCon2) == 1,
            result.getAttrValue(HeavenCon3) == 1};
}

void showStarConditions(const Widget& panel, const std::array<StarCondition, 3>& conditions, const StarsMet& met) {
    for (std::size_t i = 0; i < conditions.size(); ++i) {
        panel.find<Label>(fmt::format("lab_con{}", i + 1))->setText(conditions[i].getText());
        // State 0 is the lit star and 1 the unlit one; widget names count from 1.
        panel.find<StatePicture>(fmt::format("simg_downStar{}", i + 1))->setState(met[i] ? 0 : 1);
    }
}

void showStars(const Widget& row, const StarsMet& lit) {
    for (std::size_t i = 0; i < lit.size(); ++i)
        row.find<StatePicture>(fmt::format("simg_star{}", i + 1))->setState(lit[i] ? 0 : 1);
}
