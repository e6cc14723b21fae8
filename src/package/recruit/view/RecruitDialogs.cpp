/*
 * Backs two small recruiting dialogs: one spends score on a hero, the other describes a hero
 * template. Each fills its widgets when it is opened, and the score dialog hands its request to
 * RecruitController.
 */
#include "package/recruit/view/RecruitDialogs.h"

#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHero.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitModel.h"

using namespace RecruitDefine;

namespace {

// A text with a place for the job's name.
constexpr TextId kJob{58011};
constexpr ParamId<int> kScoreVipLevel{20};

}  // namespace

void RecruitScoreView::bindAllEvents() {
    onClick("btn_ok", [this] {
        close();
        RecruitController::get().reqRecruitHero(RECRUIT_TYPE_SCORE, RECRUIT_EXTRACT_ONE);
    });
}

void RecruitScoreView::active() {
    openUIEffectAction(find("wt_form"), MIN_TO_MAX);
    // The VIP level needed comes from the system parameters; the button also needs enough score,
    // so either lack alone disables it.
    const bool isVip = KingData::get().getVipLevel() >= ConfigManager::getSystemParam(kScoreVipLevel);
    setWidgetEnabled(find("btn_ok"), isVip && RecruitModel::canPayScore());
}

void HeroTipsView::active(int heroTid) {
    const HeroCfg& row = *ConfigManager::getHeroConfig(heroTid);
    PropHero::createHead(find("wt_head"), heroTid, {.star = row.init_star});
    find<Label>("lab_name")->setText(row.name);
    find<Label>("lab_job")->setText(lang(kJob, HeroDefine::JOB_NAME(row.type)));
    find<RichLabel>("rlab_desc")->setText(lang(row.desc));
    // Comes last because the height of the form depends on the texts set above.
    find("wt_form")->restack(Fit::Self);
}
