#include "base/Text.h"
#include "core/config/Lang.h"
#include "package/arena/ArenaController.h"
#include "package/battle/BattleController.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/crossboss/CrossBossController.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/war/GuildWarController.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/jzarena/JZArenaController.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/skyladder/SkyladderController.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/worldboss/WorldBossController.h"
#include "platform/qx/WidgetEvent.h"

using ChatDefine::ChatParamType;

namespace {

constexpr TextId kAlreadyInGuild{278}, kWelcome{264};

/// What stands behind the type in a link's value. A field that is missing is empty.
using Fields = std::vector<std::string>;

std::string field(const Fields& fields, std::size_t index) {
    return atOr(fields, index);
}

/// The message named by the fields from `first` on.
Ref<ChatVo> findMessage(const Fields& fields, std::size_t first) {
    const auto channel = static_cast<ChatDefine::channelID>(parseInt(field(fields, first)).value_or(0));
    return ChatController::get().getModel().getChatVoById(channel, ChatRoomId{field(fields, first + 1)},
                                                          parseInteger(field(fields, first + 2)).value_or(0));
}

void showItem(const Fields& fields) {
    const int tid = parseInt(field(fields, 0)).value_or(0);
    const auto row = ConfigManager::getItemConfig(tid);
    if (!row) return;
    const Ref<ChatVo> message = row->type == ITEM_TYPE::SPECIAL ? findMessage(fields, 1) : nullptr;
    TipsController::get().openItemTips(tid, {.itemVo = message ? atOr(message->getItemList(), 0) : nullptr});
}

void showItemTemplate(const Fields& fields) {
    const int tid = parseInt(field(fields, 0)).value_or(0);
    if (ConfigManager::getItemConfig(tid)) TipsController::get().openItemTips(tid, {.isInBag = false});
}

void joinGuild(const Fields&) {
    if (KingData::get().getHasGuild()) return TipsController::get().showTips(kAlreadyInGuild);
    GuildController::get().openGuildNotMainView();
    ChatController::get().closeChatView();
}

void watchBattle(const Fields& fields) {
    BattleController::get().reqBattleVideo(
        BattleId{field(fields, 0)},
        {.source = BattleDefine::kFromChatLink, .channel = parseInt(field(fields, 1)).value_or(0)});
}

void openStarRiver(const Fields&) {
    ChatController::get().closeChatView();
    DupTempleController::get().reqTempleBossPanel();
    DupTempleController::get().openStarRiverDupView();
}

/// A way into another feature, which takes the place of the chat.
template <class Controller, void (Controller::*open)()>
void leaveFor(const Fields&) {
    (Controller::get().*open)();
    ChatController::get().closeChatView();
}

struct LinkTarget {
    ChatParamType type;
    void (*follow)(const Fields&);
};

constexpr LinkTarget kTargets[] = {
    {ChatParamType::itemType, showItem},
    {ChatParamType::ItemTid, showItemTemplate},
    {ChatParamType::applyJionGuild, joinGuild},
    {ChatParamType::welcomeNewbie,
     [](const Fields& fields) { ChatController::get().sendWelcomeNewPlayer(lang(kWelcome, field(fields, 0))); }},
    {ChatParamType::vedio, watchBattle},
    {ChatParamType::HeroInfo, [](const Fields& fields) { ChatUtil::showHero(findMessage(fields, 0)); }},
    {ChatParamType::UncommonStep,
     [](const Fields& fields) {
         ChatController::get().reqGetChatExtraContent(field(fields, 0), field(fields, 1), field(fields, 2));
     }},
    {ChatParamType::fightStarRiver, openStarRiver},
    {ChatParamType::Ladder, leaveFor<SkyladderController, &SkyladderController::openUI>},
    {ChatParamType::EquityPvp, leaveFor<EquityPVPController, &EquityPVPController::openEquityPvpView>},
    {ChatParamType::JoinGuildWar, leaveFor<GuildWarController, &GuildWarController::openGuildWarView>},
    {ChatParamType::jjpk, leaveFor<ArenaController, &ArenaController::openView>},
    {ChatParamType::WorldBoss, leaveFor<WorldBossController, &WorldBossController::openView>},
    {ChatParamType::TeamView, leaveFor<TeamArenaController, &TeamArenaController::openTeamArenaView>},
    {ChatParamType::KingUncommonStep, leaveFor<UncommonStepController, &UncommonStepController::openKingUncommonStep>},
    {ChatParamType::MergeServer, leaveFor<MergeServerController, &MergeServerController::openMergeView>},
    {ChatParamType::CrossBoss, leaveFor<CrossBossController, &CrossBossController::openMainView>},
    {ChatParamType::JZArena, leaveFor<JZArenaController, &JZArenaController::openJZArenaView>},
};

}  // namespace

void ChatUtil::handleMsg(const qx::WidgetEventArgs& element) {
    Fields fields = splitAny(element.value, "#");
    if (fields.empty()) return;
    const auto type = static_cast<ChatParamType>(parseInt(fields.front()).value_or(0));
    fields.erase(fields.begin());
    if (const LinkTarget* target = findBy(kTargets, &LinkTarget::type, type)) target->follow(fields);
}

void ChatUtil::showHero(const Ref<ChatVo>& message) {
    if (!message || !message->getHeroInfo()) return;
    HeroController::get().showHeroInfo({.heroVo = message->getHeroInfo(),
                                        .guild_skill_lv = message->getParamNumber(ChatParamType::guildLv),
                                        .holy_lv = message->getParamNumber(ChatParamType::holyItemLv),
                                        .holy_step = message->getParamNumber(ChatParamType::holyItemStep),
                                        .attr_list = AttrMap(message->getAttrList()),
                                        .swornSkillLV = message->getParamNumber(ChatParamType::swornHallSkillLv),
                                        .dishaLv = message->getParamNumber(ChatParamType::dishaLv)});
}
