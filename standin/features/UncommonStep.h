#pragma once

#include <cstdint>

#include "package/uncommonstep/model/UncommonStepDefine.h"

// The ranked season of an account, which its files share.
namespace standin {
class Session;

/// When the season that runs ends.
std::int64_t seasonEnd(Session& session);
/// For the pushes that nobody asks for: where the player stands in the king tier.
void sendKingInfo(Session& session);

}  // namespace standin
