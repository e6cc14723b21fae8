#pragma once

#include <map>

#include "base/Json.h"
#include "platform/engine/Texture.h"

class SharedFonts;

using ArtReplacements = std::vector<std::pair<std::string, std::string>>;
/// Replaces all at once, so that no replacement is replaced again.
std::string withReplacements(std::string_view text, const ArtReplacements& replacements);

class ArtPicture;

/// One layer of a stand-in picture, with its choices made.
struct ArtLayer {
    std::optional<Rect> box;
    std::optional<Color> fill, outline;
    std::shared_ptr<const std::string> svg;
    std::shared_ptr<const ArtPicture> picture;
    /// Texts to replace in the SVG's source.
    ArtReplacements colors;
    std::string emoji, caption;
    Color tint, color;
    double scale = 0.7, fontSize = 0, opacity = 1;
    bool bold = false, flipX = false, flipY = false;
};

/// A stand-in for a picture that has no file.
class ArtPicture : public PictureSource {
public:
    Image render(double density) const override;

    /// Bottom first.
    std::vector<ArtLayer> layers;
    std::shared_ptr<const SharedFonts> fonts;
    /// How much of the width lies at each side of what the layers' boxes are measured in.
    double sides = 0;
};

/// The wildcards' parts of a path that matches a pattern; nothing when it does not match.
std::optional<std::vector<std::string>> matchArtPattern(std::string_view pattern, std::string_view path);

/// The rules of "art/*.json", which say what stands in for a missing picture; see docs/art.md.
class ArtRules {
public:
    /// Shared through the `ContentCache`. Throws on a malformed rule, naming file and pattern.
    static std::shared_ptr<const ArtRules> load();

    /// Null when no rule matches.
    std::shared_ptr<const ArtPicture> find(std::string_view path) const;
    std::vector<std::string> patterns() const;

private:
    struct Rule {
        std::string pattern, file;
        Json fields;
        /// What stands before the first wildcard. It turns nearly every path away at once.
        std::string head;
    };

    struct Match {
        const Rule* rule;
        std::vector<std::string> captures;
    };

    /// The rule's own fields and then its layers, with their choices made.
    std::vector<Json> layersFor(const Match& matched, int depth) const;
    std::optional<Match> match(std::string_view path) const;
    /// `layers` begins with the rule's own fields.
    ArtPicture pictureOf(const std::vector<Json>& layers) const;
    std::shared_ptr<const std::string> svgNamed(const std::string& svg) const;

    /// The most specific first.
    std::vector<Rule> _rules;
    std::shared_ptr<const SharedFonts> _fonts;
    mutable std::map<std::string, std::shared_ptr<const std::string>> _svgs;
    mutable std::map<std::string, std::shared_ptr<const ArtPicture>, std::less<>> _pictures;
};
