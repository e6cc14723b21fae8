/*
 * Turns the text of a skeleton file into `SkeletonData`. The text is first read into records,
 * whose sections stay raw JSON; `Parser` then goes through them in a fixed order, since slots
 * refer to bones and tracks refer to both. Names are resolved to part indices on the way, so the
 * result needs no lookup by part name. The parser also notes which member it is reading, and
 * `SkeletonData::parse` puts that place in front of an error.
 */
#include <algorithm>
#include <span>

#include "base/Error.h"
#include "base/Json.h"
#include "platform/engine/animation/SkeletonData.h"

namespace {

// A copy adds two parts, its holder and the slot itself, so a slot with 64 copies takes 128 of the
// 2048 parts.
constexpr int kMaxCopies = 64;
constexpr std::size_t kMaxParts = 2048;
constexpr double kMaxFontSize = 256;

/// In the order of their enums.
constexpr std::array<std::string_view, 7> kProperties{"x", "y", "rotation", "scaleX", "scaleY", "scale", "alpha"};
constexpr std::array<std::string_view, 5> kCurves{"smooth", "linear", "in", "out", "step"};

struct PairRecord {
    double x = 0, y = 0;
    FIELDS(x, y)
};

struct BoxRecord {
    double x = 0, y = 0, width = 0, height = 0;
    FIELDS(x, y, width, height)
};

// Copy i is moved by `shift` times i and turned by `from` + `turn` times i: from 10 with turn 30
// gives 10, 40 and 70. `lag` is the step in time between the tracks of neighbouring copies.
struct CopiesRecord {
    int count = 1;
    double from = 0, turn = 0, lag = 0;
    PairRecord shift;
    FIELDS(count, from, turn, lag, shift)
};

// The defaults are the neutral pose, so a member left out changes nothing. An empty parent makes a
// root.
struct BoneRecord {
    std::string parent;
    double x = 0, y = 0, rotation = 0, scale = 1, scaleX = 1, scaleY = 1, alpha = 1;
    FIELDS(parent, x, y, rotation, scale, scaleX, scaleY, alpha)
};

struct SlotRecord {
    std::string bone, picture, text, color, outline;
    double x = 0, y = 0, rotation = 0, scale = 1, scaleX = 1, scaleY = 1, alpha = 1, fontSize = 24;
    std::optional<BoxRecord> box;
    bool additive = false;
    std::optional<CopiesRecord> copies;
    FIELDS(bone, picture, text, color, outline, x, y, rotation, scale, scaleX, scaleY, alpha, fontSize, box, additive,
           copies)
};

// `keys` stays raw because reading it takes the duration and the names of the parts.
struct ActionRecord {
    double duration = 0, lands = 0;
    bool windsUp = false;
    Json keys;
    FIELDS(duration, lands, windsUp, keys)
};

struct FileRecord {
    std::string pictures;
    bool hiddenWhenStopped = false;
    Json variables, bones, slots, actions, aliases;
    FIELDS(pictures, hiddenWhenStopped, variables, bones, slots, actions, aliases)
};

// A section that is left out counts as empty. The span looks into `json`, which must outlive it.
std::span<const Json::Members::value_type> membersOf(const Json& json) {
    if (json.isNull()) return {};
    return json.members();
}

// The position in the list becomes the enum's value: "rotation" stands at 2, as `Rotation` does. A
// list and its enum must therefore change together.
template <class Enum>
Enum enumNamed(std::span<const std::string_view> names, std::string_view name) {
    const auto found = std::ranges::find(names, name);
    require(found != names.end(), "unknown word \"{}\"", name);
    return static_cast<Enum>(found - names.begin());
}

// A pose has no common scale, so it is folded into both axes: scale 2 with scaleX 0.5 and scaleY 1
// gives 1 and 2.
PartPose poseOf(const auto& record) {
    return {record.x,    record.y, record.rotation, record.scale * record.scaleX, record.scale * record.scaleY,
            record.alpha};
}

/// Plain numbers are spread evenly over the action; otherwise a key is [time, value] or [time, value, curve].
std::vector<SkeletonTrack::Key> parseKeys(const Json::Array& list, double duration) {
    // `valueAt` reads the first key without looking whether there is one.
    require(!list.empty(), "a track needs a key");
    std::vector<SkeletonTrack::Key> keys;
    for (const Json& entry : list) {
        SkeletonTrack::Key key;
        if (entry.isNumber()) {
            // Three numbers over a duration of 2 fall on 0, 1 and 2. The divisor is at least 1, so
            // a single number lands on 0 instead of dividing by 0.
            key = {duration * (double(keys.size()) / std::max<std::size_t>(list.size() - 1, 1)), entry.asNumber()};
        } else {
            key = {at(entry.elements(), 0).asNumber(), at(entry.elements(), 1).asNumber()};
            if (const Json* curve = tryAt(entry.elements(), 2))
                key.curve = enumNamed<SkeletonTrack::Curve>(kCurves, curve->asText());
        }
        // `valueAt` searches by halves and needs this order. Equal times are allowed and make the
        // value jump.
        require(keys.empty() || keys.back().time <= key.time, "keys must be in the order of time");
        keys.push_back(key);
    }
    return keys;
}

// Serves for one file: `parse` moves the collected data out at its end. `_where` outlives that, so
// it can still be asked after a throw.
class Parser {
public:
    SkeletonData parse(const FileRecord& file) {
        _data.pictureFolder = file.pictures;
        _data.hiddenWhenStopped = file.hiddenWhenStopped;
        parseSection("variables", file.variables, &Parser::addChoices);
        parseSection("bones", file.bones, &Parser::addBone);
        parseSection("slots", file.slots, &Parser::addSlot);
        parseSection("actions", file.actions, &Parser::addAction);
        _where = "aliases";
        _data.aliases = SkeletonData::parseAliases(file.aliases);
        // `SkeletonData::findAction` looks an alias's action up with `at`, so one that does not
        // exist is refused here and not during play.
        for (const auto& [pattern, action] : _data.aliases)
            require(_data.actions.contains(action), "there is no action \"{}\"", action);
        return std::move(_data);
    }

