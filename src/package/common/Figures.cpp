/*
 * Puts Spine animations and hero figures on widgets, and resolves the ids of heroes, skins and
 * player images to the model, bust or hero behind them. The figure functions narrow down in steps:
 * an image leads to a hero or a skin, either of these leads to a model id, and
 * addHeroModelByModelId builds the figure from that, with an aura if it gets an effect id. The
 * config tables are read at each call and nothing is kept here, so a caller that wants to replace
 * a figure has to hold on to what it was given.
 */
#include "package/common/Figures.h"

#include "base/Ranges.h"
#include "core/utils/PathUtil.h"
#include "package/common/KnownKeys.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/HeroTables.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/PropsTables.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr auto kFallbackFigure = "H002_QM";
// These orders, and not the order of creation, put the figure between the layers of its aura: the
// front layer is added before the back one.
constexpr int kBackOrder = 0, kFigureOrder = 100, kFrontOrder = 200;
/// An aura lies a little below the feet.
constexpr Vec2 kAuraOffset{0, -10};

void put(BaseRo& object, Widget& widget, const SpinePlace& place) {
    object.setParent(widget.getRenderer());
    object.setPosition(place.position);
    object.setScale(place.scale);
}

// The layer's scale multiplies the figure's and also stretches the layer's own position. A figure
// of scale 0.5 at (100, 50) with a layer of scale 2 at (5, 10) gives scale 1 at (110, 60): 100 + 0
// + 5 * 2 and 50 - 10 + 10 * 2.
Ref<SpineAnimationRo> addAuraLayer(Widget& widget, const std::string& id, const FigureOptions& figure,
                                   const SpinePlace& layer, int order) {
    const auto aura = addSpineToNode(
        widget, id, {figure.scale * layer.scale, figure.position + kAuraOffset + layer.position * layer.scale});
    aura->setZOrder(order);
    return aura;
}

// Needs a fashion id that has a row. Levels count from 0 along lv_attr, so with six entries the
// top level is 5 and brings the aura. Levels 0 and 1 never do, even where 1 is the last entry.
HeroFigure addSkinModel(Widget& widget, const FigureOptions& options, WornSkin worn) {
    const auto skin = ConfigManager::getFashionCfg(worn.fashionId);
    const bool isAtTop = worn.level > 1 && worn.level == std::ssize(skin->lv_attr) - 1;
    return addHeroModelByModelId(widget, skin->model, options, isAtTop ? skin->max_lv_effect.value : 0);
}

int skinAt(const PlayerImageCfg& image, int index) {
    return static_cast<int>(at(image.value, index).asInteger());
}

// Takes the first listed skin whose row has a time of 0. With 301 at time 7 and 302 at time 0 it
// answers 302; if none qualifies, the first entry stands in. Ids without a row are passed over in
// the search.
int permanentSkinOf(const PlayerImageCfg& image) {
    for (int index = 0; index < std::ssize(image.value); ++index)
        if (const auto skin = ConfigManager::getFashionCfg(skinAt(image, index)); skin && skin->time == 0)
            return skin.key();
    return skinAt(image, 0);
}

/// None for an image that shows a hero.
std::optional<ConfigRow<FashionCfg>> shownSkinOf(const PlayerImageCfg& image) {
    if (!contains(image.sourcet, PlayerImageCfg::kSkinSource)) return std::nullopt;
    return ConfigManager::getFashionCfg(skinAt(image, 0));
}

}  // namespace

// Dropping the references at the end lets a second call do nothing, and a figure without an aura
// or without a set can be destroyed like any other.
void HeroFigure::destroy() {
    if (set) set->destroy();
    if (front) front->destroy();
    if (back) back->destroy();
    *this = {};
}

Ref<SpineAnimationRo> addSpineToNode(Widget& widget, const std::string& animationId, const SpinePlace& place) {
    const auto animation = SpineAnimationRo::create(animationId);
    put(*animation, widget, place);
    return animation;
}

