/*
 * Builds the tips card of an equipment template from top to bottom: title, attributes, suit,
 * exclusive skill, description and buttons. active() stores the arguments and a fresh item record,
 * which the add methods then read, and fits the card once its sections are in. The hero is
 * optional; without one the suit shows no worn pieces and the exclusive part is left out.
 */
#include "package/equip/view/EquipTipsView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/KnownRows.h"
#include "package/equip/EquipTables.h"
#include "package/equip/view/EquipTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kType{58011}, kSuitPieces{58012}, kLentByLeader{602240};
constexpr TextId kExclusiveBadge{925}, kExclusive{937}, kExclusiveGain{938}, kPreview{946};

std::string getSlotName(int slot) {
    switch (slot) {
        case ITEM_SUB_TYPE::WEAPON: return lang(TextId{12703});
        case ITEM_SUB_TYPE::CLOTHES: return lang(TextId{12704});
        case ITEM_SUB_TYPE::CASQUE: return lang(TextId{12705});
        case ITEM_SUB_TYPE::SHOES: return lang(TextId{12706});
        default: return "";
    }
}

}  // namespace

void EquipTipsView::active(const EquipTipsArgs& args) {
    // An unknown template closes the view before the sections look up its config rows.
    if (!isKnownItem(args.tid)) return close();
    _args = args;
    _item = PropsController::createBaseItemVo({args.tid});
    // Null without a hero. The level is then 0, which hides the badge and skips addExclusive.
    const Ref<HeroEquipVo> slot = args.vo ? args.vo->getEquipByTid(args.tid) : nullptr;
    const int exclusiveLevel = slot ? slot->getValidExclusiveLv() : 0;

    // Empties the card, so that another call does not add its sections below the old ones.
    _card.clear();
    addTitle(exclusiveLevel);
    addAttrs();
    addSuit();
    _card.addLine();
    // A level above 0 implies that the slot was found, and so that there is a hero; addExclusive
    // relies on both.
    if (exclusiveLevel > 0) addExclusive(*slot, exclusiveLevel);
    addDescription(*_item);
    addActions();
    _card.fit();
}

void EquipTipsView::addTitle(int exclusiveLevel) {
    const Ref<Widget> head = addHead(_item);
    head->find<Label>("lab_type")->setText(lang(kType, getSlotName(_item->getSubType())));
    head->find<Label>("lab_score")->setText(toText(EquipRules::getEquipOfItem(_args.tid)->score));
    head->find<StarBar>("spb_star")->setValue(_item->getItemStar());
    head->find("lab_exclusive")->setVisible(exclusiveLevel > 0);
    head->find<Label>("lab_exclusive")->setText(lang(kExclusiveBadge, exclusiveLevel));
}

void EquipTipsView::addAttrs() {
    const Ref<Widget> section = _card.add("item_attrs");
    showEquipAttrs(*section, _args.tid);
    section->restack(Fit::Self);
}

void EquipTipsView::addSuit() {
    const int suit = HeroCalculate::getSuitId(_args.tid);
    // Suit 0 means that the piece belongs to none, and the section is left out.
    if (suit == 0) return;
    const int worn = _args.vo ? getOr(HeroCalculate::getHeroVoSuitAttr(*_args.vo), suit) : 0;
    const Ref<Widget> section = _card.add("item_suit");
    // The rows stand for 2, 3 and 4 pieces in turn, so the counter starts at 2 and rises by one
    // per row. The title takes its name from the bonus for 2.
    int pieces = 2;
    section->find<Label>("lab_title")
        ->setText(worded("{}({}/4)", lang(HeroCalculate::getSuitCfg(suit, pieces)->name), worn));
    for (const Ref<Widget>& row : section->findNumbered("wt_suit")) {
        const auto bonus = HeroCalculate::getSuitCfg(suit, pieces);
        row->find("img_icon")->setPicture(getAttrIconPath(bonus->key));
        const auto show = [&](std::string_view name, std::string_view text) {
            row->find<Label>(name)->setText(text);
            // A bonus in force turns green: with 3 worn pieces the rows for 2 and 3 do, and the
            // one for 4 keeps its colour.
            if (pieces <= worn) row->find<Label>(name)->setTextColor(ColorUtil::DARK_GREEN);
        };
        show("lab_name", getAttrName(bonus->key) + ":");
        // Bonuses are kept in hundredths of a percent, so 500 shows as "5%".
        show("lab_value", fmt::format("{}%", bonus->value / 100));
        show("lab_pieces", lang(kSuitPieces, pieces));
        ++pieces;
    }
}

void EquipTipsView::addExclusive(const HeroEquipVo& slot, int level) {
    const int position = slot.getPosition();
    const Ref<HeroSkillVo> skill = _args.vo->getSkillByIndex(position);
    // Without a skill at the slot's position nothing is added, not even the closing line at the
    // end.
    if (!skill) return;
    const Ref<Widget> section = _card.add("item_exclusive");
    section->find<Label>("lab_title")->setText(lang(kExclusive, level));
    section->find<RichLabel>("rlab_gain")->setText(lang(kExclusiveGain, skill->getName(), level));
    // Captures the id and the hero by value, so the callback does not depend on this view.
    const Callback<> openSkill = detached([id = skill->getId(), hero = _args.vo] {
        Game().UI.openUI(UI::HeroSkillTipsView, {id, hero});
    });
    PropSkill::createHead(section->find("wt_skill"), skill->getId(), {.showLv = true, .onTap = openSkill});
    section->find<Button>("btn_preview")->setText(lang(kPreview));
    onClick(section->find("btn_preview"),
            [hero = _args.vo, position] { HeroDetailController::get().openExclusiviePreview(hero, position); });
    _card.addLine();
}

void EquipTipsView::addActions() {
    // Either the caller's flag or the hero himself can mark him as lent. The notice then takes the
    // place of the buttons, even if labels were passed.
    if (_args.isPeachSwornHero || (_args.vo && _args.vo->isPeachSwornHero()))
        _card.addText(lang(kLentByLeader));
    else if (!_args.btnLabel1.empty() || !_args.btnLabel2.empty())
        addButtons({{_args.btnLabel1, _args.btnCallback1}, {_args.btnLabel2, _args.btnCallback2}});
}
