#pragma once

#include "core/mvc/BaseView.h"
#include "package/login/LoginScreens.h"

/// A dialog that only shows a long text.
class LoginReadingView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void showText(const std::string& text);

private:
    void bindAllEvents() override;
};

/// One notice.
class BulletinView : public LoginReadingView {
public:
    static constexpr auto UI_FILENAME = "ui/bulletin.ui";
    using LoginReadingView::LoginReadingView;
    void active(const BulletinArgs& notice);
};

/// The privacy policy. The player agrees to it on the login screen.
class YinsiView : public LoginReadingView {
public:
    static constexpr auto UI_FILENAME = "ui/yinsi_proto.ui";
    using LoginReadingView::LoginReadingView;
    void active();
};

/// The lines of `GameData::runtimeLogs`, newest first.
class RuntimeLogView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/LogView.ui";
    using BaseView::BaseView;
    void active();
};

/// Tells of a web request that got no answer.
class TipsWebUtilView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/tipsWebUtil.ui";
    using BaseView::BaseView;
    void active(const TipsWebUtilArgs& args);
};
