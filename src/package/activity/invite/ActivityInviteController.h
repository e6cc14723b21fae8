#pragma once

#include "core/mvc/BaseController.h"

class ActivityInviteModel;
struct WebAnswer;

/// The entry point of what ties the game to the world around it: invite and gift codes, the gifts for a full download
/// and a verified name, and the service for players who pay.
class ActivityInviteController : public Controller<ActivityInviteController, ActivityInviteModel> {
public:
    void openDownloadGiftView();
    void openRealNameGiftView();
    void openVIPQQServiceView();

    /// Trades in what the player has typed, or says that it is empty.
    void exchangeGiftCode(const std::string& typed);
    /// Asks the web service for the customer service of paying players.
    void requestVIPQQ();

private:
    void registerSocketHandler() override;
    void onVipService(const WebAnswer& answer);
};
