#pragma once

#include "package/mail/MailProtocol.h"

class MailVo : public Object {
public:
    explicit MailVo(const ServerMail& data) { parseServerData(data); }

    void parseServerData(const ServerMail& data);
    void setState(MailState state) { _data.state = state; }

    const MailId& getId() const { return _data.id; }
    MailState getState() const { return _data.state; }
    std::int64_t getSendTime() const { return _data.send_time; }
    /// 0 when it does not expire.
    std::int64_t getExpireTime() const { return _data.expire_time; }
    const std::string& getTitle() const { return _data.title; }
    const std::string& getContentTitle() const { return _data.content_title; }
    /// Rich text.
    const std::string& getContent() const { return _data.content; }
    const std::vector<Ref<ItemVo>>& getAttachList() const { return _attachList; }
    /// Also for items that this client does not know: the player can take them, and would lose them with the mail.
    bool hasAttach() const { return _hasAttach; }
    std::string getIconPath() const;
    /// Whether there are items left to take.
    bool canExtract() const { return hasAttach() && getState() != MailState::Extracted; }
    /// Whether nothing is left to read or to take.
    bool isDone() const { return getState() == (hasAttach() ? MailState::Extracted : MailState::Read); }

private:
    /// Without the items, which are in `_attachList`.
    ServerMail _data;
    std::vector<Ref<ItemVo>> _attachList;
    bool _hasAttach = false;
};
