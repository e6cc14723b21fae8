#pragma once

namespace standin {

class Session;

/// All chapters before it have been passed.
bool isHeavenChapterOpen(Session& session, int chapter);
/// Opens the prayer pools of the chapters that the player has reached.
void openPrayerPools(Session& session);

}  // namespace standin
