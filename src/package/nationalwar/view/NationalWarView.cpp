/*
 * Runs the bars around the map and the refresh of the whole screen. active() leads to
 * refreshView(), which builds the map, draws its marks, fills the bars and starts a timer of one
 * second; later events mostly redraw just the part they concern. The head and the ticks go through
 * the _cities and _events that the map's methods fill, so buildMap() has to come first. An info
 * update runs the full refresh again and sets _isToCentre, which brings the map back to the
 * player's city.
 */
#include "package/nationalwar/view/NationalWarView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/chat/ChatController.h"
#include "package/common/CommonTexts.h"
#include "package/crosswar/CrosswarScreens.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/NationalWarPassEvents.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"
#include "package/nationalwar/view/NationalCityMarks.h"
#include "package/nationalwar/view/NationalWarGround.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "package/viewmaster/FrameGeometry.h"

// The bars around the map; the map itself is in NationalWarViewMap.cpp.

namespace {

constexpr TextId kNotOpen{600402}, kEnded{600401}, kNothingToClaim{600422}, kNextIn{600421};

NationalWarController& war() {
    return NationalWarController::get();
}

const NationalWarModel& model() {
    return war().getModel();
}

/// Tells the player of a war that has not begun.
bool hasBegun() {
    if (model().getIsNotOpen()) TipsController::get().showTips(kNotOpen);
    return !model().getIsNotOpen();
}

void openFlagTasks() {
    if (!hasBegun()) return;
    // Asked after hasBegun(), so a war yet to start and one that is over each get their own
    // message.
    if (model().getIsEnd()) return TipsController::get().showTips(kEnded);
    war().openNationalWarFlagTaskView();
}

void openChat() {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_NationalWar, true)) return;
    if (!model().getIsOpening()) return TipsController::get().showTips(kNotOpen);
    ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::NationWar);
}

void openRandomShop() {
    // The event is looked up at the tap and not kept from the drawing, so an event that has gone
    // by then opens nothing.
    if (const NationalWarEventCityVo* event = model().getRandomShopEvent())
        war().openNationalCityShop(static_cast<ShopDefine::SHOP_TYPE>(*event->getShopId()), event->id);
}

void claimReward() {
    // The button turns gray in showBar(), but the claim is tested here again, and a tap too early
    // gets a message instead of a request.
    if (!model().getCanReward()) return TipsController::get().showTips(kNothingToClaim);
    war().reqReward();
}

}  // namespace

void NationalWarView::bindAllEvents() {
    onClick("btn_close", [this] {
        // The counterpart of active(), which closes the Crosswar screen when this one opens.
        close();
        Game().UI.openUI(UI::CrosswarView);
    });
    onClick("btn_map", [] {
        if (hasBegun()) war().openNationalWarMapView();
    });
    onClick("btn_rank", [] {
        if (hasBegun()) war().openNationalWarRankView();
    });
    onClick("btn_log", [] { war().openNationalWarLogView(); });
    onClick("btn_score", [] { war().openNationalWarScoreView(); });
    onClick("btn_shop", [] { war().openNationalShop(); });
    onClick("btn_rule", [] { war().openRules(); });
    onClick("btn_draw", [this] {
        // The dot goes with the first tap, and the controller is told, because setUp() asks it
        // again when the screen is next made.
        if (war().isShowLuckyTreasureRed()) {
            UIUtil::setRedDocVisible(find("btn_draw"), false);
            war().setHideLuckyTreasureRed();
        }
        war().openNationalWarLuckyTreasureView();
    });
    onClick("btn_chat", &openChat);
    onClick("btn_flagTask", &openFlagTasks);
    onClick("btn_randomShop", &openRandomShop);
    onClick("btn_reward", &claimReward);
}

void NationalWarView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandler(NationalWar_UpdateInfo, [this] {
        // Set before the refresh, which uses the flag up.
        _isToCentre = true;
        refreshView();
    });
    addGlobalEventHandler(NationalWar_UpdateCityList, &NationalWarView::drawAll);
    addGlobalEventHandler(NationalWar_UpdateServerList, [this] {
        showCapitalNames();
        drawAll();
    });
    // The shop button hangs on the same events as the icons on the map, so both are drawn again
    // together.
    addGlobalEventHandler(NationalWar_UpdateEventCity, [this] {
        showEvents();
        showRandomShop();
    });
    addGlobalEventHandler(NationalWar_GoToCity, &NationalWarView::gotoCity);
    addGlobalEventHandler(NationalWar_GuideNext, &NationalWarView::goOnWithGuide);
    addGlobalEventHandler(UI_CLOSE, [this](const UIChange& screen) {
        // checkGuide() does nothing while the introduction is open, so its closing is the moment
        // to try again.
        if (screen.name == UI::NationalWarStartView) checkGuide();
        // A guide that breaks off takes its swords along.
        if (screen.name == UI::NationalWarGuideView) drawCity(std::exchange(_guideTarget, 0));
    });
    addGlobalEventHandlers(&NationalWarView::showBar, NationalWar_UpdateReward, NationalWar_FlagTask_Update);
    addGlobalEventHandler(NationalWar_UpdateAttackCount, &NationalWarView::showCounts);
    addGlobalEventHandlers(&NationalWarView::showHead, UPDATE_KINGHEAD, NationalWar_UpdateMyPos);
    addGlobalEventHandlers(&NationalWarView::showScoreDot, NationalWar_UpdateScoreList, NatioinalWar_Task_Update);
}

