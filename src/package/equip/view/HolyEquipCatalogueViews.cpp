/*
 * Fills two views on holy equipment: a library of top-step pieces by star, and a summary of what
 * one hero gains from his pieces. The library sorts the config rows into shelves once, and its
 * tabs then pick a shelf. The summary adds the suit effects to the pieces' own attributes, turns
 * rates into amounts, and derives both the fight value and the rows from that result.
 */
#include "package/equip/view/HolyEquipCatalogueViews.h"

#include <cmath>

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/equip/EquipController.h"
#include "package/equip/HolyEquipTables.h"
#include "package/global/KingData.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"

namespace {

constexpr TextId kStars{32515}, kFight{58013}, kSkill{58014};
constexpr ParamId<int> kTopLibraryStar{215};
constexpr int kTopStep = 3;

// Pairs a percentage attribute with the flat one that it raises.
struct RateAttr {
    int rate = 0, flat = 0;
};
constexpr std::array kRateAttrs{RateAttr{ATTR::ATK_RATE, ATTR::ATK}, RateAttr{ATTR::DEF_RATE, ATTR::DEF},
                                RateAttr{ATTR::HP_RATE, ATTR::HP}, RateAttr{ATTR::SPEED_RATE, ATTR::SPEED}};

/// Every effect that the suits have in force, a skill with its id as the value.
AttrMap suitEffects(const HeroCalculate::SuitPieces& suits) {
    AttrMap effects;
    for (const auto& [id, pieces] : suits)
        if (pieces >= HolySuitCfg::kHalf)
            for (const HolySuitCfg::Effect& effect : ConfigManager::getHolyEquipSuitCfg(id)->effect)
                if (effect.num <= pieces) effects.add(effect.type, static_cast<double>(effect.value));
    return effects;
}

/// What the hero has of each attribute by his holy equipment. A rate shows as the amount that it comes to.
AttrMap shownAttrs(const HeroVo& hero, const AttrMap& sums) {
    AttrMap wanted = sums;
    // A rate has no row of its own, so its flat attribute must be among the wanted ones even if no
    // piece gives it directly. Adding 0 leaves an existing sum as it is.
    for (const RateAttr& attr : kRateAttrs)
        if (sums.contains(attr.rate)) wanted.add(attr.flat, 0);
    AttrMap shown;
    for (const auto [type, value] : wanted) {
        const bool isRate = findBy(kRateAttrs, &RateAttr::rate, type) != nullptr;
        if (isRate || type == HolySuitCfg::Effect::kSkill) continue;
        // Percent attributes show their sum. For the others the amount is the hero's value with
        // holy equipment less his value without it, which is how the rates get counted: 1200
        // against 1000 shows 200.
        shown.set(type, ConfigManager::getAttributeCfg(type)->isPercent
                            ? value
                            : HeroCalculate::calAttr(hero, type) - HeroCalculate::calAttrExclude(hero, type));
    }
    return shown;
}

double fightOf(const AttrMap& attrs) {
    double fight = 0;
    for (const auto [type, value] : attrs)
        fight += HeroCalculate::calAttrFight(
            type, type == ATTR::CRITICAL_HARM ? value + AttributeRules::kBaseCriticalHarm : value);
    return fight;
}

}  // namespace

void HolyEquipLibraryView::active() {
    // The shelves reach one star beyond the player's best, up to the configured top: with a best
    // of 4 and a top of 6 there are 5, with a best of 6 there are 6.
    const int stars = std::min(KingData::get().holyEquipMaxStar + 1, ConfigManager::getSystemParam(kTopLibraryStar));
    // The lower bound of 0 keeps a negative count from becoming a huge size in the cast.
    _pieces.assign(static_cast<std::size_t>(std::max(stars, 0)), {});
    for (const auto row : ConfigManager::getHolyEquipCfg()) {
        const Ref<ItemVo> piece = PropsController::createBaseItemVo({row->id});
        if (piece->getItemStep() != kTopStep) continue;
        // Star 1 goes to index 0; pieces with a star beyond the shelves are left out.
        if (ItemVos* shelf = tryAt(_pieces, piece->getItemStar() - 1LL)) shelf->push_back(piece);
    }
    std::vector<std::string> titles;
    for (int star = 1; star <= stars; ++star) titles.push_back(lang(kStars, star));
    // Tab indices start at 0 and stars at 1.
    _tabs->show({.titles = titles, .onChosen = whileAlive([this](int index) { showStar(index + 1); })});
}

