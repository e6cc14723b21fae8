#pragma once

#include "base/Ranges.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkEvents.h"

/// What following one link does.
struct LinkRoute {
    int linkId = 0;
    void (*open)() = nullptr;
};

template <class Routes>
bool followRoute(const Routes& routes, int linkId) {
    const LinkRoute* route = findBy(routes, &LinkRoute::linkId, linkId);
    if (route) route->open();
    return route != nullptr;
}

// Each of these follows the link when it is one of its own, and tells whether it was.
bool followHeroLink(const LinkArgs& link);
bool followShopLink(const LinkArgs& link);
bool followFeatureLink(const LinkArgs& link);
bool followActivityLink(const LinkArgs& link);
