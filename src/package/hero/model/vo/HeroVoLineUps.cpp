/*
 * Finds the line-ups that hold this hero. The line-up queries all come down to isFormation for one
 * type and differ in the types they walk and in whether they stop at the first hit or collect each
 * one. The sworn hall queries pass the hero's id on to that hall's model.
 */
#include "base/Ranges.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationDefine.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

using enum Formation_Type;

/// The line-ups that a hero's screens name.
constexpr std::array kListedTypes{Main, Arena, Championships, Sky, Stage};
// Holds the three JZArena defences besides the listed types, so a hero can be busy while
// getFormationList is empty.
constexpr std::array kBusyTypes{Main, Arena, Championships, Sky, Stage, JZArena_Def_1, JZArena_Def_2, JZArena_Def_3};

}  // namespace

bool HeroVo::isFormation(Formation_Type type) const {
    // A hero without an id, built from a template, is in no line-up, and an entry with an empty id
    // cannot match it.
    const Ref<FormationVo> lineUp = _id ? FormationController::get().getModel().getFormationByType(type) : nullptr;
    return lineUp && std::ranges::any_of(lineUp->getList(), [this](const auto& entry) {
               // The owner is compared too, so another player's hero in the line-up does not
               // count.
               return entry.hero_id == _id && entry.player_id == KingData::get().getPlayerId();
           });
}

std::optional<Formation_Type> HeroVo::isFormation(std::span<const Formation_Type> types) const {
    // The order of the types decides: a hero in both Main and Arena is reported as busy in Main.
    for (const Formation_Type type : types)
        if (isFormation(type)) return type;
    return std::nullopt;
}

std::optional<Formation_Type> HeroVo::isBusying() const {
    return isFormation(kBusyTypes);
}

std::optional<Formation_Type> HeroVo::isInFormation() const {
    using FormationDefine::kFirstType, FormationDefine::kLastType;
    for (int number = static_cast<int>(kFirstType); number <= static_cast<int>(kLastType); ++number)
        if (const Formation_Type type{number}; isFormation(type)) return type;
    return std::nullopt;
}

std::vector<Formation_Type> HeroVo::getFormationList() const {
    return filtered(kListedTypes, [this](Formation_Type type) { return isFormation(type); });
}

bool HeroVo::isBreakSwornLv() const {
    return _heroCfg->break_sworn_leve == 1;
}

bool HeroVo::isInSwornList() const {
    return SwornHallController::get().getModel().isInSwornList(_id);
}

bool HeroVo::isPeachSwornHero() const {
    return SwornHallController::get().getModel().isPeachSwornHero(_id);
}
