#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "base/Context.h"
#include "core/ui/Screen.h"

struct TypeInfo;

/// What the open screens have asked the server for, each as it opened. After a lost link the same is asked again: the
/// answers may be out of date, or were lost with the link.
class OpeningRequests : public LazyService<OpeningRequests> {
public:
    /// Runs the opening of a screen. A page that it opens has a record of its own.
    void record(UIName screen, const std::function<void()>& opening);
    /// Hears of each request that is sent. A later one of the same kind takes the place of the earlier: the player may
    /// have turned to another tab.
    void note(const TypeInfo& type, const void* packet);
    void askAgain();

private:
    struct Request {
        const TypeInfo* type;
        std::shared_ptr<void> packet;
    };
    using Requests = std::vector<Request>;
    struct Opening {
        UIName screen;
        Requests requests;
    };

    Requests collect(const std::function<void()>& step);

    /// The latest last.
    std::vector<Opening> _openings;
    Requests* _collected = nullptr;
};
