/*
 * Keeps a mailbox per session, with a list of mails for each type, and tells the client of each
 * change to it. The list from the data is copied when its type has no entry yet; from then on the
 * stored one is sent in its place, so reading, taking and deleting last. Other features add mails
 * through sendMail.
 */
#include "standin/features/Mail.h"

#include "base/Ranges.h"
#include "package/mail/MailProtocol.h"
#include "package/props/ItemLists.h"
#include "standin/Session.h"
#include "standin/features/Bag.h"
#include "standin/features/Times.h"

// The mails of data/mail.json, as the player leaves them, and those of other features. Their items go to the bag.

namespace standin {
namespace {

struct Mailbox {
    std::map<MailType, std::vector<ServerMail>> mails;
    /// Above the ids of the data file.
    int nextId = 1000;
};

std::vector<ServerMail>& mailsOf(Session& session, MailType type) {
    return session.state<Mailbox>().mails[type];
}

void readMail(Session& session, const CS_MAIL_READ& request) {
    ServerMail* mail = findBy(mailsOf(session, request.type), &ServerMail::id, request.id);
    // Only an unread mail changes, so one whose items were taken does not fall back to Read.
    if (!mail || mail->state != MailState::Unread) return;
    mail->state = MailState::Read;
    session.send(SC_MAIL_STATE_UPDATE{request.type, {{mail->id, mail->state}}});
}

void takeItems(Session& session, const CS_MAIL_EXTRACT& request) {
    ItemCounts items;
    SC_MAIL_STATE_UPDATE update{request.type};
    for (ServerMail& mail : mailsOf(session, request.type)) {
        // A request without an id means all mails of the type.
        if (request.id && mail.id != request.id) continue;
        // Skipping what was already taken keeps a second request from paying the same items again.
        if (mail.attach_list.empty() || mail.state == MailState::Extracted) continue;
        mail.state = MailState::Extracted;
        update.states.push_back({mail.id, mail.state});
        addItems(items, contentsOf(mail.attach_list));
    }
    if (update.states.empty()) return;
    session.send(update);
    // The items of all mails are summed up and paid as one award.
    payAward(session, items);
}

void deleteMails(Session& session, const CS_MAIL_DELETE& request) {
    std::erase_if(mailsOf(session, request.type),
                  [&](const ServerMail& mail) { return contains(request.ids, mail.id); });
    session.send(SC_MAIL_UPDATE{.type = request.type, .removed = request.ids});
}

}  // namespace

void sendMail(Session& session, const std::string& title, const std::string& content, const ItemCounts& award) {
    // The number goes up with each mail, so that no two sent ones share an id: 1000, 1001 and so
    // on.
    const ServerMail mail{.id = MailId(std::to_string(session.state<Mailbox>().nextId++)),
                          .send_time = session.now(),
                          .expire_time = session.now() + kWeek,
                          .title = title,
                          .content_title = title,
                          .content = content,
                          .attach_list = recordsOf(award)};
    mailsOf(session, MailType::Mail).push_back(mail);
    // The same record is stored and sent, so the client can name its id in later requests.
    session.send(SC_MAIL_UPDATE{.type = MailType::Mail, .mails = {mail}});
}

void mailForPlace(Session& session, const std::string& ranking, int rank, const ItemCounts& award) {
    if (!award.empty()) sendMail(session, ranking, fmt::format("My lord, this is for your place: {}.", rank), award);
}

void registerMail(Script& script) {
    script.amend<SC_MAIL_LIST>([](Session& session, SC_MAIL_LIST& list) {
        auto& mailbox = session.state<Mailbox>().mails;
        // The data's list is taken over only once; copying it each time would undo what the player
        // has done.
        if (!mailbox.contains(list.type)) mailbox[list.type] = list.mails;
        list.mails = mailbox[list.type];
    });
    script.on<CS_MAIL_READ>(&readMail);
    script.on<CS_MAIL_EXTRACT>(&takeItems);
    script.on<CS_MAIL_DELETE>(&deleteMails);
}

}  // namespace standin
