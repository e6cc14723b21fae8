/*
 * Declares names for the war's screens, each with the type of the argument that it is opened with,
 * if it takes one. The controller's openers pass values of these types.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/friend/FriendProtocol.h"
#include "package/nationalwar/view/NationalWarGuideStep.h"
#include "package/shop/model/ShopDefine.h"

SCREEN(NationalWarView)
SCREEN(NationalWarStartView)
SCREEN(NationalWarGuideView, NationalWarGuideStep)
/// Shows one note.
SCREEN(NationalWarNoteView, std::string)

struct NationalWarCityArgs {
    int cityId = 0;
};
SCREEN(NationalWarCityView, NationalWarCityArgs)

/// The shop of a city's event.
struct NationalWarShopArgs {
    // Stands first because `openNationalCityShop` fills the struct by position.
    ShopDefine::SHOP_TYPE shopId{};
    int cityId = 0;
};
SCREEN(NationalWarShopView, NationalWarShopArgs)

SCREEN(NationalWarMapView)
SCREEN(NationalWarFlagTaskView)
SCREEN(NationalWarLogView)
SCREEN(NationalWarRankView)
SCREEN(NationalWarLuckyTreasureView)
SCREEN(NationalWarPlayerInfoView, SC_GET_PLAYER_INFO)
SCREEN(NationalWarSuccView, BattleResult)
