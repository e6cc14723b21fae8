#pragma once

#include "base/Object.h"
#include "platform/qx/Widget.h"

/// A part of a screen with a layout of its own, such as a page. The screen makes it on its include and keeps it:
///
///     _rosterPage = makePart<HeroRosterPage>(find("wt_roster"));   // in bindAllEvents
class ViewPart : public Object {
public:
    explicit ViewPart(Ref<Widget> root) : _root(std::move(root)) {}

    /// Once, when the screen is built: handlers and fixed texts.
    virtual void setUp() {}
    const Ref<Widget>& getRoot() const { return _root; }

protected:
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
};

template <class Part>
Ref<Part> makePart(const Ref<Widget>& root) {
    const auto part = make<Part>(root);
    part->setUp();
    return part;
}
