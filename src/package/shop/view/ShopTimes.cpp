/*
 * Turns points in server time into countdowns on a label, each with its own line of text.
 */
#include "package/shop/view/ShopTimes.h"

#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"

namespace {

constexpr TextId kNewGoodsIn{11262}, kOver{56015};

}  // namespace

void countToNewGoods(const Ref<Label>& label, Timestamp time) {
    const auto line = [](Seconds left) { return lang(kNewGoodsIn, TimeUtil::getHMSByTime(left)); };
    // The countdown takes a duration: a time of 1000 at server time 940 gives 60 seconds.
    startCountdown(label, time - serverTime(), {.format = detached(line)});
}

void countToShopEnd(const Ref<Label>& label, Timestamp end, std::function<std::string(const std::string&)> wording) {
    const auto line = [wording = std::move(wording)](Seconds left) {
        // At zero or below, wording gets the text for over instead of a time.
        return lang(CommonText::kAlignLeft, wording(left > 0 ? TimeUtil::getRemainTime3(left) : lang(kOver)));
    };
    startCountdown(label, end - serverTime(), {.format = detached(line)});
}
