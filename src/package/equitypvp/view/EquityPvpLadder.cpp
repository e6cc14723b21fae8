/*
 * Draws the dans as a reversed list of stages and moves the player's figure over it. setUp() runs
 * once before the rest, show() fills the stages and places the figure, and update() then drives
 * clouds, figure and climb frame by frame. The stages, the gates and the figure's coordinates all
 * depend on _dan, which show() sets, so climb() has to come after it. While _isClimbing is set,
 * show() leaves the figure and the scroll position alone, and endClimb() hands both back to the
 * usual walk.
 */
#include "package/equitypvp/view/EquityPvpLadder.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/common/CommonTexts.h"
#include "package/common/MilestoneBox.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/excursion/view/ExcursionPlayerSo.h"
#include "package/global/KingData.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHead.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kPlayers{614918}, kFirstAward{614925}, kClaimed{38009};

constexpr auto kFlag = "E55031_QM", kChallengeLight = "E10025_QM";
constexpr double kBoxGlowScale = 0.8;
/// What a gate does: it stands shut, opens, or stands open.
constexpr auto kShut = "action", kOpens = "action2", kOpen = "action3";

// Of the figure, in units and seconds.
constexpr double kFigureScale = 0.5, kSpeed = 60, kRestSeconds = 1;
constexpr int kFigureOrder = 1000;
constexpr double kWalkFrom = 200, kWalkTo = 470, kGround = 160;
constexpr double kClimbX = 340, kBelowStage = 150, kBelowTopStage = 130, kGateHeight = -50;

constexpr double kReturnDelay = 0.02, kJumpSeconds = 0.1, kArrivalSeconds = 0.5, kJumpHeadScale = 0.5;

const EquityPVPModel& contest() {
    return EquityPVPController::get().getModel();
}

/// The scenery of a stage: 1 for the lower steps, then one for each.
int sceneryOf(const EquityDanCfg& dan) {
    // Steps up to 4 share scenery 1; step 5 gives 2 and step 6 gives 3.
    return dan.step >= 5 ? dan.step - 3 : 1;
}

std::string gateOf(const EquityDanCfg& dan) {
    // The gate's number is one above its scenery's: scenery 1 has E55032_QM, scenery 2 has
    // E55033_QM.
    return fmt::format("E5503{}_QM", sceneryOf(dan) + 1);
}

// Which of a stage's two gates are drawn, and the one action both of them play.
struct Gates {
    bool upper = false, lower = false;
    const char* action = kShut;
};

/// `current` is the player's dan.
Gates gatesOf(ConfigRow<EquityDanCfg> dan, int current) {
    // A next_id of 0 marks the top dan, which has no upper gate because nothing lies above it.
    // With the player at dan 3, his own stage has a shut upper gate and no lower one, dan 4 has
    // both shut, dan 2 has both open, and dan 1 has only an open upper gate.
    const bool isTop = dan->next_id == 0;
    if (dan.key() == current) return {.upper = !isTop};
    if (dan.key() > current) return {.upper = !isTop, .lower = true};
    return {.upper = true, .lower = dan.key() > 1, .action = kOpen};
}

void previewAwards(ConfigRow<EquityDanCfg> dan) {
    const EquityDan* info = contest().getDanInfo(dan.key());
    // A dan without info counts as not claimed, so its button reads as a plain confirmation and is
    // not grey.
    const bool isClaimed = info && info->awardState == DanAwardState::Claimed;
    TaskController::get().openAwardView(
        {.awards = PropsController::createBaseItemVos(contest().getFirstAwards(dan.key())),
         .title = lang(kFirstAward, lang(dan->name)),
         .button = lang(isClaimed ? kClaimed : CommonText::kConfirm),
         .isGray = isClaimed});
}

}  // namespace

void EquityPvpLadder::setUp() {
    // The heights of the layout are kept because onMoved() works out each cloud's place from them
    // and the scroll offset, not from where the cloud was last.
    for (const Ref<Widget>& cloud : _clouds) _cloudHeights.push_back(cloud->getPositionY());
    _stages->subscribeEvent(WidgetEvent::ContainerMoved, whileAlive([this] { onMoved(); }));
    // A tap on the list ends only the following by the view; the figure climbs on.
    _stages->subscribeEvent(WidgetEvent::Clicked, whileAlive([this] { _followsClimb = false; }));
    onClick(_jump, [this] { returnToStage(1, kJumpSeconds); });
}

