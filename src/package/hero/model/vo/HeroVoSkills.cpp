/*
 * Works out which skills a hero has and at what level. Each base skill of the template is walked
 * along its chain of next ids, first as far as star and step allow, then further by the levels
 * that exclusive equipment adds, and the results fill _skillList. The lookups by position or id
 * read that list, so it has to be rebuilt after a change of star, step or equipment before they
 * answer correctly. Gift skills are judged from the loadout at each call instead. Positions count
 * from 1.
 */
#include "base/Ranges.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

using HeroDefine::GIFT_SKILL_STATE;

namespace {

/// Stars raise a skill this far; the levels above come from exclusive equipment.
constexpr int kTopLevelByStars = 3;

// A missing row counts as not reached, so the walk in promoted() also ends where the promotion
// table does. Star and step must both suffice.
bool hasReached(const HeroVo& hero, ConfigRow<SkillPromotionCfg> promotion) {
    return promotion && promotion->star <= hero.getStar() && promotion->step <= hero.getStep();
}

/// The highest level of a skill that the hero's star and step allow at that position.
int promoted(const HeroVo& hero, int position, int skillId) {
    auto skill = ConfigManager::getHeroSkillConfig(skillId);
    // Each promotion takes a row, which bounds even a chain that loops.
    for (std::size_t left = ConfigManager::getHeroSkillPromotionConfig().size(); left > 0; --left) {
        if (!skill || skill->next_id == 0) break;
        // The row is looked up by position and the level to be reached: a skill of level 1 at
        // position 2 asks for the row (2, 2) and moves on to next_id only if the hero meets it.
        if (!hasReached(hero, HeroCalculate::getSkillProm(position, skill->level + 1))) break;
        skill = ConfigManager::getHeroSkillConfig(skill->next_id);
    }
    return skill.key();
}

// Unlike promoted(), this asks for no star or step. Levels beyond the end of the chain are
// dropped: with 2 levels and a single next skill left, the skill rises by one.
int raised(int skillId, int levels) {
    auto skill = ConfigManager::getHeroSkillConfig(skillId);
    for (; levels > 0 && skill && skill->next_id != 0; --levels)
        skill = ConfigManager::getHeroSkillConfig(skill->next_id);
    return skill.key();
}

bool hasLevelFor(const HeroVo& hero, const HeroGiftSlot& gift) {
    // The slot's level counts on top of HeroStarMaxLv: an unlock_lv of 20 asks for level
    // HeroStarMaxLv + 20.
    return hero.getLevel() >= gift.unlock_lv + HeroDefine::HeroStarMaxLv;
}

}  // namespace

void HeroVo::resetSkillList() {
    buildSkillList(true);
}

// Fills the same _skillList as resetSkillList(), so whichever ran last decides what the lookups
// return.
void HeroVo::resetSkillList2() {
    buildSkillList(false);
}

void HeroVo::buildSkillList(bool withExclusiveLevels) {
    _skillList.clear();
    for (int position = 1; const int baseId : _heroCfg->skill) {
        const Ref<HeroEquipVo> equip = withExclusiveLevels ? getEquip(position) : nullptr;
        // The position moves on here, after getEquip() above has read it, so the equipment at
        // position n raises the skill at position n.
        const int skillId = raised(promoted(*this, position++, baseId), equip ? equip->getValidExclusiveLv() : 0);
        _skillList.push_back(make<HeroSkillVo>(skillId));
    }
}

Ref<HeroSkillVo> HeroVo::getSkillByIndex(int position) const {
    return atOr(_skillList, position - 1LL);
}

Ref<HeroSkillVo> HeroVo::getSkillById(int skillId) const {
    const auto* skill = findBy(_skillList, &HeroSkillVo::getId, skillId);
    return skill ? *skill : nullptr;
}

int HeroVo::getCfgSkillByIndex(int position) const {
    return atOr(_heroCfg->skill, position - 1LL);
}

// The template's base ids are a second try, so a base id still finds its place once the skill has
// been raised: if 101 comes first and has become 103, both give 1. An id found in neither gives 0.
int HeroVo::getSkillIndexById(int skillId) const {
    auto index = indexOf(mapped(_skillList, &HeroSkillVo::getId), skillId);
    if (!index) index = indexOf(_heroCfg->skill, skillId);
    return index ? *index + 1 : 0;
}

bool HeroVo::isSkillUnlock(int position) const {
    return hasReached(*this, HeroCalculate::getSkillProm(position, 1));
}

std::optional<HeroVo::SkillUpgrade> HeroVo::getUpStarUnlockSkill() const {
    // An unchanged next star means that there is no star left to gain.
    if (getNextStar() == _star) return std::nullopt;
    for (int position = 1; position <= std::ssize(_skillList); ++position) {
        const HeroSkillVo& skill = *getSkillByIndex(position);
        if (skill.getLevel() >= kTopLevelByStars) continue;
        const auto promotion = HeroCalculate::getSkillProm(position, skill.getLevel() + 1);
        // The star has to match exactly: a row that asks for a lower star is not unlocked by this
        // star-up. The step is not checked here.
        if (promotion && promotion->star == getNextStar())
            return SkillUpgrade{position, skill.getId(), skill.getNextSkillId()};
    }
    return std::nullopt;
}

int HeroVo::getTalentId(int slot) const {
    return getOr(_talentList, slot);
}

HeroGiftSlot HeroVo::getGiftSlot(int slot) const {
    return getOr(_loadout.giftSkillList, slot);
}

bool HeroVo::isGiftSkillOpen(int slot) const {
    const HeroGiftSlot* gift = findValue(_loadout.giftSkillList, slot);
    return gift && gift->star <= _star && (slot == 1 || hasLevelFor(*this, *gift)) && getOr(_giftSkillPos, slot) > 0;
}

// Slot 1 depends on the star alone. The other slots stay hidden until both the star and the sworn
// hall level suffice, and only then does the hero's level choose between Lock and Open.
// _giftSkillPos plays no part, so a slot can be Open here while isGiftSkillOpen() is false.
GIFT_SKILL_STATE HeroVo::getGiftSkillState(int slot) const {
    const HeroGiftSlot* gift = findValue(_loadout.giftSkillList, slot);
    if (!gift) return GIFT_SKILL_STATE::NoSee;
    const bool hasStar = gift->star <= _star;
    if (slot == 1) return hasStar ? GIFT_SKILL_STATE::Open : GIFT_SKILL_STATE::Lock;
    if (!hasStar || SwornHallController::get().getModel().getSwornHallLv() < gift->notice_lv)
        return GIFT_SKILL_STATE::NoSee;
    return hasLevelFor(*this, *gift) ? GIFT_SKILL_STATE::Open : GIFT_SKILL_STATE::Lock;
}

std::vector<HeroVo::DestinySkill> HeroVo::getDestinySkill() const {
    const auto destiny = ConfigManager::getHeroDestinyCfg(_tid);
    if (!destiny) return {};
    std::vector<DestinySkill> skills;
    for (const auto& [level, stage] : destiny->skill)
        for (const int skillId : stage.skills)
            if (!findBy(skills, &DestinySkill::skillId, skillId)) skills.push_back({level, skillId});
    return skills;
}
