#pragma once

#include "package/ornament/view/OrnamentPageView.h"

/// The heads that are won in any way but that of the new ones.
class PlayerChangeHeadView : public OrnamentPageView {
public:
    static constexpr auto UI_FILENAME = "ui/playerChangeHead.ui";
    using OrnamentPageView::OrnamentPageView;
    void active();

protected:
    std::vector<int> getEntries() const override;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void fillRow(Widget& row, int id) override;
    void markRow(Widget& row, bool isChosen) override;
    void onTap(int id) override;
    void refreshChoice() override;
    void changeHead();
};

/// The heads that come with new heroes.
class PlayerChangeNewHeadView : public PlayerChangeHeadView {
public:
    using PlayerChangeHeadView::PlayerChangeHeadView;

private:
    std::vector<int> getEntries() const override;
};
