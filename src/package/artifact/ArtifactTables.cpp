/*
 * Works out the rules of growth, attributes, prices and smelting from config rows, and keeps no
 * state. Callers pass in the player's levels and a function that counts held items, so the same
 * rules serve any set of levels. For each kind of growth a barrier is worked out first, and the
 * cost matters only when there is none.
 */
#include "package/artifact/ArtifactTables.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"

namespace ArtifactRules {

namespace {

constexpr std::int64_t kSecondsPerWeek = 604800;

}  // namespace

// The requirement stands on the row being reached: at level 5 it is read from row 6. Without such
// a row the answer is 0.
int getHallLevelNeeded(const ArtifactCfg& artifact, int level) {
    const ArtifactLevelCfg* next = findValue(artifact.artifact_lv, level + 1);
    return next ? next->gathering_lv : 0;
}

Barrier getLevelBarrier(const ArtifactCfg& artifact, const Levels& levels) {
    // Must come before the hall test, which past the last row would compare with 0 and report no
    // barrier.
    if (levels.level >= artifact.getTopLevel()) return Barrier::TopLevel;
    return levels.hall < getHallLevelNeeded(artifact, levels.level) ? Barrier::HallLevel : Barrier::None;
}

// Unlike level and refine, a skill keeps its conditions on the row it rises from: going from 3 to
// 4 reads row 3. A missing row is reported as PlayerLevel, and so is a player who falls short of
// both conditions.
Barrier getSkillBarrier(const ArtifactCfg& artifact, const Levels& levels) {
    if (levels.skill >= artifact.getTopSkillLevel()) return Barrier::TopLevel;
    const ArtifactSkillCfg* now = findValue(artifact.artifact_skill, levels.skill);
    if (!now || levels.player < now->limit_player_lvl) return Barrier::PlayerLevel;
    return levels.level < now->unlock_level ? Barrier::ArtifactLevel : Barrier::None;
}

// Conditions come from the next row but the cost from the present one: going from 2 to 3 checks
// row 3 and pays what row 2 lists.
Barrier getRefineBarrier(const ArtifactCfg& artifact, const Levels& levels) {
    const ArtifactRefineCfg* next = findValue(artifact.artifact_refine, levels.refine + 1);
    if (!next) return Barrier::TopLevel;
    if (levels.hall < next->gathering_lv) return Barrier::HallLevel;
    return levels.level < next->unlock_level ? Barrier::ArtifactLevel : Barrier::None;
}

bool canLevelUp(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held) {
    return getLevelBarrier(artifact, levels) == Barrier::None &&
           isCostHeld(getOr(artifact.artifact_lv, levels.level).expend, held);
}

bool canRaiseSkill(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held) {
    return getSkillBarrier(artifact, levels) == Barrier::None &&
           isCostHeld(getOr(artifact.artifact_skill, levels.skill).expend, held);
}

bool canRefine(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held) {
    return getRefineBarrier(artifact, levels) == Barrier::None &&
           isCostHeld(getOr(artifact.artifact_refine, levels.refine).expend, held);
}

Amount getSealsOffered(const ArtifactCfg& artifact, int level, int sealsUsed, Amount itemsHeld) {
    const ArtifactLevelCfg* now = findValue(artifact.artifact_lv, level);
    // With 10 seals allowed and 4 used, 6 are open: holding 3 items offers 3, holding 20 offers 6.
    // If more are used than allowed, the offer is 0.
    return now ? clampTo<Amount>(now->seal_num - sealsUsed, 0, itemsHeld) : 0;
}

std::vector<DeepenedEffect> getDeepenedEffects(const ArtifactCfg& artifact) {
    std::vector<DeepenedEffect> effects;
    // The map is ordered by level, so the effects come out from the lowest level up.
    for (const auto& [level, skill] : artifact.artifact_skill)
        if (skill.desc) effects.push_back({level, skill.desc});
    return effects;
}

// Refine rows add up: level 2 gives rows 0, 1 and 2 together.
AttrValues getRefineAttrs(const ArtifactCfg& artifact, int refineLevel) {
    AttrValues total;
    for (const auto& [level, refine] : artifact.artifact_refine)
        if (level <= refineLevel) addAttrValues(total, refine.refine_att);
    return total;
}

AttrValues getFixedAttrs(const ArtifactCfg& artifact, int level, int refineLevel) {
    // A level row already holds the whole amount for its level, so just this one is taken, whereas
    // refine rows are summed.
    AttrValues total = getOr(artifact.artifact_lv, level).artifact_att;
    addAttrValues(total, getRefineAttrs(artifact, refineLevel));
    return total;
}

int getModelId(const ArtifactCfg& artifact, int formId) {
    const auto form = ConfigManager::getArtifactMagicCfg(formId);
    // The form's text must hold a number, since std::stoi throws on text that it cannot convert.
    return form ? std::stoi(form->c_res_id) : artifact.model_id;
}

int getShownItem(const ArtifactCfg& artifact, int formId) {
    const auto form = ConfigManager::getArtifactMagicCfg(formId);
    return form ? form->item_id : artifact.item_id;
}

bool canRaiseForm(const ArtifactMagicCfg& form, int level, const HeldCount& held) {
    const ArtifactMagicLevelCfg* now = findValue(form.lv_up_list, level);
    // Rows start at level 0, so five rows end at level 4, and a form there cannot rise even if the
    // cost is held.
    return now && level < form.getTopLevel() && isCostHeld(now->cost, held);
}

ItemCount getForeverPrice(const ArtifactMagicCfg& form) {
    // Relies on to_forever naming an existing row. For a form that is its own permanent version
    // this gives its own price.
    const auto forever = ConfigManager::getArtifactMagicCfg(form.to_forever);
    return {forever->exchange_tid, forever->exchange_num};
}

ItemCount getRefund(const ArtifactMagicCfg& form) {
    return at(form.return_item, 0);
}

ItemCount getRefundForTimeLeft(const ArtifactMagicCfg& form, std::int64_t secondsLeft) {
    const ItemCount weekly = getRefund(form);
    // A begun week counts in full: 8 days left is 691200 seconds, which makes 2 weeks, so a weekly
    // refund of 10 becomes 20. Time already past counts as 0.
    return {weekly.tid, weekly.num * ceilDiv(std::max<std::int64_t>(secondsLeft, 0), kSecondsPerWeek)};
}

std::optional<Fusion> getFusion(const HeldCount& held) {
    // Table order decides which material goes first, and others that are held wait for a later
    // call. With 5 units held and 2 products for each, the result is 5 for 10.
    for (const ArtifactFusionCfg& recipe : ConfigManager::getArtifactSmeltfig().rows()) {
        const Amount units = held(recipe.tid);
        if (units <= 0) continue;
        const ItemCount& each = at(recipe.award_list, 0);
        return Fusion{{recipe.tid, units}, {each.tid, each.num * units}};
    }
    return std::nullopt;
}

}  // namespace ArtifactRules
