/*
 * Fills the card of another player from a player info packet and turns its buttons into requests
 * to other controllers. active() copies the packet and the chat origin into _param and _chat, then
 * fills the card part by part. The handlers read the same two members when a tap comes, so a tap
 * concerns the player shown last. Some actions leave the card open; others close it once they have
 * taken what they need from _param.
 */
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatEvents.h"
#include "package/friend/FriendController.h"
#include "package/friend/model/FriendModel.h"
#include "package/friend/view/PlayerCardView.h"
#include "package/kingInfo/KingInfoController.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/props/view/PropSkill.h"
#include "package/uncommonstep/DanTables.h"

namespace {

// Text ids: the first replaces an empty guild name, the second goes to showDragon(), and the third
// takes the destiny level as its argument.
constexpr TextId kNoGuild{17043}, kDragonLevel{13024}, kDestinyLevel{58070};
/// Lets the dialogs go before the next one comes.
constexpr double kOpenDelay = 0.01;

}  // namespace

void SamplePlayerInfoView::bindAllEvents() {
    onClick("btn_report", [this] { FriendController::get().openAccusationView({_param.name, _param.id}); });
    onClick("btn_battle", &SamplePlayerInfoView::fight);
    // There is no check for a beauty_id of 0 here; showBeauty() hides the icon in that case.
    onClick("img_beauty", [this] {
        FriendController::get().reqGetBeautyInfo(_param.id, _param.beauty_id, Player_Source::General,
                                                 CardFunType::General);
    });
    onClick("btn_black", &SamplePlayerInfoView::blackList);
    onClick("btn_room", &SamplePlayerInfoView::openProfile);
    // These three get the id as an argument before close() runs, so their lambdas capture nothing
    // of the card.
    onClickClosing("btn_addFriend", [](const PlayerId& id) { FriendController::get().reqAddFriend(id); });
    onClickClosing("btn_chat", [](const PlayerId& id) { ChatController::get().openPrivateView(id); });
    onClickClosing("img_callSomeone", [](const PlayerId& id) { fireGlobalEvent(Event::CALL_SOMEONE, id); });
}

// The copies come first, because the parameterless show methods read _param and _chat.
void SamplePlayerInfoView::active(const PlayerCardArgs& args) {
    _param = args.player;
    _chat = args.chat;
    showPerson(_param);
    showStanding();
    showHeroes(_param, true);
    showDragon(_param, kDragonLevel, {.showsBalls = true});
    showBeauty();
    showButtons();
}

void SamplePlayerInfoView::showStanding() {
    // Stage 0 takes the row of stage 1, while stage 5 takes its own. Without a row the label is
    // cleared, so no text of an earlier player stays.
    const auto dan = ConfigManager::getArenaEliteCfg(_param.stage == 0 ? 1 : _param.stage);
    find<Label>("lab_dan")->setText(dan ? lang(dan->name) : "");
    find<Label>("lab_guild")->setText(_param.guild_name.empty() ? lang(kNoGuild) : _param.guild_name);
    find("wt_dragon")->setVisible(_param.level >= HeroDefine::DragonOpenLv);
    find<Label>("lab_dragon")->setText(lang(kDestinyLevel, _param.dragon_destiny_lv));
    find("wt_lines")->restack();
}

void SamplePlayerInfoView::showBeauty() {
    const auto icon = find("img_beauty");
    icon->setVisible(_param.beauty_id != 0);
    // Stands before the early return, since hiding the icon changes the row just as showing it
    // does.
    find("wt_companions")->restack();
    if (_param.beauty_id == 0) return;
    if (const auto skill = BeautyController::get().getModel().getSkillCfgData(_param.beauty_id, 1))
        PropSkill::createHead(icon->find("wt_skill"), skill->skill_id, {.showTips = false});
}

// Adding a friend and chatting exclude each other, so one of the two buttons is visible. With
// isFromProvince set, a friend still sees the chat button, but disabled.
void SamplePlayerInfoView::showButtons() {
    const bool isFriend = FriendController::get().getModel().isMyFriend(_param.id);
    find("btn_addFriend")->setVisible(!isFriend);
    find("btn_chat")->setVisible(isFriend);
    setWidgetEnabled(find("btn_chat"), !_chat.isFromProvince);
    find("btn_room")->setVisible(!_chat.isFromProvince);
    find("img_callSomeone")->setVisible(_chat.isShowCallBtn);
    find("wt_buttons")->restack();
}

void SamplePlayerInfoView::blackList() {
    FriendController& friends = FriendController::get();
    if (!friends.getModel().isMyBlack(_param.id)) {
        friends.reqAddBlack(_param.id);
        return close();
    }
    // This card among them.
    Game().UI.closeAllDialogOpenUI2();
    // The callback captures nothing, as this card has been closed by the time it runs.
    Game().Timer.delayCallback(kOpenDelay,
                               detached([] { FriendController::get().openFriendView(FriendListType::BLACK); }));
}

void SamplePlayerInfoView::fight() {
    const BATTLE_TYPE type = _chat.isFromProvince ? BATTLE_TYPE::CompareProvince : BATTLE_TYPE::CompareDup;
    BattleController::get().reqStartBattle(type, {.target = _param.id.value});
}

// Passes on what the packet already holds. close() comes last, because the arguments are read from
// the card's own _param.
void SamplePlayerInfoView::openProfile() {
    KingInfoController::get().openKingDetailView({.id = _param.id,
                                                  .name = _param.name,
                                                  .level = _param.level,
                                                  .head_id = _param.head_id,
                                                  .head_bg = _param.head_bg,
                                                  .guild_name = _param.guild_name,
                                                  .stage = _param.stage,
                                                  .province = _param.province,
                                                  .city = _param.city,
                                                  .title_id = _param.title_id,
                                                  .hero_list = _param.hero_list,
                                                  .dragon_destiny_lv = _param.dragon_destiny_lv});
    close();
}
