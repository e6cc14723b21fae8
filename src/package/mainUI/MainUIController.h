#pragma once

#include <set>

#include "core/mvc/BaseController.h"
#include "core/ui/Screen.h"
#include "package/mainUI/model/MainUIDefine.h"

class MainUIModel;
struct FuncInfoUpdate;

/// Opens the head-up views when the player enters, and takes four of them away during a battle. The money bar, the
/// bottom bar and the chat button follow what lies in front: a screen that needs their room names them in
/// `getBarsInTheWay`, and they are back on whatever covers it. Showing an open view redraws it.
class MainUIController : public Controller<MainUIController, MainUIModel> {
public:
    void showTopleftView();
    void hideTopleftView();
    void showBottomView();
    void hideBottomView();
    void showBottomRight();
    void hideBottomRight();
    void showTopRight();
    void hideTopRight();
    void showChat();
    void hideChatView();
    void showRunView();
    void hideRunView();
    void showHelpTipsView();
    void hideHelpTipsView();
    /// Only once the task guide is unlocked.
    void showMidLeftView();
    void hideMidLeftView();
    void refreshShowHide();
    /// For a screen that begins or ceases to need the room of a bar while it is open.
    void fitBars();

    /// Whether the bottom bar is open and shows the city.
    bool isInCity() const;
    void setDiamondHeroExpState(MainUIDefine::Currency state);
    MainUIDefine::Currency getDiamondHeroExpState() const { return _diamondHeroExpState; }
    /// During the opening battle the main screen's controls only toast; true when they did.
    static bool refuseDuringDrama();

private:
    void addAllGlobalEventHandler() override;
    void disconnect() override;
    void backLogin() override;
    void openViews();
    void onFuncInfo(const FuncInfoUpdate& update);
    void showBar(UIName bar);
    void hideBar(UIName bar);

    /// Those that come back once nothing in front needs their room.
    std::set<UIName> _barsAway;
    MainUIDefine::Currency _diamondHeroExpState = MainUIDefine::MAINUI_DIAMOND;
};
