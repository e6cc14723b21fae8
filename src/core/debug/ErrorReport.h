#pragma once

#include <string>
#include <string_view>

class StackTrace;

/// The global error handler: logs the error with its trace, shows it in debug builds and offers it for upload.
void handleGlobalError(std::string_view message, const StackTrace& trace);

/// Ends the client because a file that it cannot do without is missing or damaged, and tells the player so.
void endForDamage(std::string_view fault);

/// Notes a milestone of login or update, with the time of day.
void addLogMsg(std::string_view text);
/// All milestones of this run, joined by "<br/>".
const std::string& logDebugMsg();
