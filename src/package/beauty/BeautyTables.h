#pragma once

#include <functional>

#include "core/config/ConfigTable.h"
#include "package/common/Amounts.h"

struct BeautyCfg {
    int id = 0;
    TextId name, des, get, talk;
    /// The animations of her figure and of her battle caption.
    std::string model, battle_font;
    AudioId audio;
    ItemTid item_tid;
    FIELDS(id, name, des, get, talk, model, battle_font, audio, item_tid)
};
TABLE(getBeautyCfg, "beauty_config", BeautyCfg)

// In the three ladders `id` is the beauty, not the key; rows are found through `BeautyRules`. Costs and limits are
// those of rising from the row.

struct BeautySlimOutcomeCfg {
    int add_exp = 0, rate = 0;
    AttrValues add_attr;
    FIELDS(add_exp, rate, add_attr)
};

struct BeautySlimCfg {
    RowKey<"beauty_config"> id;
    int lvl = 0;
    int max_exp = 0;
    /// The highest award level allowed.
    int max_bead_lvl = 0;
    ItemCounts cost;
    AttrValues total_attr;
    std::vector<BeautySlimOutcomeCfg> exp_weight;
    FIELDS(id, lvl, max_exp, max_bead_lvl, cost, total_attr, exp_weight)
};
TABLE(getBeautySlimCfg, "beauty_lvl_config", BeautySlimCfg)

struct BeautyFavorCfg {
    RowKey<"beauty_config"> id;
    int favor_lvl = 0;
    int limit_lvl = 0;
    ItemCounts cost;
    /// What this level adds.
    AttrValues attr;
    FIELDS(id, favor_lvl, limit_lvl, cost, attr)
};
TABLE(getBeautyPatronizeCfg, "beauty_favor_config", BeautyFavorCfg)

struct BeautySkillCfg {
    RowKey<"beauty_config"> id;
    int skill_lvl = 0;
    int skill_id = 0;
    int limit_lvl = 0;
    ItemCounts cost;
    FIELDS(id, skill_lvl, skill_id, limit_lvl, cost)
};
TABLE(getBeautySkillCfg, "beauty_skill_config", BeautySkillCfg)

struct BeautyOptionCfg {
    TextId option_content;
    int total_intimacy = 0;
    FIELDS(option_content, total_intimacy)
};

struct BeautyDialogCfg {
    /// Of a choice; a spoken line is 1.
    static constexpr int kChoice = 2;
    enum class Speaker {
        Hero = 1,
        Beauty,
        /// A figure of the story, or with the id 0 nobody.
        Npc,
        /// A hero who may not exist; the picture then stays.
        KnownHero
    };

    int type = 0;
    std::string bg;
    TextId dialog_content;
    Speaker npc_type{};
    int npc_id = 0;
    /// 1 left, 2 middle, 3 right.
    int npc_pos = 0;
    bool is_flip = false;
    TextId npc_name;
    std::vector<BeautyOptionCfg> options;
    FIELDS(type, bg, dialog_content, npc_type, npc_id, npc_pos, is_flip, npc_name, options)
};

struct BeautyStoryCfg {
    TextId chapter_name, chapter_content;
    int limit_lvl = 0;
    ItemCounts award;
    std::vector<BeautyDialogCfg> dialogs;
    FIELDS(chapter_name, chapter_content, limit_lvl, award, dialogs)

    bool isOpen(int playerLevel) const { return playerLevel >= limit_lvl; }
};
TABLE(getBeautyStoryCfg, "beauty_story_config", BeautyStoryCfg)

namespace BeautyRules {

ConfigRow<BeautySlimCfg> getSlim(int beauty, int level);
ConfigRow<BeautyFavorCfg> getFavor(int beauty, int favorLevel);
ConfigRow<BeautySkillCfg> getSkill(int beauty, int skillLevel);
/// Each is 1 for a beauty without rows.
int getTopLevel(int beauty);
int getTopFavorLevel(int beauty);
int getTopSkillLevel(int beauty);
/// What her slim level allows.
int getTopAwardLevel(int beauty, int level);
/// The first slim level that allows more than this award level.
std::optional<int> getLevelForAward(int beauty, int awardLevel);

/// The sum of the favour levels up to this one.
AttrValues getFavorAttrs(int beauty, int favorLevel);

struct Progress {
    int level = 0, exp = 0;
};
/// The experience that was gained, over however many levels.
int getExpGained(int beauty, Progress before, Progress after);

bool canSlim(int beauty, int level, bool hasEnergy, const HeldCount& held);
bool canRaiseAward(int beauty, int level, int awardLevel, bool hasAwardItem);
bool canRaiseSkill(int beauty, int level, int skillLevel, const HeldCount& held);
bool canRaiseFavor(int beauty, int level, int favorLevel, const HeldCount& held);

/// The first open chapter that is unread, or else the last open one.
std::optional<int> getCurrentChapter(int playerLevel, const std::function<bool(int chapter)>& isRead);

}  // namespace BeautyRules
