#pragma once

namespace TweenDefine {

enum class TWEEN_METHOD { Linear, EaseIn, EaseOut, EaseInOut, BackEaseIn, BackEaseOut, BackEaseInOut };
/// What happens when the factor runs past an end.
enum class TWEEN_STYLE { Once, Loop, PingPong };
enum class TWEEN_DIRECTION { Forward, Reverse };

}  // namespace TweenDefine

using TweenDefine::TWEEN_DIRECTION;
using TweenDefine::TWEEN_METHOD;
using TweenDefine::TWEEN_STYLE;
