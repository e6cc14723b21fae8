#include "core/mvc/ModuleDefine.h"
#include "package/mail/MailController.h"
#include "package/mail/model/MailModel.h"
#include "package/mail/view/MailContentView.h"
#include "package/mail/view/MailView.h"

void registerMailFeature(ModuleDefine& modules) {
    auto mail = modules.addController<MailController>(ModuleID::Mail);
    mail.addScreen(UI::MailView);
    mail.addPages(UI::MailListView, UI::MailNoticeView);
    mail.addScreen(UI::MailContentView, {.touchClose = true});
}
