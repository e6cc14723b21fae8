/*
 * Fits the shared skill screens to the hall's science skills. The data comes from the hall's
 * model, and upgrades and resets go out as requests through SwornHallController. Events bring the
 * results back: one redraws the skills, one renews the red dots, and one delivers the terms of a
 * reset.
 */
#include "package/swornhall/view/SwornSkillViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/SwornSkillVo.h"
#include "package/tips/TipsController.h"

using UpState = GuildSkillVo::UpState;

namespace {

constexpr TextId kHelp{608320}, kHallNeeded{608333};
// Indexed by tab, so the order here is that of the tabs; at() throws for a tab beyond the fourth.
constexpr std::array kSkillNames{TextId{608324}, TextId{608325}, TextId{608326}, TextId{608327}};
constexpr TextId kResetTitle{608319}, kFirstReset{608328}, kReset{608329};
constexpr ParamId<Amount> kFirstResetPrice{422};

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
}

TextId SwornSkillView::getSkillName(int tab) const {
    return kSkillNames.at(tab);
}

Ref<GuildSkillVo> SwornSkillView::getSkill(JOB type) const {
    return hall().getSkillVo(type);
}

std::string SwornSkillView::getStepPicture(const GuildSkillVo& skill, int step) const {
    // The picture follows the attribute of the step and not its position: an entry 4 gives
    // "sworn_skill4.png".
    return fmt::format("sworn_skill{}.png", atOr(skill.getSkillAttrList(), step));
}

void SwornSkillView::markSeen(JOB type) {
    hall().setSkillLoginCheck(type);
}

void SwornSkillView::showState(const GuildSkillVo& skill) {
    // The base class goes first, so the grey set below has the last word.
    SkillStepsView::showState(skill);
    find("btn_upLvl")->setGray(skill.getUpLvlState() == UpState::LevelTooLow);
}

bool SwornSkillView::upgrade(const GuildSkillVo& skill) {
    // The cast is unchecked and holds only while the model's skills are SwornSkillVo objects.
    const auto& science = static_cast<const SwornSkillVo&>(skill);
    if (science.getUpLvlState() == UpState::LevelTooLow) {
        TipsController::get().showTips(kHallNeeded, science.getNextUpLvlSkillCfg()->gathering_hall_up);
        // False tells the caller that no request went out; the tip names the hall level needed.
        return false;
    }
    SwornHallController::get().reqUpdateSkill(JOB{skill.getSkillType()});
    return true;
}

void SwornSkillView::openReset(JOB type) {
    Game().UI.openUI(UI::SwornSkillResetView, type);
}

void SwornSkillResetView::addAllGlobalEventHandler() {
    // The price and the items come from the server, in answer to the preview asked for in
    // askForOffer().
    addGlobalEventHandler(Event::UpdateResetSkill, [this](const SC_RESET_GATHERING_SCIENCE_PANEL& offer) {
        showOffer(offer.price, offer.items);
    });
}

SkillResetView::Terms SwornSkillResetView::getTerms() const {
    return {kResetTitle, kFirstReset, kReset, kFirstResetPrice};
}

void SwornSkillResetView::askForOffer(JOB type) {
    SwornHallController::get().reqResetSkillPreview(type);
}

void SwornSkillResetView::reset(JOB type) {
    SwornHallController::get().reqResetSkill(type);
}
