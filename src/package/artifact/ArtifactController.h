#pragma once

#include "core/mvc/BaseController.h"

class ArtifactModel;
struct BagChange;
struct TeamCompanionChoice;
struct SC_ACTIVE_ARTIFACT;
struct SC_ARTIFACT_FUSION;
struct SC_ARTIFACT_INFO;
struct SC_ARTIFACT_MAGIC_ACTIVE;
struct SC_UPDATE_ARTIFACT;
struct SC_UPDATE_MAGIC;
struct SC_UPDATE_MAGIC_TASK;
struct SC_UPDATE_TASK;
struct SC_UP_LV;

/// The entry point of artifacts.
class ArtifactController : public Controller<ArtifactController, ArtifactModel> {
public:
    /// Without an id, on the artifact that the player is working on.
    void openArtifactView(std::optional<int> artifactId = {});
    void clsoeArtifactView();
    void openArtifactListView();
    void openArtifactTipsView(int artifactId);
    void openArtifactTraceView(int artifactId);
    /// For an artifact, or just to look.
    void openArtifactMagicView(std::optional<int> artifactId = {});
    void onOpenArtifactMagicTipsView(int magicId, bool isShowBtn = false, const Callback<>& onUse = {});
    void onOpenArtifactMagicAwardView(int magicId);
    void onOpenSmeltView();

    /// `onChosen` gets the artifact, or 0 to take it off.
    void openArtifactWearsView(int currentId, const Callback<void(int)>& onChosen);
    void openArtifactWearsView2(const TeamCompanionChoice& choice);

    bool isShowArtifactRed() const;

    void reqGetAward(int artifactId, int taskId);
    /// One attempt.
    void reqUpLv();
    void reqUpSKill(int artifactId);
    void reqRefine();
    void reqRecast(int value);
    void reqInlaySeal(Amount count);
    void reqGetMagicAward(int magicId, int taskId);
    /// Exchanges artifact spirit for the form.
    void reqActivityMagic(int magicId);
    /// Form 0 takes off what the artifact wears.
    void reqArtifactMagic(int artifactId, int magicId);
    void reqArtifactMagicUpLv(int magicId);
    void reqArtifactMagicSmelt(int materialTid, Amount count);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;

    void onBagUpdate(const BagChange& change);
    void onSCArtifactInfo(const SC_ARTIFACT_INFO& packet);
    void onSCUpdateArtifact(const SC_UPDATE_ARTIFACT& packet);
    void onSCUpdateTask(const SC_UPDATE_TASK& packet);
    void onSCActiveArtifact(const SC_ACTIVE_ARTIFACT& packet);
    void onSCUpLv(const SC_UP_LV& packet);
    void onSCUpdateMagic(const SC_UPDATE_MAGIC& packet);
    void onSCUpdateMagicTask(const SC_UPDATE_MAGIC_TASK& packet);
    void onSCArtifactFusion(const SC_ARTIFACT_FUSION& packet);
    void onSCArtifactMagicActive(const SC_ARTIFACT_MAGIC_ACTIVE& packet);
};
