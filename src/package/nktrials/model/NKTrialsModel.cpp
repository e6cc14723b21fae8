#include "package/nktrials/model/NKTrialsModel.h"

#include "core/NotBuilt.h"

Ref<NKTrialVo> NKTrialsModel::getNKTrialVo() const {
    return notBuilt<Ref<NKTrialVo>>("nktrials");
}

bool NKTrialsModel::getIsRed() const {
    return notBuilt<bool>("nktrials");
}
