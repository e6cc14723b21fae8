#pragma once

#include "platform/engine/DrawList.h"

struct SDL_Renderer;
struct SDL_Texture;
struct SDL_Window;

/// Turns a draw list into pixels, for a window or, with none, in memory.
class Renderer {
public:
    explicit Renderer(SDL_Window* window);
    ~Renderer();

    static double artDensityFor(Size pixels);

    /// Draws into a picture of its own, which `present` shows and `readPixels` gives.
    void render(const DrawList& list, Size pixels, Color clearColor);
    /// The first half of `render`: makes the pixels of the pictures in the list, and hands them to the device.
    void uploadPictures(const DrawList& list, Size pixels);
    void present();
    Image readPixels();

private:
    using Command = DrawList::Command;
    using Commands = std::span<const Command>;
    enum class Variant { Plain, Gray, Silhouette };
    /// One way to draw a batch: which form of its texture, tinted and blended how.
    struct Pass;
    struct Buffers;

    /// Draws commands until the end of the mask that they are in, and returns the rest.
    Commands drawCommands(Commands commands, std::size_t maskDepth);
    Commands drawMasked(Commands commands, std::size_t maskDepth);
    void drawBatch(const Command& batch);
    void drawPass(const Command& batch, const Pass& pass);
    SDL_Texture* upload(Texture& texture, Variant variant);
    /// The frame is layer 0; masks work with the others.
    SDL_Texture* layer(std::size_t index);

    std::shared_ptr<SDL_Renderer> _device;
    std::vector<std::shared_ptr<void>> _layers;
    std::unique_ptr<Buffers> _buffers;
    std::span<const DrawList::Quad> _quads;
    int _width = 0, _height = 0;
    bool _isSoftware = false;
};
