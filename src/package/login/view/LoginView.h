#pragma once

#include "core/mvc/BaseView.h"
#include "package/login/model/vo/ServerVo.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/StatePicture.h"

class LoginServerPanel;

/// The screen that every player passes. It shows the update's progress, asks for an account name, or offers the chosen
/// server and the start button.
class LoginView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/login.ui";
    using BaseView::BaseView;
    void active();

    /// Chooses the face anew, from how far the SDK login and the update have come.
    void refreshPanel();
    /// Without a text, the progress text stays.
    void showHotUpdate(std::optional<std::string> text = {});
    void setProgressBarText(const std::string& text);
    void refreshUpdateProgress(int filesDone, int fileCount, std::int64_t bytesDone, std::int64_t byteCount);

private:
    enum class Face { Update, Entry, Login };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    void tearDown() override;

    void reset();
    void showFace(Face face);
    void showLogin();
    void showLoginAnimationBg();
    void updateTips();

    void enterAccount();
    void start();
    void startOn(const ServerVo& fresh);
    void connect();
    void logOut();
    void showService();

    // The hidden debug panel; see LoginViewDebug.cpp.
    void bindDebugPanel();
    void showDebugView();
    void fastLogin();

    Ref<Widget> _background = find("img_bg");
    Ref<Widget> _sdkLogin = find("btn_sdklogin");
    Ref<Widget> _service = find("wt_service");
    Ref<Widget> _consentRow = find("wt_yinsi");
    Ref<StatePicture> _consent = find<StatePicture>("img_yinsiBg");
    Ref<EditBox> _accountBox = find<EditBox>("eb_accountname");
    Ref<LoginServerPanel> _serverPanel;

    std::optional<ServerVo> _srvVo;
    std::string _accountName;
    int _clickCount = 0;
    bool _usePlatformLoginBg = false;
    /// The animation on the background; empty while there is none.
    std::string _loginAnimation;
};
