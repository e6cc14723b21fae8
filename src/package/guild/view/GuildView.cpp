/*
 * Runs the guild's main screen: its buttons open the other guild screens, and its labels, rights,
 * war lock and red dots are each drawn by a method of their own. Opening the screen draws them
 * all, and afterwards global events repeat just the part that they concern. Names, numbers and
 * experience come from KingData, while rights and most red dots come from GuildModel. Nothing is
 * cached here, so each method can be called again at any time.
 */
#include "package/guild/view/GuildView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarEvents.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/rank/RankController.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/model/ShopModel.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kTitle{181}, kLevel{37033}, kLog{149}, kMail{150}, kSettings{151}, kRanking{155};
constexpr TextId kWarNeedsLevel{852}, kWarNeedsDays{17018};
// Ids of system parameters: the limits themselves are looked up in showWarLock. The mail level
// below is a plain number instead.
constexpr ParamId<int> kWarGuildLevel{189}, kWarOpenDays{190};
constexpr int kMailLevel = 50;

GuildController& guild() {
    return GuildController::get();
}

const GuildModel& model() {
    return guild().getModel();
}

void openMail() {
    // Level 50 is enough; at 49 the player gets a toast that names level 50, and no screen opens.
    if (KingData::get().getLevel() >= kMailLevel) return guild().openGuildMailView();
    TipsController::get().showTips(CommonText::kOpensAtLevel, kMailLevel);
}

}  // namespace

void GuildView::bindAllEvents() {
    find<Label>("lab_masterTitle")->setText(worded("{}：", GuildDefine::GUILD_POSITION_STR(GUILD_POSITION::MASTER)));
    find<Label>("btn_log.lab_name")->setText(lang(kLog));
    find<Label>("btn_mail.lab_name")->setText(lang(kMail));
    find<Label>("btn_setting.lab_name")->setText(lang(kSettings));
    find<Label>("btn_rank.lab_name")->setText(lang(kRanking));

    onClick("btn_member", [] { guild().openGuildMemberView(); });
    onClick("btn_setting", [] { guild().openGuildSettingView(); });
    // Despite its name, this button leads to the change of the guild's name, which is why
    // showRights ties it to that right.
    onClick("btn_goal", [] { guild().openGuildChangeNameView(); });
    onClick("btn_settingDeclaration", [] { guild().openGuilChangedSignView(); });
    onClick("btn_mail", &openMail);
    onClick("btn_log", [] { guild().openGuildLogView(); });
    onClick("btn_donate", [] { guild().openGuildContributeView(); });
    onClick("btn_brisk", [] { guild().openGuildActiveView(); });
    onClick("btn_money", [] { guild().openGuildRedPacketView(); });
    onClick("btn_dup", [] { guild().openGuildDupView(); });
    onClick("btn_skill", [] { guild().openGuildSkillView(); });
    onClick("btn_war", [] { GuildWarController::get().openGuildWarView(); });
    // The guild has no shop screen of its own here: the general one opens on the guild's shop
    // type.
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Guild); });
    onClick("btn_rank", [] { RankController::get().openRankGuildView(); });
}

void GuildView::addAllGlobalEventHandler() {
    using namespace Event;
    addGlobalEventHandler(GuildQuitSuccess, [this] { close(); });
    addGlobalEventHandlers(&GuildView::showInfo, UpdateGuildName, UpdateGuildLvl, UpdateGuildMemberNum, UpdateGuildExp,
                           UpdateGuildDeclaration, UpdateGuildMasterName);
    // A second handler for UpdateGuildLvl, next to showInfo above: a higher level changes the
    // label and may also open the war.
    addGlobalEventHandler(UpdateGuildLvl, &GuildView::showWarLock);
    // A change among the members can change the player's own position, and with it what he may do.
    addGlobalEventHandlers(&GuildView::showRights, UpdateGuildMember, GuildMemberInit);
    addGlobalEventHandler(GuildRed, &GuildView::showRedDots);
    // These concern the war button alone, so the other red dots are left as they are.
    addGlobalEventHandlers(&GuildView::showWarRedDot, GuildWarUpdateInfo, TASK_INFO_UPDATE, TASK_LIST_UPDATE,
                           UpdateGuildWarShopRed);
}

