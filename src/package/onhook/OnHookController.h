#pragma once

#include "core/mvc/BaseController.h"

class OnHookModel;

/// The entry point of story stages and idle income.
class OnHookController : public Controller<OnHookController, OnHookModel> {
public:
    bool isOnHookViewOpen() const;
    void closeOnHookView();
    /// The top bar on its own, over a story battle.
    void openOnHookTopView();
    void closeOnHookTopView();
};
