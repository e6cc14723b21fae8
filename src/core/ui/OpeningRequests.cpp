#include "core/ui/OpeningRequests.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/net/Network.h"
#include "platform/net/Codec.h"

void OpeningRequests::record(UIName screen, const std::function<void()>& opening) {
    Requests requests = collect(opening);
    std::erase_if(_openings,
                  [&](const Opening& each) { return each.screen == screen || !Game().UI.getIsOpenUI(each.screen); });
    if (!requests.empty()) _openings.push_back({screen, std::move(requests)});
}

OpeningRequests::Requests OpeningRequests::collect(const std::function<void()>& step) {
    Requests requests;
    struct Collecting {
        Requests*& current;
        Requests* outer;
        ~Collecting() { current = outer; }
    } const collecting{_collected, std::exchange(_collected, &requests)};
    step();
    return requests;
}

void OpeningRequests::note(const TypeInfo& type, const void* packet) {
    const auto copy = [&] {
        const std::shared_ptr<void> request = type.create();
        wire::decodeBody(wire::bodyOf(wire::encodeFrame(type, packet)), type, request.get());
        return request;
    };
    if (_collected) return _collected->push_back({&type, copy()});
    for (Opening& opening : _openings | std::views::reverse)
        if (Request* former = findBy(opening.requests, &Request::type, &type)) {
            former->packet = copy();
            return;
        }
}

void OpeningRequests::askAgain() {
    collect([this] {
        for (const auto& [screen, requests] : _openings)
            if (Game().UI.getIsOpenUI(screen))
                for (const auto& [type, packet] : requests) Network::get().sendMsg(*type, packet.get());
    });
}
