/*
 * Adds the lower sections of the hero card: holy equipment, stones, vice, treasure and destiny.
 * Apart from holy equipment, each method first tests whether the hero has the thing at all and
 * returns before touching the card if not, so no empty section appears. Where a tip needs an item,
 * one is built from the hero's data and shared by the cell and its tap handler, so both show the
 * same state. The sections follow the order in which the methods are called.
 */
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/equip/EquipController.h"
#include "package/equip/HolyEquipTexts.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/detail/view/HeroInfoView.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/props/PropsController.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoSuit{58082};
constexpr TextId kTreasure{533212}, kTreasureAttr{533213}, kDestinyLevel{616109};

/// The tiers of the stone array that give attributes, and those that give a skill.
constexpr std::array kAttrTiers{1, 2}, kSkillTiers{3, 4};

}  // namespace

void HeroInfoView::addHolyEquipment() {
    const Ref<Widget> section = _card.add("wt_godEquip");
    for (const int position : HeroDefine::kHolyEquipSlots) {
        const Ref<Widget> slot = section->find(fmt::format("wt_god{}", position));
        const std::optional<HeroHolyEquipInfo> worn = hero().getHolyEquipInfoByPos(position);
        // An unworn position keeps the look of the layout and gets no tap handler.
        if (!worn) continue;
        const Ref<ItemVo> item = PropsController::createBaseItemVo({worn->item_tid, 1});
        // The extra data must be set before the cell is drawn. The handler below holds the same
        // item and passes it on, since the piece is described by the hero's information and not by
        // an entry in the player's bag.
        item->setItemGod(worn->god_info);
        const Callback<> openTips = detached([hero = _args.heroVo, item] {
            EquipController::get().openHolyEquipTips({.id = item->getID(),
                                                      .tid = item->getTID(),
                                                      .source = HolyEquipSource::Information,
                                                      .heroVo = hero,
                                                      .itemVo = item});
        });
        PropItem::createItem(slot, item, {.onTap = openTips, .fit = true});
    }
    // The suit bonuses are worked out from the hero as a whole, not from the loop above. An empty
    // text means that no suit is in effect, and a fixed line replaces it.
    const std::string suits = holySuitText(HeroCalculate::getHeroVoHolySuitAttr(hero()), {.color = "#dbba93"});
    section->find<RichLabel>("rlab_suit")->setText(suits.empty() ? lang(kNoSuit) : suits);
}

void HeroInfoView::addStones() {
    // The first hole stands for the whole array: without it the section is left out, whatever the
    // other holes hold.
    if (!hero().getStoneVoById(1)) return;
    const Ref<Widget> section = _card.add("wt_fushi");
    // The tiers below are all judged by this one sum of levels, for attributes and skills alike.
    const int levelSum = hero().getStoneLv();
    for (const int tier : kAttrTiers) {
        const auto row = ConfigManager::getArraySuitConfig(tier);
        const bool isActive = StoneArrayRules::isActive(*row, levelSum);
        const auto text = [](const AttrValue& attr) {
            return worded("{}+{}", getAttrName(attr.type), attrValueText(attr));
        };
        const Ref<Label> box = section->find<Label>(fmt::format("lab_attr{}", tier));
        // A tier may give several attributes; each gets a line of its own, as name, plus sign and
        // value.
        box->setText(join(mapped(row->key, text), "\n"));
        box->setTextColor(isActive ? Color::hex(0x67de45) : Color::hex(0xb5996c));
        box->getParentWidget()->setGray(!isActive, false);
    }
    for (const int tier : kSkillTiers) {
        const auto row = ConfigManager::getArraySuitConfig(tier);
        const Ref<Widget> box = section->find(fmt::format("wt_skill{}", tier));
        // The skill of a tier depends on the hero's job. A job without one hides the box, while a
        // skill whose tier is not yet reached stays visible in grey.
        const auto skill = StoneArrayRules::getJobSkill(*row, static_cast<int>(hero().getJob()));
        box->setVisible(skill.has_value());
        if (skill) PropSkill::createHead(box, *skill).setGrayEnabled(!StoneArrayRules::isActive(*row, levelSum));
    }
    for (const int hole : HeroDefine::STONE_TYPE_LIST) {
        const Ref<Widget> slot = section->find(fmt::format("wt_stone{}", hole));
        // A hole has three states. No object means locked, and the lock is shown. An object that
        // is empty means open with nothing in it, and a filled one also gets an item and a tap.
        const Ref<HeroStoneVo> stone = hero().getStoneVoById(hole);
        slot->find("img_lock")->setVisible(!stone);
        if (!stone) continue;
        // Written before the test for emptiness, so an open hole has its label set in any case:
        // level 3 reads "+3", level 0 reads as nothing.
        slot->find<Label>("lab_level")->setText(stone->getLv() > 0 ? fmt::format("+{}", stone->getLv()) : "");
        if (stone->getIsEmpty()) continue;
        const Callback<> openTips = detached([hero = _args.heroVo, stone] {
            // The stone is only looked at here, so the view is told to leave out its button and
            // its lock button.
            HeroStoneController::get().openStoneWearView({.itemVo = stone->converToItemVo(),
                                                          .heroVo = hero,
                                                          .notShowBtn = true,
                                                          .heroStoneVo = stone,
                                                          .notShowLockBtn = true});
        });
        PropItem::createItem(slot->find("wt_item"), stone->getItemVo(), {.onTap = openTips, .fit = true});
    }
}

