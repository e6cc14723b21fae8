/*
 * Makes a picture's pixels on a loader thread or, if they are needed sooner, on the thread that
 * asks. `prepare` queues the work, `awaitImage` waits for it within a deadline, and `image`
 * collects the result or does the work itself. All three share one `Making`, which runs once. The
 * pixels may be dropped after an upload, and the next request then starts a new `Making` from the
 * source.
 */
#include "platform/engine/Texture.h"

#include <atomic>
#include <future>

#include "base/Log.h"
#include "platform/engine/Deadline.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"

namespace {

constexpr double kLargeArea = 512 * 512;

class Sketch : public PictureSource {
public:
    // An eighth of each side, so 1024 by 768 becomes 128 by 96. `render` ignores the density it is
    // given and keeps to that scale.
    explicit Sketch(std::shared_ptr<const PictureSource> source) : _source(std::move(source)) {
        size = _source->size * kScale;
    }

    Image render(double) const override { return _source->render(kScale); }

private:
    static constexpr double kScale = 1.0 / 8;

    std::shared_ptr<const PictureSource> _source;
};

double densityFor(const PictureSource& source) {
    const Director* director = Director::tryGet();
    return director && source.isScalable ? director->getArtDensity() : 1;
}

}  // namespace

/// Pixels that are made once, by whichever thread comes to them first.
struct Texture::Making {
    Making(std::shared_ptr<const PictureSource> source, double density)
        : task([source = std::move(source), density] { return source->render(density); }) {}

    void run() {
        // A second comer returns at once, perhaps before the pixels are ready; it has to wait on
        // `result`.
        if (isBegun.exchange(true)) return;
        if (room) std::fill_n(room.get(), roomSize, 0);
        // An exception from the source is kept in the future and comes out at `get`, not on the
        // loader thread.
        task();
        isDone = true;
    }

    /// Touching a megabyte of fresh memory can take milliseconds. So the game thread sets aside what the device's copy
    /// will need, the loader touches it, and it goes back to the heap just before the device asks.
    void setRoomAside(std::size_t bytes) {
        // The heap keeps no larger block, and an enormous picture must not cost its memory twice.
        constexpr std::size_t kLeastWorthIt = 256 << 10, kMostKept = 32 << 20, kDeviceOverhead = 4096;
        if (bytes < kLeastWorthIt || bytes >= kMostKept) return;
        roomSize = bytes + kDeviceOverhead;
        room = std::make_unique_for_overwrite<char[]>(roomSize);
    }

    std::unique_ptr<char[]> room;
    std::size_t roomSize = 0;
    // Must be declared before `result`, whose initializer asks it for the future.
    std::packaged_task<Image()> task;
    std::future<Image> result = task.get_future();
    std::atomic<bool> isBegun = false, isDone = false;
    /// The queue that it waits in. Game thread only.
    std::optional<Need> queuedFor;
};

Texture::Texture(std::string path, std::shared_ptr<const PictureSource> source)
    : _path(std::move(path)), _source(std::move(source)), _size(_source->size) {
    // The sketch shares the source, so it can be made without the full picture's pixels.
    if (isLarge() && _source->isScalable) _sketch = make<Texture>(_path, std::make_shared<const Sketch>(_source));
}

Texture::Texture(Image image) : _size(image.width, image.height), _image(std::move(image)) {}

bool Texture::isLarge() const {
    return _size.width * _size.height >= kLargeArea;
}

void Texture::prepare(Need need) {
    if (need == Need::Soon && std::ranges::any_of(_uploads, [](auto& one) { return bool(one.handle); }))
        return;  // made, shown and let go
    if (!_image.empty() || !_source) return;
    if (!_making) {
        const double density = densityFor(*_source);
        _making = std::make_shared<Making>(_source, density);
        // The density counts twice because both sides grow: at 2, four times the bytes.
        _making->setRoomAside(std::size_t(double(getMemoryBytes()) * density * density));
    }
    // An empty `queuedFor` ranks below any need, so new work passes. Work that is already queued
    // goes in again only for a higher need, and `run` ignores the entry that comes second.
    if (_making->isBegun || _making->queuedFor >= need) return;
    _making->queuedFor = need;
    // Held weakly, so that a picture which nobody wants any more is not made.
    const std::weak_ptr weak = _making;
    const auto work = [weak] {
        if (const auto making = weak.lock()) making->run();
    };
    // Forgetting the queue lets a later `prepare` enter the work again.
    const auto dropped = [weak] {
        if (const auto making = weak.lock()) making->queuedFor.reset();
    };
    LoaderPool::get().enqueue(need == Need::Now ? 0 : LoaderPool::kLevels - 1,
                              {.work = work, .dropped = detached(dropped)});
}

bool Texture::awaitImage(const Deadline& deadline) {
    prepare(Need::Now);
    // No `_making` here means that the pixels are present or that there is no source to wait for.
    // Finished work counts even after the deadline.
    if (!_making || _making->isDone) return true;
    return !deadline.hasPassed() && _making->result.wait_until(deadline.end()) == std::future_status::ready;
}

const Image& Texture::image() {
    if (_image.empty() && _source) {
        const auto making = _making ? std::move(_making) : std::make_shared<Making>(_source, densityFor(*_source));
        // Does the work here unless a loader has begun it; in that case `get` blocks until the
        // loader is done.
        making->run();
        if (guard([&] { _image = making->result.get(); }) && _image.empty())
            logWarn("cannot decode the picture {}", _path);
        making->room.reset();
    }
    // Callers can thus rely on at least one pixel, even after a failure.
    if (_image.empty()) _image = Image::blank(1, 1);
    return _image;
}

Color Texture::getPixel(Vec2 point) {
    // Written as a negation so that NaN is turned away too.
    if (!(point.x >= 0 && point.x < _size.width && point.y >= 0 && point.y < _size.height)) return {0, 0, 0, 0};
    const Image& pixels = image();
    // The pixels may be denser than the size: with 200 pixels over a width of 100, x = 30.5 reads
    // column 61.
    return pixels.at(std::min(int(point.x * pixels.width / _size.width), pixels.width - 1),
                     std::min(int(point.y * pixels.height / _size.height), pixels.height - 1));
}

void Texture::write(const Image& part, int x, int y) {
    require(x >= 0 && y >= 0 && x + part.width <= _image.width && y + part.height <= _image.height,
            "a write outside the texture");
    for (int row = 0; row < part.height; ++row) std::copy_n(part.row(row), part.width, &_image.at(x, y + row));
    for (Upload& upload : _uploads) {
        // Widens the stale rows to cover both writes: rows 10 to 20, then 5 rows from 30, give 10
        // to 35. The top comes first, as its test needs the old bottom.
        upload.staleTop = upload.staleTop < upload.staleBottom ? std::min(upload.staleTop, y) : y;
        upload.staleBottom = std::max(upload.staleBottom, y + part.height);
    }
}

SpriteFrame::SpriteFrame(Ref<Texture> whole) : texture(std::move(whole)) {
    if (!texture) return;
    rect = {0, 0, texture->getSize().width, texture->getSize().height};
    insets = texture->getInsets();
}
