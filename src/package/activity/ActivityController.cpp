#include "package/activity/ActivityController.h"

#include "core/NotBuilt.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/model/ActivityModel.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"
#include "package/vip/model/VIPModel.h"

void ActivityController::registerSocketHandler() {
    // The gift, or the refusal, arrives in packets of its own.
    handle<SC_ACTIVATION_CODE_EXCHANGE>([](const auto&) {});
}

void ActivityController::openActivityViewById(int) {
    notBuiltOpener("activity");
}

void ActivityController::openActivityView(std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openWelfareView(std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openTimeActivityView(std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openShuangQingView(std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openThanksGivingDay(std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openThemeHall(ActivityType, std::optional<int>) {
    notBuiltOpener("activity");
}

void ActivityController::openWelfareViewByCharge() {
    VIPController& vip = VIPController::get();
    const auto isOffer = [](const ChargeGiftVo& deal) { return !deal.isFree() && deal.limits != deal.times; };
    if (std::ranges::any_of(vip.getModel().getDailyGiftList(), isOffer)) return vip.openVIPView(VIPTab::DailyGift);
    if (KingData::get().getAttrValue(AttributeDefine::KING_WEEK_WELFARE_STATE) == 1)
        return openWelfareView(ActivityDefine::ACTIVITY_ID_WEEK_WELFARE);
    vip.openVIPView(VIPTab::Vip);
}

void ActivityController::openActivityTimeLimitGiftView(const TimeLimitGiftChoice&) {
    notBuiltOpener("activity");
}

void ActivityController::offerStarGift() {
    constexpr TextId kGiftWaits{32001};
    const int star = getModel().getHeroStar();
    if (star == 0) return;
    TipsController::get().openCustomTipsMessageView(
        lang(kGiftWaits, star), whileAlive([this] { openActivityTimeLimitGiftView(); }),
        {.okLabel = lang(CommonText::kGo), .cancelLabel = lang(CommonText::kCancel2)});
    getModel().setHeroStar(0);
}

void ActivityController::openFundView() {
    notBuiltOpener("activity");
}

void ActivityController::openActivityFirstChargeView() {
    notBuiltOpener("activity");
}

void ActivityController::openLoginSevenDay() {
    notBuiltOpener("activity");
}

void ActivityController::openActivitySevenDay() {
    notBuiltOpener("activity");
}

void ActivityController::openActivityLimitPurchaseView() {
    notBuiltOpener("activity");
}

void ActivityController::openNewServerShopView() {
    notBuiltOpener("activity");
}

void ActivityController::openMagicBoxView() {
    notBuiltOpener("activity");
}

void ActivityController::openAdvanceLogView() {
    notBuiltOpener("activity");
}

void ActivityController::openDailyChargeView() {
    notBuiltOpener("activity");
}

void ActivityController::openActivityHeroRiseView() {
    notBuiltOpener("activity");
}

void ActivityController::openDownloadGiftView() {
    notBuiltOpener("activity");
}

void ActivityController::openOnlineAwardView() {
    notBuiltOpener("activity");
}

void ActivityController::openVIPQQServiceView() {
    notBuiltOpener("activity");
}

void ActivityController::openRealNameGiftView() {
    notBuiltOpener("activity");
}

void ActivityController::openCaveShop2() {
    notBuiltOpener("activity");
}

void ActivityController::openBeautyBattleView() {
    notBuiltOpener("activity");
}

void ActivityController::reqActivationCodeExchange(const std::string& code) {
    sendMsg(CS_ACTIVATION_CODE_EXCHANGE{code});
}

void ActivityController::requestVIPQQ() {
    notBuilt("activity");
}

bool ActivityController::getActivityIsOpen(int) const {
    return notBuilt<bool>("activity");
}

bool ActivityController::getActivityIsRed(int) const {
    return notBuilt<bool>("activity");
}

bool ActivityController::checkRedDoc(int) const {
    return notBuilt<bool>("activity");
}

bool ActivityController::getActivityTopRightIconShow(ActivityType) const {
    return notBuilt<bool>("activity");
}

bool ActivityController::getLimitPurchaseRed() const {
    return notBuilt<bool>("activity");
}

std::string ActivityController::getLimitPurchaseTimeStr() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityController::getNewServerShopTimeStr() const {
    return notBuilt<std::string>("activity");
}

std::string ActivityController::getSevenLoginGift() const {
    return notBuilt<std::string>("activity");
}

void ActivityController::GodsAndDevilsGoAgain(int) {
    notBuilt("activity");
}

void ActivityController::handleBeautyDraw(int) {
    notBuilt("activity");
}

void ActivityController::onDialDrawAgain(int) {
    notBuilt("activity");
}

void ActivityController::onYunyingTeamTreasureTake(int) {
    notBuilt("activity");
}

void ActivityController::sendMagicHeroLottry(int) {
    notBuilt("activity");
}

void ActivityController::openActivityRedBag(int) {
    notBuiltOpener("activity");
}

void ActivityController::reqOpenRedBag(int) {
    notBuiltOpener("activity");
}

void ActivityController::openActivityRedBagListView() {
    notBuiltOpener("activity");
}

void ActivityController::openBeautyBattleFormationView() {
    notBuiltOpener("activity");
}

void ActivityController::reqSevenLoginForeshow() {
    notBuilt("activity");
}
