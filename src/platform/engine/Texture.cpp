#include "platform/engine/Texture.h"

#include "base/Error.h"

Texture::Texture(std::string path, std::shared_ptr<const PictureSource> source, Image decoded)
    : _path(std::move(path)), _source(std::move(source)), _size(_source->size), _image(std::move(decoded)) {}

Texture::Texture(Image image) : _size(image.width, image.height), _image(std::move(image)) {}

const Image& Texture::image(double density) {
    if (_image.empty() && _source) guard([&] { _image = _source->render(density); });
    if (_image.empty()) _image = Image::blank(1, 1);
    return _image;
}

Color Texture::getPixel(Vec2 point) {
    if (!(point.x >= 0 && point.x < _size.width && point.y >= 0 && point.y < _size.height)) return {0, 0, 0, 0};
    const Image& pixels = image();
    return pixels.at(std::min(int(point.x * pixels.width / _size.width), pixels.width - 1),
                     std::min(int(point.y * pixels.height / _size.height), pixels.height - 1));
}

void Texture::write(const Image& part, int x, int y) {
    require(x >= 0 && y >= 0 && x + part.width <= _image.width && y + part.height <= _image.height,
            "a write outside the texture");
    for (int row = 0; row < part.height; ++row) std::copy_n(part.row(row), part.width, &_image.at(x, y + row));
    for (Upload& upload : _uploads) {
        upload.staleTop = upload.staleTop < upload.staleBottom ? std::min(upload.staleTop, y) : y;
        upload.staleBottom = std::max(upload.staleBottom, y + part.height);
    }
}

SpriteFrame::SpriteFrame(Ref<Texture> whole) : texture(std::move(whole)) {
    if (!texture) return;
    rect = {0, 0, texture->getSize().width, texture->getSize().height};
    insets = texture->getInsets();
}
