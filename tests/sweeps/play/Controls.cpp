/*
 * Lists the controls that a touch might reach, and picks among them by what earlier taps led to. A
 * control's key is hashed from the names on the path to it, so Curiosity knows it again when its
 * widget has been replaced. A round goes look, choose, then noteTap or noteMiss, and the next look
 * settles what the tap was worth.
 */
#include "sweeps/play/Controls.h"

#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"

namespace {

/// How much of a control's appeal passes to the one that leads to it.
constexpr double kInheritance = 0.7;

std::size_t keyBelow(std::size_t parentKey, const Node& node, int ordinal) {
    return (parentKey * 1'000'003 + std::hash<std::string>()(node.getName())) * 31 + ordinal;
}

bool answersTouches(const Widget& widget) {
    if (!widget.isTouchEnabled()) return false;
    return widget.getType() != qx::UIRoot::kType || widget.hasClickHandler();
}

void collect(Node& node, std::size_t key, std::vector<Control>& controls) {
    if (Widget* widget = qx::asWidget(&node); widget && answersTouches(*widget))
        controls.push_back({refOf(*widget), key});
    int ordinal = 0;
    const Node* previous = nullptr;
    for (const Ref<Node>& child : node.getChildren()) {
        // Counts up only over neighbours of one name: row, row, title gives 0, 1, 0. Hidden
        // children count too, so hiding a row leaves the keys of the others alone.
        ordinal = previous && previous->getName() == child->getName() ? ordinal + 1 : 0;
        previous = child.get();
        if (child->isVisible()) collect(*child, keyBelow(key, *child, ordinal), controls);
    }
}

bool coversTheRest(const Widget& screen) {
    const auto* root = dynamic_cast<const qx::UIRoot*>(&screen);
    return root && (root->isMaskEnabled() || (root->isTouchEnabled() && root->isSwallowTouches()));
}

}  // namespace

std::vector<Control> uncoveredControls() {
    std::vector<Control> controls;
    const std::vector<Ref<Widget>> screens = WidgetManager::get().getRootWidget()->getChildWidgets();
    // From the topmost screen down, so the last control lies on the lowest screen reached;
    // RandomPlayer::isHome relies on that.
    for (const Ref<Widget>& screen : screens | std::views::reverse) {
        if (!screen->isVisible()) continue;
        collect(*screen, keyBelow(0, *screen, 0), controls);
        if (coversTheRest(*screen)) break;
    }
    return controls;
}

void Curiosity::look(const std::vector<Control>& controls) {
    double best = 0;
    _seen.clear();
    for (const Control& control : controls) {
        _seen.insert(control.key);
        // Only keys that were absent at the look before the tap count as brought up by it. With
        // none, the promise becomes 0.
        if (_lastTapped && !_seenAtTap.contains(control.key)) best = std::max(best, appeal(control));
    }
    if (_lastTapped) _memories[*std::exchange(_lastTapped, std::nullopt)].promise = best;
}

double Curiosity::appeal(const Control& control) const {
    const auto found = _memories.find(control.key);
    if (found == _memories.end()) return 1;
    const auto& [tries, promise] = found->second;
    // One try leaves 0.1 and two leave 0.04, but a control that last led to an untried one has
    // 0.7.
    return std::max(0.2 / (tries * tries + 1), kInheritance * promise);
}

std::size_t Curiosity::choose(const std::vector<Control>& controls, Random& random) const {
    std::vector<double> sums;
    double sum = 0;
    for (const Control& control : controls) sums.push_back(sum += appeal(control));
    // Appeals of 1, 0.1 and 0.7 add up to 1, 1.1 and 1.8. A fraction of 0.6 then gives 1.08, which
    // falls to index 1.
    return std::ranges::lower_bound(sums, random.fraction() * sum) - sums.begin();
}

void Curiosity::noteTap(const Control& control) {
    ++_memories[control.key].tries;
    _lastTapped = control.key;
    _seenAtTap = _seen;
}
