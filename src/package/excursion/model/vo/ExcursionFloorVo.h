#pragma once

#include "base/Object.h"

struct ExcursionProgress;

/// How many of a city's boxes the player has taken.
class ExcursionFloorVo : public Object {
public:
    void parseServerData(const ExcursionProgress& progress);

    int getFloor() const { return _floor; }
    int getBoxGotNum() const { return _boxGotNum; }
    int getBoxTotalNum() const { return _boxTotalNum; }
    bool hasAllBoxes() const { return _boxGotNum == _boxTotalNum; }

private:
    int _floor = 0, _boxGotNum = 0, _boxTotalNum = 0;
};
