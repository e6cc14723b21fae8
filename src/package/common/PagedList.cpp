/*
 * Counts the pages of a list that are held, wanted and on their way. Rows raise the goal through
 * `want`, `askForMissing` requests the next page until the goal is reached, and `take` checks an
 * answer before the counts move.
 */
#include "package/common/PagedList.h"

#include "base/Clock.h"
#include "base/Log.h"
#include "package/login/LoginEvents.h"

void PageLoader::begin(int held, int total) {
    _held = pagesOf(held);
    _total = std::max(held, total);
    // Without a single row there is nothing more to come, whatever the server counts.
    _wanted = 0;
    if (held == 0) _total = 0;
}

bool PageLoader::take(int page, int rows, int held, int total) {
    if (page != 0 && page != _asked) return false;
    // `begin` or `shrink` may have changed the held pages since the request, and then the answer
    // no longer follows on them.
    if (std::exchange(_asked, 0) != _held + 1) {
        askForMissing();
        return false;
    }
    _held = pagesOf(held);
    // An empty page marks the end, so the total drops to what is held and the asking stops.
    _total = rows == 0 ? held : std::max(held, total);
    return true;
}

void PageLoader::shrink(int held) {
    _total = std::max(held, _total - 1);
    // With 20 rows a page, 40 held rows that become 39 of 99 leave one full page, so page 2 is
    // fetched again.
    _held = held < _total ? held / _pageSize : pagesOf(held);
    _wanted = std::max(_wanted, pagesOf(held));
}

void PageLoader::want(int row) {
    // With 20 rows a page, row 8 still gives page 1 and row 9 gives page 2.
    const int page = (row + 1 + _pageSize / 2) / _pageSize + 1;
    _wanted = std::max(_wanted, std::min(page, pagesOf(_total)));
    askForMissing();
}

void PageLoader::askAgainAfterLostLinks() {
    addGlobalEventHandler(Event::RECONNECTED, [this] {
        _asked = 0;
        askForMissing();
    });
}

void PageLoader::askForMissing() {
    const double now = Clock::get().elapsed();
    if (_held >= std::min(_wanted, pagesOf(_total)) || (_asked != 0 && now - _askedAt < kPatience)) return;
    _asked = _held + 1;
    _askedAt = now;
    logInfo("req page = {}", _asked);
    _request(_asked);
}
