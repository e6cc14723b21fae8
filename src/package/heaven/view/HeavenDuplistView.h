#pragma once

#include "package/common/MilestoneBox.h"
#include "package/heaven/HeavenScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class HeavenDupVo;
class HeavenVo;

/// A chapter of the heaven dungeon: the map of its stages, the chosen stage, and the awards for its stars.
class HeavenDuplistView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/heaven_duplist.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const HeavenChapterArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    std::string getPanelBg() const override;

    void loadChapter(int chapter);
    void refresh();
    void showCount();
    void showStages(const HeavenVo& chapter);
    void showPath(int lastStage);
    void onStageTap(const Ref<HeavenDupVo>& stage);
    void choose(const Ref<HeavenDupVo>& stage);
    void showStage(const HeavenDupVo& stage);
    /// Sweeps a stage that has all its stars.
    void challenge();

    void showChests();
    void showAwardTip(int place);

    int _chapter = 1;
    Ref<HeavenDupVo> _stage;
    Ref<Widget> _map = find("wt_map"), _panel = find("wt_stage");
    std::vector<Ref<Widget>> _nodes = findNumbered("wt_node");
    Ref<AwardChests> _chests = make<AwardChests>(AwardChests::Lock::AllClaims);
};
