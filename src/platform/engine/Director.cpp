/*
 * Drives the frame: `run` polls the window, `update` ticks the scheduler and then the nodes, and
 * `draw` has the scene write its geometry into one reused `DrawList`, which the renderer turns
 * into pixels. `streamFrame` takes on glyphs and pictures up to deadlines counted from the frame's
 * start, and lengthens its least time while frames stay late and incomplete. `capture` goes the
 * same way but sets no deadline, and it overwrites the same list.
 */
#include "platform/engine/Director.h"

#include <chrono>
#include <thread>

#include "base/Clock.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/FrameStats.h"
#include "platform/engine/Renderer.h"
#include "platform/engine/Scheduler.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/Window.h"
#include "platform/engine/text/GlyphAtlas.h"

namespace {

using namespace std::chrono_literals;

/// Sample art is drawn for this size, and rasterised more finely on a larger screen.
constexpr Size kArtSize{720, 1280};
/// How far into a frame new glyphs and new pictures are taken on, as a part of the time from frame to frame; the rest
/// is left to the next.
constexpr double kGlyphsUntil = 0.15, kPicturesUntil = 0.24;
/// However long a frame has taken, each gets a little time. That doubles with each frame in a row that is both late
/// and incomplete, or on a slow machine a screen would take seconds to fill.
constexpr std::chrono::microseconds kLeastTime = 200us;
// The least time thus grows from 200 microseconds to 200 * 16 = 3200 at most.
constexpr int kMostDoublings = 4;

int countActions(const Node& node) {
    int count = node.getNumberOfRunningActions();
    for (const Ref<Node>& child : node.getChildren()) count += countActions(*child);
    return count;
}

Size wholePixels(Size size) {
    return {std::round(clampFinite(size.width, 1, Image::kMaxSide)),
            std::round(clampFinite(size.height, 1, Image::kMaxSide))};
}

}  // namespace

Director::Director(DirectorOptions options)
    : _options(std::move(options)), _drawList(std::make_unique<DrawList>()), _stats(std::make_unique<FrameStats>()) {
    // Comes before the window is made, so that it opens with a size and zoom already in range.
    applySize();
    if (_options.backend == Backend::Window) {
        _window = std::make_unique<Window>(*this, _options.title, wholePixels(_options.frameSize * _options.zoom));
        // Members are destroyed in reverse order of declaration, so the renderer goes before the
        // window whose handle it was given.
        _renderer = std::make_unique<Renderer>(_window->handle());
    }
    if (_options.backend == Backend::Dry) _renderer = std::make_unique<Renderer>(nullptr);
    Scheduler::get();  // built first, so that it is still there while the scene is torn down
    runScene(make<Node>());
}

Director::~Director() {
    // Done in the body, while the members that nodes can reach through the director still exist.
    guard([&] { _scene->destroy(); });
    guard([&] { _scene->setDirector(nullptr); });
}

void Director::runScene(Ref<Node> scene) {
    // Without this, running the current scene again would destroy it below.
    if (scene == _scene) return;
    scene->removeFromParent();
    scene->setAnchorPoint(0, 0);
    // The new scene is in place before the old one is destroyed, so code that runs during
    // `destroy` and asks for the running scene gets the new one.
    if (const Ref<Node> old = std::exchange(_scene, scene)) old->destroy();
    scene->setDirector(this);
}

void Director::frame(double dt) {
    markFrameStart();
    update(dt);
    draw();
}

void Director::update(double dt) {
    require(!_updating, "a frame cannot start inside another");
    _updating = true;
    _deltaTime = clampFinite(dt, 0, 1e9);
    guard([&] {
        Scheduler& scheduler = Scheduler::get();
        scheduler.tick(_deltaTime);
        // Nodes get scaled time, while the statistics and `getDeltaTime` keep real seconds. The
        // scale is read after the tick, so a change made by a scheduled call already counts in
        // this frame.
        tickNodes(_deltaTime * scheduler.getTimeScale());
        _stats->record(_deltaTime, *_drawList);
    });
    _updating = false;
}

void Director::tickNodes(double dt) {
    // The count is taken first, so entries added during the pass wait for the next frame, and an
    // index stays valid when the vector grows. The strong reference keeps a node alive through its
    // own tick.
    for (std::size_t i = 0, count = _tickingNodes.size(); i < count; ++i)
        if (const Ref<Node> node = _tickingNodes[i].lock(); node && node->needsTick()) node->tick(dt);
    std::erase_if(_tickingNodes, [](const WeakRef<Node>& entry) {
        const Ref<Node> node = entry.lock();
        // Flag and entry change together, so a node that is dropped here is also marked as no
        // longer ticking.
        if (node) node->_ticking = node->needsTick();
        return !node || !node->_ticking;
    });
}

Size Director::pixelSize() const {
    return wholePixels(_window ? _window->getPixelSize() : _options.frameSize * _options.zoom);
}

double Director::getArtDensity() const {
    const Size pixels = pixelSize();
    // Pixels of 1440 by 1920 give the smaller of 2 and 1.5, so 1.5. A screen smaller than the art
    // still gets 1.
    return clampFinite(std::min(pixels.width / kArtSize.width, pixels.height / kArtSize.height), 1, 3);
}

