#pragma once

#include "core/mvc/BaseModel.h"
#include "package/mail/MailProtocol.h"

class MailVo;

/// The mails that the server has sent. They leave only when it says so, those that have expired included.
class MailModel : public BaseModel {
public:
    void parseMailList(MailType type, const std::vector<ServerMail>& mails);
    /// Dropped while there is no list of that type.
    void parseMailUpdate(const SC_MAIL_UPDATE& change);
    void parseMailStateUpdate(MailType type, const std::vector<ServerMailState>& states);

    /// The unread first, then those with items to take, then the others; each group from the newest on.
    const std::vector<Ref<MailVo>>& getMailList(MailType type) const;
    Ref<MailVo> getMailVo(MailType type, const MailId& id) const;
    int getUnreadMailNum() const { return _unreadMailNum; }

    /// The player's mails that are done with, and those that still have items.
    std::vector<MailId> getCanDeleteMailIdList() const;
    std::vector<MailId> getCanExtractMailIdList() const;

private:
    void sortMailList(MailType type);
    void updateUnreadMailNum();

    std::map<MailType, std::vector<Ref<MailVo>>> _mailDic;
    int _unreadMailNum = 0;
};
