#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/Context.h"
#include "base/Fields.h"
#include "core/net/Network.h"
#include "core/ui/Screen.h"

/// What the client sends once a lost link is back. What the open screens have asked for is asked again, in the same
/// order: the answers may be out of date, or were lost with the link. Reports that found no link follow.
class OpeningRequests : public LazyService<OpeningRequests> {
public:
    /// Runs the opening of a screen, which only asks. A page that it opens has a record of its own.
    void record(UIName screen, const std::function<void()>& opening);
    /// Hears of each request that is sent. A later one of a kind that an opening has sent takes the place of the
    /// earlier: the player may have turned to another tab.
    void note(const TypeInfo& type, const void* packet);
    /// Runs another step that only asks, for the screen in front: the turn to a tab, say.
    void ask(const std::function<void()>& step);
    /// Runs what may do more than ask, such as the closing of a screen, also while another opens: nothing that it sends
    /// is sent again.
    void act(const std::function<void()>& step) { runFor({}, step); }
    /// For `sendReport`.
    void report(const TypeInfo& type, const void* packet);

    void onLinkLost() { _isLinkLost = true; }
    /// The player's data is complete.
    void askAgain();
    /// The player has gone back to the login screen.
    void clear();

private:
    struct Request {
        UIName asker;
        const TypeInfo* type;
        std::string frame;
        bool operator==(const Request&) const = default;
    };

    void runFor(UIName asker, const std::function<void()>& step);
    static void send(const Request& request);

    /// The latest last.
    std::vector<Request> _requests, _reports;
    /// The screen for which requests are being sent.
    UIName _asker;
    /// Until the player's data is complete again. What is sent meanwhile belongs to the login.
    bool _isLinkLost = false;
};

/// Sends a request that only asks, and whose answer fills the screen in front. Whoever sends it need not care for a
/// lost link: while that screen is open, it is asked again.
template <Packet T>
void sendQuery(const T& packet) {
    OpeningRequests::get().ask([&] { Network::get().sendMsg(packet); });
}

/// Sends what the player would lose if the server never heard of it. Without a link it waits for the next.
template <Packet T>
void sendReport(const T& packet) {
    OpeningRequests::get().report(typeOf<T>(), &packet);
}
