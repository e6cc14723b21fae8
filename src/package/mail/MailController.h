#pragma once

#include "core/mvc/BaseController.h"
#include "package/mail/MailProtocol.h"

class MailModel;

/// The entry point of mail.
class MailController : public Controller<MailController, MailModel> {
public:
    void reqMailRead(MailType type, const MailId& id);
    void reqMailExtract(MailType type, const MailId& id);
    void reqMailExtractAll(MailType type);
    void reqMailDelete(MailType type, const std::vector<MailId>& ids);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
};
