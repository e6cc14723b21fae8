/*
 * Overwrites the floor number and both box counts with those of the latest report.
 */
#include "package/excursion/model/vo/ExcursionFloorVo.h"

#include "package/excursion/ExcursionProtocol.h"

void ExcursionFloorVo::parseServerData(const ExcursionProgress& progress) {
    _floor = progress.floor;
    _boxGotNum = progress.boxGotNum;
    _boxTotalNum = progress.boxTotalNum;
}
