/*
 * Dresses sample skeletons by rule, for ids that have no animation of their own. The constructor
 * parses the rule files into one map from pattern to rule, which comes through the content cache.
 * `find` then picks the best pattern for an id, copies its dress, seeds it with the id and keeps
 * the finished skeleton for the next call.
 */
#include "platform/engine/animation/SampleAnimations.h"

#include <algorithm>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Json.h"
#include "base/Text.h"
#include "platform/device/FileUtils.h"

namespace {

struct RuleRecord {
    std::string sample;
    double x = 0, y = 0, rotation = 0, scale = 1, scaleX = 1, scaleY = 1;
    Json with, aliases, beats;
    FIELDS(sample, x, y, rotation, scale, scaleX, scaleY, with, aliases, beats)
};

struct Rule {
    std::string skeletonPath;
    SkeletonDress dress;
};

Rule parseRule(const Json& json, const std::string& source) {
    const auto record = fromJson<RuleRecord>(json, {.source = source, .strict = true});
    // The scales multiply, so scale 2 with scaleX -1 gives (-2, 2): mirrored and twice the size.
    const Vec2 scale = Vec2{record.scaleX, record.scaleY} * record.scale;
    Rule rule{fmt::format("animations/samples/{}.skel", record.sample),
              {.aliases = SkeletonData::parseAliases(record.aliases),
               .transform = Transform::of({record.x, record.y}, record.rotation, scale)}};
    if (!record.with.isNull())
        for (const auto& [name, value] : record.with.members()) rule.dress.variables[name] = value.asText();
    if (!record.beats.isNull())
        for (const auto& [action, times] : record.beats.members())
            rule.dress.beats[action] = fromJson<std::vector<double>>(times, {.source = source});
    return rule;
}

std::ptrdiff_t countLiterals(const std::string& pattern) {
    return std::ssize(pattern) - std::ranges::count(pattern, '*');
}

}  // namespace

struct SampleAnimations::Rules {
    std::map<std::string, Rule> byPattern;
};

SampleAnimations::SampleAnimations() {
    const FileUtils& files = FileUtils::get();
    const std::vector<std::string> names = files.list("animations/rules");
    std::string key;
    // The resolved paths make the key, so the same names found in another place do not get these
    // rules.
    for (const std::string& name : names) key += files.resolve(name).value_or("").string() + '\n';
    _rules = ContentCache::get().load<Rules>(key, [&] {
        Rules rules;
        for (const std::string& name : names) {
            const Json file = Json::parse(files.read(name), name);
            for (const auto& [patterns, json] : file.members()) {
                const Rule rule = parseRule(json, fmt::format("{}: {}", name, patterns));
                // Patterns that share an entry each get a copy of its rule. A pattern given twice
                // throws, even across files, so no rule depends on the order of reading.
                for (const std::string& pattern : splitAny(patterns, " "))
                    require(rules.byPattern.emplace(pattern, rule).second, "{}: {} has a rule already", name, pattern);
            }
        }
        return rules;
    });
}

std::shared_ptr<const Skeleton> SampleAnimations::find(const std::string& id) {
    // A miss leaves a null entry here, which the next call searches for again.
    std::shared_ptr<const Skeleton>& skeleton = _skeletons[id];
    if (skeleton) return skeleton;
    const std::pair<const std::string, Rule>* best = nullptr;
    // The pattern with more literal characters wins: "hero_*" has 5 and beats "*" with 0. On a tie
    // the first in map order stays.
    for (const auto& entry : _rules->byPattern)
        if (matchesWildcards(entry.first, id) && (!best || countLiterals(entry.first) > countLiterals(best->first)))
            best = &entry;
    if (!best) return nullptr;
    SkeletonDress dress = best->second.dress;
    dress.seed = id;
    return skeleton = std::make_shared<Skeleton>(Skeleton::loadData(best->second.skeletonPath), dress);
}

std::vector<std::string> SampleAnimations::getPatterns() const {
    std::vector<std::string> patterns;
    for (const auto& entry : _rules->byPattern) patterns.push_back(entry.first);
    return patterns;
}
