/*
 * Holds the three chapter maps and works out the dots of the path between their stages. A caller
 * picks a map by chapter number and then asks it for the dots up to a stage. The maps are
 * constants, so the reference handed out stays valid.
 */
#include "package/heaven/model/HeavenMap.h"

#include "base/Ranges.h"

namespace {

/// How far the path swings out between two stages, for each unit of the way.
constexpr double kBend = 0.12;

// Upwards from the foot of the map, which is 700 x 520.
constexpr std::array<HeavenMap, 3> POS_LIST{{
    {{{{90, 105},
       {235, 85},
       {385, 110},
       {540, 90},
       {620, 215},
       {470, 270},
       {310, 255},
       {120, 290},
       {230, 420},
       {420, 445}}},
     {3, 3, 3, 3, 3, 3, 3, 4, 4}},
    {{{{610, 95},
       {455, 115},
       {300, 85},
       {140, 110},
       {85, 240},
       {240, 285},
       {400, 255},
       {570, 290},
       {480, 425},
       {290, 445}}},
     {3, 3, 3, 3, 3, 3, 3, 3, 4}},
    {{{{350, 85},
       {190, 100},
       {80, 210},
       {215, 300},
       {360, 245},
       {500, 190},
       {620, 300},
       {520, 430},
       {360, 445},
       {200, 440}}},
     {3, 3, 3, 3, 3, 3, 3, 3, 3}},
}};

}  // namespace

// Walks the gaps before lastStage: stage 1 or less gives no dots, and stage 3 on the first map
// gives 3 + 3. lastStage must not exceed DUP_NUM, since there are just nine gaps.
std::vector<Vec2> HeavenMap::getDots(int lastStage) const {
    std::vector<Vec2> dots;
    for (int stage = 0; stage + 1 < lastStage; ++stage) {
        const Vec2 from = at(stages, stage), way = at(stages, stage + 1) - from;
        const int count = at(dotCounts, stage);
        // Alternate gaps bend to opposite sides, which makes the path wind.
        const double side = stage % 2 == 0 ? kBend : -kBend;
        for (int dot = 1; dot <= count; ++dot) {
            // Dividing by count + 1 keeps dots off the stages themselves: three dots stand at
            // 0.25, 0.5 and 0.75.
            const double part = static_cast<double>(dot) / (count + 1);
            // A parabola that is 0 at both stages and 1 halfway. At 0.25 it is 0.75, so the dot
            // moves sideways by 0.09 of the way's length; in the middle by 0.12.
            const double bend = side * 4 * part * (1 - part);
            dots.push_back(from + way * part + Vec2{-way.y, way.x} * bend);
        }
    }
    return dots;
}

const HeavenMap& HeavenDefine::getMap(int chapter) {
    // Chapters 1 and 4 both get the first map. The clamp comes before the cast, because a negative
    // number would turn into a huge unsigned one.
    return POS_LIST[static_cast<std::size_t>(std::max(chapter - 1, 0)) % POS_LIST.size()];
}
