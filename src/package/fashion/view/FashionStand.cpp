/*
 * Shows a hero in a given skin: his figure, an aura at the top level, a mark for the look and the
 * list of bonuses. Each show() first settles the figure, which also removes the old aura, then
 * adds a new aura if one is due and fills in the rest. The figure is kept between calls as long as
 * its resource stays the same, so switching between variants or levels does not restart it.
 * clear() drops both the figure and the remembered resource.
 */
#include "package/fashion/view/FashionStand.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/view/SkinParts.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr double kFigureScale = 1.2;
constexpr int kBackOrder = 1, kFigureOrder = 5, kFrontOrder = 10;

}  // namespace

void FashionStand::show(int heroTid, WornSkin worn, bool showsGain) {
    const auto skin = ConfigManager::getFashionCfg(worn.fashionId);
    // Has to come before showAura, because it destroys any aura that is standing. Without a skin
    // row this gives the hero's own figure.
    showFigure(FashionController::get().getFashionHeroModel(heroTid, worn.fashionId));
    // The top is the last level with a bonus: for rows 0 to 5 it is 5. The test for a level above
    // 0 keeps the aura off a skin whose only row is level 0.
    if (skin && worn.level > 0 && worn.level == skin->getTopLv()) showAura(*skin);

    const auto mark = find<Picturebox>("img_type");
    mark->setVisible(skin && skin->type != 0);
    if (mark->isVisible()) {
        mark->setPicture(fmt::format("icons/fashion/fashion_tip{}.png", skin->type));
        mark->sizeToPicture();
    }
    find("pgv_attrs")->setVisible(static_cast<bool>(skin));
    find("lab_noAttr")->setVisible(!skin);
    if (skin) showAttrs(*skin, worn.level, showsGain);
    getRoot()->restack();
}

void FashionStand::clear() {
    // Forgotten together with the figure, so that the next show() builds a new one.
    _shownRes.clear();
    _figure.destroy();
}

/// Variants of one look share a figure, which then goes on standing.
void FashionStand::showFigure(int modelId) {
    // Auras go even if the figure stays, since another variant or level may have a different one
    // or none. The exchange leaves null behind, so none is destroyed twice.
    if (_figure.front) std::exchange(_figure.front, nullptr)->destroy();
    if (_figure.back) std::exchange(_figure.back, nullptr)->destroy();
    const std::string& res = ConfigManager::getHeroModelCfg(modelId)->res;
    // Compares resources and not model ids, as two models may share one resource.
    if (_figure.set && res == _shownRes) return;
    _figure.destroy();
    _shownRes = res;
    const auto stand = find("wt_hero");
    _figure = addHeroModelByModelId(
        *stand, modelId, {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, 0}});
    // Lies between kBackOrder and kFrontOrder, which puts the figure between the two halves of the
    // aura.
    _figure.set->setZOrder(kFigureOrder);
}

void FashionStand::showAura(const FashionCfg& skin) {
    const auto aura = ConfigManager::getStarEffectConfig(skin.max_lv_effect);
    if (!aura) return;
    const auto stand = find("wt_hero");
    const double centre = stand->getWidth() / 2;
    _figure.front = addSpineToNode(*stand, aura->front,
                                   {.scale = skin.effect_scale, .position = {centre + skin.effect_x, skin.effect_y}});
    _figure.front->setZOrder(kFrontOrder);
    // The back half is optional; an effect without it has only the front.
    if (aura->back.empty()) return;
    _figure.back = addSpineToNode(*stand, aura->back,
                                  {.scale = aura->ui_back_scale, .position = {centre + skin.back_x, skin.back_y}});
    _figure.back->setZOrder(kBackOrder);
}

void FashionStand::showAttrs(const FashionCfg& skin, int level, bool showsGain) {
    const FashionCfg::Level* bonus = findValue(skin.lv_attr, level);
    // A next_lv of 0 means that no level follows, and then no gain is shown.
    const FashionCfg::Level* next = bonus && bonus->next_lv > 0 ? findValue(skin.lv_attr, bonus->next_lv) : nullptr;
    std::vector<SkinAttr> attrs;
    for (const AttrValue& attr : bonus ? bonus->attr : AttrValues()) {
        // attrs.size() is the index of the current attribute, so the two levels are matched by
        // position and must list their attributes in the same order. Both hold whole bonuses: 100
        // now and 130 next gives a gain of 30. An attribute that the next level lacks gets 0.
        const AttrValue* after = next && showsGain ? tryAt(next->attr, attrs.size()) : nullptr;
        attrs.push_back({attr, after ? after->value - attr.value : 0});
    }
    showSkinAttrs(find<List>("pgv_attrs"), std::move(attrs));
}
