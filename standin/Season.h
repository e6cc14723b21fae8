#pragma once

#include <array>
#include <optional>
#include <string_view>

namespace standin {

/// The calendar of the sample events. One season runs at a time, so that the city's top has room for its icons;
/// docs/activities.md says what belongs to which.
enum class Season { Opening, Spring, Summer, Autumn, Winter, Contests, Legends, Treasures, Games };

/// As the data files and the game master's command write them, in the order of the enum.
inline constexpr std::array<std::string_view, 9> kSeasonNames{"opening",  "spring",  "summer",    "autumn", "winter",
                                                              "contests", "legends", "treasures", "games"};

std::optional<Season> seasonNamed(std::string_view name);

}  // namespace standin
