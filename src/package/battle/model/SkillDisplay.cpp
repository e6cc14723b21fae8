/*
 * Finds, loads and keeps skill displays, and sums up their hits and effects. A request passes from
 * load to the file search, then through the content cache to the reader. Results stay in _loaded,
 * failures included.
 */
#include "package/battle/model/SkillDisplay.h"

#include "base/ContentCache.h"
#include "base/Json.h"
#include "base/Log.h"
#include "base/Ranges.h"
#include "platform/device/FileUtils.h"

namespace {

/// A display of the game's own hides the sample of the same id.
std::optional<std::string> findDisplayFile(int id) {
    for (const char* subfolder : {"", "samples/"}) {
        std::string name = fmt::format("{}/{}{}", SkillDisplays::kFolder, subfolder, SkillDisplays::getFileName(id));
        if (FileUtils::get().isFileExist(name)) return name;
    }
    return std::nullopt;
}

Ref<const SkillDisplay> parseDisplayFile(int id) {
    const std::optional<std::string> name = findDisplayFile(id);
    require(name, "has no skill display: {}", id);
    const FileUtils& files = FileUtils::get();
    // The name goes along as the source, so a reading error begins with the file it came from.
    return ContentCache::get().load<SkillDisplay>(
        files.resolve(*name)->string(), [&] { return readSkillDisplay(Json::parse(files.read(*name), *name), *name); });
}

}  // namespace

// Hit 1 reads index 0, and a hit past the end gives 0.
double SkillAction::getHitedBackDis(int hit) const {
    return atOr(hitBacks, hit - 1);
}

int SkillAction::getScreenShakeType(int hit) const {
    return atOr(shakes, hit - 1);
}

int SkillDisplay::getHitCount() const {
    return sumOf(actions, [](const SkillAction& action) { return static_cast<int>(action.hitTimes.size()); });
}

// Starting at 0 means that a negative time, which stands for the middle, never counts.
double SkillDisplay::getLastHitTime() const {
    double last = 0;
    for (const SkillAction& action : actions)
        if (!action.hitTimes.empty()) last = std::max(last, action.hitTimes.back());
    return last;
}

std::vector<std::string> SkillDisplay::getEffectNames() const {
    std::vector<std::string> names = mapped(actions, &SkillAction::effectName);
    appendAll(names, mapped(startEffects, &SkillStartEffect::effectName));
    appendAll(names, mapped(actions, &SkillAction::hitEffect));
    std::erase(names, "");
    return names;
}

std::string SkillDisplays::getFileName(int id) {
    return fmt::format("skill_display_{}.json", id);
}

bool SkillDisplays::exists(int id) {
    return findDisplayFile(id).has_value();
}

Ref<const SkillDisplay> SkillDisplays::load(int id) {
    if (id == 0) id = kDefaultId;
    // A std::map keeps references valid while others are inserted, so the nested load below cannot
    // disturb this one.
    Ref<const SkillDisplay>& display = _loaded[id];
    // The fallback is stored under the failed id, so that file is not tried again. A broken
    // default becomes an empty display, which ends the recursion.
    if (!display && !guard([&] { display = parseDisplayFile(id); }))
        display = id == kDefaultId ? make<const SkillDisplay>() : load(kDefaultId);
    return display;
}
