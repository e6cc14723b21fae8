#include "package/mail/model/vo/MailVo.h"

#include "package/props/PropsController.h"

void MailVo::parseServerData(const ServerMail& data) {
    _data = data;
    _data.attach_list.clear();
    _attachList = PropsController::createServerItemVos(data.attach_list);
}
