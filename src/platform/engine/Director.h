#pragma once

#include <filesystem>
#include <optional>

#include "base/Context.h"
#include "platform/engine/Deadline.h"
#include "platform/engine/Image.h"
#include "platform/engine/Input.h"
#include "platform/engine/Node.h"

class FrameStats;
class Renderer;
class Window;

enum class Backend {
    Window,
    /// Draws the same picture with no display, when one is asked for.
    Software,
    /// Does the processor's share of a window's every frame, but fills no pixel; for measuring.
    Dry,
    /// Builds every frame's geometry, but decodes and rasterises nothing.
    Null,
};

struct DirectorOptions {
    Backend backend = Backend::Null;
    /// The size of the world.
    Size frameSize{720, 1280};
    /// Pixels of the window or picture to one unit of the world.
    double zoom = 1;
    std::string title = "Vantrelle";
};

/// Owns the running scene and the frame loop. It needs `FileUtils` for pictures and fonts, and a `Clock` for `run`.
class Director : public Service<Director> {
public:
    /// Starts with an empty scene. Throws when a window is asked for and none can be opened.
    explicit Director(DirectorOptions options = {});
    ~Director();

    /// Destroys the scene that ran before. The scene's origin is the frame's bottom-left corner.
    void runScene(Ref<Node> scene);
    const Ref<Node>& getRunningScene() const { return _scene; }
    Input& input() { return _input; }

    /// One frame of `dt` real seconds: `update`, then `draw`.
    void frame(double dt);
    /// Before a frame's input and `update`, so that `draw` knows how much time is left.
    void markFrameStart() { _frameStart = Deadline::in({}); }
    /// The scheduler, then actions and node updates.
    void update(double dt);
    /// Takes on only the new pictures and glyphs that the frame has time for; the rest follow in the next frames.
    void draw();
    /// Whether the last `draw` had every picture and glyph in its final form.
    bool isFrameComplete() const { return _isFrameComplete; }
    /// Takes input and runs frames at the animation interval, until `end` or `restart`.
    void run();
    void end() { _ended = true; }
    /// Ends `run` because the game cannot go on; its caller tells the player why. The first reason stays.
    void endWithFault(std::string fault);
    /// Empty while all is well.
    const std::string& getFault() const { return _fault; }
    /// Ends `run` and asks its caller to start afresh.
    void restart() { _ended = _restartRequested = true; }
    bool isEnded() const { return _ended; }
    bool isRestartRequested() const { return _restartRequested; }
    /// Frames go on, but nothing is drawn.
    void setDrawingPaused(bool paused) { _drawingPaused = paused; }
    /// For work that is spread over frames: `run` goes from one update straight to the next, and draws no more often
    /// than it otherwise would.
    void setHurrying(bool hurrying) { _hurrying = hurrying; }
    bool isHurrying() const { return _hurrying; }
    void setAnimationInterval(double seconds);
    /// The real seconds of the current frame.
    double getDeltaTime() const { return _deltaTime; }

    Backend getBackend() const { return _options.backend; }
    /// Whether every frame needs its pictures' pixels.
    bool drawsEveryFrame() const { return getBackend() == Backend::Window || getBackend() == Backend::Dry; }
    void setFrameSize(Size size);
    Size getFrameSize() const { return _options.frameSize; }
    void setZoom(double zoom);
    /// The pixels that sample art gets for each of its units.
    double getArtDensity() const;
    void setClearColor(Color color) { _clearColor = color; }

    /// Turns the input method on, with its candidates beside that world rectangle.
    void startTextInput(Rect area);
    void stopTextInput();
    bool isTextInputActive() const { return _textInputActive; }

    /// Frame rate, quads and batches, in the bottom-left corner.
    void setDisplayStats(bool shown);
    void setDisplayFrameCurve(bool shown);
    /// The top-level actions of the running scene. `LiveCounts` has the totals.
    int countRunningActions() const;
    /// What the last `draw` built.
    const DrawList& getDrawList() const { return *_drawList; }

    /// Draws the scene as it is now, complete. The null back end gives an empty image.
    Image capture();
    /// As a PNG; false when it cannot be made or written.
    bool saveScreenshot(const std::filesystem::path& file);

private:
    friend class Node;

    void tickNodes(double dt);
    Size pixelSize() const;
    Deadline deadlineAt(double partOfFrame) const;
    void buildDrawList(bool rasterises);
    /// Builds the list, and takes on the glyphs and pictures that there is time for.
    void streamFrame();
    void applySize();

    DirectorOptions _options;
    std::unique_ptr<Window> _window;
    std::unique_ptr<Renderer> _renderer;
    std::unique_ptr<DrawList> _drawList;
    std::unique_ptr<FrameStats> _stats;
    Input _input;
    Deadline _frameStart = Deadline::in({});
    int _framesBehind = 0;
    Ref<Node> _scene;
    /// The nodes that have actions or an update, so that a frame never walks the others.
    std::vector<WeakRef<Node>> _tickingNodes;
    Color _clearColor = Color::hex(0x000000);
    double _interval = 1.0 / 60, _deltaTime = 0;
    std::string _fault;
    bool _ended = false, _restartRequested = false, _drawingPaused = false, _textInputActive = false;
    bool _updating = false, _hurrying = false, _isFrameComplete = true;
};
