#pragma once

#include <optional>
#include <vector>

#include "package/vip/model/VIPDefine.h"
#include "standin/features/Task.h"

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

/// Counts the deed for the goals that ask for it, by their parameter of type 60. How many have been reached by it, or
/// nothing if none has moved.
std::optional<int> countDeed(std::vector<ActivityProgressVo>& goals, Deed deed, Amount times);
/// The same for all goals that the player has seen, with the news to the client.
void countForGoals(Session& session, Deed deed, Amount times);

/// Adds what an activity sells to the pay goods. The amount is the price that it shows, in hundredths.
void addPayGoods(Script& script, int payId, Amount amount, CHARGE_ITEM_TYPE type = CHARGE_ITEM_TYPE::DIRECT_PAY);

}  // namespace standin
