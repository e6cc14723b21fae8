#pragma once

#include "platform/engine/animation/SpriteContainer.h"

/// Loads pictures and sprite containers, at once or through the engine's loader pool.
namespace ResourceLoader {

/// Smaller levels are served first; a FRONT value queues ahead of what waits at its level.
inline constexpr int PRIORITY_COUNT = 5;
inline constexpr int PRIORITY_HIGHEST = 0, PRIORITY_HIGHEST_FRONT = PRIORITY_HIGHEST - PRIORITY_COUNT;
inline constexpr int PRIORITY_HIGH = 1, PRIORITY_HIGH_FRONT = PRIORITY_HIGH - PRIORITY_COUNT;
inline constexpr int PRIORITY_COMMON = 2, PRIORITY_COMMON_FRONT = PRIORITY_COMMON - PRIORITY_COUNT;
inline constexpr int PRIORITY_LOW = 3, PRIORITY_LOW_FRONT = PRIORITY_LOW - PRIORITY_COUNT;
inline constexpr int PRIORITY_LOWEST = 4, PRIORITY_LOWEST_FRONT = PRIORITY_LOWEST - PRIORITY_COUNT;

inline constexpr int PRIORITY_MAP = PRIORITY_HIGHEST, PRIORITY_MAP_FRONT = PRIORITY_HIGHEST_FRONT;
inline constexpr int PRIORITY_UI_HIGH = PRIORITY_HIGH, PRIORITY_UI_HIGH_FRONT = PRIORITY_HIGH_FRONT;
inline constexpr int PRIORITY_UI = PRIORITY_COMMON, PRIORITY_UI_FRONT = PRIORITY_COMMON_FRONT;
inline constexpr int PRIORITY_ROLE = PRIORITY_LOW, PRIORITY_ROLE_FRONT = PRIORITY_LOW_FRONT;
inline constexpr int PRIORITY_SCENE_OBJ = PRIORITY_LOWEST, PRIORITY_SCENE_OBJ_FRONT = PRIORITY_LOWEST_FRONT;
inline constexpr int PRIORITY_EFFECT = PRIORITY_LOW, PRIORITY_EFFECT_FRONT = PRIORITY_LOWEST_FRONT;

/// Holds the pool to a few completions a frame.
void initParams();
void enableFastMode(bool on);

Ref<Texture> loadImageSync(const std::string& path);
Ref<SpriteContainer> loadCSpriteSync(const std::string& path);
/// `onDone` runs on the game thread in a later frame, whether or not the load succeeded.
void loadImageAsync(const std::string& path, int priority, Callback<> onDone = {});
void loadCSpriteAsync(const std::string& path, int priority, Callback<> onDone = {});

void clearWorkingQueue(int priority);
/// Forgets who waits for the textures of a scene that is left.
void clearScene(bool keepMap = false);

}  // namespace ResourceLoader
