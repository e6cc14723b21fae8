#pragma once

#include <vector>

#include "package/common/ViewPart.h"

/// The standards, clouds and birds of the war map. They come one by one, so that no frame makes them all.
class DorAduzeScenery : public ViewPart {
public:
    using ViewPart::ViewPart;

    /// Once between two calls of `destroyRo`.
    void createRo();
    void destroyRo();

private:
    void createFlags(std::string_view camps, const std::string& flag);
    void createCloudEff();
    void createBird();
    void createBird2();
    void createBird3(std::size_t place);
    Ref<Widget> addHolder();

    std::vector<Ref<Widget>> _birds;
    /// Tells the steps that still wait of an earlier opening.
    int _opening = 0;
};
