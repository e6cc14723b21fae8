#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/common/AttrMap.h"
#include "package/hero/model/HeroDefine.h"

struct SC_GET_HERO_COMMENT;

struct HeroViewArgs {
    /// None shows the template.
    HeroId id;
    int tid = 0;
    /// The heroes to page through.
    std::vector<Ref<HeroVo>> list;
    int star = 0;
    bool isSwornPreview = false;
    HeroId swornHeroId;
    int swronPos = 0;
    bool isSowrnDelete = false;
};
SCREEN(HeroView, HeroViewArgs)

/// The card of a hero, with its owner's bonuses as far as they are known.
struct HeroInfoViewArgs {
    Ref<HeroVo> heroVo;
    /// The owner, unless the hero is the player's own or a template.
    PlayerId id;
    std::optional<int> guild_skill_lv, holy_lv, holy_step;
    AttrMap attr_list;
    std::optional<int> swornSkillLV, dishaLv;
    /// Levels of the artifact, for the fight power under the rules of the fair contest.
    std::optional<int> artiLv, artiRefLv;
    HeroDefine::Hero_Info_Source_Type source = HeroDefine::Hero_Info_Source_Type::Default;
};
SCREEN(HeroInfoView, HeroInfoViewArgs)

/// An owned hero with the server's totals, or else a template at a star.
struct HeroAttrTipsArgs {
    HeroId id;
    AttrValues attr_list;
    int tid = 0, star = 0;
};
SCREEN(HeroAttrTipsView, HeroAttrTipsArgs)

/// The same for another player's hero.
struct OtherHeroAttrTipsArgs {
    PlayerId id;
    HeroId hero_id;
    int hero_tid = 0;
    AttrMap attr_list;
    std::optional<int> swornSkillLV, guild_skill_lv, holy_lv, holy_step, dishaLv;
};
SCREEN(OtherHeroAttrTipsView, OtherHeroAttrTipsArgs)

struct HeroSkillTipsArgs {
    int id = 0;
    /// With the hero, the tip also tells what the next level needs.
    Ref<HeroVo> heroVo;
};
SCREEN(HeroSkillTipsView, HeroSkillTipsArgs)
/// Takes the skill.
SCREEN(HeroUnlockSkillTipsView, int)

struct HeroFightUpArgs {
    Amount oldFight = 0, addFight = 0;
    AttrMap addAttrList;
};
SCREEN(HeroFightUpEffectView, HeroFightUpArgs)

struct HeroSelectViewArgs {
    /// A template, or 0 to choose by camp and star.
    int selectHeroId = 0;
    CAMP selectCamp = CAMP::Any;
    int selectStar = 0;
    int maxSelectNum = 0;
    /// The hero being developed, which is never listed.
    HeroId heroId;
    /// Locked and busy heroes may be chosen too.
    bool mainHeroState = false;
    /// The choices so far: by slot, then by the template or star that is asked for.
    std::map<int, std::map<int, std::vector<HeroId>>> list;
    /// The slot being chosen.
    int index = 0;
};
SCREEN(HeroSelectView, HeroSelectViewArgs)

/// Chooses the heroes of one material slot of a star-up.
struct HeroUpStarChooseResArgs {
    /// The hero whose star is raised.
    HeroId id;
    /// The choices so far, by slot: the fixed heroes' slots from 1, then the others'.
    std::map<int, std::vector<HeroId>> list;
    /// The slot being chosen.
    int index = 0;
    /// Takes the new choice for that slot.
    Callback<void(const std::vector<HeroId>&)> callback;
};
SCREEN(HeroUpStarChooseResView, HeroUpStarChooseResArgs)

SCREEN(HeroUpStepTipsView, HeroId)
SCREEN(HeroUpStepResultView, HeroId)
SCREEN(HeroUpStarResultView, HeroId)
SCREEN(HeroCommentView, SC_GET_HERO_COMMENT)
SCREEN(HeroDestinyView, HeroId)

/// A talent slot of a hero, from 1.
struct HeroTalentSlotArgs {
    HeroId hero_id;
    int pos = 0;
};
SCREEN(HeroTalentListView)
SCREEN(HeroGetTalentView, HeroTalentSlotArgs)
SCREEN(HeroUpTalentView, HeroTalentSlotArgs)

/// The recast of a sworn hero's talent.
struct ChangeTalentArgs {
    HeroId heroId;
    int pos = 0;
    int skillId = 0;
};
SCREEN(ChangeTalentView, ChangeTalentArgs)
SCREEN(HeroGiftChangeView, Ref<HeroVo>)

struct HeroFuseViewArgs {
    std::optional<int> tid, star;
};
SCREEN(HeroFuseView, HeroFuseViewArgs)

struct HeroExclusiveViewArgs {
    Ref<HeroVo> hero;
    bool isSwornPreview = false;
    HeroId swornHeroId;
};
SCREEN(HeroExclusiveView, HeroExclusiveViewArgs)

/// An equipment slot of a hero, from 1.
struct HeroExclusiveGradeupArgs {
    HeroId heroId;
    int pos = 0;
};
SCREEN(HeroExclusiveGradeupView, HeroExclusiveGradeupArgs)

struct ExclusivePreviewArgs {
    Ref<HeroVo> hero;
    int pos = 0;
};
SCREEN(ExclusivePreview, ExclusivePreviewArgs)