    const std::string& where() const { return _where; }

private:
    /// The parts that go by one name: one, or the copies of a slot.
    struct Named {
        // In the order of the copies. A child named after a copied slot hangs on the first.
        std::vector<std::size_t> parts;
        double lag = 0;
    };

    void parseSection(std::string_view section, const Json& json,
                      void (Parser::*add)(const std::string&, const Json&)) {
        // Set before the members are read, so that an error about the section as a whole does not
        // name a member of the one before.
        _where = section;
        for (const auto& [name, value] : membersOf(json)) {
            _where = fmt::format("{}.{}", section, name);
            (this->*add)(name, value);
        }
    }

    // A plain text sets the variable that has the choice's own name; an object sets the variables
    // it lists. A value outside an array is a choice of one, which serves as a default: "hat":
    // "a.png" always gives hat = "a.png".
    void addChoices(const std::string& name, const Json& json) {
        std::vector<SkeletonVariables> options;
        for (const Json& option : json.isArray() ? json.elements() : Json::Array{json}) {
            SkeletonVariables& variables = options.emplace_back();
            if (option.isText())
                variables[name] = option.asText();
            else
                for (const auto& [variable, value] : option.members()) variables[variable] = value.asText();
        }
        // The pick is a remainder by the number of options, so there must be at least one.
        require(!options.empty(), "there is nothing to choose from");
        _data.choices.emplace_back(name, std::move(options));
    }

    // Parts are only appended, so an index stays valid, and a parent, which had to be known
    // already, has the lower one. `place` depends on that order.
    std::size_t addPart(SkeletonData::Part part) {
        require(_data.parts.size() < kMaxParts, "too many parts");
        _data.parts.push_back(part);
        return _data.parts.size() - 1;
    }

    // Knows only what has been declared so far, which rules out children before parents and
    // circles of parents.
    const Named& named(std::string_view name) const {
        const auto found = _names.find(name);
        require(found != _names.end(), "\"{}\" is not declared above", name);
        return found->second;
    }

    std::optional<std::size_t> parentNamed(const std::string& name) const {
        return name.empty() ? std::nullopt : std::optional(named(name).parts.front());
    }

    // Bones and slots share one set of names, since a track or a parent may mean either.
    void declare(const std::string& name, Named parts) {
        require(_names.emplace(name, std::move(parts)).second, "the name is taken");
    }

