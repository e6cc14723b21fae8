/*
 * Opens an SDL window and turns SDL's events into the director's input. `pollEvents` empties the
 * queue into `dispatch`, which sends each kind of event to its own channel. Mouse positions pass
 * through `toWorld`, since SDL counts points downwards from the top and the director's frame
 * counts upwards. `_pointer`, `_touching` and `_minimized` carry over between events, so that a
 * touch that began is ended or cancelled once and a change of state is told once.
 */
#include "platform/engine/Window.h"

#include <SDL.h>

#include "platform/engine/Director.h"

namespace {

KeyCode keyOf(SDL_Keycode key) {
    constexpr std::pair<SDL_Keycode, KeyCode> kNamed[] = {
        {SDLK_LEFT, KeyCode::Left},     {SDLK_RIGHT, KeyCode::Right},       {SDLK_UP, KeyCode::Up},
        {SDLK_DOWN, KeyCode::Down},     {SDLK_HOME, KeyCode::Home},         {SDLK_END, KeyCode::End},
        {SDLK_PAGEUP, KeyCode::PageUp}, {SDLK_PAGEDOWN, KeyCode::PageDown}, {SDLK_INSERT, KeyCode::Insert},
        {SDLK_AC_BACK, KeyCode::Back},  {SDLK_MENU, KeyCode::Menu},         {SDLK_KP_ENTER, KeyCode::Enter},
        {SDLK_LSHIFT, KeyCode::Shift},  {SDLK_RSHIFT, KeyCode::Shift},      {SDLK_LCTRL, KeyCode::Control},
        {SDLK_RCTRL, KeyCode::Control}, {SDLK_LALT, KeyCode::Alt},          {SDLK_RALT, KeyCode::Alt}};
    // SDL gives keys with an ASCII character that character's code, letters in lower case, and
    // `KeyCode` shares these values: the A key is 97.
    if (key >= 0 && key < 128) return KeyCode{key};
    // Both sets number F1 to F12 without gaps, so F3 is two above F1 in each.
    if (key >= SDLK_F1 && key <= SDLK_F12) return KeyCode{int(KeyCode::F1) + key - SDLK_F1};
    for (const auto& [system, own] : kNamed)
        if (system == key) return own;
    return KeyCode::Unknown;
}

KeyEvent keyEventOf(const SDL_KeyboardEvent& event) {
    // The masks cover the left and the right key, and either is enough.
    const auto held = [&](int modifiers) { return (event.keysym.mod & modifiers) != 0; };
    return {.key = keyOf(event.keysym.sym),
            .pressed = event.state == SDL_PRESSED,
            .repeat = event.repeat != 0,
            .control = held(KMOD_CTRL | KMOD_GUI),
            .shift = held(KMOD_SHIFT),
            .alt = held(KMOD_ALT)};
}

}  // namespace

Window::Window(Director& director, const std::string& title, Size size) : _director(director) {
    // Hints come before the video system starts, so that it already finds them then.
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    // The click that brings the window to the front also arrives as a click.
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0, "cannot open a display: {}", SDL_GetError());
    // Where there is no display, the library falls back to a driver that shows nothing, unless one was asked for.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    // `SDL_GetHint` also sees the environment variable, so a run that asks for the offscreen
    // driver there passes.
    require(driver != "offscreen" || SDL_GetHint(SDL_HINT_VIDEODRIVER), "there is no display to open a window on");
    _window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.width),
                               int(size.height), SDL_WINDOW_ALLOW_HIGHDPI);
    require(_window, "cannot open a window: {}", SDL_GetError());
    // SDL turns text input on by itself on a desktop; here it waits for `startTextInput`.
    SDL_StopTextInput();
}

