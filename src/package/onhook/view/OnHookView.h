#pragma once

#include "core/CoreEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class IncomeRiseTip;
class SpineAnimationRo;

/// The stage screen, where the player stands between fights: the idle income and its chest, the stage's drops and the
/// way to its boss. The idle fight behind it and the top bar are its children.
class OnHookView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/on_hook.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;

    void active();

    /// Points the finger, when a step of the tutorial lies here.
    void checkGuide();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void refreshView();
    void refreshChallenge();
    void refreshIncome();
    void refreshFastFightRed();
    void refreshDragon();
    void checkIdleNotice();
    void onUIClose(const UIChange& closed);
    void showIncomeRise();
    void showNewChapter();
    void challengeBoss();

    // OnHookViewChest.cpp
    void refreshChestSoon();
    void refreshChest();
    void onChestTapped();
    void collect();

    // OnHookViewGuide.cpp
    void checkFastFightGift();
    void guideToChallenge(bool endsGuide);
    void guideToFastFight();
    void guideToChest();
    void guideToStrengthen();
    void guideToDragon();

    Ref<Widget> _challenge = find("btn_challenge"), _fastFight = find("btn_fast_fight");
    Ref<Widget> _strengthen = find("btn_strengthen"), _dragon = find("btn_dragonDestiny");
    Ref<Widget> _chestButton = find("btn_reward_anim"), _chestHolder = find("img_reward_anim");
    Ref<Widget> _income = find("wt_income"), _notice = find("wt_onhookNotice");
    Ref<SpineAnimationRo> _chest, _bossEffect;
    Ref<IncomeRiseTip> _riseTip;
    bool _canCollect = true;
};
