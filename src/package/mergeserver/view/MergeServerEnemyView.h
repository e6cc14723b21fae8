#pragma once

#include "core/mvc/BaseView.h"
#include "package/mergeserver/MergeServerScreens.h"

/// A defender of a city: what a victory over him brings, his line-up, and the line's buff.
class MergeServerEnemyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeServerEnemy.ui";
    using BaseView::BaseView;
    void active(const MergeDefenderArgs& args);

protected:
    void bindFrameEvents() override;
    void addFrameEventHandlers() override;

    const MergeDefender& getDefender() const { return _args.defender; }
    virtual void showBuff();
    // Which servers the requests name.
    virtual int getTargetServer() const { return getDefender().serverId; }
    virtual int getRecordServer() const;

private:
    void showDetails(const SC_GET_MERGE_BATTLE_PLAYER_INFO& details);
    void showAward();
    void onFight();
    void arrange();

    bool isMarked() const { return getDefender().state == MergeDefender::Marked; }

    MergeDefenderArgs _args;
};

/// The same for one who has just joined the defence, and whom no buff helps against.
class MergeServerNewEnemyView : public MergeServerEnemyView {
public:
    static constexpr auto UI_FILENAME = "ui/mergeservernewenemy.ui";
    using MergeServerEnemyView::MergeServerEnemyView;

private:
    void showBuff() override {}
    // The other way round.
    int getTargetServer() const override { return MergeServerEnemyView::getRecordServer(); }
    int getRecordServer() const override { return getDefender().serverId; }
};
