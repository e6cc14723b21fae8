#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/activity/board/ActivityBoardProtocol.h"

struct MonopolyBoard {
    int activityId = 0, curPos = 0;
    /// Random and chosen throws that are left.
    int times = 0, buyTimes = 0;
    /// Chosen throws that can still be bought, and the diamonds for one.
    int buyTotalTimes = 0;
    Amount buyPrice = 0;
    std::map<int, ActivityArtifactAdventMonopolyVo> posDic;
    /// When the random throws come back.
    Timestamp refreshTime = 0;
};

class ActivityBoardModel : public BaseModel {
public:
    void parseMonopolyMsg(const SC_SEND_YUNGYING_ARTIFACT_BEFALL& packet);
    void parseMonopolyUpateMsg(const SC_UPDATE_YUNGYING_ARTIFACT_BEFALL& packet);
    /// None until the server has sent it.
    const std::optional<MonopolyBoard>& getMonoplyData() const { return _monoplyData; }

private:
    std::optional<MonopolyBoard> _monoplyData;
};
