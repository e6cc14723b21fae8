/*
 * Declares a tabbed dialog of fixed height that opens from left to right, and two tab pages that
 * each name their own layout file.
 */
#pragma once

#include "package/mail/MailScreens.h"
#include "package/viewmaster/DialogTabViewMaster.h"
#include "package/viewmaster/TabPageView.h"

class MailView : public DialogTabViewMaster<> {
public:
    using DialogTabViewMaster::DialogTabViewMaster;

private:
    std::vector<Tab> getTabList() override;
    double getHeight() const override { return 830; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }
};

class MailListView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/mail_list.ui";
    using TabPageView::TabPageView;
    /* Each activation goes through the full refreshAll, so the page does not rely on what it
       showed when it was last in view. */
    void active() { refreshAll(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refreshAll();
    void fillRow(Widget& row, const Ref<MailVo>& mail);
    void deleteRead();
    void takeAll();
};

class MailNoticeView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/mail_notice.ui";
    using TabPageView::TabPageView;
    void active();
};
