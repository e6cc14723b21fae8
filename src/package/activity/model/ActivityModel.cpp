#include "package/activity/model/ActivityModel.h"

#include "core/NotBuilt.h"

Ref<ActivityVo> ActivityModel::getActivityInfoById(int) const {
    return notBuilt<Ref<ActivityVo>>("activity");
}

int ActivityModel::getRedNum(int) const {
    return notBuilt<int>("activity");
}

bool ActivityModel::getIsRedByType(ActivityType) const {
    return notBuilt<bool>("activity");
}

std::vector<Ref<TimeLimitGiftVo>> ActivityModel::getActivityGiftList() const {
    return notBuilt<std::vector<Ref<TimeLimitGiftVo>>>("activity");
}

std::vector<Ref<TimeLimitGiftVo>> ActivityModel::getForeverGiftList() const {
    return notBuilt<std::vector<Ref<TimeLimitGiftVo>>>("activity");
}

std::string ActivityModel::getTimeLimitGiftTimeStr() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityModel::getForeverGiftTimeStr() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityModel::getFundEndTime() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityModel::getLimitSaleEndTimeStr() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityModel::getQixiTimeStr() const {
    return notBuilt<std::string>("activity");
}

bool ActivityModel::checkFundRedDoc() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::isShowDailyChargeRedDot() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::isLoginGift() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::getNewServerShopRed() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::isVIPQQOpen() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::isDownloadGiftOpen() const {
    return notBuilt<bool>("activity");
}

void ActivityModel::setDownloadGiftState(int) {
    notBuilt("activity");
}

bool ActivityModel::getBeautyBattleIsShow() {
    return notBuilt<bool>("activity");
}

bool ActivityModel::getBeautyBattleHasRed() const {
    return notBuilt<bool>("activity");
}

int ActivityModel::getHeroStar() const {
    return notBuilt<int>("activity");
}

void ActivityModel::setHeroStar(int) {
    notBuilt("activity");
}

Ref<ItemAwardStateVo> ActivityModel::getUnGotAwardStateVo() const {
    return notBuilt<Ref<ItemAwardStateVo>>("activity");
}

std::int64_t ActivityModel::getOnlineAwardGetTime() const {
    return notBuilt<std::int64_t>("activity");
}

std::map<int, int> ActivityModel::getLoginGiftInfo() const {
    return notBuilt<std::map<int, int>>("activity");
}

std::optional<int> ActivityModel::getSevenDayAwardState(int) const {
    return notBuilt<std::optional<int>>("activity");
}

bool ActivityModel::hasFirstDayAward() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::hasSingAward() const {
    return notBuilt<bool>("activity");
}

bool ActivityModel::hasActivityRedBag() const {
    return notBuilt<bool>("activity");
}

Ref<ActivityRedBagVo> ActivityModel::getRedBagInfo(int) const {
    return notBuilt<Ref<ActivityRedBagVo>>("activity");
}
