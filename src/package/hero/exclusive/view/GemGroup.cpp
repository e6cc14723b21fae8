/*
 * Fills the widget of one gem combination, either with its bonus and the gems it needs or with
 * placeholders for one not yet drawn. Both functions set the visibility of the same parts, so a
 * widget can pass from one to the other without keeping old pictures.
 */
#include "package/hero/exclusive/view/GemGroup.h"

#include "core/config/Lang.h"
#include "core/utils/ColorUtil.h"
#include "package/common/AttrTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/RichLabel.h"

namespace {

constexpr TextId kAttr{533213}, kUnknown{615};
constexpr Color kUnmet{181, 153, 170};
constexpr std::string_view kUnknownCount = "？";

void showNeed(const Ref<Label>& label, std::string_view text, bool isMet) {
    label->setText(text);
    label->setTextColor(isMet ? ColorUtil::DARK_GREEN : kUnmet);
}

}  // namespace

void showGemGroup(Widget& group, const EquipExclusiveVo& treasure, const EquipExclusiveVo::Combination* combination) {
    // Stays null for a missing combination as well as for one without a bonus, so past the return
    // below `combination` can be dereferenced.
    const ExclusiveCombinationCfg* bonus = combination ? combination->bonus : nullptr;
    group.setVisible(bonus != nullptr);
    if (!bonus) return;

    const Ref<Widget> skill = group.find("wt_skill");
    group.find("img_unknow")->setVisible(false);
    group.find("img_act")->setVisible(!bonus->isSkill());
    skill->setVisible(bonus->isSkill());
    if (bonus->isSkill()) PropSkill::createHead(skill, bonus->value);
    group.find<RichLabel>("rlab_attr")
        ->setText(bonus->isSkill()
                      ? HeroSkillVo(bonus->value).getName()
                      : lang(kAttr, getAttrName(bonus->type), HeroCalculate::getAttrStr(bonus->type, bonus->value)));
    group.find("wt_icon")->setGray(!treasure.hasGemsFor(*combination));

    int type = 0;
    for (const Ref<Label>& label : group.findNumbered<Label>("lab_gemType")) {
        // `needs` counts from 0 but gem types from 1, and `type++` bridges the two. With needs of
        // 2, 0, 1 the first label reads index 0 and then checks type 1 for two gems; the second
        // needs 0 and is met at once.
        const int needed = atOr(combination->needs, type++);
        showNeed(label, toText(needed), treasure.getGemNumByType(type) >= needed);
    }
}

void showUnknownGemGroup(Widget& group, bool isSkill) {
    group.setVisible(true);
    group.find("img_unknow")->setVisible(isSkill);
    group.find("img_act")->setVisible(!isSkill);
    group.find("wt_skill")->setVisible(false);
    group.find<RichLabel>("rlab_attr")->setText(isSkill ? "" : lang(kUnknown));
    group.find("wt_icon")->setGray(true);
    // No counts are known yet, so each label gets the mark in the unmet colour.
    for (const Ref<Label>& label : group.findNumbered<Label>("lab_gemType")) showNeed(label, kUnknownCount, false);
}
