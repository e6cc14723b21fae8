/*
 * Turns a server's place into its pictures and color, and a season into the layout of its small
 * map.
 */
#include "package/nationalwar/model/NationalWarDefine.h"

#include <fmt/format.h>

std::string NationalWarDefine::FlagName(int serverIndex) {
    return fmt::format("national_flag{}.png", serverIndex);
}

std::string NationalWarDefine::PointName(int serverIndex) {
    return fmt::format("national_point{}.png", serverIndex);
}

Color NationalWarDefine::ServerColor(int serverIndex) {
    // Those of the flags.
    constexpr std::array<std::uint32_t, 8> kColors{0x5fd06a, 0xe8564a, 0xf0a832, 0x58a8f0,
                                                   0xb07ae0, 0x4fd0c8, 0xe87ab8, 0xa0683c};
    constexpr std::uint32_t kNeutral = 0xd8d8d8;
    // Places count from 1 and wrap after eight: 8 takes the last color, 9 the first again. Zero
    // and below are neutral and never reach the subtraction.
    return Color::hex(serverIndex <= 0 ? kNeutral : kColors.at((serverIndex - 1) % kColors.size()));
}

Vec2 NationalWarDefine::MiniMapScale(int season) {
    return season == 1 ? Vec2{0.4, 0.4} : Vec2{0.196, 0.196};
}

// Belongs with `MiniMapScale`: both single out season 1, so change them together.
Vec2 NationalWarDefine::MiniMapOffset(int season) {
    return season == 1 ? Vec2{0, -150} : Vec2{};
}
