#include "core/mvc/ModuleDefine.h"
#include "package/mail/MailController.h"
#include "package/mail/model/MailModel.h"

void registerMailFeature(ModuleDefine& modules) {
    modules.addController<MailController>(ModuleID::Mail);
}
