// How the renderer hands pictures to the device, all at once or as far as a frame has time.

#include <SDL.h>

#include "platform/engine/Renderer.h"

struct Renderer::Missing {
    Texture* texture;
    Variant variant;
    /// It only brightens another form, so a frame does well enough without it.
    bool isHighlight = false;
};

Color Renderer::recolored(Color color, Variant variant) {
    if (variant == Variant::Plain) return color;
    const auto shade =
        std::uint8_t(variant == Variant::Gray ? (color.r * 77 + color.g * 150 + color.b * 29) >> 8 : 255);
    return {shade, shade, shade, color.a};
}

const Texture::Upload* Renderer::findUpload(const Texture& texture, Variant variant) const {
    const Texture::Upload& upload = texture._uploads[std::size_t(variant)];
    return upload.device.lock() == _device && upload.staleTop >= upload.staleBottom ? &upload : nullptr;
}

const Texture::Upload* Renderer::findBest(const Texture& texture, Variant variant) const {
    if (const Texture::Upload* exact = findUpload(texture, variant)) return exact;
    // A button that turns grey, or back, should do so a frame late rather than blink.
    if (variant != Variant::Silhouette)
        if (const Texture::Upload* other =
                findUpload(texture, variant == Variant::Gray ? Variant::Plain : Variant::Gray))
            return other;
    return texture.getSketch() ? findUpload(*texture.getSketch(), variant) : nullptr;
}

std::vector<Renderer::Missing> Renderer::findMissing(const DrawList& list) const {
    std::vector<Missing> missing;
    const auto need = [&](const Missing& form) {
        if (!findUpload(*form.texture, form.variant)) missing.push_back(form);
    };
    bool inStencil = false;
    for (const Command& command : list.commands()) {
        if (command.kind != Command::Kind::Quads) inStencil = command.kind == Command::Kind::BeginStencil;
        if (!command.texture) continue;
        need({command.texture, inStencil ? Variant::Silhouette : variantOf(command)});
        if (command.effect == ShaderEffect::Highlight || command.effect == ShaderEffect::Highlight2)
            need({command.texture, Variant::Silhouette, true});
    }
    return missing;
}

void Renderer::upload(Texture& texture, Variant variant, const Deadline& deadline) {
    if (findUpload(texture, variant) || deadline.hasPassed()) return;
    const Image& image = texture.image();
    Texture::Upload& upload = texture._uploads[std::size_t(variant)];
    if (upload.device.lock() != _device) {
        SDL_Texture* created = SDL_CreateTexture(_device.get(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC,
                                                 image.width, image.height);
        upload = {own(created), _device, 0, image.height};
    }
    auto* handle = static_cast<SDL_Texture*>(upload.handle.get());

    // In strips, so that it can stop in between, and no second copy of a large picture is needed.
    constexpr int kStripRows = 64;
    std::vector<Uint32> converted;
    std::uint8_t commonAlpha = 255;  // the bits that every alpha has
    while (upload.staleTop < upload.staleBottom) {
        if (!converted.empty() && deadline.hasPassed()) return;
        const SDL_Rect rows{0, upload.staleTop, image.width,
                            std::min(kStripRows, upload.staleBottom - upload.staleTop)};
        converted.resize(std::size_t(rows.w) * rows.h);
        const Color* source = image.row(rows.y);
        for (Uint32& pixel : std::span(converted)) {
            Color color = *source++;
            if (variant != Variant::Plain) color = recolored(color, variant);
            commonAlpha &= color.a;
            pixel = Uint32(color.a) << 24 | color.r << 16 | color.g << 8 | color.b;
        }
        SDL_UpdateTexture(handle, &rows, converted.data(), rows.w * int(sizeof(Uint32)));
        upload.staleTop += rows.h;
        upload.isOpaque = upload.isOpaque && commonAlpha == 255;
    }
    upload.staleTop = upload.staleBottom = 0;  // or the next `write` would reach down to here
}

/// What a frame cannot do without: glyphs, and of a large picture at least the sketch.
void Renderer::uploadEssentials(std::span<const Missing> missing) {
    std::vector<Missing> essentials;
    for (const auto& [texture, variant, isHighlight] : missing)
        if (!texture->_source || (texture->isLarge() && !isHighlight && !findBest(*texture, variant)))
            essentials.push_back({texture->getSketch() ? texture->getSketch().get() : texture, variant});
    // All are begun before the first is waited for, so that they are made side by side.
    for (const Missing& one : essentials) one.texture->prepare(Texture::Need::Now);
    for (const Missing& one : essentials) upload(*one.texture, one.variant);
}

bool Renderer::finishUploads(std::span<const Missing> missing) {
    const auto isLate = [this](const Missing& one) { return !findUpload(*one.texture, one.variant); };
    const auto isUnderWay = [](const Texture::Upload& one) { return one.staleTop < one.staleBottom; };
    // The device's copy is enough. For another form of the picture, its pixels are made again.
    for (const Missing& one : missing) {
        Texture& texture = *one.texture;
        if (!texture._source || std::ranges::any_of(texture._uploads, isUnderWay)) continue;
        const auto needsThem = [&](const Missing& other) { return other.texture == &texture && isLate(other); };
        if (std::ranges::none_of(missing, needsThem)) texture._image = {};
    }
    return std::ranges::none_of(missing, isLate);
}

void Renderer::uploadPictures(const DrawList& list) {
    const std::vector<Missing> missing = findMissing(list);
    for (const Missing& one : missing) upload(*one.texture, one.variant);
    finishUploads(missing);
}

bool Renderer::streamPictures(const DrawList& list, const Deadline& deadline) {
    const std::vector<Missing> missing = findMissing(list);
    uploadEssentials(missing);

    std::vector<Missing> small, large;
    for (const Missing& one : missing) {
        if (findUpload(*one.texture, one.variant)) continue;
        one.texture->prepare(Texture::Need::Now);
        (one.texture->isLarge() ? large : small).push_back(one);
    }

    // First those that are made, then those that can be waited for.
    const Deadline now = Deadline::in({});
    for (const Deadline& wait : {now, deadline})
        for (const Missing& one : small)
            if (one.texture->awaitImage(wait)) upload(*one.texture, one.variant, deadline);

    // The device may take long over a large one before it can be stopped, so that gets a frame to itself.
    const auto made = std::ranges::find_if(large, [&](const Missing& one) { return one.texture->awaitImage(now); });
    if (small.empty() && made != large.end()) upload(*made->texture, made->variant, deadline);
    return finishUploads(missing);
}

bool Renderer::uploadAhead(Texture& texture, const Deadline& deadline) {
    if (findUpload(texture, Variant::Plain)) return true;
    if (!texture.awaitImage(Deadline::in({}))) return false;
    upload(texture, Variant::Plain, deadline);
    return finishUploads(std::array{Missing{&texture, Variant::Plain}});
}
