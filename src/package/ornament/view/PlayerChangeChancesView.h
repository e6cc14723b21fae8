#pragma once

#include "package/common/Figures.h"
#include "package/ornament/view/OrnamentPageView.h"

struct PlayerImageCfg;

/// The figures that can stand for the player. Those that he does not own can be looked at.
class PlayerChangeChancesView : public OrnamentPageView {
public:
    static constexpr auto UI_FILENAME = "ui/playerChangeChances.ui";
    using OrnamentPageView::OrnamentPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    std::vector<int> getEntries() const override;
    void fillRow(Widget& row, int id) override;
    void markRow(Widget& row, bool isChosen) override;
    void refreshChoice() override;

    void showModel(const PlayerImageCfg& figure);
    void showAttrs(const PlayerImageCfg& figure);
    void showConditions(const PlayerImageCfg& figure);
    void changeFigure();

    HeroFigure _model;
    /// Whose model stands there; 0 for nobody's.
    int _shownFigure = 0;
};
