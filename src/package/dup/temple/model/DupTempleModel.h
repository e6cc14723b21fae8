/*
 * Owns the temple's one seat store and passes questions about it on.
 */
#pragma once

#include "core/mvc/BaseModel.h"
#include "package/dup/temple/model/vo/StarRiverTemple.h"

/// The seats of the star-river temple.
class DupTempleModel : public BaseModel {
public:
    // Overwrites the contents in place, so references already handed out see the reset too.
    void resetData() { *_starRiverInfo = {}; }

    const Ref<StarRiverTemple>& getStarRiverInfo() const { return _starRiverInfo; }
    void parseTempleInfo(const std::vector<ServerTempleSeat>& seats);
    bool checTempleRedDoc() const { return _starRiverInfo->checkRedDoc(); }

private:
    const Ref<StarRiverTemple> _starRiverInfo = make<StarRiverTemple>();
};
