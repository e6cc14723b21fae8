#pragma once

#include "core/mvc/BaseController.h"

class ArtifactModel;

/// The entry point of artifacts.
class ArtifactController : public Controller<ArtifactController, ArtifactModel> {
public:
    void openArtifactView();
    void onOpenSmeltView();
    void openArtifactMagicView();

    void onOpenArtifactMagicTipsView(int magicId, bool isShowBtn = false, const Callback<>& onUse = {});
};
