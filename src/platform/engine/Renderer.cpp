/*
 * Draws a `DrawList` through SDL into an off-screen frame, which is then shown or read back.
 * `render` has to come first: it sizes the layers, clears the frame and walks the commands, batch
 * by batch, down to `drawPass`. Layer 0 is the frame, layer 1 holds a stencil's coverage, and
 * those from 2 on keep what was there before each nested mask. Lists measure y from the bottom and
 * SDL from the top, so heights are turned over on the way. SDL's software renderer gets paths of
 * its own, because it handles triangles poorly.
 */
#include "platform/engine/Renderer.h"

#include <SDL.h>
#include <malloc.h>

#include "base/Error.h"

// One way of drawing a batch: which variant of its picture to take, how to blend it, and a tint
// multiplied into each quad's colour. An effect may need two passes over the same batch.
struct Renderer::Pass {
    Variant variant;
    SDL_BlendMode blend;
    Color tint;
};

// Collects the triangles of quads that share a texture and a blend mode. It must be flushed before
// either changes, and before anything that has to appear on top is drawn directly.
struct Renderer::Buffers {
    void add(const DrawList::Quad& quad, float frameHeight) {
        const int first = int(vertices.size());
        // Two triangles that share the diagonal from corner 0 to corner 2. The second quad, for
        // instance, gets 4, 5, 6 and 4, 6, 7.
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
        const auto [r, g, b, a] = quad.color;
        const auto [left, top, right, bottom] = quad.uv;
        // Corners run from bottom left to bottom right, top right and top left, as the picture
        // itself sees them.
        const SDL_FPoint coords[] = {{left, bottom}, {right, bottom}, {right, top}, {left, top}};
        for (std::size_t i = 0; i < 4; ++i)
            vertices.push_back({{quad.corners[i].x, frameHeight - quad.corners[i].y}, {r, g, b, a}, coords[i]});
        // SDL's software renderer copies any upright rectangle as it is, and so would lose a quarter turn.
        if (std::abs(quad.corners[0].x - quad.corners[1].x) < 0.01F) vertices[first].position.x += 0.02F;
    }

    /// The software rasteriser multiplies a place in the texture by a triangle's area, which overflows where a large
    /// picture is turned: it then reads elsewhere, even past the picture's end. Small triangles cannot get there.
    void addInPieces(const DrawList::Quad& quad, float frameHeight) {
        using Corner = DrawList::Quad::Corner;
        constexpr float kLongest = 200;
        // One corner and the two edges that leave it describe the whole quad, which is taken to be
        // a parallelogram.
        const Corner from = quad.corners[0], right = quad.corners[1], up = quad.corners[3];
        const auto piecesTo = [from](Corner to) {
            return std::max(1, int(std::ceil(std::hypot(to.x - from.x, to.y - from.y) / kLongest)));
        };
        // A side of 450 pixels is cut in 3 and one of 120 stays whole; a side of no length still
        // counts as one piece.
        const int columns = piecesTo(right), rows = piecesTo(up);
        if (columns == 1 && rows == 1) return add(quad, frameHeight);

        const auto cornerAt = [=](float u, float v) {
            // Neighbouring pieces compute a shared corner from the same fractions, so they meet
            // exactly.
            return Corner{from.x + u * (right.x - from.x) + v * (up.x - from.x),
                          from.y + u * (right.y - from.y) + v * (up.y - from.y)};
        };
        const auto& uv = quad.uv;
        for (int i = 0; i < columns * rows; ++i) {
            const int column = i % columns, row = i / columns;
            const float u0 = float(column) / float(columns), u1 = float(column + 1) / float(columns);
            const float v0 = float(row) / float(rows), v1 = float(row + 1) / float(rows);
            // Row 0 is at the bottom, so `v0` gives the piece's bottom edge in the texture and
            // `v1` its top.
            add({{cornerAt(u0, v0), cornerAt(u1, v0), cornerAt(u1, v1), cornerAt(u0, v1)},
                 {std::lerp(uv.left, uv.right, u0), std::lerp(uv.bottom, uv.top, v1), std::lerp(uv.left, uv.right, u1),
                  std::lerp(uv.bottom, uv.top, v0)},
                 quad.color},
                frameHeight);
        }
    }

    void flush(SDL_Renderer* device, SDL_Texture* texture) {
        if (vertices.empty()) return;
        SDL_RenderGeometry(device, texture, vertices.data(), int(vertices.size()), indices.data(), int(indices.size()));
        // Both lists are emptied together, since the indices count from the first vertex. They
        // keep their memory for the next batch.
        vertices.clear();
        indices.clear();
    }

    std::vector<SDL_Vertex> vertices;
    std::vector<int> indices;
};

