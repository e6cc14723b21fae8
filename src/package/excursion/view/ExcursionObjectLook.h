#pragma once

#include <optional>
#include <string>

#include "package/excursion/model/ExcursionTerrain.h"

/// What a map object shows: an icon, a figure or an effect.
struct ExcursionObjectLook {
    enum class Kind { Nothing, Icon, Monster, ProtectedMonster, Guard, Effect, Portal };

    Kind kind = Kind::Nothing;
    /// The icon's picture or the animation's id.
    std::string asset;
    /// Below the middle of its cell.
    double drop = 0;

    bool isFigure() const { return kind != Kind::Nothing && kind != Kind::Icon; }
    bool operator==(const ExcursionObjectLook&) const = default;
};

/// None leaves what is there as it is.
std::optional<ExcursionObjectLook> getObjectLook(const ExcursionObject& object, const ExcursionCfg* city,
                                                 const ExcursionModel& states);
std::string getObjectIcon(std::string_view name);
std::string getFootprintPicture(int showId);
/// Of what is open at the start cell; empty for none.
std::string getPortalEffect(ExcursionDefine::PortalId portal);
