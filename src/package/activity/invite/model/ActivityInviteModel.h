#pragma once

#include <optional>

#include "core/mvc/BaseModel.h"

/// The customer service for players who have paid enough.
struct VipService {
    /// An account to write to, and a page to open; either may be missing.
    std::optional<std::string> qq_customer, url;
    /// What a player must have paid in all; without it the service is offered to nobody.
    std::optional<double> money;
};

class ActivityInviteModel : public BaseModel {
public:
    /// 0 while the gift can be taken.
    void setDownloadGiftState(int state);
    bool isDownloadGiftOpen() const { return _downloadGiftState == 0; }

    void setVIPQQData(VipService service) { _vipService = std::move(service); }
    /// Without contact or page until the web service has answered.
    const VipService& getVIPQQData() const { return _vipService; }
    bool isVIPQQOpen() const;

private:
    int _downloadGiftState = 0;
    VipService _vipService;
};
