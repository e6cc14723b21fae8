/*
 * Connects the guild to the server: the request methods send one packet each, and the handlers
 * registered here deal with what comes back. Requests change nothing locally, so a screen sees a
 * result only through an event or through the model once a packet arrives. Member, application and
 * log lists and the panels go into GuildModel, while answers meant for the screen that asked go
 * out as events and are not stored here. Leaving the guild and losing the connection both reset
 * the model.
 */
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/model/GuildModel.h"
#include "package/tips/TipsController.h"

void GuildController::addAllGlobalEventHandler() {
    // The handler of SC_GUILD_QUIT does not touch the model itself; its event brings the reset
    // here.
    addGlobalEventHandler(Event::GuildQuitSuccess, [this] { getModel().resetData(); });
    addGlobalEventHandler(Event::GUILD_DUP_OPEN_VIEW, [this] {
        // The guild's screen opens at once, the bosses' only when their panel arrives, unless a
        // fight is gone back into.
        clickMainUIGuildBtn();
        openGuildDupView();
    });
}

void GuildController::disconnect() {
    // Otherwise a panel that came after reconnecting would open a screen nobody is waiting for.
    _needOpenView = false;
    getModel().resetData();
}

void GuildController::backLogin() {
    // The base class does its part first; the flag is dropped for the same reason as in
    // disconnect().
    BaseController::backLogin();
    _needOpenView = false;
}

void GuildController::registerSocketHandler() {
    handle(&GuildController::onSCGuildApply, &GuildController::onSCGuildDupPanel);
    // Relayed packets go out as the event's payload, past the model, so a screen has to be
    // listening when the answer comes.
    relay(Event::GuildSettingInfo);
    relay(Event::UpdateResetGuildSkill);
    relay(Event::UpdateGuildDupRank);
    relay(Event::GuildRedPackageGetList);

    handle<SC_GUILD_LIST>([](const SC_GUILD_LIST& packet) { fireGlobalEvent(Event::UpdateGuildList, packet.list); });
    handle<SC_GUILD_CREATE>([](const SC_GUILD_CREATE& packet) {
        // The founder is in a guild now, so screens hear the same event as after joining one. Any
        // other result is dropped without an event.
        if (packet.result == kSuccess) fireGlobalEvent(Event::GuildJoinSuccess);
    });
    handle<SC_GUILD_QUIT>([](const SC_GUILD_QUIT& packet) {
        if (packet.result == kSuccess) fireGlobalEvent(Event::GuildQuitSuccess);
    });
    handle<SC_MASTER_REPLACE>([](const SC_MASTER_REPLACE& packet) {
        constexpr TextId kReplaced{273};
        if (packet.result == kSuccess) TipsController::get().showTips(kReplaced);
    });
    // What these have changed arrives with the lists.
    ignore<SC_GUILD_APPLY_DISPOSE, SC_MEMBER_DELETE, SC_MEMBER_POSITION, SC_MASTER_MAKE_OVER>();

    // From here on the handlers only feed the model; they fire no events themselves.
    handle<SC_GUILD_MEMBER_LIST>(
        [this](const SC_GUILD_MEMBER_LIST& packet) { getModel().initGuildMemberList(packet.list); });
    handle<SC_UPDATE_MEMBER_LIST>(
        [this](const SC_UPDATE_MEMBER_LIST& packet) { getModel().updateGuildMemberList(packet); });
    handle<SC_GUILD_APPLY_LIST>(
        [this](const SC_GUILD_APPLY_LIST& packet) { getModel().initGuildApplyList(packet.list); });
    handle<SC_UPDATE_GUILD_APPLY_LIST>([this](const SC_UPDATE_GUILD_APPLY_LIST& packet) {
        getModel().updateGuildApplyList(packet.change, packet.list);
    });
    handle<SC_GUILD_DYNAMIC>([this](const SC_GUILD_DYNAMIC& packet) { getModel().initGuildLogListData(packet.list); });
    handle<SC_UPDATE_GUILD_DYNAMIC>(
        [this](const SC_UPDATE_GUILD_DYNAMIC& packet) { getModel().updateGuildLogList(packet.entry); });

    handle<SC_GUILD_CONTRIBUTE_PANEL>(
        [this](const SC_GUILD_CONTRIBUTE_PANEL& packet) { getModel().updateGuildContributeData(packet); });
    handle<SC_GUILD_SKILL_PANEL>(
        [this](const SC_GUILD_SKILL_PANEL& packet) { getModel().updateGuildSkillData(packet.list); });
    handle<SC_GUILD_ACTIVE_PANEL>(
        [this](const SC_GUILD_ACTIVE_PANEL& packet) { getModel().updateGuildActiveData(packet); });
    handle<SC_RED_PACKAGE_PANEL>(
        [this](const SC_RED_PACKAGE_PANEL& packet) { getModel().initRedPackageListData(packet); });
    handle<SC_UPDATE_RED_PACKAGE>(
        [this](const SC_UPDATE_RED_PACKAGE& packet) { getModel().updateRedPackageData(packet); });
}

// Done covers both making and withdrawing an application, and carries the guild's id so that
// listeners know which one it concerns. Joined ends in the same event as founding a guild. A
// result outside these three fires nothing.
void GuildController::onSCGuildApply(const SC_GUILD_APPLY& packet) {
    switch (packet.result) {
        case GuildApplyResult::Done: return fireGlobalEvent(Event::GuildApplySuccess, packet.guildId);
        case GuildApplyResult::Joined: return fireGlobalEvent(Event::GuildJoinSuccess);
        case GuildApplyResult::OutOfDate: return fireGlobalEvent(Event::GuildListError);
    }
}

