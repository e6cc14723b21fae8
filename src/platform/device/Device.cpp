/*
 * Offers services of the Linux desktop: folders, memory figures, clipboard, message box and
 * browser. Memory and the program's location come from /proc and the C library, the rest from SDL.
 * The functions share no state of their own, but the clipboard ones need SDL's video part to have
 * been started.
 */
#include "platform/device/Device.h"

#include <fstream>

#include <SDL.h>
#include <malloc.h>
#include <unistd.h>

#include "base/Error.h"

namespace fs = std::filesystem;

// NOLINTBEGIN(concurrency-mt-unsafe): reading the environment is safe while no thread changes it
fs::path device::userDataFolder(std::string_view application) {
    // A relative XDG_DATA_HOME is ignored, as the XDG rules demand. With "/data" and "game" the
    // result is /data/game; with only HOME=/home/u it is /home/u/.local/share/game.
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && fs::path(data).is_absolute())
        return fs::path(data) / application;
    const char* home = std::getenv("HOME");
    require(home && *home, "neither XDG_DATA_HOME nor HOME is set");
    return fs::path(home) / ".local/share" / application;
}
// NOLINTEND(concurrency-mt-unsafe)

fs::path device::executableFolder() {
    // The kernel's link names the running binary, so the result does not depend on the working
    // directory.
    return fs::read_symlink("/proc/self/exe").parent_path();
}

std::int64_t device::getUsedMemory() {
    std::int64_t totalPages = 0, residentPages = 0;
    // The first field is read only to reach the second, the resident pages. If the file cannot be
    // read, the result is 0.
    std::ifstream("/proc/self/statm") >> totalPages >> residentPages;
    return residentPages * sysconf(_SC_PAGESIZE);
}

std::int64_t device::getHeapInUse() {
    const auto heap = mallinfo2();
    // Large blocks are mapped outside the arenas and counted in hblkhd, so both figures are
    // needed.
    return static_cast<std::int64_t>(heap.uordblks + heap.hblkhd);
}

void device::returnFreedMemory() {
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

bool device::setClipboard(const std::string& text) {
    return SDL_WasInit(SDL_INIT_VIDEO) && SDL_SetClipboardText(text.c_str()) == 0;
}

std::string device::getClipboard() {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return {};
    // SDL allocates this text, so SDL_free has to release it.
    const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void device::showFatalError(const std::string& title, std::string text) {
    if (isatty(STDERR_FILENO)) return;
    constexpr std::size_t kLineLength = 80;  // the box itself breaks no lines
    for (std::size_t start = 0; text.size() - start > kLineLength;) {
        // Looks back from 80 characters past the line's start for a blank or an existing line
        // break. With the last blank at 78, the break goes there and the next line starts at 79.
        const std::size_t end = text.find_last_of(" \n", start + kLineLength);
        // A word longer than a line offers no place to break, so the rest stays as it is.
        if (end == text.npos || end < start) break;
        text[end] = '\n';
        start = end + 1;
    }
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

bool device::openUrl(const std::string& url) {
    // The prefix test is case-sensitive and comes first, so a refused address never reaches SDL.
    return (url.starts_with("http://") || url.starts_with("https://")) && SDL_OpenURL(url.c_str()) == 0;
}
