/*
 * Brings dialogs and messages of the tips controller onto the screen, one kind per scenario, and
 * leaves them there without asserting anything. Most scenarios call the shared controller
 * directly, while the quit question is reached by a key press, as a player would reach it. Where
 * two scenarios show the same view, the variant tells them apart.
 */
#include "package/tips/TipsController.h"
#include "package/tips/TipsScreens.h"
#include "support/Scenario.h"

namespace {

constexpr auto kQuestion =
    "Spend <image src=icons/item/3.png width=34 height=34 valign=center/><font color=#139020>50</font> to buy one more "
    "challenge?";
constexpr ParamId<RuleSections> kAdventureRules{223};

TipsController& tips() {
    return TipsController::get();
}

}  // namespace

SCENARIO(TipsOneMessageView) {
    // Three toasts fit on the screen at once, so none of these has to wait for another: a short
    // one, a long one and one with coloured text.
    tips().showTips("Not enough coins");
    tips().showTips("Your roster is full. Dismiss some heroes or buy more room before you recruit again.");
    tips().showTips("You received <font color=#67de45>Jade Seal x3</font>");
}

SCENARIO(TipsMessageView) {
    tips().openCustomTipsMessageView(kQuestion);
}

SCENARIO(TipsMessageView, .variant = "long") {
    const std::string text =
        "Among the heroes that you chose is one of five stars. A sacrificed hero is gone for good, but all that was "
        "spent on levels and promotions comes back to you, and the equipment returns to your bag.<br/>Go on?";
    // The link becomes part of the text before the dialog opens, so the view gets a single string.
    // The empty braces stand where the answer to the OK button would go. The button starts out
    // disabled and counts down from 5.
    tips().openCustomTipsMessageView(
        TipsController::insertLinkData(text, TipsElementClickType::JumpToBagChip, "See my shards",
                                       {.color = "#139020"}),
        {}, {.title = "Sacrifice", .okLabel = "Sacrifice them all", .isShowClose = true, .disableSecond = 5});
}

SCENARIO(TipsMessageLowHierarchyView) {
    tips().openCustomTipsMessageLowHierarchyView("Hang this wish on the tree?", {}, {.bgType = 1});
}

SCENARIO(TipsQuitView) {
    game.press(KeyCode::Escape);
}

SCENARIO(TipsSystemView) {
    tips().openCustomSytemMessageView("You have played for three hours today. Time for a rest!", {},
                                      {.isShowCancel = false});
}

SCENARIO(TipsMessageCheckBoxView) {
    tips().openCheckTipsMessageView(kQuestion);
}

SCENARIO(TipsHelpView) {
    tips().openHelpTipsView(
        "<font color=#ffdf8e>World level</font><br/>The mean level of the fifty strongest lords of this server. While "
        "you are below it, you gain more experience.",
        {640, 900});
}

SCENARIO(TipsRuleView) {
    tips().openRuleTipsView({}, kAdventureRules);
}

SCENARIO(ShareBattleView) {
    tips().openShareView(BattleId("7"), {420, 600});
}
