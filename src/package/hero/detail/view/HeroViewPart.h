#pragma once

#include "package/common/ViewPart.h"
#include "package/hero/detail/view/ShownHero.h"

/// A part of the hero screen with a layout of its own: a page, the gear slots, a group of buttons. The screen makes it
/// on its include, and has it redraw with each full redraw; a page, only while it is the chosen one.
///
///     class HeroGiftPage : public HeroViewPart {
///     public:
///         using HeroViewPart::HeroViewPart;
///         void setUp() override { onClick(find("btn_change"), [this] { change(); }); }
///
///     private:
///         void redraw() override;
///         Ref<Label> _name = find<Label>("lab_name");
///     };
class HeroViewPart : public ViewPart {
public:
    using ViewPart::ViewPart;

    void refresh(const ShownHero& shown) {
        _shown = shown;
        redraw();
    }
    /// The screen closes.
    virtual void deactive() {}

protected:
    virtual void redraw() = 0;

    /// As of the last redraw.
    const ShownHero& shown() const { return _shown; }
    const Ref<HeroVo>& hero() const { return _shown.hero; }

private:
    ShownHero _shown;
};