void NationalWarView::setUp() {
    layNationalGround(*find("wt_bg"));
    FrameGeometry::cover(*find("wt_hud"), FrameGeometry::betweenBars());

    for (const auto& [group, tid] : {std::pair{"wt_attack", NationalWarDefine::Prop_Attack_ItemId},
                                     {"wt_transfer", NationalWarDefine::Prop_Transfer_ItemId}})
        find(group)->find("img_icon")->setPicture(PathUtil::getItemIconPath(tid));
    UIUtil::setRedDocVisible(find("btn_draw"), war().isShowLuckyTreasureRed());
}

void NationalWarView::active() {
    refreshView();
    fireGlobalEvent(Event::NationalWar_Red);
    Game().UI.closeUI(UI::CrosswarView);
    // Comes after refreshView(), which may open the introduction that holds the guide back, and
    // which builds the cities the guide points to.
    checkGuide();
}

void NationalWarView::refreshView() {
    // First, since what follows looks its cities up by id and would find none, or those of another
    // season.
    buildMap();
    showCapitalNames();
    drawInStages();
    // The flag is cleared as it is read: the first refresh centres the map, and a later one leaves
    // it where the player has scrolled unless an info update has set the flag again.
    if (std::exchange(_isToCentre, false)) gotoMyCity();
    if (war().getIsFirstOpen()) {
        // Noted before the introduction opens, so a further refresh does not open it twice.
        war().setFirstOpenState();
        war().openNationalWarStartView();
    }
    // Back into a fight that a lost link or another screen has interrupted.
    if (!BattleController::get().getIsShowBattleData()) BattleController::get().tryReBattle(BATTLE_TYPE::NationalWar);

    showCounts();
    showBar();
    showHead();
    showScoreDot();
    showRandomShop();
    // Without this each refresh would add one more timer to those already ticking.
    killTimer(_secondTimer);
    _secondTimer = setTimer(1, &NationalWarView::tick);
    // Called at once, or the times would stay blank or old for the first second.
    tick();
}

void NationalWarView::showBar() {
    find("btn_reward")->setGray(!model().getCanReward());
    UIUtil::setRedDocVisible(find("btn_flagTask"), model().getFlagTaskRed());
}

void NationalWarView::showCounts() {
    find<Label>("wt_attack.lab_num")->setText(toText(model().getAttackCount()));
    find<Label>("wt_transfer.lab_num")->setText(toText(model().getTransferCount()));
}

void NationalWarView::showScoreDot() {
    const NationalWarPassModel& pass = NationalWarPassController::get().getModel();
    // One dot stands for two kinds of reward and goes out when neither waits.
    UIUtil::setRedDocVisible(find("btn_score"), pass.getHaveScoreReward() || pass.getHaveTaskReward());
}

void NationalWarView::showRandomShop() {
    find("btn_randomShop")->setVisible(model().getRandomShopEvent() != nullptr);
}

/// The player's head stands on his city while the war runs.
void NationalWarView::showHead() {
    const NationalWarCityVo* position = model().getCityVo(model().getMyPositionCity());
    // City ids start at 1, so 0 matches none and the loop hides the marker on every city.
    const int own = position && model().getIsOpening() ? position->id : 0;
    for (const auto& [cityId, city] : _cities) {
        const Ref<Widget> marker = city->find("img_me");
        marker->setVisible(cityId == own);
        if (cityId == own) PropHead::createHead(marker->find("wt_head"), KingData::get().getHead(), {.scale = 0.5});
    }
}

/// Each second, and at once: the times, and the fires and events that have come to their end.
void NationalWarView::tick() {
    const auto show = [this](std::string_view label, const std::string& text) {
        find<RichLabel>(label)->setText(lang(CommonText::kAlignCenter, text));
    };
    show("wt_top.rlab_time", model().getEndTimeStr());
    show("wt_attack.rlab_time", lang(kNextIn, model().getAttackRecoverTimeStr()));
    // The countdown shows only while a recovery lies ahead; at 0 seconds or less the label is
    // hidden, though its text is still set.
    find("wt_attack.rlab_time")->setVisible(secondsUntil(model().getAttackRecoverTime()) > 0);
    show("wt_transfer.rlab_time", lang(kNextIn, model().getTransferRecoverTimeStr()));
    find("wt_transfer.rlab_time")->setVisible(secondsUntil(model().getTransferRecoverTime()) > 0);

    for (const auto& [cityId, city] : _cities) {
        // A visible fire time is what marks a city as burning here, so the others cost no more
        // than this test.
        if (!city->find("img_firetime")->isVisible()) continue;
        // When the fighting is over the whole fire mark is drawn anew; until then only its time
        // changes.
        if (model().getCityVo(cityId)->getIsEndWar())
            NationalCityMarks::showFire(*city, cityId);
        else
            NationalCityMarks::showFireTime(*city, cityId);
    }

    // Goes by keys and not by the entries themselves, because showEvent() can add to _events.
    for (const int cityId : keysOf(_events)) {
        const NationalWarEventCityVo* event = model().getEventCityVo(cityId);
        const Ref<Widget> icon = _events[cityId];
        // A hidden icon is passed over, so an event whose icon showEvent() has hidden is not
        // reported as ended each second.
        if (!event || !icon->isVisible()) continue;
        // An ended event is written back to the model with 0 as its last value, in place of a new
        // time on its label.
        if (event->getIsEnd())
            war().getModel().updateEventInfo({event->id, event->eventId, 0});
        else
            icon->find<Label>("lab_time")->setText(event->getEndTimeStr());
    }
}
