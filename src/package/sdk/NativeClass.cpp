/*
 * Runs static methods of a native class through NativeBridge and evens out the two phone
 * platforms. The general call methods pick the platform and go through android or ios, where
 * checked() turns a failed result into an error; on the desktop they do nothing or give null.
 * Records cross as JSON text on Android, which recordOf parses, and as JSON values on iOS.
 */
#include "package/sdk/NativeClass.h"

#include "package/sdk/Sdk.h"
#include "package/web/LooseJson.h"
#include "platform/device/NativeBridge.h"

namespace {

// A JNI signature: one String argument and no return value.
constexpr std::string_view kTakesText = "(Ljava/lang/String;)V";

Json checked(NativeBridge::Result result) {
    // On failure the value holds the error text, so it is read here and moved out only after
    // success.
    require(result.ok, "{}", looseText(result.value));
    return std::move(result.value);
}

}  // namespace

Json NativeClass::android(std::string_view method, std::string_view signature, const Json::Array& arguments) const {
    return checked(NativeBridge::get().callStaticMethod(androidPath, method, arguments, signature));
}

Json NativeClass::ios(std::string_view method, int position, const Json& arguments) const {
    // Places count from 1, so place 3 reads index 2. A missing or empty entry keeps the usual
    // name.
    const auto nameAt = [&](int place, std::string_view usual) {
        const std::string* replacement = replacements ? tryAt(*replacements, place - 1) : nullptr;
        return replacement && !replacement->empty() ? std::string_view(*replacement) : usual;
    };
    return checked(
        NativeBridge::get().callClassMethod(nameAt(classPosition, iosName), nameAt(position, method), arguments));
}

Json NativeClass::call(std::string_view method, int position) const {
    // The signature ()V returns nothing, so on Android this suits methods without an answer.
    return Sdk::isAndroid() ? android(method, "()V") : Sdk::isIos() ? ios(method, position) : Json();
}

Json NativeClass::callForRecord(std::string_view method, int position) const {
    return Sdk::isAndroid() ? recordOf(android(method, "()Ljava/lang/String;")) : call(method, position);
}

void NativeClass::callWithText(std::string_view method, int position, std::string_view key,
                               const std::string& text) const {
    if (Sdk::isAndroid()) android(method, kTakesText, {text});
    if (Sdk::isIos()) ios(method, position, Json().set(key, text));
}

void NativeClass::callWithRecord(std::string_view method, int position, const Json& record) const {
    if (Sdk::isAndroid()) android(method, kTakesText, {record.dump()});
    if (Sdk::isIos()) ios(method, position, record);
}

Json NativeClass::callback(Callback<void(const Json&)> handler) {
    return NativeBridge::get().registerCallback(std::move(handler));
}

Json NativeClass::recordOf(const Json& answer) {
    // An answer that is no text passes through unchanged, null included. Text must hold an object:
    // an array such as [1] throws.
    if (!answer.isText()) return answer;
    // The parser's own message would quote the text, which may hold a token.
    std::optional<Json> record = Json::tryParse(answer.asText());
    require(record && record->isObject(), "the SDK's answer is no JSON object");
    return std::move(*record);
}
