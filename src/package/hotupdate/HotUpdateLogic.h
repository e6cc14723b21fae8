#pragma once

#include "base/Callback.h"
#include "base/Context.h"
#include "core/NotBuilt.h"

class HotUpdateLogic : public LazyService<HotUpdateLogic> {
public:
    void setUpdateUrl(const std::string&) { notBuilt("hotupdate"); }
    void checkVersion(Callback<void(bool worked, bool isNewest)>) { notBuilt("hotupdate"); }
};
