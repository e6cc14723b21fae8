#pragma once

#include <map>
#include <vector>

#include "base/Context.h"
#include "base/Object.h"

/// Counts the users of each frame animation, and takes its sets out of the cache a while after the last has gone.
class AnimationRoReleaseUtil : public Object, public LazyService<AnimationRoReleaseUtil> {
public:
    enum class Type { Effect = 1, Model, SplitModel };

    /// The seconds that unused sets are kept, which depend on the platform.
    static double getRemainTime(Type type);

    /// Cancels a pending release. The first call starts the timer that runs `update`.
    void addRef(Type type, int id);
    /// `setIds` are the sets to remove if this was the last user.
    void releaseRef(Type type, int id, std::vector<int> setIds);
    /// Counts as one user of the set of that id until it is dropped.
    std::shared_ptr<void> lease(Type type, int id);
    int getRefCount(Type type, int id) const;

    void releaseAnimationSet(const std::vector<int>& setIds);
    void update(double seconds);

private:
    using Key = std::pair<Type, int>;
    struct PendingRelease {
        double timeLeft;
        std::vector<int> setIds;
    };

    void start();

    std::map<Key, int> _counts;
    std::map<Key, PendingRelease> _pending;
    bool _started = false;
};
