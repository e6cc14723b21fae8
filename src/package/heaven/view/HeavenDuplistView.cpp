/*
 * Runs the screen of one chapter. loadChapter sets the chapter, draws what the model already holds
 * and requests fresh data; the events then redraw the parts they concern. A redraw of the stages
 * also picks the stage for the side panel, and challenge acts on that stage, by a fight or a
 * sweep. Chests for star awards are drawn apart from the stages. Nearly all methods read _chapter,
 * so it has to be set before them.
 */
#include "package/heaven/view/HeavenDuplistView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/HelpButton.h"
#include "package/common/ScreenPlacement.h"
#include "package/common/TriesRow.h"
#include "package/dup/view/StarConditionRows.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenMap.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenVo.h"
#include "package/heaven/view/HeavenParts.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kStageName{12089}, kHasAllStars{17654};
// Only the label uses it, as the number after the slash.
constexpr int kMostStars = 30;
/// Percent of the bar.
constexpr double kBarPerStar = 3.3;
constexpr std::array kChests{"E51085_QM", "E51086_QM", "E51087_QM"};
/// The general who looks on, in odd chapters and in even ones.
constexpr std::array kBusts{"30503", "105011"};

HeavenModel& model() {
    return HeavenController::get().getModel();
}

StarsMet starsOf(const HeavenDupVo& stage) {
    // Turns a count into flags from the left: 2 stars give true, true, false.
    return {stage.getStar() > 0, stage.getStar() > 1, stage.getStar() > 2};
}

void fillNode(Widget& node, const HeavenDupVo& stage) {
    node.find<Label>("lab_name")->setText(fmt::format("{}-{}", stage.getChapter(), stage.getIndex()));
    showStars(*node.find("wt_stars"), starsOf(stage));
    const Ref<Widget> picture = node.find("img_node");
    // Nodes are filled again at each refresh. The old float is stopped and the picture put back at
    // half height first, or floats would pile up and start from wherever the last one stood.
    picture->stopAllActions();
    picture->setPositionY(node.getHeight() / 2);
    UIUtil::runFloat(picture);
}

void fillTipAward(Widget& row, const ItemCount& award) {
    const Ref<ItemVo> item = PropsController::createBaseItemVo(award);
    PropItem::createItem(row.find("wt_item"), item, {.fit = true});
    row.find<Label>("lab_name")->setText(item->getName());
}

}  // namespace

void HeavenDuplistView::bindAllEvents() {
    onClick("btn_add", [] { HeavenController::get().reqBuy(); });
    // At chapter 1 this passes 0, which loadChapter turns away. The upper end is kept only by
    // hiding btn_right in refresh.
    onClick("btn_left", [this] { loadChapter(_chapter - 1); });
    onClick("btn_right", [this] { loadChapter(_chapter + 1); });
    // Both buttons share one handler, since challenge itself tells a sweep from a fight.
    onClick("btn_fight", &HeavenDuplistView::challenge);
    onClick("btn_sweep", &HeavenDuplistView::challenge);
    bindHelpButton(find("btn_help"), HeavenParts::kHelp);
}

void HeavenDuplistView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HeavenCountChange, &HeavenDuplistView::showCount);
    addGlobalEventHandlers(&HeavenDuplistView::refresh, Event::HeavenServerDataInit, Event::HeavenDupChange);
    addGlobalEventHandler(Event::HeavenAwardChange, [this] { showChests(); });
}

// The map only ever shrinks: an area of 600 for a map of 800 gives 0.75, an area of 1000 gives 1.
void HeavenDuplistView::setUp() {
    // A low screen has less room than the map wants.
    _map->setScale(std::min(1.0, find("wt_mapArea")->getHeight() / _map->getHeight()));
}

std::string HeavenDuplistView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_84_new");
}

void HeavenDuplistView::active(const HeavenChapterArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // The chests are reset before loadChapter, which draws them anew.
    _chests->reset();
    loadChapter(args.chapter);
}

