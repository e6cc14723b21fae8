#pragma once

#include "package/common/GameTypes.h"

// The players whom the own one meets everywhere: in the ranks, in the chat, among his friends. Who is on a list here
// and there is one and the same, and a tap on the head opens the card of just that player.
namespace standin {

struct Person {
    PlayerId id;
    std::string name;
    /// `SEX_MAN`, or 0 for a woman.
    int sex = 0;
    int head = 1, frame = 1;
    /// The figure that stands for him on a podium.
    int avatar = 1;
    /// Beside his name; 0 is none.
    int title = 0;
    int level = 1, vip = 0;
    Amount power = 0;
    /// Empty without a guild.
    std::string guild;
    int server = 1;
    /// His home.
    int province = 1, city = 101;
    /// Six templates, the last of which is the substitute's.
    std::vector<int> heroes;
};

/// Fifty players with the ids 7001 and so on, the strongest first.
const std::vector<Person>& people();
/// Also for an id that is not among them, which always gives the same player.
Person personOf(const PlayerId& id);
/// Whether a search finds that name. The client has taken the blanks out of what was typed.
bool isFoundBy(std::string_view name, std::string_view typed);

}  // namespace standin
