#pragma once

#include "core/mvc/BaseController.h"

class DorAduzeModel;

/// The entry point of the Doraduze war.
class DorAduzeController : public Controller<DorAduzeController, DorAduzeModel> {
public:
    void openDorAduzeView();
};
