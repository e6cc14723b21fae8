/*
 * Builds the card of one piece of holy equipment from top to bottom: title, base attribute, random
 * attributes, suit effects, description and buttons. active resolves the item and its config rows
 * first, and the add methods then read those members, so none of them may run before it. The
 * source in the arguments decides where the item is looked up and whether lines without a rolled
 * attribute count as open. A hero in the arguments adds how much of the suit is in force.
 */
#include "package/equip/view/HolyEquipTipsView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/chat/ChatUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownKeys.h"
#include "package/equip/HolyEquipTexts.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kType{58029}, kHelp{32513}, kRange{540212};
constexpr TextId kSkillEffect{58030}, kCondition{58031};
/// What a piece below step 2, and one below step 3, has in place of a random attribute.
constexpr std::array kLockedAttr{TextId{32538}, TextId{32539}};

constexpr std::string_view kUnknownIcon = "common_90021_8.png", kSkillIcon = "common_90021_9.png";

std::string valueText(int attr, Amount value) {
    return setAttrPercentStr(attr, static_cast<double>(value));
}

// Low leaves the switch and shares the last return, which also serves a value outside the
// enumerators, so there is a colour in every case.
std::string_view colorOf(RollGrade grade) {
    switch (grade) {
        case RollGrade::Low: break;
        case RollGrade::Middle: return ColorUtil::DARK_STR_PURPLE;
        case RollGrade::High: return ColorUtil::DARK_STR_ORANGE;
    }
    return ColorUtil::DARK_STR_BLUE;
}

// The name, the graded value and the mark for a best roll each have a font tag of their own, so
// the grade colours the value alone.
std::string rollText(const AttrRoll& roll) {
    return fmt::format("<font color=#b5996c>{}:</font><font color={}> {}</font>{}", getAttrName(roll.type),
                       colorOf(roll.getGrade()), valueText(roll.type, roll.value),
                       roll.isBest() ? "<font color=#b5996c> (max)</font>" : "");
}

}  // namespace

void HolyEquipTipsView::active(const HolyEquipTipsArgs& args) {
    // Stored before anything else, because findItem and the add methods read the arguments from
    // the member.
    _args = args;
    findItem();
    // The lookup can come back empty, and everything below dereferences the item, so the card
    // closes here.
    if (!_item) return close();
    _cfg = ConfigManager::getHolyEquipCfg(_item->getTID());
    _suit = ConfigManager::getHolyEquipSuitCfg(_cfg->suit);

    // Sections are appended, so without this a second call would stack the new card beneath the
    // old one.
    _card.clear();
    addTitle();
    addBaseAttr();
    addRandomAttrs();
    addSuit();
    _card.addLine();
    addDescription(*_item);
    addActions();
    // Comes last, when all sections are on the card.
    _card.fit();
}

void HolyEquipTipsView::findItem() {
    const BagModel& bag = BagController::get().getModel();
    _item = _args.itemVo;
    // An item handed over by the caller wins over any lookup, whatever the source says.
    if (_item) return;
    switch (_args.source) {
        // A preview has no owned piece behind it, so a plain item is made from the template id,
        // and the id in the arguments is not used.
        case HolyEquipSource::Preview: _item = PropsController::createBaseItemVo({_args.tid}); break;
        case HolyEquipSource::Worn: _item = bag.getItemVoById(BAG_TYPE::HOlYEQUIP, _args.id); break;
        case HolyEquipSource::Bag: _item = bag.getBagItemVoById(_args.id); break;
        case HolyEquipSource::Plan:
        case HolyEquipSource::Information: _item = findHolyEquip(_args.id); break;
    }
}

void HolyEquipTipsView::addTitle() {
    const Ref<Widget> head = addHead(_item);
    head->find<Label>("lab_type")->setText(lang(kType, _item->getItemTypeDesc()));
    head->find("wt_suit")->setVisible(static_cast<bool>(_suit));
    if (_suit) {
        head->find<Label>("lab_suit")->setText(lang(_suit->name));
        head->find("img_suit")->setPicture(PathUtil::getHolyEquipSuitIcon(_suit->icon));
    }
    bindHelpButton(head->find("btn_help"), kHelp);
}

void HolyEquipTipsView::addBaseAttr() {
    // Depends on the template id alone, so two pieces of the same template show the same base
    // attribute.
    const AttrValue attr = HeroCalculate::getHolyEquipBaseAttr(_item->getTID());
    showAttrRow(*_card.add("item_base"), attr.type, valueText(attr.type, attr.value));
}

void HolyEquipTipsView::addRandomAttrs() {
    const Ref<Widget> section = _card.add("item_random");
    const Ref<Widget> range = section->find("btn_range");
    range->setVisible(_item->getItemStep() > 1);
    // The capture refers to the widget and not to the local Ref, which is gone by the time of a
    // click.
    onClick(range, [this, &anchor = *range] { openRangeTips(anchor); });
    int index = 0;
    for (const Ref<Widget>& line : section->findNumbered("wt_random")) showRandomAttr(*line, index++);
}

