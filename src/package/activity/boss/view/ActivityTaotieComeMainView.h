#pragma once

#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/view/ActivityPage.h"

class SpineAnimationRo;
class TaotieRaid;

/// The Taotie comes at set times, and meanwhile the player's heroes work in three mines. The page shows a map of all
/// this, or in its place one of the mines.
class ActivityTaotieComeMainView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_taotie_come.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void onState(const SC_TAOTIE_COME_INFO& state);
    void onProduction(const SC_TAOTIE_COME_MINE_INFO& production) const;
    void onReport(const SC_TAOTIE_COME_MINE_ACT_INFO& report);
    /// Null before the first state, and for no mine.
    const TaotieMine* findMine(int mineId) const;
    bool isTaotieHere() const { return _state && _state->bossState == 1; }

    // The map.
    void openMap();
    void showMine(const TaotieMine& mine);
    void tapMine(int mineId);
    void showTaotie();
    void playTaotie(bool attacks);
    void openDefence();

    // One mine.
    void openMine(int mineId);
    void showRaidOrWork();
    void showMiner(bool isShown);
    void endRaid();
    void openMineDetails() const;

    void showCountdown();

    std::optional<SC_TAOTIE_COME_INFO> _state;
    /// 0 on the map.
    int _mineId = 0;
    bool _awaitsReport = false;
    std::vector<Ref<Widget>> _tiles = findNumbered("wt_mine");
    /// Of the tiles, and of the open mine.
    std::vector<Ref<SpineAnimationRo>> _tileMiners{_tiles.size()};
    Ref<SpineAnimationRo> _miner, _taotie;
    Ref<TaotieRaid> _raid;
};
