/*
 * Names the engine's shader effects and blend settings for render objects, and reduces a pair of
 * blend factors to one engine blend mode.
 */
#pragma once

#include "platform/engine/Paint.h"

namespace Shader {

inline constexpr ShaderEffect TYPE_NONE = ShaderEffect::None;
inline constexpr ShaderEffect TYPE_HIGHLIGHT = ShaderEffect::Highlight;
inline constexpr ShaderEffect TYPE_GRAY = ShaderEffect::Gray;
inline constexpr ShaderEffect TYPE_RED = ShaderEffect::Red;
inline constexpr ShaderEffect TYPE_HIGHLIGHT_2 = ShaderEffect::Highlight2;

}  // namespace Shader

enum class BlendFactor { ZERO, ONE, SRC_ALPHA, ONE_MINUS_SRC_ALPHA };

struct BlendFunc {
    BlendFactor source, destination;

    /// The nearest that the engine draws. Its pictures are never premultiplied, so the destination decides.
    constexpr BlendMode toBlendMode() const {
        // `disable` becomes Opaque and `alpha_add` Additive, while `alpha_blend` and
        // `alpha_premultiplied_blend` both become Alpha.
        if (destination == BlendFactor::ZERO) return BlendMode::Opaque;
        return destination == BlendFactor::ONE ? BlendMode::Additive : BlendMode::Alpha;
    }
    // Equality compares both factors, so two values that convert to the same mode can still
    // differ.
    bool operator==(const BlendFunc&) const = default;
};

namespace BlendUtil {

inline constexpr BlendFunc disable{BlendFactor::ONE, BlendFactor::ZERO};
inline constexpr BlendFunc alpha_premultiplied_blend{BlendFactor::ONE, BlendFactor::ONE_MINUS_SRC_ALPHA};
inline constexpr BlendFunc alpha_blend{BlendFactor::SRC_ALPHA, BlendFactor::ONE_MINUS_SRC_ALPHA};
inline constexpr BlendFunc alpha_add{BlendFactor::SRC_ALPHA, BlendFactor::ONE};

}  // namespace BlendUtil
