#include "core/mvc/ModuleDefine.h"
#include "package/video/VideoController.h"
#include "package/video/model/VideoModel.h"

void registerVideoFeature(ModuleDefine& modules) {
    modules.addController<VideoController>(ModuleID::Video);
}
