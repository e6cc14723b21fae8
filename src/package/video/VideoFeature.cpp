#include "core/mvc/ModuleDefine.h"
#include "package/video/VideoController.h"

void registerVideoFeature(ModuleDefine& modules) {
    modules.addController<VideoController>(ModuleID::Video);
}
