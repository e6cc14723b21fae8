#pragma once

#include <optional>

#include "base/Context.h"
#include "core/NotBuilt.h"

struct VersionInfo {
    int originVersion = 0, packageVersion = 0;
};

class VersionData : public LazyService<VersionData> {
public:
    std::optional<VersionInfo> getVersionInfo() const { return notBuilt<std::optional<VersionInfo>>("hotupdate"); }
};
