#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(HeavenShopView) {
    HeavenController::get().openShopView();
}
