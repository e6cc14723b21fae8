/*
 * Works out where every part of a skeleton stands at a given moment. `pose` starts from the set-up
 * pose, turns the action's time into the time of its tracks and applies each track's value;
 * `place` then combines these local poses into transforms in the skeleton's space. Both write into
 * buffers of the caller, and `place` needs the poses that `pose` has filled.
 */
#include "platform/engine/animation/SkeletonData.h"

#include <algorithm>

namespace {

// Maps the share of the way between two keys, from 0 up to 1. At 0.5, In gives 0.25 and Out 0.75.
// Step stays at 0, so the old value holds until the next key's time is reached.
double ease(SkeletonTrack::Curve curve, double t) {
    using enum SkeletonTrack::Curve;
    switch (curve) {
        case Smooth: return t * t * (3 - 2 * t);
        case Linear: return t;
        case In: return t * t;
        case Out: return t * (2 - t);
        case Step: break;
    }
    return 0;
}

void applyKey(PartPose& pose, SkeletonTrack::Property property, double value) {
    using enum SkeletonTrack::Property;
    switch (property) {
        case X: pose.x += value; break;
        case Y: pose.y += value; break;
        case Rotation: pose.rotation += value; break;
        case ScaleX: pose.scaleX *= value; break;
        case ScaleY: pose.scaleY *= value; break;
        case Scale:
            pose.scaleX *= value;
            pose.scaleY *= value;
            break;
        case Alpha: pose.alpha = value; break;
    }
}

}  // namespace

// The text before the first star must begin the name, the text after the last must end it, and the
// pieces between are taken at their first find, which leaves the longest rest. Matched text is
// used up: "ab*ba" does not fit "aba".
bool matchesWildcards(std::string_view pattern, std::string_view name) {
    std::size_t star = pattern.find('*');
    if (star == pattern.npos) return pattern == name;
    if (!name.starts_with(pattern.substr(0, star))) return false;
    name.remove_prefix(star);
    pattern.remove_prefix(star + 1);
    while ((star = pattern.find('*')) != pattern.npos) {
        const std::size_t found = name.find(pattern.substr(0, star));
        if (found == name.npos) return false;
        name.remove_prefix(found + star);
        pattern.remove_prefix(star + 1);
    }
    return name.ends_with(pattern);
}

double SkeletonTrack::valueAt(double time) const {
    // This is the first key later than `time`. Where two keys share a time the later one therefore
    // counts, and the division below never meets a gap of 0.
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (next == keys.begin()) return next->value;
    const Key& last = *std::prev(next);
    if (next == keys.end()) return last.value;
    return last.value + (next->value - last.value) * ease(next->curve, (time - last.time) / (next->time - last.time));
}

SkeletonAction SkeletonAction::onBeats(std::vector<double> times) const {
    SkeletonAction action = *this;
    // With beats at 1 and 3, a pass of 0.8 and a blow at 0.5, the whole lasts 3 + 0.8 - 0.5 = 3.3.
    action.duration = times.back() + passDuration - lands;
    action.beats = std::move(times);
    return action;
}

double SkeletonAction::passTime(double time) const {
    if (beats.empty()) return time;
    if (windsUp && time < beats.front()) return lands * time / beats.front();
    // The next pass takes over when it is due, but leaves the last one at least half of the way between their beats.
    std::size_t pass = 0;
    // With beats at 1 and 1.4 and a blow at 0.5, the second pass is due at 0.9 but waits until
    // 1.2, then starts at track time 0.3.
    while (pass + 1 < beats.size() && time >= std::max(beats[pass + 1] - lands, (beats[pass] + beats[pass + 1]) / 2))
        ++pass;
    return lands + time - beats[pass];
}

const SkeletonAction* SkeletonData::findAction(std::string_view name) const {
    if (const auto found = actions.find(name); found != actions.end()) return &found->second;
    for (const auto& [pattern, action] : aliases)
        if (matchesWildcards(pattern, name)) return &actions.at(action);
    return nullptr;
}

void SkeletonData::pose(std::vector<PartPose>& poses, const SkeletonAction* action, double time) const {
    poses.resize(parts.size());
    std::ranges::transform(parts, poses.begin(), &Part::setup);
    if (!action) return;
    time = action->passTime(time);
    if (hiddenWhenStopped && (time < 0 || time > action->passDuration)) {
        for (PartPose& pose : poses) pose.alpha = 0;
        return;
    }
    for (const SkeletonTrack& track : action->tracks) {
        // A pass of 1 with a lead of 0.3 reads time 0.9 as 0.2. Tracks without a lead are not
        // wrapped, so they rest on their last key at the end.
        const bool leads = track.lead > 0 && action->passDuration > 0;
        const double trackTime = leads ? std::fmod(time + track.lead, action->passDuration) : time;
        applyKey(poses[track.part], track.property, track.valueAt(trackTime));
    }
}

void SkeletonData::place(std::vector<Placement>& placements, const std::vector<PartPose>& poses) const {
    placements.resize(parts.size());
    for (std::size_t i = 0; i < parts.size(); ++i) {
        const PartPose& own = poses[i];
        // One walk is enough because a parent has a lower index than its children. Alpha is
        // inherited too: 0.5 within 0.5 gives 0.25.
        const Placement parent = parts[i].parent ? placements[*parts[i].parent] : Placement{};
        placements[i] = {parent.transform * Transform::of({own.x, own.y}, own.rotation, {own.scaleX, own.scaleY}),
                         parent.alpha * clampFinite(own.alpha, 0, 1)};
    }
}
