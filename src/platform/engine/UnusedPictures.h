#pragma once

#include "platform/engine/TextureStore.h"

/// Decides which pictures the store lets go during play. One that nothing shows any more stays for a while, since
/// screens are often opened again. After that the longest unused go, until the rest fits into a budget.
class UnusedPictures : public LazyService<UnusedPictures> {
public:
    static constexpr double kLeastSecondsKept = 10;
    /// Of their pixels, in their natural sizes.
    static constexpr std::size_t kMostBytes = 24 << 20;

    /// Takes them out of `textures`. To be called in every frame, with its real seconds.
    void release(PathMap<Ref<Texture>>& textures, double seconds);

private:
    double _time = 0, _nextLook = 0;
    PathMap<double> _unusedSince;
};
