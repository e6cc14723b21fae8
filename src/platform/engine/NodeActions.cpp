/*
 * Runs a node's actions and decides when the node needs a frame call. Starting an action or
 * enabling updates enters the node in the director's list, and `tick` then advances each action
 * before calling `update`. While `tick` walks the list, stopping leaves nulls and starting
 * appends, so its indices stay good.
 */
#include "base/Clock.h"
#include "platform/engine/Action.h"
#include "platform/engine/Director.h"
#include "platform/engine/Node.h"

Ref<Action> Node::runAction(Ref<Action> action, int tag) {
    // An action already on this node starts over; one still running after this belongs to another
    // node.
    stopAction(action);
    require(!action->_running, "the action is already running on another node");
    if (isDestroyed()) return action;
    action->_running = true;
    action->_elapsed = 0;
    action->_tag = tag;
    ++action->_run;
    action->start(*this);
    _actions.push_back(action);
    requestTicks();
    return action;
}

void Node::stopAction(const Ref<Action>& action) {
    const auto found = std::find(_actions.begin(), _actions.end(), action);
    if (!action || found == _actions.end()) return;
    // The argument may be the very element that is emptied here, so only this copy is used from
    // now on.
    const Ref<Action> stopped = std::exchange(*found, nullptr);
    stopped->_running = false;
    if (!_steppingActions) _actions.erase(found);
}

void Node::stopActionByTag(int tag) {
    while (const Ref<Action> action = getActionByTag(tag)) stopAction(action);
}

// While actions are being stepped, as many nulls take their place, so that `tick` can finish its
// count.
void Node::stopAllActions() {
    // Released last: an action's callback may be all that keeps this node alive.
    const auto stopped = std::exchange(_actions, std::vector<Ref<Action>>(_steppingActions ? _actions.size() : 0));
    for (const Ref<Action>& action : stopped)
        if (action) action->_running = false;
}

Ref<Action> Node::getActionByTag(int tag) const {
    for (const Ref<Action>& action : _actions)
        if (action && action->_tag == tag) return action;
    return nullptr;
}

int Node::getNumberOfRunningActions() const {
    return int(std::ranges::count_if(_actions, [](const Ref<Action>& action) { return bool(action); }));
}

void Node::setUpdateEnabled(bool enabled) {
    _updateEnabled = enabled && !isDestroyed();
    requestTicks();
}

void Node::requestTicks() {
    // The flag keeps a node from being listed twice.
    if (_ticking || !needsTick()) return;
    _director->_tickingNodes.emplace_back(refOf(*this));
    _ticking = true;
}

void Node::tick(double dt) {
    _steppingActions = true;
    // The count is fixed beforehand, so an action started by another one waits for the next frame.
    for (std::size_t i = 0, count = _actions.size(); i < count && _director; ++i) {
        const Ref<Action> action = _actions[i];
        if (!action) continue;
        action->_elapsed += dt;
        const bool ends = action->_elapsed >= action->_duration - kTimeTolerance;
        const Action::Step step(*this, *action);
        // The last step gets the exact duration: at length 1, an elapsed 1.15 still seeks 1.
        const bool ran = guard([&] { action->seek(step, ends ? action->_duration : action->_elapsed); });
        // An action that threw is stopped too, or it would fail again every frame.
        if ((ends || !ran) && !step.isCancelled()) stopAction(action);
    }
    _steppingActions = false;
    std::erase(_actions, nullptr);
    if (_updateEnabled && _director) guard([&] { update(dt); });
}
