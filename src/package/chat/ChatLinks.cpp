/*
 * Follows the links in chat messages. handleMsg splits a link's value at '#', reads the first
 * field as a ChatParamType and finds the function for it in kTargets, which gets the fields that
 * remain. A link that needs more than it holds names its message by channel, room and id; the
 * message is then looked up in the model and may be gone by that time. The values are text, so
 * numbers are parsed with a fallback.
 */
#include "base/Text.h"
#include "core/config/Lang.h"
#include "core/ui/InFront.h"
#include "package/battle/BattleController.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/link/LinkController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/WidgetEvent.h"

using ChatDefine::ChatParamType;

namespace {

// kWelcome is filled with the first field of a welcome link, and the finished text is what goes to
// the server.
constexpr TextId kAlreadyInGuild{278}, kWelcome{264};

/// What stands behind the type in a link's value. A field that is missing is empty.
using Fields = std::vector<std::string>;

std::string field(const Fields& fields, std::size_t index) {
    return atOr(fields, index);
}

/// The message named by the fields from `first` on.
Ref<ChatVo> findMessage(const Fields& fields, std::size_t first) {
    // A channel or id that is missing or no number counts as 0. Callers must be ready for a null
    // message.
    const auto channel = static_cast<ChatDefine::channelID>(parseInt(field(fields, first)).value_or(0));
    return ChatController::get().getModel().getChatVoById(channel, ChatRoomId{field(fields, first + 1)},
                                                          parseInteger(field(fields, first + 2)).value_or(0));
}

// The fields are the item's id, then channel, room and id of the message, as in 1001, 2, 1, 57.
// The link of a shared fashion holds the item's id alone.
void showItem(const Fields& fields) {
    const int tid = parseInt(field(fields, 0)).value_or(0);
    const auto row = ConfigManager::getItemConfig(tid);
    if (!row) return;
    // A SPECIAL item is shown from the data that came with its message, of which the first item is
    // taken. For other items the id is enough, and the model is not searched.
    const Ref<ChatVo> message = row->type == ITEM_TYPE::SPECIAL ? findMessage(fields, 1) : nullptr;
    TipsController::get().openItemTips(tid, {.itemVo = message ? atOr(message->getItemList(), 0) : nullptr});
}

void showItemTemplate(const Fields& fields) {
    const int tid = parseInt(field(fields, 0)).value_or(0);
    if (ConfigManager::getItemConfig(tid)) TipsController::get().openItemTips(tid, {.isInBag = false});
}

// The fields go unused; the parameter is there to fit the function type of the table.
void joinGuild(const Fields&) {
    if (KingData::get().getHasGuild()) return TipsController::get().showTips(kAlreadyInGuild);
    InFront::get().open([] { GuildController::get().openGuildNotMainView(); });
}

// Reads the battle and then the channel, the order in which decodeVedioChat writes them.
void watchBattle(const Fields& fields) {
    BattleController::get().reqBattleVideo(
        BattleId{field(fields, 0)},
        {.source = BattleDefine::kFromChatLink, .channel = parseInt(field(fields, 1)).value_or(0)});
}

/// A way into another feature, which takes the place of the chat. What is locked leaves the player where he is.
template <int linkId>
void leaveFor(const Fields&) {
    if (LinkController::get().isLocked(linkId, true)) return;
    ChatController::get().closeChatView();
    // This feature's panel is requested before its view opens. The link's id is a template
    // argument, so each instance fits the table's plain function pointer, and the other instances
    // leave this request out.
    if constexpr (linkId == LinkId::StarRiver) DupTempleController::get().reqTempleBossPanel();
    LinkController::get().openView(linkId);
}

struct LinkTarget {
    ChatParamType type;
    void (*follow)(const Fields&);
};

// A type without a line here makes a link that does nothing when touched. Whoever writes the link
// must put its fields in the order in which the function reads them.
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
         // The three fields are passed on as text, in the order of placeOf: channel, room, id.
         ChatController::get().reqGetChatExtraContent(field(fields, 0), field(fields, 1), field(fields, 2));
     }},
    {ChatParamType::fightStarRiver, leaveFor<LinkId::StarRiver>},
    {ChatParamType::Ladder, leaveFor<LinkId::Ladder>},
    {ChatParamType::EquityPvp, leaveFor<LinkId::EquityPvp>},
    {ChatParamType::JoinGuildWar, leaveFor<LinkId::GuildWar>},
    {ChatParamType::jjpk, leaveFor<LinkId::ArenaChallenge>},
    {ChatParamType::WorldBoss, leaveFor<LinkId::WorldBoss>},
    {ChatParamType::TeamView, leaveFor<LinkId::TeamArena>},
    {ChatParamType::KingUncommonStep, leaveFor<LinkId::KingUncommonStep>},
    {ChatParamType::MergeServer, leaveFor<LinkId::MergeServer>},
    {ChatParamType::CrossBoss, leaveFor<LinkId::CrossBoss>},
    {ChatParamType::JZArena, leaveFor<LinkId::JZArena>},
};

}  // namespace

void ChatUtil::handleMsg(const qx::WidgetEventArgs& element) {
    Fields fields = splitAny(element.value, "#");
    if (fields.empty()) return;
    const auto type = static_cast<ChatParamType>(parseInt(fields.front()).value_or(0));
    // With the type gone, each function counts its own fields from 0.
    fields.erase(fields.begin());
    if (const LinkTarget* target = findBy(kTargets, &LinkTarget::type, type)) target->follow(fields);
}

// Opens nothing when the message is gone or shares no hero. The levels around the hero are read
// from the message's parameters, and the totals from its attribute list, not from the hero itself.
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
