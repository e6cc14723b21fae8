#pragma once

#include <array>
#include <functional>
#include <span>
#include <vector>

#include "platform/engine/Paint.h"
#include "platform/engine/Texture.h"

/// The geometry of one frame, as nodes hand it in from `draw`: quads, batched by texture. What lies outside the clip
/// or has no finite place is dropped. Rectangles and corners are in the space of `Paint::transform`.
class DrawList {
public:
    void fillRect(const Paint& paint, const Rect& rect);
    /// Corners go round from bottom-left, anticlockwise; give one twice for a triangle.
    void fillQuad(const Paint& paint, const std::array<Vec2, 4>& corners);
    /// Draws nothing for an empty frame.
    void drawImage(const Paint& paint, const SpriteFrame& frame, const Rect& rect);
    /// With zero insets it is `drawImage`. Borders shrink when the rectangle is too small for them.
    void drawNineSlice(const Paint& paint, const SpriteFrame& frame, const Rect& rect, const Insets& insets);

    /// Until `popClip`, draws only within the upright box around that rectangle.
    void pushClip(const Paint& paint, const Rect& rect);
    void popClip();
    /// What is drawn between `beginStencil` and `beginMasked` is the shape that clips all up to `endMasked`.
    void beginStencil();
    void beginMasked(bool inverted);
    void endMasked();

    /// A box in pixels, y up.
    struct Box {
        float left = 0, bottom = 0, right = 0, top = 0;
        bool empty() const { return !(left < right && bottom < top); }
        bool operator==(const Box&) const = default;
    };
    /// A part of a texture in fractions of its size, from the top-left corner.
    struct TexCoords {
        float left = 0, top = 0, right = 0, bottom = 0;
    };
    struct Quad {
        struct Corner {
            float x, y;
        };
        std::array<Corner, 4> corners;
        TexCoords uv;
        Color color;
    };
    struct Command {
        enum class Kind : std::uint8_t { Quads, BeginStencil, BeginMasked, EndMasked };
        Kind kind = Kind::Quads;
        ShaderEffect effect = ShaderEffect::None;
        BlendMode blend = BlendMode::Alpha;
        bool inverted = false;
        /// Valid until the scene next changes.
        Texture* texture = nullptr;
        /// For `BeginMasked`, all that the stencil covers.
        Box clip;
        std::size_t firstQuad = 0, quadCount = 0;
    };

    /// The primitive beneath the others, for glyphs. `texture` may be null.
    void addRect(const Paint& paint, Texture* texture, const Rect& rect, const TexCoords& uv);
    /// Whether any of the rectangle would be drawn.
    bool isVisible(const Paint& paint, const Rect& rect) const;
    /// The box around all that would be drawn, in the paint's space.
    Rect getVisiblePart(const Paint& paint) const;

    /// Forgets all that lies beneath a quad which covers the whole frame, if its batch hides what is under it.
    void dropCovered(const std::function<bool(const Command&)>& hides);

    /// Starts a frame of that many pixels; the memory of the last one is used again.
    void reset(Size pixels, bool rasterises);
    /// False with the null back end: nobody will look at the pixels.
    bool rasterises() const { return _rasterises; }
    std::span<const Quad> quads() const { return _quads; }
    std::span<const Command> commands() const { return _commands; }

private:
    void addCorners(const Paint& paint, Texture* texture, const std::array<Vec2, 4>& corners, const TexCoords& uv);
    void append(const Paint& paint, Texture* texture, const Quad& quad);
    bool coversFrame(const Quad& quad) const;

    std::vector<Quad> _quads;
    std::vector<Command> _commands;
    Box _frame, _clip;
    std::vector<Box> _outerClips;
    /// The first quad of each stencil that is being drawn.
    std::vector<std::size_t> _stencilStarts;
    bool _rasterises = false;
};
