#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of ranked seasons.
class UncommonStepModel : public BaseModel {
public:
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;

    bool isKingUncommonFinalClose() const;
    /// Whether the task guide lists the king days.
    bool isShowTask() const;

    /// Each has its own reason for a red dot: a challenge or an award, the king season, or a task of the experience.
    bool isShowUncommonStepRed() const;
    bool isShowKingUncommonRed() const;
    bool isShowUncommonExperienceRed() const;

    /// The next opening is from the cross-server menu, and begins with the page of the running stage.
    void setOpenWay(bool isFromMenu);
};
