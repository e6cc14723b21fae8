/*
 * Fills three screens that present one beauty: the player's own view with the buttons that raise
 * her, the one for a beauty just won, and the one for another player's. Each passes her id to the
 * shared stage and then writes its own labels. Only the first keeps the record, because its
 * buttons and its redraw on BEAUTY_INFO_UPDATE need it after opening; the other two are drawn
 * once.
 */
#include "package/beauty/view/BeautyMainView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/BeautyParts.h"
#include "package/chat/ChatUtil.h"
#include "package/common/ScreenPlacement.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr TextId kSlimLevel{606118}, kAwardLevel{606119}, kSkillLevel{606120}, kPatronizeLevel{606121};
constexpr TextId kOtherSlimLevel{606269}, kOtherAwardLevel{606270}, kOtherSkillLevel{606271};
constexpr TextId kOtherPatronizeLevel{606272};
constexpr double kNotchTop = 60, kNotchBottom = 30;

}  // namespace

void BeautyMainView::bindAllEvents() {
    const auto open = [this](std::string_view button, void (BeautyController::*opener)(const Ref<BeautyVo>&)) {
        // The record is read at the tap and not when the button is bound, so the handler serves
        // whichever beauty active has set by then.
        onClick(button, [this, opener] { (BeautyController::get().*opener)(_beauty); });
    };
    open("btn_date", &BeautyController::openSlimView);
    open("btn_award", &BeautyController::openAwardView);
    open("btn_skill", &BeautyController::openSkillView);
    open("btn_patronize", &BeautyController::openPatronizeView);
}

void BeautyMainView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BEAUTY_INFO_UPDATE, &BeautyMainView::redraw);
}

void BeautyMainView::setUp() {
    clearNotch(*find("wt_top"), kNotchTop);
    clearNotch(*find("wt_bottom"), -kNotchBottom);
}

void BeautyMainView::active(const Ref<BeautyVo>& beauty) {
    // Must be set before redraw, which reads every level from it.
    _beauty = beauty;
    showBeauty(beauty->getBeautyId());
    playVoice(beauty->getBeautyId());
    // The description depends on who she is and not on her levels, so it is written here once and
    // left out of redraw. Without a table row the label stays as it is.
    if (const auto row = ConfigManager::getBeautyCfg(beauty->getBeautyId()))
        find<Label>("lab_des")->setText(lang(row->des));
    redraw();
    fadeInSpeech();
}

void BeautyMainView::redraw() {
    find<Label>("lab_slim")->setText(lang(kSlimLevel, _beauty->getSlimLv()));
    find<Label>("lab_award")->setText(lang(kAwardLevel, _beauty->getAwardLv()));
    find<Label>("lab_skill")->setText(lang(kSkillLevel, _beauty->getSkillLv()));
    find<Label>("lab_patronize")->setText(lang(kPatronizeLevel, _beauty->getPatronizeLv()));

    const BeautyModel& model = BeautyController::get().getModel();
    // The dots are worked out anew on each update, so one goes out as soon as its step is no
    // longer possible.
    UIUtil::setRedDocVisible(find("btn_date"), model.canSlim(*_beauty));
    UIUtil::setRedDocVisible(find("btn_award"), model.canRaiseAward(*_beauty));
    UIUtil::setRedDocVisible(find("btn_skill"), model.canRaiseSkill(*_beauty));
    UIUtil::setRedDocVisible(find("btn_patronize"), model.canRaisePatronage(*_beauty));
}

void BeautyGetView::active(const Ref<BeautyVo>& beauty) {
    const int id = beauty->getBeautyId();
    showBeauty(id);
    playVoice(id);
    showBeautySkill(find<Picturebox>("img_skill"), id, beauty->getSkillLv());
    // The skill is looked up at the level she arrives with. If there is no row for it, only the
    // description is left unset.
    if (const auto skill = BeautyRules::getSkill(id, beauty->getSkillLv()))
        find<RichLabel>("rlab_skill")
            ->setText(ChatUtil::forDarkGround(ConfigManager::getHeroSkillConfig(skill->skill_id)->des));
    fadeInSpeech();
}

void BeautyLookOtherView::active(const Ref<BeautyVo>& beauty) {
    showBeauty(beauty->getBeautyId());
    showBeautySkill(find<Picturebox>("img_skill"), beauty->getBeautyId(), beauty->getSkillLv());
    find<Label>("lab_slim")->setText(lang(kOtherSlimLevel, beauty->getSlimLv()));
    find<Label>("lab_award")->setText(lang(kOtherAwardLevel, beauty->getAwardLv()));
    find<Label>("lab_skill")->setText(lang(kOtherSkillLevel, beauty->getSkillLv()));
    find<Label>("lab_patronize")->setText(lang(kOtherPatronizeLevel, beauty->getPatronizeLv()));
    // The sums take a list of beauties. With her alone in it they are her own share, whereas the
    // attribute page passes all that the player owns.
    showBeautyAttrs(*find<List>("pgv_base"), BeautyModel::getBaseAttrList({beauty}), find("lab_noBase"));
    showBeautyAttrs(*find<List>("pgv_extra"), BeautyModel::getExtraAttrList({beauty}), find("lab_noExtra"));
}
