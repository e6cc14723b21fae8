#pragma once

#include "package/ornament/view/OrnamentPageView.h"

/// The titles that stand with the player's name. An active one makes all heroes stronger, worn or not.
class PlayerTitleView : public OrnamentPageView {
public:
    static constexpr auto UI_FILENAME = "ui/playerTitle.ui";
    using OrnamentPageView::OrnamentPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    std::vector<int> getEntries() const override;
    void fillRow(Widget& row, int id) override;
    void refreshChoice() override;

    void goToSource();
    void changeTitle();
};
