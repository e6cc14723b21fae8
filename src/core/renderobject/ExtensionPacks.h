#pragma once

#include <string>

#include "base/Context.h"
#include "base/Object.h"

/// What render objects ask about the packs of resources that are downloaded during play. The update feature provides
/// its own; until then everything is present.
class ExtensionPacks : public LazyService<ExtensionPacks> {
public:
    virtual ~ExtensionPacks() = default;

    virtual bool hasExt(const std::string& /*pack*/) const { return true; }
    /// Whether the pack of that skeletal animation, if it has one, is present.
    virtual bool hasExtEffect(const std::string& /*animationId*/) const { return true; }
    /// Fetches the animation's pack again.
    virtual void downloadExtByEffectId(const std::string& /*animationId*/) {}

    /// One callback for each waiter and pack. `waiter` is only a key, and may be gone while its callback is filed.
    virtual void addDownloadCallbackFun(const std::string& /*pack*/, Callback<> /*arrived*/, const Object* /*waiter*/) {
    }
    virtual void removeDownloadCallback(const std::string& /*pack*/, const Object* /*waiter*/) {}
};
