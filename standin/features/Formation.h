#pragma once

#include "package/battle/BattleProtocol.h"
#include "package/formation/FormationProtocol.h"

// The saved line-ups. Every fight is made from the one that belongs to its type, or else from the main one.
namespace standin {

class Script;
class Session;
struct BattleTeam;

/// A copy, to change and hand to `putLineUp`; empty when none is saved.
ServerFormation findLineUp(Session& session, Formation_Type type);
/// Stores it and tells the client.
void putLineUp(Session& session, const ServerFormation& lineUp);
/// The same for the player's own heroes by their cells.
void putLineUp(Session& session, Formation_Type type, const std::map<int, int>& heroes);
/// Its own and lent heroes, ready for a `BattlePlan`.
std::vector<BattleElement> fightersOf(Session& session, const ServerFormation& lineUp);
/// The player with the line-up of that type, or else with the main one.
BattleTeam ownTeam(Session& session, Formation_Type type, int rank = 0);
/// For a mode that the server begins when its line-up is saved: on the way into a fight, or by the player's own choice.
void onLineUpSaved(Script& script, Formation_Type type, void (*step)(Session&),
                   FormationSaveFlag flag = FormationSaveFlag::Implicit);
/// Stores the substitute cells with their tasks, and tells the client.
void putSubstituteCells(Session& session, const std::vector<AlternateInfo>& cells);

}  // namespace standin
