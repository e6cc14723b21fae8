#pragma once

#include "base/Context.h"
#include "core/NotBuilt.h"

/// The device side of the publisher's SDK.
class SdkUtil : public LazyService<SdkUtil> {
public:
    void openUrl(std::string_view /*url*/) { notBuilt("sdk"); }
};
