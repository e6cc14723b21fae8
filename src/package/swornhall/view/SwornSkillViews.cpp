#include "package/swornhall/view/SwornSkillViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/MoneyTexts.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/SwornSkillVo.h"
#include "package/tips/TipsController.h"

using UpState = GuildSkillVo::UpState;

namespace {

constexpr TextId kHelp{608320}, kHallNeeded{608333}, kTitle{608319};
/// Around the diamond's icon; the second also around the price. Both name the job last.
constexpr TextId kFirstReset{608328}, kReset{608329};

SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

}  // namespace

void SwornSkillView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    Game().UIEffect.addSpineRo(*find("wt_skill"), "E70101_QM", {.loop = true})->setAlpha(60.0 / 255);
}

void SwornSkillView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SwornSkillUpdate, [this] { redraw(); });
    addGlobalEventHandler(Event::SwornSkillLoginCheck, [this] { refreshRedDots(); });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        refreshState();
        refreshRedDots();
    });
}

std::vector<SkillStepsTab> SwornSkillView::getTabs() const {
    return mapped(SwornHallDefine::SKILL_TAB, [](const SwornHallDefine::SkillTab& tab) {
        return SkillStepsTab{tab.skillType, tab.skillName, tab.tabName};
    });
}

Ref<GuildSkillVo> SwornSkillView::getSkill(JOB type) const {
    return hall().getSkillVo(type);
}

std::string SwornSkillView::getStepPicture(const GuildSkillVo& skill, int step) const {
    return fmt::format("sworn_skill{}.png", atOr(skill.getSkillAttrList(), step));
}

bool SwornSkillView::hasRedDot(JOB type) const {
    return hall().isShowSkillRedByType(type);
}

void SwornSkillView::markSeen(JOB type) {
    hall().setSkillLoginCheck(type);
}

void SwornSkillView::showState(UpState state) {
    SkillStepsView::showState(state);
    find("btn_upLvl")->setGray(state == UpState::LevelTooLow);
}

bool SwornSkillView::upgrade(const GuildSkillVo& skill) {
    const auto& science = static_cast<const SwornSkillVo&>(skill);
    if (science.getUpLvlState() == UpState::LevelTooLow) {
        TipsController::get().showTips(kHallNeeded, science.getNextUpLvlSkillCfg()->gathering_hall_up);
        return false;
    }
    SwornHallController::get().reqUpdateSkill(JOB{skill.getSkillType()});
    return true;
}

void SwornSkillView::openReset(JOB type) {
    Game().UI.openUI(UI::SwornSkillResetView, type);
}

void SwornSkillResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateResetSkill, &SwornSkillResetView::onOffer);
}

void SwornSkillResetView::active(JOB type) {
    _type = type;
    startWait(lang(kTitle));
    SwornHallController::get().reqResetSkillPreview(type);
}

void SwornSkillResetView::onOffer(const SC_RESET_GATHERING_SCIENCE_PANEL& offer) {
    const std::string icon = diamondIcon(), job = SwornHallDefine::SKILL_TYPE_NAME(_type);
    const bool isFirst = offer.price == SwornHallDefine::getFirstResetSkillNeedMoney();
    showOffer(isFirst ? lang(kFirstReset, icon, job) : lang(kReset, icon, offer.price, job), offer.items);
}

void SwornSkillResetView::onOk() {
    SwornHallController::get().reqResetSkill(_type);
    close();
}
