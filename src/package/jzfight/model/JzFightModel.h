#pragma once

#include <array>

#include "core/config/ConfigTable.h"
#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/common/FeatureState.h"
#include "package/jzfight/JzFightProtocol.h"

struct JourneyAwardCfg;
struct JourneyBuffCfg;
struct JourneyCityCfg;

/// A hero whom a city sets against the player.
struct JourneyMonster {
    int hero_tid = 0, hero_star = 0, hero_level = 0;
};

/// The state and rules of the journey floors. What stands on a floor only its screens know.
class JzFightModel : public BaseModel {
public:
    static constexpr int kBossCity = 13;
    /// Of the boss in his line-up.
    static constexpr std::size_t kBossSlot = 2;
    using Monsters = std::array<std::optional<JourneyMonster>, 5>;
    using Buffs = std::vector<ConfigRow<JourneyBuffCfg>>;

    JzFightModel();

    // The cycle.

    void parseJzFightInfo(const SC_JOURNEY_INFO& info) { _info = info; }
    int getNowDiffLv() const { return _info.level; }
    int getLeftNum() const { return _info.leftTimes; }
    Timestamp getResetTime() const { return _info.resetTime; }
    /// The highest floor reached. Neither this nor the next lies beyond the last floor, whatever the server says.
    int getNowFloor() const { return std::min(_info.maxFloor, getMaxFloor()); }
    /// The one that the map opens on.
    int getCurFloor() const { return std::min(_info.curFloor, getMaxFloor()); }
    /// Fewer than three whole days are left: fights need no tries, and all bring the award of a first victory.
    bool isInLastDays() const;
    std::optional<FeatureState> getJzFightState() const;
    bool getIsRed() const;

    // The floors.

    /// How many there are.
    static int getMaxFloor();
    /// Throws where the floor has no such city.
    static const JourneyCityCfg& getCityCfg(int floor, int cityId);
    static const JourneyAwardCfg& getRewardCfg(int floor, const JourneyCityCfg& city);
    /// As they stand at the present difficulty.
    Monsters getMonsterData(int monsterId) const;

    /// What the configured awards of a route are multiplied by, at the present difficulty.
    struct RewardRatio {
        /// Both in ten-thousandths.
        Amount route = 0, difficulty = 0;

        Amount of(Amount count) const;
        ItemCounts of(ItemCounts awards) const;
    };
    RewardRatio getRewardRatio(int floor, int line) const;

    // The buffs.

    /// Those of a type that the floor offers, by their kinds.
    static Buffs getTypeBuffList(int floor, int type, bool starOneOnly);
    /// Those of one kind, by their stars.
    static Buffs getSubTypeBuffList(int floor, int type, int subType);
    static std::string getTypeName(int buffId);
    static int countStars(const std::vector<int>& buffIds);
    void setSelectBuffList(int floor, std::vector<int> buffIds) { _selectBuffList[floor] = std::move(buffIds); }
    const std::vector<int>& getSelectBuffList(int floor) { return _selectBuffList[floor]; }

    // The course.

    void parseJzFightCourseData(const SC_JOURNEY_COURSE& info);
    void updateCourseInfo(CourseTab tab, int star) { courseOf(tab).addClaimed(star); }
    void updateBuyState(bool isBought) { _isBuyCourse = isBought; }
    /// The stars that it counts, as does the shop.
    int getTotleStarNum() const { return _info.courseTotalStar; }
    CourseTiers getAwardList(CourseTab tab) const { return courseOf(tab).getTiers(getTotleStarNum()); }
    /// The purchase plays no part in this.
    ITEM_AWARD_STATE getCourseState(CourseTab tab, int star) const {
        return courseOf(tab).getState(star, getTotleStarNum());
    }
    bool checkBaseCourseRedDot() const { return _baseCourse.hasClaimable(getTotleStarNum()); }
    bool checkUnlockCourseRedDot() const { return _isBuyCourse && _unlockCourse.hasClaimable(getTotleStarNum()); }
    bool hasCourseRedDot() const { return checkBaseCourseRedDot() || checkUnlockCourseRedDot(); }
    bool isBuy() const { return _isBuyCourse; }
    int getPayId() const { return _coursePayId; }
    /// In hundredths.
    int getPrice() const { return _coursePrice; }

private:
    Course& courseOf(CourseTab tab) { return tab == CourseTab::Free ? _baseCourse : _unlockCourse; }
    const Course& courseOf(CourseTab tab) const { return tab == CourseTab::Free ? _baseCourse : _unlockCourse; }

    SC_JOURNEY_INFO _info;
    std::map<int, std::vector<int>> _selectBuffList;
    Course _baseCourse, _unlockCourse;
    bool _isBuyCourse = false;
    int _coursePrice = 0, _coursePayId = 0;
};
