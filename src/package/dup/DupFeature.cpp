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

    auto dup = modules.addController<DupController>(ModuleID::Dup);
    dup.addFullScreen(UI::DupView);
    dup.addScreen(UI::DailyDupView);

    dup.addScreen(UI::EndlessView);
    dup.addScreen(UI::EndlessBattleView, {.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI});
    dup.addScreen(UI::EndlessChatpterAward, {.touchClose = true});
    dup.addScreen(UI::EndlessRewardView, {.touchClose = true});
    dup.addScreen(UI::EndlessSelectBuffView);
    dup.addScreen(UI::EndlessSupportView);
    dup.addPages(UI::EndlessFriendListView, UI::EndlessSelfListView);

    dup.addScreen(UI::HeroExpeditionEnterView);
    dup.addFullScreen(UI::HeroExpeditionInfoView);
    dup.addScreen(UI::HeroExpeditionEnemyView, {.touchClose = true});
    dup.addScreen(UI::ExpeditionSupportView, {.touchClose = true});
    dup.addScreen(UI::ExpeditionReViveView);

    dup.addFullScreen(UI::StarRiverInfoView);
    dup.addScreen(UI::StarRiverChallengeView);
    dup.addScreen(UI::StarRiverRecordView, {.touchClose = true});

    dup.addScreen(UI::EndlessBattleSuccView);
    dup.addScreen(UI::TowerBattleSuccView);
    dup.addScreen(UI::DamageBattleSuccView);
    dup.addScreen(UI::JzFightBattleSuccView);
    dup.addScreen(UI::TempleBattleSuccView);
}
