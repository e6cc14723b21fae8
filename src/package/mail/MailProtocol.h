#pragma once

#include "package/mail/model/MailDefine.h"
#include "package/props/ItemRecords.h"

using MailId = Id<"mail">;

struct ServerMail {
    MailId id;
    MailState state{};
    /// In seconds. A mail that does not expire has 0 for the second.
    std::int64_t send_time = 0, expire_time = 0;
    /// In the list, and above the text.
    std::string title, content_title;
    /// Rich text.
    std::string content;
    ServerItems attach_list;
    FIELDS(id, state, send_time, expire_time, title, content_title, content, attach_list)
};

/// All mails of one type; comes unasked.
struct SC_MAIL_LIST {
    MailType type{};
    std::vector<ServerMail> mails;
    PACKET(SC_MAIL_LIST, 18001, type, mails)
};

struct SC_MAIL_UPDATE {
    MailType type{};
    /// New or changed.
    std::vector<ServerMail> mails;
    std::vector<MailId> removed;
    PACKET(SC_MAIL_UPDATE, 18002, type, mails, removed)
};

struct ServerMailState {
    MailId id;
    MailState state{};
    FIELDS(id, state)
};

struct SC_MAIL_STATE_UPDATE {
    MailType type{};
    std::vector<ServerMailState> states;
    PACKET(SC_MAIL_STATE_UPDATE, 18003, type, states)
};

struct CS_MAIL_READ {
    MailType type{};
    MailId id;
    PACKET(CS_MAIL_READ, 18004, type, id)
};

/// Takes the items of a mail, or of every mail.
struct CS_MAIL_EXTRACT {
    MailType type{};
    /// "0" for every mail.
    MailId id;
    PACKET(CS_MAIL_EXTRACT, 18005, type, id)
};

struct CS_MAIL_DELETE {
    MailType type{};
    std::vector<MailId> ids;
    PACKET(CS_MAIL_DELETE, 18006, type, ids)
};
