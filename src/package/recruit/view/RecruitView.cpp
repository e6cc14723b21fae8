/*
 * Runs the recruiting screen: it shows the prices of three pools, the wait for a free draw and the
 * score gathered, and passes draws on to RecruitController. A tap reaches draw(), which checks the
 * stage and the click interval before it sends a request. Changes come back as global events, and
 * their handlers repaint only the part concerned. RecruitModel supplies prices and free draws,
 * Holdings the stock and KingData the score. redraw() repaints everything that varies and restarts
 * the countdown, so it runs on opening and whenever recruit data changes.
 */
#include "package/recruit/view/RecruitView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/common/CostLine.h"
#include "package/common/Figures.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookTables.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/PropsTables.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/model/RecruitModel.h"
#include "package/strengthen/StrengthenController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using namespace RecruitDefine;

namespace {

constexpr TextId kStageFirst{373};
// The stage that must be passed before the advanced pool can be drawn from. Its name is put into
// the tip that refuses the draw.
constexpr int kAdvancedAfterStage = 10020;
constexpr Seconds kClickInterval = 1;
constexpr int kRecommendedLineUps = 1;
// The step at which both guides, for the normal and for the advanced pool, point at the button for
// one draw.
constexpr int kDrawStep = 2;

RecruitModel& model() {
    return RecruitController::get().getModel();
}

// One swing takes 0.05 + 0.1 + 0.05 = 0.2 seconds. Five of them and a pause of 0.7 make a round of
// 1.7 seconds, repeated until the action is stopped.
Ref<Action> shaking() {
    const auto shake = act::sequence(act::rotateTo(0.05, -10), act::rotateTo(0.1, 10), act::rotateTo(0.05, 3));
    return act::repeatForever(act::sequence(act::repeat(shake, 5), act::delay(0.7)));
}

/// The action of the closing effect; the score pool has none.
const char* finishedActionOf(RecruitType pool) {
    switch (pool) {
        case RECRUIT_TYPE_NORMAL: return "action3";
        case RECRUIT_TYPE_FRIEND: return "action2";
        case RECRUIT_TYPE_ADVANCE: return "action1";
        default: return nullptr;
    }
}

}  // namespace

std::string RecruitView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_11");
}

// Runs from the initialisers of the pool members, so it may rely on the widget tree but on no
// member declared after them.
RecruitView::Pool RecruitView::findPool(RecruitType type, std::string_view name, std::string_view picture) {
    const Ref<Widget> panel = find(name);
    panel->find("img_pool")->setPicture(PathUtil::getPngPath(picture));
    // The panels use the same names for their children, and so do the two halves. Searching from
    // the column down keeps a button from being taken from the wrong half or pool.
    const auto half = [&panel](std::string_view side, std::string_view button) {
        const Ref<Widget> column = panel->find(side);
        return DrawButton{column->find<Button>(button), column->find("wt_cost"), column->find("lab_free")};
    };
    return {type, panel, half("wt_one", "btn_one"), half("wt_ten", "btn_ten")};
}

void RecruitView::bindAllEvents() {
    for (Pool* pool : {&_normal, &_friend, &_advanced}) bindPool(*pool);
    onClick("btn_rule", [] { RecruitController::get().openRecruitRuleView(); });
    onClick(_score, [] { RecruitController::get().openRecruitScoreView(); });
    onClick("btn_recommon", [] { StrengthenController::get().openStrongthenView(kRecommendedLineUps); });
    onClick(_skip, [this] { RecruitModel::setSkipState(_skip->isChecked()); });
}

// The handlers keep a reference to the pool, and draw() writes the click time through it. So the
// pool has to be a member that lives as long as the view, not a temporary copy.
void RecruitView::bindPool(Pool& pool) {
    onClick(pool.one.button, [this, &pool] { draw(pool, false); });
    onClick(pool.ten.button, [this, &pool] { draw(pool, true); });
}

void RecruitView::addAllGlobalEventHandler() {
    // Needs the full redraw, since new recruit data may change whether the countdown has to run.
    // The two events below touch only stock or score.
    addGlobalEventHandler(Event::RECRUIT_DATA_UPDATE, &RecruitView::redraw);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &RecruitView::showPools);
    addGlobalEventHandler(Event::UPDATE_KING_RECRUIT_INTEGRAL, &RecruitView::showScore);
    addGlobalEventHandler(Event::RECRUIT_REWARD_VIEW_CLOSE, &RecruitView::playFinished);
}

void RecruitView::setUp() {
    addSpineToNode(*find("wt_title"), "E70000_QM", {.position = find("wt_title")->getSize().center()});
    addSpineToNode(*_advanced.panel, "E220026_QM", {.position = _advanced.panel->getSize().center()});
}

void RecruitView::active() {
    openUIEffectAction(find("wt_form"), LEFT_TO_RIGHT);
    redraw();
}

void RecruitView::deactive() {
    // A draw that was never answered no longer blocks the next.
    model().setRecruitState(true);
    // The member is emptied before the effect is destroyed, so that no later call finds the old
    // one.
    if (_finished) std::exchange(_finished, nullptr)->destroy();
}

void RecruitView::draw(Pool& pool, bool isTen) {
    // Stands before the click check, so a refused tap shows its tip again at once and leaves
    // lastClick alone.
    if (pool.type == RECRUIT_TYPE_ADVANCE && !OnHookController::get().getModel().isPassLevel(kAdvancedAfterStage))
        return TipsController::get().showTips(kStageFirst, ConfigManager::getOnHookLevelCfg(kAdvancedAfterStage)->name);
    DrawButton& half = isTen ? pool.ten : pool.one;
    const Timestamp now = serverTime();
    // Swallows double taps, for each half of a pool by itself. After a draw at 100, a tap at 100
    // is dropped and one at 101 goes through, because the comparison is strict.
    if (now - half.lastClick < kClickInterval) return;
    half.lastClick = now;
    RecruitController::get().reqRecruitHero(pool.type, isTen ? RECRUIT_EXTRACT_TEN : RECRUIT_EXTRACT_ONE);
}

