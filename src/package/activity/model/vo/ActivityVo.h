#pragma once

#include <string>

#include "base/Object.h"
#include "core/NotBuilt.h"

/// A timed activity as the server announces it.
class ActivityVo : public Object {
public:
    std::string getName() const { return notBuilt<std::string>("activity"); }
};
