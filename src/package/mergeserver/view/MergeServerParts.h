#pragma once

#include <string>

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

class MergeServerModel;

// What the screens of the merge-server battle share.
namespace MergeServerParts {

/// Takes its place on the road.
inline constexpr TextId kCityNumber{1060011};

MergeServerModel& model();
/// The zone by which players know it.
std::string nameOf(int serverId);
/// The light of two linked servers, over the middle of their line. It may flare up first.
void showLink(Widget& area, bool flaresUp);
void hideLink(Widget& area);
bool showsLink(const Widget& area);

}  // namespace MergeServerParts
