#pragma once

#include "package/hero/HeroRecordEvents.h"

// What happens to the roster. Each topic has events of its own.

struct SC_HERO_GRADE;

struct HeroIdList {
    std::vector<HeroId> idList;
};
/// A full list is about to replace the roster. What goes with one starts afresh.
EVENT(HERO_ROSTER_RESET)
EVENT(HERO_INFO_ALL)
EVENT(HERO_INFO_ADD, HeroIdList)
/// A roster update does not fire it while the hero screen is open; that screen is told directly.
EVENT(HERO_INFO_UPDATE, HeroIdList)
EVENT(HERO_INFO_DEL, HeroIdList)
EVENT(HERO_CAP_UPDATE)
/// After every roster update.
EVENT(HERO_HOLY_MANAGE_UPDATE)
EVENT(UpdateMainUIHeroBtnRed)
EVENT(HERO_GRADE_INFO, SC_HERO_GRADE)
