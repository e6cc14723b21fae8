#pragma once

#include "package/common/ResultPopup.h"
#include "package/uncommonstep/model/UncommonStepDefine.h"

/// What follows a fight of the regular season: the player's dan, before and after, and what became of the series.
class UncommonStepResultView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/uncommonStepBattleSucc.ui";
    using ResultPopup::ResultPopup;

protected:
    /// Call it after `showResult` or `setResult`.
    void showSeason(bool isWon);

private:
    void showDan(std::string_view name, int dan);
    void showChange(std::string_view name, UncommonStepDefine::DAN_RESULT_KEY before,
                    UncommonStepDefine::DAN_RESULT_KEY after, bool isWon);
    void showBars(int dan);
    /// None for a match that the series does not have.
    std::optional<Amount> findValue(UncommonStepDefine::DAN_RESULT_KEY key) const;
    int getValue(UncommonStepDefine::DAN_RESULT_KEY key) const;
};

class UncommonStepSuccView : public UncommonStepResultView {
public:
    using UncommonStepResultView::UncommonStepResultView;
    void active(const BattleResult& result);
};

class UncommonStepFailView : public UncommonStepResultView {
public:
    using UncommonStepResultView::UncommonStepResultView;
    void active(const BattleResult& result);
};
