#pragma once

#include "core/mvc/BaseController.h"

class ActivitySignInModel;
struct SC_SEVEN_LOGIN;

/// The entry point of the gifts for coming back: the seven-day login, and the calendar of the welfare hall.
class ActivitySignInController : public Controller<ActivitySignInController, ActivitySignInModel> {
public:
    void openLoginSevenDay();
    /// What the main screen's icon says of the gift that the player has reached; empty for none.
    std::string getSevenLoginGift() const;

    void reqSevenLoginAward(int day);
    void reqSevenLoginForeshow();

private:
    void registerSocketHandler() override;
    void onSCSevenLogin(const SC_SEVEN_LOGIN& packet);
};
