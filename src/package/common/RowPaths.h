#pragma once

#include "core/utils/PathUtil.h"

// The paths that take a look at a table. An id without a row gives a default picture.
namespace PathUtil {

std::string getHeadIcon(int headId);
std::string getHeadFrame(int frameId);
/// An animation id.
std::string getHeadFrameEff(int frameId);
std::string getDragonBallIcon(int itemTid);

}  // namespace PathUtil