Window::~Window() {
    // The window must go before the system that it belongs to.
    SDL_DestroyWindow(_window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::setSize(Size size) {
    SDL_SetWindowSize(_window, int(size.width), int(size.height));
}

Size Window::getPixelSize() const {
    int width = 0, height = 0;
    SDL_GetWindowSizeInPixels(_window, &width, &height);
    return {std::max(width, 1), std::max(height, 1)};
}

// Measured in window points, as mouse events are, and not in pixels. A frame 1920 wide in a window
// of 960 points gives 2. The lower bound of 1 prevents a division by zero.
Vec2 Window::worldUnitsPerPoint() const {
    int width = 0, height = 0;
    SDL_GetWindowSize(_window, &width, &height);
    const Size frame = _director.getFrameSize();
    return {frame.width / std::max(width, 1), frame.height / std::max(height, 1)};
}

Vec2 Window::toWorld(int x, int y) const {
    const Vec2 scale = worldUnitsPerPoint();
    // Half a point is added to aim at the middle of the point, and y is flipped. With a scale of 2
    // and a frame 1080 high, the point (10, 0) becomes (21, 1079).
    return {(x + 0.5) * scale.x, _director.getFrameSize().height - (y + 0.5) * scale.y};
}

void Window::startTextInput(Rect area) {
    const Vec2 scale = worldUnitsPerPoint();
    // Converting a double that does not fit into an int is undefined, so the value is bounded
    // first.
    const auto points = [](double value) { return int(clampFinite(value, 0, Image::kMaxSide)); };
    // The way back from `toWorld`: the area's top edge becomes the rectangle's y, counted
    // downwards.
    SDL_Rect rect{points(area.x / scale.x), points((_director.getFrameSize().height - area.top()) / scale.y),
                  points(area.width / scale.x), points(area.height / scale.y)};
    SDL_SetTextInputRect(&rect);
    SDL_StartTextInput();
}

void Window::stopTextInput() {
    SDL_StopTextInput();
}

void Window::pollEvents() {
    for (SDL_Event event; SDL_PollEvent(&event);) dispatch(event);
}

void Window::setMinimized(bool minimized) {
    // SDL can report one switch both as an app event and as a window event; the second changes
    // nothing and ends here.
    if (std::exchange(_minimized, minimized) == minimized) return;
    // The touch is cancelled before the app event goes out. A release that comes later finds
    // `_touching` false and is dropped in `dispatch`.
    if (std::exchange(_touching, false)) _director.input().touches.send({TouchEvent::Phase::Cancelled, _pointer});
    _director.input().app.send(minimized ? AppEvent::EnterBackground : AppEvent::EnterForeground);
}

void Window::dispatch(const SDL_Event& event) {
    using Phase = TouchEvent::Phase;
    Input& input = _director.input();
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            const bool pressed = event.button.state == SDL_PRESSED;
            // The button is tested first, so that other buttons leave `_touching` alone. The
            // exchange then drops a press or release that changes nothing.
            if (event.button.button != SDL_BUTTON_LEFT || std::exchange(_touching, pressed) == pressed) break;
            _pointer = toWorld(event.button.x, event.button.y);
            input.touches.send({pressed ? Phase::Began : Phase::Ended, _pointer});
            break;
        }
        case SDL_MOUSEMOTION:
            // Followed without a press too, because wheel events are sent with this position.
            _pointer = toWorld(event.motion.x, event.motion.y);
            if (_touching) input.touches.send({Phase::Moved, _pointer});
            break;
        case SDL_MOUSEWHEEL: input.wheel.send({_pointer, {event.wheel.preciseX, event.wheel.preciseY}}); break;
        case SDL_KEYDOWN:
        case SDL_KEYUP: input.keys.send(keyEventOf(event.key)); break;
        case SDL_TEXTINPUT: input.text.send({event.text.text}); break;
        // The flag sets text that is still being composed apart from finished text.
        case SDL_TEXTEDITING: input.text.send({event.edit.text, true}); break;
        case SDL_APP_DIDENTERBACKGROUND: setMinimized(true); break;
        case SDL_APP_DIDENTERFOREGROUND: setMinimized(false); break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) setMinimized(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED) setMinimized(false);
            break;
        case SDL_QUIT:
            // The director is ended here only if `send` answers false to the request.
            if (!input.app.send(AppEvent::CloseRequested)) _director.end();
            break;
    }
}
