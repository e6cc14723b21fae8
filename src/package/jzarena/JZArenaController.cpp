#include "package/jzarena/JZArenaController.h"

#include "core/NotBuilt.h"

void JZArenaController::openJZArenaView() {
    notBuiltOpener("jzarena");
}

std::optional<FeatureState> JZArenaController::getJZArenaState() const {
    return notBuilt<std::optional<FeatureState>>("jzarena");
}

int JZArenaController::getTeamNum() const {
    return notBuilt<int>("jzarena");
}

void JZArenaController::reqJZArenaFormation(JZArenaDefine::FormationType, const std::array<JZArenaTeam, 3>&, bool) {
    notBuilt("jzarena");
}

void JZArenaController::onSCGetVideo(const std::vector<VideoVsRecord>&) {
    notBuilt("jzarena");
}
