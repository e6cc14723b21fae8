/*
 * Turns errors with stack traces into reports for the log and, for global errors, for upload and
 * an overlay. `report` picks the route. When the director draws every frame, the bare message is
 * logged at once, a worker thread formats the trace, and a scheduled callback hands the finished
 * text over; otherwise all of this happens before `report` returns. The worker and the callback
 * share two queues under one mutex. Separate functions end the game over damaged files and collect
 * the milestones of a run.
 */
#include "core/debug/ErrorReport.h"

#include <condition_variable>
#include <mutex>
#include <thread>

#include <fmt/chrono.h>

#include "base/Clock.h"
#include "base/Log.h"
#include "core/Config.h"
#include "core/GameHooks.h"
#include "core/utils/LogUtil.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/engine/Scheduler.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"

namespace {

struct MilestoneLog : LazyService<MilestoneLog> {
    std::string text;
};

struct ErrorReport {
    std::string message;
    StackTrace trace;
    // Plain function pointers carry no captured state, so a report can wait in a queue and change
    // threads without keeping anything else alive.
    void (*log)(std::string_view line);
    void (*publish)(const std::string& text) = nullptr;
    /// Message and trace in words.
    std::string text;

    void write() { text = fmt::format("\n\t{}\n{}", message, trace.toString()); }
    void handOver() const {
        log(text);
        if (publish) publish(text);
    }
};

/// Writes reports on a thread of its own: for the first trace of a run it reads the program's debug information, which
/// takes a second or more. The end of the run waits for it.
class ErrorReportWriter : public Object, public LazyService<ErrorReportWriter> {
public:
    ~ErrorReportWriter() override {
        // Assigning an empty `jthread` asks the old one to stop and joins it. After that nothing
        // else touches `_written`, so the loop below needs no lock. Reports still left there are
        // logged but not published.
        _thread = {};  // once it has written all
        for (const ErrorReport& report : _written) report.log(report.text);
    }

    void add(ErrorReport report) {
        {
            const std::lock_guard lock(_mutex);
            _waiting.push_back(std::move(report));
        }
        _changed.notify_one();
        // The first report starts both the callback and the thread, and later ones only wake the
        // thread. That first report is queued before the thread exists, but it is not missed,
        // because `serve` checks the queue before it sleeps.
        if (_thread.joinable()) return;
        Scheduler::get().scheduleUnscaled(whileAlive([this] { handOver(); }));
        _thread = std::jthread([this](const std::stop_token& stop) { serve(stop); });
    }

private:
    /// Ends when it is told to and nothing waits.
    void serve(const std::stop_token& stop) {
        std::unique_lock lock(_mutex);
        // After a stop request, `wait` still returns true while reports are queued, so the loop
        // empties the queue before it ends.
        while (_changed.wait(lock, stop, [this] { return !_waiting.empty(); })) {
            ErrorReport report = std::move(_waiting.front());
            _waiting.pop_front();
            // Formatting is the slow part. Without the unlock, `add` and `handOver` would be held
            // up until the trace was done.
            lock.unlock();
            report.write();
            lock.lock();
            _written.push_back(std::move(report));
        }
    }

    void handOver() {
        std::vector<ErrorReport> written;
        {
            const std::lock_guard lock(_mutex);
            // Taking the whole list in one swap lets logging and publishing run without the lock.
            // If one of them reports a new error, `add` locks this same mutex, which must not
            // already be held by the thread.
            written.swap(_written);
        }
        for (const ErrorReport& report : written) {
            try {
                report.handOver();
            } catch (const std::exception& error) {  // reported like any other, it might come again in each frame
                logError("{} (while reporting: {})", error.what(), report.message);
            }
        }
    }

    std::mutex _mutex;
    std::condition_variable_any _changed;
    std::deque<ErrorReport> _waiting;
    std::vector<ErrorReport> _written;
    std::jthread _thread;
};

void report(ErrorReport report) {
    if (const Director* director = Director::tryGet(); director && director->drawsEveryFrame()) {
        // On this route the message is logged twice: alone now, and again with its trace once the
        // writer is done.
        report.log(report.message);
        return ErrorReportWriter::get().add(std::move(report));
    }
    report.write();
    report.handOver();
}

void showErrorOverlay(const std::string& report) {
    constexpr int kAboveEveryScreen = 9'999'999;
    const WidgetManager* widgets = WidgetManager::tryGet();
    // One overlay is shown at a time. While it is open, further errors are still logged and
    // uploaded but do not replace its text.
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

void logErrorWithTrace(std::string_view message, const StackTrace& trace) {
    report({std::string(message), trace, [](std::string_view line) { logError("{}", line); }});
}

void handleGlobalError(std::string_view message, const StackTrace& trace) {
    // The upload comes first and does not depend on `Debug`; only the overlay does.
    const auto publish = [](const std::string& text) {
        GameHooks::get().uploadError(text);
        if (Config::get().Debug) showErrorOverlay(text);
    };
    report({std::string(message), trace, [](std::string_view line) { LogUtil::logError(line); }, publish});
}

void endForDamage(std::string_view fault) {
    Director* director = Director::tryGet();
    // Without a director there is nothing to end, and the call returns without a message.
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
    // The separator goes before every entry but the first, as in "12:00:01  login<br/>12:00:05
    // ready".
    log += fmt::format("{}{:%H:%M:%S}  {}", log.empty() ? "" : "<br/>", now, text);
}

const std::string& logDebugMsg() {
    return MilestoneLog::get().text;
}
