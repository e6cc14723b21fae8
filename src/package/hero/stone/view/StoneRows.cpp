/*
 * Turns a magic stone into display data and fills the widgets that show it. Attributes first
 * become StoneAttrLine values, fixed or rolled, with a tag for remarkable ones, and showStoneAttr
 * then draws one line into one row. Because the lines are plain data, callers can join them or add
 * placeholders before anything is drawn. The array's bonuses are added to a card tier by tier,
 * judged by the sum of stone levels.
 */
#include "package/hero/stone/view/StoneRows.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kBestOfAll{540059}, kTopOfRange{540061};

constexpr Color kReachedTitle = Color::hex(0xf1e6d1), kReachedAttr = ColorUtil::GREEN2, kUnreached = ColorUtil::GRAY6;

std::string attrText(const AttrValue& attr) {
    return getAttrName(attr.type) + " " + attrGainText(attr);
}

void showAttrBonus(Widget& line, const AttrValues& attrs, bool isReached) {
    int index = 0;
    // The cells set the limit, not the attributes: with one attribute and two cells the second is
    // blanked, and with three attributes the third is not shown.
    for (const Ref<Label>& cell : line.findNumbered<Label>("lab_attr")) {
        const AttrValue* attr = tryAt(attrs, index++);
        cell->setText(attr ? attrText(*attr) : "");
        cell->setTextColor(isReached ? kReachedAttr : kUnreached);
    }
}

void showSkillBonus(Widget& line, const std::vector<ArraySuitSkillCfg>& skills, JOB job, bool isReached) {
    int index = 0;
    for (const Ref<Widget>& cell : line.findNumbered("wt_skill")) {
        const ArraySuitSkillCfg* skill = tryAt(skills, index++);
        cell->setVisible(skill != nullptr);
        // Cells beyond the last skill are hidden, and `skill` is null for them.
        if (!skill) continue;
        // A reached tier still greys the skills of other jobs, so the player sees them but only
        // the one for the hero's job is marked active.
        const bool isActive = isReached && skill->job == static_cast<int>(job);
        PropSkill::createHead(cell->find("wt_icon"), skill->skill_id).setGrayEnabled(!isActive);
        cell->find("img_active")->setVisible(isActive);
    }
}

}  // namespace

std::string getStoneName(const ItemVo& stone) {
    // A stone at level 3 reads as its name followed by +3, one at level 0 as the bare name.
    return stone.getFushiLv() > 0 ? worded("{}+{}", stone.getName(), stone.getFushiLv()) : stone.getName();
}

void showStoneName(Label& label, const ItemVo& stone) {
    label.setText(getStoneName(stone));
    label.setTextColor(DARK_ITEM_COLOR_TEXT[stone.getQuality()]);
}

StoneAttrLines getFixedLines(const ItemVo& stone) {
    return mapped(stone.getFushiBaseAttr(), [](const FushiAttrVo& attr) {
        return StoneAttrLine{.type = attr.type, .value = attr.value, .color = attr.color, .isFixed = true};
    });
}

StoneAttrLines getRolledLines(const ItemVo& stone, const std::vector<int>& bestTypes) {
    return mapped(stone.getFushiRandAttr(), [&](const FushiAttrVo& attr) {
        StoneAttrLine line{.type = attr.type, .value = attr.value, .color = attr.color};
        // The order matters, as a line holds one tag: a value that is both at the top of its range
        // and the best of all is tagged TopOfRange.
        if (stone.getFushiIsHightestAttr(attr.type, attr.value))
            line.tag = StoneAttrTag::TopOfRange;
        else if (contains(bestTypes, attr.type))
            line.tag = StoneAttrTag::BestOfAll;
        return line;
    });
}

void showStoneAttr(Widget& row, const StoneAttrLine& line) {
    const bool isTop = line.tag == StoneAttrTag::TopOfRange;
    // The top of the range overrides the quality colour. Otherwise `line.color` has to be a
    // quality that the colour table knows.
    const Color color = isTop ? ColorUtil::DARK_RED : DARK_ITEM_COLOR_TEXT[line.color];
    // A placeholder takes the name's place and leaves the value blank, so `type` and `value` may
    // stay unset in such a line.
    const bool isKnown = line.placeholder.empty();
    row.find<StatePicture>("simg_attrType")->setState(line.isFixed ? 0 : 1);
    const auto name = row.find<Label>("lab_name"), value = row.find<Label>("lab_value"),
               tag = row.find<Label>("lab_best");
    name->setText(isKnown ? getAttrName(line.type) : line.placeholder);
    value->setText(isKnown ? setAttrPercentStr(line.type, static_cast<double>(line.value), true) : "");
    tag->setVisible(line.tag != StoneAttrTag::None);
    // Without a tag this still writes the text for the best of all, which the line above has
    // hidden.
    tag->setText(lang(isTop ? kTopOfRange : kBestOfAll));
    for (const auto& label : {name, value}) label->setTextColor(color);
    tag->setTextColor(isTop ? ColorUtil::DARK_RED : ColorUtil::ORANGE);
}

bool isOutstanding(const ItemVo& stone, const std::map<ItemId, std::vector<int>>& bestTypes) {
    // The presence of the stone's ID is enough and its list is not looked into, so a map passed
    // here should have no entries with empty lists.
    return bestTypes.contains(stone.getID()) || stone.getFushiHasHightestAttr();
}

void addArrayBonuses(TipCard& card, const ArrayBonuses& bonuses) {
    for (const ArraySuitCfg& tier : ConfigManager::getArraySuitConfig().rows()) {
        const bool isReached = StoneArrayRules::isActive(tier, bonuses.levelSum);
        // Two flags are kept on purpose: the look of titles and attributes is dimmed for a stone
        // in the bag, while skills and the title's wording go by what is really reached.
        const bool looksReached = isReached && !bonuses.isInBag;
        const Ref<Widget> title = card.add("wt_bonusTitle");
        title->setGray(!looksReached, false);
        title->find<Label>("lab_title")->setText(StoneArrayRules::getTitle(tier, bonuses.levelSum));
        title->find<Label>("lab_title")->setTextColor(looksReached ? kReachedTitle : kUnreached);
        // A tier shows either its skills or its attributes. One that has skills does not show its
        // `key` attributes here.
        if (tier.skill.empty())
            showAttrBonus(*card.add("wt_bonusAttrs"), tier.key, looksReached);
        else
            showSkillBonus(*card.add("wt_bonusSkills"), tier.skill, bonuses.job, isReached);
    }
}
