/*
 * Runs the screens where the player prays for magic stones: a list of prayers with links, the
 * prayer screen itself and the record of winnings. On the prayer screen a confirmed single prayer
 * is requested at once, while ten prayers wait for the altar animation unless it is skipped.
 * `_isPraying` marks those ten as confirmed but not yet requested. The end of the animation, a tap
 * or the closing of the screen clears the flag and sends the one request.
 */
#include "package/hero/stone/view/StonePrayerViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/MoneyTexts.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/heaven/HeavenEvents.h"
#include "package/hero/model/HeroDefine.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/link/LinkController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTitle{540017}, kDescription{540018}, kWinner{540015};
constexpr TextId kAskOnce{540020}, kAskTen{540021};
constexpr TextId kRecordTitle{540038};

HeroStoneController& stones() {
    return HeroStoneController::get();
}

// Sets the lock's visibility in both directions, so a row that is filled again after its function
// has opened loses the lock.
void fillPrayer(Widget& row, const LotteryHallCfg& prayer) {
    row.find("img_icon")->setPicture(fmt::format("png/LotteryIcon/lottery_icon{}.png", prayer.image));
    const bool isOpen = FuncOpenController::get().isFuncOpen(prayer.module_id);
    row.find("wt_unLock")->setVisible(!isOpen);
    if (!isOpen) {
        row.find<Label>("lab_openLv")->setText(ConfigManager::getModuleOpenCfg(prayer.module_id)->open_condition);
        // The opening condition varies in length, so the layout has to follow the text.
        row.find("wt_unLock")->restack(Fit::Self);
    }
    UIUtil::setRedDocVisible(row.find("img_icon"), stones().getFreeLotterTimes(prayer.module_id));
    // The link is copied into the handler because `prayer` is a reference that need not outlive
    // this call. Locked prayers get the handler too, which leaves the answer to such a tap to
    // openView.
    row.setClickHandler(detached([link = prayer.jump] { LinkController::get().openView(link); }));
}

/// The question names what the player holds, not the price.
void askToPray(Amount price, TextId question, const Callback<>& pray) {
    askForDiamonds(price, pray,
                   {.question = lang(question, diamondIcon(), KingData::get().getDiamond()),
                    .countsFirst = true,
                    .onShort = CommonText::kNotEnoughDiamonds});
}

}  // namespace

void LotteryEnterView::bindAllEvents() {
    onClick("btn_back", &LotteryEnterView::close);
}

void LotteryEnterView::addAllGlobalEventHandler() {
    // A refresh does not sort again: the order stays the one that active() gave the list.
    addGlobalEventHandlers(&LotteryEnterView::refresh, Event::HeavenPrayRedDotUpdate, Event::HERO_GEMSTONE_UPDATE,
                           Event::Hero_Stone_Free_Time);
}

void LotteryEnterView::active() {
    std::vector<LotteryHallCfg> prayers;
    for (const LotteryHallCfg& prayer : ConfigManager::getLotteryHallCfg().rows()) prayers.push_back(prayer);
    _rows->setItems(sortedBy(prayers, &LotteryHallCfg::rank), &fillPrayer, ScrollPosition::Reset);
}

void FushiLotteryView::bindAllEvents() {
    onClick("btn_lotterOne", &FushiLotteryView::prayOnce);
    onClick("btn_LotterTen", &FushiLotteryView::prayTen);
    // playAltar shows this panel and finishAltar hides it, so a tap on it cuts the running
    // animation short.
    onClick("wt_lotteryPanle", &FushiLotteryView::finishAltar);
    onClick("btn_detail",
            [this] { TipsController::get().openHelpTipsView(lang(_cfg->overview), *find("btn_detail")); });
    onClick("rlbl_look_over", [] { stones().reqMagicStonePrayDetailRecord(StoneRecordKind::Full); });
}

void FushiLotteryView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Self_Magic_Pray_Record,
                          [this](const std::vector<HeavenPrayRecordVo>& records) { showWinners(records, kWinner); });
    addGlobalEventHandler(Event::Hero_Stone_Free_Time, &FushiLotteryView::showFreePrayers);
}