// The place is counted from the middle: in a widget of 200 by 100, an offset of (0, 20) puts the
// animation at (100, 70).
Ref<SpineAnimationRo> playSpineOnce(Widget& widget, const std::string& animationId, const SpineOnce& once) {
    const auto animation =
        SpineAnimationRo::create(animationId, {.action = std::string(once.action), .autoDestroy = true});
    animation->setParent(widget, once.order);
    animation->setPosition(widget.getSize().center() + once.offset);
    animation->setScale(once.scale);
    return animation;
}

Ref<SpineAnimationSetRo> addSpineSetRoToNode(Widget& widget, const std::string& animationId,
                                             const std::vector<std::string>& actions, const SpinePlace& place) {
    const auto set = SpineAnimationSetRo::create(animationId, actions);
    put(*set, widget, place);
    return set;
}

HeroFigure addHeroModelByModelId(Widget& widget, int modelId, const FigureOptions& options, int starEffectId) {
    const auto model = ConfigManager::getHeroModelCfg(modelId);
    // Without a row the fallback figure stands in, at the normal time scale set below.
    HeroFigure figure{addSpineSetRoToNode(widget, model ? model->res : kFallbackFigure, options.actions,
                                          {options.scale, options.position})};
    figure.set->play(atOr(options.actions, 0));
    figure.set->setAllTimeScale(model ? model->stand_time_scale : 1);
    figure.set->setZOrder(kFigureOrder);

    const auto aura = ConfigManager::getStarEffectConfig(starEffectId);
    // An effect id of 0 means no aura, whatever the table holds for it. The figure then has
    // neither layer.
    if (starEffectId == 0 || !aura) return figure;
    figure.front = addAuraLayer(widget, aura->front, options,
                                {aura->ui_front_scale, {aura->ui_front_x, aura->ui_front_y}}, kFrontOrder);
    // The back layer is optional in a row, while the front one is taken as given.
    if (!aura->back.empty())
        figure.back = addAuraLayer(widget, aura->back, options,
                                   {aura->ui_back_scale, {aura->ui_back_x, aura->ui_back_y}}, kBackOrder);
    return figure;
}

// A known skin wins over the hero's own model. A hero without a row is passed on as model 0, which
// leaves the choice of the fallback to addHeroModelByModelId.
HeroFigure addHeroModel(Widget& widget, int heroTid, const FigureOptions& options, WornSkin skin) {
    if (knownSkin(skin.fashionId) != 0) return addSkinModel(widget, options, skin);
    const auto hero = ConfigManager::getHeroConfig(heroTid);
    return addHeroModelByModelId(widget, hero ? hero->model.value : 0, options);
}

HeroFigure addHeroModelByHead(Widget& widget, int imageId, const FigureOptions& options, WornSkin skin) {
    const auto image = ConfigManager::getHeadImageCfg(imageId);
    if (!image) return {};
    if (atOr(image->sourcet, 0) != PlayerImageCfg::kSkinSource) return addHeroModel(widget, image->hero, options);
    // Only the id is replaced here and the level stays as the caller gave it, so the default level
    // of 0 shows the image's own skin without an aura.
    if (knownSkin(skin.fashionId) == 0) skin.fashionId = permanentSkinOf(*image);
    return addSkinModel(widget, options, skin);
}

// For a skin image this goes by the first listed skin, with no regard to a worn or a permanent
// one.
ConfigRow<HeroModelCfg> getModelByImageId(int imageId) {
    const auto image = ConfigManager::getHeadImageCfg(imageId);
    if (!image) return {};
    const auto skin = shownSkinOf(*image);
    return ConfigManager::getHeroModelCfg(skin ? (*skin)->model : ConfigManager::getHeroConfig(image->hero)->model);
}

std::optional<int> addPlayerImage(Picturebox& picture, int imageId) {
    const auto image = ConfigManager::getHeadImageCfg(imageId);
    if (!image) {
        picture.setPicture("");
        return std::nullopt;
    }
    const auto skin = shownSkinOf(*image);
    picture.setPicture(PathUtil::getHeroBustPath(skin ? (*skin)->picture : image->hero.value));
    if (!skin) return image->hero;
    // A skin names its hero by way of its item, whose first value is the hero. If that trail
    // breaks off, the bust is already showing and only the answer is missing.
    const auto item = ConfigManager::getItemConfig((*skin)->tid);
    if (!item || item->value.empty()) return std::nullopt;
    return item->value.front();
}
