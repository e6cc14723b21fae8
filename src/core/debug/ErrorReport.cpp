#include "core/debug/ErrorReport.h"

#include <fmt/chrono.h>

#include "base/Clock.h"
#include "core/Config.h"
#include "core/GameHooks.h"
#include "core/utils/LogUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"

namespace {

struct MilestoneLog : LazyService<MilestoneLog> {
    std::string text;
};

void showErrorOverlay(const std::string& report) {
    constexpr int kAboveEveryScreen = 9'999'999;
    const WidgetManager* widgets = WidgetManager::tryGet();
    if (!widgets || widgets->getRootWidget()->getChild("debugLayout")) return;

    const auto overlay = widgets->getRootWidget()->createChild<UIRoot>("debugLayout");
    overlay->setZOrder(kAboveEveryScreen);
    overlay->setMaskColor(Color::hex(0x000000, 128));
    overlay->setMaskEnabled(true);
    overlay->load("ui/errorOverlay.ui");
    overlay->find<Label>("lab_report")->setText("\n" + report + "\n\n");
    overlay->find<ScrollView>("sv_report")->restack();
    overlay->find("lab_close")->setClickHandler(overlay->whileAlive([root = overlay.get()] { root->destroy(); }));
}

}  // namespace

void handleGlobalError(std::string_view message, const StackTrace& trace) {
    const std::string report = fmt::format("\n\t{}\n{}", message, trace.toString());
    LogUtil::logError(report);
    GameHooks::get().uploadError(report);
    if (Config::get().Debug) showErrorOverlay(report);
}

void endForDamage(std::string_view fault) {
    Director* director = Director::tryGet();
    if (!director) return;
    std::string message = fmt::format("The game's files are damaged: {}\nPlease install the game again.", fault);
    const std::filesystem::path updates = FileUtils::get().getWritablePath() / "package";
    if (std::filesystem::exists(updates))
        message += fmt::format(" Its updates lie in {}; delete them too.", updates.string());
    director->endWithFault(std::move(message));
}

void addLogMsg(std::string_view text) {
    std::string& log = MilestoneLog::get().text;
    const std::tm now = fmt::localtime(static_cast<std::time_t>(Clock::get().now()));
    log += fmt::format("{}{:%H:%M:%S}  {}", log.empty() ? "" : "<br/>", now, text);
}

const std::string& logDebugMsg() {
    return MilestoneLog::get().text;
}
