#pragma once

namespace standin {

class Session;

/// A title that lasts until it is taken away, worn or not.
void giveTitle(Session& session, int id);
void takeTitle(Session& session, int id);

}  // namespace standin
