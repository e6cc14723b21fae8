#pragma once

#include <memory>

#include "base/Color.h"
#include "platform/engine/animation/SkeletonData.h"

/// What makes one animation out of a skeleton that many share.
struct SkeletonDress {
    /// Picks among the skeleton's choices.
    std::string seed;
    /// Set over the picked ones.
    SkeletonVariables variables;
    /// Asked before the skeleton's own names.
    ActionAliases aliases;
    /// By action name: the times on which that action is to land.
    std::map<std::string, std::vector<double>> beats;
    Transform transform;
    /// The atlas: the parts of that picture which slots may name.
    std::string atlasPicture;
    std::map<std::string, Rect, std::less<>> regions;
};

/// A skeleton with its variables filled in, ready to be played by any number of nodes.
class Skeleton {
public:
    /// A slot that shows something.
    struct Attachment {
        const SkeletonData::Slot* slot;
        std::string picture, text;
        std::optional<Rect> region;
        Color color;
        std::optional<Color> outline;
    };

    Skeleton(std::shared_ptr<const SkeletonData> data, const SkeletonDress& dress);

    /// From a ".skel" file and its ".atlas", whose picture is the ".png" beside it. Throws when one cannot be read.
    static std::shared_ptr<const Skeleton> load(const std::string& skeletonPath, const std::string& atlasPath);
    static std::shared_ptr<const SkeletonData> loadData(const std::string& skeletonPath);

    const SkeletonData& data() const { return *_data; }
    const std::vector<Attachment>& attachments() const { return _attachments; }
    const Transform& transform() const { return _transform; }
    const SkeletonAction* findAction(std::string_view name) const;

private:
    std::shared_ptr<const SkeletonData> _data;
    std::vector<Attachment> _attachments;
    ActionAliases _aliases;
    std::map<std::string, SkeletonAction, std::less<>> _onBeats;
    Transform _transform;
};
