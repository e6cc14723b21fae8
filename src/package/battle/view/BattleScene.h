#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/view/scene/BattleAttackPlayer.h"

/// Shows one battle record. The record owns time and tells what is due; the scene builds the figures, starts the
/// record, has each attack acted out, and offers the buttons.
class BattleScene : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_scene.ui";
    using BaseView::BaseView;
    void active(const BattleViewArgs& args);

    const Ref<OneBattleDataVo>& getBattleVo() const { return _battle; }
    /// Null when the unit has no figure.
    Ref<HeroBattleSo> getSoById(int unitId, bool aliveOnly = false) const;
    void playAttack(const Ref<AttackVo>& attack);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void listenToRecord();
    void refreshView();
    void playMusic();
    void openCompanionViews();
    void closeCompanionViews();
    void preloadNextSkillRes();
    void startPlayBattle();
    void applyUnshownHits();
    void leaveUnfinished(OneBattleDataVo& battle);
    void onPlayOneAttack(const Ref<AttackVo>& attack);
    void onBattleFinish();
    void returnToFeature();

    void refreshButtons();
    void refreshSkipButton();
    void checkTowerAwardShow();
    void checkGuideSpeedUp();
    void clearSpeedUpGuide();
    void onCloseClick();
    void onSkipClickHandler();
    void onSpeedClickHandler();
    void onNameClick(BattleSide side);

    Ref<Widget> _container = find("wt_container");
    Ref<Widget> _bottomInfo = find("wt_bottomInfo");
    Ref<Widget> _skip = find("btn_skip");
    Ref<Widget> _speed = find("btn_x2");
    Ref<Widget> _towerAward = find("towerAward");

    /// Null while the scene is closed, as are the parts of the stage.
    Ref<OneBattleDataVo> _battle;
    BattleStage _stage;
    /// Oldest first.
    std::vector<Ref<BattleAttackPlayer>> _attacks;
    std::int64_t _openTime = 0;
    int _frame = 0;
    bool _awaitsFigures = false;
    /// The skill editor hands in the attacks, and the record must not play.
    bool _isPreview = false;
};
