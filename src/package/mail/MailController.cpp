#include "package/mail/MailController.h"

#include "core/GameMode.h"
#include "package/mail/MailEvents.h"
#include "package/mail/MailScreens.h"
#include "package/mail/model/MailModel.h"

void MailController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MAIL_OPEN_VIEW, [] { Game().UI.openUI(UI::MailView); });
    addGlobalEventHandler(Event::MAIL_OPEN_CONTENT_VIEW,
                          [](const Ref<MailVo>& mail) { Game().UI.openUI(UI::MailContentView, mail); });
}

void MailController::registerSocketHandler() {
    handle<SC_MAIL_LIST>([this](const SC_MAIL_LIST& packet) { getModel().parseMailList(packet.type, packet.mails); });
    handle<SC_MAIL_UPDATE>([this](const SC_MAIL_UPDATE& packet) { getModel().parseMailUpdate(packet); });
    handle<SC_MAIL_STATE_UPDATE>(
        [this](const SC_MAIL_STATE_UPDATE& packet) { getModel().parseMailStateUpdate(packet.type, packet.states); });
}

void MailController::reqMailRead(MailType type, const MailId& id) {
    sendMsg(CS_MAIL_READ{type, id});
}

void MailController::reqMailExtract(MailType type, const MailId& id) {
    sendMsg(CS_MAIL_EXTRACT{type, id});
}

void MailController::reqMailExtractAll(MailType type) {
    sendMsg(CS_MAIL_EXTRACT{type, MailId("0")});
}

void MailController::reqMailDelete(MailType type, const std::vector<MailId>& ids) {
    sendMsg(CS_MAIL_DELETE{type, ids});
}
