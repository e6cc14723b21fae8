/*
 * Stores the reported seats before firing StarRiverTempleInfo, so that listeners redraw from the
 * new ones.
 */
#include "package/dup/temple/model/DupTempleModel.h"

#include "package/dup/temple/DupTempleEvents.h"

void DupTempleModel::parseTempleInfo(const std::vector<ServerTempleSeat>& seats) {
    _starRiverInfo->parseServerData(seats);
    fireGlobalEvent(Event::StarRiverTempleInfo);
}
