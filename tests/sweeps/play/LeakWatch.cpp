#include "sweeps/play/LeakWatch.h"

#include <fmt/ranges.h>

#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/Scheduler.h"
#include "platform/engine/TextNode.h"

namespace {

/// A count may settle as features are used for the first time. One that sets this many records is piling up.
constexpr std::size_t kRisesOfALeak = 5;

using Counts = std::map<std::string, std::size_t>;

Counts countByType(const ObjectCensus& census, const std::function<bool(const Object&)>& counts) {
    std::unordered_map<const std::type_info*, std::size_t> byType;
    for (const Object* object : census.objects())
        if (counts(*object)) ++byType[&typeid(*object)];
    Counts byName;
    for (const auto& [type, count] : byType) byName[typeName(*type)] += count;
    return byName;
}

bool any(const Object&) {
    return true;
}

}  // namespace

void LeakWatch::watchClient() {
    _census = std::make_shared<ObjectCensus>();
    _records.clear();
    Context::current().provide(_census);
}

void LeakWatch::checkAtRest() {
    checkNothingIsLeftOfTheGame();
    Counts counts = countByType(*_census, any);
    counts["actions"] = LiveCounts::get().actions();
    counts["listeners"] = EventBus::get().getListenerCount();
    counts["timers"] = TimerManager::get().getTimerCount();
    counts["scheduled calls"] = Scheduler::get().getEntryCount();
    counts["coroutines"] = Game().Async.getCount();
    for (const auto& [kind, count] : counts) {
        Record& record = _records[kind];
        if (count <= record.highest) continue;
        record.rises.push_back(record.highest = count);
        if (record.rises.size() >= kRisesOfALeak)
            ADD_FAILURE() << fmt::format("a leak: {} pile up over the returns to login: {}", kind, record.rises);
    }
}

void LeakWatch::checkNothingIsLeftOfTheGame() const {
    const Counts left = countByType(*_census, [](const Object& object) {
        // A skeleton draws its lettering with nodes that never join the scene.
        if (dynamic_cast<const TextNode*>(&object)) return object.isDestroyed();
        if (const auto* node = dynamic_cast<const Node*>(&object)) return !node->isRunning();
        if (const auto* view = dynamic_cast<const BaseView*>(&object)) return !view->isShow();
        return object.isDestroyed();
    });
    if (!left.empty()) ADD_FAILURE() << fmt::format("a leak: closed, but still in memory at login: {}", left);
}

void LeakWatch::checkNothingIsLeft() const {
    const Counts left = countByType(*_census, any);
    if (!left.empty()) ADD_FAILURE() << fmt::format("a leak: these outlive the client: {}", left);
}
