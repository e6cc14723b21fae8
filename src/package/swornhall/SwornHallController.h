#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/swornhall/model/SwornHallDefine.h"

class SwornHallModel;

/// A seat of the peach garden: its leader, the hero, and the position.
struct PeachSeat {
    HeroId leaderId, heroId;
    int pos = 0;
};

/// The entry point of the sworn hall.
class SwornHallController : public Controller<SwornHallController, SwornHallModel> {
public:
    void openSwornView(SwornHallPage page = SwornHallPage::Sowrn, const PeachSeat& seat = {});
    /// The hero as it would be in that seat, with what its leader's gear lends it.
    Ref<HeroVo> createSwornPreviewHero(const PeachSeat& seat) const;

    void openSwornSkillUpgrade();
    /// Recasts a talent of a hero in the peach garden.
    void refreshTalent(const HeroId& heroId, int slot, int talentId);

    bool checkRedDot() const;
    bool checkScienceUpgrade() const;
};
