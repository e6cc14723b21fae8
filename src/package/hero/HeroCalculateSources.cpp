/*
 * Gathers what each single source gives a hero, as one attribute map per source, for the totals to
 * add up. Some functions read the hero's own data, such as skills, runes and stones; others ask
 * the model of another feature, by the hero's job, camp or id or for the player as a whole. A
 * source that the hero lacks gives an empty map, so the totals need no special cases. Skills from
 * runes and talents pass through bestOfEachGroup, which keeps skills of one group from stacking.
 */
#include "base/Ranges.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/fashion/model/vo/FashionVo.h"
#include "package/fashion/model/vo/SkillFashionVo.h"
#include "package/guild/GuildController.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/props/model/vo/ItemVo.h"

namespace HeroCalculate {
namespace {

/// The one skill whose effects last outside battle.
constexpr int kLastingEffectPosition = 2;
constexpr int kTalentSlots = 3;
constexpr int kEquityTalentSlots = 7;

void appendTalents(std::vector<int>& skillIds, const HeroVo& hero, int slots) {
    // Slots count from 1, and an empty one gives id 0, which is skipped.
    for (int slot = 1; slot <= slots; ++slot)
        if (const int talent = hero.getTalentId(slot)) skillIds.push_back(talent);
}

/// Of each group, only the skill with the highest id counts.
AttrMap bestOfEachGroup(std::vector<int> skillIds) {
    // Descending order lets the first skill seen of a group be its highest. If 1203 and 1201 share
    // a group and 1305 has another, the order is 1305, 1203, 1201, and 1201 is dropped.
    std::ranges::sort(skillIds, std::greater{});
    const auto skills = ConfigManager::getHeroSkillConfig();
    std::vector<int> groups;
    groups.reserve(skillIds.size());
    AttrMap attrs;
    for (const int skillId : skillIds)
        if (const auto skill = skills[skillId]; skill && insertUnique(groups, skill->group))
            attrs.add(skill->extra_attr);
    return attrs;
}

}  // namespace

AttrMap calSkillAttr(const HeroVo& hero) {
    AttrMap attrs;
    for (int position = 0; const Ref<HeroSkillVo>& skill : hero.getSkillList()) {
        // The position advances before the test, so a locked skill still takes up its number and
        // those after it keep theirs.
        if (!hero.isSkillUnlock(++position)) continue;
        if (position == kLastingEffectPosition)
            for (const int effectId : skill->getEffectList())
                attrs.add(ConfigManager::getHeroSkillEffectConfig(effectId)->value_list);
        // Unlike the effect list, the extra effect counts for each unlocked skill, whatever its
        // position.
        attrs.add(skill->getExtraEffect());
    }
    return attrs;
}

AttrMap calTalentAndRuneSkillAttr(const HeroVo& hero) {
    // Runes and talents share one list, so a group found in both counts once. Evaluating them
    // apart and adding the results would stack it.
    std::vector<int> skillIds;
    for (const int slot : HeroDefine::kRuneSlots)
        if (const Ref<ItemVo> rune = hero.getRuneVoByPos(slot); rune && rune->getItemRune())
            appendAll(skillIds, rune->getItemRune()->skills);
    appendTalents(skillIds, hero, kTalentSlots);
    return bestOfEachGroup(std::move(skillIds));
}

AttrMap calEquitySkillAttr(const HeroVo& hero) {
    std::vector<int> skillIds;
    // Runes are left out here, while up to seven talent slots count instead of three.
    appendTalents(skillIds, hero, kEquityTalentSlots);
    return bestOfEachGroup(std::move(skillIds));
}

AttrMap calRuneAttr(const HeroVo& hero) {
    AttrMap attrs;
    for (const int slot : HeroDefine::kRuneSlots)
        if (const Ref<ItemVo> rune = hero.getRuneVoByPos(slot); rune && rune->getItemRune())
            attrs.add(rune->getItemRune()->attrs);
    return attrs;
}

AttrMap calFashionAttr(const HeroVo& hero) {
    AttrMap attrs;
    for (const auto& skin : FashionController::get().getModel().getFashionListByHeroId(hero.getTid())) {
        // For the skin being worn, the level kept on the hero counts; for the others, the level of
        // the skin itself.
        const int level = skin->getId() == hero.getFashionId() ? hero.getFashionLv() : skin->getLevel();
        // Takes the bonus of this one level, so each entry of lv_attr must hold the full amount
        // for its level. calSkillFashionAttr instead sums the entries up to the level: at level 2
        // it adds those of 1 and 2.
        if (const auto* bonus = findValue(skin->getCfg()->lv_attr, level)) attrs.add(bonus->attr);
    }
    return attrs;
}

AttrMap calSkillFashionAttr(const HeroVo& hero) {
    AttrMap attrs;
    for (const auto& skin : FashionController::get().getModel().getSkillFashionListByHeroTid(hero.getTid()))
        for (const auto& [level, bonus] : skin->getCfg()->lv_attr)
            if (level <= skin->getLevel()) attrs.add(bonus.attr);
    return attrs;
}

AttrMap calGuildAttr(const HeroVo& hero) {
    const Ref<GuildSkillVo> skill = GuildController::get().getModel().getGuildSkillVo(hero.getJob());
    // Guild skills go by job, so heroes of the same job get the same attributes.
    return skill ? skill->getAttrValueList() : AttrMap();
}

AttrMap calGuildActiveAttr() {
    const GuildModel& guild = GuildController::get().getModel();
    AttrMap attrs;
    // set replaces where add would sum, so if a type occurs twice in the list, the last value
    // stands.
    for (const AttrValue& attr : guild.getGuildActiveAttrList(guild.getActiveLvl()))
        attrs.set(attr.type, static_cast<double>(attr.value));
    return attrs;
}

const AttrMap& calTitleAttr() {
    // Returned by reference, not copied, so a caller that wants to keep the values past a change
    // in the model must copy them.
    return OrnamentController::get().getModel().getTitleAttrs();
}

const AttrMap& calHeadFrameAttr() {
    return OrnamentController::get().getModel().getHeadFrameAttrs();
}

AttrMap calHolyAttr(const HeroVo& hero) {
    const Ref<HeroHolyVo> holy = HeroBagController::get().getModel().getHolies().getHolyVo(hero.getCamp());
    // The camp's entry counts in state 1 alone; in other states it gives nothing, even if it has
    // attributes.
    return holy && holy->getState() == 1 ? holy->getAttrList() : AttrMap();
}

AttrMap calTotemAttr(const HeroVo& hero) {
    const Ref<TotemVo> totem = HeroCompanionController::get().getModel().getHeroTotem(hero.getId());
    return totem ? totem->getAttrAddedKeyDic(true) : AttrMap();
}

AttrMap calStoneAttr(const HeroVo& hero) {
    return AttrMap(hero.getStoneActiveAttr());
}

const AttrMap& calArtifactAttr() {
    return ArtifactController::get().getModel().getArtifactRefineAttr();
}

AttrMap calCatalogueAttr() {
    return HeroBagController::get().getModel().getCatalogue().getCatalogueAttrList();
}

AttrMap calBeautyAttr() {
    return BeautyController::get().getModel().getTotalAttrList();
}

AttrMap getExclusiveEquipAttrList(const HeroVo& hero) {
    // The equipment, gem and group parts are read from the same exclusive info but stay separate
    // functions, so that each is added to the totals as a step of its own.
    return hero.getExclusiveInfo() ? AttrMap(hero.getExclusiveInfo()->getAttrList()) : AttrMap();
}

AttrMap getExclusiveGemAttrList(const HeroVo& hero) {
    return hero.getExclusiveInfo() ? AttrMap(hero.getExclusiveInfo()->getGemAttr()) : AttrMap();
}

AttrMap getExclusiveGroupAttrList(const HeroVo& hero) {
    return hero.getExclusiveInfo() ? AttrMap(hero.getExclusiveInfo()->getGroupAttr()) : AttrMap();
}

AttrMap getViceAttrList(const HeroVo& hero) {
    const Ref<ViceVo> vice = hero.getVice();
    return vice ? AttrMap(vice->getAttr()) : AttrMap();
}

AttrMap getStonePotentialArrt(const HeroVo& hero) {
    const std::span<const int> ofJob = HeroDefine::JOB_POTENTIAL(hero.getJob());
    AttrMap rates;
    // A stone attribute counts if it belongs to the potentials common to all jobs or to those of
    // the hero's job; others are ignored. The types let through must have an entry in
    // POTENTIAL_TO_ATTR, because its result is dereferenced unchecked.
    for (const auto& [type, value] : hero.getStoneAttrList())
        if (contains(HeroDefine::JOB_BASE_POTENTIAL, type) || contains(ofJob, type))
            rates.add(*HeroDefine::POTENTIAL_TO_ATTR(type), static_cast<double>(value));
    // Filed under the attribute that grows, not under the potential's own type, because growthOf
    // looks it up that way.
    return rates;
}

AttrMap getDestinyAttr(const HeroVo& hero) {
    AttrMap attrs;
    if (const auto level = ConfigManager::getHeroDestinyLvCfg(hero.getDestinyLv()))
        for (const AttrValue& attr : level->attribute) attrs.set(attr.type, static_cast<double>(attr.value));
    return attrs;
}

AttrMap getDestinySkillAttr(const HeroVo& hero) {
    const auto destiny = ConfigManager::getHeroDestinyCfg(hero.getTid());
    if (!destiny) return {};
    // Finds the first tier above the hero's destiny level; the one before it is in force. With
    // tiers at 1, 5 and 10 and a level of 7 it finds 10, so tier 5 applies.
    const auto firstAhead = destiny->skill.upper_bound(hero.getDestinyLv());
    // No tier has been reached yet, and stepping back from begin would be undefined.
    if (firstAhead == destiny->skill.begin()) return {};
    AttrMap attrs;
    // Just the tier in force is read, so its list must name each skill that still applies from
    // lower tiers.
    for (const int skillId : std::prev(firstAhead)->second.skills)
        attrs.add(ConfigManager::getHeroSkillConfig(skillId)->extra_attr);
    return attrs;
}

}  // namespace HeroCalculate
