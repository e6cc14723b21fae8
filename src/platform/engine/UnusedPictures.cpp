/*
 * Notes since when each held picture has been unused, and drops the longest unused while they
 * exceed the budget. The looks are spaced by `kLookInterval`, though time is added in every call.
 */
#include "platform/engine/UnusedPictures.h"

namespace {

constexpr double kLookInterval = 1;

}  // namespace

void UnusedPictures::release(PathMap<Ref<Texture>>& textures, double seconds) {
    _time += seconds;
    if (_time < _nextLook) return;
    _nextLook = _time + kLookInterval;

    std::size_t bytes = 0;
    std::vector<std::pair<double, std::string_view>> old;
    for (const auto& [path, texture] : textures) {
        // Someone besides the map holds it, so its waiting time starts afresh when it is next
        // unused.
        if (texture.shared().use_count() > 1) {
            _unusedSince.erase(path);
            continue;
        }
        bytes += texture->getMemoryBytes();
        // `try_emplace` keeps the time of an earlier look.
        const double since = _unusedSince.try_emplace(path, _time).first->second;
        if (_time - since >= kLeastSecondsKept) old.emplace_back(since, path);
    }
    std::ranges::sort(old);
    for (const auto& [since, path] : old) {
        // Pictures too recent to go count towards the bytes as well, so the budget may stay
        // exceeded once `old` is used up.
        if (bytes <= kMostBytes) return;
        const auto texture = textures.find(path);
        bytes -= texture->second->getMemoryBytes();
        // The key belongs to the map's entry, so the entry must go last.
        _unusedSince.erase(texture->first);
        textures.erase(texture);
    }
}
