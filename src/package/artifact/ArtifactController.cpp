#include "package/artifact/ArtifactController.h"

#include "core/NotBuilt.h"

void ArtifactController::openArtifactView() {
    notBuiltOpener("artifact");
}

void ArtifactController::onOpenSmeltView() {
    notBuiltOpener("artifact");
}

void ArtifactController::openArtifactMagicView() {
    notBuiltOpener("artifact");
}

void ArtifactController::onOpenArtifactMagicTipsView(int, bool, const Callback<>&) {
    notBuiltOpener("artifact");
}

void ArtifactController::openArtifactWearsView(int, const Callback<void(int)>&) {
    notBuiltOpener("artifact");
}

void ArtifactController::openArtifactWearsView2(const TeamCompanionChoice&) {
    notBuiltOpener("artifact");
}

bool ArtifactController::isShowArtifactRed() const {
    return notBuilt<bool>("artifact");
}
