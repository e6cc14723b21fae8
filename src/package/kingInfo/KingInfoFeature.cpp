/*
 * Ties KingInfoController to its module id and registers its screens with their options. A screen
 * key that the controller opens is registered here with the options that differ from the defaults.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/model/KingInfoModel.h"
#include "package/kingInfo/view/BindPhoneView.h"
#include "package/kingInfo/view/ExchangeCoinView.h"
#include "package/kingInfo/view/KingChangDisplayHeroView.h"
#include "package/kingInfo/view/KingInfoView.h"
#include "package/kingInfo/view/KingLevupRewardView.h"
#include "package/kingInfo/view/KingNamingViews.h"
#include "package/kingInfo/view/OtherKingInfoView.h"

namespace {
constexpr AudioId kLevelUpSound{2212};
}

void registerKingInfoFeature(ModuleDefine& modules) {
    auto kingInfo = modules.addController<KingInfoController>(ModuleID::KingInfo);
    kingInfo.addScreen(UI::KingInfoView, {.touchClose = true});
    kingInfo.addScreen(UI::OtherKingInfoView, {.touchClose = true});
    kingInfo.addScreen(UI::KingChangDisplayHeroView);
    // This screen sets no touchClose: the first naming ends through the server's answer, when
    // KingSetNameView::onResult closes it on 0 or 8.
    kingInfo.addScreen(UI::KingSetNameView);
    kingInfo.addScreen(UI::KingRenameView);
    kingInfo.addScreen(UI::KingLevupRewardView, {.touchClose = true, .audio = kLevelUpSound});
    kingInfo.addScreen(UI::ExchangeCoinView, {.touchClose = true});
    kingInfo.addScreen(UI::BindPhoneView, {.touchClose = true});
}
