/*
 * Turns ids into picture and animation paths by way of the configuration tables, with a fixed
 * number in place of a missing row.
 */
#include "package/common/RowPaths.h"

#include "package/ornament/OrnamentTables.h"
#include "package/props/PropsTables.h"

namespace PathUtil {
namespace {

constexpr int kDefaultHead = 1;
constexpr int kDefaultDragonBall = 1001;

// A frame without a row gives 0, and both the picture and the effect are then built from that 0.
int resourceOfFrame(int frameId) {
    const auto frame = ConfigManager::getHeadFrameCfg(frameId);
    return frame ? frame->resource : 0;
}

}  // namespace

std::string getHeadIcon(int headId) {
    const auto head = ConfigManager::getHeadCfg(headId);
    return getItemIconPath(head ? head->resource : kDefaultHead);
}

std::string getHeadFrame(int frameId) {
    return HEAD_ICON(resourceOfFrame(frameId));
}

std::string getHeadFrameEff(int frameId) {
    return HEADFRAMEEFF_PATH(resourceOfFrame(frameId));
}

std::string getDragonBallIcon(int itemTid) {
    const auto item = ConfigManager::getItemConfig(itemTid);
    // A tid without a row gives "icons/dragon_ball/1001.png".
    return fmt::format("icons/dragon_ball/{}.png", item ? item->icon : kDefaultDragonBall);
}

}  // namespace PathUtil
