#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/props/PropsDefine.h"

struct SevenLoginDay;

class ActivitySignInModel : public BaseModel {
public:
    void updateSevenLogin(std::vector<SevenLoginDay> days);

    /// By day, from 1.
    const std::map<int, ITEM_AWARD_STATE>& getLoginGiftInfo() const { return _sevenDayLogin; }
    /// `NotGet` for a day that was never reported.
    ITEM_AWARD_STATE getSevenDayAwardState(int day) const;
    bool isLoginGift() const;
    bool hasFirstDayAward() const;
    /// The place of the last day that the player has reached among those last reported; 0 for none.
    int getCurGiftIndex() const { return _maxGiftId; }

    /// Whether the first page of the welfare hall, the sign-in, has something to claim.
    bool hasSingAward() const;

private:
    std::map<int, ITEM_AWARD_STATE> _sevenDayLogin;
    int _maxGiftId = 0;
};
