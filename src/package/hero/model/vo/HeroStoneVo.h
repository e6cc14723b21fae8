/*
 * Keeps its own copy of the server's entry for a stone slot and answers from that copy; a tid of 0
 * marks a slot that is open but holds no stone.
 */
#pragma once

#include "core/NotBuilt.h"
#include "package/hero/HeroRecords.h"

/// One opened slot of a hero's stone array.
class HeroStoneVo {
public:
    void parseServerData(const ServerStone& entry) { _entry = entry; }
    void updateServerData(const ServerStone& entry) { parseServerData(entry); }
    int getId() const { return _entry.id; }
    int getLv() const { return _entry.lv; }
    bool getIsEmpty() const { return _entry.tid == 0; }
    int getStoneType() const { return notBuilt<int>("hero"); }
    AttrValues getAllAttrList() const { return notBuilt<AttrValues>("hero"); }
    Amount getFushiFight() const { return notBuilt<Amount>("hero"); }

private:
    ServerStone _entry;
};
