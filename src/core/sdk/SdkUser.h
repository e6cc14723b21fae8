/*
 * Hands each account call straight to `notBuilt` under the name "sdk"; nothing is stored or
 * returned, and the level given to `notifyLevelChange` is ignored.
 */
#pragma once

#include "base/Context.h"
#include "core/NotBuilt.h"

/// The account side of the publisher's SDK.
class SdkUser : public LazyService<SdkUser> {
public:
    void switchAccount() { notBuilt("sdk"); }
    void fetchRealNameStatus() { notBuilt("sdk"); }
    void showRealNamePage() { notBuilt("sdk"); }
    void notifyCreateRole() { notBuilt("sdk"); }
    void notifyEnterGame() { notBuilt("sdk"); }
    void notifyLevelChange(int /*level*/) { notBuilt("sdk"); }
};
