#pragma once

#include "core/mvc/BaseController.h"

class MailModel;

/// The entry point of mail.
class MailController : public Controller<MailController, MailModel> {
private:
    void addAllGlobalEventHandler() override;
};
