#pragma once

#include <array>

#include "package/common/GameTypes.h"

/// The five positions of the heroes that a profile shows, counted from 0. An empty one holds null.
class KingDisplayHeroes {
public:
    static constexpr int kCount = 5;

    KingDisplayHeroes() = default;
    /// The first five, in order.
    explicit KingDisplayHeroes(const std::vector<Ref<HeroVo>>& heroes);
    /// By their cells, so that a substitute comes last.
    static KingDisplayHeroes ofMainLineUp();

    const Ref<HeroVo>& operator[](int position) const { return _heroes.at(position); }
    std::optional<int> positionOf(const HeroVo& hero) const;
    /// Into the first empty position, which it gives; nothing when all are taken.
    std::optional<int> add(const Ref<HeroVo>& hero);
    void remove(int position) { _heroes.at(position) = nullptr; }
    void swap(int first, int second) { std::swap(_heroes.at(first), _heroes.at(second)); }

private:
    std::array<Ref<HeroVo>, kCount> _heroes;
};
