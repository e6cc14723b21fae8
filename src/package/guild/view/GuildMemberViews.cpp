/*
 * Draws the guild's member list, the dialog for managing one member, the applications, and the
 * list of members to remind, and sends the player's choices as requests. The views keep little
 * state: on their global events they read the model again and redraw, and the model's access
 * checks decide which buttons show. Both member lists share one layout file and fill their rows
 * through fillGuildMember, each with its own look and each hiding the buttons that belong to the
 * other. A row's button leads on to the dialog for that member, which acts on the member it was
 * opened with.
 */
#include "package/guild/view/GuildMemberViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/MoneyTexts.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/view/GuildMemberRow.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "platform/qx/RichText.h"

namespace {

constexpr TextId kHelp{134}, kMemberCount{126}, kDisband{189}, kLeave{159};
constexpr TextId kAskToDisband{190}, kDisbandWarning{191}, kAskToLeave{100}, kCanJoinAtOnce{101}, kMustWait{102};
constexpr TextId kAskToRecruitFree{103}, kAskToRecruit{104};
constexpr TextId kAbout{111}, kHandOverWait{128}, kTooManyViceMasters{127}, kAskToExpel{131}, kGuildFull{133};
constexpr TextId kReplaceTitle{259}, kAskToReplace{260}, kReplaceCost{261};
/// In diamonds.
constexpr ParamId<Amount> kReplacementPrice{75};
// Goes only to the question about leaving or disbanding; the other questions here open without it.
constexpr int kSecondsToThink = 3;

constexpr GuildMemberLook kMemberLook{.member = Color::hex(0xa54d22),
                                      .officer = Color::hex(0x6f277e),
                                      .online = Color::hex(0x139020),
                                      .offline = Color::hex(0xcf342b),
                                      .opensCard = true};
// Leaves opensCard at false, so rows in the reminder list get no head frame, hand no player id to
// the head, and don't mark the player's own row.
constexpr GuildMemberLook kReminderLook{.member = Color::hex(0x7e5223),
                                        .officer = Color::hex(0x249003),
                                        .online = Color::hex(0x249003),
                                        .offline = Color::hex(0xdd632c)};

GuildController& guild() {
    return GuildController::get();
}

// Const, since the views here only read from the model; what they want changed goes out as a
// request on the controller.
const GuildModel& model() {
    return guild().getModel();
}

}  // namespace

void fillGuildMember(Widget& row, const Ref<GuildMemberVo>& member, const GuildMemberLook& look) {
    // The background marks the player's own row, but only in a look that opens cards. In the
    // reminder list it is hidden for every row, so the layout's default never shows through.
    row.find("itemBg_1")->setVisible(look.opensCard && member->getIsSelf());
    // One flag of the look switches both extras of the head: without opensCard the frame is 0 and
    // the player id is empty.
    PropHead::createHead(row.find("wt_head"), member->head,
                         {.frameId = look.opensCard ? member->head_bg : 0,
                          .lv = member->level,
                          .playerId = look.opensCard ? member->player_id : PlayerId{},
                          .fit = true});
    row.find<Label>("lab_name")->setText(member->player_name);
    const auto position = row.find<Label>("lab_position");
    position->setText(GuildDefine::GUILD_POSITION_STR(member->position));
    // Anyone above an ordinary member takes the officer colour, the guild master included.
    position->setTextColor(member->getIsGuildMass() ? look.member : look.officer);
    row.find<Label>("lab_active")->setText(member->active_lvl);
    row.find<Label>("lab_contribute")->setText(member->contribute);
    row.find<Label>("lab_today")->setText(member->today_contribute);
    const auto online = row.find<Label>("lab_online");
    online->setText(member->getGuildMemberLineStr());
    online->setTextColor(member->getPlayerIsLine() ? look.online : look.offline);
    // Whether the button shows depends on both the player's rights and this member, so it is asked
    // for each row. The handler holds its own reference to the member and doesn't need the row or
    // the view.
    const auto manage = row.find("btn_seting");
    manage->setVisible(model().getIsManagerAccess(member->player_id));
    manage->setClickHandler(detached([member] { guild().openGuildManagerView(member); }));
}

void GuildMemberView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_quit", &GuildMemberView::askToLeave);
    onClick("btn_recruit", &GuildMemberView::askToRecruit);
    onClick("btn_apply", [] { guild().openGuildApplyView(); });
}

void GuildMemberView::addAllGlobalEventHandler() {
    // Leaving is finished here and not where it is asked for: the view stays open after the
    // request until this event tells that it succeeded, then gives way to the screen for players
    // without a guild.
    addGlobalEventHandler(Event::GuildQuitSuccess, [this] {
        guild().openGuildNotMainView();
        close();
    });
    // A change in the applications touches only the red dot, so the member list is not filled
    // again for it.
    addGlobalEventHandler(Event::UpdateGuildApply, &GuildMemberView::showApplyRed);
    addGlobalEventHandlers(&GuildMemberView::refresh, Event::UpdateGuildMember, Event::GuildMemberInit);
}