namespace {

// SDL wants the top-left corner: in a frame 480 high, a box with its top at 300 starts at y = 180.
SDL_Rect rectOf(const DrawList::Box& box, int frameHeight) {
    return {int(box.left), frameHeight - int(box.top), int(box.right - box.left), int(box.top - box.bottom)};
}

/// A picture passes through several large buffers. Left to itself, the allocator hands each back to the system, and
/// touching fresh pages then costs more than drawing the picture. It also takes address space in small steps, each of
/// which waits for the other threads; and it gives every thread a heap of its own, in which the buffers that one thread
/// has freed are lost to the others.
void keepFreedMemory() {
#ifdef __GLIBC__
    // NOLINTBEGIN(concurrency-mt-unsafe): it only tunes the allocator, under the lock of the allocator itself
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    // The heap grows by 64 MiB at a time, and that much is also kept at its top when it is
    // trimmed.
    mallopt(M_TOP_PAD, 64 << 20);
    mallopt(M_ARENA_MAX, 1);
    // NOLINTEND(concurrency-mt-unsafe)
#endif
}

// The comparison is exact, so the slightest tilt sends a quad to the triangles. Mirrored quads
// pass; a quarter turn does not, because its first edge is vertical.
bool isUpright(const DrawList::Quad& quad) {
    const auto& [a, b, c, d] = quad.corners;
    return a.y == b.y && b.x == c.x && c.y == d.y && d.x == a.x;
}

/// The whole pixels between two edges; neighbours that share an edge leave no seam.
SDL_Rect pixelsBetween(float x0, float y0, float x1, float y1) {
    // Rounds the edges and not the size: 10.4 to 20.6 covers pixels 10 up to 21, and a neighbour
    // that begins at 20.6 starts at 21.
    const int left = int(std::lround(std::min(x0, x1))), top = int(std::lround(std::min(y0, y1)));
    return {left, top, int(std::lround(std::max(x0, x1))) - left, int(std::lround(std::max(y0, y1))) - top};
}

/// The software rasteriser filters and places a copied rectangle well, but not a pair of triangles.
void copyUpright(SDL_Renderer* device, SDL_Texture* texture, const DrawList::Quad& quad, int frameHeight) {
    const auto from = quad.corners[0], to = quad.corners[2];
    const SDL_Rect target = pixelsBetween(from.x, float(frameHeight) - from.y, to.x, float(frameHeight) - to.y);
    // A sliver such as 10.6 to 11.3 rounds to no width at all and is left out.
    if (SDL_RectEmpty(&target)) return;
    const auto [r, g, b, a] = quad.color;
    if (!texture) {
        SDL_SetRenderDrawColor(device, r, g, b, a);
        SDL_RenderFillRect(device, &target);
        return;
    }
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    const auto& uv = quad.uv;
    SDL_Rect part = pixelsBetween(uv.left * width, uv.top * height, uv.right * width, uv.bottom * height);
    // At least one texel is read, and from inside the picture: a part that starts at the right
    // edge of 64 texels is moved to 63.
    part = {std::min(part.x, width - 1), std::min(part.y, height - 1), std::max(part.w, 1), std::max(part.h, 1)};
    // `pixelsBetween` sorts the edges and so loses the direction; comparing the corners brings it
    // back.
    const int flip = (from.x > to.x ? SDL_FLIP_HORIZONTAL : 0) | (from.y > to.y ? SDL_FLIP_VERTICAL : 0);
    // The modulation stays on the texture, so each copy has to set it anew.
    SDL_SetTextureColorMod(texture, r, g, b);
    SDL_SetTextureAlphaMod(texture, a);
    SDL_RenderCopyEx(device, texture, &part, &target, 0, nullptr, SDL_RendererFlip(flip));
}

}  // namespace

Renderer::Renderer(SDL_Window* window) : _buffers(std::make_unique<Buffers>()) {
    keepFreedMemory();
    // Without a window, a surface of one pixel is enough to create a device, as all drawing goes
    // to the layers.
    SDL_Surface* surface = window ? nullptr : SDL_CreateRGBSurfaceWithFormat(0, 1, 1, 32, SDL_PIXELFORMAT_RGB888);
    SDL_Renderer* device = window
                               ? SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC | SDL_RENDERER_TARGETTEXTURE)
                               : SDL_CreateSoftwareRenderer(surface);
    require(device, "cannot create a renderer: {}", SDL_GetError());
    // The surface has to outlive the renderer that draws on it. With a window it is null, which
    // SDL ignores.
    _device.reset(device, [surface](SDL_Renderer* old) {
        SDL_DestroyRenderer(old);
        SDL_FreeSurface(surface);
    });
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(device, &info);
    // Asked of the device, because SDL may choose its software renderer for a window too.
    _isSoftware = info.flags & SDL_RENDERER_SOFTWARE;
}

