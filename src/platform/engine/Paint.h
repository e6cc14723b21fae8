#pragma once

#include <cstdint>

#include "base/Color.h"
#include "platform/engine/Transform.h"

enum class ShaderEffect : std::uint8_t { None, Highlight, Gray, Red, Highlight2 };
enum class BlendMode : std::uint8_t { Alpha, Additive, Opaque };

/// Multiplies two colours part by part.
constexpr Color modulate(Color x, Color y) {
    return {std::uint8_t(x.r * y.r / 255), std::uint8_t(x.g * y.g / 255), std::uint8_t(x.b * y.b / 255),
            std::uint8_t(x.a * y.a / 255)};
}

/// Where and how something is drawn: what a node and its ancestors add up to.
struct Paint {
    /// From the node's own space to the pixels of the picture being drawn.
    Transform transform;
    /// Tint and opacity.
    Color color;
    ShaderEffect effect = ShaderEffect::None;
    BlendMode blend = BlendMode::Alpha;

    constexpr Paint tinted(Color tint) const { return {transform, modulate(color, tint), effect, blend}; }
    constexpr Paint transformed(const Transform& inner) const { return {transform * inner, color, effect, blend}; }
};
