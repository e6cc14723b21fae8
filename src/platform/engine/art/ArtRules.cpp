/*
 * Loads rules that map path patterns to layers of art, and builds the picture for a path on
 * request. ArtRules::find picks a rule with match, layersFor merges it with the rules it is
 * "like", and pictureOf turns the resulting JSON into an ArtPicture. On the way Chooser settles
 * the fields that depend on what the wildcards captured. Pictures and drawings are kept after
 * their first use. Errors met while building gain the file and pattern of the rule in find.
 */
#include "platform/engine/art/ArtRules.h"

#include <charconv>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Transform.h"
#include "platform/engine/text/Fonts.h"

namespace {

using Captures = std::vector<std::string>;

constexpr std::string_view kRuleFields[] = {"size", "sides", "insets", "layers", "like"};
constexpr std::string_view kLayerFields[] = {"box",   "fill",  "svg",     "picture",  "colors", "tint",
                                             "emoji", "scale", "caption", "fontSize", "color",  "outline",
                                             "bold",  "flipX", "flipY",   "opacity",  "pick",   "first"};
// The value of these fields may be a list or an object of options, or hold captures. chosen turns
// it into plain text and, "colors" apart, passes other fields on unchanged.
constexpr std::string_view kChoices[] = {"fill", "svg", "picture", "tint", "emoji", "caption", "color", "outline"};
// A chain of eight rules passes, at depths 0 to 7; a ninth is taken for a circle.
constexpr int kMaxLikeDepth = 8;

void checkFields(const Json& object, bool isRule, const std::string& source) {
    require(object.isObject(), "{}: expected an object", source);
    for (const auto& [name, value] : object.members())
        require(std::ranges::count(kLayerFields, name) || (isRule && std::ranges::count(kRuleFields, name)),
                "{}: unknown field \"{}\"", source, name);
    if (const Json& layers = object["layers"]; !layers.isNull()) {
        require(layers.isArray(), "{}: \"layers\" is a list", source);
        // Goes down one level only: "layers" is no layer field, so a layer that has its own is
        // refused by the check of names.
        for (const Json& layer : layers.elements()) checkFields(layer, false, source);
    }
}

/// More literal characters first, then fewer stars.
std::pair<long, long> vagueness(std::string_view pattern) {
    const long stars = std::ranges::count(pattern, '*');
    return {stars + std::ranges::count(pattern, '#') - std::ssize(pattern), stars};
}

/// Makes the choices of one layer for one path.
class Chooser {
public:
    Chooser(const Json& layer, const Captures& captures)
        : _first(layer["first"].isNull() ? 0 : layer["first"].asInteger()), _captures(captures) {
        // "pick" counts the captures from 1. Without it the last capture decides.
        _picked = atOr(captures, (layer["pick"].isNull() ? std::ssize(captures) : layer["pick"].asInteger()) - 1);
    }

    std::string text(const Json& choice) const {
        if (choice.isNull()) return {};
        // An option named after the capture wins over "*"; with neither, the text is empty. What
        // is found may be a list or an object again, and the same capture chooses from it.
        if (choice.isObject()) return text(choice[_picked].isNull() ? choice["*"] : choice[_picked]);
        if (!choice.isArray()) return withCaptures(choice.asText());
        const long long count = std::ssize(choice.elements());
        // Wraps in both directions. In a list of three with "first" at 1, capture 5 gives 4 % 3 =
        // 1, the second element. Capture 0 gives -1, which the added count turns into 2, the last.
        return count == 0 ? "" : text(at(choice.elements(), ((number() - _first) % count + count) % count));
    }

private:
    std::string withCaptures(const std::string& text) const {
        // "{1}" stands for the first capture. All go in during one pass, so braces inside a
        // capture are not filled in again.
        ArtReplacements replacements;
        if (text.find('{') != text.npos)
            for (const std::string& capture : _captures)
                replacements.emplace_back('{' + std::to_string(replacements.size() + 1) + '}', capture);
        return withReplacements(text, replacements);
    }

    long long number() const {
        long long value = 0;
        const char* end = _picked.data() + _picked.size();
        // A capture that is a whole number counts as itself, and an empty one as 0.
        if (std::from_chars(_picked.data(), end, value).ptr == end) return value;
        // Other text is made a number from its bytes, so the same name gets the same option each
        // time: "ab" gives 97 * 31 + 98 = 3105.
        for (const unsigned char byte : _picked) value = (value * 31 + byte) % 1'000'003;
        return value;
    }