// The answer, SC_GUILD_LIST, goes out as UpdateGuildList and is not kept in the model here.
void GuildController::reqGuildList(const std::string& name) {
    sendMsg(CS_GUILD_LIST{name});
}

void GuildController::reqGuildCreate(const std::string& name, const std::string& declaration, GUILD_RECRUIT mode,
                                     int lvlLimit) {
    sendMsg(CS_GUILD_CREATE{name, declaration, mode, lvlLimit});
}

// Applying and withdrawing share this packet, told apart by action; onSCGuildApply() gets the
// answer.
void GuildController::reqGuildApply(GuildApplyAction action, const GuildId& guildId) {
    sendMsg(CS_GUILD_APPLY{action, guildId});
}

// The model keeps its data until the server confirms.
void GuildController::reqGuildQuit() {
    sendMsg(CS_GUILD_QUIT{});
}

// The direct answer is ignored; the change shows when the updated lists arrive. The same holds for
// reqMemberDelete(), reqMemberPosition() and reqMasterMakeOver().
void GuildController::reqGuildApplyDisPose(GuildApplyDecision decision, const PlayerId& playerId) {
    sendMsg(CS_GUILD_APPLY_DISPOSE{decision, playerId});
}

void GuildController::reqMemberDelete(const PlayerId& playerId) {
    sendMsg(CS_MEMBER_DELETE{playerId});
}

void GuildController::reqMemberPosition(const PlayerId& playerId, GUILD_POSITION position) {
    sendMsg(CS_MEMBER_POSITION{playerId, position});
}

void GuildController::reqMasterMakeOver(const PlayerId& playerId) {
    sendMsg(CS_MASTER_MAKE_OVER{playerId});
}

// Unlike the member requests above, a success here is told to the player with a tip.
void GuildController::reqMasterReplace() {
    sendMsg(CS_MASTER_REPLACE{});
}

void GuildController::reqNoticeInvitAtion() {
    sendMsg(CS_NOTICE_INVITATION{});
}

void GuildController::reqGuildRemind(GUILD_LOG_TYPE type) {
    sendMsg(CS_GUILD_REMIND{type});
}

void GuildController::reqGuildSetting() {
    sendMsg(CS_GUILD_SETTING{});
}

void GuildController::reqSettingGuildOpenRecruit(GUILD_RECRUIT mode, int lvlLimit) {
    sendMsg(CS_SETTING_GUILD_RECRUIT{mode, lvlLimit});
}

void GuildController::reqSettingGuildName(const std::string& name) {
    sendMsg(CS_SETTING_GUILD_NAME{name});
}

void GuildController::reqSettingGuildDeclaration(const std::string& declaration) {
    sendMsg(CS_SETTING_GUILD_DECLARATION{declaration});
}

void GuildController::reqGuildMail(const std::string& text) {
    // The first field is left at its default; only the text is filled in.
    sendMsg(CS_GUILD_MAIL{{}, text});
}

void GuildController::reqGuildCotribute(int kind) {
    sendMsg(CS_GUILD_CONTRIBUTE{kind});
}

void GuildController::reqGuildContributeBox(int box) {
    sendMsg(CS_GUILD_CONTRIBUTE_BOX{box});
}

void GuildController::reqUpgradeGuildSkill(JOB type) {
    sendMsg(CS_UPGRADE_GUILD_SKILL{type});
}

// Asks for the panel only; reqResetGuildSkill() is what asks for the reset.
void GuildController::reqResetGuildSkillPanel(JOB type) {
    sendMsg(CS_RESET_GUILD_SKILL_PANEL{type});
}

void GuildController::reqResetGuildSkill(JOB type) {
    sendMsg(CS_RESET_GUILD_SKILL{type});
}

void GuildController::reqGuildActiveUpgrade() {
    sendMsg(CS_GUILD_ACTIVE_UPGRADE{});
}

// Called on its own, this refreshes the model; only openGuildDupView() sets the flag that makes
// the answer open the screen.
void GuildController::reqGuildDupPanel() {
    sendMsg(CS_GUILD_DUP_PANEL{});
}

void GuildController::reqGuildDupBuyTime() {
    sendMsg(CS_GUILD_DUP_BUY_TIME{});
}

void GuildController::reqGuildDupAddAttack() {
    sendMsg(CS_GUILD_DUP_ADD_ATTACK{});
}

void GuildController::reqGuildDupConcentRate() {
    sendMsg(CS_GUILD_DUP_CONCENTRATE{});
}

void GuildController::reqGuildDupRank(int dupId) {
    sendMsg(CS_GUILD_DUP_RANK{dupId});
}

void GuildController::reqGuildDupPraise(const PlayerId& playerId, int dupId) {
    sendMsg(CS_GUILD_DUP_PRAISE{playerId, dupId});
}

void GuildController::reqRedPackagePanel() {
    sendMsg(CS_RED_PACKAGE_PANEL{});
}

void GuildController::reqGetRedPackage(const RedPacketId& id) {
    sendMsg(CS_GET_RED_PACKAGE{id});
}

// Asks for the list only; the red packet itself is requested with reqGetRedPackage().
void GuildController::reqGuildRedPackageGetList(const RedPacketId& id) {
    sendMsg(CS_GUILD_RED_PACKAGE_GET_LIST{id});
}
