#pragma once

namespace standin {

class Session;

/// What the player does that tasks ask for.
enum class Deed { QuickFight, Chest, StageBoss };

/// Counts it for every task that asks for it.
void noteDeed(Session& session, Deed deed);

}  // namespace standin
