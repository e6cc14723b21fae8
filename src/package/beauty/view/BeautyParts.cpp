/*
 * Fills the widgets that beauty screens share from a beauty's values: her card, her skill icon
 * with its tap, and a list of attributes. The card passes its own icon to the skill function, so
 * that a tap works the same on the card as on an icon elsewhere.
 */
#include "package/beauty/view/BeautyParts.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/hero/HeroController.h"

namespace {

constexpr TextId kLevel{37033};

}  // namespace

void showBeautyCard(Widget& card, const BeautyVo& beauty) {
    card.find("img_bg")->setPicture(BeautyDefine::getItemBgURL(beauty.getBeautyId()));
    card.find<Label>("lab_slim")->setText(lang(kLevel, beauty.getSlimLv()));
    card.find<Label>("lab_award")->setText(beauty.getAwardLv());
    card.find<Label>("lab_skill")->setText(lang(kLevel, beauty.getSkillLv()));
    card.find<Label>("lab_patronize")->setText(lang(kLevel, beauty.getPatronizeLv()));
    showBeautySkill(card.find<Picturebox>("img_skill"), beauty.getBeautyId(), beauty.getSkillLv());
}

void showBeautySkill(const Ref<Picturebox>& icon, int beautyId, int skillLevel) {
    icon->setPicture(BeautyDefine::getSkillIconURL(beautyId));
    // The tap keeps its own copies of the two numbers. Once the skill level has changed, the icon
    // has to be filled again, or its tip stays at the old level.
    icon->setClickHandler(detached([beautyId, skillLevel] {
        if (const auto row = BeautyRules::getSkill(beautyId, skillLevel))
            HeroController::get().openHeroSkillTipsView(row->skill_id);
    }));
}

void showBeautyAttrs(List& list, const AttrValues& attrs, const Ref<Widget>& emptyNote) {
    if (emptyNote) emptyNote->setVisible(attrs.empty());
    list.setItems(attrs, [](Widget& row, const AttrValue& attr) { showAttrRow(row, attr.type, attrGainText(attr)); });
}
