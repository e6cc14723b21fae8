#pragma once

#include "base/Object.h"
#include "platform/qx/Widget.h"

/// A part of a screen with a layout of its own, such as the page behind a tab. The screen makes it on its include and
/// keeps it; so it lasts as long as the screen does, over every opening.
class ViewPart : public Object {
public:
    explicit ViewPart(Ref<Widget> root) : _root(std::move(root)) {}

    /// Once: handlers and components.
    virtual void setUp() {}

    const Ref<Widget>& getRoot() const { return _root; }

protected:
    template <class T = Widget>
    Ref<T> find(std::string_view name) const {
        return _root->find<T>(name);
    }
    /// In place of an earlier handler.
    template <class Handler>
    void onClick(std::string_view name, Handler handler) {
        onClick(find(name), std::move(handler));
    }
    template <class Handler>
    void onClick(const Ref<Widget>& widget, Handler handler) {
        widget->setClickHandler(whileAlive(std::move(handler)));
    }

private:
    Ref<Widget> _root;
};

/// `_heroes = makePart<HeroPage>(find("wt_heroes"))`
template <class Part>
Ref<Part> makePart(const Ref<Widget>& root) {
    const auto part = make<Part>(root);
    part->setUp();
    return part;
}
