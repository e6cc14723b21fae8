#pragma once

#include "base/Context.h"
#include "core/NotBuilt.h"

class DownloadExtLogic : public LazyService<DownloadExtLogic> {
public:
    void setUpdateUrl(const std::string&) { notBuilt("hotupdate"); }
    void stopDownload() { notBuilt("hotupdate"); }
};
