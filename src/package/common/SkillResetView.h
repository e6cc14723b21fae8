#pragma once

#include "package/common/GetBackView.h"

/// The base of the confirmations that reset a skill of the jobs: what comes back, and an OK that takes some seconds.
class SkillResetView : public GetBackView {
public:
    using GetBackView::GetBackView;

protected:
    /// On opening: nothing comes back yet, and OK counts down.
    void startWait(std::string title);
    /// The server's offer.
    void showOffer(std::string message, const ItemCounts& items);

private:
    void wait(int secondsLeft);

    std::string _title;
};
