#pragma once

#include "base/Ids.h"
#include "package/vip/model/VIPDefine.h"

struct ActivityProgressVo;

namespace standin {

class Script;
class Session;

/// Whether it was announced at the last entry.
bool isRunning(Session& session, int activityId);

/// How much there is to claim in an activity. The client hears it if it has changed.
void setRedCount(Session& session, int activityId, int count);
int redCount(Session& session, int activityId);

/// Goals that the player has seen, or null. After a change, `sendGoals` tells the client.
std::vector<ActivityProgressVo>* findGoals(Session& session, int activityId);
ActivityProgressVo* findGoal(Session& session, int activityId, int goalId);
void sendGoals(Session& session, int activityId);

/// Adds what an activity sells to the pay goods. The amount is the price that it shows, in hundredths.
void addPayGoods(Script& script, int payId, Amount amount, CHARGE_ITEM_TYPE type = CHARGE_ITEM_TYPE::DIRECT_PAY);

}  // namespace standin
