#pragma once

/// Shows the counts of actions and nodes and the memory in use, in a corner; for the setting `Debug`.
void showMemoryReadout();