std::string GuildView::getTitleName() const {
    return lang(kTitle);
}

void GuildView::active() {
    openUIEffectAction(find("wt2"), LEFT_TO_RIGHT);
    showInfo();
    showRights();
    showRedDots();
    showWarLock();
}

void GuildView::showInfo() {
    const KingData& king = KingData::get();
    find<Label>("lab_guildName")->setText(king.getGuildName());
    find<Label>("lab_members")->setText(fmt::format("{}/{}", king.getGuildMemberNum(), king.getGuildMemberMaxNum()));
    find<Label>("lab_master")->setText(king.getGuildMasterName());
    find<Label>("lab_exp")->setText(fmt::format("{}/{}", king.getGuildExp(), king.getGuildMaxExp()));
    const auto exp = find<ProgressBar>("bar_exp");
    // Keeps the bar's maximum at 1 or more while the guild's maximum is still 0. The label above
    // then reads 0/0, and the bar is simply empty.
    exp->setMaxValue(static_cast<double>(std::max<Amount>(king.getGuildMaxExp(), 1)));
    exp->setValue(static_cast<double>(king.getGuildExp()));
    find<Label>("lab_level")->setText(lang(kLevel, king.getGuildLvl()));
    find<Label>("lab_declaration")->setText(king.getGuildDeclaration());
}

void GuildView::showRights() {
    // Without the right, the settings and mail buttons stay in view but are disabled, whereas the
    // two edit buttons below vanish altogether.
    setWidgetEnabled(find("btn_setting"), model().getIsGuildSettingAccess());
    setWidgetEnabled(find("btn_mail"), model().getIsSendMailAccess());
    find("btn_goal")->setVisible(model().getIsChangeGuildNameAccess());
    find("btn_settingDeclaration")->setVisible(model().getIsChangeGuildSignAccess());
}

void GuildView::showWarLock() {
    // Both limits must be met, and the guild level is tested first. With limits of 5 and 10, a
    // guild of level 4 on day 3 is told only about the level; at level 5 it is told about the
    // days, and from day 10 the reason stays empty.
    const int level = ConfigManager::getSystemParam(kWarGuildLevel), days = ConfigManager::getSystemParam(kWarOpenDays);
    std::string reason;
    if (KingData::get().getGuildLvl() < level)
        reason = lang(kWarNeedsLevel, level);
    else if (GameData::get().getOpenDays() < days)
        reason = lang(kWarNeedsDays, days);
    // An empty reason means that the war is open. All three widgets are set in either case, so a
    // lock drawn earlier is removed once the limits are met.
    find("btn_war")->setTouchEnabled(reason.empty());
    find("btn_war.imgBlack")->setVisible(!reason.empty());
    find<Label>("btn_war.lab1")->setText(reason);
}

void GuildView::showRedDots() {
    const auto show = [this](std::string_view button, bool isRed) { UIUtil::setRedDocVisible(find(button), isRed); };
    show("btn_member", model().isShowGuildMemberRed());
    show("btn_donate", model().isShowContributeRed());
    show("btn_skill", model().isShowGuildSkillRed());
    show("btn_brisk", model().isShowGuildActiveRed());
    show("btn_money", model().getIsCanReceiveRedPacket());
    show("btn_dup", guild().isShowGuildDupBtnRed());
    show("btn_log", model().getIsShowGuildLogRed());
    // Kept apart so that the war, task and shop events can redraw this dot without the rest.
    showWarRedDot();
}

void GuildView::showWarRedDot() {
    // One dot stands for three sources: news of the war, a war achievement that can be handed in,
    // and the war shop. It goes out only when none of them has anything.
    UIUtil::setRedDocVisible(find("btn_war"),
                             GuildWarController::get().getModel().isShowGuildWarRed() ||
                                 TaskController::get().getModel().hasTaskCanCommit(TaskType::GuildWarAchievement) ||
                                 ShopController::get().getModel().getGuildWarShopRed());
}
