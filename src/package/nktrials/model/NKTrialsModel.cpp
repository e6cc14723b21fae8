#include "package/nktrials/model/NKTrialsModel.h"

#include "core/NotBuilt.h"

Ref<NKTrialVo> NKTrialsModel::getNKTrialVo() const {
    return notBuilt<Ref<NKTrialVo>>("nktrials");
}
