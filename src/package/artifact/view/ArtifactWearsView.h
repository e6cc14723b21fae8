#pragma once

#include "package/formation/view/CompanionPickerView.h"

class ArtifactVo;

/// Chooses the artifact of a line-up.
class ArtifactWearsView : public CompanionPickerView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactWears.ui";
    using CompanionPickerView::CompanionPickerView;
    void active(const TeamCompanionChoice& choice);

private:
    void refreshItem(Widget& row, int artifactId);
    std::string getTeamMark(int number) const override;
    std::string getMoveQuestion() const override;
};

/// The same for one of several teams. Those of the fair contest may take any artifact, at the levels of the player's
/// dan.
class ArtifactWearsView2 : public ArtifactWearsView {
public:
    using ArtifactWearsView::ArtifactWearsView;
};
