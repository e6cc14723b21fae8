#pragma once

#include "core/mvc/BaseController.h"

class WarActivityModel;

/// Hears when the timed wars, such as the sky ladder, begin and end.
class WarActivityController : public Controller<WarActivityController, WarActivityModel> {
    void registerSocketHandler() override;
};
