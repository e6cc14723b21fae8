#pragma once

#include "core/mvc/BaseView.h"
#include "package/mail/MailScreens.h"

class MailContentView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/mail_content.ui";
    using BaseView::BaseView;
    void active(const Ref<MailVo>& mail);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showText();
    void showItems();

    Ref<MailVo> _mail;
};