void GuildMemberView::setUp() {
    // The reminder button belongs to GuildLogCheckMemberView, which uses the same layout. Nothing
    // in this view shows it again, so hiding it once is enough.
    find("btn_remind")->setVisible(false);
}

void GuildMemberView::active() {
    refresh();
    showApplyRed();
}

void GuildMemberView::refresh() {
    const auto members = model().getGuildMemberList();
    find<List>("pgv_members")->setItems(members, [](Widget& row, const Ref<GuildMemberVo>& member) {
        fillGuildMember(row, member, kMemberLook);
    });
    const KingData& king = KingData::get();
    // Fills four numbers in this order: members, most members, vice masters, most vice masters.
    // With 28 of 30 members and 1 of 2 vice masters the text gets 28, 30, 1, 2.
    find<Label>("lab_count")
        ->setText(lang(kMemberCount, members.size(), king.getGuildMemberMaxNum(), model().getGuildViceMasterNum(),
                       king.getViceMasterMaxNum()));

    // May be null, which the two uses below allow for: the access label is then hidden and the
    // quit button reads as leaving, not disbanding.
    const Ref<GuildMemberVo> self = model().getSelfGuildMemberVo();
    find("btn_recruit")->setVisible(model().getIsSendRecruitAccess());
    find("btn_apply")->setVisible(model().getIsApplyAccess());
    find("lab_access")->setVisible(self && !self->getIsGuildMass());
    find<Button>("btn_quit")->setText(lang(self && self->getIsGuildMaster() ? kDisband : kLeave));
    // Has to come after the visibility and the text of the buttons are set, as the row is laid out
    // from them.
    find("wt_buttons")->restack();
}

void GuildMemberView::showApplyRed() {
    UIUtil::setRedDocVisible(find("btn_apply"), model().getIsHaveGuildApply());
}

void GuildMemberView::askToLeave() {
    const KingData& king = KingData::get();
    const Ref<GuildMemberVo> self = model().getSelfGuildMemberVo();
    const bool isMaster = self && self->getIsGuildMaster();
    // A master gets the warning about disbanding whatever the join time is. For others a next join
    // time of 0 means that they can join another guild at once, and any other value that they must
    // wait.
    const TextId warning = isMaster ? kDisbandWarning : king.getNextJoinTime() == 0 ? kCanJoinAtOnce : kMustWait;
    TipsController::get().openCustomTipsMessageView(
        lang(isMaster ? kAskToDisband : kAskToLeave, escapeRichText(king.getGuildName())) + "<br/>" + lang(warning),
        detached([] { guild().reqGuildQuit(); }), {.disableSecond = kSecondsToThink});
}

void GuildMemberView::askToRecruit() {
    const KingData& king = KingData::get();
    TipsController::get().openCustomTipsMessageView(
        king.getIsToDayFreeInvitation() ? lang(kAskToRecruitFree)
                                        : lang(kAskToRecruit, diamondIcon(), diamondIcon(), king.getDiamond()),
        detached([] { guild().reqNoticeInvitAtion(); }));
}

void GuildManagerView::bindAllEvents() {
    onClick("btn_makeOver", &GuildManagerView::handOver);
    onClick("btn_changePosition1", [this] {
        // Sets the member back to an ordinary one. No limit has to be checked, unlike in
        // promote(), because this only lowers the number of vice masters.
        guild().reqMemberPosition(_member->player_id, GUILD_POSITION::MASS);
        close();
    });
    onClick("btn_changePosition2", &GuildManagerView::promote);
    onClick("btn_quit", &GuildManagerView::askToExpel);
    onClick("btn_replace", &GuildManagerView::askToReplace);
}

void GuildManagerView::active(const Ref<GuildMemberVo>& member) {
    // The button handlers use _member without a check, so the dialog must not stay open without
    // one.
    if (!member) return close();
    _member = member;
    const Ref<GuildMemberVo> self = model().getSelfGuildMemberVo();
    find<Label>("lab_des")->setText(lang(kAbout, member->player_name));
    find("btn_makeOver")->setVisible(model().getIsMakeVoerAccess());
    // This button and the next exclude each other: a vice master can only be demoted here, and
    // anyone else only promoted.
    find("btn_changePosition1")->setVisible(model().getIsChangePositionAccess() && member->getIsGuildViceMaster());
    find("btn_changePosition2")->setVisible(model().getIsChangePositionAccess() && !member->getIsGuildViceMaster());
    find("btn_quit")->setVisible(model().getIsDeleteMemberAccess());
    // Replacing the master needs the access right and also a position value greater than that of
    // the member shown.
    find("btn_replace")->setVisible(model().getIsReplaceMasterAccess() && self->position > member->position);
    find("wt_operations")->restack();
}