// Lists the lowest and highest value of each attribute that the config allows for this piece, one
// to a line, whether or not the piece has it.
void HolyEquipTipsView::openRangeTips(const Widget& anchor) const {
    std::string text = lang(kRange);
    for (const HolyEquipCfg::RandomAttr& attr : _cfg->rand_attr)
        text += "<br/>" + worded("{}：{} - {}", getAttrName(attr.type), valueText(attr.type, attr.min_value),
                                 valueText(attr.type, attr.max_value));
    TipsController::get().openHelpTipsView(text, anchor);
}

// A line is in one of three states: a known attribute shows its roll, an open one that is not
// known shows question marks, and a locked one names its condition. Locked texts exist for index 0
// and 1, so a locked line must have one of these.
void HolyEquipTipsView::showRandomAttr(const Widget& line, int index) const {
    const AttrValue* attr = tryAt(_item->getItemGod(), index);
    const bool isKnown = attr && isKnownAttr(attr->type);
    // In a preview the step stands in for rolls that do not exist yet. At step 2, index 0 needs 2
    // and is open, while index 1 needs 3 and stays locked.
    const bool isOpen = attr || (_args.source == HolyEquipSource::Preview && _item->getItemStep() >= index + 2);
    const auto icon = line.find("img_icon");
    icon->setVisible(isOpen);
    icon->setPicture(isKnown ? getAttrIconPath(attr->type) : std::string(kUnknownIcon));
    line.find<RichLabel>("rlab_text")
        ->setText(isKnown ? rollText(holyAttrRoll(_item->getTID(), *attr))
                          : fmt::format("<font color=#bfb299>{}</font>",
                                        isOpen ? "???" : lang(kLockedAttr[static_cast<std::size_t>(index)])));
}

void HolyEquipTipsView::addSuit() {
    if (!_suit) return;
    // Without a hero this keeps its default state, and the section describes the suit on its own.
    HeroCalculate::HolySuitState worn;
    if (_args.heroVo)
        worn =
            HeroCalculate::getHolyEquipSuitInfo(_item->getTID(), HeroCalculate::getHeroVoHolySuitAttr(*_args.heroVo));

    const Ref<Widget> section = _card.add("item_suit");
    const auto title = section->find<Label>("lab_title");
    title->setText(worded("{}({}/{})", lang(_suit->name), worn.mostPieces, HolySuitCfg::kFull));
    // Green asks for the four-piece effect; two pieces colour their own row below but not the
    // title.
    title->setTextColor(worn.fourPieceSuit != 0 ? ColorUtil::DARK_GREEN : ColorUtil::WHITE);

    // The order matches the effect rows: the first row takes the two-piece suit, the second the
    // four-piece one, and 0 means not in force.
    const std::array inForce{worn.twoPieceSuit, worn.fourPieceSuit};
    int index = 0;
    for (const Ref<Widget>& row : section->findNumbered("wt_effect")) {
        const int activeSuit = at(inForce, index);
        // The suit in force can have another id than the suit of this piece. The row then shows
        // the effect and the star of the one in force, and falls back to the piece's own suit when
        // there is none.
        const auto suit = activeSuit != 0 ? ConfigManager::getHolyEquipSuitCfg(activeSuit) : _suit;
        // The index moves on here, before the early continue, so a hidden row still uses up its
        // place.
        const HolySuitCfg::Effect* effect = tryAt(suit->effect, index++);
        row->setVisible(effect != nullptr);
        if (!effect) continue;
        // The type is either an attribute or the skill marker. With the marker, the value is a
        // skill id and not an amount, so it must not go through valueText.
        const bool isSkill = effect->type == HolySuitCfg::Effect::kSkill;
        const auto show = [&](std::string_view name, std::string_view text) {
            row->find<Label>(name)->setText(text);
            if (activeSuit != 0) row->find<Label>(name)->setTextColor(ColorUtil::DARK_GREEN);
        };
        row->find("img_icon")->setPicture(isSkill ? std::string(kSkillIcon) : getAttrIconPath(effect->type));
        show("lab_name", isSkill ? lang(kSkillEffect, HeroSkillVo(static_cast<int>(effect->value)).getName())
                                 : getAttrName(effect->type));
        show("lab_value", isSkill ? "" : valueText(effect->type, effect->value));
        show("lab_condition", lang(kCondition, effect->num, suit->star));
        // Appends a section of its own to the card, which puts the skill's description beneath the
        // suit section.
        if (isSkill) addSkill(static_cast<int>(effect->value));
    }
}

void HolyEquipTipsView::addSkill(int skillId) {
    const Ref<Widget> section = _card.add("item_skill");
    PropSkill::createHead(section->find("wt_skill"), skillId);
    section->find<RichLabel>("rlab_skill")->setText(ChatUtil::forDarkGround(HeroSkillVo(skillId).getDes()));
}
