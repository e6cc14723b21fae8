#pragma once

#include "base/Ids.h"
#include "package/hero/model/HeroDefine.h"

/// A fight takes at least that many heroes of a camp.
struct FormationCampCondition {
    CAMP camp{};
    int count = 0;
};

/// What a mode asks of the camps or jobs of a line-up.
struct FormationCondition {
    enum class Kind {
        AtMostOfCamp = 1,
        AtLeastOfCamp,
        AtMostOfJob,
        AtLeastOfJob,
        /// These two only steer the one-key fill.
        PreferCamp,
        PreferJob,
        /// At least `count` of it, and no other.
        OnlyCamp,
        OnlyJob,
    };

    Kind type{};
    /// The camp or the job.
    int value = 0;
    int count = 0;
    /// The refusal; it takes the name of the camp or job, and the count.
    TextId cond;

    bool isUpperBound() const { return type == Kind::AtMostOfCamp || type == Kind::AtMostOfJob; }
    bool isLowerBound() const { return type == Kind::AtLeastOfCamp || type == Kind::AtLeastOfJob; }
    bool isPreference() const { return type == Kind::PreferCamp || type == Kind::PreferJob; }
    bool isExclusive() const { return type == Kind::OnlyCamp || type == Kind::OnlyJob; }
    bool isOnCamp() const {
        return type == Kind::AtMostOfCamp || type == Kind::AtLeastOfCamp || type == Kind::PreferCamp ||
               type == Kind::OnlyCamp;
    }
};
