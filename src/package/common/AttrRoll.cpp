/*
 * Grades a rolled attribute by its place between the least and the most it could be, and shows it
 * with a bar whose picture follows the grade.
 */
#include "package/common/AttrRoll.h"

#include "package/common/AttrTexts.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

std::string_view getBarPicture(RollGrade grade) {
    switch (grade) {
        case RollGrade::Low: break;
        case RollGrade::Middle: return "common_40009.png";
        case RollGrade::High: return "common_40010.png";
    }
    return "common_40008.png";
}

}  // namespace

RollGrade AttrRoll::getGrade() const {
    // An empty range has no percentage, and this test also keeps the division below from a zero
    // divisor.
    if (most <= least || value > most) return RollGrade::Low;
    const double percent = 100.0 * static_cast<double>(value - least) / static_cast<double>(most - least);
    // For a range of 100 to 200, 129 is Low, 130 to 159 is Middle, and 160 to 200 is High.
    return percent < 30 ? RollGrade::Low : percent < 60 ? RollGrade::Middle : RollGrade::High;
}

void showAttrRoll(const Widget& panel, const AttrRoll& roll) {
    panel.find<Label>("lab_name")->setText(getAttrName(roll.type) + ":");
    panel.find<Label>("lab_value")->setText(setAttrPercentStr(roll.type, static_cast<double>(roll.value)));
    panel.find("lab_max")->setVisible(roll.isBest());
    const auto bar = panel.find<ProgressBar>("pb_quality");
    bar->setBarPicture(getBarPicture(roll.getGrade()));
    const auto range = static_cast<double>(roll.most - roll.least);
    // The least roll still shows a sliver.
    bar->setProgress(roll.value == roll.least ? range / 20 : static_cast<double>(roll.value - roll.least), range);
}
