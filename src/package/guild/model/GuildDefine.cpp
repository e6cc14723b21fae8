#include "package/guild/model/GuildDefine.h"

#include "base/Error.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"

namespace GuildDefine {

using enum HeroDefine::JOB;

std::string GUILD_POSITION_STR(GUILD_POSITION position) {
    constexpr std::array kNames{TextId{}, TextId{113}, TextId{114}, TextId{115}};
    return lang(atOr(kNames, static_cast<int>(position)));
}

std::string GUILD_OPEN_RECRUIT_STR(GUILD_RECRUIT mode) {
    constexpr TextId kFree{119}, kByApplication{120};
    return lang(mode == GUILD_RECRUIT::Free ? kFree : kByApplication);
}

std::string GUILD_SKILL_TYPE_NAME(HeroDefine::JOB type) {
    constexpr TextId kWarrior{209}, kPriest{210}, kTank{211}, kAssist{212};
    switch (type) {
        case WARRIOR: return lang(kWarrior);
        case MAGE: return lang(kPriest);
        case MT: return lang(kTank);
        case ASSIST: return lang(kAssist);
        default: return {};
    }
}

Amount getGuildCreateNeedNum() {
    constexpr ParamId<Amount> kFoundingCost{5};
    return ConfigManager::getSystemParam(kFoundingCost);
}

int getCreateGuildVipLimit() {
    constexpr ParamId<int> kFoundingVip{6};
    return ConfigManager::getSystemParam(kFoundingVip);
}

Amount getChangeGuildNameNeedMoney() {
    constexpr ParamId<Amount> kRenameCost{8};
    return ConfigManager::getSystemParam(kRenameCost);
}

Amount getReplaceMasterMoney() {
    constexpr ParamId<Amount> kReplaceCost{75};
    return ConfigManager::getSystemParam(kReplaceCost);
}

Amount getFirstResetSkillNeedMoney() {
    constexpr ParamId<Amount> kFirstResetCost{61};
    return ConfigManager::getSystemParam(kFirstResetCost);
}

Seconds getMakeVoerMasterCD() {
    constexpr ParamId<Seconds> kHandOverWait{42};
    return ConfigManager::getSystemParam(kHandOverWait);
}

Seconds getReplaceMasterOffTime() {
    constexpr ParamId<Seconds> kMasterAway{74};
    return ConfigManager::getSystemParam(kMasterAway);
}

std::vector<Amount> getGuildDupBuyTimesMoney() {
    constexpr ParamId<std::vector<Amount>> kTryPrices{52};
    return ConfigManager::getSystemParam(kTryPrices);
}

int getGuildDupDayBuyTimes() {
    constexpr ParamId<int> kTriesForSale{54};
    return ConfigManager::getSystemParam(kTriesForSale);
}

Amount getGuildDupBuffNeedMoeny() {
    constexpr ParamId<Amount> kBoostCost{55};
    return ConfigManager::getSystemParam(kBoostCost);
}

Amount getGuildDupBuffDeepen() {
    constexpr ParamId<Amount> kBoostStep{56};
    return ConfigManager::getSystemParam(kBoostStep);
}

Amount getGuildDupBuffMaxDeepen() {
    constexpr ParamId<Amount> kHighestBoost{57};
    return ConfigManager::getSystemParam(kHighestBoost);
}

int getGuildSkillMaxLvl() {
    constexpr ParamId<int> kSkillMaxLevel{245};
    return ConfigManager::getSystemParam(kSkillMaxLevel);
}

}  // namespace GuildDefine
