#include "package/mail/model/vo/MailVo.h"

#include "package/props/PropsController.h"

void MailVo::parseServerData(const ServerMail& data) {
    _data = data;
    _data.attach_list.clear();
    _hasAttach = !data.attach_list.empty();
    _attachList = PropsController::createServerItemVos(data.attach_list);
}

std::string MailVo::getIconPath() const {
    if (hasAttach()) return canExtract() ? "mail_icon2.png" : "mail_icon4.png";
    return getState() == MailState::Unread ? "mail_icon1.png" : "mail_icon3.png";
}
