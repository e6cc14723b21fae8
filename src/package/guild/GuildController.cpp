#include "package/guild/GuildController.h"

#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "core/mvc/NotBuiltScreen.h"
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
    notBuiltScreen("guild", UI::GuildNotMainView, {.tabIndex = UI::GuildListView});
}

void GuildController::openGuildView() {
    notBuiltScreen("guild", UI::GuildView);
}

void GuildController::openGuildMemberView() {
    notBuiltScreen("guild", UI::GuildMemberView);
}

void GuildController::openGuildManagerView(const Ref<GuildMemberVo>& member) {
    notBuiltScreen("guild", UI::GuildManagerView, member);
}

void GuildController::openGuildApplyView() {
    notBuiltScreen("guild", UI::GuildApplyView);
}

void GuildController::openGuildSettingView() {
    notBuiltScreen("guild", UI::GuildSettingView);
}

void GuildController::openGuildChangeNameView() {
    notBuiltScreen("guild", UI::GuildChangeNameView);
}

void GuildController::openGuilChangedSignView() {
    notBuiltScreen("guild", UI::GuilChangedSignView);
}

void GuildController::openGuildMailView() {
    notBuiltScreen("guild", UI::GuildMailView);
}

void GuildController::openGuildLogView() {
    notBuiltScreen("guild", UI::GuildLogView);
}

void GuildController::openGuildLogCheckMemberView(GUILD_LOG_TYPE type) {
    notBuiltScreen("guild", UI::GuildLogCheckMemberView, type);
}

void GuildController::openGuildContributeView() {
    hasGuild() ? notBuiltScreen("guild", UI::GuildContributeView) : openGuildNotMainView();
}

void GuildController::openGuildContributeAwardView(const ItemCounts& awards) {
    notBuiltScreen("guild", UI::GuildContributeAwardView, awards);
}

void GuildController::openGuildSkillView() {
    hasGuild() ? notBuiltScreen("guild", UI::GuildSkillView) : openGuildNotMainView();
}

void GuildController::openGuildSkillResetView(JOB type) {
    notBuiltScreen("guild", UI::GuildSkillResetView, type);
}

void GuildController::openGuildActiveView() {
    notBuiltScreen("guild", UI::GuildActiveView);
}

void GuildController::openGuildActiveAwardView() {
    notBuiltScreen("guild", UI::GuildActiveAwardView);
}

void GuildController::openGuildRedPacketView() {
    openGuildRedPacketView(RedPacketTab::None);
}

void GuildController::openGuildRedPacketView(RedPacketTab tab) {
    notBuiltScreen("guild", UI::GuildRedPacketView, tab);
}

void GuildController::openGuildRedPacketGetView(const RedPacketId& id) {
    notBuiltScreen("guild", UI::GuildRedPacketGetView, id);
}

void GuildController::openGuildDupView() {
    if (!hasGuild()) return openGuildNotMainView();
    if (BattleController::get().tryReBattle(BATTLE_TYPE::GuildDup)) return;
    _needOpenView = true;
    sendMsg(CS_GUILD_DUP_PANEL{});
}

void GuildController::onSCGuildDupPanel(const SC_GUILD_DUP_PANEL& packet) {
    // The screen draws itself when the model has the bosses.
    if (std::exchange(_needOpenView, false) && !Game().UI.getIsOpenUI(UI::GuildDupView))
        notBuiltScreen("guild", UI::GuildDupView);
    getModel().updateGuildDupList(packet);
}

void GuildController::openGuildDupRankView(int dupId) {
    notBuiltScreen("guild", UI::GuildDupRankView, dupId);
}

void GuildController::openGuildDupRankAwardView(int dupId) {
    notBuiltScreen("guild", UI::GuildDupRankAwardView, dupId);
}

void GuildController::openGuildDupBattleSuccView(const BattleResult& result) {
    notBuiltScreen("guild", UI::GuildDupBattleSuccView, result);
}

void GuildController::openGuildWarView() {
    notBuiltOpener("guild");
}

std::optional<FeatureState> GuildController::getGuildWarState() const {
    return notBuilt<std::optional<FeatureState>>("guild");
}

void GuildController::openBattleGuildWarSuccView(const BattleResult&) {
    notBuiltOpener("guild");
}

std::optional<FeatureState> GuildController::getGuildDupState() const {
    constexpr int kTriesOfADay = 6, kTriesForSale = 4;
    constexpr TextId kReady{614401}, kCanBuy{614402}, kInBattle{614403}, kDone{614409};
    const int canBuy = KingData::get().getGuildDupBuyTimes(), left = KingData::get().getGuildDupTimes();
    FeatureState line{.times = fmt::format("({}/{})", kTriesOfADay - canBuy - left, kTriesOfADay - canBuy)};
    if (left > 0) {
        line.notice = kReady;
    } else if (canBuy > 0) {
        line.state = FeatureState::Stage::Waiting;
        line.times = fmt::format("({}/{})", kTriesForSale - canBuy, kTriesForSale);
        line.notice = kCanBuy;
    } else {
        line.state = FeatureState::Stage::Done;
        line.notice = kDone;
    }
    if (BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildDup)) line.notice = kInBattle;
    return line;
}

bool GuildController::isShowGuildDupBtnRed() const {
    return KingData::get().getGuildDupTimes() > 0;
}

bool GuildController::isShowMainGuildBtnRed() const {
    if (!hasGuild()) return false;
    const GuildModel& guild = getModel();
    return guild.getIsShowGuildLogRed() || guild.isShowGuildMemberRed() || guild.isShowContributeRed() ||
           guild.isShowGuildSkillRed() || guild.isShowGuildActiveRed() || isShowGuildDupBtnRed() ||
           guild.getIsCanReceiveRedPacket() ||
           TaskController::get().getModel().hasTaskCanCommit(TaskType::GuildWarAchievement) ||
           ShopController::get().getModel().getGuildWarShopRed();
}
