#pragma once

#include "base/Context.h"
#include "platform/engine/animation/Skeleton.h"

/// Stands in for animations that have no files: the rules in "animations/rules" dress a sample skeleton for each id.
class SampleAnimations : public LazyService<SampleAnimations> {
public:
    SampleAnimations();

    /// Null when no rule matches.
    std::shared_ptr<const Skeleton> find(const std::string& id);
    std::vector<std::string> getPatterns() const;

private:
    struct Rules;

    std::shared_ptr<const Rules> _rules;
    std::map<std::string, std::shared_ptr<const Skeleton>> _skeletons;
};
