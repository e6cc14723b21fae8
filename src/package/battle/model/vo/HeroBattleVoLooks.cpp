/*
 * Gives a unit its looks and its names. `chooseModel` settles on one row of the model table and
 * keeps it in `_modelCfg`; the getters for resource, actions, height and scales read that row and
 * fall back to fixed values without one. Name, icons, job and camp come instead from a `HeroVo`
 * that is built on first request and then shared. Artifacts and beauties have neither source, so
 * they are answered for separately.
 */
#include "base/Text.h"
#include "core/config/Lang.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactTables.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

constexpr TextId kArtifact{22036}, kBeauty{606104};
constexpr auto kDefaultRes = "H002_QM";

}  // namespace

// Clears the row first, so a unit that finds no model does not keep an earlier one. A known skin
// with a positive id wins over the template; if that skin's own model is unknown, the template is
// not tried and the defaults apply.
void HeroBattleVo::chooseModel() {
    _modelCfg = {};
    if (!hasBody()) return;
    if (const auto skin = ConfigManager::getFashionCfg(getFashionId()); skin && getFashionId() > 0)
        _modelCfg = ConfigManager::getHeroModelCfg(skin->model);
    else if (const auto hero = ConfigManager::getHeroConfig(getTid()))
        _modelCfg = ConfigManager::getHeroModelCfg(hero->model);
}

void HeroBattleVo::setEditorModelId(int modelId) {
    if (hasBody()) _modelCfg = ConfigManager::getHeroModelCfg(modelId);
}

std::string HeroBattleVo::getResName() const {
    if (!hasBody()) return "";
    return _modelCfg ? _modelCfg->res : kDefaultRes;
}

std::string HeroBattleVo::getArtifactName() const {
    if (!getIsArtifact()) return "";
    int modelId = 0;
    // The worn skin goes before the player's own artifact, as in `chooseModel`. The skin's model
    // id is stored as text, and text that is no number counts as 0.
    if (const auto skin = ConfigManager::getArtifactMagicCfg(getFashionId()); skin && getFashionId() > 0)
        modelId = parseInt(skin->c_res_id).value_or(0);
    else if (const auto own = ArtifactController::get().getModel().getArtifactVoByID(getTid()))
        modelId = own->getModelID();
    const auto model = ConfigManager::getHeroModelCfg(modelId);
    return model ? model->res : "";
}

std::vector<std::string> HeroBattleVo::getActionList() const {
    if (!_modelCfg) return {"action1", "action2", "stand2", "run", "show", "hurt"};
    // A copy, because the erase below must not touch the shared config row.
    std::vector<std::string> actions = _modelCfg->action;
    if (getIsNormalDragon()) std::erase(actions, BattleDefine::STAND_ACTION);
    return actions;
}

std::string HeroBattleVo::getDefaultAttackAction() const {
    return atOr(getActionList(), 0);
}

double HeroBattleVo::getHeroModelHeight() const {
    // A height of 0 or less in the table counts as not set.
    return _modelCfg && _modelCfg->height > 0 ? _modelCfg->height : BattleDefine::HERO_BODY_HEIGHT;
}

double HeroBattleVo::getModelScale() const {
    return _modelCfg ? _modelCfg->scale : 1;
}

double HeroBattleVo::getStandTimeScale() const {
    return _modelCfg ? _modelCfg->stand_time_scale : 1;
}

// Builds the hero at most once. For an unknown template nothing is kept, so the lookup is repeated
// on each call and the result stays null. `is_help` is copied when the hero is built.
Ref<HeroVo> HeroBattleVo::getHeroLocalData() const {
    if (!_heroLocalData && hasBody() && ConfigManager::getHeroConfig(getTid())) {
        _heroLocalData = make<HeroVo>();
        _heroLocalData->initDataByTid(getTid());
        _heroLocalData->setIsAlternate(_element.is_help);
    }
    return _heroLocalData;
}

std::string HeroBattleVo::getHeroName() const {
    if (getIsArtifact()) return lang(kArtifact);
    if (getIsBeauty()) return lang(kBeauty);
    const auto hero = getHeroLocalData();
    return hero ? hero->getName() : "";
}

std::string HeroBattleVo::getHeroNameHasSide() const {
    return getHeroName() + (getIsLeftSide() ? "(左)" : "(右)");
}

std::string HeroBattleVo::getHeroCampIcon() const {
    const auto hero = getHeroLocalData();
    return hero ? hero->getCampIcon() : "";
}

int HeroBattleVo::getHeadIcon() const {
    const auto hero = getHeroLocalData();
    return hero ? hero->getIcon() : 0;
}

std::optional<JOB> HeroBattleVo::getJob() const {
    const auto hero = getHeroLocalData();
    return hero ? std::optional(hero->getJob()) : std::nullopt;
}

std::optional<CAMP> HeroBattleVo::getCamp() const {
    const auto hero = getHeroLocalData();
    return hero ? std::optional(hero->getCamp()) : std::nullopt;
}
