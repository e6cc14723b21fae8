#include "core/mvc/ModuleDefine.h"
#include "package/mail/MailController.h"

void registerMailFeature(ModuleDefine& modules) {
    modules.addController<MailController>(ModuleID::Mail);
}
