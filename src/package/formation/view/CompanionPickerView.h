#pragma once

#include "core/mvc/BaseView.h"
#include "package/formation/TeamCompanionChoice.h"

/// The base of the screens that choose an artifact or a beauty for a line-up. Their lists have rows of
/// "ui/companionRow.ui"; the screen fills in who a row shows, and this class what the player can do with it:
///
///     void ArtifactWearsView::active(const TeamCompanionChoice& choice) {
///         startChoice(choice);
///         find<List>("pgv1")->setItems(artifacts, [this](Widget& row, const Ref<ArtifactVo>& artifact) {
///             row.find<Label>("lab_name")->setText(artifact->getName());
///             showChoice(row, artifact->getId(), artifact->isActive());
///         });
///     }
class CompanionPickerView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void startChoice(const TeamCompanionChoice& choice) { _choice = choice; }
    const TeamCompanionChoice& getChoice() const { return _choice; }
    /// A locked one cannot be chosen.
    void showChoice(Widget& row, int id, bool isUsable);

    /// The mark of a companion that serves in a team; teams count from 1.
    virtual std::string getTeamMark(int number) const = 0;
    /// Asks whether to take it from there.
    virtual std::string getMoveQuestion() const = 0;

private:
    void choose(int id);
    void finish(int id, std::optional<Formation_Type> takenFrom = {});

    TeamCompanionChoice _choice;
};
