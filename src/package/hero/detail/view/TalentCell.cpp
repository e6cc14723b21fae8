/*
 * Fills the widgets of a talent from a HeroSkillVo that is built anew from the talent id on each
 * call, so nothing is kept between calls.
 */
#include "package/hero/detail/view/TalentCell.h"

#include "package/hero/model/vo/HeroSkillVo.h"
#include "platform/qx/Label.h"
#include "platform/qx/RichLabel.h"

void showTalentCell(const Widget& cell, int talentId) {
    const HeroSkillVo talent(talentId);
    cell.find("img_icon")->setPicture(talent.getIconPath());
    cell.find<Label>("lab_name")->setText(talent.getName());
    // Set for either answer, so a cell that is used again drops its former talent's mark.
    cell.find("img_exclusive")->setVisible(talent.getIsNatureSkill());
    cell.find("img_rare")->setVisible(talent.getIsRare());
}

void showTalentPanel(const Widget& panel, int talentId) {
    const HeroSkillVo talent(talentId);
    panel.find("img_icon")->setPicture(talent.getIconPath());
    panel.find<Label>("lab_name")->setText(talent.getName());
    panel.find<RichLabel>("rlab_des")->setText(talent.getDes());
}
