/*
 * Declares the one controller through which screens and other features reach the hero expedition.
 * Public methods open screens, send requests or hand over support lists, while the private
 * handlers take the server's answers. None of the request methods returns a result: callers wait
 * for the event or the screen that follows the answer.
 */
#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/dup/DupRecords.h"

class DupExpeditionModel;
// Forward declarations are enough, since the packets appear here only as reference parameters. The
// source file needs their full definitions.
struct SC_EXPEDITION_BOX_UPDATE;
struct SC_EXPEDITION_DIFFICULTY_INFO;
struct SC_EXPEDITION_DISPATCH_HERO;
struct SC_EXPEDITION_FLOOR_INFO;
struct SC_EXPEDITION_FRIEND_SUPPORT_PANEL;
struct SC_EXPEDITION_FRIEND_SUPPORT_UPDATE;
struct SC_EXPEDITION_INFO;
struct SC_EXPEDITION_REVIVE_INFO;

/// The entry point of the hero expedition.
class DupExpeditionController : public Controller<DupExpeditionController, DupExpeditionModel> {
public:
    // Decides by itself between the selection screen, a battle to resume and the info screen.
    void openHeroExpeditionView();
    // Opens the main screen directly, without checking that a difficulty is chosen.
    void openHeroExpeditionInfoView();

    /// For the task guide.
    std::optional<FeatureState> getExpeditionState() const;
    /// The lists may also arrive with the endless trial's packet.
    void initSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                         const std::vector<ServerLentHero>& supports);

    /// The expedition's screen opens with the answer.
    void reqExpditionDifficultyChoose(int difficulty);
    void reqExpeditionFloorInfo(int floor);
    void reqExpeditionGetAward(int boxId);
    void reqExpeditionFriendSupporPanel();
    // Lends one of the player's own heroes, whereas the next request takes one from a friend.
    void reqExpeditionDispatchHero(const HeroId& heroId);
    void reqExpeditinChooseSupport(const SupportId& id);
    // Takes several heroes in a single request.
    void reqReviveHero(const std::vector<HeroId>& heroIds);

private:
    void registerSocketHandler() override;
    void disconnect() override;
    // Called when the server reports that no difficulty is chosen any more.
    void closoDupBySystemReset();

    void onSCExpeditionDifficultyInfo(const SC_EXPEDITION_DIFFICULTY_INFO& packet);
    void onSCExpeditionInfo(const SC_EXPEDITION_INFO& packet);
    void onSCExpeditionFloorInfo(const SC_EXPEDITION_FLOOR_INFO& packet);
    void onSCExpeditionBoxUpdate(const SC_EXPEDITION_BOX_UPDATE& packet);
    void onSCExpeditionFriendSupportPanel(const SC_EXPEDITION_FRIEND_SUPPORT_PANEL& packet);
    void onSCExpeditionDispatchHero(const SC_EXPEDITION_DISPATCH_HERO& packet);
    void onSCExpeditionFriendSupportUpdate(const SC_EXPEDITION_FRIEND_SUPPORT_UPDATE& packet);
    void onSCExpeditionReviveInfo(const SC_EXPEDITION_REVIVE_INFO& packet);
};
