#pragma once

namespace VIPDefine {

enum class VIPTab { Recharge = 1, Vip, DailyGift, Privilege };

}  // namespace VIPDefine

using VIPDefine::VIPTab;
