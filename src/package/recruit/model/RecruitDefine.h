#pragma once

namespace RecruitDefine {

enum RecruitType : int {
    /// For heroes that another feature has granted.
    RECRUIT_TYPE_NONE = 0,
    RECRUIT_TYPE_NORMAL,
    RECRUIT_TYPE_FRIEND,
    RECRUIT_TYPE_ADVANCE,
    RECRUIT_TYPE_SCORE,
};

enum RecruitExtract : int { RECRUIT_EXTRACT_ONE = 1, RECRUIT_EXTRACT_TEN, RECRUIT_EXTRACT_FREE };

/// The tickets of the normal and of the advanced pool, and the points of the friendship pool.
inline constexpr int Normal_Id = 10401, Advanced_Id = 10403, FRIEND_ITEM_ID = 14;

}  // namespace RecruitDefine
