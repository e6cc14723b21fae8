/*
 * Brings the fashion screens into one state each: a scenario sends a request or pushes a server
 * message where the screen needs data first, then opens the view through the controller and may
 * tap one of its skins. A variant reaches another state of the same screen.
 */
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionProtocol.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kZhaoYun = 30508, kGuanYu = 30509, kLiuBei = 40509;
constexpr int kGoldenDragon = 61001, kMoonlitFrost = 61008;

FashionController& fashion() {
    return FashionController::get();
}

}  // namespace

SCENARIO(FashionView) {
    fashion().openFashionView(kZhaoYun);
}
SCENARIO(FashionView, .variant = "worn") {
    fashion().reqChangeHeroFashion(kLiuBei, 2);
    // Time has to pass between the request and the opening, so that the view starts from the
    // changed skin.
    game.advance(3);
    fashion().openFashionView(kLiuBei);
}
SCENARIO(FashionView, .variant = "own look") {
    fashion().openFashionView(kZhaoYun);
    game.settle();
    tapAndSettle(game, "wt_skin", 0);
}
SCENARIO(FashionView, .variant = "preview") {
    fashion().openFashionView(kGuanYu, true);
}
SCENARIO(SkillFashionView) {
    fashion().reqChangeHeroSkillFashion(kZhaoYun, 1);
    game.frames(3);
    fashion().openSkillFashionView(kZhaoYun);
}
SCENARIO(SkillFashionView, .variant = "limited") {
    fashion().openSkillFashionView(kZhaoYun);
    game.settle();
    tapAndSettle(game, "wt_skin", 1);
}
SCENARIO(FashionTipsView) {
    fashion().openFashionTipsView({.tid = kGoldenDragon, .isShowBtn = true});
}
SCENARIO(FashionTipsView, .variant = "top") {
    fashion().openFashionTipsView({.tid = kMoonlitFrost, .lv = 3});
}
SCENARIO(FashionAwardView) {
    game.push(SC_GET_HERO_FASHION{kGuanYu, 906});
}
