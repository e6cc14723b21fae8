#pragma once

#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

// The forms in which the server describes what belongs to the roster as a whole.

struct ServerHoly {
    CAMP id{};
    /// 1 once it is unlocked.
    int state = 0;
    int lv = 0;
    Amount exp = 0;
    int step = 0;
    FIELDS(id, state, lv, exp, step)
};

struct ServerTotem {
    int type = 0;
    int lv = 1, step = 1;
    /// Its wearer, if any.
    HeroId hero_id;
    FIELDS(type, lv, step, hero_id)
};

struct ServerHandbookEntry {
    HeroTid tid;
    /// 1 once its collection award is claimed.
    int state = 0;
    FIELDS(tid, state)
};

struct ServerCatalogueLevel {
    int id = 0;
    int level = 0;
    FIELDS(id, level)
};

struct ServerSkinPrice {
    int fashion_id = 0;
    int pay_id = 0;
    int price = 0;
    FIELDS(fashion_id, pay_id, price)
};
