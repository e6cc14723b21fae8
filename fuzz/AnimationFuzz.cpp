#include "base/Error.h"
#include "platform/engine/animation/Skeleton.h"

/// A skeleton is either refused, or can be dressed and posed at any time of any action.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* bytes, std::size_t size) {
    std::shared_ptr<const SkeletonData> data;
    try {
        data =
            std::make_shared<SkeletonData>(SkeletonData::parse({reinterpret_cast<const char*>(bytes), size}, "fuzz"));
        Skeleton(data, {.seed = "H1"}).findAction("stand2");
    } catch (const Error&) {
        if (!data) return 0;
    }
    std::vector<PartPose> poses;
    std::vector<SkeletonData::Placement> placements;
    for (const auto& [name, action] : data->actions) {
        for (const double progress : {0.0, 0.37, 1.0}) {
            data->pose(poses, &action, action.duration * progress);
            data->place(placements, poses);
        }
    }
    return 0;
}
