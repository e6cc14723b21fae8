/*
 * Makes up a fixed cast of players from constant tables and arithmetic on an index, without
 * chance, so that each run shows the same people. The list is built once: first the rows of
 * kKnown, then one player for each further name. An id outside the list gets a stranger whose
 * traits are computed from the id's characters, so nothing about him has to be stored. A change in
 * the length of a table shifts the traits of many players at once.
 */
#include "standin/People.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/global/GameDefine.h"

namespace standin {
namespace {

constexpr int kWoman = 0;
constexpr std::array kLadyHeads{3, 6, 7, 12};
/// The first heads have a figure of the same hero.
constexpr int kAvatars = 8, kLadyAvatar = 7;
// kFirstId is the id of index 0. The others are lengths of cycles: a trait starts over after that
// many players.
constexpr int kFirstId = 7001, kHeads = 18, kFrames = 3, kTitles = 4, kServers = 3;
constexpr int kProvinces = 6, kCities = 3;

// The rows below are filled in by position, so the members must keep this order.
struct Known {
    const char* name;
    int sex, head, level, vip;
    Amount power;
    std::vector<int> heroes;
};

/// These also fight in the records.
const std::vector<Known> kKnown{
    {"CedarWolf", SEX_MAN, 2, 142, 5, 8'420'000, {30501, 30509, 30508, 30506, 40502, 30510}},
    {"LadyPlum", kWoman, 3, 138, 14, 7'960'000, {20501, 50509, 20401, 20510, 20507, 50401}},
    {"IronReed", SEX_MAN, 4, 131, 3, 6'730'000, {10501, 10502, 10504, 10507, 10509, 50401}},
    {"NightCrane", SEX_MAN, 5, 126, 0, 6'120'000, {40502, 50509, 50401, 10509, 30508, 20507}},
    {"OldTiger", SEX_MAN, 1, 117, 0, 5'050'000, {30506, 30501, 20510, 20507, 10502, 10504}},
    {"SilkRiver", kWoman, 6, 109, 1, 4'380'000, {20501, 20401, 30509, 10501, 10507, 40502}}};

constexpr std::array kOtherNames{
    "AmberHawk",    "QuietBell",   "BronzeOx",    "LotusWind",   "StoneMonk",    "RiverFox",    "RedSparrow",
    "WhiteBirch",   "ThunderGoat", "JadePear",    "WinterBlade", "SleepyPanda",  "CopperMoon",  "WildGoose",
    "PaperLantern", "SaltCaptain", "GreenWillow", "LuckyCarp",   "DawnRider",    "InkMaster",   "MountainCat",
    "GoldenMillet", "GreyHeron",   "SpringRain",  "BambooLord",  "CloudWalker",  "TeaMerchant", "SilverPike",
    "LittleDrum",   "AutumnLeaf",  "BlackKettle", "SnowPeony",   "BraveRadish",  "LongSpear",   "HoneyBee",
    "PineHermit",   "StarWeaver",  "RustyHelmet", "BlueMagpie",  "WarmDumpling", "LoneSail",    "ChessUncle",
    "MorningDew",   "LastArcher"};
/// They take turns, but for those who look for a guild, or belong to a small one.
constexpr std::array kGuilds{"Peach Garden", "Red Cliff", "White Horse", "", "Five Tigers"};
// The lookup goes by name. A player renamed in the tables above has to be renamed here too, or he
// falls back to the guild whose turn it is.
constexpr std::pair<std::string_view, std::string_view> kOfSmallGuilds[]{
    {"NightCrane", "Iron Oath"},    {"LuckyCarp", "Twelve Oaks"},   {"SilverPike", "Silent Bell"},
    {"BraveRadish", "Lotus Pond"},  {"RustyHelmet", "Crane Gate"},  {"GreyHeron", "Night Watch"},
    {"TeaMerchant", "Old Harbour"}, {"BlackKettle", "Paper Crown"}, {"MorningDew", "Open Gate"},
    {"LoneSail", "Open Gate"},      {"ChessUncle", "Open Gate"},    {"LastArcher", "Open Gate"}};
/// Strangers come from other realms. A hundred of their ids belong to one guild.
constexpr std::array kFarGuilds{"Iron Lotus", "Salt Wind", "Marsh Herons"};
constexpr std::array kHeroes{30501, 20510, 10502, 50509, 40502, 30508, 20401, 10509, 30506, 20507, 10501, 50401, 30510};

/// Composed of two of the names, since there is no end of strangers.
std::string strangerName(std::size_t number) {
    // The number picks the first name by its remainder and the distance to the second by its
    // quotient. The distance runs from 1 to count - 1, so the two names always differ. With 44
    // names, 45 gives the first index 1, "QuietBell", and the second index 3, "LotusWind":
    // together "QuietWind".
    const std::size_t count = kOtherNames.size(), first = number % count;
    const std::string_view head = kOtherNames[first];
    const std::string_view tail = kOtherNames[(first + 1 + number / count % (count - 1)) % count];
    // The search begins at 1 to pass over the initial capital. Each name in kOtherNames therefore
    // needs a second capital; without one, the `substr` for the tail would throw.
    const auto secondWord = [](std::string_view name) { return name.find_first_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ", 1); };
    return fmt::format("{}{}", head.substr(0, secondWord(head)), tail.substr(secondWord(tail)));
}

std::string guildOf(std::string_view name, int index) {
    const auto* small = findBy(kOfSmallGuilds, &std::pair<std::string_view, std::string_view>::first, name);
    return std::string(small ? small->second : kGuilds.at(index % kGuilds.size()));
}

Person makePerson(int index) {
    // Index 7, for example, has the id 7008, frame 2, title 0, server 2, province 2 and city 202.
    // The city carries its province in the hundreds.
    Person person{.id = PlayerId(std::to_string(kFirstId + index)),
                  .frame = 1 + index % kFrames,
                  .title = (index + 1) % kTitles,
                  .server = 1 + index % kServers,
                  .province = 1 + index % kProvinces};
    person.city = 100 * person.province + 1 + index % kCities;
    if (index < std::ssize(kKnown)) {
        const Known& known = kKnown[index];
        person.name = known.name;
        person.guild = guildOf(person.name, index);
        person.sex = known.sex;
        person.head = person.avatar = known.head;
        person.level = known.level;
        person.vip = known.vip;
        person.power = known.power;
        person.heroes = known.heroes;
        return person;
    }
    // Counts from 0 behind the known players. Level and power fall with it from 107 and 4,200,000,
    // just below the last row of kKnown, which keeps the list sorted by strength.
    const int place = index - static_cast<int>(kKnown.size());
    person.name = kOtherNames.at(place % kOtherNames.size());
    person.guild = guildOf(person.name, index);
    person.head = 1 + index % kHeads;
    person.sex = contains(kLadyHeads, person.head) ? kWoman : SEX_MAN;
    // Heads above kAvatars have no figure of their own. Head 12 is a lady's and gets figure 7;
    // head 18 belongs to index 17, a man, who gets figure 2.
    const int otherAvatar = person.sex == kWoman ? kLadyAvatar : 1 + index % 2;
    person.avatar = person.head <= kAvatars ? person.head : otherAvatar;
    // The last of the 44 names has place 43, which gives level 43 and a power of 170,900. The
    // lower limits begin to matter only when the table of names grows.
    person.level = std::max(30, 107 - place * 3 / 2);
    person.vip = place * 5 % 9;
    person.power = std::max<Amount>(60'000, 4'200'000 - place * 93'700);
    // Steps of two reach offsets 0 to 10, fewer than the 13 heroes, so no hero stands in a line-up
    // twice.
    for (std::size_t i = 0; i < 6; ++i) person.heroes.push_back(kHeroes.at((place + 2 * i) % kHeroes.size()));
    return person;
}

}  // namespace

const std::vector<Person>& people() {
    // Built at the first call and then kept, so references into it stay valid. kKnown is itself
    // filled during static initialisation, so the first call belongs after that.
    static const std::vector<Person> kPeople = [] {
        std::vector<Person> all;
        for (std::size_t i = 0; i < kKnown.size() + kOtherNames.size(); ++i)
            all.push_back(makePerson(static_cast<int>(i)));
        return all;
    }();
    return kPeople;
}

Person personOf(const PlayerId& id) {
    if (const Person* person = findBy(people(), &Person::id, id)) return *person;
    std::size_t number = 0;
    // The sum may overflow, which simply wraps for an unsigned type. The cast keeps letters beyond
    // ASCII from counting as negative where char is signed.
    for (const char letter : id.value) number = number * 31 + static_cast<unsigned char>(letter);
    // Borrows all but id, name and guild from one of the players behind the known ones, so a
    // stranger does not look like one of those in kKnown.
    Person stranger = people().at(kKnown.size() + number % kOtherNames.size());
    stranger.id = id;
    stranger.name = strangerName(number);
    // Ids 8100 to 8199 all give 81, and 81 % 3 picks the first guild. An id that yields no number
    // counts as 0.
    stranger.guild = kFarGuilds.at(parseInteger(id.value).value_or(0) / 100 % kFarGuilds.size());
    return stranger;
}

bool isFoundBy(std::string_view name, std::string_view typed) {
    // Both sides lose their blanks and capitals, so "silk r" finds "SilkRiver". An empty search
    // finds everybody.
    const auto plain = [](std::string_view text) { return toLower(replaceAll(std::string(text), " ", "")); };
    return plain(name).find(plain(typed)) != std::string::npos;
}

}  // namespace standin
