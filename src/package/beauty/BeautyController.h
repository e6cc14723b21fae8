#pragma once

#include "core/mvc/BaseController.h"

class BeautyModel;
class BeautyVo;

/// The entry point of beauties.
class BeautyController : public Controller<BeautyController, BeautyModel> {
public:
    void openView();
    void openVisitView();

    void openMainView(const Ref<BeautyVo>& beauty);
};
