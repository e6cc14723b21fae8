/*
 * Draws the marks of a city on the war's map, reading the war's model anew on each call and
 * keeping no state besides the widgets. The parts are found by name in the city's widget, and each
 * function can be called alone. showFire also fills in the time, which showFireTime can renew
 * without touching the flames.
 */
#include "package/nationalwar/view/NationalCityMarks.h"

#include "core/mvc/ViewKit.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"

namespace {

struct Effect {
    const char* name;
    double scale;
    Vec2 offset;
};
constexpr Effect kSwords{"E10025_QM", 0.55, {}}, kFlames{"E10026_QM", 0.45, {0, -20}};
constexpr Color kOwnColor = ColorUtil::GREEN2, kAlliedColor = Color::hex(0x8fd0ff), kOtherColor = Color::hex(0xf8eed6);

const NationalWarModel& model() {
    return NationalWarController::get().getModel();
}

/// The animation is made once, and then shown and hidden with its mark.
void showAnimated(const Widget& city, std::string_view mark, const Effect& effect, bool isShown) {
    const Ref<Widget> widget = city.find(mark);
    widget->setVisible(isShown);
    // Looked up by name first, or each call would add another looping copy. A mark that is never
    // shown gets no animation.
    if (isShown && !Game().UIEffect.findSpine(*widget, effect.name))
        Game().UIEffect.addSpineRo(*widget, effect.name,
                                   {.offset = effect.offset, .loop = true, .scale = effect.scale});
}

}  // namespace

void NationalCityMarks::showFull(const Widget& city, int cityId) {
    const NationalWarCityVo* state = model().getCityVo(cityId);
    // Without a record the mark stays as it was.
    if (state) city.find("img_full")->setVisible(model().getIsFull(*state));
}

void NationalCityMarks::showFlag(const Widget& city, int cityId) {
    if (!model().getCityVo(cityId)) return;
    city.find("img_flag")->setPicture(NationalWarDefine::FlagName(model().getFlag(cityId)));
    // The player's own city is tested first, so it keeps its colour even if it also counts as
    // allied.
    city.find<Label>("lab_name")
        ->setTextColor(model().getIsMyCity(cityId)        ? kOwnColor
                       : model().getIsMyUnionCity(cityId) ? kAlliedColor
                                                          : kOtherColor);
}

void NationalCityMarks::showAttack(const Widget& city, int cityId, bool isForced) {
    // A capital returns before isForced is looked at, so the guide can't bring up the mark there.
    if (model().getCityCfg(cityId).isCapital()) return;
    showAnimated(city, "img_attack", kSwords, isForced || model().getIsCanAttack(cityId));
}

void NationalCityMarks::showBesieged(const Widget& city, int cityId) {
    if (!model().getCityCfg(cityId).isCapital()) city.find("img_besieg")->setVisible(model().getIsBesieged(cityId));
}

void NationalCityMarks::showFire(const Widget& city, int cityId) {
    const NationalWarCityVo* state = model().getCityVo(cityId);
    // A city without a record counts as peaceful, which hides the flames and the time.
    const bool isWar = state && state->getIsWar();
    showAnimated(city, "img_fire", kFlames, isWar);
    city.find("img_firetime")->setVisible(isWar);
    if (isWar) showFireTime(city, cityId);
}

void NationalCityMarks::showFireTime(const Widget& city, int cityId) {
    if (const NationalWarCityVo* state = model().getCityVo(cityId))
        city.find<Label>("lab_fire")->setText(state->getWarEndTimeStr());
}
