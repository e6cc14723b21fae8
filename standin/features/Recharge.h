#pragma once

namespace standin {

class Session;

/// The player has paid so much, for whatever it was.
void noteRecharge(Session& session, int money);

// What activities count of it.
void countForMonthCard(Session& session, int money);
void countForMagicBoxes(Session& session, int money);
void countForRechargeTotal(Session& session, int money);

}  // namespace standin