void HeroInfoView::addVice() {
    const Ref<ViceVo> vice = hero().getVice();
    if (!vice) return;
    const Ref<ItemVo> item = PropsController::createBaseItemVo({vice->getTid(), 1});
    // Must precede both uses of the item, as the cell and the tip take the level from it.
    item->setViceLv(vice->getLv());
    const Ref<Widget> section = _card.add("wt_viecNode");
    const Callback<> openTips = detached([item] { TipsController::get().openViceView(item); });
    PropItem::createItem(section->find("wt_vice"), item, {.onTap = openTips, .fit = true});
    section->find<Label>("lab_viceName")->setText(vice->getName());
}

void HeroInfoView::addTreasure() {
    // Past this test the treasure is used without a null check, so a hero that is not locked must
    // have one.
    if (hero().isEquipExclusiveLock()) return;
    const Ref<EquipExclusiveVo>& treasure = hero().getExclusiveInfo();
    const Ref<Widget> section = _card.add("wt_exclusiveEquip");
    section->find<RichLabel>("rlab_name")
        ->setText(lang(CommonText::kAlignCenter,
                       lang(kTreasure, treasure->getName(), treasure->getStep(), treasure->getLv())));

    const std::vector<Ref<Widget>> groups = section->findNumbered("wt_group");
    // The widgets set the count, not the list: a group without a combination, or whose combination
    // has no bonus, is hidden, and combinations beyond the last widget are not shown.
    for (std::size_t index = 0; index < groups.size(); ++index) {
        const Widget& group = *groups[index];
        const auto* combination = tryAt(treasure->getGroupList(), index);
        const ExclusiveCombinationCfg* bonus = combination ? combination->bonus : nullptr;
        groups[index]->setVisible(bonus != nullptr);
        if (!bonus) continue;
        // Groups count from 1 in the treasure and from 0 here, so index 0 asks about group 1. An
        // inactive group stays readable, with only its mark in grey.
        group.find("img_act")->setGray(!treasure->isActivity(static_cast<int>(index) + 1));
        group.find("wt_groupSkill")->setVisible(bonus->isSkill());
        if (bonus->isSkill()) PropSkill::createHead(group.find("wt_groupSkill"), bonus->value);
        // A bonus is either a skill or an attribute. The text is emptied for a skill, so that the
        // two never stand side by side.
        group.find<RichLabel>("rlab_exclusiveAttr")
            ->setText(bonus->isSkill() ? ""
                                       : lang(kTreasureAttr, getAttrName(bonus->type),
                                              HeroCalculate::getAttrStr(bonus->type, bonus->value)));
    }
    int position = 0;
    for (const Ref<Widget>& slot : section->findNumbered("wt_exclusive")) {
        // Raised before use, so the first slot is position 1, and the same number serves for the
        // gem below.
        const bool isOpen = treasure->isOpenEquip(++position);
        slot->find("img_lock")->setVisible(!isOpen);
        slot->find("img_icon")->setPicture(isOpen ? "exclusive_empty.png" : "");
        // Both conditions are needed: a locked position shows only its lock even if a gem id is
        // reported, and an open one without a gem keeps the empty picture.
        if (const int gem = treasure->getEquipId(position); isOpen && gem != 0)
            PropItem::createItem(slot->find("wt_item"), ItemCount{gem, 1}, {.isShowNum = false, .fit = true});
    }
}

void HeroInfoView::addDestiny() {
    if (hero().getDestinyLv() == 0) return;
    const Ref<Widget> section = _card.add("wt_destinyNode");
    section->find<Label>("lab_destinyLv")->setText(lang(kDestinyLevel, hero().getDestinyLv()));
    const std::vector<HeroVo::DestinySkill> skills = hero().getDestinySkill();
    const std::vector<Ref<Widget>> slots = section->findNumbered("wt_gift");
    for (std::size_t index = 0; index < slots.size(); ++index) {
        const HeroVo::DestinySkill* skill = tryAt(skills, index);
        slots[index]->setVisible(skill != nullptr);
        // Skills still to come are shown in grey as a preview. At destiny level 7 a skill of level
        // 10 is grey; at level 10 it is lit.
        if (skill)
            PropSkill::createHead(slots[index], skill->skillId).setGrayEnabled(skill->lv > hero().getDestinyLv());
    }
}
