#pragma once

#include "core/ui/Screen.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallDefine.h"

struct SwornSeat;

struct SwornHallArgs {
    SwornHallPage page = SwornHallPage::Sowrn;
    /// The seat of the peach garden to begin with.
    PeachSeat seat;
};
SCREEN(SwornHallView, SwornHallArgs)

// The hall's level.
SCREEN(SwornLvInfoView)
SCREEN(SwornLvUpTipsView)

// The seats. Each of the first three takes the seat's number.
SCREEN(SwornBuySeatTips, int)
SCREEN(SwornDelHeroView, int)
/// A hero has been placed.
SCREEN(SwornResultView, SwornSeat)

/// The choice of a hero for a seat of the hall or, with a leader, of the peach garden.
struct SwornSelectHeroArgs {
    int pos = 0;
    HeroId leaderId;
    /// The hero who is chosen at first.
    HeroId heroId;
};
SCREEN(SwornSelectHeroView, SwornSelectHeroArgs)

// The peach garden.
struct PeachSwornTipsArgs {
    PeachSwornType type = PeachSwornType::Sworn;
    HeroId leaderId;
    int pos = 0;
    HeroId heroId;
};
SCREEN(PeachSwornTipsView, PeachSwornTipsArgs)

/// A hero has been bound or released. The strength is his former one.
struct PeachSwornResultArgs {
    HeroId heroId;
    Amount fight = 0;
    AttrValues attrs;
    bool isBinding = false;
};
SCREEN(PeachSwornResultView, PeachSwornResultArgs)

/// The recast of a rune of a hero in the peach garden.
struct SwornRuneResetArgs {
    Ref<ItemVo> rune;
    Ref<HeroVo> heroVo;
    /// The rune, and its slot from 1.
    ItemId id;
    int pos = 0;
};
SCREEN(SwornRuneResetView, SwornRuneResetArgs)

/// The recast of a gem of a hero in the peach garden; holes count from 1.
struct PeachHeroRefrshEquipArgs {
    Ref<HeroVo> hero;
    int index = 0;
};
SCREEN(PeachHeroRefrshEquipView, PeachHeroRefrshEquipArgs)

// The science skills.
SCREEN(SwornSkillView)
SCREEN(SwornSkillResetView, JOB)
