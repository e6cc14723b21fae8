/*
 * Declares two dialogs about beauties. One opens without arguments; the other receives the
 * companion choice of a line-up, works on top of the shared picker, and gives it the team mark and
 * the move question through overrides.
 */
#pragma once

#include "package/common/CostSlot.h"
#include "package/formation/view/CompanionPickerView.h"

class BeautyVo;

/// Hires a beauty for diamonds.
class BeautyContractView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_contract.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};

/// Chooses the beauty who helps a line-up.
class BeautyChangeView : public CompanionPickerView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_change.ui";
    using CompanionPickerView::CompanionPickerView;
    void active(const TeamCompanionChoice& choice);

private:
    void fill(Widget& row, int beautyId);
    std::string getTeamMark(int number) const override;
    std::string getMoveQuestion() const override;
};
