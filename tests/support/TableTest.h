#pragma once

#include "package/common/Amounts.h"
#include "support/TestGame.h"

/// For tests of tables and their rules, which need no controller.
class TableTest : public testing::Test {
protected:
    static HeldCount holding(std::map<int, Amount> items) {
        return [items](int tid) { return items.contains(tid) ? items.at(tid) : 0; };
    }
    static Amount plenty(int) { return 1'000'000'000; }

    TestGame game{{.boot = Boot::Started}};
};
