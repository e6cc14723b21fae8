/*
 * Remembers the encoded requests that screens have sent, so that `askAgain` can send them anew for
 * those still open. `runFor` sets `_asker` for the length of a step, and `note` files each packet
 * under it. Reports made while the link is lost wait in a queue of their own, which follows the
 * requests.
 */
#include "core/ui/OpeningRequests.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "platform/net/Codec.h"

namespace {

/// The newest dialog or full-screen view.
UIName findFront() {
    for (const Ref<BaseView>& view : Game().UI.getOpenViews())
        if (Game().UI.isTopingUI(view->getName())) return view->getName();
    return {};
}

}  // namespace

void OpeningRequests::send(const Request& request) {
    const std::shared_ptr<void> packet = request.type->create();
    wire::decodeBody(wire::bodyOf(request.frame), *request.type, packet.get());
    Network::get().sendMsg(*request.type, packet.get());
}

void OpeningRequests::record(UIName screen, const std::function<void()>& opening) {
    // A screen that opens again starts with an empty record, so its old requests do not pile up;
    // those of closed screens go too.
    std::erase_if(_requests,
                  [&](const Request& each) { return each.asker == screen || !Game().UI.getIsOpenUI(each.asker); });
    runFor(screen, opening);
}

void OpeningRequests::runFor(UIName asker, const std::function<void()>& step) {
    struct Asking {
        UIName& current;
        UIName outer;
        // Gives the outer screen its name back after a nested opening, also when the step throws.
        ~Asking() { current = outer; }
    } const asking{_asker, std::exchange(_asker, asker)};
    step();
}

void OpeningRequests::note(const TypeInfo& type, const void* packet) {
    if (_asker) {
        const Request request{_asker, &type, wire::encodeFrame(type, packet)};
        // An identical request moves to the end instead of standing twice. Two of one type with
        // different contents both stay.
        std::erase(_requests, request);
        _requests.push_back(request);
    } else if (!_isLinkLost) {
        // Without an asker, only the newest record of this type gets the new contents and keeps
        // its screen and place. A type that no screen has asked for is not recorded.
        auto latestFirst = _requests | std::views::reverse;
        if (Request* former = findBy(latestFirst, &Request::type, &type))
            former->frame = wire::encodeFrame(type, packet);
    }
}

void OpeningRequests::ask(const std::function<void()>& step) {
    // An opening that is under way keeps its own name. With the link lost and no asker the step
    // runs for none, so it leaves no record.
    runFor(_asker || _isLinkLost ? _asker : findFront(), step);
}

void OpeningRequests::report(const TypeInfo& type, const void* packet) {
    if (!_isLinkLost) return act([&] { Network::get().sendMsg(type, packet); });
    // The asker stays empty, since a report is sent whichever screens are open.
    _reports.push_back({{}, &type, wire::encodeFrame(type, packet)});
}

void OpeningRequests::askAgain() {
    _isLinkLost = true;  // in the first login too, what is sent here is nothing new
    for (const Request& request : _requests)
        if (Game().UI.getIsOpenUI(request.asker)) send(request);
    _isLinkLost = false;
    for (const Request& report : std::exchange(_reports, {})) send(report);
}

void OpeningRequests::clear() {
    _requests.clear();
    _reports.clear();
}
