#pragma once

#include <span>

#include "base/Ids.h"
#include "package/hero/model/HeroDefine.h"

class ItemVo;

/// The tabs by which lists of stones and of their attributes are sorted: one for each job, and one for all jobs.
struct StoneJobTab {
    /// None in the last tab.
    JOB job{};
    TextId title;
    std::span<const int> potentials;

    /// Whether one of the stone's rolled attributes is for this job. Blank stones are for all.
    bool admits(const ItemVo& stone) const;
};

inline constexpr StoneJobTab kStoneJobTabs[] = {
    {JOB::WARRIOR, TextId{12721}, HeroDefine::WARRIOR_POTENTIAL},
    {JOB::MT, TextId{12722}, HeroDefine::MT_POTENTIAL},
    {JOB::ASSIST, TextId{12723}, HeroDefine::ASSIST_POTENTIAL},
    {JOB::MAGE, TextId{12724}, HeroDefine::MAGE_POTENTIAL},
    {JOB::None, TextId{605257}, HeroDefine::JOB_BASE_POTENTIAL},
};
