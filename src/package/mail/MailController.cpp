#include "package/mail/MailController.h"

#include "core/NotBuilt.h"
#include "package/mail/MailEvents.h"

void MailController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MAIL_OPEN_VIEW, [] { notBuiltOpener("mail"); });
}
