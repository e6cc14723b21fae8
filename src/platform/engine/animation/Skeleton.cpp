/*
 * Makes a playable skeleton out of shared data and a dress. The constructor settles the variables,
 * fills them into the slots, drops the slots that end up empty, finds where each picture comes
 * from and then prepares retimed copies of the actions that have beats. `load` and `loadData`
 * fetch through the content cache, by resolved path, so skeletons with different dresses can share
 * one parsed file. Afterwards a skeleton offers only const access.
 */
#include "platform/engine/animation/Skeleton.h"

#include <algorithm>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Json.h"
#include "base/Random.h"
#include "platform/device/FileUtils.h"

namespace {

/// The same on every machine, so that a hero always looks the same.
std::size_t pick(std::string_view seed, std::size_t count) {
    // Unsigned arithmetic wraps in a defined way, whereas the result of `std::hash` may differ
    // between libraries. `count` must be above 0, which the parser ensures by refusing a choice
    // without options.
    std::uint64_t hash = 0xcbf29ce484222325;
    for (const unsigned char byte : seed) hash = (hash ^ byte) * 0x100000001b3;
    return Random(hash).next() % count;
}

/// The first choice that names a variable sets it, so a choice of several comes before the defaults.
SkeletonVariables chooseVariables(const SkeletonData& data, const SkeletonDress& dress) {
    SkeletonVariables variables = dress.variables;
    for (const auto& [name, options] : data.choices) {
        // The choice's name is part of the seed, so two choices with equally many options can
        // still fall differently for one id.
        const SkeletonVariables& option = options[pick(dress.seed + name, options.size())];
        // `insert` leaves existing entries alone, so the dress's own variables outrank every
        // choice.
        variables.insert(option.begin(), option.end());
    }
    return variables;
}

/// Empty when it names a variable that is empty: that is how a part is left off.
std::string fillIn(std::string_view text, const SkeletonVariables& variables) {
    std::string result;
    // With body = "a" and hat = "b", "{body}_{hat}.png" becomes "a_b.png". `text` shrinks past
    // each closed brace, and a value is not searched for braces itself.
    for (std::size_t open; (open = text.find('{')) != text.npos;) {
        const std::size_t close = text.find('}', open);
        require(close != text.npos, "a brace is not closed in \"{}\"", text);
        const auto variable = variables.find(text.substr(open + 1, close - open - 1));
        require(variable != variables.end(), "unknown variable in \"{}\"", text);
        if (variable->second.empty()) return {};
        result.append(text.substr(0, open)).append(variable->second);
        text.remove_prefix(close + 1);
    }
    return result.append(text);
}

// Empty text gives no colour rather than an error; the caller then uses the default colour or
// leaves out the outline.
std::optional<Color> colorOf(const std::string& text) {
    const std::optional<Color> color = Color::parse(text);
    require(color || text.empty(), "\"{}\" is no colour", text);
    return color;
}

std::string resolved(const std::string& path) {
    const auto file = FileUtils::get().resolve(path);
    require(file, "there is no {}", path);
    return file->string();
}

}  // namespace

Skeleton::Skeleton(std::shared_ptr<const SkeletonData> data, const SkeletonDress& dress)
    : _data(std::move(data)), _aliases(dress.aliases), _transform(dress.transform) {
    const SkeletonVariables variables = chooseVariables(*_data, dress);
    for (const SkeletonData::Slot& slot : _data->slots) {
        // The attachment points into `_data->slots`, which stays in place because this skeleton
        // shares ownership of the data and cannot change it.
        Attachment shown{.slot = &slot,
                         .picture = fillIn(slot.picture, variables),
                         .text = fillIn(slot.text, variables),
                         .color = colorOf(fillIn(slot.color, variables)).value_or(Color{}),
                         .outline = colorOf(fillIn(slot.outline, variables))};
        if (shown.picture.empty() && shown.text.empty()) continue;
        // Regions are looked up by the name as the slot gives it, before any folder is put in
        // front.
        if (const auto region = dress.regions.find(shown.picture); region != dress.regions.end()) {
            shown.region = region->second;
            shown.picture = dress.atlasPicture;
        } else if (!shown.picture.empty()) {
            // With the folder "hero/", "arm.png" becomes "hero/arm.png", while "/ui/arm.png"
            // becomes "ui/arm.png". The folder is joined as it stands, so it has to bring its own
            // slash.
            shown.picture =
                shown.picture.starts_with('/') ? shown.picture.substr(1) : _data->pictureFolder + shown.picture;
        }
        _attachments.push_back(std::move(shown));
    }
    for (const auto& [name, beats] : dress.beats) {
        const SkeletonAction* action = findAction(name);
        require(action, "there is no action \"{}\" to time", name);
        // `onBeats` reads the last time and `passTime` divides by the first, so neither an empty
        // list nor a first beat of 0 may get through.
        require(!beats.empty() && beats.front() > 0 && std::ranges::is_sorted(beats), "beats must rise from above 0");
        _onBeats.emplace(name, action->onBeats(beats));
    }
}

std::shared_ptr<const SkeletonData> Skeleton::loadData(const std::string& skeletonPath) {
    return ContentCache::get().load<SkeletonData>(
        resolved(skeletonPath), [&] { return SkeletonData::parse(FileUtils::get().read(skeletonPath), skeletonPath); });
}

std::shared_ptr<const Skeleton> Skeleton::load(const std::string& skeletonPath, const std::string& atlasPath) {
    // The same skeleton file with another atlas is another entry, so both paths go into the key.
    return ContentCache::get().load<Skeleton>(resolved(skeletonPath) + '\n' + resolved(atlasPath), [&] {
        SkeletonDress dress{.atlasPicture = std::filesystem::path(atlasPath).replace_extension("png").string()};
        const Json atlas = Json::parse(FileUtils::get().read(atlasPath), atlasPath);
        for (const auto& [name, region] : atlas.members()) {
            const auto box = fromJson<std::vector<double>>(region, {.source = atlasPath});
            require(box.size() == 4, "{}: {} must be [x, y, width, height]", atlasPath, name);
            dress.regions[name] = {box[0], box[1], box[2], box[3]};
        }
        return Skeleton(loadData(skeletonPath), dress);
    });
}

const SkeletonAction* Skeleton::findAction(std::string_view name) const {
    // Retimed copies come first, or the untimed action of the same name would hide them. After
    // that the first alias that matches decides, even if its action turns out to be missing.
    if (const auto timed = _onBeats.find(name); timed != _onBeats.end()) return &timed->second;
    for (const auto& [pattern, action] : _aliases)
        if (matchesWildcards(pattern, name)) return _data->findAction(action);
    return _data->findAction(name);
}
