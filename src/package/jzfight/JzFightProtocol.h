#pragma once

#include "package/common/Course.h"
#include "package/common/GameTypes.h"

/// The cycle of the journey and how far the player is in it.
struct SC_JOURNEY_INFO {
    std::int64_t resetTime = 0;
    /// Of difficulty.
    int level = 0;
    /// The highest floor reached.
    int maxFloor = 0;
    int leftTimes = 0, totalNum = 0;
    int passTotalStar = 0;
    /// The one that the map opens on.
    int curFloor = 1;
    /// Counted by the course and the shop.
    int courseTotalStar = 0;
    PACKET(SC_JOURNEY_INFO, 70001, resetTime, level, maxFloor, leftTimes, totalNum, passTotalStar, curFloor,
           courseTotalStar)
};

struct CS_JOURNEY_FLOOR_INFO {
    int floor = 0;
    PACKET(CS_JOURNEY_FLOOR_INFO, 70002, floor)
};
struct SC_JOURNEY_FLOOR_INFO {
    int floor = 0;
    /// The city at which the player stands; 0 before the first.
    int pos = 0;
    /// The cities passed.
    std::vector<int> cityList;
    /// 1 when the boss has been beaten.
    int bossIsFirst = 0;
    PACKET(SC_JOURNEY_FLOOR_INFO, 70003, floor, pos, cityList, bossIsFirst)
};

struct CS_JOURNEY_BOSS_CITY_INFO {
    int floor = 0;
    PACKET(CS_JOURNEY_BOSS_CITY_INFO, 70004, floor)
};
struct SC_JOURNEY_BOSS_CITY_INFO {
    int floor = 0;
    /// 1 when the award of the first victory has been won.
    int isFirst = 0;
    /// The most stars of a victory.
    int maxStar = 0;
    std::vector<int> buffIdList;
    PACKET(SC_JOURNEY_BOSS_CITY_INFO, 70005, floor, isFirst, maxStar, buffIdList)
};

struct CS_JOURNEY_CHOOSE_BUFF {
    int floor = 0;
    std::vector<int> buffIdList;
    PACKET(CS_JOURNEY_CHOOSE_BUFF, 70006, floor, buffIdList)
};
struct SC_JOURNEY_CHOOSE_BUFF {
    int floor = 0;
    std::vector<int> buffIdList;
    PACKET(SC_JOURNEY_CHOOSE_BUFF, 70007, floor, buffIdList)
};

struct CS_JOURNEY_VIEW_REPORT {
    int floor = 0, cityId = 0;
    PACKET(CS_JOURNEY_VIEW_REPORT, 70008, floor, cityId)
};
/// A stored victory over a city.
struct JourneyReport {
    /// What makes it notable, from 1 to 3.
    int video_type = 0;
    std::string player_name;
    Amount fight = 0;
    int head_id = 0, head_bg = 0;
    BattleId battle_id;
    FIELDS(video_type, player_name, fight, head_id, head_bg, battle_id)
};
struct SC_JOURNEY_VIEW_REPORT {
    std::vector<JourneyReport> reportList;
    PACKET(SC_JOURNEY_VIEW_REPORT, 70009, reportList)
};

struct CS_JOURNEY_PASS_STAR_PREVIEW {
    PACKET(CS_JOURNEY_PASS_STAR_PREVIEW, 70010)
};
struct JourneyFloorStars {
    int floor = 0;
    int star = 0, total_star = 0;
    FIELDS(floor, star, total_star)
};
struct SC_JOURNEY_PASS_STAR_PREVIEW {
    std::vector<JourneyFloorStars> passStarList;
    PACKET(SC_JOURNEY_PASS_STAR_PREVIEW, 70011, passStarList)
};

/// A new cycle has begun.
struct SC_JOURNEY_CROSS_MONTH {
    PACKET(SC_JOURNEY_CROSS_MONTH, 70012)
};

struct SC_JOURNEY_COURSE {
    /// The stars of the tiers that are claimed, on either tab.
    std::vector<int> baseList, unlockList;
    int isBuy = 0;
    /// In hundredths.
    int price = 0;
    int payId = 0;
    PACKET(SC_JOURNEY_COURSE, 70013, baseList, unlockList, isBuy, price, payId)
};
struct CS_JOURNEY_GET_COURSE_AWARD {
    CourseTab type{};
    int star = 0;
    PACKET(CS_JOURNEY_GET_COURSE_AWARD, 70014, type, star)
};
struct SC_JOURNEY_GET_COURSE_AWARD {
    CourseTab type{};
    int star = 0;
    PACKET(SC_JOURNEY_GET_COURSE_AWARD, 70015, type, star)
};
struct SC_JOURNEY_UPDATE_BUY_STATE {
    int isBuy = 0;
    PACKET(SC_JOURNEY_UPDATE_BUY_STATE, 70016, isBuy)
};