void Director::buildDrawList(bool rasterises) {
    const Size pixels = pixelSize(), frame = _options.frameSize;
    _drawList->reset(pixels, rasterises);
    // Maps world units to pixels: a 720 wide frame on 1440 pixels is scaled by 2. `applySize`
    // keeps the frame's sides at 1 or more, so the division is sound.
    const Paint paint{Transform::of({}, 0, {pixels.width / frame.width, pixels.height / frame.height})};
    guard([&] { _scene->visit(*_drawList, paint); });
    _stats->draw(*_drawList, paint, frame);
}

Deadline Director::deadlineAt(double partOfFrame) const {
    // At 60 frames a second, a part of 0.15 ends 2.5 ms after the frame's start and 0.24 ends 4 ms
    // after it. Frame times outside 1/60 to 0.1 seconds count as the nearer limit.
    const std::chrono::duration<double> time(clampFinite(_deltaTime, 1.0 / 60, 0.1) * partOfFrame);
    return _frameStart + std::chrono::round<std::chrono::microseconds>(time);
}

void Director::streamFrame() {
    const std::chrono::microseconds leastTime = kLeastTime * (1 << _framesBehind);
    GlyphAtlas& glyphs = GlyphAtlas::get();
    glyphs.beginFrame(deadlineAt(kGlyphsUntil), leastTime);
    buildDrawList(true);

    // `due` tells whether the frame is late, while `deadline` still leaves the least time from
    // now.
    const Deadline due = deadlineAt(kPicturesUntil), deadline = std::max(due, Deadline::in(leastTime));
    const bool isLate = due.hasPassed(), wasComplete = _isFrameComplete;
    _isFrameComplete = _renderer->streamPictures(*_drawList, deadline) && !glyphs.hasMadeDo();
    _renderer->dropHidden(*_drawList);
    // One frame that is on time or complete brings the least time back to its start.
    _framesBehind = isLate && !_isFrameComplete ? std::min(_framesBehind + 1, kMostDoublings) : 0;
    TextureStore::get().prepareLoaded();
    // A quiet frame sees to the pictures that do not show yet.
    if (wasComplete && _isFrameComplete && !_hurrying)
        TextureStore::get().offerPrepared([&](Texture& hidden) { return _renderer->uploadAhead(hidden, deadline); });
}

void Director::draw() {
    if (_drawingPaused || (_window && _window->isMinimized())) return;
    guard([&] {
        // The software and null back ends need just the geometry here; `capture` makes the
        // software one's pixels.
        if (!drawsEveryFrame()) return buildDrawList(false);
        streamFrame();
        if (!_window) return;
        _renderer->render(*_drawList, pixelSize(), _clearColor);
        _renderer->present();
    });
}

void Director::run() {
    // After a stall or a suspend, animations go on rather than jump to their end.
    constexpr double kLongestFrame = 1;
    const Clock& clock = Clock::get();
    for (double last = clock.elapsed(), drawn = last; !_ended;) {
        const double start = clock.elapsed();
        markFrameStart();
        if (_window) _window->pollEvents();
        if (_ended) break;
        // Measured from start to start, so the time spent drawing and sleeping counts too.
        update(std::min(start - std::exchange(last, start), kLongestFrame));
        if (_hurrying && clock.elapsed() - drawn < _interval) continue;
        draw();
        drawn = clock.elapsed();
        // With vertical sync there is little or nothing left to wait.
        if (!_hurrying) std::this_thread::sleep_for(std::chrono::duration<double>(_interval - (drawn - start)));
    }
}

void Director::endWithFault(std::string fault) {
    if (_fault.empty()) _fault = std::move(fault);
    end();
}

void Director::setAnimationInterval(double seconds) {
    _interval = clampFinite(seconds, 0, 1);
}

void Director::setFrameSize(Size size) {
    _options.frameSize = size;
    applySize();
}

void Director::setZoom(double zoom) {
    _options.zoom = zoom;
    applySize();
}

void Director::applySize() {
    // The limited values are written back, so `getFrameSize` reports the size in use.
    _options.frameSize = wholePixels(_options.frameSize);
    _options.zoom = clampFinite(_options.zoom, 0.05, 8);
    if (_window) _window->setSize(wholePixels(_options.frameSize * _options.zoom));
}

void Director::startTextInput(Rect area) {
    _textInputActive = true;
    if (_window) _window->startTextInput(area);
}

void Director::stopTextInput() {
    _textInputActive = false;
    if (_window) _window->stopTextInput();
}

void Director::setDisplayStats(bool shown) {
    _stats->showsFigures = shown;
}

void Director::setDisplayFrameCurve(bool shown) {
    _stats->showsCurve = shown;
}

int Director::countRunningActions() const {
    return countActions(*_scene);
}

Image Director::capture() {
    if (_options.backend == Backend::Null) return {};
    // The software back end gets its renderer at its first capture.
    if (!_renderer) _renderer = std::make_unique<Renderer>(nullptr);
    GlyphAtlas::get().beginFrame();
    buildDrawList(true);
    _renderer->uploadPictures(*_drawList);
    _renderer->dropHidden(*_drawList);
    _renderer->render(*_drawList, pixelSize(), _clearColor);
    return _renderer->readPixels();
}

bool Director::saveScreenshot(const std::filesystem::path& file) {
    const std::string png = capture().encodePng();
    return !png.empty() && writeFile(file, png);
}
