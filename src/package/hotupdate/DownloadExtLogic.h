#pragma once

#include <deque>
#include <map>

#include "core/renderobject/ExtensionPacks.h"

class Downloader;
struct DownloadEvent;

/// Fetches the extension packs in the background while the player plays: one pack a pass, first its file list and then
/// the files that the device lacks. A pass that fails is tried again later.
class DownloadExtLogic : public ExtensionPacks {
public:
    /// From the first call on, this is also what answers the render objects.
    static DownloadExtLogic& get();
    DownloadExtLogic();

    void setUpdateUrl(const std::string& base) { _updateUrl = base + "/"; }

    /// Fetches the next pack that the player's level has reached; ignored during a pass.
    void checkDownload();
    /// Forgets that the pack is present, so that its turn comes again.
    void downloadExt(const std::string& pack);
    void stopDownload();

    bool hasExt(const std::string& pack) const override;
    bool hasExtEffect(const std::string& animationId) const override;
    void downloadExtByEffectId(const std::string& animationId) override;
    void addDownloadCallbackFun(const std::string& pack, Callback<> arrived, const Object* waiter) override;
    void removeDownloadCallback(const std::string& pack, const Object* waiter) override;

    bool isAllExtNotDownload() const;
    bool isDownloadFinish() const;
    /// The bytes of the current pass.
    std::int64_t getAllDownSize() const { return _pass.allSize; }
    std::int64_t getHasDownSize() const { return _pass.doneSize; }

private:
    struct Entry {
        std::string name;
        /// The value of its address; for a file also the digest that it must have.
        std::string version;
        enum class Kind { List, File, Tile } kind{};
        int retries = 0;
    };
    struct Pass {
        std::string pack;
        /// What has not arrived, by target path; and which of these the downloader has yet to get.
        std::map<std::string, Entry> missing;
        std::deque<std::string> queue;
        int arrived = 0;
        std::int64_t allSize = 0, doneSize = 0;
    };
    struct Waiter {
        const Object* key;
        Callback<> arrived;
    };

    void enqueue(Entry entry);
    void handOverEvery(double interval);
    void fetch(const std::string& target);
    void onFinished(const DownloadEvent& event);
    void diffPack(const std::string& list);
    void completePass();
    void failPass();
    void wakeWaiters(const std::string& pack);

    std::string _updateUrl;
    /// Only during a pass, whose timers end with it.
    Ref<Downloader> _downloader;
    /// Only while a failed pass waits for its next try.
    Ref<Object> _pause;
    Pass _pass;
    bool _isFinished = false;
    std::map<std::string, std::vector<Waiter>> _waiters;
};
