/*
 * Answers lookups about jobs, camps, potentials, stone slots and totem steps from constant tables.
 * Most job and camp functions go through `infoOf`, which falls back to an entry with empty fields,
 * and `textOrNone` turns an unset text id into an empty string. Callers therefore need no check of
 * their own for an unlisted value.
 */
#include "package/hero/model/HeroDefine.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"

namespace HeroDefine {
namespace {

struct JobInfo {
    JOB job{};
    TextId name, description, arrayTitle;
    const char* picture = "";
    // Views arrays of static storage, so it stays valid after the `JobInfo` copy it came from is
    // gone.
    std::span<const int> potentials;
    const char* arrayEffect = "";
};

constexpr JobInfo kJobInfos[] = {
    {JOB::MAGE, TextId{12724}, TextId{12728}, TextId{58060}, "common_90047.png", MAGE_POTENTIAL, "E4501_QM"},
    {JOB::WARRIOR, TextId{12721}, TextId{12725}, TextId{58061}, "common_90048.png", WARRIOR_POTENTIAL},
    {JOB::MT, TextId{12722}, TextId{12726}, TextId{58062}, "common_90049.png", MT_POTENTIAL},
    {JOB::ASSIST, TextId{12723}, TextId{12727}, TextId{58063}, "common_90050.png", ASSIST_POTENTIAL},
};

struct CampInfo {
    CAMP camp{};
    const char* flag = "";
    TextId name, longName;
};

// Entries with only a flag leave both names unset, and their name lookups give empty text.
constexpr CampInfo kCampInfos[] = {
    {CAMP::Any, "common_90100.png"},
    {CAMP::WU, "common_90101.png", TextId{12731}, TextId{11102}},
    {CAMP::WEI, "common_90102.png", TextId{12729}, TextId{11103}},
    {CAMP::SHU, "common_90103.png", TextId{12730}, TextId{11104}},
    {CAMP::GOD, "common_90104.png", TextId{12732}, TextId{11105}},
    {CAMP::DEVIL, "common_90105.png", TextId{12733}, TextId{11106}},
    {CAMP{6}, "common_90107.png"},
    {CAMP::WorldBoss, "common_901051.png"},
};

constexpr std::array kCampsByRank{CAMP::GOD, CAMP::DEVIL, CAMP::WEI, CAMP::SHU, CAMP::WU, CAMP::Common, CAMP::GMHero};
constexpr std::array kTotemStepNames{TextId{58064}, TextId{58065}, TextId{58066}};

constexpr Vec2 kTwoStones[] = {{312, 465}, {312, 95}};
constexpr Vec2 kThreeStones[] = {{312, 465}, {504, 201}, {119, 201}};
constexpr Vec2 kFourStones[] = {{312, 465}, {504, 283}, {312, 95}, {119, 283}};

// Returns a copy, because the fallback for a missing job is a temporary.
JobInfo infoOf(JOB job) {
    const JobInfo* info = findBy(kJobInfos, &JobInfo::job, job);
    return info ? *info : JobInfo{};
}

CampInfo infoOf(CAMP camp) {
    const CampInfo* info = findBy(kCampInfos, &CampInfo::camp, camp);
    return info ? *info : CampInfo{};
}

std::string textOrNone(TextId id) {
    return id ? lang(id) : "";
}

}  // namespace

std::string JOB_NAME(JOB job) {
    return textOrNone(infoOf(job).name);
}

std::string JOB_NAME_DESC(JOB job) {
    return textOrNone(infoOf(job).description);
}

std::string JOB_PIC(JOB job) {
    return infoOf(job).picture;
}

StoneArrayLook ZHENFA_DATE(JOB job) {
    const JobInfo info = infoOf(job);
    return {textOrNone(info.arrayTitle), info.arrayEffect};
}

int getCampRank(CAMP camp) {
    // GOD is at index 0 and ranks 1, WU ranks 5. A camp outside the list, such as Dragon, gets 7 +
    // 1 = 8 and sorts after all listed ones.
    return indexOf(kCampsByRank, camp).value_or(kCampsByRank.size()) + 1;
}

std::string CAMP_NAME(CAMP camp) {
    return textOrNone(infoOf(camp).name);
}

std::string CAMP_NAME2(CAMP camp) {
    return textOrNone(infoOf(camp).longName);
}

std::string CAMP_FLAG_PIC(CAMP camp) {
    return infoOf(camp).flag;
}

std::string CAMP_HERO_BG_PIC(CAMP camp) {
    // WEI gives "jpg/hero_info_bg_2.jpg" and Common the one with 10; other camps outside the tabs,
    // such as WorldBoss, give an empty path.
    const bool hasOne = contains(kCampTabs, camp) || camp == CAMP::Common;
    return hasOne ? fmt::format("jpg/hero_info_bg_{}.jpg", static_cast<int>(camp)) : "";
}

std::string CAMP_RELIC(CAMP camp) {
    return fmt::format("E2418{}_QM", static_cast<int>(camp));
}

std::span<const int> JOB_POTENTIAL(JOB job) {
    return infoOf(job).potentials;
}

std::optional<int> POTENTIAL_TO_ATTR(int potential) {
    using namespace HERO_POTENTIAL;
    constexpr std::array raised{ATTR::ATK, ATTR::DEF, ATTR::HP, ATTR::SPEED};
    // Keeps the offset below from going negative before it meets the unsigned size.
    if (potential < ATK_POTENTIAL || potential > TAOIST_SPEED_POTENTIAL) return std::nullopt;
    // The ids run in groups of four in the order of `raised`: 163 is offset 12, and 12 % 4 = 0
    // gives ATK; 158 is offset 7 and gives SPEED.
    return raised[(potential - ATK_POTENTIAL) % raised.size()];
}

std::span<const Vec2> STONE_POS(int openedSlots) {
    // One open slot gets two places and two get three, so the next slot already has its place;
    // from three on, all four show.
    if (openedSlots <= 1) return kTwoStones;
    if (openedSlots == 2) return kThreeStones;
    return kFourStones;
}

std::string TOTEM_STEP_NAME(int step) {
    // Steps count from 1. The `1LL` widens the subtraction, so even the smallest int cannot
    // overflow.
    return textOrNone(atOr(kTotemStepNames, step - 1LL));
}

}  // namespace HeroDefine
