/*
 * Registers the config tables of templates, looks, skills and growth, and puts a HeroVoices
 * implementation into the current Context, so that other code can ask for a hero's audio through
 * that interface without reading the hero table.
 */
#include "core/Audio.h"
#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroGrowthTables.h"

namespace {

class TemplateVoices : public HeroVoices {
public:
    int getHeroAudioId(int heroTid) const override {
        const auto hero = ConfigManager::getHeroConfig(heroTid);
        // A template id without a row gives 0 instead of a null access.
        return hero ? hero->audio.value : 0;
    }
};

}  // namespace

/// What heroes are and how they grow. Every feature reads this, with or without a roster.
void registerHeroTemplatesFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getHeroConfig, getHeroModelCfg, getStarEffectConfig, getHeroFigureCfg);
    modules.addTables(getHeroSkillConfig, getHeroSkillPromotionConfig, getHeroNatureSkillConfig, getHeroGiftCfg);
    modules.addTables(getHeroLevelConfig, getHeroMaxLevelConfig, getHeroStepConfig, getHeroMaxStepConfig,
                      getHeroStarConfig, getHeroDestinyCfg, getHeroDestinyLvCfg);
    Context::current().emplace<HeroVoices, TemplateVoices>();
}
