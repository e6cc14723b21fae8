/*
 * Keeps the player's place in the tutorial. The client reports each finished step to finishGuide,
 * which moves the place on; nameGuide tells the client at login where to continue, and isLearning
 * answers for other features from the same GuideProgress.
 */
#include "standin/features/Guide.h"

#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideTables.h"
#include "standin/Script.h"
#include "standin/Session.h"
#include "standin/Tables.h"

namespace standin {

namespace {

/// After the end of the player's data, when the main screen is there.
constexpr int kAfterAllData = 2000;

struct GuideProgress {
    GuideId next = GuideId::FirstTalk;
    bool hasHeardFarewell = false;
};

void finishGuide(Session& session, const CS_FINISH_GUIDE_ID& request) {
    auto& [next, hasHeardFarewell] = session.state<GuideProgress>();
    const GuideId finished{request.guideId};
    // Once set it stays set, whatever steps are reported later.
    hasHeardFarewell |= finished == GuideId::FarewellTalk || finished == GuideId::EndOfLessons;
    // The end counts at whatever step the player is. Another step moves the place on only if it is
    // the awaited one, so repeated or early reports change nothing.
    if (finished == GuideId::EndOfLessons)
        next = GuideId::None;
    else if (finished == next && next != GuideId::None)
        next = findRow<ConfigManager::getGuideCfg>(request.guideId)->nextStep;
}

void nameGuide(Session& session) {
    const bool isNew = session.account().kind != AccountKind::Veteran;
    // A veteran is sent 0, whatever his progress says.
    session.send(SC_SEND_GUIDE_ID{isNew ? static_cast<int>(session.state<GuideProgress>().next) : 0});
}

}  // namespace

bool isLearning(Session& session) {
    const GuideProgress& progress = session.state<GuideProgress>();
    // As long as FirstTalk is awaited, the player does not count as learning yet.
    return progress.next != GuideId::FirstTalk && !progress.hasHeardFarewell;
}

void registerGuide(Script& script) {
    script.on<CS_FINISH_GUIDE_ID>(&finishGuide);
    script.onEnter(&nameGuide, kAfterAllData);
}

}  // namespace standin
