#include "package/guild/view/GuildSkillViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/MoneyTexts.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/model/GuildDefine.h"
#include "package/guild/model/GuildModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallDefine.h"
#include "platform/qx/StateContainer.h"

using UpState = GuildSkillVo::UpState;

namespace {

constexpr TextId kHelp{224}, kHallNeeded{605412}, kResetTitle{222};
/// Around the diamond's icon; the second also around the price. Both name the job last.
constexpr TextId kFirstReset{221}, kReset{223};
constexpr int kHallFace = 3;

constexpr std::array kTabs{
    SkillStepsTab{JOB::WARRIOR, TextId{213}, TextId{209}}, SkillStepsTab{JOB::MAGE, TextId{214}, TextId{210}},
    SkillStepsTab{JOB::MT, TextId{215}, TextId{211}}, SkillStepsTab{JOB::ASSIST, TextId{216}, TextId{212}}};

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
    addGlobalEventHandler(Event::GuildSkillLoginCheck, [this] { refreshRedDots(); });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        refreshState();
        refreshRedDots();
    });
}

std::vector<SkillStepsTab> GuildSkillView::getTabs() const {
    return {kTabs.begin(), kTabs.end()};
}

Ref<GuildSkillVo> GuildSkillView::getSkill(JOB type) const {
    return guild().getGuildSkillVo(type);
}

std::string GuildSkillView::getStepPicture(const GuildSkillVo& skill, int step) const {
    return fmt::format("guildskill_{}_{}.png", skill.getSkillType(), step + 1);
}

bool GuildSkillView::hasRedDot(JOB type) const {
    return guild().isShowGuildSkillRedByType(type);
}

void GuildSkillView::markSeen(JOB type) {
    _shown = type;
    guild().setGuildSkillLoginCheck(type);
}

void GuildSkillView::showState(UpState state) {
    SkillStepsView::showState(state);
    if (state != UpState::LevelTooLow) return;
    find<StateContainer>("sc_state")->setState(kHallFace);
    find<Label>("lab_hall")->setText(lang(kHallNeeded, getSkill(_shown)->getNeededHallShowLv()));
}

bool GuildSkillView::upgrade(const GuildSkillVo& skill) {
    GuildController::get().reqUpgradeGuildSkill(JOB{skill.getSkillType()});
    return true;
}

void GuildSkillView::openReset(JOB type) {
    GuildController::get().openGuildSkillResetView(type);
}

void GuildSkillResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildQuitSuccess, &GuildSkillResetView::close);
    addGlobalEventHandler(Event::UpdateResetGuildSkill, &GuildSkillResetView::onOffer);
}

void GuildSkillResetView::active(JOB type) {
    _type = type;
    startWait(lang(kResetTitle));
    GuildController::get().reqResetGuildSkillPanel(type);
}

void GuildSkillResetView::onOffer(const SC_RESET_GUILD_SKILL_PANEL& offer) {
    const std::string icon = diamondIcon();
    const std::string job = GuildDefine::GUILD_SKILL_TYPE_NAME(_type);
    const bool isFirst = offer.diamond == GuildDefine::getFirstResetSkillNeedMoney();
    showOffer(isFirst ? lang(kFirstReset, icon, job) : lang(kReset, icon, offer.diamond, job),
              {{GuildDefine::kContributionTid, offer.contribute}, {Holdings::kCoinTid, offer.coin}});
}

void GuildSkillResetView::onOk() {
    GuildController::get().reqResetGuildSkill(_type);
    close();
}
