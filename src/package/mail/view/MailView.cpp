#include "package/mail/view/MailView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/mail/MailController.h"
#include "package/mail/MailEvents.h"
#include "package/mail/model/MailModel.h"
#include "package/mail/model/vo/MailVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kMail{11021}, kNotices{11029}, kNothingToDelete{11023}, kNothingToTake{11024};
constexpr TextId kNoMail{918001}, kNoNotices{918004};

MailController& mails() {
    return MailController::get();
}

}  // namespace

std::vector<MailView::Tab> MailView::getTabList() {
    return {{.pageName = UI::MailListView, .tabName = lang(kMail), .showRed = detached([] {
                                                                       return mails().getModel().getUnreadMailNum() > 0;
                                                                   })},
            {.pageName = UI::MailNoticeView, .tabName = lang(kNotices)}};
}

void MailListView::bindAllEvents() {
    onClick("btn_delete_read", &MailListView::deleteRead);
    onClick("btn_get_all", &MailListView::takeAll);
}

void MailListView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&MailListView::refreshAll, Event::MAIL_UPDATE, Event::MAIL_STATE_UPDATE);
}

void MailListView::refreshAll() {
    setItemsOrNotice(
        *find<List>("pgv_mail"), mails().getModel().getMailList(MailType::Mail),
        [this](Widget& row, const Ref<MailVo>& mail) { fillRow(row, mail); }, kNoMail);
}

void MailListView::fillRow(Widget& row, const Ref<MailVo>& mail) {
    row.find("img_mail")->setPicture(mail->getIconPath());
    row.find<Label>("lbl_title")->setText(mail->getTitle());
    row.find<Label>("lbl_time")->setText(TimeUtil::getTimeDescToMail2(mail->getSendTime()));
    row.find("lbl_unread")->setVisible(mail->getState() == MailState::Unread);
    onClick(row, [mail] {
        mails().reqMailRead(MailType::Mail, mail->getId());
        fireGlobalEvent(Event::MAIL_OPEN_CONTENT_VIEW, mail);
    });
}

void MailListView::deleteRead() {
    const auto ids = mails().getModel().getCanDeleteMailIdList();
    if (ids.empty()) return TipsController::get().showTips(kNothingToDelete);
    mails().reqMailDelete(MailType::Mail, ids);
}

void MailListView::takeAll() {
    if (mails().getModel().getCanExtractMailIdList().empty()) return TipsController::get().showTips(kNothingToTake);
    mails().reqMailExtractAll(MailType::Mail);
}

void MailNoticeView::active() {
    showEmptyNotice(*find("wt_page"), true, kNoNotices);
}