void EquityPvpLadder::show() {
    const int dan = contest().getCurDan();
    // A changed dan drops a climb under way, so that the figure is placed on the new stage and its
    // challenge button shows. With the same dan the climb goes on undisturbed.
    if (std::exchange(_dan, dan) != dan) _isClimbing = false;
    const auto table = ConfigManager::getEquityPvpCfg();
    std::vector<Dan> dans(table.begin(), table.end());
    // Reversed, the highest dan is item 0. getStage(), pointOnStage() and returnToStage() all
    // count on this order.
    _stages->setItems(reverseTable(dans), [this](Widget& stage, Dan dan) { fillStage(stage, dan); });
    PropHead::createHead(_jump->find("wt_head"), KingData::get().getHead(), {.scale = kJumpHeadScale});
    // Tried on each showing, since createFigure() leaves the figure null when there is no unit for
    // it.
    if (!_figure) createFigure();
    if (!_isClimbing) placeFigure();
    // Not at once: the list has yet to take its size on the first opening.
    getRoot()->runAction(act::sequence(act::delay(kReturnDelay), act::call(whileAlive([this] {
                                           // Asked again after the delay, as climb() may have
                                           // begun meanwhile and a jump of the list would disturb
                                           // it.
                                           if (!_isClimbing) returnToStage(0, 0);
                                       }))));
}

void EquityPvpLadder::close() {
    // Drops the delayed return that show() may have left waiting.
    getRoot()->stopAllActions();
    removeFigure();
    _isClimbing = false;
    _stages->setItemCount(0);
}

void EquityPvpLadder::update(double delta) {
    driftClouds(delta);
    // Comes before followClimb(), which then reads the figure's position after this frame's
    // update.
    if (_figure) _figure->update(delta);
    if (_isClimbing) followClimb(delta);
}

// The stages.

Ref<Widget> EquityPvpLadder::getStage(int dan) const {
    // Dan ids have to run from 1 without gaps: of nine stages, dan 9 is item 0 and dan 1 is item
    // 8.
    return _stages->getItem(_stages->getItemCount() - dan);
}

void EquityPvpLadder::fillStage(Widget& stage, Dan dan) {
    // May be null; the stage then shows 0 players.
    const EquityDan* info = contest().getDanInfo(dan.key());
    // A higher dan is drawn over the one below it, whatever the order in which the list creates
    // its items.
    stage.setZOrder(dan.key());
    stage.find("wt_effect")->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/step_{}", sceneryOf(*dan))));
    stage.find<Label>("lab_danName")->setText(lang(dan->name));
    stage.find<Label>("lab_score")->setText(fmt::format("{}~{}", dan->dan_exp, dan->max_score));
    stage.find<Label>("lab_rankTitle")->setText(lang(kPlayers));
    stage.find<Label>("lab_rankNum")->setText(info ? info->playerNum : 0);
    onClick(stage.find("img_showRank"),
            [id = dan.key()] { EquityPVPController::get().reqEquityCompetitionDanInfo(id); });
    stage.find("wt_awardBox")->setVisible(dan.key() > 1);
    showAwardBox(stage.find("wt_awardBox"), dan);

    const bool isOwn = dan.key() == _dan;
    const Ref<Widget> challenge = stage.find("btn_challenge");
    // Hidden during a climb, until endClimb() shows it on arrival.
    challenge->setVisible(isOwn && !_isClimbing);
    if (isOwn) Game().UIEffect.addSpineRo(*challenge->find("wt_light"), kChallengeLight, {.loop = true});
    onClick(challenge, [this] { _onChallenge(); });
    showFlags(stage, dan);
    showGates(stage, dan);
}

