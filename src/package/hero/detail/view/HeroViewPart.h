#pragma once

#include "base/Object.h"
#include "package/hero/detail/view/ShownHero.h"
#include "platform/qx/Widget.h"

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
class HeroViewPart : public Object {
public:
    explicit HeroViewPart(Ref<Widget> root) : _root(std::move(root)) {}

    /// Once, when the screen is built: handlers and fixed texts.
    virtual void setUp() {}
    void refresh(const ShownHero& shown) {
        _shown = shown;
        redraw();
    }
    /// The screen closes.
    virtual void deactive() {}

    const Ref<Widget>& getRoot() const { return _root; }

protected:
    virtual void redraw() = 0;

    /// As of the last redraw.
    const ShownHero& shown() const { return _shown; }
    const Ref<HeroVo>& hero() const { return _shown.hero; }

    template <class T = Widget>
    Ref<T> find(std::string_view name) const {
        return _root->find<T>(name);
    }
    /// In place of an earlier handler.
    template <class Handler>
    void onClick(const Ref<Widget>& widget, Handler handler) {
        widget->setClickHandler(whileAlive(std::move(handler)));
    }

private:
    Ref<Widget> _root;
    ShownHero _shown;
};