void HolyEquipLibraryView::showStar(int star) {
    find<List>("pgv_list")
        ->setItems(
            at(_pieces, star - 1),
            [](Widget& row, const Ref<ItemVo>& piece) {
                const auto suit =
                    ConfigManager::getHolyEquipSuitCfg(ConfigManager::getHolyEquipCfg(piece->getTID())->suit);
                // The tap needs just the template id, so the callback captures that and not the
                // row or the view.
                const Callback<> openTips =
                    detached([tid = piece->getTID()] { EquipController::get().openHolyEquipTips({.tid = tid}); });
                PropItem::createItem(row.find("wt_icon"), piece, {.onTap = openTips, .fit = true});
                row.find<Label>("lab_name")->setText(piece->getName());
                row.find("wt_suit")->setVisible(static_cast<bool>(suit));
                if (!suit) return;
                row.find<Label>("lab_suit")->setText(lang(suit->name));
                row.find("img_suit")->setPicture(PathUtil::getHolyEquipSuitIcon(suit->icon));
            },
            ScrollPosition::Reset);
}

void HolyEquipAllAttrTipsView::active(const HeroId& heroId) {
    const Ref<HeroVo> hero = findHero(heroId);
    if (!hero) return close();
    const HeroCalculate::SuitPieces suits = HeroCalculate::getHeroVoHolySuitAttr(*hero);
    AttrMap sums = HeroCalculate::calHolyEquipAttr(*hero);
    sums.add(suitEffects(suits));

    // The skill entry is dropped in this step, so the skill below is read from the sums instead.
    const AttrMap attrs = shownAttrs(*hero, sums);
    find<Label>("lab_fight")->setText(lang(kFight, std::ceil(fightOf(attrs))));
    _card.clear();
    addAttrs(attrs);
    const bool hasFullSuit =
        std::ranges::any_of(suits, [](const auto& suit) { return suit.second >= HolySuitCfg::kFull; });
    // The skill id was stored as the entry's value, hence the cast back to int.
    if (hasFullSuit && sums.contains(HolySuitCfg::Effect::kSkill))
        addSkill(static_cast<int>(sums[HolySuitCfg::Effect::kSkill]));
    _card.fit();
}

void HolyEquipAllAttrTipsView::addAttrs(const AttrMap& attrs) {
    // Two attributes share a line. A null line means that the next attribute opens a new one, so
    // three attributes take two lines, the second with its left half filled.
    Ref<Widget> line;
    for (const auto [type, value] : attrs) {
        const bool isFirst = !line;
        if (isFirst) line = _card.add("item_attrs");
        const Ref<Widget> half = line->find(isFirst ? "wt_attr1" : "wt_attr2");
        half->setVisible(true);
        // Rounds up, as the fight value above does.
        showAttrRow(*half, type, setAttrPercentStr(type, std::ceil(value)));
        if (!isFirst) line = nullptr;
    }
}

void HolyEquipAllAttrTipsView::addSkill(int skillId) {
    const HeroSkillVo skill(skillId);
    const Ref<Widget> section = _card.add("item_skill");
    PropSkill::createHead(section->find("wt_skill"), skillId, {.showTips = false});
    section->find<Label>("lab_skill")->setText(lang(kSkill, skill.getName()));
    section->find<RichLabel>("rlab_skill")->setText(skill.getDes());
}
