#pragma once

#include "platform/device/NativeBridge.h"

namespace standin {

/// A phone's native side, for Android or iOS. Its SDK logs in at once, and a switch of account logs out.
class PhoneSdk : public NativeBridge {
public:
    struct Call {
        std::string className, method;
        /// Android: the list of arguments. iOS: their dictionary.
        Json arguments;
    };

    explicit PhoneSdk(TargetPlatform platform = TargetPlatform::Android);

    Result callStaticMethod(std::string_view classPath, std::string_view method, const Json::Array& arguments,
                            std::string_view signature) override;
    Result callClassMethod(std::string_view className, std::string_view method, const Json& arguments) override;

    /// Calls one of the client's account callbacks: "login", "switch", "pay", "logout" or "real".
    void callBack(std::string_view name, const Json& payload);
    /// The arguments of each call of that method, oldest first.
    std::vector<Json> callsOf(std::string_view method) const;

    /// Who the next login is. A switch of account changes between the veteran and a new player.
    std::string account = "veteran";
    bool answersLogin = true;
    Json info, device;
    bool hasNetwork = true, hasWifi = true;
    std::vector<Call> calls;

private:
    Result serve(std::string_view className, std::string_view method, const Json& arguments);
    /// Takes the money at once, and has the publisher report the order as paid.
    void pay(const Json& arguments);
    bool isAndroid() const { return getTargetPlatform() == TargetPlatform::Android; }
    /// A record as this platform hands it over.
    Json encode(const Json& record) const { return isAndroid() ? Json(record.dump()) : record; }

    Json _handles;
};

}  // namespace standin