// Defined here because destroying the buffers needs their complete type.
Renderer::~Renderer() = default;

std::shared_ptr<void> Renderer::own(SDL_Texture* texture) const {
    require(texture, "cannot create a texture: {}", SDL_GetError());
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    // A device frees its textures itself when it goes first.
    return {texture, [device = std::weak_ptr(_device)](SDL_Texture* old) {
                if (!device.expired()) SDL_DestroyTexture(old);
            }};
}

// Makes layers as they are first asked for, at the present frame size. The pointers stay good
// while more are added, since the list holds only handles. The format has no alpha, which is why
// masks are worked out in colours.
SDL_Texture* Renderer::layer(std::size_t index) {
    while (_layers.size() <= index)
        _layers.push_back(
            own(SDL_CreateTexture(_device.get(), SDL_PIXELFORMAT_RGB888, SDL_TEXTUREACCESS_TARGET, _width, _height)));
    return static_cast<SDL_Texture*>(_layers[index].get());
}

// Only gray needs a picture of its own; the other effects are tints or extra passes over the plain
// one.
Renderer::Variant Renderer::variantOf(const Command& batch) {
    return batch.effect == ShaderEffect::Gray ? Variant::Gray : Variant::Plain;
}

void Renderer::dropHidden(DrawList& list) const {
    list.dropCovered([this](const Command& batch) {
        if (!batch.texture) return true;
        // A picture that is not there hides nothing, so it cannot count as opaque.
        const Texture::Upload* picture = findBest(*batch.texture, variantOf(batch));
        return picture && picture->isOpaque;
    });
}

void Renderer::render(const DrawList& list, Size pixels, Color clearColor) {
    // Layers of the old size go before the new one is stored, and `layer(0)` below then makes a
    // fitting frame.
    if (Size(_width, _height) != pixels) _layers.clear();
    _width = int(pixels.width);
    _height = int(pixels.height);
    // Only a view, so the list must stay alive and unchanged until the drawing is done.
    _quads = list.quads();
    SDL_SetRenderTarget(_device.get(), layer(0));
    SDL_SetRenderDrawColor(_device.get(), clearColor.r, clearColor.g, clearColor.b, 255);
    SDL_RenderClear(_device.get());
    drawCommands(list.commands(), 0);
}

// Draws until the end of its own mask or of the list, and returns what follows. A nested mask
// consumes its commands up to its own end, so the caller goes on right behind it.
Renderer::Commands Renderer::drawCommands(Commands commands, std::size_t maskDepth) {
    while (!commands.empty()) {
        const Command& command = commands.front();
        commands = commands.subspan(1);
        if (command.kind == Command::Kind::EndMasked) break;
        if (command.kind == Command::Kind::BeginStencil) commands = drawMasked(commands, maskDepth);
        if (command.kind == Command::Kind::Quads && !command.clip.empty()) drawBatch(command);
    }
    return commands;
}

// With the stencil's coverage m, the result is after * m + before * (1 - m), and the other way round when inverted.
// That takes only the blend modes which every driver has, and keeps the stencil's soft edge.
Renderer::Commands Renderer::drawMasked(Commands commands, std::size_t maskDepth) {
    // What comes before this marker is the stencil, what comes after it the masked contents.
    // Without a marker nothing further is drawn.
    const auto begin = std::ranges::find(commands, Command::Kind::BeginMasked, &Command::kind);
    if (begin == commands.end()) return {};
    const Commands stencil(commands.begin(), begin), masked(begin + 1, commands.end());
    // The contents are still walked, because that is how their end is found.
    if (begin->clip.empty()) return drawCommands(masked, maskDepth);

    SDL_Renderer* device = _device.get();
    const SDL_Rect area = rectOf(begin->clip, _height);
    // Each depth saves to a layer of its own, or an inner mask would overwrite what the outer one
    // saved. The coverage can be shared, as it is filled only after the inner masks are done.
    SDL_Texture *frame = layer(0), *coverage = layer(1), *before = layer(2 + maskDepth);
    const auto copy = [&](SDL_Texture* from, SDL_Texture* to, SDL_BlendMode blend) {
        SDL_SetRenderTarget(device, to);
        // A batch drawn earlier may have left its clip behind, which would cut the copy.
        SDL_RenderSetClipRect(device, nullptr);
        SDL_SetTextureBlendMode(from, blend);
        SDL_RenderCopy(device, from, &area, &area);
    };
    const auto drawStencil = [&](SDL_Texture* to, Color color) {
        SDL_SetRenderTarget(device, to);
        for (const Command& batch : stencil)
            if (batch.quadCount > 0) drawPass(batch, {Variant::Silhouette, SDL_BLENDMODE_BLEND, color});
    };

    copy(frame, before, SDL_BLENDMODE_NONE);
    // The copy has just made `before` the target, so the contents need the frame back.
    SDL_SetRenderTarget(device, frame);
    const Commands rest = drawCommands(masked, maskDepth + 1);

    SDL_SetRenderTarget(device, coverage);
    SDL_SetRenderDrawBlendMode(device, SDL_BLENDMODE_NONE);
    SDL_SetRenderDrawColor(device, 0, 0, 0, 255);
    SDL_RenderFillRect(device, &area);
    // White on black turns the stencil's opacity into brightness, which the next copy can multiply
    // by.
    drawStencil(coverage, Color::hex(0xffffff));
    copy(coverage, begin->inverted ? before : frame, SDL_BLENDMODE_MOD);
    // Black drawn with coverage m leaves 1 - m of what is there. With m = 0.25, after = 200 and
    // before = 80, the frame holds 50, `before` drops to 60, and their sum is 110. Inverted, it is
    // 150 + 20 = 170.
    drawStencil(begin->inverted ? frame : before, Color::hex(0x000000));
    copy(before, frame, SDL_BLENDMODE_ADD);
    return rest;
}

