#pragma once

#include <array>
#include <map>

#include "base/Fields.h"
#include "package/hero/model/HeroDefine.h"

/// What star conditions ask of a line-up. Substitutes do not count.
struct LineUpFacts {
    int formation = 0;
    std::map<JOB, int> jobs;
    std::map<CAMP, int> camps;
};

/// What earns one of the three stars of a high tower floor or a heaven stage. Only the server judges it.
struct StarCondition {
    /// From `Heroes` up, two kinds for each job and camp in turn: at most so many heroes, and at least so many.
    enum Kind { None = 0, Win = 1, HealthLeft = 2, Rounds = 3, LineUp = 4, Losses = 5, Heroes = 6 };
    static constexpr std::array kJobs{JOB::WARRIOR, JOB::MT, JOB::MAGE, JOB::ASSIST};
    static constexpr std::array kCamps{CAMP::WEI, CAMP::SHU, CAMP::WU, CAMP::GOD, CAMP::DEVIL};

    int type = 0;
    int num = 0;

    std::string getText() const;
    /// Whether a victory with that line-up meets it for certain. How the fight goes decides the others.
    bool isMetBy(const LineUpFacts& lineUp) const {
        if (type == Win) return true;
        if (type == LineUp) return lineUp.formation == num;
        if (type < Heroes) return false;
        const auto group = static_cast<std::size_t>(type - Heroes) / 2;
        const std::size_t camp = group - kJobs.size();
        if (group >= kJobs.size() + kCamps.size()) return false;
        const int heroes =
            group < kJobs.size() ? countOf(lineUp.jobs, kJobs[group]) : countOf(lineUp.camps, kCamps[camp]);
        return (type - Heroes) % 2 == 0 ? heroes <= num : heroes >= num;
    }

private:
    template <class Key>
    static int countOf(const std::map<Key, int>& counts, Key key) {
        const auto entry = counts.find(key);
        return entry == counts.end() ? 0 : entry->second;
    }
};

/// The three as the tables have them: `cond_list` of a floor or stage holds one such record.
struct StarConditionsCfg {
    int type1 = 0, num1 = 0;
    int type2 = 0, num2 = 0;
    int type3 = 0, num3 = 0;
    FIELDS(type1, num1, type2, num2, type3, num3)

    std::array<StarCondition, 3> list() const { return {{{type1, num1}, {type2, num2}, {type3, num3}}}; }
};
