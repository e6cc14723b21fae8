#pragma once

#include <array>

#include "base/Fields.h"

/// What earns one of the three stars of a high tower floor or a heaven stage. Only the server judges it.
struct StarCondition {
    /// From `Heroes` up, two kinds for each job and camp in turn: at most so many heroes, and at least so many.
    enum Kind { None = 0, Win = 1, HealthLeft = 2, Rounds = 3, LineUp = 4, Losses = 5, Heroes = 6 };

    int type = 0;
    int num = 0;

    std::string getText() const;
};

/// The three as the tables have them: `cond_list` of a floor or stage holds one such record.
struct StarConditionsCfg {
    int type1 = 0, num1 = 0;
    int type2 = 0, num2 = 0;
    int type3 = 0, num3 = 0;
    FIELDS(type1, num1, type2, num2, type3, num3)

    std::array<StarCondition, 3> list() const { return {{{type1, num1}, {type2, num2}, {type3, num3}}}; }
};
