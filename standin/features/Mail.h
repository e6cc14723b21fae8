#pragma once

#include <string>

#include "package/common/GameTypes.h"

namespace standin {

class Session;

/// A mail of the system's, which lies in the mailbox until its award is taken.
void sendMail(Session& session, const std::string& title, const std::string& content, const ItemCounts& award);
/// What a place on a ranking has earned; nothing without an award.
void mailForPlace(Session& session, const std::string& ranking, int rank, const ItemCounts& award);

}  // namespace standin
