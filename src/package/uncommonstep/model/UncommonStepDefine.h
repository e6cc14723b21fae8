#pragma once

namespace UncommonStepDefine {

/// The two competitions of a season, and their pages.
enum class MATCH_TYPE { CONVENTION = 1, KING };

}  // namespace UncommonStepDefine
