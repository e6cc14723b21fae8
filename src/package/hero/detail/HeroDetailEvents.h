#pragma once

#include "core/base/EventDispatcher.h"
#include "package/common/GameTypes.h"

enum class CommentVote;

/// Heard by the controller.
EVENT(HERO_OPEN_TALENT_LIST_VIEW)

struct HeroCommentChange {
    int hero_tid = 0;
    std::int64_t comment_id = 0;
    CommentVote type{};
    std::string content;
};
EVENT(HERO_COMMENT_UPDATE_LIKE, HeroCommentChange)
EVENT(HERO_COMMENT_UPDATE_SUPPORT, HeroCommentChange)
EVENT(HERO_COMMENT_UPDATE_MSG, HeroCommentChange)

struct HeroEquipChange {
    enum class State { Worn = 0, ExclusiveUpgrade = 1, ExclusiveReset = 2 };

    HeroId heroId;
    State state = State::Worn;
};
EVENT(HERO_EQUIP_CHANGE, HeroEquipChange)
EVENT(Destiny_Upgrade_Result, HeroId)

struct HeroStarAnswer {
    bool isRaised = false;
};
/// After the update of the heroes.
EVENT(HERO_STAR_UPGRADE_RESULT, HeroStarAnswer)

/// The choice of a `HeroSelectView`; whoever opened one recognises its own by `index` and `pos`.
struct StuffHeroChoice {
    int index = 0;
    std::vector<HeroId> list;
    /// The template that was asked for, or else the star.
    int pos = 0;
};
EVENT(SELECT_STUFF_HERO, StuffHeroChoice)
