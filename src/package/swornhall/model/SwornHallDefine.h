#pragma once

namespace SwornHallDefine {

enum class SwornHallPage { Sowrn = 1, PeachSworn, BreakLv };
enum class PeachSwornType { Sworn = 1, UnSworn };

}  // namespace SwornHallDefine

using SwornHallDefine::PeachSwornType;
using SwornHallDefine::SwornHallPage;
