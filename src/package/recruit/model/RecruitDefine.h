#pragma once

namespace RecruitDefine {

/// The ticket of the advanced recruit.
inline constexpr int Advanced_Id = 10403;

}  // namespace RecruitDefine
