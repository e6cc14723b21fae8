#pragma once

namespace DupDefine {

enum class DailyDupType { COIN = 1, EXP, HERO, ARTIFACT, RUNE, VICE };

}  // namespace DupDefine

using DupDefine::DailyDupType;