    long long _first;
    const Captures& _captures;
    std::string _picked;
};

Color colorOf(const std::string& text) {
    const auto color = Color::parse(text);
    require(color, "\"{}\" is no colour", text);
    return *color;
}

/// The fields that draw a layer, with every choice made.
Json chosen(const Json& layer, const Captures& captures) {
    const Chooser chooser(layer, captures);
    Json::Members fields;
    for (const auto& [name, value] : layer.members()) {
        // layersFor reads these two from the rule itself; they draw nothing.
        if (name == "layers" || name == "like") continue;
        if (name == "colors" && !value.isNull()) {
            Json::Members colors;
            for (const auto& [from, to] : value.members()) colors.emplace_back(from, chooser.text(to));
            fields.emplace_back(name, Json::object(std::move(colors)));
        } else {
            // A null stays null: set over a model's field in layersFor, it takes that field away.
            const bool isChoice = !value.isNull() && std::ranges::count(kChoices, name);
            fields.emplace_back(name, isChoice ? Json(chooser.text(value)) : value);
        }
    }
    return Json::object(std::move(fields));
}

double numberAt(const Json& list, int index) {
    return clampFinite(at(list.elements(), index).asNumber(), -Image::kMaxSide, Image::kMaxSide);
}

// Leaves the drawing and the inner picture unset, since pictureOf has to look those up.
ArtLayer layerOf(const Json& json) {
    const auto text = [&](const char* name) { return json[name].isNull() ? "" : json[name].asText(); };
    const auto number = [&](const char* name, double other) {
        return json[name].isNull() ? other : json[name].asNumber();
    };
    const auto flag = [&](const char* name) { return !json[name].isNull() && json[name].asBool(); };
    const auto color = [&](const char* name) {
        // A choice may come out empty, which means no colour here and not a malformed one.
        return text(name).empty() ? std::nullopt : std::optional(colorOf(text(name)));
    };
    ArtLayer layer{.fill = color("fill"),
                   .outline = color("outline"),
                   .emoji = text("emoji"),
                   .caption = text("caption"),
                   .tint = color("tint").value_or(Color{}),
                   .color = color("color").value_or(Color{}),
                   .scale = number("scale", ArtLayer{}.scale),
                   .fontSize = number("fontSize", 0),
                   .opacity = number("opacity", 1),
                   .bold = flag("bold"),
                   .flipX = flag("flipX"),
                   .flipY = flag("flipY")};
    // An empty replacement is left out, so the drawing keeps its own colour there.
    if (const Json& colors = json["colors"]; !colors.isNull())
        for (const auto& [from, to] : colors.members())
            if (!to.asText().empty()) layer.colors.emplace_back(from, to.asText());
    if (const Json& box = json["box"]; !box.isNull())
        layer.box = Rect{numberAt(box, 0), numberAt(box, 1), numberAt(box, 2), numberAt(box, 3)};
    return layer;
}

}  // namespace

std::shared_ptr<const std::string> ArtRules::svgNamed(const std::string& svg) const {
    if (const auto known = _svgs.find(svg); known != _svgs.end()) return known->second;
    // "star" leads to art/svg/star.svg, "/ui/star" to ui/star.svg.
    const std::string name = svg.starts_with('/') ? svg.substr(1) + ".svg" : fmt::format("art/svg/{}.svg", svg);
    const auto file = FileUtils::get().resolve(name);
    require(file, "there is no {}", name);
    const auto source = std::make_shared<const std::string>(readFile(*file).value_or(""));
    require(Image::measure(*source), "{} needs a width and a height", name);
    // Stored only after the checks, so a name that failed is tried afresh next time.
    return _svgs[svg] = source;
}

// Needs at least one layer, as size, sides and insets are read from the first; layersFor always
// supplies it.
ArtPicture ArtRules::pictureOf(const std::vector<Json>& layers) const {
    ArtPicture picture;
    picture.isScalable = true;
    picture.fonts = _fonts;
    for (const Json& json : layers) {
        ArtLayer& layer = picture.layers.emplace_back(layerOf(json));
        if (const Json& svg = json["svg"]; !svg.isNull() && !svg.asText().empty()) layer.svg = svgNamed(svg.asText());
        if (const Json& other = json["picture"]; !other.isNull() && !other.asText().empty()) {
            // Goes back into find, which may build the other picture now. Null means that no rule
            // fits or that the picture is still being built further up.
            layer.picture = find(other.asText());
            require(layer.picture, "there is no rule for {}, or it shows itself", other.asText());
        }
    }
    const Json &size = layers[0]["size"], &insets = layers[0]["insets"];
    // Without a size of its own the picture takes that of the first drawing among its layers.
    const auto firstSvg = std::ranges::find_if(picture.layers, [](auto& layer) { return bool(layer.svg); });
    if (!size.isNull())
        picture.size = {numberAt(size, 0), numberAt(size, 1)};
    else if (firstSvg != picture.layers.end())
        picture.size = Image::measure(*firstSvg->svg).value_or(Size{});
    if (const Json& sides = layers[0]["sides"]; !sides.isNull())
        picture.sides = clampFinite(sides.asNumber(), 0, Image::kMaxSide / 2.0);
    // Sides come on top of the size: a width of 720 with sides of 100 becomes 920.
    picture.size.width += 2 * picture.sides;
    require(picture.size.width >= 1 && picture.size.height >= 1, "the picture needs a size");
    // A single number serves for all four.
    const auto inset = [&](int side) { return insets.isArray() ? numberAt(insets, side) : insets.asNumber(); };
    if (!insets.isNull()) picture.insets = {inset(0), inset(1), inset(2), inset(3)};
    return picture;
}

