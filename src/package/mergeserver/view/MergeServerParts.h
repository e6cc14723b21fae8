#pragma once

#include <string>

#include "platform/qx/Fwd.h"

class MergeServerModel;

// What the screens of the merge-server battle share.
namespace MergeServerParts {

MergeServerModel& model();
/// The zone by which players know it.
std::string nameOf(int serverId);
/// The light of two linked servers, over the middle of their line. It may flare up first.
void showLink(Widget& area, bool flaresUp);
void hideLink(Widget& area);
bool showsLink(const Widget& area);

}  // namespace MergeServerParts
