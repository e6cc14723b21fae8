/*
 * Turns a saved line-up record into heroes. parseServerData stores the record and builds the lent
 * heroes; the getters then resolve the entries anew on each call. A fair-rule line-up creates its
 * heroes from template ids, any other looks them up by owner and id.
 */
#include "package/formation/model/vo/FormationVo.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/common/KnownRows.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/formation/FormationTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroSupportVo.h"

namespace {

Ref<HeroVo> makeFairRuleHero(int tid) {
    if (!ConfigManager::getHeroConfig(tid)) return nullptr;
    return EquityPVPController::get().getModel().createHero(tid);
}

}  // namespace

void FormationVo::parseServerData(const ServerFormation& record) {
    _record = record;
    // Otherwise findHero would still find the lent heroes of the previous record.
    _supportList.clear();
    for (const ServerSupportHero& lent : knownHeroes(record.support_list, &ServerSupportHero::hero_tid)) {
        const auto hero = make<HeroSupportVo>();
        if (guard([&] { hero->parseServerData(lent); })) _supportList.push_back(hero);
    }
}

Ref<HeroVo> FormationVo::findHero(const PlayerId& owner, const HeroId& heroId) const {
    // For the player himself the roster alone decides; the lent heroes are not searched even if it
    // has no such hero.
    if (owner == KingData::get().getPlayerId()) return roster().getHeroById(heroId);
    for (const Ref<HeroSupportVo>& hero : _supportList)
        if (hero->getPlayerId() == owner && hero->getId() == heroId) return hero;
    return nullptr;
}

Ref<HeroVo> FormationVo::resolve(const FormationEntry& entry) const {
    // Here the hero id holds a template id as text. Text that is no number becomes 0, and a
    // template without a config row gives null.
    if (isEquityList()) return makeFairRuleHero(parseInt(entry.hero_id.value).value_or(0));
    return findHero(entry.player_id, entry.hero_id);
}

HeroList FormationVo::getHeroVoList() const {
    HeroList heroes;
    for (const FormationEntry& entry : getList())
        if (const Ref<HeroVo> hero = resolve(entry)) {
            // Written through the reference, so a lent hero changes in _supportList itself.
            // getFight and getIsEmpty come through here and write it as well.
            hero->formationPos = entry.position;
            heroes.push_back(hero);
        }
    return heroes;
}

std::map<int, Ref<HeroVo>> FormationVo::getHeroVoDic() const {
    std::map<int, Ref<HeroVo>> heroes;
    // Of two entries on one cell, the later wins.
    for (const FormationEntry& entry : getList())
        if (const Ref<HeroVo> hero = resolve(entry)) heroes[entry.position] = hero;
    return heroes;
}

Amount FormationVo::getFight() const {
    return sumOf(getHeroVoList(), &HeroVo::getFight);
}

ConfigRow<FormationCfg> FormationVo::getFormationCfg() const {
    return ConfigManager::getFormationCfg(getFormationId());
}

std::string FormationVo::getFormationIcon() const {
    return fmt::format("form_icon_{}.png", getFormationId());
}
