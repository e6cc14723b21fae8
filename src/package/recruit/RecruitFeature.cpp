/*
 * Registers the recruit controller under its module id and attaches its seven screens, each with
 * the options it opens with.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitModel.h"
#include "package/recruit/view/RecruitAwardView.h"
#include "package/recruit/view/RecruitAwardView2.h"
#include "package/recruit/view/RecruitDialogs.h"
#include "package/recruit/view/RecruitView.h"

void registerRecruitFeature(ModuleDefine& modules) {
    // The screens are added through the handle returned here, so the controller has to be
    // registered first.
    auto recruit = modules.addController<RecruitController>(ModuleID::Recruit);
    recruit.addFullScreen(UI::RecruitView);
    recruit.addScreen(UI::RecruitRuleView, {.touchClose = true});
    recruit.addScreen(UI::RecruitScoreView, {.touchClose = true});
    recruit.addScreen(UI::HeroTipsView, {.style = UIStyle::MODAL_2});
    recruit.addScreen(UI::RecruitAwardView);
    recruit.addScreen(UI::RecruitAwardView2);
    // Nothing opens this one.
    recruit.addScreen(UI::RecruitHeroSuccView);
}
