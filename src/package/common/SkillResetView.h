#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/GetBackView.h"
#include "package/hero/model/HeroDefine.h"

/// The base of the confirmations that reset a skill of the jobs: what comes back, and an OK that takes some seconds.
class SkillResetView : public GetBackView {
public:
    using GetBackView::GetBackView;
    void active(JOB type);

protected:
    struct Terms {
        TextId title;
        /// Around the diamond's icon; the second also around the price. Both name the job last.
        TextId firstReset, reset;
        /// In diamonds. An offer at that price is the first.
        ParamId<Amount> firstPrice;
    };
    virtual Terms getTerms() const = 0;
    virtual void askForOffer(JOB type) = 0;
    virtual void reset(JOB type) = 0;

    /// The answer.
    void showOffer(Amount price, const ItemCounts& items);

private:
    void showReturned(std::string message, const ItemCounts& items);
    void wait(int secondsLeft);
    void onOk() override;

    JOB _type{};
};
