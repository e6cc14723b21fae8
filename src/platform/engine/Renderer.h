#pragma once

#include "platform/engine/Deadline.h"
#include "platform/engine/DrawList.h"

struct SDL_Renderer;
struct SDL_Texture;
struct SDL_Window;

/// Turns a draw list into pixels, for a window or, with none, in memory.
class Renderer {
public:
    explicit Renderer(SDL_Window* window);
    ~Renderer();

    /// Hands the device all of the list's pictures, however long they take to make.
    void uploadPictures(const DrawList& list);
    /// Hands it those that the loader threads have made by the deadline. Tells whether that was all.
    bool streamPictures(const DrawList& list, const Deadline& deadline);
    /// Hands it a picture that no list has yet. False when it is not made yet, or the deadline passes first.
    bool uploadAhead(Texture& texture, const Deadline& deadline);
    /// Takes from the list what an opaque backdrop hides, once the pictures are uploaded.
    void dropHidden(DrawList& list) const;
    /// Draws into a picture of its own, which `present` shows and `readPixels` gives. A picture that is not uploaded
    /// yet shows in another form, as its sketch, or not at all.
    void render(const DrawList& list, Size pixels, Color clearColor);
    void present();
    Image readPixels();

private:
    using Command = DrawList::Command;
    using Commands = std::span<const Command>;
    enum class Variant { Plain, Gray, Silhouette };
    /// One way to draw a batch: which form of its texture, tinted and blended how.
    struct Pass;
    struct Buffers;
    /// A form of a texture that a frame needs and the device lacks.
    struct Missing;

    /// Draws commands until the end of the mask that they are in, and returns the rest.
    Commands drawCommands(Commands commands, std::size_t maskDepth);
    Commands drawMasked(Commands commands, std::size_t maskDepth);
    void drawBatch(const Command& batch);
    void drawPass(const Command& batch, const Pass& pass);
    static Variant variantOf(const Command& batch);
    static Color recolored(Color color, Variant variant);
    std::shared_ptr<void> own(SDL_Texture* texture) const;
    /// The frame is layer 0; masks work with the others.
    SDL_Texture* layer(std::size_t index);

    // In RendererUploads.cpp.
    std::vector<Missing> findMissing(const DrawList& list) const;
    /// The device's copy, if it is complete.
    const Texture::Upload* findUpload(const Texture& texture, Variant variant) const;
    /// That, or else the nearest thing to it that the device has.
    const Texture::Upload* findBest(const Texture& texture, Variant variant) const;
    /// Stops when the deadline passes; the next call goes on from there.
    void upload(Texture& texture, Variant variant, const Deadline& deadline = {});
    void uploadEssentials(std::span<const Missing> missing);
    /// Tells whether all of them are uploaded now.
    bool finishUploads(std::span<const Missing> missing);

    std::shared_ptr<SDL_Renderer> _device;
    std::vector<std::shared_ptr<void>> _layers;
    std::unique_ptr<Buffers> _buffers;
    std::span<const DrawList::Quad> _quads;
    int _width = 0, _height = 0;
    bool _isSoftware = false;
};
