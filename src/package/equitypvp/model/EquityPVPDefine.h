#pragma once

namespace EquityPVPDefine {

enum class FormatType { Atk = 1, Def };

}  // namespace EquityPVPDefine
