#pragma once

#include <string_view>

/// Whether the client may send that request without a tap, or as it opens a screen: it asks for something, logs in, or
/// reports what has been seen. Whatever spends, claims or fights is not harmless.
bool isHarmless(std::string_view request);
