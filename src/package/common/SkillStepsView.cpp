/*
 * Draws one job's skill at a time, with its steps, attributes, cost and state. Choosing a tab
 * fetches the skill into `_skill`, and `redraw` paints everything from it; a subclass calls that
 * again when the skill has been raised. A change of holdings touches only the state and the red
 * dots. A press is remembered in `_pressedAt`, so that a later redraw can tell whether it
 * completed a level.
 */
#include "package/common/SkillStepsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/Holdings.h"
#include "platform/engine/Action.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr auto kStepDone = "E10032_QM", kLevelDone = "E10033_QM";
constexpr double kBreathSeconds = 1, kBreathScale = 1.1;

// The values are the state numbers of "sc_state", so their order has to match the layout.
enum Face { Raise, Short, Top };

}  // namespace

void SkillStepsView::bindFrameEvents() {
    onClick("btn_upLvl", &SkillStepsView::onUpgrade);
    // The tab is read at the click, so one binding serves all jobs.
    bindEvent(find("rlab_reset"), WidgetEvent::ElementClicked, [this] { openReset(kSkillJobs.at(_tab).type); });
    for (const Ref<Widget>& step : _steps)
        step->find("img_next")
            ->runAction(act::repeatForever(
                act::sequence(act::scaleTo(kBreathSeconds, kBreathScale), act::scaleTo(kBreathSeconds, 1))));
}

void SkillStepsView::addFrameEventHandlers() {
    // The cost follows by itself.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        // Holdings may change before a tab has given a skill.
        if (_skill) showState(*_skill);
        refreshRedDots();
    });
}

void SkillStepsView::active() {
    _tabs->show({.titles = mapped(kSkillJobs, [](const SkillJob& job) { return lang(job.name); }),
                 .onChosen = whileAlive([this](int index) { chooseTab(index); })});
    refreshRedDots();
}

void SkillStepsView::deactiveFrame() {
    for (const Ref<Widget>& step : _steps) Game().UIEffect.removeSpine(*step, kStepDone);
    Game().UIEffect.removeSpine(*find("wt_skill"), kLevelDone);
}

void SkillStepsView::chooseTab(int index) {
    _tab = index;
    const JOB job = kSkillJobs.at(index).type;
    _skill = getSkill(job);
    // The remembered level belongs to the skill of the other tab; compared with this one it could
    // set off the effect wrongly.
    _pressedAt.reset();
    // A job without a skill closes the screen, so the methods below that use `_skill` unchecked
    // run only with one.
    if (!_skill) return close();
    redraw();
}

void SkillStepsView::redraw() {
    if (!_skill) return;
    markSeen(kSkillJobs.at(_tab).type);  // an update may have made it new again
    refreshSteps();
    refreshAttrs();
    // At the highest level there is no next cost, and the slot gets an empty list.
    _cost->show(_skill->getIsMaxLvl() ? ItemCounts()
                                      : mapped(_skill->getSkillUpLvlNeedItemList(), [](const GuildSkillVo::Cost& cost) {
                                            return ItemCount{cost.tid, cost.num};
                                        }));
    showState(*_skill);
}

void SkillStepsView::refreshSteps() {
    const bool isAtTop = _skill->getIsMaxLvl();
    const int done = _skill->getSkillIndex(), next = _skill->getNextSkillLvl();
    // With 2 steps done, pictures 0 and 1 are in colour, 2 is grey with its breathing mark, and
    // the rest are grey. At the top all are in colour and none is marked.
    for (int index = 0; index < std::ssize(_steps); ++index) {
        const Ref<Widget>& step = _steps[index];
        const Ref<Widget> icon = step->find("img_icon");
        icon->setPicture(getStepPicture(*_skill, index));
        icon->setGray(!isAtTop && index >= done);
        step->find<Label>("lab_lv")->setText(next);
        step->find("img_next")->setVisible(!isAtTop && index == done);
    }
    // A press at level 4 that only completes a step leaves the level at 4 and the memory in place.
    // Once a redraw finds level 5, the effect plays, once.
    if (_pressedAt && *_pressedAt < _skill->getSkillLvl()) {
        Game().UIEffect.addSpineRo(*find("wt_skill"), kLevelDone);
        _pressedAt.reset();
    }

    find<Label>("lab_skillName")
        ->setText(lang(getSkillName(_tab), next, fmt::format("{}/{}", next, _skill->getMaxLvl())));
    const auto gain = find<RichLabel>("rlab_next");
    gain->setVisible(!isAtTop);
    if (!isAtTop)
        gain->setText(fmt::format("{} {}", getAttrName(_skill->getNextSkillIndexAttrID()),
                                  ColorUtil::getColorTxt(attrGainText(_skill->getNextGain()), "#67de45")));
    // At level 0 there is nothing to reset yet.
    find("rlab_reset")->setVisible(_skill->getServerSkillLvl() > 0);
}

void SkillStepsView::refreshAttrs() {
    // The callback holds its own reference to the skill, so it doesn't depend on `_skill`, which
    // another tab replaces.
    find<List>("pgv_attrs")->setItems(_skill->getSkillAttrList(), [skill = _skill](Widget& row, AttrId attr) {
        showAttrRow(row, attr, setAttrPercentStr(attr, skill->getAttrValueList()[attr], true));
    });
}

void SkillStepsView::showState(const GuildSkillVo& skill) {
    using UpState = GuildSkillVo::UpState;
    const UpState state = skill.getUpLvlState();
    // Every state other than the two named shows the button.
    find<StateContainer>("sc_state")
        ->setState(state == UpState::LacksItems ? Short
                   : state == UpState::Top      ? Top
                                                : Raise);
}

void SkillStepsView::refreshRedDots() {
    for (int tab = 0; const SkillJob& job : kSkillJobs) {
        const Ref<GuildSkillVo> skill = getSkill(job.type);
        // The counter moves on for a job without a skill too, which keeps the dots in line with
        // the tabs.
        _tabs->setRedDot(tab++, skill && skill->hasRedDot());
    }
}

void SkillStepsView::onUpgrade() {
    // When nothing was sent, neither the level is remembered nor an effect played.
    if (!upgrade(*_skill)) return;
    _pressedAt = _skill->getSkillLvl();
    // The step's effect plays at the press, on the picture at the current index; an index without
    // a picture is skipped.
    if (const Ref<Widget>* step = tryAt(_steps, _skill->getSkillIndex())) Game().UIEffect.addSpineRo(**step, kStepDone);
}
