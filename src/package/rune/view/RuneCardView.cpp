/*
 * Builds the cards shared by rune tips. A derived view calls showHead() first, which also empties
 * the card, then adds its sections and ends with fit(), which needs them complete.
 */
#include "package/rune/view/RuneCardView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatUtil.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropSkill.h"
#include "package/rune/view/RuneRows.h"

namespace {

constexpr double kMostHeight = 700;

}  // namespace

void RuneCardView::showHead(const Ref<ItemVo>& item, const std::string& name) {
    // Colours above red share its text colour and banner.
    const int quality = std::min(item->getColor(), ITEM_COLOR_TYPE::RED);
    const auto label = find<Label>("lab_name");
    label->setText(name);
    label->setTextColor(DARK_ITEM_COLOR_TEXT[quality]);
    find("img_banner")->setPicture(fmt::format("tips_{}.png", quality));
    showRuneIcon(find("wt_form")->find("wt_head")->find("wt_icon"), item);
    _card.clear();
}

void RuneCardView::addSkillTitle(TextId title) {
    const Ref<Widget> section = _card.add("item_skilltitle");
    section->find<Label>("lab_title")->setText(lang(title));
    onClick(section->find("btn_showskill"), [] { HeroDetailController::get().openTalentListView(); });
}

void RuneCardView::addSkill(int skillId, int tappedSkill) {
    const HeroSkillVo skill(skillId);
    const Ref<Widget> section = _card.add("wt_skill");
    // A tappedSkill of 0 means no other skill: the tap then opens the one shown.
    const int tapped = tappedSkill != 0 ? tappedSkill : skillId;
    PropSkill::createHead(section->find("wt_icon"), skillId,
                          {.onTap = detached([tapped] { HeroController::get().openHeroSkillTipsView(tapped); })});
    const auto name = section->find<Label>("lab_name");
    name->setText(skill.getName());
    // A level without a colour of its own keeps the label's default.
    if (const auto color = ColorUtil::DARK_SKILL_NAME_COLOR[skill.getLevel()]) name->setTextColor(*color);
    section->find<RichLabel>("rlab_des")
        ->setText(fmt::format("<font font-size=22 color=#bfb299>{}</font>", ChatUtil::forDarkGround(skill.getDes())));
}

void RuneCardView::fit() {
    // The card is sized first, up to the limit, because the form is then laid out around it.
    // Sections beyond that height are left to scrolling.
    _card.fit(kMostHeight);
    find("wt_form")->restack(Fit::Self);
}
