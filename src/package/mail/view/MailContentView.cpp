#include "package/mail/view/MailContentView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/mail/MailController.h"
#include "package/mail/MailEvents.h"
#include "package/mail/model/vo/MailVo.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kLasts{11022}, kForever{12317};

/// Its whole lifetime, not what is left of it.
std::string lifetimeOf(const MailVo& mail) {
    if (mail.getExpireTime() == 0) return lang(kForever);
    return TimeUtil::getRemainTime13(mail.getExpireTime() - mail.getSendTime());
}

}  // namespace

void MailContentView::bindAllEvents() {
    onClick("btn_get", [this] { MailController::get().reqMailExtract(MailType::Mail, _mail->getId()); });
    onClick("btn_delete", [this] {
        MailController::get().reqMailDelete(MailType::Mail, {_mail->getId()});
        close();
    });
}

void MailContentView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MAIL_STATE_UPDATE, [this](const Ref<MailVo>& mail) {
        if (mail->getId() == _mail->getId()) active(mail);
    });
}

void MailContentView::active(const Ref<MailVo>& mail) {
    _mail = mail;
    showText();
    showItems();
}

void MailContentView::showText() {
    find("img_mail")->setPicture(_mail->getIconPath());
    find<Label>("lbl_title")->setText(_mail->getContentTitle());
    find<Label>("lbl_time")->setText(TimeUtil::getTimeDescToMail2(_mail->getSendTime()));
    find<Label>("lbl_expire_time")->setText(lang(kLasts, lifetimeOf(*_mail)));
    find<RichLabel>("rlbl_content")->setText(_mail->getContent());
}

void MailContentView::showItems() {
    const bool isTaken = _mail->getState() == MailState::Extracted;
    const auto take = find("btn_get");
    take->setVisible(_mail->hasAttach());
    setWidgetEnabled(take, !isTaken);
    find("wt_buttons")->restack();

    find("wt_items")->setVisible(_mail->hasAttach());
    find("wt_content")->restack();
    find<List>("pgv_item")->setItems(_mail->getAttachList(), [isTaken](Widget& cell, const Ref<ItemVo>& item) {
        PropItem::createItem(cell.find("wt_icon"), item, {.fit = true});
        cell.find("img_got")->setVisible(isTaken);
    });
}
