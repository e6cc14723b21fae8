/*
 * Fills a hero from another player's record and serves the runes and holy equipment from its own
 * arrays. Parsing runs in a fixed order: template check, plain fields, equipment and talents,
 * config, then gifts, vices, treasure and flag. Gift changes are announced late, when these are in
 * place, and the stones follow last.
 */
#include "package/hero/model/vo/HeroOtherVo.h"

#include "base/Ranges.h"
#include "package/common/KnownKeys.h"
#include "package/common/KnownRows.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/props/PropsController.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

template <class Slots, class Entry>
void placeByPosition(Slots& slots, const std::vector<Entry>& entries) {
    // Emptied first, so that a second parse keeps no piece that has since been taken off.
    slots = {};
    for (const Entry& entry : entries)
        if (auto* slot = tryAt(slots, entry.pos - 1LL)) *slot = entry;
}

}  // namespace

void HeroOtherVo::parseServerData(const ServerOtherHero& hero) {
    // Comes before the first assignment, so a rejected template leaves the hero unchanged.
    requireTemplate(hero.hero_tid);
    _id = hero.id;
    _tid = hero.hero_tid;
    _level = hero.hero_level;
    _step = hero.hero_step;
    _star = hero.hero_star;
    _fight = hero.hero_fight;
    _fashionId = knownSkin(hero.fashion_id);
    _fashionLv = 1;
    _skillFashionId = hero.skill_fashion_id;
    _skillFashionLv = hero.skill_fashion_lv;
    _totemType = hero.totem_type;
    _totemLv = hero.totem_lv;
    _totemStep = hero.totem_step;
    _destinyLv = hero.destiny;
    _twoImage = hero.two_image;
    _loadout.openExclusive = hero.open_exclusive == 1;

    updateEquipment(hero.hero_equip_list);
    placeByPosition(_runeInfos, knownItems(hero.hero_rune_list, &HeroRuneInfo::item_tid));
    placeByPosition(_holyEquipInfos, knownItems(hero.hero_god_list, &HeroHolyEquipInfo::item_tid));
    updateTalents(hero.hero_talent_list);
    initWithCfg();
    // Removes the slots of an earlier parse, which isGiftSkillOpen would otherwise still report.
    _giftSkillPos.clear();
    const std::vector<int> changedGifts = updateGiftSkills(hero.talent_skill_list);
    updateVices(hero.vice_list);
    if (hero.treasure_lv > 0 && getExclusiveInfo()) getExclusiveInfo()->parseOtherExclusive(hero);
    // Only the first known flag counts. Without one, a default record goes to updateFlagData, so
    // the call is made either way.
    const ServerOtherFlag worn = atOr(knownItems(hero.hero_flag, &ServerOtherFlag::tid), 0);
    const ServerHeroFlag flag{.tid = worn.tid, .lv = worn.lv, .attrs = worn.attrs, .recast_attrs = worn.recast_attrs};
    updateFlagData(&flag, HeroId{"0"});

    // Listeners may drop the last Ref to this hero, and updateStones still needs it afterwards.
    // For a hero that no Ref owns, lock gives null instead of throwing.
    const auto keepAlive = weak_from_this().lock();
    announceGiftChanges(changedGifts);
    updateStones(hero.hero_stone);
}

std::optional<HeroRuneInfo> HeroOtherVo::getRuneInfoByPos(int position) const {
    return atOr(_runeInfos, position - 1LL);
}

std::optional<HeroHolyEquipInfo> HeroOtherVo::getHolyEquipInfoByPos(int position) const {
    return atOr(_holyEquipInfos, position - 1LL);
}

Ref<ItemVo> HeroOtherVo::getHolyEquipVoByPos(int position) const {
    const std::optional<HeroHolyEquipInfo> info = getHolyEquipInfoByPos(position);
    // An empty slot and a position outside 1 to 4 both end here.
    if (!info) return nullptr;
    const Ref<ItemVo> piece = PropsController::createBaseItemVo({info->item_tid});
    piece->setItemGod(info->god_info);
    return piece;
}

bool HeroOtherVo::isGiftSkillOpen(int slot) const {
    // A slot that is not in the map reads as 0 and so as closed.
    return getOr(_giftSkillPos, slot) > 0;
}

HeroList makeHeroes(const std::vector<ServerOtherHero>& records) {
    // Records with an unknown template are left out before parsing, where requireTemplate would
    // reject them.
    return mapped(knownHeroes(records, &ServerOtherHero::hero_tid), [](const ServerOtherHero& record) -> Ref<HeroVo> {
        const auto hero = make<HeroOtherVo>();
        hero->parseServerData(record);
        return hero;
    });
}
