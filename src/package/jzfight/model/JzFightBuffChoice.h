#pragma once

#include <vector>

/// The buffs that the player picks against a boss, in the order of his choice: one of each type at most.
class JzFightBuffChoice {
public:
    JzFightBuffChoice() = default;
    JzFightBuffChoice(std::vector<int> buffIds, int limit) : _buffIds(std::move(buffIds)), _limit(limit) {}

    /// In place of the one of its type, if there is one; else false when there is no room.
    [[nodiscard]] bool choose(int buffId);
    void unchoose(int buffId) { std::erase(_buffIds, buffId); }

    const std::vector<int>& getIds() const { return _buffIds; }
    int countLeft() const { return _limit - static_cast<int>(_buffIds.size()); }
    /// 0 when none of that type is chosen.
    int findOfType(int type) const;

private:
    std::vector<int> _buffIds;
    int _limit = 0;
};
