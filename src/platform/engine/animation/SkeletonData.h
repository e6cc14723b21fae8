#pragma once

#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "platform/engine/Transform.h"

class Json;

/// Where a bone or slot stands within its parent bone.
struct PartPose {
    double x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, alpha = 1;
};

/// One property of one part over the time of an action.
struct SkeletonTrack {
    enum class Property { X, Y, Rotation, ScaleX, ScaleY, Scale, Alpha };
    enum class Curve { Smooth, Linear, In, Out, Step };
    struct Key {
        double time = 0, value = 0;
        /// The way from the key before to this one.
        Curve curve = Curve::Smooth;
    };

    double valueAt(double time) const;

    std::size_t part = 0;
    Property property = Property::X;
    /// How far ahead of the action's time this track runs, wrapping round at its end.
    double lead = 0;
    /// Never empty, and in the order of time.
    std::vector<Key> keys;
};

struct SkeletonAction {
    /// The same action played once for each of those times, so that it lands on it. They rise and are above 0.
    SkeletonAction onBeats(std::vector<double> times) const;
    /// The time of the tracks. Outside 0 to `passDuration` while the action waits for a beat.
    double passTime(double time) const;

    double duration = 0;
    /// The length of the tracks; `duration` unless there are beats.
    double passDuration = 0;
    /// The moment of its blow within a pass.
    double lands = 0;
    /// It fills the wait for its first beat by winding up more slowly.
    bool windsUp = false;
    std::vector<double> beats;
    std::vector<SkeletonTrack> tracks;
};

/// Names, or patterns in which `*` stands for anything, each with the action that answers for it. The first match wins.
using ActionAliases = std::vector<std::pair<std::string, std::string>>;
using SkeletonVariables = std::map<std::string, std::string, std::less<>>;

/// A parsed ".skel" file; docs/animation.md tells the format.
struct SkeletonData {
    /// A bone or a slot. A parent comes before its children.
    struct Part {
        std::optional<std::size_t> parent;
        PartPose setup;
        bool isSlot = false;
    };
    /// What a part shows. Its texts may name variables in braces.
    struct Slot {
        std::size_t part = 0;
        std::string picture, text, color, outline;
        /// Where the picture lies around the part's origin; without one it is centred at its own size.
        std::optional<Rect> box;
        double fontSize = 24;
        bool additive = false;
    };
    /// A part's place in the skeleton's space.
    struct Placement {
        Transform transform;
        double alpha = 1;
    };

    /// Throws an error that begins with `source` and names the bad member.
    static SkeletonData parse(std::string_view text, std::string_view source);
    static ActionAliases parseAliases(const Json& json);

    /// By its own name or an alias; null when there is none.
    const SkeletonAction* findAction(std::string_view name) const;
    /// The set-up pose, changed by the action at that time if one is given.
    void pose(std::vector<PartPose>& poses, const SkeletonAction* action, double time) const;
    void place(std::vector<Placement>& placements, const std::vector<PartPose>& poses) const;

    std::vector<Part> parts;
    /// Bottom to top.
    std::vector<Slot> slots;
    std::map<std::string, SkeletonAction, std::less<>> actions;
    ActionAliases aliases;
    /// Named choices, of which an animation's id picks one each. A choice sets one or more variables.
    std::vector<std::pair<std::string, std::vector<SkeletonVariables>>> choices;
    std::string pictureFolder;
    bool hiddenWhenStopped = false;
};

/// Whether a name fits a pattern in which `*` stands for any run of characters.
bool matchesWildcards(std::string_view pattern, std::string_view name);
