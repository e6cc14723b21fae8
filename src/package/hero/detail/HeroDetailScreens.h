#pragma once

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
    std::optional<int> guild_skill_lv, holy_lv, holy_step;
    AttrMap attr_list;
    std::optional<int> swornSkillLV, dishaLv;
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

SCREEN(HeroCommentView, SC_GET_HERO_COMMENT)
SCREEN(HeroTalentListView)
SCREEN(HeroUpStepResultView, HeroId)
SCREEN(HeroUpStarResultView, HeroId)
/// Takes the skill.
SCREEN(HeroUnlockSkillTipsView, int)

struct HeroFuseViewArgs {
    std::optional<int> tid, star;
};
SCREEN(HeroFuseView, HeroFuseViewArgs)

struct ExclusivePreviewArgs {
    Ref<HeroVo> hero;
    int pos = 0;
};
SCREEN(ExclusivePreview, ExclusivePreviewArgs)
