#pragma once

#include <string_view>

#include "platform/qx/Fwd.h"

/// The words on the large button of a recharge reward, as pictures.
namespace ChargeWords {
inline constexpr std::string_view kRecharge = "common_50045.png", kClaim = "common_50044.png",
                                  kClaimed = "common_50046.png";
}

/// A grey button still takes taps.
void showChargeButton(const Ref<Widget>& button, std::string_view words, bool isGray = false);
