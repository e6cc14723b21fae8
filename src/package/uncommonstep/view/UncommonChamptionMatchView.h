#pragma once

#include "package/champion/view/BarrageViews.h"
#include "package/champion/view/ChampionMatchView.h"
#include "package/uncommonstep/UncommonStepScreens.h"

/// The hall of the king tier's knockout.
class UncommonChamptionMatchView : public ChampionMatchView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommon_champion_hall.ui";
    using ChampionMatchView::ChampionMatchView;
    void active(const UncommonChampionMatchArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    const Tournament& getTournament() const override;
    Ref<BaseView> openPage(int tab) override;
    bool hasBarrage(int tab) const override;
    UIName getBarrage() const override { return UI::UncommonBarrageView; }
    bool hasTitle(int tab) const override;

    void askForOwnGroup() const;
    /// The title and the rules. The largest groups of the bracket do without them.
    void showHeading(bool isShown);
    void showLegendDot() const;

    bool _hasHeading = true;
};

/// What the players say of the knockout.
class UncommonBarrageView : public BarrageView {
public:
    using BarrageView::BarrageView;

private:
    ChatDefine::channelID getChannel() const override { return ChatDefine::channelID::Uncommon; }
    void openEditor() override;
};
