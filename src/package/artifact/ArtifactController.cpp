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
