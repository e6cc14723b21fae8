#pragma once

namespace ArenaDefine {

enum class EnterTabIndex { Qualifying = 1, Champion };

}  // namespace ArenaDefine
