#include "package/recruit/RecruitController.h"

#include "core/NotBuilt.h"
#include "package/recruit/RecruitProtocol.h"

void RecruitController::registerSocketHandler() {
    handle(&RecruitController::onSCRecruitInfo, &RecruitController::onSCRecruitHero);
}

void RecruitController::openRecruitView() {
    notBuiltOpener("recruit");
}

void RecruitController::reqRecruit(int, int) {
    notBuiltOpener("recruit");
}

void RecruitController::openRecruitAwardView2(const RecruitAwardArgs&) {
    notBuiltOpener("recruit");
}

void RecruitController::onSCRecruitInfo(const SC_RECRUIT_INFO&) {
    notBuilt("recruit");
}

void RecruitController::onSCRecruitHero(const SC_RECRUIT_HERO&) {
    notBuilt("recruit");
}
