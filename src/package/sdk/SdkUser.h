#pragma once

#include <optional>
#include <string>

struct SdkPayment {
    std::string orderId;
    std::string itemId;
    double amount = 0;
    std::string notifyUrl, ext;
    std::string partyName = "0", vip = "0", balance = "0", currency = "0";
    std::optional<std::string> power;
};

/// The account and payment services of the publisher's SDK. The SDK's answers come back as callbacks, which carry the
/// login on, go back to the login screen or open the pay-success screen.
namespace SdkUser {

void init();

void login();
/// Tells the SDK the token of our own web login.
void loginRsp(const std::string& uid, const std::string& token);
void switchAccount();
void payGoods(const SdkPayment& payment);
/// The SDK's own quit dialog, if it has one.
void quit();
void showRealNamePage();
void fetchRealNameStatus();

void notifyCreateRole();
void notifyEnterGame();
void notifyLevelChange(int level);

/// The server's id as the publisher knows it: players from before the ids grew are reported under the short form.
int getServerId();

}  // namespace SdkUser
