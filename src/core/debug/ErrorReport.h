#pragma once

#include <string>
#include <string_view>

class StackTrace;

/// Logs the message and its trace. In a client that draws every frame the message comes at once and the trace some
/// frames later, since no frame may wait for it.
void logErrorWithTrace(std::string_view message, const StackTrace& trace);

/// The global error handler does so, and then shows the error, if `Debug` is set, and offers it for upload.
void handleGlobalError(std::string_view message, const StackTrace& trace);

/// Ends the client because a file that it cannot do without is missing or damaged, and tells the player so.
void endForDamage(std::string_view fault);

/// Notes a milestone of login or update, with the time of day.
void addLogMsg(std::string_view text);
/// All milestones of this run, joined by "<br/>".
const std::string& logDebugMsg();
