#include "package/mail/model/MailModel.h"

#include "core/NotBuilt.h"

int MailModel::getUnreadMailNum() const {
    return notBuilt<int>("mail");
}
