#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class ActivityWishModel;
enum class CarnivalRecordKind;
struct SC_GET_ACTIVITY_RED_BAG_INFO;

/// The activities that share among players: the system's red bags, the red packets of the carnival and the wish wall.
/// Only the red bags are kept; what the others show comes as events.
class ActivityWishController : public Controller<ActivityWishController, ActivityWishModel> {
public:
    void openActivityRedBagListView();
    /// The bag, still to be opened.
    void openActivityRedBag(int redBagId);
    /// Opens the bag, or shows who has taken its shares.
    void reqOpenRedBag(int redBagId);
    void reqGetActivityRedBagInfo();

    /// Draws a red packet, and opens it.
    void reqGetRedPacketType(int activityId);
    void reqOpenRedPacket(int activityId);
    /// Its answer opens the list.
    void reqCarnivalRedRecord(int activityId, CarnivalRecordKind kind);

    /// The wish of that player, and who likes it. With an activity it closes when that ends.
    void openWishLikeView(const PlayerId& playerId, std::optional<int> activityId = {});
    void reqPlayerWish(const PlayerId& playerId);
    /// Asks for other wishes on the wall.
    void reqChangeWish(int activityId);
    /// Draws a wish for the player, which can then be posted.
    void reqRefreshMyVov(int activityId);
    void reqWishWell(int activityId, int wishId);
    void reqWishPraise(int activityId, const PlayerId& playerId);

private:
    void registerSocketHandler() override;
    void onSCGetActivityRedBagInfo(const SC_GET_ACTIVITY_RED_BAG_INFO& packet);
};
