#pragma once

#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/board/view/MonopolyField.h"
#include "package/activity/view/ActivityPage.h"

/// The monopoly of the artifact's advent. The player throws the dice and walks that far. He gets what lies on the cell
/// where he stops, and may fight for the buildings on his way. The number of a bought throw he chooses himself.
class ActivityArtifactAdventMonopolyView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityArtifactAdventMonopolyView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    /// The server sends the board by itself.
    void requestData() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override { _field->update(delta); }

    void readBoard();
    void onBoardUpdate();
    void showCounters();
    void showBuildingList();
    void toggleList();

    void roll();
    void choose();
    void buy();
    /// Tells a player who has to wait for the last throw.
    bool checkIdle() const;

    /// The dice, and then the walk.
    void showThrow(int steps);
    void endRoll();
    void stop();
    void openBuilding(int building);

    // What a fight has changed is shown once the player is back from it.
    void noteNews(const MonopolyBoard& former);
    void announceNews();
    void showConquest();
    void showUnlock();

    Ref<MonopolyField> _field = makePart<MonopolyField>(find("wt_field"));
    std::vector<Ref<Widget>> _entries = findNumbered("wt_entry");
    /// As shown; none before the first.
    std::optional<MonopolyBoard> _board;
    /// Where the figure stands, and where it is going.
    int _position = 0;
    std::optional<int> _target;
    bool _isChosenThrow = false, _showsChosen = false, _isListOpen = false;
    /// A building taken, and the last one unlocked, that the player has not seen yet.
    std::optional<int> _conquered;
    bool _isUnlocked = false;
};
