#pragma once

#include "platform/engine/Node.h"
#include "platform/engine/Texture.h"

/// A picture, stretched over the node's box. Giving it a picture also gives it that picture's size.
class Sprite : public Node {
public:
    Sprite() = default;
    /// A sprite frame's name or a picture's path.
    explicit Sprite(std::string_view picture) { setPicture(picture); }
    explicit Sprite(SpriteFrame frame) { setSpriteFrame(std::move(frame)); }

    void setPicture(std::string_view picture);
    void setSpriteFrame(SpriteFrame frame);
    void setTexture(Ref<Texture> texture) { setSpriteFrame(std::move(texture)); }
    void setTexture(Ref<Texture> texture, Rect rect) { setSpriteFrame({std::move(texture), rect}); }
    const SpriteFrame& getSpriteFrame() const { return _frame; }
    const Ref<Texture>& getTexture() const { return _frame.texture; }
    /// The picture's colour at a local point, as if it were evenly stretched; clear outside.
    Color getPixel(Vec2 local) const;

protected:
    void onDestroy() override;
    void draw(DrawList& list, const Paint& paint) override;

    SpriteFrame _frame;
};

/// A sprite whose corners keep their size. The insets are the picture's own until others are set; with none at all,
/// the middle third stretches.
class NineSlice : public Sprite {
public:
    using Sprite::Sprite;

    void setInsets(Insets insets) { _insets = insets; }
    /// The same, given as the part of the picture that stretches; an empty one means the picture's own.
    void setCapInsets(Rect center);
    Insets getInsets() const;

protected:
    void draw(DrawList& list, const Paint& paint) override;

private:
    Insets _insets;
};
