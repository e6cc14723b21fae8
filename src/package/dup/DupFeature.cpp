#include "core/mvc/ModuleDefine.h"
#include "package/dup/DupController.h"
#include "package/dup/DupScreens.h"
#include "package/dup/DupTables.h"
#include "package/dup/model/DupModel.h"
#include "package/dup/view/DailyDupView.h"
#include "package/dup/view/DupView.h"
#include "package/dup/view/endless/EndlessAwardViews.h"
#include "package/dup/view/endless/EndlessBattleView.h"
#include "package/dup/view/endless/EndlessSelectBuffView.h"
#include "package/dup/view/endless/EndlessSupportViews.h"
#include "package/dup/view/endless/EndlessView.h"
#include "package/dup/view/expedition/ExpeditionReViveView.h"
#include "package/dup/view/expedition/ExpeditionSupportView.h"
#include "package/dup/view/expedition/HeroExpeditionEnemyView.h"
#include "package/dup/view/expedition/HeroExpeditionEnterView.h"
#include "package/dup/view/expedition/HeroExpeditionInfoView.h"
#include "package/dup/view/result/DupResultViews.h"
#include "package/dup/view/result/EndlessBattleSuccView.h"
#include "package/dup/view/temple/StarRiverChallengeView.h"
#include "package/dup/view/temple/StarRiverInfoView.h"
#include "package/dup/view/temple/StarRiverRecordView.h"

void registerDupFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getDuplicateListCfg, getDailyDupCfg, getExpeditionCfg, getExpeditionBoxCfg, getTrialCfg,
                      getTrialBuffCfg, getTrialRankCfg, getTempleBossCfg, getTempleSkillCfg, getTowerCfg);

    const ScreenOptions fullScreen{
        .style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_1, .hidesMainCity = true};
    const ScreenOptions popup{.touchClose = true}, page{.style = UIStyle::NONE};

    auto dup = modules.addController<DupController>(ModuleID::Dup);
    dup.addScreen(UI::DupView, fullScreen);
    dup.addScreen(UI::DailyDupView);

    dup.addScreen(UI::EndlessView);
    dup.addScreen(UI::EndlessBattleView, {.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI});
    dup.addScreen(UI::EndlessChatpterAward, popup);
    dup.addScreen(UI::EndlessRewardView, popup);
    dup.addScreen(UI::EndlessSelectBuffView);
    dup.addScreen(UI::EndlessSupportView);
    dup.addScreen(UI::EndlessFriendListView, page);
    dup.addScreen(UI::EndlessSelfListView, page);

    dup.addScreen(UI::HeroExpeditionEnterView);
    dup.addScreen(UI::HeroExpeditionInfoView, fullScreen);
    dup.addScreen(UI::HeroExpeditionEnemyView, popup);
    dup.addScreen(UI::ExpeditionSupportView, popup);
    dup.addScreen(UI::ExpeditionReViveView);

    dup.addScreen(UI::StarRiverInfoView, fullScreen);
    dup.addScreen(UI::StarRiverChallengeView);
    dup.addScreen(UI::StarRiverRecordView, popup);

    dup.addScreen(UI::EndlessBattleSuccView);
    dup.addScreen(UI::TowerBattleSuccView);
    dup.addScreen(UI::DamageBattleSuccView);
    dup.addScreen(UI::JzFightBattleSuccView);
    dup.addScreen(UI::TempleBattleSuccView);
}
