#pragma once

#include "core/mvc/BaseController.h"

class OrnamentModel;

enum class OrnamentTab { Head = 1, NewHead, HeadFrame, Figure, Title };

/// The entry point of heads, frames, figures and titles.
class OrnamentController : public Controller<OrnamentController, OrnamentModel> {
public:
    void openOrnamentView(OrnamentTab tab = OrnamentTab::Head);
};
