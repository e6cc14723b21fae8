#pragma once

#include "core/config/ConfigTable.h"
#include "package/artifact/model/ArtifactDefine.h"
#include "package/common/Amounts.h"
#include "package/common/CommonRows.h"

struct ArtifactLevelCfg {
    /// The sworn hall's own level needed to reach this level; screens show it plus 340.
    int gathering_lv = 0;
    int max_lucky = 0;
    /// The most seals allowed.
    int seal_num = 0;
    int step = 0;
    /// The cost of the next level.
    ItemCounts expend;
    AttrValues artifact_att;
    FIELDS(gathering_lv, max_lucky, seal_num, step, expend, artifact_att)
};

/// A skill level, with what it takes to rise from it.
struct ArtifactSkillCfg {
    int skill = 0;
    AttrValues skill_att;
    ItemCounts expend;
    int unlock_level = 0, limit_player_lvl = 0;
    /// The deepened effect that this level adds, if any.
    TextId desc;
    FIELDS(skill, skill_att, expend, unlock_level, limit_player_lvl, desc)
};

struct ArtifactRefineCfg {
    int refine_lv = 0;
    AttrValues refine_att;
    /// The cost of the next refine level.
    ItemCounts expend;
    /// The levels of artifact and sworn hall needed to reach this one.
    int unlock_level = 0, gathering_lv = 0;
    FIELDS(refine_lv, refine_att, expend, unlock_level, gathering_lv)
};

struct ArtifactCfg {
    TextId name;
    std::string c_res_id, effect;
    ItemTid item_id;
    int model_id = 0;
    /// Levels and skill levels count from 1, refine levels from 0.
    std::map<int, ArtifactLevelCfg> artifact_lv;
    std::map<int, ArtifactSkillCfg> artifact_skill;
    std::map<int, ArtifactRefineCfg> artifact_refine;
    std::map<int, UnlockTaskCfg> task_limit;
    AttrValues max_att, refine_max_att;
    FIELDS(name, c_res_id, effect, item_id, model_id, artifact_lv, artifact_skill, artifact_refine, task_limit, max_att,
           refine_max_att)

    int getTopLevel() const { return std::min(static_cast<int>(artifact_lv.size()), ArtifactDefine::ARTIFACT_MAX_LVL); }
    int getTopSkillLevel() const { return artifact_skill.empty() ? 0 : artifact_skill.rbegin()->first; }
    int getTopRefineLevel() const { return static_cast<int>(artifact_refine.size()) - 1; }
};
TABLE(getArtifactCfg, "artifact_config", ArtifactCfg)

struct ArtifactMagicLevelCfg {
    /// All that the form gives at this level.
    AttrValues attr;
    ItemCounts cost;
    FIELDS(attr, cost)
};

/// A magic form that an artifact can wear.
struct ArtifactMagicCfg {
    int id = 0;
    TextId name, desc, get_desc;
    /// Its battle figure: a model number, written as text.
    std::string c_res_id;
    std::string effect;
    ItemTid item_id;
    /// Its price; 0 when it cannot be bought.
    ItemTid exchange_tid;
    Amount exchange_num = 0;
    /// Its permanent version, which may be itself.
    RowKey<"artifact_magic_config"> to_forever;
    /// Template 0 for none.
    ItemCount unlock_item;
    std::map<int, UnlockTaskCfg> task_limit;
    /// From level 0.
    std::map<int, ArtifactMagicLevelCfg> lv_up_list;
    ItemCounts return_item;
    FIELDS(id, name, desc, get_desc, c_res_id, effect, item_id, exchange_tid, exchange_num, to_forever, unlock_item,
           task_limit, lv_up_list, return_item)

    int getTopLevel() const { return static_cast<int>(lv_up_list.size()) - 1; }
};
TABLE(getArtifactMagicCfg, "artifact_magic_config", ArtifactMagicCfg)

struct ArtifactFusionCfg {
    ItemTid tid;
    /// The first entry is what one unit yields.
    ItemCounts award_list;
    FIELDS(tid, award_list)
};
TABLE(getArtifactSmeltfig, "artifact_fusion_config", ArtifactFusionCfg)

namespace ArtifactRules {

struct Levels {
    int level = 1, skill = 1, refine = 0;
    int player = 0;
    /// The sworn hall's own level.
    int hall = 0;
};

/// What bars the next step, whatever the player pays.
enum class Barrier { None, TopLevel, HallLevel, PlayerLevel, ArtifactLevel };
Barrier getLevelBarrier(const ArtifactCfg& artifact, const Levels& levels);
Barrier getSkillBarrier(const ArtifactCfg& artifact, const Levels& levels);
Barrier getRefineBarrier(const ArtifactCfg& artifact, const Levels& levels);

/// The sworn hall's own level that the next level needs.
int getHallLevelNeeded(const ArtifactCfg& artifact, int level);
bool canLevelUp(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held);
bool canRaiseSkill(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held);
bool canRefine(const ArtifactCfg& artifact, const Levels& levels, const HeldCount& held);
/// The seals that can be added now.
Amount getSealsOffered(const ArtifactCfg& artifact, int level, int sealsUsed, Amount itemsHeld);
struct DeepenedEffect {
    /// The skill level that adds it.
    int level = 0;
    TextId text;
};
std::vector<DeepenedEffect> getDeepenedEffects(const ArtifactCfg& artifact);
AttrValues getRefineAttrs(const ArtifactCfg& artifact, int refineLevel);
/// The attributes at levels that a contest's rules fix.
AttrValues getFixedAttrs(const ArtifactCfg& artifact, int level, int refineLevel);

/// `formId` is the worn magic form, or 0.
int getModelId(const ArtifactCfg& artifact, int formId);
int getShownItem(const ArtifactCfg& artifact, int formId);

bool canRaiseForm(const ArtifactMagicCfg& form, int level, const HeldCount& held);
/// The price of the form's permanent version.
ItemCount getForeverPrice(const ArtifactMagicCfg& form);
/// What a form refunds when its item is used in vain.
ItemCount getRefund(const ArtifactMagicCfg& form);
/// What a time-limited form refunds when the permanent one replaces it: once for each week begun.
ItemCount getRefundForTimeLeft(const ArtifactMagicCfg& form, std::int64_t secondsLeft);

struct Fusion {
    ItemCount material, product;
};
/// All of the first material that the player holds.
std::optional<Fusion> getFusion(const HeldCount& held);

}  // namespace ArtifactRules