void EquityPvpLadder::showAwardBox(const Ref<Widget>& holder, Dan dan) {
    const EquityDan* info = contest().getDanInfo(dan.key());
    // Without info the box stays shut and can only be looked into.
    const DanAwardState state = info ? info->awardState : DanAwardState::NotReached;
    // Holds the box weakly, so that the callback does not itself keep it alive. The preview set
    // here reads the award state at the moment of the tap, and so follows the answer once it has
    // come.
    const auto claim = [holder = WeakRef<Widget>(holder), dan] {
        EquityPVPController::get().reqEquityCompetitionDanAward(dan.key());
        // It stands open at once; the answer only changes what is known.
        if (const Ref<Widget> box = holder.lock())
            showMilestoneBox(box, {.state = ITEM_AWARD_STATE::Got,
                                   .onLook = detached([dan] { previewAwards(dan); }),
                                   .look = {"expBigBox.png", "expBigBoxopen.png"}});
    };
    showMilestoneBox(holder, {.state = state == DanAwardState::Claimable ? ITEM_AWARD_STATE::CanGet
                                       : state == DanAwardState::Claimed ? ITEM_AWARD_STATE::Got
                                                                         : ITEM_AWARD_STATE::NotGet,
                              .onClaim = detached(claim),
                              .onLook = detached([dan] { previewAwards(dan); }),
                              .look = {"expBigBox.png", "expBigBoxopen.png", kBoxGlowScale}});
}

void EquityPvpLadder::showFlags(Widget& stage, Dan dan) {
    constexpr int kWideScenery = 3;
    constexpr double kFromMiddle = 230, kFromWideMiddle = 250;
    const double middle = stage.getWidth() / 2;
    const double distance = sceneryOf(*dan) == kWideScenery ? kFromWideMiddle : kFromMiddle;
    // Flags alternate, the first to the left. On a stage 640 wide they stand at 90 and 550, or at
    // 70 and 570 in scenery 3, which is step 6.
    for (int place = 0; const Ref<Widget>& flag : stage.findNumbered("wt_flag")) {
        flag->setPositionX(middle + (place++ % 2 == 0 ? -distance : distance));
        Game().UIEffect.addSpineRo(*flag, kFlag, {.loop = true});
    }
}

// Draws the two standing gates only; wt_climbGate belongs to climb(), followClimb() and
// endClimb().
void EquityPvpLadder::showGates(Widget& stage, Dan dan) {
    const Gates gates = gatesOf(dan, _dan);
    const auto showGate = [&](std::string_view place, bool isShown) {
        if (isShown) Game().UIEffect.addSpineRo(*stage.find(place), gateOf(*dan), {.action = gates.action});
    };
    showGate("wt_upperGate", gates.upper);
    showGate("wt_lowerGate", gates.lower);
}

// The player's figure.

Vec2 EquityPvpLadder::pointOnStage(Vec2 point) const {
    // Counts the player's own stage as well, to reach its lower edge. With nine stages and dan 3
    // this is 7, so y starts at 9 - 7 = 2 stage heights from the bottom, just above dans 1 and 2.
    const double stagesAbove = _stages->getItemCount() - _dan + 1;
    // A wide display has room on both sides.
    const Size inner = _stages->getInnerSize(), stage = _stages->getItemSize();
    return point + Vec2((inner.width - stage.width) / 2, inner.height - stagesAbove * stage.height);
}

void EquityPvpLadder::createFigure() {
    const Ref<HeroBattleVo> unit = WalkingFigure::createPlayerUnit();
    // The figure may thus be missing for good, so whatever uses it has to check for null first.
    if (!unit) return;
    _figure = make<ExcursionPlayerSo>(unit);
    _figure->createRoInUI(_stages->getContainer(), kFigureOrder);
    _figure->getNode()->setScale(kFigureScale);
    _figure->show();
}

void EquityPvpLadder::removeFigure() {
    // The field is null before the figure is destroyed, so nothing called on the way can reach it,
    // and a second call does nothing.
    if (_figure) std::exchange(_figure, nullptr)->destroyRo();
}

void EquityPvpLadder::renewFigure() {
    // Removed before endClimb(), which would otherwise set the old figure walking. The new one
    // starts on the stage even if the old one was halfway up.
    removeFigure();
    endClimb();
    createFigure();
    placeFigure();
}

void EquityPvpLadder::placeFigure() {
    if (!_figure) return;
    _figure->setPosition(pointOnStage({kWalkFrom, kGround}));
    walk();
}

