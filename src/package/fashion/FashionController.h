#pragma once

#include "core/mvc/BaseController.h"

class FashionModel;

/// The entry point of hero skins and skill skins.
class FashionController : public Controller<FashionController, FashionModel> {
public:
    void openFashionView(int heroTid, bool isPreview = false);
};
