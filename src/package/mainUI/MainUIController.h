#pragma once

#include "core/mvc/BaseController.h"
#include "package/mainUI/model/MainUIDefine.h"

class MainUIModel;
struct FuncInfoUpdate;

/// Opens the head-up views when the player enters, and takes four of them away during a battle. A feature that needs
/// their room hides and shows them itself; showing an open one redraws it.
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

    MainUIDefine::Currency _diamondHeroExpState = MainUIDefine::MAINUI_DIAMOND;
};