void GuildManagerView::handOver() {
    // While handing over is not yet possible, the tip tells how long is left until the end time,
    // and the dialog stays open.
    if (!model().getIsMakeVoerMaster())
        return TipsController::get().showTips(kHandOverWait,
                                              TimeUtil::getRemainTime3(model().getMakeVoerMasterEndTime()));
    guild().reqMasterMakeOver(_member->player_id);
    close();
}

void GuildManagerView::promote() {
    // The limit counts those already in office: with 2 of 2 the tip appears and nothing is sent,
    // with 1 of 2 the request goes out.
    if (model().getGuildViceMasterNum() >= KingData::get().getViceMasterMaxNum())
        return TipsController::get().showTips(kTooManyViceMasters);
    guild().reqMemberPosition(_member->player_id, GUILD_POSITION::VICE_MASTER);
    close();
}

void GuildManagerView::askToExpel() {
    TipsController::get().openCustomTipsMessageView(
        lang(kAskToExpel, escapeRichText(_member->player_name)),
        detached([id = _member->player_id] { guild().reqMemberDelete(id); }));
    close();
}

void GuildManagerView::askToReplace() {
    // Read once, so the amount asked for and the amount on the confirming button are the same.
    const Amount price = ConfigManager::getSystemParam(kReplacementPrice);
    askForDiamonds(price, detached([] { guild().reqMasterReplace(); }),
                   {.question = kAskToReplace,
                    .onShort = CommonText::kNotEnoughDiamonds,
                    .dialog = {.title = lang(kReplaceTitle), .okLabel = lang(kReplaceCost, diamondIcon(), price)}});
    close();
}

void GuildApplyView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildApply, &GuildApplyView::refresh);
}

void GuildApplyView::refresh() {
    setItemsOrNotice(
        *find<List>("pgv_applicants"), model().getGuildApplyList(), [](Widget& row, const GuildMemberVo& applicant) {
            PropHead::createHead(row.find("wt_head"), applicant.head, {.lv = applicant.level, .fit = true});
            row.find<Label>("lab_name")->setText(applicant.player_name);
            row.find<Label>("lab_online")->setText(applicant.getGuildMemberLineStr());
            // Copied out of the applicant, so that the two handlers below don't hold a reference
            // to a list entry that may be gone when they run.
            const PlayerId id = applicant.player_id;
            row.find("btn_accept")->setClickHandler(detached([id] {
                const KingData& king = KingData::get();
                // Compared at the moment of the tap, because the guild may have filled up since
                // the row was drawn. At 30 of 30 members the tip appears and the application
                // stays; refusing needs no such check.
                if (king.getGuildMemberNum() >= king.getGuildMemberMaxNum())
                    return TipsController::get().showTips(kGuildFull);
                guild().reqGuildApplyDisPose(GuildApplyDecision::Accept, id);
            }));
            row.find("btn_refuse")->setClickHandler(detached([id] {
                guild().reqGuildApplyDisPose(GuildApplyDecision::Refuse, id);
            }));
        });
}

void GuildLogCheckMemberView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_remind", [this] { guild().reqGuildRemind(_type); });
}

void GuildLogCheckMemberView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&GuildLogCheckMemberView::refresh, Event::UpdateGuildMember, Event::GuildMemberInit);
}

void GuildLogCheckMemberView::setUp() {
    constexpr TextId kTitle{973019};
    find<Label>("lab_title")->setText(lang(kTitle));
    // These three belong to GuildMemberView, which shares the layout; refresh() never touches
    // them, so they stay hidden.
    for (const auto button : {"btn_recruit", "btn_apply", "btn_quit"}) find(button)->setVisible(false);
    find("wt_buttons")->restack();
}

void GuildLogCheckMemberView::active(GUILD_LOG_TYPE type) {
    // Must be set before refresh(), which picks the members and the texts by it. It is kept for
    // later events and for the reminder button.
    _type = type;
    refresh();
}

void GuildLogCheckMemberView::refresh() {
    constexpr TextId kForWar{274}, kForContribution{275}, kForBosses{276};
    const bool isWar = _type == GUILD_LOG_TYPE::WAR;
    const auto members = model().getGuildLogCheckMemberList(_type);
    find<List>("pgv_members")->setItems(members, [](Widget& row, const Ref<GuildMemberVo>& member) {
        fillGuildMember(row, member, kReminderLook);
    });
    // Whatever is neither war nor contribution gets the text about bosses, so a new log type would
    // fall there too.
    const TextId count = isWar ? kForWar : _type == GUILD_LOG_TYPE::CONTRIBUTE ? kForContribution : kForBosses;
    find<Label>("lab_count")->setText(lang(count, members.size(), KingData::get().getGuildMemberMaxNum()));
    find("lab_access")->setVisible(model().getIsRemindAccess());
    const bool isFighting = GuildWarController::get().getModel().getGuildWarStatus() == GuildWarStatus::Fighting;
    // A reminder about the war makes sense only while it is being fought. For contributions the
    // access right alone shows the button; for war with any status but Fighting it is hidden even
    // from those with the right.
    find("btn_remind")->setVisible(model().getIsRemindAccess() && (!isWar || isFighting));
}