    void addBone(const std::string& name, const Json& json) {
        const auto bone = fromJson<BoneRecord>(json, {.source = "bone", .strict = true});
        // The parent is looked up before the name is declared, so a bone cannot be its own parent.
        declare(name, {{addPart({parentNamed(bone.parent), poseOf(bone)})}});
    }

    void addSlot(const std::string& name, const Json& json) {
        const auto record = fromJson<SlotRecord>(json, {.source = "slot", .strict = true});
        const CopiesRecord copies = record.copies.value_or(CopiesRecord{});
        require(copies.count >= 1 && copies.count <= kMaxCopies, "there may be 1 to {} copies", kMaxCopies);
        require(record.fontSize >= 1 && record.fontSize <= kMaxFontSize, "fontSize is out of range");
        // Part 0 only fills the place; the loop below sets the real part for each copy.
        SkeletonData::Slot slot{0,  record.picture,  record.text,    record.color, record.outline,
                                {}, record.fontSize, record.additive};
        if (record.box) slot.box = Rect{record.box->x, record.box->y, record.box->width, record.box->height};

        Named parts{.lag = copies.lag};
        for (int i = 0; i < copies.count; ++i) {
            std::optional<std::size_t> parent = parentNamed(record.bone);
            // The holder carries the shift and turn of its copy, and the slot keeps its own pose
            // inside it. Four copies with a turn of 90 and a slot at y = 50 thus stand on a circle
            // of radius 50. The holder is no slot, so putting slots back to the set-up pose leaves
            // it alone.
            if (record.copies)
                parent = addPart({parent, {copies.shift.x * i, copies.shift.y * i, copies.from + copies.turn * i}});
            slot.part = addPart({parent, poseOf(record), true});
            parts.parts.push_back(slot.part);
            _data.slots.push_back(slot);
        }
        declare(name, std::move(parts));
    }

    void addAction(const std::string& name, const Json& json) {
        const auto record = fromJson<ActionRecord>(json, {.source = "action", .strict = true});
        require(record.duration >= 0, "a duration cannot be negative");
        // Because the blow lies within the pass, an action retimed to beats never ends before its
        // last beat.
        require(record.lands >= 0 && record.lands <= record.duration, "it must land within its duration");
        // Both durations start out the same; `onBeats` changes only the first.
        SkeletonAction& action = _data.actions[name] = {record.duration, record.duration, record.lands, record.windsUp};
        for (const auto& [target, keys] : membersOf(record.keys)) {
            _where = fmt::format("actions.{}.keys.{}", name, target);
            // The last dot splits the name, so a part may have dots of its own:
            // "arm.left.rotation" is the rotation of "arm.left".
            const std::size_t dot = target.rfind('.');
            require(dot != target.npos, "a track is named <part>.<property>");
            const Named& parts = named(target.substr(0, dot));
            SkeletonTrack track{.property = enumNamed<SkeletonTrack::Property>(kProperties, target.substr(dot + 1)),
                                .keys = parseKeys(keys.elements(), record.duration)};
            // Every copy gets its own track with the same keys. With a lag of 0.1 the leads are 0,
            // 0.1 and 0.2, so later copies run ahead of the first.
            for (const std::size_t part : parts.parts) {
                track.part = part;
                action.tracks.push_back(track);
                track.lead += parts.lag;
            }
        }
    }

    SkeletonData _data;
    std::map<std::string, Named, std::less<>> _names;
    std::string _where;
};

}  // namespace

ActionAliases SkeletonData::parseAliases(const Json& json) {
    ActionAliases aliases;
    for (const auto& [pattern, action] : membersOf(json)) aliases.emplace_back(pattern, action.asText());
    return aliases;
}

// Errors from the parser gain the source and the place, as in "<source>: slots.arm: the name is
// taken". The parser stands outside the `try` so that the handler can still ask it for the place.
SkeletonData SkeletonData::parse(std::string_view text, std::string_view source) {
    const auto file = fromJson<FileRecord>(Json::parse(text, source), {.source = source, .strict = true});
    Parser parser;
    try {
        return parser.parse(file);
    } catch (const Error& error) {
        fail("{}: {}: {}", source, parser.where(), error.what());
    }
}
