#pragma once

#include <string>

#include "base/Callback.h"
#include "base/Context.h"
#include "core/NotBuilt.h"

/// The requests to the web services.
class WebUtil : public LazyService<WebUtil> {
public:
    using TextAnswer = Callback<void(const std::string&)>;

    /// Asks how to reach the customer service.
    void requestQQ(TextAnswer /*onOk*/, Callback<> /*onFail*/ = {}) { notBuilt("web"); }
    /// Asks for the link to the newest package. False, and neither callback runs, where there is none to ask for.
    bool requestNewAppUrlToVOLA(TextAnswer /*onOk*/, Callback<> /*onFail*/) { return notBuilt<bool>("web"); }
};
