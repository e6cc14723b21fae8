#include "package/swornhall/SwornHallController.h"

#include "core/NotBuilt.h"

void SwornHallController::openSwornView(SwornHallPage, const PeachSeat&) {
    notBuiltOpener("swornhall");
}

Ref<HeroVo> SwornHallController::createSwornPreviewHero(const PeachSeat&) const {
    return notBuilt<Ref<HeroVo>>("swornhall");
}

void SwornHallController::openSwornSkillUpgrade() {
    notBuiltOpener("swornhall");
}

void SwornHallController::refreshTalent(const HeroId&, int, int) {
    notBuilt("swornhall");
}

bool SwornHallController::checkRedDot() const {
    return notBuilt<bool>("swornhall");
}

bool SwornHallController::checkScienceUpgrade() const {
    return notBuilt<bool>("swornhall");
}
