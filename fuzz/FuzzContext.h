#pragma once

#include "base/Log.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "support/SourceRoot.h"

/// The engine over the sample content, with no display and a silent log: most pictures will be missing.
struct FuzzContext : Context {
    FuzzContext() {
        emplace<Logger>().sink = [](LogLevel, std::string_view) {};
        emplace<FileUtils>(sourceRoot() / "content", sourceRoot() / "build/fuzz/writable");
        emplace<Director>();
    }
};