std::shared_ptr<const ArtRules> ArtRules::load() {
    const FileUtils& files = FileUtils::get();
    // Sample art is packaged, never updated: real pictures replace it.
    return ContentCache::get().load<ArtRules>(files.getPackagedPath(), [&] {
        ArtRules rules;
        rules._fonts = SharedFonts::open();
        std::map<std::string, std::string> fileOfPattern;
        for (const std::string& file : files.list("art")) {
            if (!file.ends_with(".json")) continue;
            const Json json = Json::parse(files.read(file), file);
            require(json.isObject(), "{}: expected an object of rules", file);
            for (const auto& [pattern, fields] : json.members()) {
                checkFields(fields, true, fmt::format("{}: {}", file, pattern));
                // For a pattern that is already there, emplace gives back the earlier entry, so
                // the error can name both files.
                const auto [earlier, isNew] = fileOfPattern.emplace(pattern, file);
                require(isNew, "{}: {} already has a rule in {}", file, pattern, earlier->second);
                rules._rules.push_back({pattern, file, fields, pattern.substr(0, pattern.find_first_of("*#"))});
            }
        }
        // match takes the first rule that fits, so this order lets the more exact pattern win.
        // Equal ones stay in the order they were read.
        std::ranges::stable_sort(rules._rules, {}, [](const Rule& rule) { return vagueness(rule.pattern); });
        return rules;
    });
}

// The result points into _rules and holds only while those stay in place.
std::optional<ArtRules::Match> ArtRules::match(std::string_view path) const {
    for (const Rule& rule : _rules)
        if (path.starts_with(rule.head))
            if (auto captures = matchArtPattern(rule.pattern, path)) return Match{&rule, std::move(*captures)};
    return std::nullopt;
}

// Layer 0 carries the rule's own fields, laid over those of its model; the rule's further layers
// follow the model's. If the model has a drawing and one extra layer, a rule that is like it and
// sets a tint yields the drawing with that tint, then the extra layer, then its own layers.
std::vector<Json> ArtRules::layersFor(const Match& matched, int depth) const {
    require(depth < kMaxLikeDepth, "\"like\" goes round in a circle");
    const Json& fields = matched.rule->fields;
    std::vector<Json> layers{Json::object()};
    if (const std::string like = Chooser(fields, matched.captures).text(fields["like"]); !like.empty()) {
        const std::optional<Match> model = match(like);
        require(model, "there is no rule for {}", like);
        layers = layersFor(*model, depth + 1);
    }
    Json own = chosen(fields, matched.captures);
    for (auto& [name, value] : own.members()) layers[0].set(name, std::move(value));
    if (!fields["layers"].isNull())
        for (const Json& layer : fields["layers"].elements()) layers.push_back(chosen(layer, matched.captures));
    return layers;
}

std::shared_ptr<const ArtPicture> ArtRules::find(std::string_view path) const {
    if (const auto known = _pictures.find(path); known != _pictures.end()) return known->second;
    const std::optional<Match> matched = match(path);
    // A miss is not stored, so the rules are searched again at the next call.
    if (!matched) return nullptr;
    // Null while it is put together, for a picture that shows itself.
    const auto entry = _pictures.emplace(path, nullptr).first;
    try {
        // Building can call find for other paths and add them to _pictures, so entry has to stay
        // valid across inserts.
        return entry->second = std::make_shared<const ArtPicture>(pictureOf(layersFor(*matched, 0)));
    } catch (const Error& error) {
        // Left in place, the null would make later calls answer as if no rule fitted. Without it
        // they build again and fail with the reason.
        _pictures.erase(entry);
        fail("{}: {}: {}", matched->rule->file, matched->rule->pattern, error.what());
    }
}

// Keeps the order in which match tries the rules.
std::vector<std::string> ArtRules::patterns() const {
    std::vector<std::string> patterns;
    for (const Rule& rule : _rules) patterns.push_back(rule.pattern);
    return patterns;
}