void HeavenDuplistView::loadChapter(int chapter) {
    if (chapter < 1) return;
    _chapter = chapter;
    // The old choice belongs to another chapter. Until showStages chooses again, challenge does
    // nothing.
    _stage = nullptr;
    const HeavenMap& map = HeavenDefine::getMap(chapter);
    for (std::size_t i = 0; i < _nodes.size(); ++i) _nodes[i]->setPosition(map.stages.at(i));
    showChests();
    refresh();
    // Sent last: the screen first shows what the model has, and the events redraw it later.
    HeavenController::get().reqChapter(chapter);
}

void HeavenDuplistView::refresh() {
    showCount();
    find<Label>("lab_title")->setText(HeavenParts::getChapterName(_chapter));
    find("btn_left")->setVisible(_chapter > 1);
    // With chapter 5 as the current one, the button shows in chapter 4 and is gone in chapter 5.
    find("btn_right")->setVisible(_chapter < model().getCurFightingChapter());
    if (const Ref<HeavenVo> chapter = model().getHeavenVo(_chapter)) showStages(*chapter);
}

void HeavenDuplistView::showCount() {
    showTries(*find("wt_tries"), model().getCount(), HeavenDefine::MAX_NUM, model().getBuyCount());
}

// Fills the nodes and finds two stages in one pass: the last open one, where the path ends, and
// the one to choose. The first stage being fought is chosen, or the final stage if none is. As
// each refresh comes through here, it replaces a choice that the player made by hand.
void HeavenDuplistView::showStages(const HeavenVo& chapter) {
    int lastStage = 0;
    Ref<HeavenDupVo> next;
    for (int index = 1; index <= HeavenDefine::DUP_NUM; ++index) {
        const Ref<HeavenDupVo> stage = chapter.getDupVoByIndex(index);
        const Ref<Widget>& node = at(_nodes, index - 1);
        // Set before the check below, so that a node without a stage is hidden too.
        node->setVisible(stage && stage->getIsOpen());
        if (!stage) continue;
        fillNode(*node, *stage);
        // Bound anew at each fill, so that the handler holds the same stage object that choose may
        // store; onStageTap compares the two.
        onClick(node, [this, stage] { onStageTap(stage); });
        if (stage->getIsOpen()) lastStage = index;
        if (!next && (stage->getIsFighting() || index == HeavenDefine::DUP_NUM)) next = stage;
    }
    showPath(lastStage);
    // May be null, if no stage is being fought and the final one is missing; choose then hides the
    // panel.
    choose(next);

    const int stars = chapter.getTotalStarNum();
    find<ProgressBar>("pb_star")->setValue(stars * kBarPerStar);
    find<Label>("lab_star")->setText(fmt::format("{}/{}", stars, kMostStars));
}

void HeavenDuplistView::showPath(int lastStage) {
    const Ref<Widget> path = find("wt_path");
    const Ref<Widget> pattern = find("img_dot");
    // The path is built from nothing each time, or dots of the last drawing would remain under the
    // new ones.
    path->destroyChildren();
    for (const Vec2 place : HeavenDefine::getMap(_chapter).getDots(lastStage)) {
        const Ref<Widget> dot = pattern->clone();
        // Set on each copy, so that the pattern itself may be hidden.
        dot->setVisible(true);
        dot->setPosition(place);
        path->addChild(dot);
    }
}

// A first tap chooses the stage and a second one starts it. A stage with all its stars gives only
// a tip here; it is swept through btn_sweep.
void HeavenDuplistView::onStageTap(const Ref<HeavenDupVo>& stage) {
    if (stage != _stage) return choose(stage);
    if (stage->getHasPerfectPass()) return TipsController::get().showTips(kHasAllStars);
    challenge();
}

/// The panel is filled each time, since the stage may have won stars.
void HeavenDuplistView::choose(const Ref<HeavenDupVo>& stage) {
    _stage = stage;
    // Without a stage the panel is hidden and no node is marked.
    _panel->setVisible(stage != nullptr);
    // Stages count from 1 and nodes from 0: stage 3 marks _nodes[2].
    for (std::size_t i = 0; i < _nodes.size(); ++i)
        _nodes[i]->find("img_choose")->setVisible(stage && stage->getIndex() == static_cast<int>(i) + 1);
    if (stage) showStage(*stage);
}