void FushiLotteryView::active() {
    find("img5")->setPicture("png/fushi_pray_bg.png");
    find<Label>("lab_title")->setText(lang(kTitle));
    find<Label>("lbl_desc")->setText(lang(kDescription));
    showOnly({"wt_fushinode", "wt_skip", "img15"});
    bindSkip(HeroDefine::DB_KEY_FUSHI);
    // The prices shown come from the same two config fields that prayOnce and prayTen ask for.
    // Change them together.
    showPrice("btn_lotterOne", diamonds(_cfg->cost));
    showPrice("btn_LotterTen", diamonds(_cfg->ten_discount));
    showPrizes(_cfg->award_show);
    showFreePrayers();
    stones().reqMagicStonePrayDetailRecord(StoneRecordKind::Brief);

    const Ref<Widget> stage = find("wt5");
    // Created anew on each activation and destroyed in deactive, so the two must stay paired.
    _altar = SpineAnimationRo::create("E24188_QM");
    _altar->setParent(stage->getRenderer());
    // Centred across the stage, at a tenth of its height: a stage of 600 by 500 gives 300 and 50.
    _altar->setPosition(stage->getWidth() / 2, stage->getHeight() / 10);
}

void FushiLotteryView::deactive() {
    // Closing in mid-animation must not lose ten prayers the player has already confirmed, so they
    // are requested here. Clearing the flag in the same step keeps finishAltar from sending them
    // again.
    if (std::exchange(_isPraying, false)) stones().reqMagicStonePray(PrayKind::Ten);
    _altar->destroy();
}

void FushiLotteryView::showFreePrayers() {
    showFree(stones().getModel().isShowStoneLotteryRedDod());
}

void FushiLotteryView::prayOnce() {
    // Captures nothing of the view, so the request does not depend on the screen still being there
    // when the answer comes.
    const Callback<> pray = detached([] { stones().reqMagicStonePray(PrayKind::One); });
    // A free prayer goes out without a question about diamonds.
    if (stones().getModel().isShowStoneLotteryRedDod()) return pray();
    askToPray(_cfg->cost, kAskOnce, pray);
}

void FushiLotteryView::prayTen() {
    // One flag can stand for only one confirmed set of ten, so another is refused until
    // finishAltar has cleared it.
    if (_isPraying) return;
    askToPray(_cfg->ten_discount, kAskTen, whileAlive([this] {
                  // Checked on confirmation, not on the tap, since the skip setting or the screen
                  // may have changed meanwhile. An inactive view has already run deactive, so
                  // nothing would send the request later.
                  if (isSkipping() || !isActive()) return stones().reqMagicStonePray(PrayKind::Ten);
                  playAltar();
              }));
}

void FushiLotteryView::playAltar() {
    _isPraying = true;
    find("wt_lotteryPanle")->setVisible(true);
    // Registered before the animation starts, so that its end cannot be missed.
    _altar->registerOneLoopCompleteHandler(whileAlive([this] { finishAltar(); }));
    _altar->playCustom(SpineAnimationRo::ActionName::action_1, {.loop = false});
}

/// At the end of the animation, or at a tap that skips the rest of it.
void FushiLotteryView::finishAltar() {
    // Comes before the next action is played, whose own completion could otherwise call this
    // method again.
    _altar->unregisterOneLoopCompleteHandler();
    _altar->playCustom(SpineAnimationRo::ActionName::action);
    find("wt_lotteryPanle")->setVisible(false);
    // The exchange lets only the first caller send the request: with the flag already false, this
    // method just resets the picture.
    if (std::exchange(_isPraying, false)) stones().reqMagicStonePray(PrayKind::Ten);
}

void MagicStonePrepRecordView::active(const PrayRecordViewArgs& args) {
    // Own records carry only item and number, so they are converted to the type used for
    // everyone's records, with its other fields left at their defaults.
    const auto own = mapped(args.own, [](const OwnPrayRecord& record) {
        return HeavenPrayRecordVo{.item_tid = record.item_tid, .item_num = record.item_num};
    });
    showPrayRecords(*this, args.title ? args.title : kRecordTitle, own, args.all);
}
