/*
 * Draws the ladder screen from the ladder model and turns taps into requests or other screens. A
 * request goes out through a controller, and the global events bound here make the view read the
 * models again; a full redraw covers the standing and the places, while smaller events redraw only
 * their part. Opening draws what the model already holds and then asks the server for news. The
 * view itself keeps the figures, which are replaced at each full redraw and destroyed on closing,
 * and a one-second timer that also drives the refresh lock.
 */
#include "package/skyladder/view/SkyladderView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/friend/FriendController.h"
#include "package/global/KingData.h"
#include "package/shop/ShopScreens.h"
#include "package/skyladder/SkyladderController.h"
#include "package/skyladder/SkyladderEvents.h"
#include "package/skyladder/SkyladderScreens.h"
#include "package/skyladder/model/SkyladderModel.h"
#include "package/tips/TipsController.h"
#include "package/tips/TipsDefine.h"

namespace {

constexpr TextId kNone{17043}, kUnranked{12007}, kVacant{13001}, kRank{541002}, kNotOpen{28020};
constexpr TextId kClosed{28028}, kTriesLeft{28029}, kClosesIn{28030}, kPurchasesLeft{18013};
constexpr ParamId<RuleSections> kRules{124};
/// The figure of a place that nobody holds, or whose holder has no image of his own.
constexpr int kPlainImage = 42, kNoImage = 1;
constexpr double kFigureScale = 0.9;

SkyladderModel& ladder() {
    return SkyladderController::get().getModel();
}

}  // namespace

std::string SkyladderView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_58");
}

void SkyladderView::bindAllEvents() {
    SkyladderController& controller = SkyladderController::get();
    // The handlers refer to the controller itself and not to the local name, so they stay valid
    // after this method returns, as long as the controller lives.
    onClick("btn_add", [&controller] { controller.reqBuy(); });
    onClick("btn_refresh", &SkyladderView::refreshOpponents);
    onClick("btn_onekeypk", [&controller] { controller.reqOnekeyChallenge(); });
    onClick("btn_heroHall", [] { Game().UI.openUI(UI::SkyladderTop3View); });
    onClick("btn_video", [&controller] {
        // The battle model is updated straight after the request, without waiting for the list to
        // arrive.
        controller.reqVideoList(SkyladderDefine::ReportList::Own);
        BattleController::get().getModel().setBeChallengeChecked(BATTLE_TYPE::Tianti);
    });
    onClick("btn_award", [] { Game().UI.openUI(UI::SkyladderRankAwardView); });
    onClick("btn_pointShop", [] { Game().UI.openUI(UI::LadderShopView); });
    onClick("btn_rank", [&controller] { controller.reqRankList(); });
    onClick("btn_tips", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    // Places count from 0 and widgets from 1, so place 0 is `wt_item1`. The place is captured by
    // value, as the loop variable changes.
    for (int place = 0; place < SkyladderDefine::CHALLENGE_NUM; ++place)
        onClick(fmt::format("wt_item{}", place + 1), [this, place] { onPlaceTapped(place); });
}

void SkyladderView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::LadderInfoChange, &SkyladderView::refreshView);
    // Leaves the places alone, so a change of the player's own numbers does not rebuild the
    // figures.
    addGlobalEventHandler(Event::LadderAttrChange, &SkyladderView::refreshInfo);
    addGlobalEventHandler(Event::UPDATE_KING_LADDER, &SkyladderView::showPoints);
    addGlobalEventHandler(Event::UPDATE_KING_LADDER_NUM, &SkyladderView::refreshTop3RedPt);
    addGlobalEventHandler(Event::BE_CHALLENGE, &SkyladderView::refreshVideoRedPt);
}

void SkyladderView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // Comes before the redraw, which already ticks the lock through `onSecond` when the ladder is
    // open.
    _refreshLock->release();
    refreshView();
    SkyladderController::get().reqSkyladderInfo();
    refreshTop3RedPt();
    refreshVideoRedPt();
}

void SkyladderView::deactive() {
    // `destroy` must bear repeated calls: the first redraw calls it on figures that were never
    // made, and the first one after a closing on figures already destroyed here.
    for (HeroFigure& figure : _figures) figure.destroy();
    TextureCache::get().removeTexture(getPanelBg());
}

void SkyladderView::refreshView() {
    refreshInfo();
    // Runs over the places and not over the list: with three opponents, places 3 and 4 get null
    // and are drawn as vacant.
    for (int place = 0; place < SkyladderDefine::CHALLENGE_NUM; ++place)
        showPlace(place, tryAt(ladder().getHeroList(), place));
}

