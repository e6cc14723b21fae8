/*
 * Puts the screens for stones, prayers and their results into the states worth looking at, without
 * asserting anything. A scenario without a variant shows the plain screen, and the variants reach
 * other states by tapping on from there or by changing data first. Stones and heroes are looked up
 * in the live models, so a change made to one is seen by the screen opened afterwards. Some result
 * screens are reached by sending the request itself, and the answer opens them.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenScreens.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/shop/ShopController.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

HeroStoneController& stones() {
    return HeroStoneController::get();
}

/// The veteran's general with four holes, of which one is empty.
Ref<HeroVo> general() {
    return HeroController::get().getModel().getHeroById(HeroId{"101"});
}

Ref<ItemVo> stoneInBag(const char* id) {
    return BagController::get().getModel().getBagItemVoById(ItemId{id});
}

}  // namespace

SCENARIO(ZhenFaView) {
    stones().openZhenFaView(general());
}

SCENARIO(ZhenFaView, .variant = "bonuses") {
    stones().openZhenFaView(general());
    tapAndSettle(game, "sc_overviewTab2");
}

SCENARIO(ZhenFaView, .variant = "wear") {
    stones().openZhenFaView(general());
    // The fourth hole is the empty one, so this tap leads to choosing a stone, where the first
    // hole leads to the stone already in it.
    tapAndSettle(game, "wt_equip4");
}

SCENARIO(ZhenFaView, .variant = "stone") {
    stones().openZhenFaView(general());
    tapAndSettle(game, "wt_equip1");
}

SCENARIO(ZhenFaView, .variant = "level") {
    stones().openZhenFaView(general());
    tapAndSettle(game, "wt_equip1");
    tapAndSettle(game, "sc_stoneTab2");
}

SCENARIO(ZhenFaView, .variant = "highest") {
    // Changed before the screen opens, so that it is built from a stone of level 10 and needs no
    // update while open.
    general()->getStoneVoById(2)->updateServerData({.id = 2, .tid = 90205, .lv = 10});
    stones().openZhenFaView(general());
    tapAndSettle(game, "wt_equip2");
    tapAndSettle(game, "sc_stoneTab2");
}

SCENARIO(ZhenFaView, .variant = "sworn") {
    stones().openZhenFaView(HeroController::get().getModel().getHeroById(HeroId{"102"}), true, HeroId{"101"});
    tapAndSettle(game, "wt_equip1");
}

SCENARIO(ZhenFaInheritView) {
    stones().openZhenFaStoneChangeView(general()->getStoneVoById(1), general());
    tapAndSettle(game, "wt_stone");
}

SCENARIO(ZhenFaInheritView2) {
    // Opened directly with its arguments, whose order counts: the worn stone, the general, then
    // the stone from the bag.
    Game().UI.openUI(UI::ZhenFaInheritView2, {general()->getStoneVoById(1), general(), stoneInBag("1103")});
}

SCENARIO(StoneWearView) {
    stones().openStoneWearView({.itemVo = stoneInBag("1107"), .heroVo = general(), .posIndex = 4, .isInBag = true});
}

SCENARIO(StoneTipView) {
    HeroController::get().openStoneTipsView({.itemVo = stoneInBag("1103"), .isInBag = true});
}

SCENARIO(FakeStoneTipView) {
    HeroController::get().openFakeStoneTipsView({.itemVo = stoneInBag("1107"), .heroVo = general()});
}

SCENARIO(StoneUpLvChooseView) {
    // Two stones are needed and one is chosen beforehand, so the screen shows a half-filled
    // choice. The callback does nothing because no scenario step confirms it.
    stones().openStoneUpLvChooseView({.heroVo = general(),
                                      .needStoneQuality = 1,
                                      .needStoneNum = 2,
                                      .selectItemVoList = {ItemId{"1201"}},
                                      .callBack = detached([](const std::vector<ItemId>&) {})});
}

SCENARIO(FuShiResolveView) {
    HeroController::get().openFuShiResolveView();
}

SCENARIO(LotteryEnterView) {
    HeroController::get().openLotteryEnterView();
}

SCENARIO(LotteryEnterView, .variant = "locked") {
    // Has to arrive before the screen opens, so that the entry is already locked when it is drawn.
    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_HeavenLottery, .state = 0}}});
    HeroController::get().openLotteryEnterView();
}

SCENARIO(FushiLotteryView) {
    HeroController::get().openFushiLotteryView();
}

SCENARIO(FushiLotteryView, .variant = "ten") {
    HeroController::get().openFushiLotteryView();
    // Ends with the confirmation, which leaves the animation on screen. Letting time run on would
    // bring the result instead.
    tapAndSettle(game, "btn_LotterTen");
    confirm(game);
}

SCENARIO(LotteryGemView) {
    HeroController::get().openLotteryGemView();
}

SCENARIO(LotteryGemResultView) {
    // Sends the request without the prayer screen, so there is no animation to wait for.
    stones().reqGetStonePray(1, PrayKind::Ten);
}

SCENARIO(MagicStonePrepRecordView) {
    stones().reqGemStonePrayRecord(1);
}

SCENARIO(HeavenPrayResultView) {
    Game().UI.openUI(UI::HeavenPrayResultView, {.awards = {{91105, 1}, {3, 20}}});
}

SCENARIO(HeavenPrayAwardView) {
    HeavenController::get().openPrayAwardView(
        "Holy equipment of every star.<br/>The tenth prayer gives three stars or more.");
}

SCENARIO(RewardDisplayView) {
    // Asks for the prayer directly, so the rewards shown are those in the server's answer, unlike
    // the fixed list of the plain variant.
    stones().reqMagicStonePray(PrayKind::Ten);
}

SCENARIO(RewardDisplayView, .variant = "plain") {
    ShopController::get().openRewardDisplayView(ItemCounts{{3, 50}, {91102, 2}, {10441, 5}});
}
