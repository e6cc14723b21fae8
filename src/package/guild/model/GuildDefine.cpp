#include "package/guild/model/GuildDefine.h"

#include "core/config/ConfigManager.h"

namespace GuildDefine {

int getGuildSkillMaxLvl() {
    constexpr ParamId<int> kSkillMaxLevel{245};
    return ConfigManager::getSystemParam(kSkillMaxLevel);
}

}  // namespace GuildDefine
