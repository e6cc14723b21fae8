#pragma once

#include "core/base/TextureCache.h"
#include "core/renderobject/BaseRo.h"

struct SpriteLoad {
    TextureKind kind = TextureKind::Image;
    /// Loads at once, and does not call `onLoaded`.
    bool sync = false;
    int priority = ResourceLoader::PRIORITY_ROLE;
    Callback<> onLoaded;
};

/// A pooled sprite that shows a frame, a picture or the first frame of a sprite container.
class SpriteRo : public BaseRo {
public:
    static Ref<SpriteRo> new_FrameName(std::string_view frameName);
    static Ref<SpriteRo> new_TextureName(const std::string& path, SpriteLoad load = {});
    SpriteRo();

    /// Whatever is asked for later wins over a load that is still running.
    void changeTextureName(const std::string& path, SpriteLoad load = {});
    void setSpriteFrame(SpriteFrame frame);
    void setSpriteFrameByName(std::string_view frameName);
    SpriteFrame getSpriteFrame() const;
    void setTexture(const Ref<Texture>& texture) { setSpriteFrame(texture); }
    void setTextureWithRect(const Ref<Texture>& texture, Rect rect) { setSpriteFrame({texture, rect}); }
    Ref<Texture> getTexture() const { return getSpriteFrame().texture; }
    Size getContentSize() const { return getNode() ? getNode()->getContentSize() : Size{}; }
    Color getPixelRGBA(double x, double y) const;

protected:
    explicit SpriteRo(Ref<Node> sprite) : BaseRo(std::move(sprite)) {}

private:
    /// Counts the pictures that were asked for, so that a load can tell whether it is still wanted.
    int _requests = 0;
};

/// A pooled nine-slice sprite. `capInsets` is the part of the picture that stretches.
class Sprite9Ro : public SpriteRo {
public:
    static Ref<Sprite9Ro> new_FrameName(std::string_view frameName, Size size, Rect capInsets = {});
    static Ref<Sprite9Ro> new_TextureName(const std::string& path, Size size, Rect capInsets = {});
    Sprite9Ro();

    void setSpriteFrameByName(std::string_view frameName, Rect capInsets = {});
    void setContentSize(Size size);
};
