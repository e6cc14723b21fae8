#pragma once

/// Once a frame: lets the socket client, web requests, downloads and the native bridge call back. Costs next to nothing
/// for those that were never used, and never throws.
void pollNetwork();
