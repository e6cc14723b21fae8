#pragma once

#include "core/config/ConfigTable.h"
#include "core/renderobject/SpineAnimationSetRo.h"
#include "platform/qx/Fwd.h"

struct HeroModelCfg;

// Animations and standing figures on widgets. They go with their widget; to replace one earlier, destroy it.

struct SpinePlace {
    double scale = 1;
    /// From the widget's bottom-left corner. A figure has its feet there.
    Vec2 position;
};

struct SpineOnce {
    std::string_view action = "action";
    double scale = 1;
    /// From the widget's middle.
    Vec2 offset;
    int order = 0;
};

struct FigureOptions {
    /// The first one plays, in a loop.
    std::vector<std::string> actions{"stand2"};
    double scale = 1;
    Vec2 position;
};

/// A skin of id 0 is none. At its top level a skin brings its aura.
struct WornSkin {
    int fashionId = 0;
    int level = 0;
};

/// A figure between the two layers of its aura; any of the three may be missing.
struct HeroFigure {
    Ref<SpineAnimationSetRo> set;
    Ref<SpineAnimationRo> front, back;

    /// Takes whatever it holds off the screen.
    void destroy();
};

Ref<SpineAnimationRo> addSpineToNode(Widget& widget, const std::string& animationId, const SpinePlace& place = {});
/// Plays once, and is gone then.
Ref<SpineAnimationRo> playSpineOnce(Widget& widget, const std::string& animationId, const SpineOnce& once = {});
/// Nothing shows until an action is played.
Ref<SpineAnimationSetRo> addSpineSetRoToNode(Widget& widget, const std::string& animationId,
                                             const std::vector<std::string>& actions, const SpinePlace& place = {});

/// An unknown model or hero shows a plain soldier.
HeroFigure addHeroModelByModelId(Widget& widget, int modelId, const FigureOptions& options = {}, int starEffectId = 0);
HeroFigure addHeroModel(Widget& widget, int heroTid, const FigureOptions& options = {}, WornSkin skin = {});
/// The figure of a player image; nothing for an unknown one. `skin` counts only for an image that is a skin.
HeroFigure addHeroModelByHead(Widget& widget, int imageId, const FigureOptions& options = {}, WornSkin skin = {});

/// None for an unknown image, such as the 0 of a player who has never chosen one.
ConfigRow<HeroModelCfg> getModelByImageId(int imageId);
/// Shows the bust of a player image, and tells whose it is; likewise.
std::optional<int> addPlayerImage(Picturebox& picture, int imageId);
