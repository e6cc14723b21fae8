#pragma once

#include "core/base/EventDispatcher.h"
#include "package/recruit/model/RecruitDefine.h"

struct RecruitAwardArgs;

EVENT(RECRUIT_DATA_UPDATE)
/// A further draw, for the result screen that is open.
EVENT(RECRUIT_REWARD_UPDATE, RecruitAwardArgs)
EVENT(RECRUIT_REWARD_VIEW_CLOSE, RecruitDefine::RecruitType)
