#pragma once

#include <map>

#include "package/activity/games/ActivityGamesProtocol.h"
#include "package/activity/games/model/SmallGame.h"
#include "package/activity/view/ActivityPage.h"
#include "platform/qx/Checkbox.h"

/// A game of catching what falls or passes, against the clock. Only runs that count are told to the server, which keeps
/// their score; a trial has none.
class ActivitySmallGameView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySmallGame.ui";
    explicit ActivitySmallGameView(const ViewInit& init);

private:
    HallLook getLook() const override;
    std::vector<UIName> getBarsInTheWay() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override;

    void refreshView();
    void openPreview() const;

    void startGame(bool isTrial);
    void gameOver();
    void leaveGame();

    void createGameScene();
    void addDecorations();
    void showCountdown();
    void showScenery();
    void showItems();
    Ref<Widget> createItem(const SmallGameItem& item);
    void tapItem(int number);
    void onCaught(const SmallGameItem& item);
    void report(const SmallGameItem& item) const;
    void moveFigure(int direction);
    std::string getGamePicture(std::string_view name, std::string_view type = "png") const;

    /// None until the first packet.
    std::optional<SC_SMALL_GAME_PANEL> _panel;
    SmallGame _game;
    bool _tryPlay = false;
    /// The last one of the countdown that was shown.
    std::optional<int> _preSeconds;

    Ref<Widget> _startPage = find("wt_starUI"), _gamePage = find("wt_game"), _field = find("wt_field"),
                _map = find("wt_map"), _figure = find("img_player"), _countdown = find("wt_seconds");
    std::vector<Ref<Widget>> _decorations;
    /// By the item's number.
    std::map<int, Ref<Widget>> _items;
};
