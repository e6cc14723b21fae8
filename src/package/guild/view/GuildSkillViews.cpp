/*
 * Connects the shared skill screens to the guild's model and controller. GuildSkillView reads its
 * skills from GuildModel, sends upgrades through GuildController and redraws when UpdateGuildSkill
 * is fired. GuildSkillResetView first asks for an offer, shows it when UpdateResetGuildSkill
 * brings it, and sends the reset as a separate request. Both close once the player has left the
 * guild.
 */
#include "package/guild/view/GuildSkillViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/model/GuildDefine.h"
#include "package/guild/model/GuildModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallDefine.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{224}, kHallNeeded{605412};
constexpr std::array kSkillNames{TextId{213}, TextId{214}, TextId{215}, TextId{216}};
constexpr TextId kResetTitle{222}, kFirstReset{221}, kReset{223};
// The id of a system parameter, not the price itself.
constexpr ParamId<Amount> kFirstResetPrice{61};
constexpr int kHallFace = 3;

GuildModel& guild() {
    return GuildController::get().getModel();
}

}  // namespace

void GuildSkillView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("rlab_swornHall", [this] {
        SwornHallController::get().openSwornView(SwornHallPage::BreakLv);
        close();
    });
}

void GuildSkillView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildQuitSuccess, &GuildSkillView::close);
    addGlobalEventHandler(Event::UpdateGuildSkill, [this] { redraw(); });
    // Touches the red dots alone; the skill on show needs no redraw for this.
    addGlobalEventHandler(Event::GuildSkillLoginCheck, [this] { refreshRedDots(); });
}

TextId GuildSkillView::getSkillName(int tab) const {
    // Tabs run from 0 to 3, and at() throws for any other.
    return kSkillNames.at(tab);
}

Ref<GuildSkillVo> GuildSkillView::getSkill(JOB type) const {
    return guild().getGuildSkillVo(type);
}

std::string GuildSkillView::getStepPicture(const GuildSkillVo& skill, int step) const {
    // Steps count from 0 but the pictures from 1: step 0 of skill type 2 gives guildskill_2_1.png.
    return fmt::format("guildskill_{}_{}.png", skill.getSkillType(), step + 1);
}

void GuildSkillView::markSeen(JOB type) {
    guild().setGuildSkillLoginCheck(type);
}

void GuildSkillView::showState(const GuildSkillVo& skill) {
    // The base goes first, so that the face set below is the one that stays. States other than
    // LevelTooLow keep what the base has drawn.
    SkillStepsView::showState(skill);
    if (skill.getUpLvlState() != GuildSkillVo::UpState::LevelTooLow) return;
    find<StateContainer>("sc_state")->setState(kHallFace);
    find<Label>("lab_hall")->setText(lang(kHallNeeded, skill.getNeededHallShowLv()));
}

bool GuildSkillView::upgrade(const GuildSkillVo& skill) {
    // The skill type is the number of a job, hence the direct conversion.
    GuildController::get().reqUpgradeGuildSkill(JOB{skill.getSkillType()});
    return true;
}

void GuildSkillView::openReset(JOB type) {
    GuildController::get().openGuildSkillResetView(type);
}

void GuildSkillResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildQuitSuccess, &GuildSkillResetView::close);
    addGlobalEventHandler(Event::UpdateResetGuildSkill, [this](const SC_RESET_GUILD_SKILL_PANEL& offer) {
        // Diamonds are passed apart from the items given back, which are listed as pairs of item
        // id and amount.
        showOffer(offer.diamond, {{GuildDefine::kContributionTid, offer.contribute}, {Holdings::kCoinTid, offer.coin}});
    });
}

SkillResetView::Terms GuildSkillResetView::getTerms() const {
    return {kResetTitle, kFirstReset, kReset, kFirstResetPrice};
}

void GuildSkillResetView::askForOffer(JOB type) {
    GuildController::get().reqResetGuildSkillPanel(type);
}

void GuildSkillResetView::reset(JOB type) {
    GuildController::get().reqResetGuildSkill(type);
}
