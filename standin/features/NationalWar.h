#pragma once

#include <cstdint>

// The national war of an account, which its files share.
namespace standin {
class Session;

/// What the tasks of the pass and of the war flag count.
enum class WarDeed { Attack, Move, LookAround, Conquest, Draw, Reward };
/// The player has done one more. Sends the tasks that count it.
void noteWarDeed(Session& session, WarDeed deed);
int warDeeds(Session& session, WarDeed deed);

bool isNationalWarOpen(Session& session);
bool isNationalWarOver(Session& session);
std::int64_t nationalWarEnd(Session& session);

// For the pushes that nobody asks for.
void sendWarPass(Session& session);
void sendWarTasks(Session& session);
void sendFlagTasks(Session& session);
/// All tasks for the war flag are done and claimed, so that only the flag is left.
void finishFlagTasks(Session& session);

}  // namespace standin