void SkyladderView::refreshInfo() {
    const bool isOpen = ladder().getIsOpen();
    // A closed ladder shows no rank, even if the model still holds one.
    const bool isRanked = isOpen && hasRank(ladder().getRank());
    find<Label>("lbl_myRank")->setText(isRanked ? std::to_string(ladder().getRank()) : lang(kNone));
    showPoints();

    // This method runs again with each update, so the former timer has to go first, or several
    // would run side by side. A closed ladder starts none, which also keeps `onSecond` from
    // overwriting the closed text.
    killTimer(_clock);
    if (isOpen) {
        _clock = setTimer(1, &SkyladderView::onSecond);
        // Fills the label at once; the timer alone would leave it stale for the first second.
        onSecond();
    } else {
        find<Label>("lbl_state")->setText(lang(kClosed));
    }
    find<Label>("lbl_count")->setText(lang(kTriesLeft, ladder().getCount()));
    find<Label>("lbl_buyCount")->setText(lang(kPurchasesLeft, ladder().getBuyCount()));
}

void SkyladderView::onSecond() {
    // The time left is read from the model each second, not counted down here, so a new value from
    // the server shows at the next tick.
    find<Label>("lbl_state")->setText(lang(kClosesIn, TimeUtil::getBuildRemainTime(ladder().getRemainTime())));
    _refreshLock->tick();
}

void SkyladderView::showPoints() {
    // The points come from `KingData` and not from the ladder model, hence their own event.
    find<Label>("lbl_point")->setText(KingData::get().ladderPoint);
}

void SkyladderView::showPlace(int place, const LadderOpponent* opponent) {
    const Ref<Widget> widget = find(fmt::format("wt_item{}", place + 1));
    // Governs the texts only. The figure below depends on the opponent alone, so a closed ladder
    // still shows the figures of known opponents beside grey, unranked captions.
    const bool isShown = opponent && ladder().getIsOpen();

    const auto rank = widget->find<Label>("lbl_rank");
    rank->setText(isShown ? lang(kRank, opponent->rank) : lang(kUnranked));
    rank->setTextColor(isShown ? ColorUtil::YELLOW2 : ColorUtil::GRAY5);
    widget->find<Label>("lbl_name")
        ->setText(isShown ? nameWithZone(opponent->server_id, opponent->player_name) : lang(kVacant));
    widget->find("img_fight")->setVisible(isShown);
    widget->find<Label>("lbl_fight")->setText(isShown ? std::to_string(opponent->power) : lang(kNotOpen));
    // Follows the changes to the icon and the text, since both affect the row that is laid out
    // anew.
    widget->find("wt_fight")->restack();

    const Ref<Widget> stand = widget->find("wt_model");
    HeroFigure& figure = at(_figures, place);
    // The stand outlives the redraw, so the old figure leaves it before the next one is added.
    figure.destroy();
    // A null opponent or image 1 gives figure 42; image 57 would give 57. Half the stand's width
    // centres it: 200 wide puts it at 100.
    figure = addHeroModelByHead(*stand, !opponent || opponent->image == kNoImage ? kPlainImage : opponent->image,
                                {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, 0}},
                                opponent ? WornSkin{opponent->fashion_id, opponent->fashion_lv} : WornSkin{});
}

void SkyladderView::onPlaceTapped(int place) {
    // Checked before the place, so a closed ladder answers a tap on a vacant place too; on an open
    // one such a tap does nothing.
    if (!ladder().getIsOpen()) return TipsController::get().showTips(kNotOpen);
    if (const LadderOpponent* opponent = tryAt(ladder().getHeroList(), place))
        FriendController::get().reqPlayerInfo(opponent->player_id, Player_Source::Ladder, CardFunType::Ladder);
}

void SkyladderView::refreshOpponents() {
    if (!ladder().getIsOpen()) return TipsController::get().showTips(kNotOpen);
    SkyladderController::get().reqRefresh();
    // Reached only after a request was sent; a tap on a closed ladder leaves the button free.
    _refreshLock->lock();
}

void SkyladderView::refreshTop3RedPt() {
    UIUtil::setRedDocVisible(find("btn_heroHall"), ladder().canLike());
}

void SkyladderView::refreshVideoRedPt() {
    // Asks for the same battle type that the tap on this button marks as checked.
    UIUtil::setRedDocVisible(find("btn_video"),
                             BattleController::get().getModel().getHasBeChallenge(BATTLE_TYPE::Tianti));
}
