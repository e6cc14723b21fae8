#pragma once

#include <cstdint>
#include <filesystem>
#include <string>

/// What the computer that we really run on offers.
namespace device {

/// The application's own folder below the user's data directory. It may not exist yet.
std::filesystem::path userDataFolder(std::string_view application);
std::filesystem::path executableFolder();
/// The process's resident memory, in bytes.
std::int64_t getUsedMemory();
/// The bytes that are allocated on the heap; 0 under a sanitizer, which has an allocator of its own.
std::int64_t getHeapInUse();
/// Hands memory that was freed, and is kept for what comes next, back to the system. Takes some ten milliseconds.
void returnFreedMemory();

/// Without a window there is no clipboard: setting fails and it reads as empty.
bool setClipboard(const std::string& text);
std::string getClipboard();
/// A message box for whoever started the program from a menu; a terminal has the log already. Waits for its button.
void showFatalError(const std::string& title, std::string text);
/// Hands an http or https address to the browser, never through a shell. Anything else is refused.
bool openUrl(const std::string& url);

}  // namespace device
