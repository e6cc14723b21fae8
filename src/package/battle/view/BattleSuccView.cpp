#include "package/battle/view/BattleSuccView.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroTables.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/PropsDefine.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "platform/engine/Action.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kExtraAwardAhead{48133}, kExtraAwardWaits{48134};
constexpr int kOpenSeconds = 5;
constexpr double kExpBarSeconds = 0.4;
constexpr std::array kFightGuides{GuideId::FirstFight, GuideId::SecondFight, GuideId::ThirdFight, GuideId::HolyArm,
                                  GuideId::ClickBoss};

bool isInFightGuide() {
    return std::ranges::any_of(kFightGuides, [](GuideId id) { return GuideController::get().isGuiding(id); });
}

/// Also past its last step, to which it goes when the app is put away during the fight.
bool isFightGuideAtEnd() {
    return contains(kFightGuides, GuideController::get().getGuideId()) && GuideController::get().isEnd();
}

/// After a lost link, the guide has begun anew while its fight went on, and points at the next below this screen. It
/// does so again once this closes.
void putOffFightGuide() {
    GuideController::get().getModel().setStep(1);
    GuideController::get().closeGuide();
}

/// But for what the player has yet to read.
void closeOtherDialogs() {
    std::vector<UIName> kept{UI::OnHookView, UI::OnHookTopView, UI::OnHookMapView, UI::BattleSuccView};
    appendAll(kept, GuideController::get().getReading());
    Game().UI.closeAllDialogOpenUI(kept);
}

/// A hero has the quality of its shards.
std::string_view getAwardColor(const StoryExtraAward& award) {
    const auto hero = ConfigManager::getHeroConfig(award.hero_tid);
    const auto item = ConfigManager::getItemConfig(hero ? int{hero->chip_id} : int{atOr(award.award_list, 0).tid});
    return DARK_ITEM_COLOR_STR_TEXT[item ? item->quality : decltype(item->quality){}];
}

/// Empty when every extra award has been claimed.
std::string getStoryExtraAwardHint() {
    const OnHookModel& stages = OnHookController::get().getModel();
    const std::optional<StoryExtraAward> award = stages.getNextAwardState();
    if (!award) return "";
    const std::string name = OnHookModel::getExtraAwardName(*award);
    const std::string_view color = getAwardColor(*award);
    return lang(CommonText::kAlignCenter,
                award->isClaimable() ? lang(kExtraAwardWaits, color, name)
                                     : lang(kExtraAwardAhead, award->index - stages.getClearedCount(), color, name));
}

}  // namespace

void BattleSuccView::addAllGlobalEventHandler() {
    // The new stage may be reported before the award or after it.
    addGlobalEventHandlers(&BattleSuccView::updateStoryExtraAward, Event::ON_HOOK_INFO_UPDATE,
                           Event::UPDATE_EXTRA_AWARD);
}

void BattleSuccView::active(const BattleResult& result) {
    showResult(result);
    closeAfter(kOpenSeconds);

    const bool showsFighters = !result.battle->is(BATTLE_TYPE::Ele);
    showMvp(showsFighters ? result.battle->getMvpHero() : nullptr);
    find("wt_kinginfo")->setVisible(showsFighters);
    showKing();
    showResultAwards(getPlainAwards());
    updateStoryExtraAward();
    checkGuide();
}

void BattleSuccView::showMvp(const Ref<HeroBattleVo>& mvp) {
    find("wt_mvp")->setVisible(mvp != nullptr);
    if (!mvp) return;
    const Amount damage = mvp->getTotalDamage();
    const int share = ceilToInt(fractionOf(100.0 * damage, getResult().battle->getTotalDamage()));
    find<Label>("lbl_mvp_name")->setText(mvp->getHeroName());
    find<Label>("lbl_harm_value")->setText(worded("{}({}%)", damage, share));
    find("img_mvp_figure")->setPicture(PathUtil::getHeroBustPath(mvp->getTid()));
}

void BattleSuccView::showKing() {
    const KingData& king = KingData::get();
    PropHead::createHead(find("img_head"), king.getHead(), {.scale = 0.8});
    find<Label>("lbl_level")->setText(fmt::format("LV.{}", king.getLevel()));
    find<Label>("lbl_pb_exp")->setText(fmt::format("{}/{}", king.getExp(), king.getMaxExp()));

    ProgressBar& bar = *find<ProgressBar>("pb_exp");
    const double exp = std::min(king.getExp(), king.getMaxExp());
    bar.setProgress(0, king.getMaxExp());
    bar.stopAllActions();
    bar.runAction(act::progress(kExpBarSeconds, bar.whileAlive([&bar, exp](double t) { bar.setValue(exp * t); })));
}

void BattleSuccView::updateStoryExtraAward() {
    const std::string hint = getResult().battle->is(BATTLE_TYPE::Story) ? getStoryExtraAwardHint() : "";
    const auto label = find<RichLabel>("rlab_awardPreview");
    label->setText(hint);
    label->setVisible(!hint.empty());
    find("img2")->restack(Fit::Ancestors);
}

void BattleSuccView::checkGuide() {
    if (isFightGuideAtEnd())
        GuideController::get().pointAt(find("btn_sure"), whileAlive([this] { close(); }), true);
    else if (isInFightGuide())
        putOffFightGuide();
}

void BattleSuccView::deactive() {
    GuideController& guide = GuideController::get();
    if (isFightGuideAtEnd()) {
        do guide.updateStepIndex();  // this may be the last step but one
        while (guide.isGuiding());
        Game().UI.closeUI(UI::GuideView);
        if (Game().UI.getIsOpenUI(UI::KingLevupRewardView)) {
            // The tutorial goes on when that closes. Should the link be lost first, the fight must not come back.
            guide.saveGuideFinish();
        } else {
            closeOtherDialogs();
            guide.delayToCheckNextGuide();
        }
    }
    guide.delayToCheckStroyGuide();
}