void RecruitView::redraw() {
    showScore();
    showPools();
    _skip->setChecked(RecruitModel::getSkipState());
    // The old timer goes first; otherwise repeated redraws would leave several running at once.
    killTimer(_countdown);
    // The timer repaints the pools so that the waiting times shown keep up with the clock. It
    // isn't started when the model already reports a free draw.
    if (!model().getIsFree()) _countdown = setTimer(1, &RecruitView::showPools);
}

void RecruitView::showPools() {
    for (const Pool* pool : {&_normal, &_friend, &_advanced}) showPool(*pool);
}

void RecruitView::showPool(const Pool& pool) {
    const std::optional<ItemCount> one = RecruitModel::getCost(pool.type, false),
                                   ten = RecruitModel::getCost(pool.type, true);
    // Stock and icon are taken from the price of one draw and used for ten as well, so both prices
    // must name the same item.
    const Amount held = Holdings::count(one->tid);
    const std::string icon = itemIconPath(one->tid);
    pool.panel->find("img_stock")->setPicture(icon);
    pool.panel->find<Label>("lab_stock")->setText(std::to_string(held));

    const auto show = [&](const DrawButton& half, const ItemCount& cost, bool isTen) {
        // Part of the tickets does not lower the price shown; the confirmation names the rest.
        if (pool.type == RECRUIT_TYPE_ADVANCE && held < cost.num)
            showCost(half, RecruitModel::getDiamondPrice(isTen), itemIconPath(Holdings::kDiamondTid));
        else
            showCost(half, cost.num, icon);
    };
    show(pool.one, *one, false);
    show(pool.ten, *ten, true);

    const bool isNormal = pool.type == RECRUIT_TYPE_NORMAL, hasFreeDraws = pool.type != RECRUIT_TYPE_FRIEND;
    // The friendship pool never counts as free, so its price stays visible and its waiting line
    // hidden.
    const bool isFree = hasFreeDraws && (isNormal ? model().getNormalIsFree() : model().getAdvanceIsFree());
    // Price and free label exclude each other. Only the single draw can be free; the half for ten
    // keeps its price.
    pool.one.free->setVisible(isFree);
    pool.one.cost->setVisible(!isFree);
    pool.panel->find("wt_wait")->setVisible(hasFreeDraws && !isFree);
    if (hasFreeDraws)
        pool.panel->find<Label>("lab_wait")
            ->setText(isNormal ? model().getNormalTimeStr() : model().getAdvanceTimeStr());
}

void RecruitView::showCost(const DrawButton& half, Amount price, const std::string& icon) {
    half.cost->find("img_cost")->setPicture(icon);
    half.cost->find<Label>("lab_cost")->setText(std::to_string(price));
    // The number changes its width with the price, so icon and label are laid out again.
    half.cost->restack();
}

void RecruitView::showScore() {
    const Amount score = KingData::get().getAttrValue(AttributeDefine::KING_RECRUIT_INTEGRAL);
    const Amount needed = RecruitModel::getScorePrice();
    find<Label>("lab_score")->setText(fmt::format("{}/{}", score, needed));
    // The bar stops at full while the label goes on counting: 150 of 200 gives 75, and 300 of 200
    // gives 100 beside the text 300/200.
    find<ProgressBar>("pb_score")->setValue(std::min(100.0, 100.0 * score / needed));
    // Stopping may leave the button tilted in mid-swing, so it is set upright before it may start
    // to shake again. This also keeps repeated updates from piling up shaking actions.
    _score->stopAllActions();
    _score->setRotation(0);
    if (score >= needed) _score->runAction(shaking());
}

void RecruitView::playFinished(RecruitType pool) {
    // A new effect replaces one that is still there, so two never overlap. This happens even for a
    // pool without an effect of its own.
    if (_finished) std::exchange(_finished, nullptr)->destroy();
    const char* action = finishedActionOf(pool);
    if (!action) return;
    _finished = SpineAnimationRo::create("E70001_QM", {.autoDestroy = true});
    // The effect plays over the advanced panel whichever pool was drawn from; only the action
    // differs.
    _finished->setPosition(_advanced.panel->getSize().center());
    _finished->setParent(_advanced.panel);
    _finished->playCustom(action, {.loop = false});
}

// Points at one button at most, with the normal pool's guide going first. At other steps nothing
// happens.
void RecruitView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (guide.isAtStep(GuideId::CallHero, kDrawStep))
        pointAtDraw(_normal);
    else if (guide.isAtStep(GuideId::AdvancedCallHero, kDrawStep))
        pointAtDraw(_advanced);
}

void RecruitView::pointAtDraw(Pool& pool) {
    // The guide's tap takes the place of a click on the button, so it starts the draw itself and
    // then moves the guide on and saves it. It does nothing once the view is gone.
    const Callback<> onTap = whileAlive([this, &pool] {
        draw(pool, false);
        GuideController::get().updateStepIndex();
        GuideController::get().saveGuideFinish();
    });
    const Ref<Widget> button = pool.one.button;
    GuideController::get().openGuideView({.target = button,
                                          .position = button->getScreenRect().center(),
                                          .onTap = onTap,
                                          .closeOnTap = true,
                                          .mask = true});
}
