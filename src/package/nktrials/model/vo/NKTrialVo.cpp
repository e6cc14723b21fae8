/*
 * Passes clearAward on to notBuilt with the name "nktrials".
 */
#include "package/nktrials/model/vo/NKTrialVo.h"

#include "core/NotBuilt.h"

void NKTrialVo::clearAward() {
    notBuilt("nktrials");
}
