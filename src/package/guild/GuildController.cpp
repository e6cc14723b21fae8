/*
 * Opens the guild's screens and works out its red dots and the state of its boss fights. Most
 * methods just pass a screen id and its argument to Game().UI, but some first turn a player
 * without a guild to the list of guilds. The bosses' screen takes a longer way: openGuildDupView()
 * sets a flag and asks the server, and the packet handler opens the screen when the answer comes.
 * Membership and the counts of tries are read from KingData.
 */
#include "package/guild/GuildController.h"

#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/global/KingData.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/model/GuildModel.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopModel.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"

namespace {

bool hasGuild() {
    return KingData::get().getHasGuild();
}

}  // namespace

void GuildController::clickMainUIGuildBtn() {
    hasGuild() ? openGuildView() : openGuildNotMainView();
}

void GuildController::openGuildNotMainView() {
    // The tab is itself a screen id, so the list of guilds is the page shown first.
    Game().UI.openUI(UI::GuildNotMainView, {.tabIndex = UI::GuildListView});
}

void GuildController::openGuildView() {
    Game().UI.openUI(UI::GuildView);
}

void GuildController::openGuildMemberView() {
    Game().UI.openUI(UI::GuildMemberView);
}

void GuildController::openGuildManagerView(const Ref<GuildMemberVo>& member) {
    Game().UI.openUI(UI::GuildManagerView, member);
}

void GuildController::openGuildApplyView() {
    Game().UI.openUI(UI::GuildApplyView);
}

void GuildController::openGuildSettingView() {
    Game().UI.openUI(UI::GuildSettingView);
}

void GuildController::openGuildChangeNameView() {
    Game().UI.openUI(UI::GuildChangeNameView);
}

void GuildController::openGuilChangedSignView() {
    Game().UI.openUI(UI::GuilChangedSignView);
}

void GuildController::openGuildMailView() {
    Game().UI.openUI(UI::GuildMailView);
}

void GuildController::openGuildLogView() {
    Game().UI.openUI(UI::GuildLogView);
}

void GuildController::openGuildLogCheckMemberView(GUILD_LOG_TYPE type) {
    Game().UI.openUI(UI::GuildLogCheckMemberView, type);
}

void GuildController::openGuildContributeView() {
    if (!hasGuild()) return openGuildNotMainView();
    Game().UI.openUI(UI::GuildContributeView);
}

void GuildController::openGuildContributeAwardView(const ItemCounts& awards) {
    Game().UI.openUI(UI::GuildContributeAwardView, awards);
}

void GuildController::openGuildSkillView() {
    if (!hasGuild()) return openGuildNotMainView();
    Game().UI.openUI(UI::GuildSkillView);
}

void GuildController::openGuildSkillResetView(JOB type) {
    Game().UI.openUI(UI::GuildSkillResetView, type);
}

void GuildController::openGuildActiveView() {
    Game().UI.openUI(UI::GuildActiveView);
}

void GuildController::openGuildActiveAwardView() {
    Game().UI.openUI(UI::GuildActiveAwardView);
}

void GuildController::openGuildRedPacketView() {
    openGuildRedPacketView(RedPacketTab::None);
}

void GuildController::openGuildRedPacketView(RedPacketTab tab) {
    Game().UI.openUI(UI::GuildRedPacketView, tab);
}

void GuildController::openGuildRedPacketGetView(const RedPacketId& id) {
    Game().UI.openUI(UI::GuildRedPacketGetView, id);
}

// Three outcomes, in order: no guild leads to the list of guilds, a fight that can be gone back
// into ends the method, and otherwise a panel is requested. The flag is set before the request, so
// that the answer finds it.
void GuildController::openGuildDupView() {
    if (!hasGuild()) return openGuildNotMainView();
    if (BattleController::get().tryReBattle(BATTLE_TYPE::GuildDup)) return;
    _needOpenView = true;
    reqGuildDupPanel();
}

// std::exchange comes first in the condition, so the flag is used up even if the screen is already
// open. Panels that come without it only refresh the model.
void GuildController::onSCGuildDupPanel(const SC_GUILD_DUP_PANEL& packet) {
    // The screen draws itself when the model has the bosses.
    if (std::exchange(_needOpenView, false) && !Game().UI.getIsOpenUI(UI::GuildDupView))
        Game().UI.openUI(UI::GuildDupView);
    getModel().updateGuildDupList(packet);
}

void GuildController::openGuildDupRankView(int dupId) {
    Game().UI.openUI(UI::GuildDupRankView, dupId);
}

void GuildController::openGuildDupRankAwardView(int dupId) {
    Game().UI.openUI(UI::GuildDupRankAwardView, dupId);
}

void GuildController::openGuildDupBattleSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::GuildDupBattleSuccView, result);
}

std::optional<FeatureState> GuildController::getGuildDupState() const {
    // The purchases left give the day's allowance: 4 left means none bought and 6 - 4 = 2 tries, 3
    // left means 3 tries, and 0 left means all 6.
    constexpr int kTriesOfADay = 6, kTriesForSale = 4;
    const int purchasesLeft = KingData::get().getGuildDupBuyTimes();
    return stateOfTries({.left = KingData::get().getGuildDupTimes(),
                         .allowed = kTriesOfADay - purchasesLeft,
                         .purchasesLeft = purchasesLeft,
                         .purchasesADay = kTriesForSale},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildDup) != nullptr);
}

// Tries that could still be bought do not count.
bool GuildController::isShowGuildDupBtnRed() const {
    return KingData::get().getGuildDupTimes() > 0;
}

bool GuildController::isShowMainGuildBtnRed() const {
    // Without a guild the dot stays off, even if the task or shop model has something to show.
    if (!hasGuild()) return false;
    const GuildModel& guild = getModel();
    return guild.getIsShowGuildLogRed() || guild.isShowGuildMemberRed() || guild.isShowContributeRed() ||
           guild.isShowGuildSkillRed() || guild.isShowGuildActiveRed() || isShowGuildDupBtnRed() ||
           guild.getIsCanReceiveRedPacket() ||
           TaskController::get().getModel().hasTaskCanCommit(TaskType::GuildWarAchievement) ||
           ShopController::get().getModel().getGuildWarShopRed();
}
