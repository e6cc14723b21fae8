/*
 * Fills two windows from a skill id. The tip stacks its entries on a card in the order they are
 * read, and adds what the hero needs if one was passed. The other window writes into a fixed
 * layout and puts looping effects on it.
 */
#include "package/hero/detail/view/HeroSkillTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatUtil.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr TextId kTopLevel{12742}, kNextLevelNeeds{12745}, kUnlocksAt{12746}, kBeyondGrowth{936};
/// Each follows a number.
constexpr TextId kStars{12743}, kSteps{12744};

// A star takes precedence: a row with both a star and a step names only the star, and one with
// neither gives an empty text.
std::string needOf(const SkillPromotionCfg& row) {
    if (row.star != 0) return toText(row.star) + lang(kStars);
    return row.step != 0 ? toText(row.step) + lang(kSteps) : "";
}

/// What the hero needs for this skill, or for its next level.
std::string conditionOf(const HeroSkillVo& skill, const HeroVo& hero) {
    const int position = hero.getSkillIndexById(skill.getId());
    const bool isUnlocked = hero.isSkillUnlock(position);
    // Asked before the lookup, since an unlocked skill without a successor has no next level to
    // look for.
    if (isUnlocked && skill.getNextSkillId() == 0) return lang(kTopLevel);
    // A locked skill looks up its own level, an unlocked one the level above: at level 2 that is
    // row 2 or row 3.
    const auto row = HeroCalculate::getSkillProm(position, skill.getLevel() + (isUnlocked ? 1 : 0));
    return row ? lang(isUnlocked ? kNextLevelNeeds : kUnlocksAt, needOf(*row)) : lang(kBeyondGrowth);
}

}  // namespace

void HeroSkillTipsView::active(const HeroSkillTipsArgs& args) {
    const HeroSkillVo skill(args.id);
    // Entries are appended, so without this a second opening would add to the first.
    _card.clear();

    const Ref<Widget> title = _card.add("item_title");
    PropSkill::createHead(title->find("wt_skill"), args.id, {.showTips = false});
    title->find<Label>("lab_name")->setText(fmt::format("{}  Lv.{}", skill.getName(), skill.getLevel()));
    title->find<Label>("lab_type")->setText(skill.getTypeStr());

    _card.addText(fmt::format("<font font-size=22 color=#b5996c>{}</font>", skill.getDes()));
    _card.addText(skill.getCooldownStr());
    _card.addLine();

    const std::vector<TextId>&names = skill.getBuffNameList(), &descriptions = skill.getBuffDesList();
    // Names and descriptions are shown in pairs, so the shorter list sets the end: three names and
    // two descriptions give two pairs.
    for (std::size_t index = 0; index < std::min(names.size(), descriptions.size()); ++index) {
        _card.addText(fmt::format("<font font-size=22 color=#bfb299 align='left' >{}</font>", lang(names[index])));
        _card.addText(
            fmt::format("<font font-size=22 color=#b5996c align='left' >{}</font>", lang(descriptions[index])));
        // Drawn from inside the loop, so a skill without buffs gets no second divider.
        if (index + 1 == names.size()) _card.addLine();
    }
    if (args.heroVo)
        _card.addText(
            fmt::format("<font align='left' font-size=22 color=#bfb199>{}</font>", conditionOf(skill, *args.heroVo)));
    // Comes last, when the card holds all its entries.
    _card.fit();
}

void HeroUnlockSkillTipsView::active(int skillId) {
    const HeroSkillVo skill(skillId);
    find("img_title")->setPicture(PathUtil::getPngPath("txt_cn_bigbg_19"));
    find("img_icon")->setPicture(skill.getIconPath());
    find<Label>("lab_name")->setText(skill.getName());
    find<RichLabel>("rlab_desc")
        ->setText(fmt::format("<font align=center>{}</font>", ChatUtil::forDarkGround(skill.getDes())));
    Game().UIEffect.addSpineRo(*find("wt_light"), "E24170_QM", {.offset = {0, 75}, .loop = true});
    // The negative order puts this effect behind whatever stands at order 0.
    Game().UIEffect.addSpineRo(*find("img_skillbg"), "E24171_QM", {.loop = true, .scale = 1.1})->setZOrder(-1);
}
