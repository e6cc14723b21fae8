#pragma once

#include <map>

#include "package/common/Course.h"

/// What the two towers have in common: how far the player has come, his tries, the awards and the course.
class TowerVo {
public:
    virtual ~TowerVo() = default;

    /// The one to fight next; those below it are cleared. 0 until the server has told it.
    int getCurFloor() const { return _curFloor; }
    int getClearedFloors() const { return std::max(0, _curFloor - 1); }

    /// The free tries and the purchases that are left.
    int getTimes() const { return _times; }
    int getBuyTimes() const { return _buyTimes; }
    /// Of the next one, in diamonds.
    Amount getBuyPrice() const { return _buyPrice; }
    bool hasTries() const { return _times > 0 || _buyTimes > 0; }

    /// The awards for everybody: the extra ones of some floors, or those for so many stars. Only the server makes one
    /// claimable.
    CourseTiers getAwardInfo() const;
    ITEM_AWARD_STATE getAwardState(int goal) const;
    virtual bool hasAward() const;

    /// How far he has come in the course: in floors, or in stars.
    int getReached() const { return _reached; }
    const Course& getCourse() const { return _course; }
    bool isBuy() const { return _isBuy; }
    /// Whether a tier waits to be claimed.
    bool checkCourseRedDoc() const { return _isBuy && _course.hasClaimable(_reached); }
    int getPayId() const { return _payId; }
    /// In hundredths.
    int getPrice() const { return _price; }

    /// Takes the course packet of either tower.
    template <class CoursePacket>
    void parseCourseInfo(const CoursePacket& packet) {
        _course.setClaimed(packet.claimed);
        _isBuy = packet.isBuy == 1;
        _price = packet.price;
        _payId = packet.payId;
    }
    void updateCourseInfo(int goal) { _course.addClaimed(goal); }

protected:
    struct Award {
        /// One or the other, as in a `CourseTier`.
        ItemCounts items;
        ServerItems records;
        ITEM_AWARD_STATE state{};
    };

    explicit TowerVo(Course course) : _course(std::move(course)) {}

    std::map<int, Award> _awards;
    int _curFloor = 0, _times = 0, _buyTimes = 0, _reached = 0;
    Amount _buyPrice = 0;

private:
    Course _course;
    bool _isBuy = false;
    int _price = 0, _payId = 0;
};
