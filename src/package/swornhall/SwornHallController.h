#pragma once

#include "core/mvc/BaseController.h"
#include "package/swornhall/model/SwornHallDefine.h"

class SwornHallModel;

/// The entry point of the sworn hall.
class SwornHallController : public Controller<SwornHallController, SwornHallModel> {
public:
    void openSwornView(SwornHallPage page = SwornHallPage::Sowrn);

    bool checkRedDot() const;
    bool checkScienceUpgrade() const;
};
