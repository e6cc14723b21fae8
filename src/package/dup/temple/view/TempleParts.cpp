/*
 * Follows the config tables from a boss id to its title, title picture and model, for both the
 * seat and the challenge screens.
 */
#include "package/dup/temple/view/TempleParts.h"

#include "core/utils/PathUtil.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/hero/HeroTables.h"
#include "package/onhook/OnHookTables.h"
#include "package/ornament/OrnamentTables.h"

using namespace ConfigManager;

namespace TempleParts {

ConfigRow<PlayerTitleCfg> getTitle(int bossId) {
    return getTitleCfg(getTempleBossCfg(bossId)->title);
}

std::string getTitlePicture(int bossId) {
    return PathUtil::getTitleIcon(getTitle(bossId)->resource);
}

ConfigRow<HeroModelCfg> getBossModel(int bossId) {
    // Goes from boss to pass hero, to hero, to model; each row must exist for the next step.
    return getHeroModelCfg(getHeroConfig(getPassHeroCfg(getTempleBossCfg(bossId)->boss_tid)->tid)->model);
}

}  // namespace TempleParts
