#include "package/common/KnownRows.h"

// The headers of the records ask the client, who is not part of these programs.

/// The sample world sends only what it knows.
bool isKnownItem(int) {
    return true;
}
