#pragma once

#include <array>
#include <memory>
#include <string>

#include "base/Object.h"
#include "platform/engine/Image.h"

class Deadline;

/// The borders of a nine-slice picture that keep their size.
struct Insets {
    double left = 0, top = 0, right = 0, bottom = 0;

    bool isZero() const { return *this == Insets{}; }
    bool operator==(const Insets&) const = default;
};

/// Where a texture's pixels come from: a file or an art rule.
class PictureSource {
public:
    virtual ~PictureSource() = default;
    /// On any thread. `density` is the pixels wanted for each unit of `size`. Empty when the picture is damaged.
    virtual Image render(double density) const = 0;

    Size size;
    Insets insets;
    /// Whether it heeds the density, which a file does not.
    bool isScalable = false;
};

/// A picture that can be drawn. Its pixels are made on a loader thread for a client that draws every frame, and
/// otherwise when they are first needed, which with the null back end they never are.
class Texture : public Object {
public:
    Texture(std::string path, std::shared_ptr<const PictureSource> source);
    explicit Texture(Image image);

    const std::string& getPath() const { return _path; }
    /// The natural size.
    Size getSize() const { return _size; }
    /// Zero unless an art rule gives some.
    Insets getInsets() const { return _source ? _source->insets : Insets{}; }
    /// The colour at a point measured from the top-left corner; clear outside.
    Color getPixel(Vec2 point);
    std::size_t getMemoryBytes() const { return std::size_t(_size.width * _size.height) * 4; }

    /// A backdrop or a sheet: too much of the screen depends on it for a frame to leave it out.
    bool isLarge() const;
    /// A coarse copy that is quickly made, to be shown meanwhile. Only large sample art has one.
    const Ref<Texture>& getSketch() const { return _sketch; }

    enum class Need { Soon, Now };
    /// Has a loader thread make the pixels, unless they are there.
    void prepare(Need need);
    /// Waits for the pixels until then, and tells whether `image` will now answer at once.
    bool awaitImage(const Deadline& deadline);
    /// The pixels, however long they take.
    const Image& image();
    /// Overwrites a part, for an atlas.
    void write(const Image& part, int x, int y);

private:
    friend class Renderer;
    struct Making;

    /// What the renderer has made of it: plain, grey and as a white silhouette.
    struct Upload {
        std::shared_ptr<void> handle;
        std::weak_ptr<void> device;
        /// The rows that the device still lacks.
        int staleTop = 0, staleBottom = 0;
        /// No pixel lets through what lies beneath.
        bool isOpaque = true;
    };

    std::string _path;
    std::shared_ptr<const PictureSource> _source;
    Size _size;
    Image _image;
    std::shared_ptr<Making> _making;
    Ref<Texture> _sketch;
    std::array<Upload, 3> _uploads;
};

/// A part of a texture. Like all rectangles within pictures, `rect` is measured from the top-left corner, y down.
struct SpriteFrame {
    Ref<Texture> texture;
    Rect rect;
    Insets insets;

    SpriteFrame() = default;
    /// The whole texture, which may be null.
    SpriteFrame(Ref<Texture> whole);
    SpriteFrame(Ref<Texture> texture, Rect rect, Insets insets = {})
        : texture(std::move(texture)), rect(rect), insets(insets) {}

    explicit operator bool() const { return bool(texture); }
    Size size() const { return rect.size(); }
};
