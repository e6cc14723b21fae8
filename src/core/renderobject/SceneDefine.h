#pragma once

namespace SceneDefine {

/// Clockwise from up. Directional effects store the first five and show the rest by mirroring.
enum Direction {
    DIRECTION_NIL,
    DIRECTION_UP,
    DIRECTION_RIGHT_UP,
    DIRECTION_RIGHT,
    DIRECTION_RIGHT_DOWN,
    DIRECTION_DOWN,
    DIRECTION_LEFT_DOWN,
    DIRECTION_LEFT,
    DIRECTION_LEFT_UP,
};

}  // namespace SceneDefine