void Renderer::drawBatch(const Command& batch) {
    const SDL_BlendMode blend = batch.blend == BlendMode::Additive ? SDL_BLENDMODE_ADD
                                : batch.blend == BlendMode::Opaque ? SDL_BLENDMODE_NONE
                                                                   : SDL_BLENDMODE_BLEND;
    // Red keeps the red part and scales the others by 80/255, so a green of 200 becomes 62.
    drawPass(batch, {variantOf(batch), blend, batch.effect == ShaderEffect::Red ? Color::hex(0xff5050) : Color{}});
    // A highlight is a second pass that adds light in the shape of the picture; 56 of 255
    // brightens each channel by at most 56.
    if (batch.effect == ShaderEffect::Highlight)
        drawPass(batch, {Variant::Silhouette, SDL_BLENDMODE_ADD, Color::hex(0xffffff, 56)});
    if (batch.effect == ShaderEffect::Highlight2)
        drawPass(batch, {Variant::Silhouette, SDL_BLENDMODE_ADD, Color::hex(0xffe8b0, 120)});
}

void Renderer::drawPass(const Command& batch, const Pass& pass) {
    const Texture::Upload* picture = batch.texture ? findBest(*batch.texture, pass.variant) : nullptr;
    // A textured batch without a picture is skipped, or it would come out as a plain filled box.
    if (batch.texture && !picture) return;
    auto* texture = picture ? static_cast<SDL_Texture*>(picture->handle.get()) : nullptr;
    SDL_Renderer* device = _device.get();
    const SDL_Rect clip = rectOf(batch.clip, _height);
    SDL_RenderSetClipRect(device, &clip);
    texture ? SDL_SetTextureBlendMode(texture, pass.blend) : SDL_SetRenderDrawBlendMode(device, pass.blend);

    // Each quad is copied, since its colour changes with the pass and the list must stay as it is
    // for the next one.
    for (DrawList::Quad quad : _quads.subspan(batch.firstQuad, batch.quadCount)) {
        quad.color = modulate(recolored(quad.color, pass.variant), pass.tint);
        if (_isSoftware && isUpright(quad)) {
            // Triangles collected so far lie below this quad and have to be drawn first.
            _buffers->flush(device, texture);
            copyUpright(device, texture, quad, _height);
        } else if (_isSoftware && texture) {
            // Quads without a texture need no cutting, as there is no picture to read from.
            _buffers->addInPieces(quad, float(_height));
        } else {
            _buffers->add(quad, float(_height));
        }
    }
    // The next pass may use another texture or blend mode, so nothing may stay behind.
    _buffers->flush(device, texture);
}

void Renderer::present() {
    SDL_SetRenderTarget(_device.get(), nullptr);
    // The frame replaces what the window held, with no blending. It stays in its layer and can
    // still be read afterwards.
    SDL_SetTextureBlendMode(layer(0), SDL_BLENDMODE_NONE);
    SDL_RenderCopy(_device.get(), layer(0), nullptr, nullptr);
    SDL_RenderPresent(_device.get());
}

Image Renderer::readPixels() {
    Image image = Image::blank(_width, _height);
    // Reads the frame layer and not the window, so it works before or after `present`, and without
    // a window.
    SDL_SetRenderTarget(_device.get(), layer(0));
    const int failed = SDL_RenderReadPixels(_device.get(), nullptr, SDL_PIXELFORMAT_RGBA32, image.pixels.data(),
                                            _width * int(sizeof(Color)));
    // An empty image tells the caller that the read failed.
    return failed ? Image{} : image;
}
