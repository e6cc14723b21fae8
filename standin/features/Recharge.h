#pragma once

namespace standin {

class Session;

/// The player has paid so much, for whatever it was.
void noteRecharge(Session& session, int money);

}  // namespace standin
