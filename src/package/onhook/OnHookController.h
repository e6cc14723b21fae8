#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/RequestMark.h"
#include "package/onhook/model/OnHookDefine.h"

class OnHookModel;
struct OnHookOpenRequest;
struct SC_ON_HOOK_TIME;
struct SC_STORY_EXTRA;
struct SC_STORY_EXTRA_GET;

/// The entry point of story stages and idle income. Other features open its screens by the events of OnHookEvents.h.
class OnHookController : public Controller<OnHookController, OnHookModel> {
public:
    void closeOnHookView();
    /// The top bar on its own, over a story battle.
    void openOnHookTopView();
    void closeOnHookTopView();
    void openEarningsView();

    void reqOnHookGetLevelAward(int levelId);
    void reqOnHookGetAward(OnHookDefine::GetAwardType type);
    void reqOnHookTime();
    void reqStoryVideo();
    void reqStoryExtraGet(int index);
    void reqOnHookChapterState();

    /// Whether the player is past the stage of that number.
    bool checkCurStoryLv(int level) const;

    /// The caption of the online-time reward's icon; empty once all are claimed.
    std::string getOnlineAwawrdRefreshTime() const;
    bool checkOnlineRedDoc() const;

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void gameStartCallback() override;
    void disconnect() override;
    void backLogin() override;

    void onOpenView(const OnHookOpenRequest& request);
    void onOpenDescView();

    void onSCOnHookTime(const SC_ON_HOOK_TIME& packet);
    void onSCStoryExtra(const SC_STORY_EXTRA& packet);
    void onSCStoryExtraGet(const SC_STORY_EXTRA_GET& packet);

    RequestMark _quickFight;
};
