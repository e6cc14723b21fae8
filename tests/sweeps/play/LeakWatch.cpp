/*
 * Counts a client's live objects and fails the test when some outlast their use. The census goes
 * into the context before the client starts. At each return to login, leftovers of closed things
 * are reported at once, while the other counts are held against their highest so far; after the
 * end, nothing at all may be left. The caller must first drop its own references and empty the
 * caches, or these count as well.
 */
#include "sweeps/play/LeakWatch.h"

#include <fmt/ranges.h>

#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Scheduler.h"
#include "platform/engine/TextNode.h"
#include "platform/engine/audio/AudioPlayerManager.h"

namespace {

/// Which pictures are still cached depends on where the player has been.
constexpr std::size_t kRisesOfTextures = 4;

using Counts = std::map<std::string, std::size_t>;

Counts countByType(const ObjectCensus& census, const std::function<bool(const Object&)>& counts) {
    std::unordered_map<const std::type_info*, std::size_t> byType;
    for (const Object* object : census.objects())
        if (counts(*object)) ++byType[&typeid(*object)];
    Counts byName;
    // Adds up rather than assigns, as several type_info objects may yield the same name.
    for (const auto& [type, count] : byType) byName[typeName(*type)] += count;
    return byName;
}

bool any(const Object&) {
    return true;
}

}  // namespace

void LeakWatch::watchClient() {
    // A share is kept here too, so that the census can still be read once the client is gone.
    _census = std::make_shared<ObjectCensus>();
    _records.clear();
    Context::current().provide(_census);
}

void LeakWatch::checkAtRest() {
    checkNothingIsLeftOfTheGame();
    for (const auto& [type, count] : countByType(*_census, any))
        watch(type, count, type == "Texture" ? kRisesOfTextures : 0);
    watch("actions", LiveCounts::get().actions());
    watch("listeners", EventBus::get().getListenerCount());
    watch("timers", TimerManager::get().getTimerCount());
    // These join the scheduler for good when they are first used, which with the sound switched off can be late.
    AudioPlayerManager::get().playSound("silence");
    LoaderPool::get().enqueue(0, {});
    watch("scheduled calls", Scheduler::get().getEntryCount());
    watch("coroutines", Game().Async.getCount());
}

void LeakWatch::watch(const std::string& kind, std::size_t count, std::size_t allowedRises) {
    std::vector<std::size_t>& records = _records[kind];
    // Only a new high is recorded, and the first count is the baseline. With no rises allowed,
    // counts of 10, 10 and 11 fail at 11; textures fail at their sixth record.
    if (!records.empty() && count <= records.back()) return;
    records.push_back(count);
    if (records.size() > allowedRises + 1)
        ADD_FAILURE() << fmt::format("a leak: {} pile up over the returns to login: {}", kind, records);
}

void LeakWatch::checkNothingIsLeftOfTheGame() const {
    const Counts left = countByType(*_census, [](const Object& object) {
        // A skeleton draws its lettering with nodes that never join the scene.
        if (dynamic_cast<const TextNode*>(&object)) return object.isDestroyed();
        // A node or a view need not be destroyed to be reported: being out of the scene, or not
        // shown, is enough. Text nodes have to be sorted out before this test.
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
