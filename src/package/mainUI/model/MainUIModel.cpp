#include "package/mainUI/model/MainUIModel.h"

#include "core/NotBuilt.h"

void MainUIModel::onRefreshHelpTip(int, int) {
    notBuilt("mainUI");
}
