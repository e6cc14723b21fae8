/*
 * Builds a menu with one button for each channel the player may use, and sends the share request
 * when one is pressed. active keeps the arguments, because share reads them only later, at the
 * press. Whatever was shared, the menu closes once the request is made.
 */
#include "package/tips/view/ShareBattleView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatTables.h"
#include "package/common/CommonTexts.h"
#include "package/common/ScreenPlacement.h"
#include "package/global/KingData.h"

using ChatDefine::channelID;

namespace {

struct ShareChannelInfo {
    TextId name;
    channelID channel;
};

ShareChannelInfo infoOf(ShareChannelType type) {
    if (type == ShareChannelType::guild) return {CommonText::kChannelGuild, channelID::guild};
    if (type == ShareChannelType::cross) return {CommonText::kChannelCross, channelID::corssServer};
    return {CommonText::kChannelWorld, channelID::world};
}

// Guild needs a guild, and cross needs the level set in the chat configuration; world is open to
// all. A player with no guild and too low a level therefore sees one button.
bool mayUse(ShareChannelType type) {
    const KingData& king = KingData::get();
    if (type == ShareChannelType::guild) return king.getHasGuild();
    if (type == ShareChannelType::cross)
        return king.getLevel() >= ConfigManager::getChatCfg(static_cast<int>(channelID::corssServer))->chat_open_level;
    return true;
}

}  // namespace

void ShareBattleView::active(const ShareMenuArgs& args) {
    _args = args;
    const Ref<Widget> menu = find("wt_panel");
    // Emptied first, or a second call would add its buttons to the earlier ones.
    menu->destroyChildren();
    for (const ShareChannelType type : filtered(args.channels, mayUse)) {
        const ShareChannelInfo info = infoOf(type);
        const auto button = _buttonTemplate->clone().as<Button>();
        menu->addChild(button);
        button->setVisible(true);
        button->setText(lang(info.name));
        onClick(button, [this, info] { share(info.channel); });
    }
    // The menu takes its final size from its buttons before it is placed, since keeping it inside
    // the screen depends on that size.
    menu->restack(Fit::Self);
    placeInsideScreen(*menu, args.position);
}

void ShareBattleView::share(channelID channel) {
    if (_args.type == TipsDefine::ShareType::Battle) {
        BattleController::get().reqBattleShare(channel, _args.battleId);
    } else {
        const TypeValue task{static_cast<int>(ChatDefine::ShareAttrKey::TaskId), _args.taskId};
        ChatController::get().reqChatShare(ChatDefine::ShareType::Task, channel, {task});
    }
    close();
}
