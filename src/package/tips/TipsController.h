#pragma once

#include "base/Geometry.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/mvc/BaseController.h"
#include "package/props/PropsDefine.h"
#include "package/tips/TipsDefine.h"
#include "platform/qx/Fwd.h"

/// Shows the toasts, confirmations, help texts and item tips of every feature.
///
///     tips.showTips(kGuildFull);
///     tips.openCustomTipsMessageView(lang(kAskToBuy, price), bind([this] { buy(); }));
///     tips.openCustomTipsMessageView(lang(kAskToLeave), bind([this] { leave(); }), {.disableSecond = 5});
class TipsController : public Controller<TipsController> {
public:
    void init() override;

    /// A toast, in rich text. An empty one is ignored.
    void showTips(const std::string& text);
    template <class... Args>
    void showTips(TextId text, const Args&... args) {
        showTips(lang(text, args...));
    }

    /// A confirmation, in place of the one that is open. A button's callback runs 0.1 s after the press.
    void openCustomTipsMessageView(std::string msg, Callback<> onOk = {}, TipsDialogOptions options = {});
    /// The same on the layer of ordinary dialogs, so that what opens later covers it. It cannot be forced open.
    void openCustomTipsMessageLowHierarchyView(std::string msg, Callback<> onOk = {}, TipsDialogOptions options = {});
    /// The same with a "do not ask again" box, which is stored under `getCheckBoxKey`.
    void openCheckTipsMessageView(std::string msg, Callback<> onOk = {}, TipsDialogOptions options = {});
    /// The same for notices about the account, above the tutorial and the loading screen.
    void openCustomSytemMessageView(std::string msg, Callback<> onOk = {}, TipsDialogOptions options = {});
    /// This player's key in the key-value store: "1" when the box was ticked, else "0".
    static std::string getCheckBoxKey();

    /// The message of a confirmation with a link appended.
    static std::string insertLinkData(std::string_view text, TipsElementClickType type, std::string_view linkText,
                                      const TipsLinkOptions& options = {});
    /// Follows the link that has this value.
    void handlerTipsClick(std::string_view value);

    /// A bubble below and to the left of a point of the screen, or of a widget.
    void openHelpTipsView(std::string text, Vec2 position);
    void openHelpTipsView(std::string text, const Widget& anchor);
    /// An empty title stands for "Rules".
    void openRuleTipsView(std::string title, RuleSections sections);
    void openRuleTipsView(std::string title, ParamId<RuleSections> sections);
    /// The menu of chat channels, at a point of the screen.
    void openShareView(const BattleId& battleId, Vec2 position);
    void openShareView(int taskId, Vec2 position);

    /// Opens the tip that fits the item's kind.
    void openItemTips(int tid, const ItemTipsOptions& options = {});
    void openHeroFragmentView(const ItemId& id);
    void openViceFragmentView(const ItemId& id);
    void openViceView(const Ref<ItemVo>& item, bool isShowBtn = false);
    void openHeroCompondView(int heroTid, std::optional<int> star = {});
    void openAwardPreview(const ItemCounts& awards, std::string caption = {}, ITEM_AWARD_STATE state = {});

private:
    void openPlainItemTips(int tid, const ItemTipsOptions& options);
    void openSkillFashionTips(int tid, const ItemTipsOptions& options);
    void askToQuit();
};
