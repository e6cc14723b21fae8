#pragma once

namespace standin {

class Session;

/// Tells the client today's tries in the element temple, which a privilege has changed.
void sendEleTries(Session& session);

}  // namespace standin
