/*
 * Opens the game's toasts, dialogs, help, rules and share screens for callers elsewhere, mostly by
 * packing their arguments for the matching screen. Callbacks are moved into the screen, which
 * holds them from then on. Links in rich text work as a pair: insertLinkData writes a number into
 * the text, and handlerTipsClick turns that number back into an action. The controller also
 * answers the platform's wish to quit, once init has set the hook.
 */
#include "package/tips/TipsController.h"

#include "base/Text.h"
#include "core/GameHooks.h"
#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/ui/InFront.h"
#include "package/bag/BagController.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/sdk/SdkInfo.h"
#include "package/sdk/SdkUser.h"
#include "package/tips/TipsScreens.h"
#include "package/tips/view/TipsOneMessageView.h"
#include "package/vip/VIPController.h"
#include "platform/engine/Director.h"
#include "platform/qx/Widget.h"

void TipsController::init() {
    BaseController::init();
    // The hook can outlive this object, so the callback is tied to its lifetime.
    GameHooks::get().askToQuit = whileAlive([this] { askToQuit(); });
}

void TipsController::askToQuit() {
    // Some platforms bring their own quit dialog; showing ours as well would ask the player twice.
    if (SdkInfo::get().getSdkInfo().isCustomQuit) return SdkUser::quit();
    Game().UI.openUI(UI::TipsQuitView, {reworded("您是否需要离开游戏？"), detached([] { Director::get().end(); })});
}

void TipsController::showTips(const std::string& text) {
    if (text.empty()) return;
    // An open toast screen is handed the next text instead of being opened a second time.
    if (const auto toasts = Game().UI.getOpenUI(UI::TipsOneMessageView)) return toasts->active({text});
    Game().UI.openUI(UI::TipsOneMessageView, {text});
}

void TipsController::openCustomTipsMessageView(std::string msg, Callback<> onOk, TipsDialogOptions options) {
    Game().UI.openUI(UI::TipsMessageView, {std::move(msg), std::move(onOk), std::move(options)});
}

void TipsController::openCustomTipsMessageLowHierarchyView(std::string msg, Callback<> onOk,
                                                           TipsDialogOptions options) {
    // Overrides whatever the caller set, so this variant never forces itself open.
    options.forceOpen = false;
    Game().UI.openUI(UI::TipsMessageLowHierarchyView, {std::move(msg), std::move(onOk), std::move(options)});
}

void TipsController::openCheckTipsMessageView(std::string msg, Callback<> onOk, TipsDialogOptions options) {
    Game().UI.openUI(UI::TipsMessageCheckBoxView, {std::move(msg), std::move(onOk), std::move(options)});
}

void TipsController::openCustomSytemMessageView(std::string msg, Callback<> onOk, TipsDialogOptions options) {
    Game().UI.openUI(UI::TipsSystemView, {std::move(msg), std::move(onOk), std::move(options)});
}

std::string TipsController::getCheckBoxKey() {
    // The player id is part of the key, so accounts on one device keep separate answers.
    return KingData::get().getPlayerId().value + "jz_fight";
}

std::string TipsController::insertLinkData(std::string_view text, TipsElementClickType type, std::string_view linkText,
                                           const TipsLinkOptions& options) {
    // Link type and text end up in a font element that can be tapped. Its value is the enum's
    // number, which has to stay in step with handlerTipsClick. Unless sameLine is set, a line
    // break goes before the link, and the colour attribute is left out when no colour is given.
    // Neither text is escaped, so markup in them takes effect.
    return fmt::format("{}{}<font  touch='true' underline=1 value={}{}>{}</font>", text,
                       options.sameLine ? "" : "<br/>", static_cast<int>(type),
                       options.color.empty() ? "" : " color=" + options.color, linkText);
}

void TipsController::handlerTipsClick(std::string_view value) {
    // A value that isn't a number becomes 0, and a type without a branch below does nothing.
    const auto type = static_cast<TipsElementClickType>(parseInt(value).value_or(0));
    if (type == TipsElementClickType::JumpToBagChip) {
        // The dialogs that may hold the link are closed first, so that they don't stay over the
        // bag.
        Game().UI.closeUI(UI::TipsMessageView);
        HeroController::get().closeHeroSacrificeTipsView();
        InFront::get().open([] { BagController::get().openBagView(BAG_TAB_INDEX::CHIP); });
    } else if (type == TipsElementClickType::JumpToEleSpecial) {
        VIPController::get().openVIPView(VIPTab::Privilege);
    }
}

void TipsController::openHelpTipsView(std::string text, Vec2 position) {
    Game().UI.openUI(UI::TipsHelpView, {std::move(text), position});
}

void TipsController::openHelpTipsView(std::string text, const Widget& anchor) {
    // The position is taken once, at opening; the help doesn't follow the widget if it moves
    // later.
    openHelpTipsView(std::move(text), anchor.getScreenPosition());
}

void TipsController::openRuleTipsView(std::string title, RuleSections sections) {
    Game().UI.openUI(UI::TipsRuleView, {std::move(title), std::move(sections)});
}

void TipsController::openRuleTipsView(std::string title, ParamId<RuleSections> sections) {
    // Looks the sections up in the system parameters, then shares the path of the overload that
    // takes them directly.
    openRuleTipsView(std::move(title), ConfigManager::getSystemParam(sections));
}

void TipsController::openShareView(const BattleId& battleId, Vec2 position) {
    // The two overloads open the same screen; the type tells it whether the battle id or the task
    // id is filled in.
    Game().UI.openUI(UI::ShareBattleView,
                     {.type = TipsDefine::ShareType::Battle, .battleId = battleId, .position = position});
}

void TipsController::openShareView(int taskId, Vec2 position) {
    Game().UI.openUI(UI::ShareBattleView,
                     {.type = TipsDefine::ShareType::Chat, .taskId = taskId, .position = position});
}
