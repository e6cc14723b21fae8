#pragma once

namespace SwornHallDefine {

enum class SwornHallPage { Sowrn = 1, PeachSworn, BreakLv };

}  // namespace SwornHallDefine

using SwornHallDefine::SwornHallPage;