void EquityPvpLadder::walk() {
    const Vec2 left = pointOnStage({kWalkFrom, kGround}), right = pointOnStage({kWalkTo, kGround});
    const double x = _figure->getNodePosition().x;
    // He heads for the edge on the other side of the middle, which is at 335. Placed at 200 he
    // goes right, 270 units in 4.5 seconds; arriving from a climb at 340 he goes left.
    const bool goesRight = x < (left.x + right.x) / 2;
    const Vec2 target = goesRight ? right : left;
    _figure->move({target}, {.secondsPerStep = std::abs(target.x - x) / kSpeed,
                             .onDone = whileAlive([this, goesRight] { rest(!goesRight); })});
}

/// He turns at the edge, and stands a moment.
void EquityPvpLadder::rest(bool facesRight) {
    Node& node = *_figure->getNode();
    // A negative scale mirrors him. The size has to be part of it, since this replaces the
    // horizontal scale set in createFigure().
    node.setScaleX(facesRight ? kFigureScale : -kFigureScale);
    node.runAction(act::sequence(act::delay(kRestSeconds), act::call(whileAlive([this] {
                                     if (_figure) walk();
                                 }))));
}

void EquityPvpLadder::climb() {
    constexpr int kTopDan = 9;
    const Ref<Widget> stage = getStage(_dan);
    // Returns before any flag is set, because without a figure no arrival would come to clear it.
    if (!stage || !_figure) return;
    _isClimbing = _followsClimb = true;
    _hasPassedGate = false;
    stage->find("btn_challenge")->setVisible(false);
    Game().UIEffect.addSpineRo(*stage->find("wt_climbGate"), gateOf(*ConfigManager::getEquityPvpCfg(_dan)),
                               {.loop = true});
    // The stage below may be out of view, and the climb then goes on without its gate opening.
    if (const Ref<Widget> below = getStage(_dan - 1))
        Game().UIEffect.addSpineRo(*below->find("wt_upperGate"), gateOf(*ConfigManager::getEquityPvpCfg(_dan - 1)),
                                   {.action = kOpens});

    // The start lies below the lower edge of his own stage. With a stage 400 high it is at -350,
    // or -330 for the top dan; up to the ground at 160 that is 510 units, or 8.5 seconds.
    const double depth = stage->getHeight() / 2 + (_dan == kTopDan ? kBelowTopStage : kBelowStage);
    const Vec2 start = pointOnStage({kClimbX, -depth}), target = pointOnStage({kClimbX, kGround});
    // Stops a rest still running, whose end would call walk() and turn him away from the climb.
    _figure->getNode()->stopAllActions();
    _figure->setPosition(start);
    _figure->move({target},
                  {.secondsPerStep = (target.y - start.y) / kSpeed, .onDone = whileAlive([this] { endClimb(); })});
}

void EquityPvpLadder::followClimb(double delta) {
    // A list that is already scrolling ends the following for the rest of this climb.
    if (_stages->isScrolling()) _followsClimb = false;
    const auto dan = ConfigManager::getEquityPvpCfg(_dan);
    // Scrolls at the figure's own speed, so he keeps his height on the screen. The top dan is left
    // out, as no stage lies above it to scroll towards.
    if (_followsClimb && dan->next_id != 0) _stages->scrollTo(_stages->getOffset() - Vec2(0, kSpeed * delta));

    const bool passes = _figure && _figure->getNodePosition().y > pointOnStage({0, kGateHeight}).y;
    // The flag is touched only once he has passed, since the first test cuts the second short. The
    // gate's opening therefore starts in a single frame of the climb.
    if (!passes || std::exchange(_hasPassedGate, true)) return;
    if (const Ref<Widget> stage = getStage(_dan))
        Game().UIEffect.addSpineRo(*stage->find("wt_climbGate"), gateOf(*dan), {.action = kOpens});
}

void EquityPvpLadder::endClimb() {
    // Called on arrival and from renewFigure(); without a climb under way it does nothing.
    if (!std::exchange(_isClimbing, false)) return;
    // The figure was followed up to the lower edge, where the bar hides the way to the next challenge.
    if (std::exchange(_followsClimb, false)) returnToStage(0, kArrivalSeconds);
    // If the stage is out of view, fillStage() shows the button when it is next filled, as
    // _isClimbing is already cleared.
    if (const Ref<Widget> stage = getStage(_dan)) {
        stage->find("btn_challenge")->setVisible(true);
        Game().UIEffect.removeSpine(*stage->find("wt_climbGate"), gateOf(*ConfigManager::getEquityPvpCfg(_dan)));
    }
    if (_figure) walk();
}