void HeavenDuplistView::showStage(const HeavenDupVo& stage) {
    // The remainder is the index: chapter 2 takes the first bust and chapter 3 the second.
    find("img_bust")->setPicture(PathUtil::getHeroBustPath(at(kBusts, stage.getChapter() % 2)));
    find<Label>("lab_stage")->setText(lang(kStageName, stage.getIndex()));
    find<Label>("lab_fight")->setText(stage.getFight());
    find<StateContainer>("sc_award")->setState(stage.getPassed() ? 1 : 0);
    showAwards(find("wt_awards"), stage.getCurShowAwardList());

    const auto conditions = stage.getConditionList();
    StarsMet met{};
    // Whether a condition is met comes from the stage's own record, not from the present line-up.
    for (std::size_t i = 0; i < met.size(); ++i) met[i] = stage.getConditionFinished(conditions[i]);
    showStarConditions(*find("wt_conditions"), conditions, met);
    find("btn_fight")->setVisible(!stage.getHasPerfectPass());
    find("btn_sweep")->setVisible(stage.getHasPerfectPass());
}

void HeavenDuplistView::challenge() {
    if (!_stage) return;
    // The stage is copied into the callback, because a refresh may change _stage while the
    // formation screen is open. Whether it is a sweep is read when the request is sent.
    const Callback<> start = detached([stage = _stage] {
        HeavenController::get().reqChallenge(stage->getChapter(), stage->getDupId(), stage->getHasPerfectPass());
    });
    // A sweep needs no line-up, so it skips the formation screen.
    if (_stage->getHasPerfectPass()) return start();
    // The flag that the formation screen hands back is ignored: the request goes out with either
    // value.
    FormationController::get().openFormationView2(Formation_Tab_Type::Heaven, detached([start](bool) { start(); }));
}

void HeavenDuplistView::showChests() {
    const Ref<HeavenVo> chapter = model().getHeavenVo(_chapter);
    // Places count from 1, as in the widget names, so place 1 takes kChests[0]. While the chapter
    // or its award is unknown, the box keeps the default state of Milestone.
    for (int place = 1; place <= HeavenDefine::kStarAwards; ++place) {
        const auto* award = chapter ? findValue(chapter->getProgressAwardList(), place) : nullptr;
        const auto claim = [chapter = _chapter, place] { HeavenController::get().reqGetStarAward(chapter, place); };
        Milestone box{.onClaim = detached(claim), .onLook = whileAlive([this, place] { showAwardTip(place); })};
        if (award) box.state = award->state;
        _chests->show(find(fmt::format("wt_box{}", place)), at(kChests, place - 1), box);
    }
}

// The award is looked up at the tap rather than kept from the drawing, so the tip follows the
// model. Without an award no tip opens.
void HeavenDuplistView::showAwardTip(int place) {
    const Ref<HeavenVo> chapter = model().getHeavenVo(_chapter);
    const auto* award = chapter ? findValue(chapter->getProgressAwardList(), place) : nullptr;
    if (!award) return;
    const Ref<Widget> tip = find("wt_tip");
    const auto list = tip->find<List>("lv_tipAwards");
    // The list is made as wide as its content: 3 awards with a template 80 wide give 240.
    list->setWidth(static_cast<double>(award->awards.size()) * list->getItemTemplate()->getWidth());
    list->setItems(award->awards, &fillTipAward, ScrollPosition::Reset);
    // The tip is stacked anew after its list has changed size, and before its width is measured
    // below.
    tip->restack(Fit::Self);
    showPropPanel(tip);
    const Rect box = find(fmt::format("wt_box{}", place))->getScreenRect();
    // Centres the tip over the box: a centre at 300 and a tip 200 wide give a left edge of 200.
    placeInsideScreen(*tip, {box.center().x - tip->getScreenRect().width / 2, box.top()});
}
