#include "package/recruit/RecruitController.h"

#include "core/NotBuilt.h"

void RecruitController::openRecruitView() {
    notBuiltOpener("recruit");
}

void RecruitController::reqRecruit(int, int) {
    notBuiltOpener("recruit");
}

void RecruitController::openRecruitAwardView2(const RecruitAwardArgs&) {
    notBuiltOpener("recruit");
}
