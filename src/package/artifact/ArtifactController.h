#pragma once

#include "core/mvc/BaseController.h"

class ArtifactModel;
struct TeamCompanionChoice;

/// The entry point of artifacts.
class ArtifactController : public Controller<ArtifactController, ArtifactModel> {
public:
    void openArtifactView();
    void onOpenSmeltView();
    void openArtifactMagicView();

    void onOpenArtifactMagicTipsView(int magicId, bool isShowBtn = false, const Callback<>& onUse = {});

    /// `onChosen` gets the artifact, or 0 to take it off.
    void openArtifactWearsView(int currentId, const Callback<void(int)>& onChosen);
    void openArtifactWearsView2(const TeamCompanionChoice& choice);
    bool isShowArtifactRed() const;
};
