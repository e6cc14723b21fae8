#pragma once

#include "core/mvc/BaseController.h"
#include "package/swornhall/model/SwornHallDefine.h"

/// The entry point of the sworn hall.
class SwornHallController : public Controller<SwornHallController> {
public:
    void openSwornView(SwornHallPage page = SwornHallPage::Sowrn);
};
