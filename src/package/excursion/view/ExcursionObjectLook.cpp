/*
 * Decides what a cell shows from its object's type and the state the model has for it. The result
 * has three forms: a look to draw, an empty look that clears the cell, or no value, which leaves
 * the cell as it is. The functions at the end build the names of pictures and effects, which the
 * map view uses too.
 */
#include "package/excursion/view/ExcursionObjectLook.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/hero/HeroTables.h"

using namespace ExcursionDefine;

namespace {

using Look = ExcursionObjectLook;
using enum ExcursionObjectLook::Kind;

constexpr double kFootprintDrop = 20;

Look iconOf(std::string_view name) {
    return {Icon, getObjectIcon(name)};
}

/// Nothing where a row is missing.
Look monsterOf(const ExcursionObject& object, const ExcursionCfg* city, const ExcursionModel& states) {
    // Each lookup needs the one before it, and a gap anywhere, even a missing city, ends in the
    // empty look.
    const auto* monster = city ? findValue(city->monster_list, object.showId) : nullptr;
    const auto hero = monster ? ConfigManager::getHeroConfig(monster->show_monster) : ConfigRow<HeroCfg>{};
    const auto model = hero ? ConfigManager::getHeroModelCfg(hero->model) : ConfigRow<HeroModelCfg>{};
    if (!model) return {};
    if (object.type == ObjectType::GuardMonster) return {Guard, model->res};
    if (object.type != ObjectType::EffectMonster) return {Monster, model->res};
    // The protection hangs on another cell, the one the monster's row names. It ends once that
    // cell is `Doing` or `Completed`; with no state there, it stays.
    const auto protector =
        states.getGridState(ExcursionGrid{monster->kill_mon_grid_x, monster->kill_mon_grid_y}.getId());
    const bool isBeaten = protector == GridState::Doing || protector == GridState::Completed;
    return {isBeaten ? Monster : ProtectedMonster, model->res};
}

}  // namespace

std::optional<Look> getObjectLook(const ExcursionObject& object, const ExcursionCfg* city,
                                  const ExcursionModel& states) {
    const std::optional<GridState> state = states.getGridState(object.getGridId());
    const bool isOpen = state == GridState::Uncomplete;
    const Look trophy = iconOf("2_1");
    switch (object.type) {
        using enum ObjectType;
        case Monster:
            // Without a state a plain monster's cell is left alone, while the two kinds below are
            // cleared.
            if (!state) return std::nullopt;
            [[fallthrough]];
        case EffectMonster:
        case GuardMonster:
            if (isOpen) return monsterOf(object, city, states);
            // Once beaten, the monster gives way to a trophy until the cell is completed.
            return state == GridState::Doing ? trophy : Look{};
        case RefreshMonster: return isOpen ? monsterOf(object, city, states) : Look{};
        case Box:
        case Hospital:
        case Altar:
        case Barracks:
        // These stay visible until completed, even without a state.
        case Forage: return state == GridState::Completed ? Look{} : iconOf(toText(static_cast<int>(object.type)));
        case Hallway: return isOpen ? iconOf("7") : iconOf("7_1");
        // With a `showId` of 3 this gives `11_3` while open and `11_3_1` otherwise.
        case Stratagem: return iconOf(fmt::format("11_{}{}", object.showId, isOpen ? "" : "_1"));
        case Footprint: return isOpen ? Look{Icon, getFootprintPicture(object.showId), kFootprintDrop} : Look{};
        case Effect: return Look{Look::Kind::Effect, fmt::format("E{}_QM", object.showId)};
        // Portals on the map look blue regardless of state; the one at the start is set by
        // `ExcursionMapView::updatePortal`.
        case Portal: return Look{Look::Kind::Portal, getPortalEffect(PortalId::Blue)};
        case Player:
        case DarkGrid: break;
    }
    return std::nullopt;
}

std::string getObjectIcon(std::string_view name) {
    return fmt::format("icons/excursion/object_{}.png", name);
}

std::string getFootprintPicture(int showId) {
    return getObjectIcon(fmt::format("12_{}", showId));
}

std::string getPortalEffect(PortalId portal) {
    switch (portal) {
        case PortalId::Green: return "E52101_QM";
        case PortalId::Blue: return "E52102_QM";
        case PortalId::None: break;
    }
    // Callers take the empty name to mean that there is no portal.
    return "";
}
