#pragma once

#include "core/mvc/BaseModel.h"
#include "package/rune/RuneTables.h"

/// The steps of refining, by the rune that they refine.
class RuneModel : public BaseModel {
public:
    /// Ascending by level.
    using Steps = std::vector<ConfigRow<RunePlusCfg>>;

    /// Those of the rune that the table names first.
    const Steps& getDefaultRuneRefine() const;
    /// None for a rune that cannot be refined.
    const Steps& getRuneRefine(int runeTid) const;
    /// In the order in which the table names them.
    const std::vector<int>& getRefinableRunes() const;

private:
    void load() const;

    mutable std::map<int, Steps> _runeRefineData;
    mutable std::vector<int> _refinable;
};
