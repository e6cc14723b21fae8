#pragma once

#include <string>

#include "base/Geometry.h"

class Director;
struct SDL_Window;
union SDL_Event;

/// The desktop window. It turns the system's events into the director's input; the left mouse button is a finger.
class Window {
public:
    Window(Director& director, const std::string& title, Size size);
    Window(const Window&) = delete;
    ~Window();

    SDL_Window* handle() const { return _window; }
    void setSize(Size size);
    /// Larger than its size on a dense display.
    Size getPixelSize() const;
    bool isMinimized() const { return _minimized; }
    void pollEvents();
    void startTextInput(Rect worldArea);
    void stopTextInput();

private:
    void dispatch(const SDL_Event& event);
    void setMinimized(bool minimized);
    Vec2 worldUnitsPerPoint() const;
    Vec2 toWorld(int x, int y) const;

    Director& _director;
    SDL_Window* _window = nullptr;
    Vec2 _pointer;
    bool _touching = false, _minimized = false;
};
