#pragma once

#include "base/Callback.h"
#include "base/Json.h"

/// One class of the phone's native side, under its Android and iOS names. A call that fails throws the bridge's error.
struct NativeClass {
    std::string_view androidPath, iosName;
    /// The setting that may replace the iOS names, and the position of the class's own name in it.
    const std::vector<std::string>* replacements = nullptr;
    int classPosition = 0;

    Json android(std::string_view method, std::string_view signature, const Json::Array& arguments = {}) const;
    /// `position` is the method's place, from 1, among the replacements.
    Json ios(std::string_view method, int position = 0, const Json& arguments = {}) const;

    /// On the phone that we run on; the desktop makes no call and gives null.
    Json call(std::string_view method, int position = 0) const;
    /// For a method that answers with a record: a JSON text on Android.
    Json callForRecord(std::string_view method, int position) const;
    /// One text: on iOS the value of `key`.
    void callWithText(std::string_view method, int position, std::string_view key, const std::string& text) const;
    /// A record: a JSON text on Android.
    void callWithRecord(std::string_view method, int position, const Json& record) const;

    /// The handle under which the native side calls `handler`.
    static Json callback(Callback<void(const Json&)> handler);
    /// What a callback or a method handed over as a record.
    static Json recordOf(const Json& answer);
};
