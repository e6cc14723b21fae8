#pragma once

#include "base/Callback.h"
#include "base/Context.h"
#include "base/Json.h"

enum class TargetPlatform { Desktop, Android, Ios };

/// The way to a phone's native classes. This base is the desktop's: it has none, so every call fails. A phone build, or
/// a stand-in for one, derives from it and is provided in its place.
class NativeBridge : public LazyService<NativeBridge> {
public:
    struct Result {
        bool ok = false;
        /// What the method returned, or the error text.
        Json value;
    };
    /// Android answers with one text, iOS with one dictionary.
    using Answer = Callback<void(const Json&)>;

    explicit NativeBridge(TargetPlatform platform = TargetPlatform::Desktop) : _platform(platform) {}
    virtual ~NativeBridge() = default;

    TargetPlatform getTargetPlatform() const { return _platform; }

    /// Android: a static method, with its JNI signature.
    virtual Result callStaticMethod(std::string_view classPath, std::string_view method, const Json::Array& arguments,
                                    std::string_view signature);
    /// iOS: a class method, with a dictionary of arguments or null.
    virtual Result callClassMethod(std::string_view className, std::string_view method, const Json& arguments);

    /// The handle under which a callback travels as an argument. The native side may answer any number of times.
    int registerCallback(Answer callback);
    /// For the native side, on the game thread. The callback runs in the next `poll`, never inside the call.
    void answer(int handle, Json value) { _answers.emplace_back(handle, std::move(value)); }
    void poll();

private:
    TargetPlatform _platform;
    std::map<int, Answer> _callbacks;
    std::vector<std::pair<int, Json>> _answers;
    int _lastHandle = 0;
};
